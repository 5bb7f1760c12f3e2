#include "common/IGameBaseCallBack.h"
#include "framework/Windows.h"
#include "lobby/events/bag/SLot_ResidentActivity.h"
#include "lobby/logic/VK_LogicLayer.h"

void RegisterLobbyEventsBag() {
    Windows::Add(SLOTCOMMON_NS::SlotWindow::kPropBag, [](const WindowRequest& request) {
        return make<SLot_ResidentActivity>(request.kind, VK_LogicLayer::IfVerticalSlotGame(request.id),
                                           request.id, HostOf(request));
    });
}
