// Waiting for the server to credit what has been paid. All that it tells is the player's amounts.
#include <algorithm>
#include <tuple>

#include "common/BaseText.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/purchase/Booking.h"
#include "lobby/shop/purchase/LobbyCommonVac.h"

namespace {

constexpr int kUserKeyInfo = 34;
constexpr float kTickSeconds = 5;  // every other one asks
constexpr int kWaitingText = 23, kUnconfirmedText = 24;

const std::string& MessageUrl() { return VK_LogicLayer::m_LobbyInfo.szHttpURL; }

}  // namespace

// --- what is open

bool LobbyCommonVac::Has(Purchase::State state) const {
    return std::ranges::any_of(m_vcPurchase, [state](const PurchasePtr& it) { return it->state == state; });
}

// One that may be paid and costs just that. Of equals the newest: the server has had more time for the
// others, and hasn't credited them.
LobbyCommonVac::PurchasePtr LobbyCommonVac::LikeliestPurchase(int64_t growth) const {
    const auto odds = [growth](const Purchase& it) {
        const bool fits = growth > 0 && ChargeWorth(it.request.item) == growth;
        return std::tuple(it.MayBePaid(), fits, fits || it.state == Purchase::kPaid);
    };
    PurchasePtr best;
    for (const PurchasePtr& purchase : m_vcPurchase)
        if (purchase->IsOpen() && (!best || odds(*purchase) >= odds(*best))) best = purchase;
    return best;
}

void LobbyCommonVac::TakeTotal(Purchase& credited, int total) {
    credited.state = Purchase::kBooked;
    const int64_t rest =
        int64_t{total} - std::exchange(m_iKnownTotal, total) - ChargeWorth(credited.request.item);
    if (rest == 0) return;
    for (const PurchasePtr& other : m_vcPurchase) other->mayBeInTotal |= other->MayBePaid();
    const PurchasePtr second = LikeliestPurchase(rest);
    if (second && second->state == Purchase::kPaid && ChargeWorth(second->request.item) == rest)
        second->isAccepted = true;
}

void LobbyCommonVac::SetState(Purchase& purchase, Purchase::State state) {
    if (!LikeliestPurchase()) m_iKnownTotal = User().iTotalInfullNum;
    purchase.state = state;
}

// So that the next one isn't taken for credited because of them.
void LobbyCommonVac::SettleEarlierPurchases() {
    if (!LikeliestPurchase()) return;
    std::string reply;
    const int error = PZWebClient::shareWebClient()->BlockGetWebsiteContent(
        MessageUrl(), reply, WebMsgRequest(kUserKeyInfo).Finish());
    ReadUserKeyInfo(AsBytes(reply), error);
}

// --- polling

void LobbyCommonVac::StartRefreshVacInfo(const PurchasePtr& purchase) {
    SetState(*purchase, Purchase::kPaid);
    purchase->result.iVacStep = kVacPaid;
    StartPolling();
    if (!HasWindow(purchase)) return;
    const bool isNews = !std::exchange(purchase->isAwaited, true);
    if (isNews && m_pLuaLayer && m_funcLua) m_funcLua(1);
    Tell(purchase, LobbyComVacTips::kWaiting, g_szBaseText[kWaitingText]);
}

void LobbyCommonVac::StartPolling() {
    m_iRefreshCount = 0;
    schedule(&LobbyCommonVac::OnRefreshTimer, kTickSeconds);
}

bool LobbyCommonVac::IsPolling() const { return isScheduled(&LobbyCommonVac::OnRefreshTimer); }

void LobbyCommonVac::StopPolling() {
    unschedule(&LobbyCommonVac::OnRefreshTimer);
    PZWebClient::shareWebClient()->AsyncStopReq(this, kUserKeyInfo);
}

bool LobbyCommonVac::MustWait() const {
    return !(m_pCurrent->isAwaited && HasWindow(m_pCurrent)) && AwardIsWaiting();
}

void LobbyCommonVac::OnRefreshTimer(float) {
    if (MustWait()) return;
    if (++m_iRefreshCount % 2 == 1) return RefreshUserKeyInfo();
    if (m_iRefreshCount >= m_iRefreshMax) GiveUp();
}

void LobbyCommonVac::GiveUp() {
    StopPolling();
    for (const PurchasePtr& purchase : std::vector(m_vcPurchase)) {
        if (purchase->state == Purchase::kOrdered && purchase != m_pCurrent)
            purchase->state = Purchase::kDropped;
        if (purchase->state != Purchase::kPaid) continue;
        if (purchase->isAccepted && purchase->mayBeInTotal) {
            // Two were credited between two replies.
            purchase->state = Purchase::kBooked;
            if (purchase->request.bookItem) purchase->request.bookItem();
            ReportPurchase(purchase->request, purchase->result);
        } else if (purchase->isAwaited) {
            Fail(purchase, kVacRefreshSent, g_szBaseText[kUnconfirmedText]);
        }
    }
}

void LobbyCommonVac::RefreshUserKeyInfo() {
    if (m_pCurrent->state == Purchase::kPaid) m_pCurrent->result.iVacStep = kVacRefreshSent;
    PZWebClient::shareWebClient()->AsyncGetWebsiteContent(MessageUrl(), this, kUserKeyInfo,
                                                          WebMsgRequest(kUserKeyInfo).Finish());
}

void LobbyCommonVac::CallBackAsyncHttpRes(Bytes data, const std::string&, int tag, int err) {
    if (tag == kUserKeyInfo && !MustWait()) ReadUserKeyInfo(data, err);
}

void LobbyCommonVac::ReadUserKeyInfo(Bytes reply, int error) {
    if (error != 0) return Log("LobbyCommonVac get userInfo net error[%d]", error);
    std::optional<LobbyComVacRt> amounts;
    const WebMsgResult result = Logic().HandleReply(kUserKeyInfo, reply, 0, [&amounts](WebMsgReply& body) {
        const LobbyComVacRt read{.llNowMoney = body.ReadAmount(),
                                 .iTotalInfullNum = body.ReadInt(),
                                 .iChargeFlag = body.ReadInt(),
                                 .iActiCoin = body.ReadInt(),
                                 .iDiamond = body.ReadInt()};
        if (body.Ok()) amounts = read;
    });
    if (!amounts) return Log("rt[%d],szErrorMsg[%s]", result.code, result.text);
    const PurchasePtr purchase = LikeliestPurchase(int64_t{amounts->iTotalInfullNum} - m_iKnownTotal);
    if (!purchase) return;
    purchase->result.iVacStep = kVacRefreshAnswered;
    Log("VacSuccess infllnumBefore[%d]end[%d]", m_iKnownTotal, amounts->iTotalInfullNum);
    if (amounts->iTotalInfullNum > m_iKnownTotal) CallBackFinallyVacOK(purchase, *amounts);
}

void LobbyCommonVac::CallBackFinallyVacOK(const PurchasePtr& purchase, const LobbyComVacRt& amounts) {
    TakeTotal(*purchase, amounts.iTotalInfullNum);
    LikeliestPurchase() ? StartPolling() : StopPolling();

    LobbyComVacRt& result = purchase->result;
    const std::string order = result.cOrderID;
    result = amounts;
    result.iVacStep = kVacComplete;
    result.cOrderID = order;
    result.gain = BookPurchase(purchase->request, result);
    if (!HasWindow(purchase)) {
        ShowBookedCoins(nullptr, result.gain);
        TellScriptOfPurchase(result.gain);
    }
    TellResult(purchase);
    Log("vac sucess,nowMoney[%d],iTotalInfullNum[%d]", result.llNowMoney, result.iTotalInfullNum);
}
