#include "platform/GooglePay.h"

#include <algorithm>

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
    for (const GoogleDataRes& purchase : std::exchange(m_waiting, {})) CheckPurchase(purchase, false);
}

bool GooglePay::Waits(const std::string& order) const {
    return std::ranges::find(m_waiting, order, &GoogleDataRes::m_strOrderNo) != m_waiting.end();
}

void GooglePay::SendGoogleData(const GoogleDataRes& purchase) {
    if (std::ranges::find(m_reported, purchase) != m_reported.end()) return;
    m_reported.push_back(purchase);
    CheckPurchase(purchase, false);
}

void GooglePay::CheckPurchase(const GoogleDataRes& purchase, bool bRetry) {
    if (!m_check) {
        m_waiting.push_back(purchase);
        return;
    }
    ++m_iChecking;
    const Check check = m_check;  // the flow may end while it runs
    check(purchase, [=, this](int result, const std::string& text) {
        --m_iChecking;
        Settle(purchase, bRetry, result, text);
    });
}

void GooglePay::Settle(const GoogleDataRes& purchase, bool bRetry, int result, const std::string& text) {
    constexpr float kPause = 3, kLongPause = 30;
    log("GooglePay SendGoogleData iRt[%d], bRetry[%d]", result, bRetry);
    OsApiBase* platform = OsApiBase::shareOsApi();
    if (result == 0) {
        platform->closeGoogleVac("0");
        platform->CallBackVacResult(1, "", "", 0);
    } else if (result == 2) {
        platform->closeGoogleVac("1");
    } else if (bRetry && result != kNoAnswer) {
        platform->closeGoogleVac("1");
        platform->CallBackVacResult(0, purchase.m_strOrderNo, text, 0);
    } else {
        m_waiting.push_back(purchase);
        if (bRetry) return CheckAfter(kLongPause, "waiting", [this] { CheckAgain(); });
        CheckAfter(kPause, "retry " + std::to_string(++m_retries), [=, this] {
            if (std::erase(m_waiting, purchase) > 0) CheckPurchase(purchase, true);
        });
    }
}

void GooglePay::CheckAfter(float seconds, const std::string& timer, std::function<void()> check) {
    Director::getInstance()->getScheduler()->schedule(
        this, timer, [check = std::move(check)](float) { check(); }, RealSeconds(seconds), 0);
}
