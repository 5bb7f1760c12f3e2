#include "common/IGameBaseCallBack.h"
#include "framework/Windows.h"
#include "lobby/gifts/talisman/VK_LuckyTaisSysDetailInfoLayer.h"
#include "lobby/gifts/talisman/VK_LuckyTaisSysDrawLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyMyDetails.h"

namespace {

// Beside the profile, games ask for the facts and the sign-in wheel for the draw.
Node* OpenTalismans(const WindowRequest& request) {
    using Draw = VK_LuckyTaisSysDrawLayer;
    const bool isProfile = dynamic_cast<VK_QvLobbyMyDetails*>(request.host);
    if (request.kind == 0) return make<VK_LuckyTaisSysDetailInfoLayer>(HostOf(request), !isProfile);
    return make<Draw>(isProfile ? Draw::kFromProfile : Draw::kFromSignIn, HostOf(request));
}

}  // namespace

void RegisterLobbyGiftsTalisman() { Windows::Add(windows::kTalismans, OpenTalismans); }
