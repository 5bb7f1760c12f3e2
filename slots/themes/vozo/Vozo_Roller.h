// Vozo's reels and symbols.
#pragma once

#include "slots/families/choice/ChoiceGame_Roller.h"
#include "slots/themes/vozo/Vozo_Style.h"

namespace SLOTCOMMON_NS {

// Differs from the family's symbol in its style alone.
class Vozo_Icon : public ChoiceGame_Icon {
public:
    explicit Vozo_Icon(Slot_BaseRoller* reel) : ChoiceGame_Icon(reel, VozoStyle()) {}
};

class Vozo_Roller : public ChoiceGame_Roller {
public:
    explicit Vozo_Roller(Slot_BaseMainUILayer* screen) : ChoiceGame_Roller(screen, VozoStyle()) {}

protected:
    // The family's reel asks here for its symbols, so they are Vozo's own and tied to this reel.
    Slot_BaseIcon* NewIcon() override { return make<Vozo_Icon>(this); }
};

}  // namespace SLOTCOMMON_NS
