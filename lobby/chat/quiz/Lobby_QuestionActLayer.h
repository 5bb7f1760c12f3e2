// The window of the quiz. No screen opens it at present.
#pragma once

#include <deque>
#include <vector>

#include "framework/PZGameLayer.h"

class MyBtnSelect;

// Shows one phase of what the chat knows of the quiz, and sends the player's answer. It finds the phase as it
// enters; from then on its owner, who hears the chat's news of the quiz, tells it. The player can fold it
// away.
class Lobby_QuestionActLayer : public PZGameLayer {
public:
    enum NodeID { kStart, kAnswering, kWaiting, kResult, kOver, kPhases };

    Lobby_QuestionActLayer();
    // Never kWaiting.
    static NodeID GetCurNeedShowType();
    void ShowActUI(NodeID phase);
    void OnShowNewQuestion() { ShowActUI(kAnswering); }

    void onEnter() override;
    void OnTimer(int id) override;
    bool onTouchBegan(Touch* touch, Event* event) override;

private:
    // The part of the present phase, above or in the window; null if the art lacks it.
    Node* Top() const;
    Node* Content() const;
    void RefreshTop() const;
    void ShowStart() const;
    void ShowQuestion();
    void ShowOptions();
    void AddTickerLine();
    void SetMayConfirm(bool may);
    void OnBtnSelect(const MyBtnSelect* chosen) const;
    void OnBtnCommite();
    void Unfold(bool open) const;

    Node *m_pRoot = nullptr, *m_pBG = nullptr, *m_pTopNode = nullptr;
    NodeID m_iPhase = kStart;
    std::vector<RefPtr<MyBtnSelect>> m_vcBtnSelect;
    std::deque<RefPtr<Node>> m_tickerLines;  // the newest first
    bool m_bMayConfirm = false;
    bool m_bJustAnswered = false;  // the next line of the ticker is the player's
};
