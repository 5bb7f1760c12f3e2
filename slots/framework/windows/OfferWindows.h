// What slots/windows/offers makes for the screen.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

namespace SlotWindow {
inline constexpr const char* kBuyButton = "slot_buy_button";  // an ISlotBuyButton
inline constexpr const char* kBuyDialog = "slot_buy_dialog";  // an ISlotBuyDialog; kind: the offer
inline constexpr const char* kBetUnLock = "slot_bet_unlock";
inline constexpr const char* kTurboBet = "slot_turbo_bet";  // an ISlotTurboBet
}  // namespace SlotWindow

// The offer of free spins for coins, and the question before it.
class ISlotBuyButton : public PZGameLayer {
public:
    // The bet has changed. Answers a PurchaseResult: why it can't be bought now.
    virtual int ChangeBuySLLabel() { return 0; }
};

class ISlotBuyDialog : public PZGameLayer {
public:
    virtual void SetLoading(bool loading) {}
};

class ISlotTurboBet : public PZGameLayer {
public:
    virtual void SetAnchor(const Vec2& bottomBar) {}  // first of all
    virtual void CreateEnterLayer() {}
    virtual void CreateBottomKuangTipsAni(bool show) {}
    virtual void CreateTipsLayer() {}
    virtual void CreateOverTimeLayer() {}
    // Whether the player is still to answer what becomes of his bet.
    virtual bool IsAsking() const { return false; }
    virtual void ChangeBottomKuangType(int, int) {}
};

}  // namespace SLOTCOMMON_NS
