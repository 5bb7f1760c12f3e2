// From the deal to the last tile.
#include <algorithm>

#include "common/sound/GameSound.h"
#include "games/zuzadu/ZuZaduJL_DealCardAni.h"
#include "games/zuzadu/ZuZaduJL_GameView.h"
#include "games/zuzadu/ZuZaduJL_TableInfo.h"

namespace ns_zuzadujl_qv_game {

namespace {

constexpr char kDealAnimation[] = "pDealCardAni";

// To which side the coins' way bends.
bool GetFlyCoinCW(int from, int to) {
    const bool isRightAndTop = std::min(from, to) == kRightPlace;
    return (from < to) != isRightAndTop;
}

int HoldMilliseconds(float seconds) {
    constexpr float kLongest = 60;
    return seconds > 0 ? static_cast<int>(std::min(seconds, kLongest) * 1000) : 0;
}

}  // namespace

void ZuZaduJL_GameView::HandleGameMessage(int type, Bytes message) {
    switch (type) {
        case kDeal: return HandleDealCards(message);
        case kTurn: return HandleSendCards(message);
        case kPlayNotice:
            if (const auto notice = ReadRecord<PlayNotice>(message)) HandleSendCardsNotice(*notice);
            return;
        case kResult: return HandleGameResult(message);
        case kFreeTaskOffers: return HandleChooseFreeTask(message);
        case kFreeTaskInfo: return HandleFreeTaskInfoNotice(message);
        case kFreeTaskProgress: return HandleFreeTaskSuccNotice(message);
        case kOneTask: return HandleOneTaskMsg(message);
        default: return;
    }
}

// At a free-task table the player sits down once he has a task.
void ZuZaduJL_GameView::HandleGameInfoRes(Bytes message) {
    const auto info = ReadRecord<TableGameInfo>(message);
    if (!info) return;
    State().m_iFreeTaskMode = ReadRecord<GameInfoExtension>(message)->iFreeTaskMode;
    if (State().m_iFreeTaskMode == 0) return TileGameView::HandleGameInfoRes(message);
    TakeGameInfo(*info, message);
}

// --- the deal

void ZuZaduJL_GameView::HandleDealCards(Bytes message) {
    const auto deal = ReadRecord<DealMsg>(message, offsetof(DealMsg, cTiles));
    if (!deal) return;
    const int count = std::clamp<int>(deal->cCount, 0, kHandTiles);
    const bool getsTiles = IsPlaying() || Table().m_iTableState == kTableSeated;
    if (getsTiles && !ReadRecord<DealMsg>(message, offsetof(DealMsg, cTiles) + count)) return;

    PlaySound("start_game");
    BeginHand();
    ZuZaduJL_TableInfo& state = State();
    state.m_bKnowsLine = true;
    state.m_iBankerPos = state.GetClientTablePos(deal->cStarter);
    if (auto* starter = Seat(state.m_iBankerPos)) starter->ShowTableBank();
    for (int place = 0; place < kSeats; ++place) {
        if (state.m_iHandFee > 0 && IsInHand(place)) {
            A_PlayerNode& player = *state.GetPlayer(place);
            player.llMoney = Minus(player.llMoney, state.m_iHandFee);
            ShowCoins(place);
        }
        state.m_places[place].tiles = 0;
        if (!IsPlaying()) CountTiles(place, count);
    }
    if (!IsPlaying()) return;
    TellLobby();
    PlayDeal(std::span(deal->cTiles).first(count));
}

void ZuZaduJL_GameView::PlayDeal(std::span<const Tile> own) {
    using Deal = ZuZaduJL_DealCardAni;
    std::array<Deal::SeatState, kSeats> seats{};
    for (int place = 0; place < kSeats; ++place)
        seats[place] = place == State().m_iBankerPos ? Deal::kBegins
                       : IsInHand(place)             ? Deal::kPlays
                                                     : Deal::kOut;
    auto* deal = make<Deal>();
    deal->initSendCardAni(this, own, seats);
    deal->setName(kDealAnimation);
    QueueHold::WhileOnStage(deal);
    AddEffect(deal, 21);
}

void ZuZaduJL_GameView::BreakOffDeal() { removeChildByName(kDealAnimation); }

// --- turns

void ZuZaduJL_GameView::HandleSendCards(Bytes message) {
    const auto turn = ReadRecord<TurnMsg>(message);
    const ZuZaduJL_TableInfo& state = State();
    const int place = turn ? Table().GetClientTablePos(turn->cSeat) : -1;
    TableSeat* seat = Seat(place);
    if (!seat) return;
    if (IsWatching() || state.m_iTableState == kTableSeatedAgain)
        return seat->SetSendCardTime(state.m_iTurnTime);

    const A_PlayerNode& player = *state.GetPlayer(place);
    if (place == kMyPos) {
        const bool canPlay = BeginOwnTurn(0.3f);
        if (canPlay) m_pSelfHandCard->BlowUpSendCard(state.IsLineEmpty() ? 0.3f : 0);
        if (state.IsLineEmpty()) m_pSelfHandCard->ShowSendCardTips(true);
        if (player.cTuoGuan) return seat->SetSendCardTime(state.m_iTurnTime, state.m_fAutoPlayDelay);
        if (!canPlay) return seat->SetSendCardTime(0);
        if (IsPlaying() && state.m_places[kMyPos].tiles == 1 && state.m_bAutoSendLast)
            return CallBackAutoSendCard();
    }
    seat->SetSendCardTime(state.m_iTurnTime);
    if (player.cTuoGuan || player.cDisconnected)
        m_iLockMainMsgTime += HoldMilliseconds(state.m_fAutoPlayDelay);
}

bool ZuZaduJL_GameView::BeginOwnTurn(float passDelay) {
    const bool canPlay = State().IsLineEmpty() || m_pSelfHandCard->JudgeHandSendCard();
    m_pSelfHandCard->m_iHandState =
        canPlay ? ZuZaduJL_SelfHandCard::kMayPlay : ZuZaduJL_SelfHandCard::kMayArrange;
    if (!canPlay) Later(kPassStep, passDelay, [this] { Send(PlayReq{}); });
    return canPlay;
}

void ZuZaduJL_GameView::CallBackAutoSendCard() {
    if (IsPlaying()) m_pSelfHandCard->AutoSendCard();
}

// The player doesn't wait for the server to see his own tile.
void ZuZaduJL_GameView::CallBackSendCard(int tile, int lays, int end) {
    const PlayReq play{.cLays = static_cast<int8_t>(lays),
                       .cTile = static_cast<Tile>(tile),
                       .cEnd = static_cast<int8_t>(end)};
    Send(play);
    if (lays <= 0) return;
    const PlayNotice shown{.cLays = play.cLays, .cTile = play.cTile, .cEnd = play.cEnd};
    State().m_sentPlay = shown;
    ShowPlay(kMyPos, shown);
}

void ZuZaduJL_GameView::CallBackSendCardEnd(int) {
    PlaySound("vorn_send_cards");
    m_pLeaveCardNum->SetNumberScrolle();
}

void ZuZaduJL_GameView::HandleSendCardsNotice(const PlayNotice& notice) {
    const int place = Table().GetClientTablePos(notice.cSeat);
    if (place == kMyPos && IsPlaying()) return HandleOwnNotice(notice);
    if (place >= 0) ShowPlay(place, notice);
}

// The server also plays for a player who is too slow for it, and may have done so before he did.
void ZuZaduJL_GameView::HandleOwnNotice(const PlayNotice& notice) {
    Cancel(kPassStep);
    if (const auto sent = std::exchange(State().m_sentPlay, std::nullopt)) {
        const bool isAlone = m_pSendCard->GetAllSendCard().size() == 1;  // at both ends
        const bool isSame = notice.cLays > 0 && notice.cTile == sent->cTile &&
                            (isAlone || EndOf(notice.cEnd) == EndOf(sent->cEnd));
        if (!isSame) CallBackNetDelayTime();
        return;
    }
    ShowPlay(kMyPos, notice);
    if (notice.cLays > 0) m_pSelfHandCard->LayTile(notice.cTile, EndOf(notice.cEnd));
}

void ZuZaduJL_GameView::ShowPlay(int place, const PlayNotice& notice) {
    const bool lays = notice.cLays > 0, isOwn = place == kMyPos && IsPlaying();
    CountTiles(place, lays ? -1 : 0);
    if (isOwn) {
        m_pSelfHandCard->m_iHandState = ZuZaduJL_SelfHandCard::kMayArrange;
        if (lays || notice.iPenalty <= 0) m_pSelfHandCard->ResetAllShadowCard();  // a paid pass does it later
        m_pSelfHandCard->ShowSendCardTips(false);
        if (State().m_places[kMyPos].tiles == 1) m_pSelfHandCard->ShowAutoSendLabel(true);
    } else if (lays && State().m_bKnowsLine) {
        m_pSendCard->PlaySendCardAni(notice.cTile, EndOf(notice.cEnd), SeatPoint(place), true, place);
    }
    if (notice.cLays == 0) ShowPass(place, notice);
    if (TableSeat* seat = Seat(place)) seat->SetSendCardTime(0);
}

// --- passes

void ZuZaduJL_GameView::ShowPass(int place, const PlayNotice& notice) {
    ZuZaduJL_TableInfo& state = State();
    ZuZaduJL_PlayerInfo* seat = Seat(place);
    if (notice.iPenalty > 0) {
        if (place == kMyPos && IsPlaying()) m_pSelfHandCard->ShowNoCardSend(true);
        if (seat) {
            TopBar()->ShowPass(place, seat->IsOwn());
            GameSound::shareGameSound()->PlayGameSound(state.GetPlayer(place)->cSex, "vornpass", true);
        }
        PayPenalty(place, state.GetClientTablePos(notice.cPaidSeat), notice.iPenalty);
    }
    state.SetPassCardValNum(state.m_cLeftPoint, state.m_cRightPoint, place);
    if (!seat) return;
    seat->AddPassCardVal(state.m_cLeftPoint);
    seat->AddPassCardVal(state.m_cRightPoint);
}

void ZuZaduJL_GameView::PayPenalty(int place, int receiver, int penalty) {
    A_PlayerNode& payer = *Table().GetPlayer(place);
    payer.llMoney = Minus(payer.llMoney, penalty);
    A_PlayerNode* paid = Table().GetPlayer(receiver);
    if (!paid) return OnPassCoins(AniPlayerFlyCoin::kFirstLanded);
    paid->llMoney = Plus(paid->llMoney, penalty);

    const float distance = SeatPoint(place).distance(SeatPoint(receiver));
    AniPlayerFlyCoin* flight = CreateCoinFlight(place, receiver, kAniPassCoins, "+" + Money(penalty));
    flight->setOneCoinFlyTime(distance < 500 ? 0.7f : distance < 1000 ? 0.9f : 1.2f, 0.9f);
    QueueHold::WhileOnStage(flight);
    AddEffect(flight, 100);
}

AniPlayerFlyCoin* ZuZaduJL_GameView::CreateCoinFlight(int from, int to, AniKind kind,
                                                      const std::string& amount) {
    constexpr int kCoins = 6;
    auto* flight = make<AniPlayerFlyCoin>();
    flight->setInfo(SeatPoint(from), SeatPoint(to), GetFlyCoinCW(from, to), kCoins, amount, !amount.empty(),
                    kind == kAniResultCoins);
    flight->setCallBackInfo(kind, this);
    return flight;
}

void ZuZaduJL_GameView::OnPassCoins(int stage) {
    if (stage == AniPlayerFlyCoin::kPlaySound) PlaySound("vorn_coin_fly");
    if (stage == AniPlayerFlyCoin::kOver) m_pSelfHandCard->ResetAllShadowCard();
    if (stage != AniPlayerFlyCoin::kFirstLanded) return;
    for (int place = 0; place < kSeats; ++place) ShowCoins(place);
    A_PlayerNode* me = Me();
    if (!me || !IsPlaying()) return;
    me->llMoney = std::max<int64_t>(me->llMoney, 0);
    TellLobby();
}

// --- back in mid-hand

void ZuZaduJL_GameView::PlayerAgainLoginRes(Bytes gamePart) {
    const auto hand = ReadRecord<HandState>(gamePart);
    if (!hand) return;
    AddGameElement();
    ResetShowSeatIcon();
    State().ForgetTiles();
    RestoreSeats(*hand);
    RestoreLine(*hand);
    if (!IsPlaying()) return;

    TellLobby();
    const int ownTiles = State().m_places[kMyPos].tiles;
    for (const Tile tile : std::span(hand->cOwnTiles).first(ownTiles)) {
        m_pSelfHandCard->AddCard(tile);
        State().SetLeaveCardPointNum(tile, -1);
    }
    m_pSelfHandCard->ShowAutoSendLabel(ownTiles == 1);
    CallBackGameAni(kAniDealOver, 1);
    if (Table().GetClientTablePos(hand->cTurn) == kMyPos) BeginOwnTurn(0.4f);
}

void ZuZaduJL_GameView::RestoreSeats(const HandState& hand) {
    ZuZaduJL_TableInfo& state = State();
    state.m_iBankerPos = state.GetClientTablePos(hand.cStarter);
    ShowWhoPlays();
    for (int serverSeat = 0; serverSeat < kSeats; ++serverSeat) {
        const int place = state.GetClientTablePos(serverSeat);
        ZuZaduJL_PlayerInfo* seat = Seat(place);
        if (!seat) continue;
        CountTiles(place, hand.cTilesLeft[serverSeat]);
        for (int pips = 0; pips < kPipValues; ++pips) {
            state.m_places[place].passes[pips] = hand.cPasses[serverSeat][pips];
            if (hand.cPasses[serverSeat][pips] > 0) seat->AddPassCardVal(pips);
        }
        if (place == state.m_iBankerPos) seat->ShowTableBank();
        if (serverSeat == hand.cTurn) seat->SetSendCardTime(state.m_iTurnTime);
    }
}

// From the first tile outwards.
void ZuZaduJL_GameView::RestoreLine(const HandState& hand) {
    State().m_bKnowsLine = true;
    const auto line = std::span(hand.cLine).first(std::clamp<int>(hand.cLineLength, 0, kTilesInSet));
    if (line.empty()) return;
    const auto first = std::ranges::find(line, hand.cFirstTile);
    m_pSendCard->AddSendCard(hand.cFirstTile, kLeftEnd, false);
    for (auto tile = first; tile != line.begin();) m_pSendCard->AddSendCard(*--tile, kLeftEnd, false);
    for (auto tile = first; tile != line.end() && ++tile != line.end();)
        m_pSendCard->AddSendCard(*tile, kRightEnd, false);
}

}  // namespace ns_zuzadujl_qv_game
