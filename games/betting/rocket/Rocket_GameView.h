// The screen of the rocket game.
#pragma once

#include "games/betting/betlist/BetListView.h"
#include "games/betting/rocket/Rocket_BetLayer.h"
#include "games/betting/rocket/Rocket_GameChatLayer.h"
#include "games/betting/rocket/Rocket_GameFlag.h"
#include "games/betting/rocket/Rocket_HistoryCard.h"
#include "games/betting/rocket/Rocket_Table.h"

namespace ns_brrocket {

// Players bet, a rocket climbs with a multiple, and each one cashes out at the multiple of that moment, by
// hand or automatically, or loses his bet to the crash. A player has two bets that know nothing of each
// other.
class Rocket_GameView : public BetListView {
public:
    explicit Rocket_GameView(B_MoreGameInterface* host);

    // --- Rocket_GameView.cpp: the widgets, what they ask for, and the game's own message box
    void onEnter() override;
    void onExit() override;
    B_GameLogic* createGameLogicAndRoomInfo() override;
    void InitGameElement() override;
    void AddGameElement() override;
    void ResetAllGameInfo() override;
    void OneGameResetGameInfo() override;
    void CallBackEnterForeGround() override;
    // A RocketCommand.
    void CallBackGameAni(int command, int value) override;
    void CallBackShowRule() override;
    void CallBackShowActiGuideLayer(const std::string& name) override;
    void CallBackShowPlayerDetails(int seat, bool own) override;
    void CallBackShowHistoryInfo() override { m_pHistoryCard->OnBtnShowInfo(); }
    // Here players chat at any time.
    void CallBackIfCanSendQuickChat(int& permit, std::string& tip) override {}
    void CallBackIfDanMuOver(int& isOver) override { isOver = Room().m_iChatBubble == 0; }
    void CallBackShowDanMu(int) override;
    // No code calls it at present.
    void CallBackFoceCloseDanMu() override { m_pChatLayer->StopAllTips(Rocket_GameChatLayer::kFadeOut); }
    using BetListView::CallBackShowSimpleTips;
    virtual void CallBackShowSimpleTips(const std::string& text, int seconds);
    // Asks first, and lets nobody go whose bet is open by then.
    void CallBackQuitGame() override;
    void CallBackShowChargeLayer() override;
    void ShowMsgBoxQuitGame(const std::string& text, int kind) override;
    void CloseMsgBox() override;

    // --- Rocket_GameViewRound.cpp: bets, and the messages of a round
    void CallBackBetReq(int slot, int64_t amount) override;
    void CallBackAuto(int slot) override;
    void LetPlayerGo() override;
    bool HasOpenBet() const override { return Room().HasOpenBet() || Room().m_iUnpaid > 0; }
    bool ShowsResult() const override { return m_bExplodes; }
    void GetGameInfoOK(Bytes gameInfo) override;
    void PlayerAgainLoginRes(Bytes gamePart) override;
    void HandleTableInfo(Bytes message) override;
    void HandleBetStartInfoRes(Bytes message);
    void HandleNormalBetRes(Bytes message);
    void HandleNormalBetOverInfoRes(Bytes message);
    void HandleUpdateGameProgressInfo(Bytes message);
    void HandleEndBetRes(Bytes message);
    void HandleNormalBetResultInfoRes(Bytes message);
    void HandleOneSecondBetInfo(Bytes message);
    void HandleRankOnePlayerDownInfo(Bytes message);
    void HandleNormalRankPlayerInfoRes(Bytes message);
    void HandleServerDayInfo(Bytes message);

private:
    enum Line {
        kTooFewCoinsLine = 9,
        kLevelLine,
        kQuitLine,
        kChatOnLine,
        kChatOffLine,
        kHasBetLine,
        kNextRoundLine,
        kClosedLine,
    };

    BetListRoom& BetRoom() const override { return Room(); }
    void ShowTimedBox(const std::string& text, const Job& confirm, const Job& cancel, float seconds) override;
    bool HasMsgBox() const override;
    void ShowRefreshFailure(const std::string& text) override { Tell(text); }
    void Tell(const std::string& text, int kind = kMsgTell, const Job& confirm = {});
    void ShowSimpleTip(Line line, int seconds = 2) { CallBackShowSimpleTips(RocketText(line), seconds); }
    static void CloseSimpleTip();
    static bool MayShop();
    void ShowCoinShower();
    void TakeTypedMultiple(int multiple, int slot);

    void JoinRound(int multiple);
    // False if the slot has neither a queued bet nor auto mode.
    bool BetIfDue(int slot);
    void ShowBetErrorTip(BetListRoom::BetCheck refusal);
    void ShowJumpers(const Rocket_GameProgressMsg& progress);
    void CashOutByHand(int slot);
    void CashOutIfDue(int slot, int multiple);
    void ShowBothSlots(RoundPhase phase);
    // Who has an open bet neither leaves nor shops.
    void LockTopBar() { m_pTopLayer->SetBtnEnable(!Room().HasOpenBet()); }
    // Nothing lies between the player and "cash out" when his bet takes off.
    void ClearTheWay();

    RefPtr<Rocket_Table> m_pTable;
    RefPtr<Rocket_GameFlag> m_pGameFlag;
    RefPtr<Rocket_BetLayer> m_pBetLayer;
    RefPtr<Rocket_HistoryCard> m_pHistoryCard;
    RefPtr<Rocket_GameChatLayer> m_pChatLayer;
    bool m_bExplodes = false;
};

}  // namespace ns_brrocket
