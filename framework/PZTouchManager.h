// Modal touch: switches all touch targets off for a screen, and back on as they should be by then.
#pragma once

#include <unordered_map>
#include <vector>

#include "framework/framework.h"

// Knows every layer and widget on stage from the engine, which reports them once this is installed.
class PZTouchManager : public TouchRecords {
public:
    static PZTouchManager* sharedTouchManager();

    // What is on stage now hears no touches or keys until the same screen recovers it. What comes on stage
    // together with the screen, as another part of the same tree, stays as it is.
    void DisableAllTouch(const Node* modal);
    // Does nothing unless the screen has disabled others. What yet another screen has disabled stays off.
    void RecoverAllTouch(const Node* modal);
    // It's on stage, and no modal screen keeps touches from it.
    bool IsInFront(Node* node) const;

    void* nodeEntered(Node* node) override;
    void nodeExits(Node* node) override;
    void touchSwitched(Node* node, bool on) override;
    void keysSwitched(Node* node, bool on) override;

private:
    struct PZTouchElement {
        Node::TouchSwitches switches;         // as the application wants them
        std::vector<const Node*> disabledBy;  // modal screens
    };
    std::vector<RefPtr<Node>> AllNodes() const;

    std::unordered_map<Node*, PZTouchElement> m_elements;
    std::vector<const Node*> m_modals;
};
