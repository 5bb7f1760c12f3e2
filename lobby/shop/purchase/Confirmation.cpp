// Waiting for the server to credit what has been paid. All that it tells is the player's amounts.
#include <algorithm>

#include "common/BaseText.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/hooks/SlotLobbyHooks.h"
#include "lobby/shop/purchase/Booking.h"
#include "lobby/shop/purchase/LobbyCommonVac.h"

namespace {

constexpr int kRefreshTimer = 1;
constexpr float kTickSeconds = 5;  // every other one asks
constexpr int kWaitingText = 23, kUnconfirmedText = 24;

const std::string& MessageUrl() { return VK_LogicLayer::m_LobbyInfo.szHttpURL; }

}  // namespace

// --- asking

void LobbyCommonVac::StartRefreshVacInfo(const std::string& order, Purchase::State state) {
    m_purchases.Pay(order, User().iUserID, state);
    SavePurchases();
    if (m_purchases.Find(order)->state == Purchase::kClosed) return;  // it has been credited
    StartPolling();
    if (!IsWindows(order)) return;
    const bool isNews = !WindowWaits();
    m_VacRt.bHaveGotSdkRt = true;
    m_VacRt.iVacStep = kVacPaid;
    if (!HasWindow()) return;
    if (isNews && m_pLuaLayer && m_funcLua) m_funcLua(1);
    Tell(LobbyComVacTips::kWaiting, g_szBaseText[kWaitingText]);
}

void LobbyCommonVac::StartPolling() {
    m_bAsks = true;
    m_iRefreshCount = 0;
    SetTimer(kRefreshTimer, kTickSeconds);
}

void LobbyCommonVac::StopPolling() {
    m_bAsks = false;
    KillTimer(kRefreshTimer);
    m_bQuestionIsDue = false;
    PZWebClient::shareWebClient()->AsyncStopReq(this, kWebRefreshUserKeyInfo);
}

bool LobbyCommonVac::MustWait() const { return !WindowWaits() && AwardIsWaiting(); }

bool LobbyCommonVac::MayAsk() const { return !MustWait() && SlotLobbyHooks::bringBalance(HasWindow()); }

// Nothing would end the wait while a game keeps it from asking.
void LobbyCommonVac::OnTimer(int) {
    OnRefreshTimer();
    if (!m_bQuestionIsDue) RepeatTip();
}

void LobbyCommonVac::OnRefreshTimer() {
    const bool asks = m_iRefreshCount % 2 == 0;
    m_bQuestionIsDue = asks && !MayAsk();
    if (m_bQuestionIsDue || MustWait()) return;
    ++m_iRefreshCount;
    if (asks) return RefreshUserKeyInfo();
    if (m_iRefreshCount >= m_iRefreshMax) GiveUp();
}

// During automatic spins a tick never finds it so.
void LobbyCommonVac::OnBalanceIsWhole() {
    if (m_bQuestionIsDue) OnRefreshTimer();
}

void LobbyCommonVac::GiveUp() {
    StopPolling();
    m_purchases.LeavePages(User().iUserID);
    SavePurchases();
    if (WindowWaits()) Fail(kVacRefreshSent, g_szBaseText[kUnconfirmedText]);
}

void LobbyCommonVac::RefreshUserKeyInfo() {
    if (WindowWaits()) m_VacRt.iVacStep = kVacRefreshSent;
    m_holdings = Holdings();
    m_llCoinsThen = User().iMoney;
    PZWebClient::shareWebClient()->AsyncGetWebsiteContent(MessageUrl(), this, kWebRefreshUserKeyInfo,
                                                          WebMsgRequest(kWebRefreshUserKeyInfo).Finish());
}

void LobbyCommonVac::CallBackAsyncHttpRes(Bytes data, const std::string&, int tag, int err) {
    if (tag != kWebRefreshUserKeyInfo || MustWait()) return;
    // A slot game has brought its coins for another window meanwhile: the gain would count from those.
    const bool isOtherSum = VK_LogicLayer::m_iIsInSlotGame != 0 && m_llCoinsThen != User().iMoney;
    const bool isOutOfDate = ShownLobby() ? m_holdings != Holdings() : isOtherSum;
    if (err != 0 || !isOutOfDate) {
        ReadUserKeyInfo(data, err);
    } else if (MayAsk()) {
        RefreshUserKeyInfo();
    }
}

// So that the next order isn't taken for credited because of them.
int LobbyCommonVac::TakeEarlierCredits() {
    if (!MayAsk()) {
        if (Has(Purchase::kOnPage)) StartPolling();  // then it's asked as soon as it can be
        return 0;
    }
    PZWebClient* client = PZWebClient::shareWebClient();
    client->AsyncStopReq(this, kWebRefreshUserKeyInfo);  // or an older total could come last
    std::string reply;
    const int error =
        client->BlockGetWebsiteContent(MessageUrl(), reply, WebMsgRequest(kWebRefreshUserKeyInfo).Finish());
    const bool isKnown = ReadUserKeyInfo(AsBytes(reply), error);
    return error == 0 && !isKnown ? kWebBadReply : error;
}

// --- the answer

std::optional<LobbyComVacRt> LobbyCommonVac::ReadAmounts(Bytes reply, int error) {
    std::optional<LobbyComVacRt> amounts;
    if (error != 0) {
        Log("LobbyCommonVac get userInfo net error[%d]", error);
        return amounts;
    }
    const WebMsgResult result =
        Logic().HandleReply(kWebRefreshUserKeyInfo, reply, 0, [&amounts](WebMsgReply& body) {
            const LobbyComVacRt read{.llNowMoney = body.ReadAmount(),
                                     .iTotalInfullNum = body.ReadInt(),
                                     .iChargeFlag = body.ReadInt(),
                                     .iActiCoin = body.ReadInt(),
                                     .iDiamond = body.ReadInt()};
            if (body.Ok()) amounts = read;
        });
    if (!amounts) Log("rt[%d],szErrorMsg[%s]", result.code, result.text);
    return amounts;
}

bool LobbyCommonVac::ReadUserKeyInfo(Bytes reply, int error) {
    const std::optional<LobbyComVacRt> amounts = ReadAmounts(reply, error);
    if (!amounts) return false;
    Log("VacSuccess infllnumBefore[%d]end[%d]", User().iTotalInfullNum, amounts->iTotalInfullNum);
    if (WindowWaits()) m_VacRt.iVacStep = kVacRefreshAnswered;
    const auto credited = m_purchases.TakeTotal(User().iUserID, amounts->iTotalInfullNum);
    SavePurchases();
    if (!Has(Purchase::kOnPage)) StopPolling();
    if (credited) {
        CallBackFinallyVacOK(*amounts, *credited);
    } else if (ShownLobby()) {
        Purse::TakeOver(Purse::kActivityCoins, amounts->iActiCoin);
        Purse::TakeOver(Purse::kDiamonds, amounts->iDiamond);
    }
    return true;
}

// The window hears of its own order. If it's still about to order, it hears of an earlier one of the same
// item.
void LobbyCommonVac::CallBackFinallyVacOK(const LobbyComVacRt& amounts,
                                          const std::vector<Purchase>& credited) {
    const auto wanted = std::ranges::find_if(credited, [this](const Purchase& it) {
        return m_VacRt.cOrderID.empty() ? it.product == Product() : it.order == m_VacRt.cOrderID;
    });
    const bool isWindows = wanted != credited.end();
    const bool windowTellsGame = isWindows && HasWindow() && m_VacInfo.tellsGame;
    const PurchaseGain gain = BookPurchase(amounts, credited, !windowTellsGame);
    Log("vac sucess,nowMoney[%d],iTotalInfullNum[%d]", amounts.llNowMoney, amounts.iTotalInfullNum);
    if (isWindows) {
        m_VacRt = amounts;
        m_VacRt.iVacStep = kVacComplete;
        m_VacRt.bHaveGotSdkRt = true;
        m_VacRt.cOrderID = wanted->order;
        m_VacRt.gain = gain;
    }
    const bool isShown = isWindows && HasWindow();
    isShown ? TellResult(m_VacRt) : TellScriptOfPurchase(gain);
    for (const Purchase& purchase : credited)
        if (!isShown || purchase.order != wanted->order) TellScriptOfHammers(purchase);
}
