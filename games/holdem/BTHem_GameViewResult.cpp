// The end of a round: one hand after the other is shown, the chips are paid, and the table is cleared.
#include "framework/RunLater.h"
#include "games/holdem/BTHem_GameView.h"
#include "games/holdem/BTHem_GameWordTips.h"
#include "games/holdem/cards/BTHem_TableCardLayer.h"
#include "lobby/chat/Lobby_ChatManage.h"

namespace ns_bouns_them_qv_game {

namespace {

constexpr float kPlainHandSeconds = 2.5f, kBonusHandSeconds = 4;

int64_t WonBy(const BTHem_GameResultMsg& result, int serverSeat) {
    return Plus(result.llMainCounted[serverSeat], result.llBonusCounted[serverSeat]);
}

// The bonus spot has lost it, or won it at the hand's rate.
int64_t StakeOf(const BTHem_GameResultMsg& result, int serverSeat) {
    const int64_t bonus = result.llBonus[serverSeat];
    const int rate = BTHem_Tool::GetBonusRateByCardType(result.iCardType[serverSeat] / kTypeStep);
    return bonus < 0 ? Minus(0, bonus) : rate > 0 ? bonus / rate : 0;
}

}  // namespace

void BTHem_GameView::HandleGameResult(Bytes message) {
    const auto result = ReadRecord<BTHem_GameResultMsg>(message);
    if (!result) return;
    m_resultHold = QueueHold::Take();
    PlayBKMusic();
    m_result = *result;
    for (HoleCards& hand : m_result.cHands) hand = LegalCards(hand);
    for (FiveCards& best : m_result.cBestCards) best = LegalCards(best);
    m_iPotCount = std::min<int>(m_result.cPlayersShown, kSeats) + 1;
    ShowAddExpAni();
    for (Seat* seat : Seats()) {
        TakeMissedBets(*seat);
        if (seat->HasStaked() && !State().m_bGuide)
            CountGame(*seat->m_pPlayerNode, WonBy(m_result, seat->m_iServerPos));
    }
    if (m_iPotCount == 1 && !m_result.cShowsDealer) return ReadyToNextGame();
    BookOwnResult();
    ShowPotAni(m_iPotIndex = 1);
}

// Who has raised before the player came decides no more, so nothing else tells his bets.
void BTHem_GameView::TakeMissedBets(Seat& seat) const {
    const int at = seat.m_iServerPos;
    const int64_t stake = StakeOf(m_result, at);
    if (!seat.IsInHand() || seat.m_llStake > 0 || stake <= 0) return;
    seat.m_llRaise = std::max<int64_t>(Minus(m_result.llTotalBet[at], Times(stake, 2)), 0);
    TakeMissedStake(seat, stake);
}

// Before anything is shown: coins that he buys meanwhile come on top.
void BTHem_GameView::BookOwnResult() {
    Seat* own = GetSelfPlayerInfo();
    if (!own || !own->HasStaked()) return;
    own->SetShowMoney(m_result.llMoney[own->m_iServerPos], false);
    UpdateLobbyUserInfo(*own->m_pPlayerNode, !State().m_bGuide);
    m_bHandIsPaid = true;
}

// --- the hands

BTHem_PlayerInfo* BTHem_GameView::GetPlyerInfoByIndex(int entry) const {
    for (const int place : kPlaceOrder) {
        Seat* seat = SeatAt(place);
        const bool isShown = seat && seat->IsInHand() && m_result.iCardType[seat->m_iServerPos] != kNoType;
        if (isShown && --entry == 0) return seat;
    }
    return nullptr;
}

void BTHem_GameView::ShowPotAni(int entry) {
    // The name before may be due to end in this very frame.
    ShowCardTypeAniEnd();
    float seconds = kPlainHandSeconds;
    if (entry == m_iPotCount) {
        RevealDealer();
        seconds = ShowBestHand(nullptr);
    } else if (Seat* seat = GetPlyerInfoByIndex(entry)) {
        RevealPlayer(*seat);
        seconds = ShowBestHand(seat);
    }
    log("++++++++++++ ShowPotAni= %d iPotIndex=%d fDelayTime=%f", m_iPotCount, entry, double{seconds});
    log("SetTimer BTHEM_TIMER_ID::BTI_SHOW_NEXT_POT");
    SetTimer(m_iPotCount == 1 ? BTI_NEXT_GAME : BTI_SHOW_NEXT_POT + entry, seconds);
}

void BTHem_GameView::RevealDealer() {
    TableCards().AddBankerCards(m_result.cHands[kDealerIndex], false);
    Set3DCameraMask();
}

void BTHem_GameView::RevealPlayer(Seat& seat) {
    if (!seat.m_bIsMySelf) {
        seat.SetShowMoney(m_result.llMoney[seat.m_iServerPos], false);
        seat.m_cHandCards = m_result.cHands[seat.m_iServerPos];
        State().SetPlayerHandCardLayer(seat, false);
        State().ShowEndPlayerHandCard(seat);
    }
    State().SetPlayerHandShowState(seat, true);
}

// Without a seat it's the dealer's.
float BTHem_GameView::ShowBestHand(Seat* shown) {
    const RefPtr<Seat> seat = shown;
    const int index = seat ? seat->m_iServerPos : kDealerIndex, type = m_result.iCardType[index];
    TableCards().SetAllTableCardShadow(true);
    for (const Card card : m_result.cBestCards[index]) {
        const bool isHeld = seat ? State().SetPlayerHandCardShowByCard(*seat, card)
                                 : TableCards().SetCardVisibleByCard(card, true);
        if (!isHeld) LightTableCard(card);
    }
    const bool isHigh = type >= kThreeOfAKind;
    RunLater(m_pShowdownSteps, isHigh ? 3.2f : 2, [seat] {
        seat ? State().SetPlayerHandShowState(*seat, false) : TableCards().SetShowCardShadow(true, false);
    });

    const int rate = seat ? BTHem_Tool::GetBonusRateByCardType(type / kTypeStep) : 0;
    if (rate > 0) RunLater(m_pShowdownSteps, 1.5f, [seat, rate] { State().ShowPlayerBonusAni(*seat, rate); });
    ShowCardTypeAni(type, rate, seat ? seat->m_iSex : kDealersSex);
    return rate > 0 ? kBonusHandSeconds : kPlainHandSeconds;
}

// Who has come after it was dealt sees it now.
void BTHem_GameView::LightTableCard(Card card) {
    if (TableCards().SetCardVisibleByCard(card, false)) return;
    TableCards().AddTableCards({card});
    TableCards().SetCardVisibleByIndex(4, true, false);
    TableCards().SetCardVisibleByCard(card, false);
    Set3DCameraMask();
}

void BTHem_GameView::ShowCardTypeAni(int type, int rate, int sex) {
    constexpr const char* kAnimations[] = {"high_card",      "one_pair",   "two_pair",   "three_of_a_kind",
                                           "straight",       "flush",      "full_house", "full_of_a_kind",
                                           "straight_flush", "royal_flush"};
    if (type < kHighCard || type > kRoyalFlush) return;
    const int hand = type / kTypeStep - 1;
    if (rate > 0) ShowBonusRate(rate);
    Drop(m_pHandTipsAni);
    m_pHandTipsAni = AddSkeleton(this, "vorn_handtips_EFF_jjdz", {}, AtMiddle({0, 15}), 31);
    m_pHandTipsAni->setName(kAnimations[hand]);
    m_pHandTipsAni->setTimeScale(1.3f);
    PlayOnce(m_pHandTipsAni, kAnimations[hand], [this] { Drop(m_pHandTipsAni); });
    BTHem_Tool::PlaySoundCardType(sex, hand);
    log("++++++++++++ iBonusRate=%d", rate);
    SetTimer(BTI_CARD_TYPE_END, rate > 0 ? kBonusHandSeconds : 1.5f);
}

void BTHem_GameView::ShowBonusRate(int rate) {
    ExSkeletonAnimation* bonus = AddSkeleton(this, kSettlementSkeleton, {}, AtMiddle({0, 95}), 32);
    bonus->setScale(0.8f);
    bonus->setVisible(false);
    RunLater(bonus, 1, [bonus, rate] {
        BTHem_Tool::PlaySoundByIndex(kSoundBonus);
        bonus->setVisible(true);
        for (const char* slot : {"bonusdz_number", "bonusdz_number1", "bonusdz_number3"})
            AttachBonusRate(bonus, slot, rate)->setOpacity(0);
        PlayMotion(bonus, {"settlement_bcx", "settlement_bxh"});
    });
    m_pBonusAni = bonus;
}

void BTHem_GameView::ShowCardTypeAniEnd() {
    KillTimer(BTI_CARD_TYPE_END);
    if (m_pBonusAni) {
        log("++++++++++++ ShowCardTypeAniEnd m_pBonusAni ");
        Drop(m_pHandTipsAni);
        Drop(m_pBonusAni);
    }
    TableCards().SetAllTableCardShadow(false);
}

void BTHem_GameView::ShowNextPot() {
    log("KillTimer BTHEM_TIMER_ID::BTI_SHOW_NEXT_POT");
    if (++m_iPotIndex <= m_iPotCount) return ShowPotAni(m_iPotIndex);
    SetTimer(BTI_LOSSES, 1);
}

// --- the chips

void BTHem_GameView::PlayAllPlayerCoinFlyAniFormPot() {
    bool hasLosses = false;
    for (Seat* seat : Seats()) {
        if (!seat->HasStaked()) continue;
        const int at = seat->m_iServerPos;
        const bool bonusLost = m_result.llBonus[at] < 0, mainLost = m_result.llMainCounted[at] < 0;
        if (!seat->m_bIsMySelf) seat->SetShowMoney(m_result.llMoney[at], false);
        State().ShowLoseToPot(*seat, bonusLost, mainLost);
        hasLosses = hasLosses || bonusLost || mainLost;
    }
    SetTimer(BTI_WINS, hasLosses ? 0.8f : 0.1f);
}

void BTHem_GameView::ShowPlayerWinBet() {
    float seconds = 0.5f;
    for (const Seat* seat : Seats()) {
        if (seat->HasStaked()) seconds = std::max(seconds, ShowWinOf(*seat));
    }
    SetTimer(BTI_NEXT_GAME, seconds);
}

float BTHem_GameView::ShowWinOf(const Seat& seat) {
    const int at = seat.m_iServerPos;
    const int64_t main = m_result.llMain[at], bonus = m_result.llBonus[at], net = Plus(main, bonus);
    if (main != 0 && bonus <= 0 && net <= 0) {
        if (net == 0) return 0;
        State().ShowPlayerAddMoneyAni(seat, net);
        return 1.8f;
    }
    State().ShowWinCoinAniFromPot(seat, main, bonus, WonBy(m_result, at), m_result.llTotalBet[at]);
    if (seat.m_bIsMySelf && net > 0 && !State().m_bGuide)
        LobbyChat().SendChatContentVipReqByGameId(kGameId, net, 0, false);
    return main > 0 || bonus > 0 ? 2.95f : 0.5f;
}

void BTHem_GameView::ReadyToNextGame() {
    const float readyDelay = m_result.cReadyDelay;
    m_resultHold.Release();
    for (Seat* seat : Seats()) seat->SetShowMoney(-1, true);
    DoNextGuide();
    if (!IFContinueGame()) return;
    OneGameResetGameInfo();
    WordTips().ShowGameWordTips(GameText(kGameId, kLineWaitForRound), 2);
    if (IsWatching()) return;
    Table().m_iTableState = kTableSeated;
    readyDelay > 0 ? SetTimer(BTI_READY, readyDelay) : SendReadyReq();
}

}  // namespace ns_bouns_them_qv_game
