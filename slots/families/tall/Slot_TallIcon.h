// A symbol that may be several rows high, and stand in a silver or golden frame.
#pragma once

#include "slots/families/tall/TallCode.h"
#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

// It's given a TallCode: its id is the symbol of that, and its kind the frame. It can draw itself before it
// enters the stage. A code without a height leaves the pictures as they are.
class Slot_TallIcon : public Slot_PictureIcon {
public:
    Slot_TallIcon(Slot_BaseRoller* reel, float rowHeight, const Vec2& coinPlace);

    void onEnter() override { PZGameLayer::onEnter(); }
    void setIcon(int code) override { Show(code, false); }
    void setMhIcon(int code) override { Show(code, true); }
    // For one without a reel: it shows the code, with its middle on its parent's origin.
    Slot_TallIcon* Alone(int code);

protected:
    virtual void Draw(bool isBlurred) = 0;
    // An empty picture in the middle of the symbol, in front of those before it.
    Sprite* AddLayer();

    WeakRef<Node> m_pBody;  // in the middle of the symbol

private:
    void Show(int code, bool isBlurred);

    const float m_fRowHeight;
};

}  // namespace SLOTCOMMON_NS
