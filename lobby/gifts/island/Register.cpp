#include "common/IGameBaseCallBack.h"
#include "framework/Windows.h"
#include "lobby/gifts/island/VK_QvIslandGiftLayer.h"
#include "lobby/main/FeatureWindows.h"

void RegisterLobbyGiftsIsland() {
    Windows::Add(windows::kIsland, [](const WindowRequest& request) {
        return make<VK_QvIslandGiftLayer>(HostOf(request), nullptr);
    });
}
