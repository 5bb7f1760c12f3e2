// Csfff's reels and symbols, and their frame.
#pragma once

#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

class Csfff_Icon : public Slot_PictureIcon {
public:
    explicit Csfff_Icon(Slot_BaseRoller* reel) : Slot_PictureIcon(reel, "csfff_frame_icon_%d.png") {}
    using Slot_PictureIcon::setIcon;
    // It is that symbol from now on, and looks like it after the delay.
    void setIcon(int id, float delay);
    // The whole cell, with the strip behind it.
    void setColorMask(bool dark) override;

private:
    void scheduleSetIcon(float) { setIcon(m_iIconId); }

    WeakRef<Node> m_pMask;
};

class Csfff_Roller : public Slot_BaseRoller {
public:
    explicit Csfff_Roller(Slot_BaseMainUILayer* screen);
    void onEnter() override;
    void setRollerBG(bool freeGame) override;
    void stopRoll(bool now = false) override { now ? ContinueGame() : Slot_BaseRoller::stopRoll(false); }
    // The row, or all with -1, shows that symbol; or with `on` false its result again.
    void setRuleItemVisble(int row, int id, bool on, float delay) override;

protected:
    Slot_BaseIcon* NewIcon() override { return make<Csfff_Icon>(this); }
    int getItemRandId() override;

private:
    WeakRef<Sprite> m_pStrip;
};

class Csfff_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;
};

}  // namespace SLOTCOMMON_NS
