// The room's offer of free spins for coins, as the main screen and its windows read it.
#pragma once

#include <string>

#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS::ScreenState {

// What the server says of a purchase. Any other number ends the offer.
enum PurchaseResult {
    kBought = 0,
    kNotNow = 1,
    kTooFewCoins = 2,
    kLevelTooLow = 3,
    kBetTooHigh = 4,
    kBetTooLow = 5,
    kTryLater = 7,
};

inline SlotBuyFreeGameInfo& Offer() { return Slot_BaseGameLogic::m_BaseBuyFreeGameInfo; }

inline int64_t Millions(int64_t count) { return SlotProduct<int64_t>(count, 1'000'000); }

// What the player is told of such a result; empty for one that ends the offer.
std::string WhyNotBought(int result);

inline void LogPurchase(int state, int subState) {
    Lobby().RecordGameStateNew2(
        state, subState, Player().m_iGameID, Player().m_lMoney, Logic()->getTotalPlayMoney(),
        std::to_string(static_cast<int>(Player().m_fNowExp)), std::to_string(VK_LogicLayer::GetVip()));
}

}  // namespace SLOTCOMMON_NS::ScreenState
