// What happens to a purchase that the device's store reports as paid.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "framework/framework.h"

// A paid purchase, as the store tells it.
struct GoogleDataRes {
    std::string m_strOrderNo, m_strPurchaseData, m_strDataSignature;
    bool operator==(const GoogleDataRes&) const = default;
};

// Has each purchase checked by our server, once more after three seconds if that fails, and tells the store
// and the purchase view the end. Purchases that come before there is a purchase flow wait for it, and so do
// those about which the server has said nothing: closing them could lose what the player has paid. These are
// checked again every 30 seconds.
class GooglePay : public Ref {
public:
    static GooglePay* shareGooglePay();

    // The server's answer: 0 it has credited the purchase, 2 it refuses, for it may have credited it before,
    // any other value is a failure with its text.
    static constexpr int kNoAnswer = -1;
    using Answer = std::function<void(int result, const std::string& text)>;
    // Asks the server; it may answer at once or later, on the main thread, but always does.
    using Check = std::function<void(const GoogleDataRes& purchase, Answer answer)>;
    // The purchase flow sets this, and clears it if it ends.
    void SetCheck(Check check);
    // All that wait.
    void CheckAgain();
    // Whether the server is being asked about one.
    bool IsChecking() const { return m_iChecking > 0; }
    // Whether that of this order is still to be checked.
    bool Waits(const std::string& order) const;

    // The store reports a purchase until it's closed. Only its first report in this run counts.
    void SendGoogleData(const GoogleDataRes& purchase);

private:
    void CheckPurchase(const GoogleDataRes& purchase, bool bRetry);
    void Settle(const GoogleDataRes& purchase, bool bRetry, int result, const std::string& text);
    void CheckAfter(float seconds, const std::string& timer, std::function<void()> check);

    Check m_check;
    std::vector<GoogleDataRes> m_reported, m_waiting;
    int m_iChecking = 0;
    int m_retries = 0;  // so far; names their timers
};
