// Asks whether the player wants to watch a slot's jackpot.
#pragma once

#include "lobby/rankings/replay/ReplayStart.h"

// It fetches the replay while it counts down to yes; whichever ends later starts the game.
class VK_QvComfirmRepalayLayer : public ReplayStart {
public:
    void onEnter() override;
    void onBtnClose(Ref* sender);
    void onBtnGo(Ref* sender);
    void OnSecondTimer(float);

private:
    void AddQuestion(Node* frame) const;
    void ShowCountDown();
    void StopCountDown() { unschedule(&VK_QvComfirmRepalayLayer::OnSecondTimer); }
    void onHttpRequestFileCompleted(bool isSaved) override;

    RefPtr<Label> m_pCaption;
    int m_iCountDown = 3;
    int m_iWaitDownload = 0;  // 1: the player only waits for the file
    bool m_bDownloading = false;
};
