// From the deal to the arranging.
#include <algorithm>

#include "common/sound/GameSound.h"
#include "framework/FormatText.h"
#include "games/qiuqiu/QiuQiu_GameView.h"
#include "games/qiuqiu/QiuQiu_TableInfo.h"

namespace ns_qiuqiu_qv_game {

namespace {

bool IsFold(int kind) { return kind == kBetFold || kind == kBetLeft; }

bool IsSameBet(const BetNotice& one, const BetNotice& other) {
    return one.llAmount == other.llAmount && IsFold(one.cKind) == IsFold(other.cKind);
}

// What a seat says of its bet. Who was all in before this round has bet nothing in it.
std::string BetWord(int kind, int64_t roundBet) {
    constexpr int kCheckLine = 11, kCallLine = 12, kRaiseLine = 13;
    switch (kind) {
        case kBetCheck: return GameText(kGameId, kCheckLine);
        case kBetRaise: return FormatText("%s:%s", GameText(kGameId, kRaiseLine), Money(roundBet));
        case kBetCall: return FormatText("%s:%s", GameText(kGameId, kCallLine), Money(roundBet));
        case kBetAllIn: return roundBet > 0 ? Money(roundBet) : std::string();
        default: return {};
    }
}

}  // namespace

// --- the deals

void QiuQiu_GameView::HandleDealCards(Bytes message) {
    const auto deal = ReadRecord<DealMsg>(message);
    if (!deal) return;
    PlaySound("qq_game_start");
    BeginHand();
    m_dealHold = QueueHold::Take();

    QiuQiu_TableInfo& state = State();
    state.m_iBankerServerPos = deal->cBanker;
    state.m_iBankerPos = state.GetClientTablePos(deal->cBanker);
    InfoPanel()->ShowTableBank(state.m_iBankerPos, true);
    for (int place = 0; place < kSeats; ++place) {
        if (!IsInHand(place)) continue;
        A_PlayerNode& player = *state.GetPlayer(place);
        player.llTableMoney = deal->llTableMoney[player.cServerSeat];
        ShowTableMoney(place);
    }
    state.m_iAnte = deal->iAnte;
    std::ranges::copy(deal->cTiles, state.m_cMyFirstCards.begin());
    Later("OnTimeDelayBasePoint", 0.7f, [this] { OnTimeDelayBasePoint(); });
    Later("OnTimeDelayDealCard", 1.2f, [this] { OnTimeDelayDealCard(); });
}

void QiuQiu_GameView::OnTimeDelayBasePoint() {
    if (State().m_iAnte < 1) return;
    PlaySound(kChipsSound);
    for (int place = 0; place < kSeats; ++place) {
        if (IsInHand(place)) PutIntoPot(place, State().m_iAnte);
    }
    ShowPot();
}

void QiuQiu_GameView::OnTimeDelayDealCard() {
    m_pHeGuanAni->PlayBeginDealAni();
    MarkWhoGetsTiles();
    for (int index = 0; IsPlaying() && index < kFirstTiles; ++index)
        m_pDealCardAni->AddSelfCardInfo(index, State().m_cMyFirstCards[index]);
    m_pDealCardAni->FirstDeal(State().m_iBankerPos);
}

void QiuQiu_GameView::MarkWhoGetsTiles() {
    m_pDealCardAni->ResetDealPos();
    for (int place = 0; place < kSeats; ++place) {
        if (IsInHand(place)) m_pDealCardAni->AddNeedDealPos(place);
    }
}

void QiuQiu_GameView::HandleBuCards(Bytes message) {
    const auto fourth = ReadRecord<FourthTileMsg>(message);
    if (!fourth) return;
    State().OneLunReset();
    for (int place = 0; place < kSeats; ++place) {
        if (Seat(place)) Seat(place)->ShowWord("");
    }
    MarkWhoGetsTiles();
    if (IsPlaying()) m_pDealCardAni->AddSelfCardInfo(kFirstTiles, fourth->cTile);
    m_dealHold = QueueHold::Take();
    // The seat that it begins with may be empty by now.
    m_pDealCardAni->SecondDeal(Table().GetClientPosFormMyServerPos(fourth->cFirstSeat));
}

void QiuQiu_GameView::ShowUnseenTiles() {
    for (int place = 0; place < kSeats; ++place) {
        QiuQiu_PlayerInfo* seat = Seat(place);
        if (!seat || seat == PlayingSeat() || !IsInHand(place)) continue;
        for (int index = 0; index < kHandTiles; ++index) seat->AddHandCard(false, index, kNoTile);
    }
}

void QiuQiu_GameView::CallBackDealCard(int place, int index, int tile) {
    if (place == QiuQiu_DealCardAni::kDealItself) {
        m_dealHold.Release();
        if (index == QiuQiu_DealCardAni::kSecondDeal) ShowUnseenTiles();
        if (index == QiuQiu_DealCardAni::kFirstDeal && IsPlaying())
            m_pBetButtonLayer->ShowPreBet(State().ToCall());
        return;
    }
    QiuQiu_PlayerInfo* seat = Seat(place);
    if (!seat) return;
    const bool isOwn = seat == PlayingSeat();
    ++State().m_places[place].tiles;
    seat->AddHandCard(isOwn, index, static_cast<Tile>(tile));
    if (!isOwn || index < kFirstTiles - 1) return;

    QiuQiu_HandCard* hand = seat->GetHand();
    if (index < kFirstTiles) {
        hand->ShowCanChangeOrder(true);
        hand->OfferOrders(QiuQiu_CardRule::GetThreeCardsOrder(hand->GetAllCards()));
    } else {
        hand->OfferOrders(QiuQiu_CardRule::GetFourCardsOrder(hand->GetAllCards()));
    }
}

// --- the player's turn

void QiuQiu_GameView::HandlePointServer(Bytes message) {
    const auto turn = ReadRecord<TurnMsg>(message);
    QiuQiu_PlayerInfo* seat = turn ? Seat(Table().GetClientTablePos(turn->cSeat)) : nullptr;
    if (!seat) return;
    seat->SetSendCardTime(Table().m_iTurnTime);
    if (seat != PlayingSeat()) return;
    if (turn->cOpens == 1) return ShowBetButtons(0);
    if (!ApplyPreBet()) ShowBetButtons(State().ToCall());
}

// Both ways of calling take whatever it costs by now; another amount has dropped the choice of the fixed one.
bool QiuQiu_GameView::ApplyPreBet() {
    const QiuQiu_TableInfo& state = State();
    const PreBet choice = m_pBetButtonLayer->GetPreBetSelected();
    const bool calls = choice == kPreCallAny || choice == kPreCall;
    if (choice == kNoPreBet) return false;
    if (choice != kPreCall && state.m_llRoundMaxBet <= 0) {
        CallBackPointType(kBtnCheck, 0);
    } else if (choice == kPreCheckOrFold) {
        CallBackPointType(kBtnFold, 0);
    } else if (calls && state.m_llRoundMaxBet > state.m_places[kMyPos].roundBet) {
        CallBackPointType(kBtnCall, state.ToCall());
    } else {
        return false;
    }
    return true;
}

void QiuQiu_GameView::ShowBetButtons(int64_t toCall) {
    const A_PlayerNode* me = Me();
    if (!me) return;
    const int64_t leastRaise = Plus(toCall, State().m_llMinRaise);
    m_pBetButtonLayer->ShowBet(leastRaise >= me->llTableMoney, toCall, me->llTableMoney, leastRaise,
                               Table().m_iBaseStake);
}

// The player doesn't wait for the server to see his own bet.
void QiuQiu_GameView::CallBackPointType(BetButton button, int64_t amount) {
    constexpr BetKind kKinds[] = {kBetCall, kBetRaise, kBetAllIn, kBetCheck, kBetFold};  // by button
    const A_PlayerNode* me = Me();
    if (!me || !IsPlaying()) return;
    BetReq bet{.cKind = kKinds[button]};
    if (button <= kBtnAllIn) {
        if (amount >= me->llTableMoney) bet.cKind = kBetAllIn;
        bet.llAmount = bet.cKind == kBetAllIn ? me->llTableMoney : amount;
    }
    Send(bet);
    m_pBetButtonLayer->HideAllBtn(true);
    const BetNotice shown{.cSeat = me->cServerSeat, .cKind = bet.cKind, .llAmount = bet.llAmount};
    State().m_sentBet = shown;
    ShowPoint(kMyPos, shown);
}

void QiuQiu_GameView::CallBackTimeOut(int kind, int) {
    QiuQiu_PlayerInfo* own = PlayingSeat();
    if (!own) return;
    if (kind == kBetTimeOver) {
        CallBackSetTuoGuan(true);
        CallBackPointType(State().m_llRoundMaxBet <= 0 ? kBtnCheck : kBtnFold, 0);
    } else if (kind == kArrangementFinal) {
        Send(ArrangedReq{.cTiles = own->GetAllCards()});
        own->SetHandCardState(QiuQiu_PlayerInfo::kConfirmed);
    }
}

// --- bets

void QiuQiu_GameView::HandlePointNotice(const BetNotice& notice) {
    const int place = Table().GetClientTablePos(notice.cSeat);
    if (place >= 0 && (place != kMyPos || TakeOwnNotice(notice))) ShowPoint(place, notice);
}

// The server also bets for a player who is too slow for it, and may have done so before he did.
bool QiuQiu_GameView::TakeOwnNotice(const BetNotice& notice) {
    if (!IsHandRunning()) return true;  // somebody else's, whom a watcher sees there
    if (const auto sent = std::exchange(State().m_sentBet, std::nullopt)) {
        if (!IsSameBet(*sent, notice)) CallBackNetDelayTime();
        return false;
    }
    // After his fold the hand has counted for him.
    if (!IsPlaying()) return State().m_places[kMyPos].tiles == 0;
    m_pBetButtonLayer->HideAllBtn(true);
    return true;
}

void QiuQiu_GameView::ShowPoint(int place, const BetNotice& notice) {
    constexpr int kReadMilliseconds = 600;
    QiuQiu_TableInfo& state = State();
    m_iLockMainMsgTime += kReadMilliseconds;
    if (Seat(place)) Seat(place)->SetSendCardTime(0);
    if (notice.llAmount >= 1) {
        PlaySound(kChipsSound);
        int64_t& roundBet = state.m_places[place].roundBet;
        roundBet = Plus(roundBet, notice.llAmount);
        state.m_llRoundMaxBet = std::max(state.m_llRoundMaxBet, roundBet);
        PutIntoPot(place, notice.llAmount);
        ShowPot();
    }
    PlayBetSound(place, notice.cKind);
    ShowBet(place, notice.cKind);
    if (IsFold(notice.cKind)) Fold(place);
    if (IsPlaying() && notice.cKind >= 0 && Me() && Me()->llTableMoney >= 1)
        m_pBetButtonLayer->ShowPreBet(state.ToCall());
}

void QiuQiu_GameView::PutIntoPot(int place, int64_t amount) {
    State().PointMoney(place, amount);
    ShowTableMoney(place);
    if (place == kMyPos && IsPlaying()) TellLobby();
    m_pPotChipsLayer->AddChips(amount, true, SeatPoint(place));
}

void QiuQiu_GameView::ShowPot() { m_pPotMoney->ShowMoney(State().m_llPotMoney, true); }

void QiuQiu_GameView::PlayBetSound(int place, int kind) {
    if (IsFold(kind)) PlaySound("qq_fangqi");
    if (kind == kBetCheck) PlaySound("qq_guopai");
    if (kind == kBetAllIn && Table().m_bVoice)
        GameSound::shareGameSound()->PlayGameSound(Table().GetPlayer(place)->cSex, "allin", false);
}

void QiuQiu_GameView::ShowBet(int place, int kind) {
    QiuQiu_PlayerInfo* seat = Seat(place);
    if (!seat) return;
    seat->ShowWord(BetWord(kind, State().m_places[place].roundBet));
    if (kind == kBetAllIn) seat->SetHandCardState(QiuQiu_PlayerInfo::kAllIn);
    if (IsFold(kind)) {
        seat->SetHandCardState(QiuQiu_PlayerInfo::kFolded);
        seat->ShowWatch(true);
    }
}

void QiuQiu_GameView::Fold(int place) {
    State().Fold(place);
    CountGame(*Table().GetPlayer(place), 0);
    if (place != kMyPos || !IsPlaying()) return;
    ShowJiShuJianIcon();
    Table().m_iTableState = kTableSeatedAgain;
}

// --- arranging

void QiuQiu_GameView::HandleCardTypeServer(Bytes message) {
    const auto arrange = ReadRecord<ArrangeMsg>(message);
    if (!arrange) return;
    State().OneLunReset();
    ShowUnseenTiles();
    for (int place = 0; place < kSeats; ++place) {
        if (Seat(place) && IsInHand(place)) Seat(place)->ShowThinking(true);
    }
    if (QiuQiu_PlayerInfo* own = PlayingSeat()) {
        TopBar()->ShowConfirmCard(true, arrange->cSeconds);
        own->SetSendCardTime(0);
    }
    m_pBetButtonLayer->HideAllBtn(true);
}

void QiuQiu_GameView::HandleCardTypeNotice(Bytes message) {
    const auto notice = ReadRecord<ArrangedNotice>(message);
    if (auto* seat = notice ? Seat(Table().GetClientTablePos(notice->cSeat)) : nullptr)
        seat->ShowThinkOK(true);
}

// --- back in mid-hand

void QiuQiu_GameView::PlayerAgainLoginRes(Bytes gamePart) {
    const auto hand = ReadRecord<HandState>(gamePart);
    if (!hand) return;
    QiuQiu_TableInfo& state = State();
    ClearHandWidgets();
    ResetShowSeatIcon();
    state.m_iBankerServerPos = hand->cBanker;
    state.m_iBankerPos = state.GetClientTablePos(hand->cBanker);
    InfoPanel()->ShowTableBank(state.m_iBankerPos, false);
    state.m_llPotMoney = hand->llPot;
    const bool isBetting = hand->cPhase == HandState::kBetting;
    if (isBetting) state.m_llRoundMaxBet = hand->llRoundMaxBet;

    for (int serverSeat = 0; serverSeat < kSeats; ++serverSeat) {
        const int place = state.GetClientTablePos(serverSeat);
        if (!Seat(place)) continue;
        const int tiles = IsInHand(place) ? std::min<int>(hand->cTilesHeld[serverSeat], kHandTiles) : 0;
        for (int index = 0; index < tiles; ++index)
            CallBackDealCard(place, index, Seat(place) == PlayingSeat() ? hand->cOwnTiles[index] : kNoTile);
        if (isBetting) state.m_places[place].roundBet = hand->llRoundBet[serverSeat];
        if (isBetting || hand->cSeatStates[serverSeat] == HandState::kFolded)
            RestoreBet(place, hand->cSeatStates[serverSeat]);
        if (hand->cPhase == HandState::kArranging)
            RestoreArranging(place, hand->cSeatStates[serverSeat], hand->cOwnTiles);
    }
    if (QiuQiu_PlayerInfo* turn = isBetting ? Seat(state.GetClientTablePos(hand->cTurn)) : nullptr) {
        turn->SetSendCardTime(state.m_iTurnTime);
        if (turn == PlayingSeat()) ShowBetButtons(state.ToCall());
    }

    m_pDealCardAni->ShowLeftCardNum(hand->cTilesInPile);
    ShowPot();
    m_pPotChipsLayer->AddChips(state.m_llPotMoney, false);
    ShowWhoPlays();
    TellLobby();
}

void QiuQiu_GameView::RestoreBet(int place, int state) {
    if (state >= kBetCheck && state <= kBetAllIn) ShowBet(place, state);
    if (state != HandState::kFolded) return;
    ShowBet(place, kBetFold);
    State().Fold(place);
    if (place != kMyPos || !IsPlaying()) return;
    // The server still counts him in, and what he has chosen waits for this hand's end.
    TakeKeptChoice();
    Table().m_iTableState = kTableSeatedAgain;
}

void QiuQiu_GameView::RestoreArranging(int place, int state, const Hand& own) {
    constexpr int kArrangeSeconds = 6;
    QiuQiu_PlayerInfo* seat = Seat(place);
    const bool isOwn = seat == PlayingSeat();
    if (state == HandState::kThinks) {
        seat->ShowThinking(true);
        if (isOwn) TopBar()->ShowConfirmCard(true, kArrangeSeconds);
    }
    if (state == HandState::kConfirmed) {
        seat->ShowThinkOK(true);
        // As he has confirmed them, not in their best order.
        if (isOwn) seat->SetHandCardState(QiuQiu_PlayerInfo::kShown, own);
    }
    if (IsInHand(place) && Table().GetPlayer(place)->llTableMoney < 1)
        seat->SetHandCardState(QiuQiu_PlayerInfo::kAllIn);
}

}  // namespace ns_qiuqiu_qv_game
