// The table of QiuQiu: seven seats, four tiles each, two rounds of bets.
#pragma once

#include "games/qiuqiu/QiuQiu_BetButtonLayer.h"
#include "games/qiuqiu/QiuQiu_DealCardAni.h"
#include "games/qiuqiu/QiuQiu_GameInfoLayer.h"
#include "games/qiuqiu/QiuQiu_GameTopLayer.h"
#include "games/qiuqiu/QiuQiu_HeGuanAni.h"
#include "games/qiuqiu/QiuQiu_PlayerInfo.h"
#include "games/qiuqiu/QiuQiu_PotChipsLayer.h"
#include "games/qiuqiu/QiuQiu_PotMoney.h"
#include "games/table/TileGameView.h"

namespace ns_qiuqiu_qv_game {

// Game 12. A player brings money to the table before he sits. The server runs the hand and names the winners.
class QiuQiu_GameView : public TileGameView {
public:
    explicit QiuQiu_GameView(PZLoadingBase* loading = nullptr);

    // --- QiuQiu_GameView.cpp: the table, its prize and its tasks
    void onEnter() override;
    void InitGameElement() override;
    void AddGameElement() override;
    void ResetAllGameInfo() override;
    void OneGameResetGameInfo() override;
    void OneStartResetGameInfo() override;
    void BreakOffDeal() override { m_dealHold.Release(); }
    void GetGameInfoOK(Bytes gameInfo) override;
    void CallBackHandleAllSocketNetMsg(Bytes message) override;
    bool IsPayment(Bytes message) const override;
    void CallBackShowRule() override;
    void CloseShowLayer() override;
    void CallBackGameAni(int kind, int value) override;
    void SetGameSoundState(bool on);

    // --- QiuQiu_GameViewSeats.cpp: seats, taking in and leaving
    void AddPlayerToTable(int place) override;
    void SubPlayerToTable(int place) override;
    void PlayerSitDownOK(int result) override;
    void PlayerStandUp() override;
    void CallBackSitDown(int kind, int place) override;
    void CallBackQuickGame(int kind) override;
    void CallBackRefreshMoney(int64_t gain) override;
    void CallBackGetAward(int kind, int64_t amount) override;
    void CallBackCloseShop(int end) override;
    void ShowBackUpIntoMoneyTips(int64_t money) override;
    void SetGameEndAuto(int choice) override;
    void CallBackChangeTable(int afterResult) override;

    // --- QiuQiu_GameViewHand.cpp: from the deal to the arranging
    void CallBackDealCard(int place, int index, int tile) override;
    void CallBackTimeOut(int kind, int) override;
    void PlayerAgainLoginRes(Bytes gamePart) override;

    // --- QiuQiu_GameViewResult.cpp
    void CallBackContinue() override;

private:
    static constexpr char kTakeInDialog[] = "ChooseTakeInMoneyLayer", kPrizeIcon[] = "JiShuJiangIcon";

    void HandleGameMessage(int type, Bytes message) override;
    TableSeat* CreateSeat() override { return make<QiuQiu_PlayerInfo>(); }
    TableTopBar* CreateTopBar() override { return make<QiuQiu_GameTopLayer>(); }
    TableInfoPanel* CreateInfoPanel() override { return make<QiuQiu_GameInfoLayer>(); }
    WordTip* Tips() override;
    TablePlayerCard* Card() override;
    void ShowCard(const A_PlayerNode& player, int place, bool isOwn, bool isPlain) override;
    bool MayThrowFace() const override { return !IsWatching(); }
    QiuQiu_PlayerInfo* Seat(int place) const { return static_cast<QiuQiu_PlayerInfo*>(SeatAt(place)); }
    QiuQiu_GameTopLayer* TopBar() const { return static_cast<QiuQiu_GameTopLayer*>(m_pGameTopLayer.get()); }
    QiuQiu_GameInfoLayer* InfoPanel() const {
        return static_cast<QiuQiu_GameInfoLayer*>(m_pGameInfoLayer.get());
    }
    // Null unless the player is in the hand.
    QiuQiu_PlayerInfo* PlayingSeat() const { return IsPlaying() ? Seat(kMyPos) : nullptr; }
    void ClearHandWidgets();
    void ShowTableMoney(int place, int64_t change = 0);
    // Only for a seated player, at a table that has such a prize.
    void ShowJiShuJianIcon();
    void HandleTaskShowMsg(Bytes message);
    void HandleTaskNoticeMsg(Bytes message);

    // Nobody is shown.
    bool IsTableEmpty() const;
    void OnSeatMove(int stage);
    void ShowChooseTakeInMoneyLayer();
    void ShowCoinsInTakeIn();
    void CallBackChooseTakeInMoney(int64_t amount, bool isAuto);
    // The server's number of the seat that he has tapped, once; -1 is any.
    int TakeChosenSeat();
    void OnBackUpIntoMoney();
    void OnAutoIntoMoney();
    // While the room plays a hand with him.
    static bool MayGiveUp();
    void OnGiveUp();
    void OnCancelGiveUp() { ShowChoiceForHandEnd(Table().m_iAfterHand); }
    void SendGiveUpReq(int choice);
    void HandleGiveUpRes(Bytes message);

    void HandleDealCards(Bytes message);
    void OnTimeDelayBasePoint();
    void OnTimeDelayDealCard();
    void MarkWhoGetsTiles();
    void HandleBuCards(Bytes message);
    // The others hold all four by now, also those that were dealt before he came.
    void ShowUnseenTiles();
    void HandlePointServer(Bytes message);
    // False if the player must decide now.
    bool ApplyPreBet();
    void ShowBetButtons(int64_t toCall);
    void CallBackPointType(BetButton button, int64_t amount);
    void HandlePointNotice(const BetNotice& notice);
    // Whether it still has to be shown.
    bool TakeOwnNotice(const BetNotice& notice);
    void ShowPoint(int place, const BetNotice& notice);
    void PutIntoPot(int place, int64_t amount);
    // Its digits roll there: once for all who pay together.
    void ShowPot();
    void ShowBet(int place, int kind);
    void PlayBetSound(int place, int kind);
    void Fold(int place);
    void HandleCardTypeServer(Bytes message);
    void HandleCardTypeNotice(Bytes message);
    void RestoreBet(int place, int state);
    void RestoreArranging(int place, int state, const Hand& own);

    void HandleGameResult(Bytes message);
    void OnTimeDelayShowResult();
    // The result's pots also hold what was bet before he came.
    void ShowUnseenChips(const std::vector<int64_t>& pots);
    // Pays the next pot.
    void OnTimeDelayFenPond();
    void PayWinner(int place);
    void OnTimeDelayGameEnd();
    void GivePrize(int award);

    RefPtr<QiuQiu_BetButtonLayer> m_pBetButtonLayer;
    RefPtr<QiuQiu_PotChipsLayer> m_pPotChipsLayer;
    RefPtr<QiuQiu_PotMoney> m_pPotMoney;
    RefPtr<QiuQiu_HeGuanAni> m_pHeGuanAni;
    RefPtr<QiuQiu_DealCardAni> m_pDealCardAni;
    QueueHold m_dealHold;
};

}  // namespace ns_qiuqiu_qv_game
