#include "lobby/main/PlayerCards.h"

#include "common/messages/RunBlocking.h"
#include "framework/Windows.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/LobbyHost.h"

void ShowPlayerCard(PZGameLayer* screen, int userId, const std::string& name) {
    constexpr int kCardZ = 100;
    RunBlocking(
        screen, [userId] { return Logic().SendSearchUserInfoReq(userId, Logic().m_SearchUserInfoRes); },
        [screen, name] {
            const int found = Logic().m_SearchUserInfoRes.iUserID;
            Node* card =
                found >= 1 ? Windows::Open(windows::kPlayerCard, {.id = found, .host = screen}) : nullptr;
            if (!card) return;
            if (auto* host = dynamic_cast<LobbyHost*>(screen)) return host->ShowWindow(card, kCardZ, name);
            screen->addChild(card, kCardZ, name.empty() ? card->getName() : name);
        });
}
