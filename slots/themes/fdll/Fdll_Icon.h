// A symbol of Fdll, with what may lie on it: a bag or a jackpot icon, and the cover of a mystery.
#pragma once

#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

class Fdll_Icon : public Slot_PictureIcon {
public:
    explicit Fdll_Icon(Slot_BaseRoller* reel);
    void onEnter() override;

    // 0 is none.
    virtual void setIconBonus(int item) { Cover(m_pItem.get(), item); }
    virtual void setIconMestory(int mark) { Cover(m_pMystery.get(), mark); }
    void setBounsNum(int item) override;

private:
    void Cover(Sprite* cover, int id) const;

    WeakRef<Sprite> m_pItem, m_pMystery;
};

}  // namespace SLOTCOMMON_NS
