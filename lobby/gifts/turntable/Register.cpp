#include "lobby/gifts/GiftParts.h"
#include "lobby/gifts/turntable/QvPayTurnTableLayer.h"
#include "lobby/main/FeatureWindows.h"

void RegisterLobbyGiftsTurntable() {
    Windows::Add(windows::kPaidTurntable, [](const WindowRequest& request) {
        return make<QvPayTurnTableLayer>(gifts::HostOf(request), nullptr, 0);
    });
}
