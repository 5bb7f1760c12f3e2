// Asks the server for all that the player has, in case it has paid something that nobody has heard of.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"

// It waits until he is in the lobby or that of the slots, and no award is shown that will still be added, or
// that would count twice. What he gains or spends before an answer comes isn't in it, so it asks again then.
// The flow of purchases keeps it until it has its answers.
class BalanceCheck : public PZGameLayer {
public:
    static void Begin();
    static void Cancel();

    void onEnter() override;
    void OnTimer(int id) override;
    void CallBackAsyncHttpRes(Bytes data, const std::string& url, int tag, int err) override;

private:
    int m_iAnswers = 0;
    std::string m_holdings;  // when it asked; empty while it doesn't wait for an answer
};
