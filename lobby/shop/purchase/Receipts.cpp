// What the stores hand over as the proof of a payment.
#include "app/GameApplication.h"
#include "common/messages/RunBlocking.h"
#include "framework/Hex.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/WebLinks.h"
#include "lobby/shop/purchase/LobbyCommonVac.h"

namespace {

constexpr int kCredited = 0, kRefusedForGood = 2;

const std::string& ReceiptEndpoint() { return VK_LogicLayer::m_LobbyInfo.szInfullNoticeURL; }

}  // namespace

void LobbyCommonVac::ListenToStore() {
    GooglePay* store = GooglePay::shareGooglePay();
    store->SetCheck([this](const GoogleDataRes& receipt, const GooglePay::Answer& answer) {
        CheckReceipt(receipt, answer);
    });
    NotificationCenter::getInstance()->addObserver(this, g_strAppEnterFore, [this, store](Ref*) {
        AddNextFrmaeToDoNew([this, store](Ref*) {
            store->CheckAgain();
            if (Has(Purchase::kPaid) && !IsPolling()) RefreshUserKeyInfo();
        });
    });
}

LobbyCommonVac::PurchasePtr LobbyCommonVac::PurchaseOf(const std::string& order) {
    for (const PurchasePtr& purchase : m_vcPurchase)
        if (purchase->result.cOrderID == order) return purchase;
    return m_vcPurchase.emplace_back(std::make_shared<Purchase>(Purchase{.result = {.cOrderID = order}}));
}

void LobbyCommonVac::CheckReceipt(const GoogleDataRes& receipt, const GooglePay::Answer& answer) {
    const PurchasePtr purchase = PurchaseOf(receipt.m_strOrderNo);
    std::string text;
    const int result =
        SendGoogleVacData(receipt.m_strOrderNo, receipt.m_strPurchaseData, receipt.m_strDataSignature, text);
    if (purchase->state != Purchase::kBooked) {
        if (result == kCredited) {
            purchase->isAccepted = purchase->result.bHaveGotSdkRt = true;
            StartRefreshVacInfo(purchase);
        } else if (result == GooglePay::kNoAnswer) {
            // The server may have heard of it all the same.
            SetState(*purchase, Purchase::kPaid);
            StartPolling();
        } else if (result == kRefusedForGood && purchase->state == Purchase::kOrdered) {
            purchase->state = Purchase::kDropped;
        }
    }
    m_pChecked = purchase;
    answer(result, text);
    m_pChecked = nullptr;
}

int LobbyCommonVac::SendGoogleVacData(const std::string& order, const std::string& purchaseData,
                                      const std::string& signature, std::string& text) {
    constexpr int kSeconds = 30;
    WebLink link(ReceiptEndpoint());
    link.Add("orderNo", order)
        .Add("purchaseData", CharArrayToHexString(purchaseData))
        .Add("dataSignature", CharArrayToHexString(signature));
    const Reply reply = Ask(ReceiptEndpoint(), link.Text(), kSeconds);
    Log("SendGoogleVacData rt:%d", reply.error);
    if (reply.code == kCredited) return kCredited;

    const PurchasePtr purchase = PurchaseOf(order);
    text = reply.error != 0 ? NetworkError(reply.error) : (reply.code ? reply : Reply()).TextOrRefusal();
    if (purchase->state != Purchase::kBooked) {
        if (reply.error != 0 || reply.code == kRefusedForGood) {
            Tell(purchase, LobbyComVacTips::kError, text);
        } else if (reply.code) {
            purchase->result = {.iVacStep = kVacReceiptRefused, .cOrderID = order, .szErrorMsg = text};
        }
    }
    return reply.code.value_or(GooglePay::kNoAnswer);
}

// --- the other store

int LobbyCommonVac::GetCCCHIosOrderId(int, int, std::string& order, std::string& text) {
    const Reply reply = AskForOrder();
    Log("GetCCCHIosOrderId rt:%d", reply.error);
    if (reply.error != 0) {
        Tell(m_pCurrent, LobbyComVacTips::kError, NetworkError(reply.error));
        return reply.error;
    }
    if (reply.code == 0 && !reply.rest.value_or("").empty()) {
        TakeOrder(User().szOrderID = order = *reply.rest);
        return 0;
    }
    text = reply.TextOrRefusal();
    Tell(m_pCurrent, LobbyComVacTips::kError, text);
    return reply.code.value_or(0) != 0 ? *reply.code : GooglePay::kNoAnswer;
}

int LobbyCommonVac::SendIosOOOPData(const std::string& order, const std::string& receipt, const std::string&,
                                    std::string& text) {
    constexpr int kSeconds = 90;
    const Reply reply =
        Ask(ReceiptEndpoint(),
            WebLink(ReceiptEndpoint()).Add("orderNo", order).Add("appleKey", receipt).Text(), kSeconds);
    Log("SendIosOOOPData rt:%d", reply.error);
    if (reply.error != 0) {
        Tell(m_pCurrent, LobbyComVacTips::kError, NetworkError(reply.error));
        return 1;
    }
    if (reply.code.value_or(kCredited) != kCredited) {
        text = reply.TextOrRefusal();
        m_pCurrent->result = {.iVacStep = kVacReceiptRefused, .cOrderID = order};
    }
    return reply.code.value_or(GooglePay::kNoAnswer);
}

void LobbyCommonVac::CallBackIOSOOOPRes(int result) {
    Log("CallBackIosPayRes:iResult=[%d]", result);
    if (result == -1) Fail(m_pCurrent, kVacPaymentFailed, {});
    if (result == 1) CallbackVacRt(1, {}, {}, 0);
}
