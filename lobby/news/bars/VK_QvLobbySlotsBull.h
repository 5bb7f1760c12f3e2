// Tells the lobby of other players' big wins in slot games, which the chat's server announces.
#pragma once

#include <deque>

#include "app/Callbacks.h"
#include "app/net/GameProtocol.h"
#include "framework/PZGameLayer.h"
#include "lobby/chat/Lobby_ChatManage.h"

// One banner at a time slides in from the right; a tap on it opens the winner's card. What is announced while
// the bar isn't on stage is lost. Its logos are those of lobby/main/BroadcastLogos.h.
class VK_QvLobbySlotsBull : public PZGameLayer, public IWorldChatCallBack {
public:
    VK_QvLobbySlotsBull();
    ~VK_QvLobbySlotsBull() override;
    // The one that there is, or a new one.
    static VK_QvLobbySlotsBull* shared();
    // Null if there is none there.
    static VK_QvLobbySlotsBull* OnStage();

    void onEnter() override;
    void OnTimer(int id) override;
    void CallBackSlotsBull(Bytes message) override;
    void CallBackActRewardBull(const CM_ActRewarBullInfo& reward) override;

private:
    void AddSendPropBull(const CommBullMsg& broadcast);
    void ShowBull();
    static Node* CreatePanel(const CommBullMsg& broadcast, Node* logo);
    static void AddWinner(Node* panel, const CommBullMsg& broadcast);
    static void AddWin(Node* panel, const CommBullMsg& broadcast);
    void RemoveBanner();

    RefPtr<Node> m_pBanner;  // empty for a broadcast that can't be shown
    int m_iCountdown = 0;    // seconds to the next one
    std::deque<CommBullMsg> m_vcBroadcasts;
    std::deque<CM_ActRewarBullInfo> m_vcRewards;  // the latest first; no banner shows them at present
};
