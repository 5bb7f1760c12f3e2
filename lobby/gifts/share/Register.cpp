#include "common/IGameBaseCallBack.h"
#include "framework/Windows.h"
#include "lobby/gifts/share/VK_ChooseShareChannel.h"
#include "lobby/main/FeatureWindows.h"

void RegisterLobbyGiftsShare() {
    Windows::Add(windows::kShareChannels, [](const WindowRequest& request) {
        auto* chooser = make<VK_ChooseShareChannel>();
        chooser->SetCallBack(HostOf(request));
        return chooser;
    });
}
