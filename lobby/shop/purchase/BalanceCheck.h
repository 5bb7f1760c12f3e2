// Asks the server for all that the player has, in case it has paid something that nobody has heard of.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"

// It waits until he is in the lobby, that of the slots or a list of rooms, no award is shown that will still
// be added, or that would count twice, and no window waits for its purchase. What he gains or spends before
// an answer comes isn't in it, so it asks again then. A room may still play what he has left, so it asks for
// everything once more when he hasn't been in a game for a minute. The flow of purchases keeps it until it
// has its answers.
class BalanceCheck : public PZGameLayer {
public:
    static void Begin();
    static void Cancel();
    // Asks on the spot. False if the server hasn't told everything, or if he is elsewhere.
    static bool AskNow();

    void onEnter() override;
    void OnTimer(int id) override;
    void CallBackAsyncHttpRes(Bytes data, const std::string& url, int tag, int err) override;

private:
    // False if the server has refused to tell.
    static bool TakeOver(int message, Bytes reply);

    int m_iAnswers = 0;
    int m_iPause = 0;  // seconds
    bool m_bAsksAgain = false;
    std::string m_holdings;  // when it asked; empty while it doesn't wait for an answer
};
