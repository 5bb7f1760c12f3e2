// A small window of the test panel that tells of one node, and nudges it.
#pragma once

#include <functional>

#include "slots/effects/debug/DebugBox.h"

namespace SLOTCOMMON_NS {

// It can be dragged. Once its node is gone, its buttons do nothing.
class NodeInfoPanel : public DebugBox {
public:
    explicit NodeInfoPanel(Node* node);

    std::function<void()> onClose = [] {}, onToggle = [] {};
    void UpdatePositionDisplay();
    void UpdateSizeDisplay();  // and all below it

private:
    void AddBorder();
    void CreateDirectionButtons();
    void CreateScaleButtons();
    void AddButton(const Vec2& place, const char* name, const char* mark, std::function<void(Node&)> change);
    void Write(const char* label, const std::string& text) { child<Label>(label)->setString(text); }

    const WeakRef<Node> m_pNode;
    WeakRef<DebugBox> m_pVisibleBox;
    Vec2 m_grip;  // from the finger to its corner
};

}  // namespace SLOTCOMMON_NS
