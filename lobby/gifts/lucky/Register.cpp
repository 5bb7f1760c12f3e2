#include "common/IGameBaseCallBack.h"
#include "common/pieces/Pieces.h"
#include "lobby/gifts/lucky/VK_LuckyTaisGiftLayer.h"
#include "lobby/main/FeatureWindows.h"

void RegisterLobbyGiftsLucky() {
    Windows::Add(windows::kLuckyGift, [](const WindowRequest& request) {
        return make<VK_LuckyTaisGiftLayer>(HostOf(request), nullptr);
    });
}
