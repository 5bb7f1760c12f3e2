// What the offered free spins cost at the present bet, and how long the offer lasts.
#pragma once

#include <algorithm>

#include "slots/framework/screen/FreeSpinOffer.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS::ScreenState {

// Older servers send no list of prices; they have one offer.
inline int OfferCount() { return std::max<int>(Offer().iOfferNum, 1); }

inline int64_t TimesTheBet(int multiple) {
    return SlotProduct<int64_t>(multiple, Logic()->getTotalPlayMoney());
}
inline int64_t OfferPrice(int index) {
    return TimesTheBet(Offer().iOfferNum < 1 ? Offer().iPriceMultiple : Offer().iOfferMultiple[index]);
}

inline int OfferSecondsLeft() {
    return static_cast<int>(std::max<int64_t>(int64_t{Offer().iEndTime} - VK_LogicLayer::GetServerTime(), 0));
}
inline bool OfferCountsDown() { return Offer().iKind == 1 && OfferSecondsLeft() > 0; }

// Not while the room is asked for it.
inline bool IsOfferOver() { return OfferSecondsLeft() <= 0 && !Logic()->IsWaitingFor(kSlotBuyFreeGame); }

// Its time is over: its button and its dialog go.
inline void EndOffer(Slot_BaseMainUILayer* screen) {
    Offer().iKind = 0;
    if (screen) screen->CallBackRemoveBuyLayer(Slot_BaseMainUILayer::kWholeOfferSoon);
}

}  // namespace SLOTCOMMON_NS::ScreenState
