#include "platform/GooglePay.h"

#include "framework/RunLater.h"
#include "platform/OsApiBase.h"

GooglePay* GooglePay::shareGooglePay() {
    static GooglePay* const pay = new GooglePay;
    return pay;
}

void GooglePay::SetCheck(Check check) {
    m_check = std::move(check);
    CheckAgain();
}

void GooglePay::CheckAgain() {
    if (!m_check) return;
    for (const GoogleDataRes& purchase : std::exchange(m_waiting, {})) SendGoogleData(purchase);
}

void GooglePay::SendGoogleData(const GoogleDataRes& purchase, bool bRetry) {
    if (!m_check) {
        m_waiting.push_back(purchase);
        return;
    }
    const Check check = m_check;  // the flow may end while it runs
    check(purchase,
          [=, this](int result, const std::string& text) { Settle(purchase, bRetry, result, text); });
}

void GooglePay::Settle(const GoogleDataRes& purchase, bool bRetry, int result, const std::string& text) {
    log("GooglePay SendGoogleData iRt[%d], bRetry[%d]", result, bRetry);
    OsApiBase* platform = OsApiBase::shareOsApi();
    if (result == 0) {
        platform->closeGoogleVac("0");
        platform->CallBackVacResult(1, "", "", 0);
    } else if (result == 2) {
        platform->closeGoogleVac("1");
    } else if (bRetry && result == kNoAnswer) {
        m_waiting.push_back(purchase);
    } else if (bRetry) {
        platform->closeGoogleVac("1");
        platform->CallBackVacResult(0, purchase.m_strOrderNo, text, 0);
    } else {
        Director::getInstance()->getScheduler()->schedule(
            this, "retry " + std::to_string(++m_retries),
            [=, this](float) { SendGoogleData(purchase, true); }, RealSeconds(3), 0);
    }
}
