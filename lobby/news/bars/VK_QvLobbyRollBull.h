// A marquee of the server's texts. No screen shows it at present.
#pragma once

#include <optional>

#include "framework/PZGameLayer.h"
#include "lobby/news/bars/ScrollLine.h"

// Fetches its texts itself, at most every five minutes, and runs through them from a random one on for as
// long as it's on stage.
class VK_QvLobbyRollBull : public PZGameLayer {
public:
    void onEnter() override;
    void onExit() override;
    void CallBackAsyncHttpRes(Bytes data, const std::string& url, int tag, int err) override;

    // Asks at once.
    void GetNewBull();
    // Does nothing while another text runs. The speed is in points a second.
    void ShowNotice(const std::string& text, const Color3B& color = {255, 249, 170}, int passes = 1,
                    float speed = 70);

private:
    void GetBullFromServer();
    void CutBull(const std::vector<std::string>& texts);
    void CallBackShowNotice();
    void StartShowTxt();
    void CallBackShowEnd();

    RefPtr<ScrollLine> m_pLine;  // null off stage
    std::vector<std::string> m_vcTexts;
    size_t m_iNext = 0;                   // 0: any
    std::optional<double> m_lastRequest;  // seconds of the steady clock
    int m_iPassesLeft = 0;
    float m_fSpeed = 0;
    bool m_isShowing = false;
};
