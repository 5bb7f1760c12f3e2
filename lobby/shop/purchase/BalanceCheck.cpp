#include "lobby/shop/purchase/BalanceCheck.h"

#include "framework/net/PZWebClient.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/hooks/SlotLobbyHooks.h"
#include "lobby/shop/purchase/Booking.h"
#include "lobby/shop/purchase/LobbyCommonVac.h"

namespace {

constexpr const char* kName = "BalanceCheck";
constexpr int kTimer = 1;
constexpr float kPause = 10;  // seconds, if there is no answer
enum Message { kProps = 126, kCoinsAndTickets = 41, kDiamondsAndActivityCoins = 34 };
constexpr Message kMessages[] = {kCoinsAndTickets, kProps, kDiamondsAndActivityCoins};

bool MayCount() {
    const VK_QvLobbyLayer* lobby = RunningLobby();
    return lobby && lobby->PlayerPlace() != VK_QvLobbyLayer::kInGame && !AwardIsWaiting();
}

void ShowBalance() {
    auto* slots = dynamic_cast<LobbyHost*>(SlotLobbyHooks::shown());  // it passes it on
    slots ? slots->CallBackRefreshMoney(0) : RunningLobby()->CallBackRefreshMoney(0);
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
    if (!m_holdings.empty() || !MayCount()) return;
    m_holdings = Holdings();
    const Message message = kMessages[m_iAnswers];
    PZWebClient::shareWebClient()->AsyncGetWebsiteContent(VK_LogicLayer::m_LobbyInfo.szHttpURL, this, message,
                                                          WebMsgRequest(message).Finish());
}

void BalanceCheck::CallBackAsyncHttpRes(Bytes data, const std::string&, int tag, int err) {
    const bool isUpToDate = std::exchange(m_holdings, {}) == Holdings();
    SetTimer(kTimer, err == 0 ? 1 : kPause);
    if (err != 0 || !isUpToDate || !MayCount()) return;
    if (tag == kCoinsAndTickets) RunningLobby()->PayKeptBonus();
    if (tag == kDiamondsAndActivityCoins)
        LobbyCommonVac::SharedLobbyCommonVac()->ReadUserKeyInfo(data, err);
    else
        Logic().HandleReply(tag, data, err);
    ShowBalance();
    if (++m_iAnswers == std::size(kMessages)) removeFromParent();
}
