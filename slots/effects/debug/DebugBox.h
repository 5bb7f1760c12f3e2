// What the test panel is made of.
#pragma once

#include <functional>
#include <string>

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// A rectangle of a flat colour with a caption. Its position is its lower left corner.
class DebugBox : public LayerColor {
public:
    static inline const Color4B kBlue{0, 0, 255, 255}, kRed{255, 0, 0, 255}, kGreen{0, 255, 0, 255};
    struct Look {
        Rect area;
        Color4B color;
        std::string caption = {};
        float fontSize = 16;
        std::string captionName = {};
        int z = 0;
    };
    explicit DebugBox(const Look& look);
    static DebugBox* Add(Node* parent, const Look& look, std::function<void()> onTouch = {});
    static Label* AddText(Node* parent, const std::string& name, float fontSize, const Vec2& place);

    Label& Caption() const { return *m_pCaption.get(); }
    // Only while it's seen.
    bool IsHit(const Touch& touch) const;
    // It takes the touches that begin on it, and tells of each at once.
    EventListenerTouchOneByOne* Listen(std::function<void(Touch*)> onTouch);

private:
    WeakRef<Label> m_pCaption;
};

}  // namespace SLOTCOMMON_NS
