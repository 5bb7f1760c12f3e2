#include "common/IGameBaseCallBack.h"
#include "common/pieces/Pieces.h"
#include "lobby/gifts/turntable/QvPayTurnTableLayer.h"
#include "lobby/main/FeatureWindows.h"

void RegisterLobbyGiftsTurntable() {
    Windows::Add(windows::kPaidTurntable, [](const WindowRequest& request) {
        return make<QvPayTurnTableLayer>(HostOf(request), nullptr, 0);
    });
}
