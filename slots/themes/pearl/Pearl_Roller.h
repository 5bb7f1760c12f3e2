// Pearl's reels and symbols.
#pragma once

#include "slots/families/choice/ChoiceGame_Roller.h"
#include "slots/themes/pearl/Pearl_GameLogic.h"
#include "slots/themes/pearl/Pearl_Style.h"

namespace SLOTCOMMON_NS {

// Plain symbols stand a little lower.
class Pearl_Icon : public ChoiceGame_Icon {
public:
    explicit Pearl_Icon(Slot_BaseRoller* reel) : ChoiceGame_Icon(reel, PearlStyle()) {}
    void setIcon(int id) override {
        ChoiceGame_Icon::setIcon(id);
        // The height is set in both cases, as an icon that gets another symbol would otherwise
        // keep the -5. It follows the base's setIcon, so that it applies to the picture of the new
        // symbol.
        if (m_pPicture) m_pPicture->setPositionY(id > kWildSymbol && id != Pearl::kPearl ? -5 : 0);
    }
};

class Pearl_Roller : public ChoiceGame_Roller {
public:
    explicit Pearl_Roller(Slot_BaseMainUILayer* screen) : ChoiceGame_Roller(screen, PearlStyle()) {}

protected:
    // Without this the reels would not get the icons that lower plain symbols.
    Slot_BaseIcon* NewIcon() override { return make<Pearl_Icon>(this); }
};

}  // namespace SLOTCOMMON_NS
