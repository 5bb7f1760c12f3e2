// The end of a hand: its finish, the coins, the tiles that were left, and the result.
#include "games/zuzadu/ComboAnimations.h"
#include "games/zuzadu/ZuZaduJL_GameResult.h"
#include "games/zuzadu/ZuZaduJL_GameView.h"
#include "games/zuzadu/ZuZaduJL_LeaveCard.h"
#include "games/zuzadu/ZuZaduJL_OneTaskLayer.h"
#include "games/zuzadu/ZuZaduJL_TableInfo.h"

namespace ns_zuzadujl_qv_game {

namespace {

bool HasResultPanel() { return State().m_iGameInfoByte == 1; }

// -1 if nobody has won.
int FindWinner() {
    for (int place = 0; place < kSeats; ++place) {
        if (State().m_Result.m_llScore[place] > 0) return place;
    }
    return -1;
}

}  // namespace

void ZuZaduJL_GameView::HandleGameResult(Bytes message) {
    const auto result = ReadRecord<ZuZaduJLGameResult>(message, offsetof(ZuZaduJLGameResult, szUnused));
    if (!result) return;
    m_resultHold = QueueHold::Take();
    State().SetLocalGameResult(*result);
    m_pGameTopLayer->OneGameReset();
    m_pSelfHandCard->SetAllShadowCard();
    m_pSendCard->SetResultCard(result->m_cLastCard, result->m_iEndKind);
    Card()->ClosePlayerDetailsInfo();
    Later("OnTimeDelayShowResult", 1, [this] { OnTimeDelayShowResult(); });
}

void ZuZaduJL_GameView::OnTimeDelayShowResult() {
    const ZuZaduJLGameResult& result = State().m_Result;
    const bool isDeadEnd = result.m_iEndKind == kDeadEnd;
    PlaySound(isDeadEnd ? "vorn_end_dead" : "vorn_end_normal");
    AniSingleSpine* finish = CreateComboAnimation(result.m_iEndKind);
    finish->setPosition(AtMiddle({-30, 110}));
    finish->setName("finish");
    AddEffect(finish, 30);
    const float seconds = finish->GetTotalTime();
    Later(kClearStep, isDeadEnd && !HasResultPanel() ? 0.1f : seconds, [this] { OnTimeClearTableCard(); });

    const int winner = FindWinner();
    for (int place = 0; place < kSeats; ++place) {
        A_PlayerNode* player = Table().GetPlayer(place);
        const int64_t change = winner >= 0 ? result.m_llWinMoney[place] : 0;
        if (player) player->llMoney = std::max<int64_t>(Plus(player->llMoney, change), 0);
        if (Seat(place) && result.m_cBankrupt[place] > 0) Seat(place)->ShowBankrupt(true);
    }
    if (IsPlaying()) TellLobby(true);
    m_bHandIsPaid = true;
    if (winner >= 0 && PayWinner(winner)) return;

    for (int place = 0; place < kSeats; ++place) ShowCoins(place);
    Later("ShowGameResult", seconds + 0.2f, [this] { ShowGameResult(); });
}

// The first loser's coins tell the score, and the result follows them.
bool ZuZaduJL_GameView::PayWinner(int winner) {
    const ZuZaduJLGameResult& result = State().m_Result;
    bool coinsFly = false;
    for (int place = 0; place < kSeats; ++place) {
        if (result.m_llWinMoney[place] >= 0) continue;
        AniPlayerFlyCoin* flight = coinsFly ? CreateCoinFlight(place, winner, kAniMoreResultCoins, "")
                                            : CreateCoinFlight(place, winner, kAniResultCoins,
                                                               "+" + Money(result.m_llScore[winner]));
        flight->setOneCoinFlyTime(1.1f, 1.3f);
        AddEffect(flight, 100);
        coinsFly = true;
    }
    return coinsFly;
}

void ZuZaduJL_GameView::OnResultCoins(int stage) {
    if (stage == AniPlayerFlyCoin::kPlaySound) PlaySound("vorn_coin_fly");
    if (stage == AniPlayerFlyCoin::kOver) ShowGameResult();
    if (stage != AniPlayerFlyCoin::kFirstLanded) return;
    for (int place = 0; place < kSeats; ++place) {
        const int64_t change = State().m_Result.m_llWinMoney[place];
        ShowCoins(place, change < 0 ? change : 0);
    }
    ZuZaduJL_OneTaskLayer::shareOneTaskLayer()->CloseOneTask(true);
}

void ZuZaduJL_GameView::OnTimeClearTableCard() {
    m_pSendCard->RemoveAllCard();
    if (!IsPlaying()) return;
    Drop(m_pLeaveCard);
    m_pLeaveCard = PutAt(this, Node::create());
    for (const int place : {kLeftPlace, kRightPlace, kTopPlace}) {
        auto* row = PutAt(m_pLeaveCard, make<ZuZaduJL_LeaveCard>());
        row->initLeaveCard(place, 0.5f, 44);
        row->AddCards(State().TilesLeftAt(place));
        row->SetAllShadowCard();
    }
    m_pSelfHandCard->SetAllShadowCard();
}

void ZuZaduJL_GameView::ShowGameResult() {
    if (!HasResultPanel() || !IsPlaying()) return CallBackContinue();
    CloseShowLayer();
    auto* panel = make<ZuZaduJL_GameResult>();
    panel->initGameResult(this);
    panel->setName("result");
    AddEffect(panel, 105);
}

void ZuZaduJL_GameView::CallBackContinue() {
    GoOnAfterResult(State().m_Result.m_cStartTime, State().m_Result.m_cResultNextTime);
}

}  // namespace ns_zuzadujl_qv_game
