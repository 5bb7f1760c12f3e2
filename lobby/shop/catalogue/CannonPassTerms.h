// What the passes for the fish game's cannon give.
#pragma once

#include "lobby/logic/VK_LogicLayer.h"

struct CannonPassTerms {
    int section, days;  // the first is that of the catalogue
    int CannonInfo::*owned;

    bool IsOwned() const { return VK_LogicLayer::shareLogicLayer()->m_CannonInfo.*owned == 1; }
    // It brings the winged cannon, and spins of three roulettes.
    bool IsLongest() const { return days == 90; }
    bool ShowsWings() const {
        return IsLongest() || VK_LogicLayer::shareLogicLayer()->m_CannonInfo.iHave90Days == 1;
    }
    static constexpr int kRouletteSpins = 10;  // of each
};

inline constexpr CannonPassTerms kCannonPassTerms[] = {
    {934, 7, &CannonInfo::iHave7Days},
    {935, 30, &CannonInfo::iHave30Days},
    {936, 90, &CannonInfo::iHave90Days},
};
