// The exchange with the device about an advertisement that pays for being watched.
#pragma once

#include <functional>
#include <string>

#include "framework/PZGameLayer.h"

// Asks for it, shows in message boxes how that goes, and gives up after half a minute of silence. Its owner
// is the device's delegate, keeps this as a member and passes the events on.
class RewardedAdFlow {
public:
    // What the server is told: a state, and its sub-state for each step.
    struct LogEntries {
        int state;
        int requested, failed, showing, watched, loadFailed, notLoaded, other;
    };

    // `earned` hears once of each advertisement that was watched to its end and closed.
    RewardedAdFlow(PZGameLayer* owner, const LogEntries& entries, std::function<void()> earned)
        : m_pOwner(owner), m_entries(entries), m_earned(std::move(earned)) {}

    bool IsLoading() const { return m_bLoading; }
    // Does nothing while one is loading.
    void Request(const std::string& waitingText);
    // Ignored while the owner is off stage.
    void Hear(int type, int code);

    int m_iGameID = 0;  // for the log

private:
    void HearOfLoading(int code);
    void HearOfShowing(int code);
    void PayIfOver();
    void Fail(int code, int entry, int value = 0);
    void ArmTimeOut();
    void StopWaiting();
    void Report(int entry, int value = 0) const;

    PZGameLayer* const m_pOwner;
    const LogEntries m_entries;
    const std::function<void()> m_earned;
    bool m_bLoading = false, m_bWatched = false, m_bClosed = false;
};
