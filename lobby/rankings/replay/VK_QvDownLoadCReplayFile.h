// Fetches the replay of a game in script and opens its details.
#pragma once

#include "lobby/rankings/replay/ReplayStart.h"

// It shows nothing itself, and goes when the details close or the download has failed.
class VK_QvDownLoadCReplayFile : public ReplayStart {
public:
    void onEnter() override;
    void CallBackCreateCRankLayer();

private:
    void onHttpRequestFileCompleted(bool isSaved) override;
};
