// Whom a slot game tells that it comes and goes.
#pragma once

#include "lobby/logic/records/GameNumbers.h"
#include "slots/framework/entry/Slot_BaseLogicInfo.h"

namespace SLOTCOMMON_NS {

// The entry layer, which lies below the game while it runs.
class Slot_MoreGameDelegate {
public:
    virtual ~Slot_MoreGameDelegate() = default;
    virtual void CallbackMoreGameEnter(SLOT_SUB_GAME_ID id) = 0;
    virtual void CallbackMoreGameExit(SLOT_SUB_GAME_ID id, Slot_BaseLogicInfo& info) = 0;

    // What the lobby does after the game.
    enum QuitEvent { kNothing = 0, kOfferCoins = 1, kQuitLobby = 2 };
    int m_iQuitEvent = kNothing;
};

}  // namespace SLOTCOMMON_NS
