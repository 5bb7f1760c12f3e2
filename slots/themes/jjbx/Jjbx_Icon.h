// Jjbx's symbols.
#pragma once

#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

class Jjbx_Icon : public Slot_PictureIcon {
public:
    // Pictures that aren't symbols: what lies under the mark of one more spin, and that mark.
    static constexpr int kAddSpinGround = 98, kAddSpin = 99;
    explicit Jjbx_Icon(Slot_BaseRoller* reel) : Slot_PictureIcon(reel, "jjbx_icon_%d.png") {}

    // Above 0 plain symbols have the looks of the step-up game while that runs.
    void setBBGFlag(int flag) { m_iBBGFlag = flag; }
    // 0 is none; style 1 is that of collectors.
    void setNumber(int value, int style);
    void ShowAddSpin(bool on);

    // As scatters and collectors carry it.
    static Label* CreateNumber(int64_t value, bool ofCollector);

protected:
    std::string PictureOf(int id) const override;

private:
    int m_iBBGFlag = 0;
    WeakRef<Node> m_pNumber, m_pAddSpin;
};

// A small one beside the reels. The high ones shine when they come.
class Jjbx_ItemIcon : public Slot_PictureIcon {
public:
    Jjbx_ItemIcon() : Slot_PictureIcon(nullptr, "jjbx_icon_%d_m.png") {}
    void setIcon(int id) override;
};

}  // namespace SLOTCOMMON_NS
