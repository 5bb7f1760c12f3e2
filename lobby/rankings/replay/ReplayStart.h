// The base of the windows that fetch a replay.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"
#include "lobby/logic/records/Ranking.h"

// All replays go to one file (see ReplayFile), but only while the window that asked for them is open.
class ReplayStart : public PZGameLayer {
public:
    // The jackpot that the window is about; before it comes on stage.
    void InitInfo(const SlotJakpotRankingInfo* info) { m_info = *info; }

protected:
    // Where the web has the replay of that jackpot.
    std::string ReplayUrl() const;
    // 0, or -1 without an address. Only then onHttpRequestFileCompleted doesn't follow.
    int doHttpRequest(const std::string& url);
    virtual void onHttpRequestFileCompleted(bool isSaved) = 0;
    void TellDownloadFailed(const Job& confirm = {});
    // The player has given up.
    void LogDeclined() const;
    // Has the lobby enter the slot game, which plays the file, and closes the window.
    void CallBackIntoRePlayGame();

    SlotJakpotRankingInfo m_info;
};
