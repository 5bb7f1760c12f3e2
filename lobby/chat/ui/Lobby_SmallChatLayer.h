// The chat's strip in the lobby.
#pragma once

#include <optional>

#include "app/Callbacks.h"
#include "framework/PZGameLayer.h"

class ChatLines;

// An icon with the latest two lines beside it, and a dot while a private message is unread. Now and then it
// tells of a big win that can be liked. A tap opens the chat's window. It connects again when the chat has
// lost its server.
class Lobby_SmallChatLayer : public PZGameLayer, public IWorldChatCallBack {
public:
    static Lobby_SmallChatLayer* create() { return make<Lobby_SmallChatLayer>(); }

    // The badge that counts down to the quiz. No code asks for it at present.
    void CreateQuestionNode();
    void DeleteQuestionNode();
    void CheckQuestionActSmallShow();

    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;
    void CallBackPlayerTalk(const CM_ChatMsgInfo& message) override;
    void CallBackPlayerInfoOK() override;

    // Steady seconds. It outlasts the strip, which is made anew after each game.
    static inline std::optional<double> m_dLastVipNotice;

private:
    enum Timer { kNewsTimer = 101, kConnectionTimer = 103, kQuizTimer = 104 };

    void RefreshDot();
    void ShowVipNotice();
    void OnBtnShowChatLayer() const;

    Node *m_pBackground = nullptr, *m_pDot = nullptr;
    ChatLines* m_pLines = nullptr;
    WeakRef<Node> m_pVipNotice, m_pQuizBadge;  // while they show
    bool m_bHearsVips = false;
};
