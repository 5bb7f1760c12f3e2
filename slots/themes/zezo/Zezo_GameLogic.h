// What the rooms of Zezo and of its new version Zaza2 tell.
#pragma once

#include "slots/families/orbs/Slot_OrbLogic.h"

namespace SLOTCOMMON_NS {

using Zezo_BaseInfoNotice = OrbBaseInfo;
using Zezo_GameInfoNotice = OrbGameInfo;

#pragma pack(push, 1)
struct Zaza2_BaseInfoNotice {
    GameMsgHead head;
    int32_t iUnused1;
    BaseInfoBase stBase;
    OrbLeftSpin stLeft;
    int32_t iMaxWinMultiple;  // in prices of a spin; below 1 there is no limit
    OrbWinItem stWinItem[kOrbWinItems];
    int32_t iUnused2;
};

struct Zaza2_GameInfoNotice : OrbGameInfo {
    int64_t llMaxWin;    // above 0 once it's reached
    int64_t llTotalWin;  // of the spin, multiplied and without the bag's part
};
#pragma pack(pop)
static_assert(sizeof(Zaza2_BaseInfoNotice) == 792 && offsetof(Zaza2_BaseInfoNotice, stWinItem) == 748);
static_assert(sizeof(Zaza2_GameInfoNotice) == 464);

// How an orb looks. Its animations go by their numbers; one whose value is unknown has none.
struct ZezoOrbLook {
    int picture = MultiplierBoard::kMultiplier;
    int landing = -1, takeOff = -1, lightning = -1;
    bool isGreat = false;  // it has a skeleton of its own, with its lightning in that
    bool operator==(const ZezoOrbLook&) const = default;
};

class Zezo_GameLogic : public Slot_OrbLogic<Zezo_GameLogic, Zezo_BaseInfoNotice, Zezo_GameInfoNotice> {
public:
    Zezo_GameLogic() : Slot_OrbLogic("slot_gameConfig_zezo1.conf") {}
    static ZezoOrbLook GetBonusSprIdByPosItem(int value);
};

// Its room multiplies the win itself, and limits it.
class Zaza2_GameLogic : public Slot_OrbLogic<Zaza2_GameLogic, Zaza2_BaseInfoNotice, Zaza2_GameInfoNotice> {
public:
    Zaza2_GameLogic() : Slot_OrbLogic("zaza2_game_config.conf") {}
    static ZezoOrbLook GetBonusSprIdByPosItem(int value);

    static int64_t WinOf(const Zaza2_GameInfoNotice& info) {
        return info.llStepWin >= 1 ? info.llSpinWin : info.llTotalWin;
    }
    // No more is shown at the present bet.
    static int64_t WinCap() { return CapOf(s_baseInfo.iMaxWinMultiple); }
};

}  // namespace SLOTCOMMON_NS
