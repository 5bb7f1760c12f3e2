#include "lobby/shop/purchase/BalanceCheck.h"

#include "common/messages/RunBlocking.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/shop/purchase/Booking.h"
#include "lobby/shop/purchase/LobbyCommonVac.h"

namespace {

constexpr const char* kName = "BalanceCheck";
constexpr int kTimer = 1;
constexpr int kNotToldPause = 10, kSecondLookPause = 60;  // seconds
// The one that tells of purchases comes first, or their coins would be there before it.
constexpr WebMsgType kMessages[] = {kWebRefreshUserKeyInfo, kWebRefreshUserInfo, kWebGetUserProp};

// The flow asks by itself while a window waits for its purchase.
bool MayCount() {
    return ShownLobby() && !AwardIsWaiting() && !LobbyCommonVac::SharedLobbyCommonVac()->WindowWaits();
}

// Then there is nothing to wait for: whatever he does next leads him to the login, which tells everything.
bool IsLoginExpired(Bytes reply) {
    const auto head = ReadRecord<TXCommonRes>(reply);
    return head && head->iResult == kLoginExpired;
}

}  // namespace

void BalanceCheck::Begin() {
    Cancel();
    LobbyCommonVac::SharedLobbyCommonVac()->addChild(make<BalanceCheck>(), 0, kName);
}

void BalanceCheck::Cancel() { LobbyCommonVac::SharedLobbyCommonVac()->removeChildByName(kName); }

void BalanceCheck::onEnter() {
    PZGameLayer::onEnter();
    SetTimer(kTimer, 1);
}

void BalanceCheck::OnTimer(int) {
    if (!m_holdings.empty()) return;
    if (!MayCount()) {
        // A room may need a moment to write down how a game has ended.
        if (m_bAsksAgain) m_iPause = kSecondLookPause;
        return;
    }
    if (m_iPause > 0 && --m_iPause > 0) return;
    m_holdings = Holdings();
    const WebMsgType message = kMessages[m_iAnswers];
    // It overtakes what the lobby asks by itself when he comes back.
    constexpr bool kCanWait = false, kIsAwaited = true;
    PZWebClient::shareWebClient()->AsyncGetWebsiteContent(VK_LogicLayer::m_LobbyInfo.szHttpURL, this, message,
                                                          WebMsgRequest(message).Finish(), kCanWait,
                                                          kIsAwaited);
}

void BalanceCheck::CallBackAsyncHttpRes(Bytes data, const std::string&, int tag, int err) {
    const bool isUpToDate = std::exchange(m_holdings, {}) == Holdings();
    if (err == 0 && (!isUpToDate || !MayCount())) return;
    if (err != 0 || !TakeOver(tag, data)) {
        m_iPause = kNotToldPause;
        return;
    }
    if (++m_iAnswers < std::ssize(kMessages)) return;
    if (std::exchange(m_bAsksAgain, true)) return removeFromParent();
    m_iAnswers = 0;
    m_iPause = kSecondLookPause;
}

bool BalanceCheck::TakeOver(int message, Bytes reply) {
    if (VK_QvLobbyLayer* lobby = RunningLobby(); lobby && message == kWebRefreshUserInfo)
        lobby->PayKeptBonus();
    const bool isTold = message == kWebRefreshUserKeyInfo
                            ? LobbyCommonVac::SharedLobbyCommonVac()->ReadUserKeyInfo(reply, 0)
                            : Logic().HandleReply(message, reply, 0).Ok();
    ShownLobby()->CallBackRefreshMoney(0);
    return isTold || IsLoginExpired(reply);
}

bool BalanceCheck::AskNow() {
    if (!MayCount()) return false;
    for (const WebMsgType message : kMessages) {
        std::string reply;
        const int error = PZWebClient::shareWebClient()->BlockGetWebsiteContent(
            VK_LogicLayer::m_LobbyInfo.szHttpURL, reply, WebMsgRequest(message).Finish());
        if (error != 0 || !TakeOver(message, AsBytes(reply))) return false;
    }
    return true;
}
