// The table of block zuzadu: four seats around a line of play.
#pragma once

#include "common/animation/AniPlayerFlyCoin.h"
#include "games/table/TileGameView.h"
#include "games/zuzadu/FreeTaskParts.h"
#include "games/zuzadu/ZuZaduJL_GameTopLayer.h"
#include "games/zuzadu/ZuZaduJL_LeaveCardNum.h"
#include "games/zuzadu/ZuZaduJL_PlayerInfo.h"
#include "games/zuzadu/ZuZaduJL_SelfHandCard.h"
#include "games/zuzadu/ZuZaduJL_SendCard.h"

namespace ns_zuzadujl_qv_game {

// Games 10 and 11. The server decides turns, scores and coins; the player lays a tile that fits an end, and
// passes by himself when none does.
class ZuZaduJL_GameView : public TileGameView, public IFreeTaskHost {
public:
    explicit ZuZaduJL_GameView(PZLoadingBase* loading = nullptr);

    // --- ZuZaduJL_GameView.cpp: the table and its seats
    void onEnter() override;
    void InitGameElement() override;
    void AddGameElement() override;
    void ResetAllGameInfo() override;
    void OneGameResetGameInfo() override;
    void OneStartResetGameInfo() override;
    bool IfResetAllGameInfo() override;
    void GetGameInfoOK(Bytes gameInfo) override;
    void SetGameSoundState(bool on);

    void PlayerStandUp() override;
    void OtherPlayerDisconnect(int place) override;
    void SetGameEndAuto(int choice) override;
    void RefreshMoney(int place) override;
    void RefreshYBNum(int place) override;
    void CallBackSitDown(int kind, int place) override;
    void CallBackShowAwardChange() override;
    void CallBackGetSendCard() override;
    void CallBackGameAni(int kind, int value) override;

    // --- ZuZaduJL_GameViewHand.cpp: from the deal to the last tile
    void HandleGameInfoRes(Bytes message) override;
    void BreakOffDeal() override;
    void PlayerAgainLoginRes(Bytes gamePart) override;
    void CallBackSendCard(int tile, int lays, int end) override;
    void CallBackSendCardEnd(int place) override;
    void CallBackAutoSendCard() override;

    // --- ZuZaduJL_GameViewResult.cpp
    void CallBackContinue() override;

    // --- ZuZaduJL_GameViewTasks.cpp
    bool IsPayment(Bytes message) const override;
    void LocalShowChooseFreeTask(const FreeTask& task) override;
    void SitDownAnywhere() override { SendSitReq(); }
    void SendChangFreeTask() override { Send(FreeTaskReq{}); }
    bool IFNowSendChangFreeTask() override;

private:
    static constexpr char kClearStep[] = "clearTable", kPassStep[] = "OnTimeAutoPass";

    void HandleGameMessage(int type, Bytes message) override;
    TableSeat* CreateSeat() override { return make<ZuZaduJL_PlayerInfo>(); }
    TableTopBar* CreateTopBar() override { return make<ZuZaduJL_GameTopLayer>(); }
    TableInfoPanel* CreateInfoPanel() override;
    WordTip* Tips() override;
    TablePlayerCard* Card() override;
    void ShowCard(const A_PlayerNode& player, int place, bool isOwn, bool isPlain) override;
    bool MayThrowFace() const override;
    ZuZaduJL_PlayerInfo* Seat(int place) const { return static_cast<ZuZaduJL_PlayerInfo*>(SeatAt(place)); }
    ZuZaduJL_GameTopLayer* TopBar() const {
        return static_cast<ZuZaduJL_GameTopLayer*>(m_pGameTopLayer.get());
    }
    void ShowCoins(int place, int64_t change = 0);
    void CountTiles(int place, int more);

    void HandleDealCards(Bytes message);
    void PlayDeal(std::span<const Tile> own);
    void HandleSendCards(Bytes message);
    // False if nothing fits; the pass then follows after the delay.
    bool BeginOwnTurn(float passDelay);
    void HandleSendCardsNotice(const PlayNotice& notice);
    void HandleOwnNotice(const PlayNotice& notice);
    void ShowPlay(int place, const PlayNotice& notice);
    void ShowPass(int place, const PlayNotice& notice);
    void PayPenalty(int place, int receiver, int penalty);
    // Not yet on stage. It reports with that kind.
    AniPlayerFlyCoin* CreateCoinFlight(int from, int to, AniKind kind, const std::string& amount);
    void OnPassCoins(int stage);
    void RestoreSeats(const HandState& hand);
    void RestoreLine(const HandState& hand);

    void HandleGameResult(Bytes message);
    void OnTimeDelayShowResult();
    // False if no coins fly.
    bool PayWinner(int winner);
    void OnResultCoins(int stage);
    void OnTimeClearTableCard();
    void ShowGameResult();

    void HandleOneTaskMsg(Bytes message);
    void HandleChooseFreeTask(Bytes message);
    void HandleFreeTaskInfoNotice(Bytes message);
    void HandleFreeTaskSuccNotice(Bytes message);
    void ShowFreeTask(const FreeTask& task, bool isFirstShow);
    void LeaveForOtherTasks();

    RefPtr<ZuZaduJL_SendCard> m_pSendCard;
    RefPtr<ZuZaduJL_LeaveCardNum> m_pLeaveCardNum;
    RefPtr<ZuZaduJL_SelfHandCard> m_pSelfHandCard;
    RefPtr<Node> m_pLeaveCard;  // what the others held at the end
};

}  // namespace ns_zuzadujl_qv_game
