/*
 * Registers the lucky gift's window, which is made with the host of the request and no parent
 * layer.
 */
#include "common/IGameBaseCallBack.h"
#include "framework/Windows.h"
#include "lobby/gifts/lucky/VK_LuckyTaisGiftLayer.h"
#include "lobby/main/FeatureWindows.h"

void RegisterLobbyGiftsLucky() {
    Windows::Add(windows::kLuckyGift, [](const WindowRequest& request) {
        return make<VK_LuckyTaisGiftLayer>(HostOf(request), nullptr);
    });
}
