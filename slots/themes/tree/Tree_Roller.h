// Tree's reels, and the cells of its coin grid.
#pragma once

#include "slots/families/strips/Slot_StripRoller.h"
#include "slots/framework/reels/Slot_CellRoller.h"
#include "slots/themes/tree/Tree_Icon.h"

namespace SLOTCOMMON_NS {

// A reel that is one wild has nothing to land: it stops on the spot, when it's its turn.
class Tree_Roller : public Slot_StripRoller {
public:
    explicit Tree_Roller(Slot_BaseMainUILayer* screen);
    void setRollTime(int steps) override;
    // 0 if it isn't wild.
    void SetWildMulRes(int multiple) { m_iWildMul = multiple; }
    // Its symbols fade, and the wild takes their place.
    void setIconWIld(int multiple);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Tree_Icon>(this); }
    void DoStartSonRoller() override;
    void ShowPassing(Slot_BaseIcon* icon) override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;
    float LengthOf(const Slot_BaseIcon& icon) const override;
    bool MayStop() const override;
    void updateRoller() override;

private:
    int m_iWildMul = 0;
    bool m_bIsSlow = false;  // and so not blurred
};

class Tree_RespinRoller : public Slot_CellRoller {
public:
    explicit Tree_RespinRoller(Slot_BaseMainUILayer* screen);
    void stopRoll(bool now = false) override;
    // Whatever it has landed on. The effects show the coins.
    void ShowBlank();

    bool m_bLockedCell = false;  // it has a coin, under which only blanks pass

protected:
    Slot_BaseIcon* NewIcon() override { return make<Tree_Icon>(this); }
    int getItemRandId() override;
    void ShowPassing(Slot_BaseIcon* icon) override { icon->setIcon(getItemRandId()); }
};

}  // namespace SLOTCOMMON_NS
