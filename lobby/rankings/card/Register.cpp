#include "framework/Windows.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/rankings/card/VK_QvRankingUserDetails.h"

void RegisterLobbyRankingsCard() {
    Windows::Add(windows::kPlayerCard, [](const WindowRequest&) {
        auto* card = VK_QvRankingUserDetails::create();
        card->InitInfo(VK_QvRankingUserDetails::RecordOf(Logic().m_SearchUserInfoRes));
        return card;
    });
}
