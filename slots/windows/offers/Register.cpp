#include "slots/effects/WindowParts.h"
#include "slots/windows/offers/Slot_BaseBetUnLockLayer.h"
#include "slots/windows/offers/Slot_BaseBuyFreeSpins.h"
#include "slots/windows/offers/Slot_BaseBuyFreeSpinsTC.h"
#include "slots/windows/offers/Slot_BaseTurboBetAni.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsWindowsOffers() {
    AddSlotEffect<Slot_BaseBuyFreeSpins>(SlotWindow::kBuyButton);
    AddSlotEffect(SlotWindow::kBuyDialog, [](Slot_BaseMainUILayer* screen, const WindowRequest& request) {
        return make<Slot_BaseBuyFreeSpinsTC>(screen, request.kind);
    });
    AddSlotEffect<Slot_BaseBetUnLockLayer>(SlotWindow::kBetUnLock);
    AddSlotEffect<Slot_BaseTurboBetAni>(SlotWindow::kTurboBet);
}
