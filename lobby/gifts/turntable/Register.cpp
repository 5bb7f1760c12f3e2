#include "common/IGameBaseCallBack.h"
#include "framework/Windows.h"
#include "lobby/gifts/turntable/QvPayTurnTableLayer.h"
#include "lobby/main/FeatureWindows.h"

void RegisterLobbyGiftsTurntable() {
    Windows::Add(windows::kPaidTurntable, [](const WindowRequest& request) {
        return make<QvPayTurnTableLayer>(HostOf(request), nullptr, 0);
    });
}
