// The thin bar of notices at the top of a table or of the chat.
#pragma once

#include <deque>
#include <optional>

#include "app/GameWidgets.h"
#include "framework/PZGameLayer.h"
#include "lobby/news/bars/ScrollLine.h"

// Shows one notice after the other, and is hidden while there is none. At a table it slides down from where
// it was put; in the chat it fades in.
class GameTopBull : public PZGameLayer, public INoticeBar {
public:
    static constexpr int kChatStyle = 999;

    // Any other style is that of the games.
    explicit GameTopBull(int style);
    void onEnter() override;
    void onExit() override;

    // A CommBullMsg.
    void ShowNotice(Bytes message) override;

private:
    struct Look;
    static const Look& FindLook(bool isInChat);

    void Show();
    void AppendText(const std::string& text, const Color3B& color, float gap = 0);
    void AppendPlayer(const CommBullMsg& notice);
    void AppendAvatar(const CommBullMsg& notice);
    void ComeOut();
    void GoBack();
    void StartDisplay();
    void CallBackShowEnd();

    const bool m_isInChat;
    const Look& m_look;
    std::deque<CommBullMsg> m_vcNotices;
    RefPtr<ScrollLine> m_pLine;
    RefPtr<Sprite> m_pIcon;
    std::optional<Vec2> m_hiddenPlace;  // known from the first notice on
    bool m_isBusy = false, m_isOut = false;
};
