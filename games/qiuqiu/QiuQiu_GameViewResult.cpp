// The end of a hand: the tiles are shown, the pots split and paid one by one.
#include "app/GameSceneBase.h"
#include "framework/FormatText.h"
#include "games/qiuqiu/QiuQiu_GameView.h"
#include "games/qiuqiu/QiuQiu_JiShuJiangIcon.h"
#include "games/qiuqiu/QiuQiu_OneTaskLayer.h"
#include "games/qiuqiu/QiuQiu_TableInfo.h"

namespace ns_qiuqiu_qv_game {

namespace {

constexpr char kPayStep[] = "OnTimeDelayFenPond", kContinueStep[] = "OnBtnContinue";

}  // namespace

void QiuQiu_GameView::HandleGameResult(Bytes message) {
    const auto result = ReadRecord<ResultMsg>(message);
    if (!result) return;
    m_resultHold = QueueHold::Take();
    m_pBetButtonLayer->HideAllBtn(true);
    State().SetLocalGameResult(*result);
    if (IsPlaying()) TellLobby(true);
    for (int place = 0; place < kSeats; ++place) {
        if (!Seat(place)) continue;
        Seat(place)->SetSendCardTime(0);
        Seat(place)->ShowWord("");
        Seat(place)->SetHandCardState(QiuQiu_PlayerInfo::kConfirmed);  // too late to arrange them
    }
    m_pDealCardAni->RemoveAllCards();
    TopBar()->ShowConfirmCard(false);
    Card()->ClosePlayerDetailsInfo();
    Later("OnTimeDelayShowResult", 1, [this] { OnTimeDelayShowResult(); });
}

void QiuQiu_GameView::OnTimeDelayShowResult() {
    const ResultMsg& result = State().m_szResult;
    bool isAnyShown = false;
    for (int place = 0; place < kSeats; ++place) {
        QiuQiu_PlayerInfo* seat = Seat(place);
        if (!seat) continue;
        seat->ShowThinking(false);
        seat->ShowThinkOK(false);
        const bool hasTiles = seat->GetHand() || IsInHand(place);
        if (seat == PlayingSeat() || !hasTiles || result.cHands[place][0] == kNoTile) continue;
        seat->SetHandCardState(QiuQiu_PlayerInfo::kShown, result.cHands[place]);
        isAnyShown = true;
    }
    if (result.cPots == 1 && isAnyShown) PlaySound("qq_showcard");

    std::vector<int64_t> pots;
    for (int pot = 0; pot < result.cPots; ++pot) pots.push_back(int64_t{result.pots[pot].llAmount});
    ShowUnseenChips(pots);
    if (pots == std::vector{State().m_llPotMoney})
        return Later(kPayStep, 0.8f, [this] { OnTimeDelayFenPond(); });
    PlaySound("qq_hg_shoujinbi");
    float seconds = 0;
    m_pPotChipsLayer->PartPot(pots, true, AtMiddle({0, 240}), &seconds);
    Later(kPayStep, seconds + 1.2f, [this] { OnTimeDelayFenPond(); });
}

void QiuQiu_GameView::ShowUnseenChips(const std::vector<int64_t>& pots) {
    int64_t& shown = State().m_llPotMoney;
    int64_t total = 0;
    for (const int64_t pot : pots) total = Plus(total, pot);
    if (total <= shown) return;
    m_pPotChipsLayer->AddChips(Minus(total, shown), false);
    shown = total;
    ShowPot();
}

// Winners for whom there are no chips are paid without them.
void QiuQiu_GameView::OnTimeDelayFenPond() {
    QiuQiu_TableInfo& state = State();
    if (state.m_iPotIndex >= state.m_szResult.cPots - 1)
        return Later("OnTimeDelayGameEnd", 3.5f, [this] { OnTimeDelayGameEnd(); });
    const PotResult pot = state.m_szResult.pots[++state.m_iPotIndex];
    state.m_iPotPaidNum = 0;
    if (pot.cWinners == 0) return OnTimeDelayFenPond();

    PlaySound(kChipsSound);
    std::vector<int> withoutChips;
    for (const int place : std::span(pot.cWinnerSeats).first(pot.cWinners)) {
        if (place == kMyPos && !IsWatching()) PlaySound("dzpk_sound_win");
        const bool chipsFly = place >= 0 && m_pPotChipsLayer->GetChipsFromPot(
                                                state.m_iPotIndex, pot.llAmount / pot.cWinners,
                                                SeatPoint(place), place) == QiuQiu_PotChipsLayer::kDone;
        if (!chipsFly) withoutChips.push_back(place);
    }
    for (const int place : withoutChips) PayWinner(place);
}

void QiuQiu_GameView::PayWinner(int place) {
    QiuQiu_TableInfo& state = State();
    if (state.m_iPotIndex < 0) return;
    const PotResult& pot = state.m_szResult.pots[state.m_iPotIndex];
    if (A_PlayerNode* winner = pot.cWinners > 0 ? state.GetPlayer(place) : nullptr) {
        const int64_t share = pot.llPaid / pot.cWinners;
        winner->llMoney = Plus(winner->llMoney, share);
        winner->llTableMoney = Plus(winner->llTableMoney, share);
        ShowTableMoney(place, share);
        if (place == kMyPos && IsPlaying()) TellLobby();
    }
    if (++state.m_iPotPaidNum == pot.cWinners) OnTimeDelayFenPond();
}

void QiuQiu_GameView::OnTimeDelayGameEnd() {
    constexpr int kNoPrizeLine = 16;
    const bool hasReachedPrize = State().m_szResult.cOwnState == ResultMsg::kPrizeReached;
    const int award = State().m_szResult.iPrizeAward;
    if (hasReachedPrize && award >= 1) {
        GivePrize(award);
    } else {
        if (hasReachedPrize)
            GameSceneBase::ShowMsgBox(1, GameText(kGameId, kNoPrizeLine), kMsgTellCountdown, this, {}, {},
                                      10);
        CallBackContinue();
    }
    ShowJiShuJianIcon();
}

void QiuQiu_GameView::GivePrize(int award) {
    constexpr float kDelay = 0.4f, kSlack = 0.1f;
    GainTickets(award);
    auto* icon = child<QiuQiu_JiShuJiangIcon>(kPrizeIcon);
    if (!icon) return CallBackGameAni(kAniPrizeShown, award);
    icon->ShowAward(award, kDelay);
    // In case the icon goes before it has reported.
    Later(kContinueStep, kDelay + QiuQiu_JiShuJiangIcon::kMoveSeconds + kSlack,
          [this] { CallBackContinue(); });
}

void QiuQiu_GameView::CallBackContinue() {
    constexpr int kTableMoneyLine = 18;
    const ResultMsg result = State().m_szResult;
    Cancel(kContinueStep);
    QiuQiu_OneTaskLayer::shareOneTaskLayer()->RemoveGetXiJinFlag();
    if (!GoOnAfterResult(result.cStartTime, result.cNextTime) || result.llOwnTableMoney < 1 || !Me()) return;
    Me()->llTableMoney = result.llOwnTableMoney;
    ShowTableMoney(kMyPos);
    ShowTip(FormatText(GameText(kGameId, kTableMoneyLine), Money(result.llOwnTableMoney)));
}

}  // namespace ns_qiuqiu_qv_game
