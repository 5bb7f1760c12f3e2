#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/rankings/challenge/VK_SlotChallengeActLayer.h"

void RegisterLobbyRankingsChallenge() {
    Windows::Add(windows::kSlotChallenge, [](const WindowRequest& request) {
        return make<VK_SlotChallengeActLayer>(HostOf(request));
    });
}
