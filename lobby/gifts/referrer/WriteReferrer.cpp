#include "lobby/gifts/referrer/WriteReferrer.h"

#include "app/BaseGlobal.h"
#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/messages/RunBlocking.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"

std::optional<int> ReadReferrerId(PZGameLayer* layer, std::string_view typed) {
    constexpr int kNoIdText = 103;
    const std::string text = ComMethod::Trim(typed);
    if (text.empty()) return {};
    if (BaseGlobal::IsStringNum(text) && ToInt64(text) <= INT32_MAX) return ToInt(text);
    Say(layer, LobbyText(kNoIdText));
    return {};
}

void WriteReferrer(PZGameLayer* layer, int referrer, std::function<void(int coins)> written) {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->PayKeptBonus();  // the reply tells the whole balance
    const auto coins = std::make_shared<int>(0);
    RunBlocking(
        layer, [referrer, coins] { return Logic().SendWriteSpreaderIDReq(referrer, *coins); },
        [written = std::move(written), coins] { written(*coins); });
}

void ShowReferrerAward(Node* window, int coins, IGameBaseCallBack* listener) {
    auto* award = make<Comm_AniAwardMoney>();
    award->initAnidAwardMoney(kAwardInvited, coins, listener);
    award->setPosition(ScreenMiddle());
    window->addChild(award, 100);
}
