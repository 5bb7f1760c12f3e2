// Digging for treasures: the three tiers to choose from.
#pragma once

#include <array>
#include <functional>
#include <string>

#include "common/IGameBaseCallBack.h"
#include "common/TextTable.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "lobby/logic/WebMessage.h"

class JpZhuanPanLayer;
class VK_DigDigLevelLayer;

// It makes all requests of the activity, also for the board and the wheel that lie on it, and passes the
// replies on. Its host adds it as "pDigDigMainLayer" and removes it in ClooseActLayer; none does at present,
// since the lobby runs the activity as a script. Its origin is the middle of the screen. Tiers count from 1.
class VK_DigDigMainLayer : public PZGameLayer, public IWebMsgInterface {
public:
    // Why a board is asked for.
    enum BoardMode { kOpenTier, kFirstDig, kNextLevel };

    explicit VK_DigDigMainLayer(IGameBaseCallBack* host) : m_pHost(host) {}

    // --- VK_DigDigMainLayer.cpp
    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;
    void RefreshCzNum();
    void CheckUserPassType();
    void ClooseLevelLayer();
    void CreateZpLayer(int tier);
    void RemoveZpLayer();
    void CallBackExitGame() { OnBtnClose(); }

    // What the board has too. The result is the label of the time that is left.
    Label* AddHeader(Node* page, std::function<void()> back, std::function<void()> help) const;
    // Over that page, for one tier or, with 0, for all; `closed` hears when the player is back.
    void OfferDigs(PZGameLayer* page, int tier, std::function<void()> closed) const;
    const std::string& Text(int number) const { return m_vcText[number]; }
    IGameBaseCallBack* Host() const { return m_pHost.get(); }

    // --- DigDigRequests.cpp
    void CallBackGetLevelInfo(int tier, int cell, BoardMode mode);
    void CallBackTouchPos(int tier, int cell, int level);
    // Step prizes count from 1.
    void CallBackGetJp(int tier, int prize);
    void CallBackSendZpPrize(int tier);
    void CreateLodingLayer();
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;

    static constexpr int kDigsInBatch = 3;
    static constexpr const char* kLastTierKey = "Check_DigDid_Touch_type_1_%d";

private:
    enum Timer { kCountDownTimer = 5, kWatchdogTimer = 10 };
    struct TierCard {
        WeakRef<ui::Button> dig, card;
        WeakRef<Label> count, grand;
    };

    // --- VK_DigDigMainLayer.cpp
    void NextCreateMainLayer(Ref*);
    void AddTier(int tier);
    void RefreshConf();
    void MarkPassed(int tier);
    void SetTimerLabel();
    void OpenFirstTier();
    void OpenTier(int tier);
    void ShowBoard(int level);
    void OnBtnClose();
    void CloseAfter(const std::string& text);

    // --- DigDigRequests.cpp
    void AskForState();
    // One that wasn't sent is answered as a failure.
    void Await(int type, const WebMsgResult& sent);
    void RemoveLodingLayer();
    void TakeState(bool hasCome);
    void TakeBoard();
    void TakeDig();
    void TakePrize();
    void TakeFailure(int type, int result, const std::string& text);

    const WeakListener<IGameBaseCallBack> m_pHost;
    TextTable m_vcText;
    int m_iCurType = 1;
    BoardMode m_iLevelReqMode = kOpenTier;
    bool m_bUiReady = false, m_bAwaitsConf = false, m_bAwaitsState = true;
    bool m_bReloading = false;  // after a failure: the board follows the state
    bool m_bHasFailed = false;  // and nothing has been dug or paid since
    std::array<TierCard, 3> m_tiers;
    WeakRef<Label> m_pLabelTime;
    WeakRef<Node> m_pLoding;
    WeakRef<VK_DigDigLevelLayer> m_pBoard;
    WeakRef<JpZhuanPanLayer> m_pZpLayer;
};
