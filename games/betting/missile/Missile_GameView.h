// The screen of the missile game.
#pragma once

#include "games/betting/betlist/BetListView.h"
#include "games/betting/missile/Missile_BetLayer.h"
#include "games/betting/missile/Missile_HistoryCard.h"
#include "games/betting/missile/Missile_JackpotLayer.h"
#include "games/betting/missile/Missile_RankLayer.h"
#include "games/betting/missile/Missile_Table.h"

namespace ns_brmissile {

// Players bet on one of six areas, and missiles strike some of them. Who survives wins; his winnings stay on
// the table, and are bet again on the same area, until he collects them. The server decides all of it.
class Missile_GameView : public BetListView {
public:
    explicit Missile_GameView(B_MoreGameInterface* host);

    // --- Missile_GameView.cpp: the widgets, and what they ask for
    void onExit() override;
    B_GameLogic* createGameLogicAndRoomInfo() override;
    void InitGameElement() override;
    void AddGameElement() override;
    void ResetAllGameInfo() override;
    void RefreshMoney(int) override;
    void NextSendWebRefreshUserInfo(Ref*) override {}
    void LetPlayerGo() override;
    bool HasOpenBet() const override { return HasBet() || m_bAskedCollect; }
    bool ShowsResult() const override {
        return getChildByName(kResultPage) || getChildByName(kPickGame) || getChildByName(kJackpotWin);
    }
    bool HasMore() const override {
        return HasOpenBet() || Room().m_llTotalWinMoney > 0 || Room().m_iBounsTier != kNoTier;
    }
    void CallBackShowRule() override;
    // A MissileCommand.
    void CallBackGameAni(int command, int value) override;
    void CallBackBetReq(int area, int64_t stake) override;
    void CallBackAuto(int area) override;

    // --- Missile_GameViewRound.cpp: the messages of a round
    void HandleTableInfo(Bytes message) override;
    void HandleBetStartInfoRes(Bytes message);
    void HandleNormalBetRes(Bytes message);
    void HandleJPInfo(Bytes message);
    void HandleNormalBetOverInfoRes(Bytes message);
    void HandleNormalBetResultInfoRes(Bytes message);
    void HandleOneSecondBetInfo(Bytes message);

private:
    // Children that come and go.
    static constexpr const char* kWaitTip = "pSprWaitBg";
    static constexpr const char* kWarning = "pBoomWarning";
    static constexpr const char* kAircraft = "pFlyAni";
    static constexpr const char* kResultPage = "pResultLayer";
    static constexpr const char* kCollectAni = "pCollectAni";
    static constexpr const char* kPickGame = "pBounsLayer";
    static constexpr const char* kJackpotWin = "pBounsWinWin";
    static constexpr const char* kJackpotRules = "pJPRuleLayer";

    BetListRoom& BetRoom() const override { return Room(); }

    // A strip with this line of the game's texts.
    void ShowStrip(int line, float seconds = 0);
    bool HasBet() const { return Room().m_iMyBetArea > 0 || m_iAskedArea != 0; }
    bool MayShop() const;
    void ForgetRequests();
    void SendCollect();
    void SendClaim();
    void ShowBetErrorTip(BetListRoom::BetCheck refusal);
    void AfterResult();
    void ShowKeyBoard();
    void ShowPickGame(int tier);
    void AfterJackpot();
    void Leave();

    void ChooseBetIndex(int sent);
    void JoinBetting(int bombs);
    void ClearTable(bool isOpen);
    // For who has come in too late to bet.
    void ShowWaitTips(bool show);
    void ShowBoomWaringAni(int bombs);
    void OpenBetting(int bombs);
    // One that covers "collect".
    bool IsPageOpen() const;
    void TakeBet(const Missile_BetRes& bet);
    void TakeCollect(const Missile_BetRes& collect);
    void ShowCollectAni();
    void TakeJackpot(const Missile_BetRes& claim);
    void ShowFlyAni();
    void Settle(const Missile_GameResultMsg& result, bool isSameRound);
    void ShowWinnings();

    RefPtr<Missile_Table> m_pTable;
    RefPtr<Missile_BetLayer> m_pBetLayer;
    RefPtr<Missile_HistoryCard> m_pHistoryCard;
    RefPtr<Missile_JackpotLayer> m_pJackpotLayer;
    RefPtr<Missile_RankLayer> m_pRankLayer;
    unsigned m_uRound = 0;  // counts each start of betting
    // What the server hasn't answered yet: the area of a bet, and whether he collects.
    int m_iAskedArea = 0;
    bool m_bAskedCollect = false;
    int64_t m_llCollected = 0;  // the last time
};

}  // namespace ns_brmissile
