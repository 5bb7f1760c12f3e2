// What the stores hand over as the proof of a payment.
#include "app/GameApplication.h"
#include "common/messages/RunBlocking.h"
#include "framework/Hex.h"
#include "framework/net/HostInfo.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/WebLinks.h"
#include "lobby/shop/purchase/LobbyCommonVac.h"

namespace {

// These are codes in the server's reply to a receipt. Another code is a refusal, and a reply
// without a code becomes GooglePay::kNoAnswer.
constexpr int kCredited = 0, kUsedBefore = 2;
constexpr int kReceiptSeconds = 30;

const std::string& ReceiptEndpoint() { return VK_LogicLayer::m_LobbyInfo.szInfullNoticeURL; }

// The purchase data and its signature go as hex, so that the quotes, braces and plus signs in them
// can't upset the link.
std::string ReceiptLink(const std::string& order, const std::string& purchaseData,
                        const std::string& signature) {
    return WebLink(ReceiptEndpoint())
        .Add("orderNo", order)
        .Add("purchaseData", CharArrayToHexString(purchaseData))
        .Add("dataSignature", CharArrayToHexString(signature))
        .Text();
}

// The way that the server was last reached on.
HttpRequest RequestInBackground(const std::string& url) {
    const HostInfo& host = HostInfo::GetMainHostInfo(PZHttpClient::ParseURL(url).host);
    return RequestOnWay(url, host.GetUsingHost(), kReceiptSeconds);
}

}  // namespace

void LobbyCommonVac::ListenToStore() {
    GooglePay* store = GooglePay::shareGooglePay();
    store->SetCheck([this](const GoogleDataRes& receipt, const GooglePay::Answer& answer) {
        CheckReceipt(receipt, answer);
    });
    // The work is put off to the next frame after the app has come back to the front. Receipts
    // that are still open are offered again, the polling goes on, and the player's figures are
    // refreshed if asking is allowed.
    NotificationCenter::getInstance()->addObserver(this, g_strAppEnterFore, [this, store](Ref*) {
        AddNextFrmaeToDoNew([this, store](Ref*) {
            store->CheckAgain();
            StartPolling();
            if (MayAsk()) RefreshUserKeyInfo();
        });
    });
}

// The player waits only for the purchase that he has just made, and only once.
void LobbyCommonVac::CheckReceipt(const GoogleDataRes& receipt, const GooglePay::Answer& answer) {
    const std::string& order = receipt.m_strOrderNo;
    // For the window's own order at step kVacOrdered the answer is awaited right here and booked
    // before the method returns. Any other receipt is sent in the background, and TakeReceipt runs
    // when the response comes.
    if (IsWindows(order) && HasWindow() && m_VacRt.iVacStep == kVacOrdered) {
        std::string text;
        const int result =
            SendGoogleVacData(order, receipt.m_strPurchaseData, receipt.m_strDataSignature, text);
        return TakeReceipt(order, result, text, answer);
    }
    // The callback copies the order and the answer, because the references passed in may be gone
    // by the time it runs. A failed request is turned into a Reply with kWebNoAnswer, so both ways
    // end in the same judgement.
    HttpClient::getInstance()->send(
        RequestInBackground(ReceiptLink(order, receipt.m_strPurchaseData, receipt.m_strDataSignature)), this,
        [this, order, answer](const HttpResponse& response) {
            std::string text;
            const int result = JudgeReceipt(
                response.succeeded ? Reply::Read(response.data) : Reply{.error = kWebNoAnswer}, text);
            TakeReceipt(order, result, text, answer);
        });
}

int LobbyCommonVac::SendGoogleVacData(const std::string& order, const std::string& purchaseData,
                                      const std::string& signature, std::string& text) {
    const Reply reply = Ask(ReceiptEndpoint(), ReceiptLink(order, purchaseData, signature), kReceiptSeconds);
    Log("SendGoogleVacData rt:%d", reply.error);
    return JudgeReceipt(reply, text);
}

// The text is set unless the receipt was credited; an empty code differs from kCredited too. A
// network error gives its own text, a reply with a code its own words, and one without a code the
// text of an empty Reply. So code 2 returns 2 with the server's words, and no code returns
// kNoAnswer.
int LobbyCommonVac::JudgeReceipt(const Reply& reply, std::string& text) {
    if (reply.code != kCredited)
        text = reply.error != 0 ? NetworkError(reply.error) : (reply.code ? reply : Reply()).TextOrRefusal();
    return reply.code.value_or(GooglePay::kNoAnswer);
}

void LobbyCommonVac::TakeReceipt(const std::string& order, int result, const std::string& text,
                                 const GooglePay::Answer& answer) {
    // The records are brought up to date before the store hears the result. m_toldOrder names the
    // order just while the answer runs, so it must be set before the call and cleared after it.
    BookReceipt(order, result, text);
    m_toldOrder = order;
    answer(result, text);
    m_toldOrder.clear();
}

// The server may have taken it though its answer was lost, and then says that it's used. So the first check
// begins the time of asking, and later ones only if they tell something new.
void LobbyCommonVac::BookReceipt(const std::string& order, int result, const std::string& text) {
    const Purchase* known = m_purchases.Find(order);
    const bool isPaid = known && (known->state == Purchase::kPaid || known->state == Purchase::kClosed);
    if (result == kCredited) {
        if (known && IsWanted(*known)) m_VacRt.cOrderID = order;
        return StartRefreshVacInfo(order, Purchase::kPaid);
    }
    // For an order that is already paid or closed, silence or code 2 is nothing new, and the time
    // of asking isn't begun again. Code 2 for an order not yet paid goes on to the lines below.
    if (isPaid && (result == GooglePay::kNoAnswer || result == kUsedBefore)) return;
    if (result == GooglePay::kNoAnswer) return StartRefreshVacInfo(order, Purchase::kPaid);
    // The whole record is replaced, so fields that aren't named here fall back to their defaults.
    if (IsWindows(order)) m_VacRt = {.iVacStep = kVacReceiptRefused, .cOrderID = order, .szErrorMsg = text};
    // Code 2, or a refusal of an order that had counted as paid, books the order as kOnPage. A
    // refusal of another order leaves its entry as it is. Polling starts for code 2 alone.
    if (isPaid || result == kUsedBefore) m_purchases.Pay(order, User().iUserID, Purchase::kOnPage);
    SavePurchases();
    if (result != kUsedBefore) return;
    StartPolling();
    if (IsWindows(order)) Tell(LobbyComVacTips::kError, text);
}

// --- the other store

int LobbyCommonVac::GetCCCHIosOrderId(int, int, std::string& order, std::string& text) {
    const Reply reply = AskForOrder();
    Log("GetCCCHIosOrderId rt:%d", reply.error);
    if (reply.error != 0) {
        Tell(LobbyComVacTips::kError, NetworkError(reply.error));
        return reply.error;
    }
    if (reply.code == 0 && !reply.rest.value_or("").empty()) {
        // The number is kept in the user's data, handed to the caller and given to TakeOrder in
        // one go.
        TakeOrder(User().szOrderID = order = *reply.rest);
        return 0;
    }
    text = reply.TextOrRefusal();
    Tell(LobbyComVacTips::kError, text);
    // Code 0 without an order number would look like success to the caller, so it becomes
    // kNoAnswer, just as a missing code does.
    return reply.code.value_or(0) != 0 ? *reply.code : GooglePay::kNoAnswer;
}

// Waits up to 90 seconds, three times as long as for the other store. A network error is shown at
// once and returns 1 whatever its number was; the text is filled in for a refusal only.
int LobbyCommonVac::SendIosOOOPData(const std::string& order, const std::string& receipt, const std::string&,
                                    std::string& text) {
    constexpr int kSeconds = 90;
    const Reply reply =
        Ask(ReceiptEndpoint(),
            WebLink(ReceiptEndpoint()).Add("orderNo", order).Add("appleKey", receipt).Text(), kSeconds);
    Log("SendIosOOOPData rt:%d", reply.error);
    if (reply.error != 0) {
        Tell(LobbyComVacTips::kError, NetworkError(reply.error));
        return 1;
    }
    // A reply without a code isn't known to be a refusal, so it leaves m_VacRt and the text alone,
    // and the caller gets kNoAnswer.
    if (reply.code.value_or(kCredited) != kCredited) {
        text = reply.TextOrRefusal();
        m_VacRt = {.iVacStep = kVacReceiptRefused, .cOrderID = order};
    }
    return reply.code.value_or(GooglePay::kNoAnswer);
}

// Results other than -1 and 1 are logged and change nothing.
void LobbyCommonVac::CallBackIOSOOOPRes(int result) {
    Log("CallBackIosPayRes:iResult=[%d]", result);
    if (result == -1) Fail(kVacPaymentFailed, {});
    if (result == 1) CallbackVacRt(1, {}, {}, 0);
}
