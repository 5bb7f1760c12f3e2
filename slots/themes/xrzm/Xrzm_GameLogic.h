// What Xrzm's room tells: symbols that pay by their number, and multipliers in four colours.
#pragma once

#include "slots/families/orbs/OrbColour.h"
#include "slots/families/orbs/Slot_OrbLogic.h"

namespace SLOTCOMMON_NS {

using Xrzm_BaseInfo = OrbBaseInfo;
using Xrzm_GameInfo = OrbGameInfo;

class Xrzm_GameLogic : public Slot_OrbLogic<Xrzm_GameLogic, Xrzm_BaseInfo, Xrzm_GameInfo> {
public:
    Xrzm_GameLogic() : Slot_OrbLogic("slot_gameConfig_summer.conf") {}

    // The tier of a multiplier's art.
    static OrbColour GetBonusSprIdByPosItem(int value) { return OrbColourOf(value); }
};

}  // namespace SLOTCOMMON_NS
