/*
 * Registers how four windows are made: three by their type alone, and the purchase dialog by a
 * function of its own.
 */
#include "slots/effects/WindowParts.h"
#include "slots/effects/offers/Slot_BaseBetUnLockLayer.h"
#include "slots/effects/offers/Slot_BaseBuyFreeSpins.h"
#include "slots/effects/offers/Slot_BaseBuyFreeSpinsTC.h"
#include "slots/effects/offers/Slot_BaseTurboBetAni.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsEffectsOffers() {
    AddSlotEffect<Slot_BaseBuyFreeSpins>(SlotWindow::kBuyButton);
    // This maker hands on the request's kind, which the dialog's constructor takes besides the
    // screen.
    AddSlotEffect(SlotWindow::kBuyDialog, [](Slot_BaseMainUILayer* screen, const WindowRequest& request) {
        return make<Slot_BaseBuyFreeSpinsTC>(screen, request.kind);
    });
    AddSlotEffect<Slot_BaseBetUnLockLayer>(SlotWindow::kBetUnLock);
    AddSlotEffect<Slot_BaseTurboBetAni>(SlotWindow::kTurboBet);
}
