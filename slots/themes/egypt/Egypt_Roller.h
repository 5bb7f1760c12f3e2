// Egypt's reels and symbols.
#pragma once

#include "slots/families/strips/Slot_StripRoller.h"
#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

class Egypt_Icon : public Slot_PictureIcon {
public:
    explicit Egypt_Icon(Slot_BaseRoller* reel) : Slot_PictureIcon(reel, "slot_aj_symbol_%d.png") {}
    // On the panel of free games: a symbol that has been collected, and one that hasn't.
    void setJsIcon(int symbol);
    void setHsIcon(int symbol);
    void SetChooseType() { setJsIcon(m_iIconId); }
    void SetNoChooseType() { setHsIcon(m_iIconId); }

private:
    // The high symbols have theirs in their pictures.
    void ShowBorder(const std::string& picture);

    WeakRef<Sprite> m_pBorder;
};

class Egypt_Roller : public Slot_StripRoller {
public:
    explicit Egypt_Roller(Slot_BaseMainUILayer* screen)
        : Slot_StripRoller(screen, {.itemHeight = 150, .slowBy = 1, .slowSteps = 35}) {}
    // What it shows comes back by and by.
    void SetIconFadeTo();

protected:
    Slot_BaseIcon* NewIcon() override { return make<Egypt_Icon>(this); }
};

}  // namespace SLOTCOMMON_NS
