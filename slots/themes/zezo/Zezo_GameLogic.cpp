#include "slots/themes/zezo/Zezo_GameLogic.h"

#include "slots/families/orbs/OrbColour.h"

namespace SLOTCOMMON_NS {

ZezoOrbLook Zezo_GameLogic::GetBonusSprIdByPosItem(int value) {
    const int picture = value >= 100 ? 20 : value >= 50 ? 23 : value >= 10 ? 21 : 22;
    switch (OrbColourOf(value)) {
        case kGreenOrb: return {picture, 4, 10, 3};
        case kBlueOrb: return {picture, 2, 9, value <= 20 ? 1 : 2};
        case kPurpleOrb: return {picture, 7, 11, 4};
        case kRedOrb: return {picture, 1, 8, 0};
        default: return {picture};
    }
}

ZezoOrbLook Zaza2_GameLogic::GetBonusSprIdByPosItem(int value) {
    constexpr struct {
        int least, most;
        ZezoOrbLook look;
    } kRanges[] = {{1000, 1000, {20, 0, 1, 2, true}},
                   {100, 500, {21, 0, 4, 0}},
                   {50, 99, {22, 3, 7, 4}},
                   {10, 49, {23, 1, 5, 1}},
                   {1, INT32_MAX, {24, 2, 6, 3}}};
    for (const auto& [least, most, look] : kRanges)
        if (value >= least && value <= most) return look;
    return {};
}

}  // namespace SLOTCOMMON_NS
