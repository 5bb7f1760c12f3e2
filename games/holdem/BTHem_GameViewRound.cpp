// A round up to its result: turns, bets and deals, and the way back into one.
#include "app/table/A_GameTopLayer.h"
#include "common/BaseText.h"
#include "common/messages/GameMsgBox.h"
#include "games/holdem/BTHem_GameConf.h"
#include "games/holdem/BTHem_GameView.h"
#include "games/holdem/BTHem_GameWordTips.h"
#include "games/holdem/BTHem_TipsAni.h"
#include "games/holdem/cards/BTHem_DealCardLayer.h"
#include "games/holdem/cards/BTHem_TableCardLayer.h"
#include "games/holdem/chips/BTHem_BetUI.h"
#include "games/holdem/seats/BTHem_GameSeatLayer.h"
#include "lobby/logic/Shorthands.h"

namespace ns_bouns_them_qv_game {

namespace {

bool IsDecision(int round) { return round >= kRoundPreFlop && round <= kRoundRiver; }

int BetStateOf(const BTHem_PlayerInfo& seat) {
    const int step = seat.m_iStep;
    if (step == kStepSitsOut) return kBetWatch;
    if (seat.m_bFolded) return kBetFold;
    const bool hasActed = step == kStepActedPreFlop || step == kStepActedFlop || step == kStepActedRiver;
    return hasActed && !seat.m_bRaised ? kBetCheck : BTHem_PlayerExInfo::kNoBetState;
}

}  // namespace

void BTHem_GameView::CallBackHandleMainSocketNetMsg(Bytes message) {
    if (!isRunning()) return;
    switch (GameMessageType(message)) {
        case kDealCards: return HandleDealCards(message);
        case kBetServer: return HandleBetServer(message);
        case kBetNotice: return HandleBetNotice(message);
        case kGiveUp: return HandleGiveUpRes(message);
        case kGameResult: return HandleGameResult(message);
        default: return A_GameView::CallBackHandleMainSocketNetMsg(message);
    }
}

void BTHem_GameView::JoinRound() {
    if (Table().m_iTableState == kTableSeated) Table().m_iTableState = kTableInHand;
}

// --- deals

void BTHem_GameView::HandleDealCards(Bytes message) {
    constexpr int kMostCards = 2 * (kSeats + 1), kCardMilliseconds = 500;
    auto deal = ReadRecord<BTHem_DealCardsMsg>(message, offsetof(BTHem_DealCardsMsg, cUnused));
    if (deal && deal->cDealType == kDealHoleCards)
        deal = ReadRecord<BTHem_DealCardsMsg>(message, offsetof(BTHem_DealCardsMsg, llStake));
    if (!deal) return;
    deal->cCards = LegalCards(deal->cCards);
    m_iLockMainMsgTime += std::min<int>(deal->cCardNum, kMostCards) * kCardMilliseconds;
    log("BTHem_GameView::HandleDealCards cardNum=%d dealType=%d", deal->cCardNum, deal->cDealType);

    if (deal->cDealType == kDealHoleCards) DealHoleCards(*deal);
    if (deal->cDealType == kDealFlop || deal->cDealType == kDealTurnAndRiver) {
        TableCards().AddTableCards(deal->cCards, FirstPlaceOf(deal->cDealType));
        BTHem_DealCardLayer::GetInstance()->DealCommonCard(deal->cCards,
                                                           static_cast<DealType>(deal->cDealType));
    }
    Set3DCameraMask();
}

// They lie hidden until the banner has gone and the dealer throws them.
void BTHem_GameView::DealHoleCards(const BTHem_DealCardsMsg& deal) {
    constexpr int kBannerMilliseconds = 2500;
    JoinRound();
    for (Seat* seat : Seats()) {
        if (deal.iGetsCards[seat->m_iServerPos] <= 0 || !seat->IsInHand()) continue;
        seat->m_iStep = kStepStaked;
        seat->m_cHandCards = seat->m_bIsMySelf ? HoleCards{deal.cCards[0], deal.cCards[1]} : HoleCards{};
        if (seat->m_bIsMySelf)
            log("BTHem_GameView::HandleDealCards m_bIsMySelf card1=%d card2=%d", deal.cCards[0],
                deal.cCards[1]);
        State().SetPlayerHandCardLayer(*seat, false);
    }
    TableCards().AddBankerCards({}, true);
    if (const Seat* own = GetSelfPlayerInfo(); own && !own->m_bFolded)
        BTHem_TipsAni::GetInstance()->PlayBetTipAniByType(BTHem_TipsAni::kBetsClosed, kDealersSex);
    m_iLockMainMsgTime += kBannerMilliseconds;
    SetTimer(BTI_DEAL, kBannerMilliseconds / 1000.0f);
}

// --- turns

void BTHem_GameView::HandleBetServer(Bytes message) {
    const auto turn = ReadRecord<BTHem_BetServerMsg>(message, offsetof(BTHem_BetServerMsg, szUnused2));
    Seat* seat = turn ? SeatOf(turn->cSeat) : nullptr;
    if (!seat) return;
    const int round = turn->cRoundType;
    State().ShowPlayerBetState(*seat, BTHem_PlayerExInfo::kNoBetState);
    seat->ShowWatch(false);
    if (seat->m_bIsMySelf) {
        BTHem_Tool::PlaySoundByIndex(kSoundTurn);
        BetPanel().HideBtn();
        if (State().m_bGuide) seat->m_pPlayerNode->cReady = 1;
        WordTips().CloseGameWordTips(false);
        if (round == kRoundStake) {
            ClearViewInfo(false);
            JoinRound();
        }
        PlayGameStartTime(0);
    }
    log("BTHem_GameView::HandleBetServer pBetServerMsg->cRoundType=%d", round);
    State().m_iRoundType = round;

    if (IsDecision(round)) {
        seat->ShowActTimer(turn->iSeconds);
        seat->m_iStep = StepToAct(round);
        if (seat->m_bIsMySelf) AskForBet(round);
    } else if (round == kRoundStake) {
        seat->m_iStep = kStepToStake;
        if (!seat->m_bIsMySelf && (GetSelfPlayerInfo() || m_bStakesAnnounced)) return;
        m_bStakesAnnounced = true;
        BTHem_TipsAni::GetInstance()->PlayBetTipAniByType(BTHem_TipsAni::kBetsOpen, kDealersSex);
        SetTimer(BTI_STAKES, 2);
    }
}

// Who was quicker than the banner has no time left to run.
void BTHem_GameView::OpenStakes() {
    for (Seat* seat : Seats()) {
        const bool hasChosen = seat->m_iStep == kStepSitsOut || seat->m_iStep >= kStepStaked;
        if (!m_pGuideLayer && seat->IsPlaying() && !hasChosen) seat->ShowActTimer(Seat::kTurnSeconds);
    }
    if (GetSelfPlayerInfo() && IsPlaying()) AskForBet(kRoundStake);
    DoNextGuide();
}

void BTHem_GameView::AskForBet(int round) {
    WordTips().ShowGameWordTips(GameText(kGameId, round == kRoundStake ? kLineChooseStake : kLineYourTurn),
                                BTHem_GameWordTips::kUntilClosed, BTHem_GameWordTips::kBelowCards);
    BetPanel().ShowBtnByStep(round);
}

// --- bets

void BTHem_GameView::SendBetReq(BTHEM_BET_TYPE kind, int64_t amount) {
    Seat* own = GetSelfPlayerInfo();
    if (!own || own->m_bFolded) return;
    own->HideActTimer(true);
    const int limit = BTHem_GameConf::GetInstance()->m_iLevelLimit;
    if (own->m_pPlayerNode->fLevel < static_cast<float>(limit)) {
        GameMsgBox::shareMessageBox()->ShowMessageNew(1, FormatText(g_szBaseText[kLineFromLevel], limit),
                                                      kMsgTellCountdown, this, {}, {}, 3);
    }
    Send(BTHem_BetReq{
        .cRoundType = static_cast<uint8_t>(State().m_iRoundType), .iKind = kind, .llAmount = amount});
}

void BTHem_GameView::HandleBetNotice(Bytes message) {
    constexpr int kBetMilliseconds = 500;
    const auto notice = ReadRecord<BTHem_BetNoticeMsg>(message);
    Seat* seat = notice ? SeatOf(notice->cSeat) : nullptr;
    if (!seat) return;
    seat->SetShowMoney(notice->llMoney, true);
    if (seat->m_bIsMySelf) {
        BetPanel().HideBtn();
        WordTips().CloseGameWordTips(false);
        UpdateLobbyUserInfo(*seat->m_pPlayerNode, false);
    }
    m_iLockMainMsgTime += kBetMilliseconds;
    if (notice->cRoundType == kRoundStake) TakeStake(*seat, *notice);
    if (IsDecision(notice->cRoundType)) {
        TakeMissedStake(*seat, notice->llStake);
        TakeDecision(*seat, notice->cRoundType, notice->cKind);
    }
    if (RaiseMultiple(notice->cKind)) seat->m_bRaised = true;
    seat->HideActTimer(true);
}

void BTHem_GameView::TakeStake(Seat& seat, const BTHem_BetNoticeMsg& notice) {
    if (notice.cKind == kBetWatch) {
        seat.m_iStep = kStepSitsOut;
        seat.m_bFolded = true;
        return State().ShowPlayerBetState(seat, kBetWatch);
    }
    seat.m_iStep = kStepStaked;
    seat.m_llStake = notice.llStake;
    State().ShowPlayerBetMoney(seat, kBetStake, seat.m_llStake);
}

// Who comes after the stakes learns from the others' decisions that they have chips and cards.
void BTHem_GameView::TakeMissedStake(Seat& seat, int64_t stake) {
    if (seat.m_llStake > 0 || stake <= 0) return;
    seat.m_llStake = stake;
    ShowBets(seat);
    State().SetPlayerHandCardLayer(seat, true);
}

void BTHem_GameView::TakeDecision(Seat& seat, int round, int kind) {
    seat.m_iStep = StepAfter(round);
    if (round == kRoundRiver && kind >= kBetFold) {
        seat.m_bFolded = true;
        State().ShowFoldState(seat);
        State().ShowPlayerBetState(seat, kBetFold);
    } else if (const int multiple = RaiseMultiple(kind)) {
        seat.m_llRaise = Times(seat.m_llStake, multiple);
        State().ShowPlayerBetMoney(seat, kind, seat.m_llRaise);
    } else if (kind == kBetCheck) {
        if (!seat.m_bIsMySelf) BTHem_Tool::PlaySoundBet(seat.m_iSex, kVoiceCheck);
        State().ShowPlayerBetState(seat, kBetCheck);
    }
}

void BTHem_GameView::ShowBets(const Seat& seat) {
    if (seat.m_llStake > 0) State().ShowPlayerBetMoney(seat, kBetStake, seat.m_llStake);
    if (seat.m_llRaise > 0) State().ShowPlayerBetMoney(seat, kBetRaise1, seat.m_llRaise);
    State().ShowPlayerBetState(seat, BetStateOf(seat));
}

// --- after a new login

void BTHem_GameView::PlayerAgainLoginRes(Bytes gamePart) {
    const auto round = ReadRecord<RoundState>(gamePart);
    if (!round) return;
    AddGameElement();
    ClearViewInfo(true);
    State().m_iRoundType = round->cRoundType;
    if (round->cRoundType > kRoundStake) {
        TableCards().AddTableCards(LegalCards(round->cTableCards));
        TableCards().AddBankerCards(LegalCards(round->cDealerCards), round->cRoundType != kRoundOver);
        for (const bool dealer : {false, true}) TableCards().SetCardVisibleByIndex(4, true, dealer);
        Set3DCameraMask();
    }
    for (Seat* seat : Seats()) seat->IsPlaying() ? RestoreSeat(*seat, *round) : seat->ShowWatch(true);
    if (const Seat* own = GetSelfPlayerInfo()) UpdateLobbyUserInfo(*own->m_pPlayerNode, false);
    TellToWait();
    if (round->cRoundType != kRoundOver) return;
    // The result, which ends the hand, isn't sent again.
    constexpr float kSecondsToLook = 2.5f;
    m_resultHold = QueueHold::Take();
    SetTimer(BTI_NEXT_GAME, kSecondsToLook);
}

void BTHem_GameView::RestoreSeat(Seat& seat, const RoundState& round) {
    const int at = seat.m_iServerPos, step = round.cStep[at];
    seat.m_iStep = step;
    seat.m_bFolded = round.cFolded[at] == 1;
    seat.SetShowMoney(round.llMoney[at], true);
    seat.m_llStake = std::max<int64_t>(round.llStake[at], 0);
    seat.m_llRaise = std::max<int64_t>(Minus(round.llTotalBet[at], Times(seat.m_llStake, 2)), 0);
    seat.m_bRaised = seat.m_llRaise > 0;
    ShowBets(seat);
    if (seat.m_bFolded) return;

    const bool isToAct = step >= kStepToStake && step <= kStepToActRiver && step % 2 == 0 && !seat.m_bRaised;
    if (isToAct) seat.ShowActTimer(round.iSeconds);
    if (isToAct && seat.m_bIsMySelf) AskForBet(round.cRoundType);

    if (round.cRoundType <= kRoundStake || step <= kStepToStake) return;
    if (seat.m_bIsMySelf) seat.m_cHandCards = LegalCards(round.cOwnCards);
    State().SetPlayerHandCardLayer(seat, true);
    seat.ShowPlayerCardTypeAndValue();
}

// --- leaving

void BTHem_GameView::SendGiveUpReq(int action) {
    if (!IsPlaying() || State().m_bGuide) return GiveUpNow(action);
    Send(BTHem_GiveUpMsg{.cAction = static_cast<uint8_t>(action)});
    WordTips().ShowGameWordTips(g_szBaseText[kLineWaitSeconds], 6, BTHem_GameWordTips::kBelowCards,
                                kWordTipWaiting);
}

void BTHem_GameView::OnGiveUp() {
    SendGiveUpReq(State().m_iEndAuto);
    Table().m_iAfterHand = kAfterHandNothing;
}

void BTHem_GameView::HandleGiveUpRes(Bytes message) {
    const auto res = ReadRecord<BTHem_GiveUpMsg>(message, offsetof(BTHem_GiveUpMsg, szUnused));
    if (!res) return;
    A_GameTopLayer* top = A_GameTopLayer::sharedAGameTopLayer();
    top->CloseChatFaceUI();
    top->CloseGameMenu();
    if (res->cResult == 1 || (res->cResult == 0 && res->cAction != kAfterHandStandUp)) {
        m_bHandIsPaid = m_bHandIsPaid || res->cAction == kAfterHandLeave;
        GiveUpNow(res->cAction);
    }
    if (res->cAction != kAfterHandChange) WordTips().CloseGameWordTips(false);
}

void BTHem_GameView::GiveUpNow(int action) {
    if (action == kAfterHandLeave) CallBackQuitGame();
    if (action == kAfterHandChange) CallBackChangeTable(0);
    if (action == kAfterHandStandUp) CallBackStandUp();
}

void BTHem_GameView::SetGameEndAuto(int action) {
    if (State().m_bGuide) return GiveUpNow(action);
    State().m_iEndAuto = action;
    if (action <= kAfterHandNothing || IsPlaying()) OnCancelGiveUp();
}

void BTHem_GameView::ShowGameEndAuto(int action) {
    if (Seat* own = SeatAt(kMyPos)) own->ShowGameEndAuto(action);
}

// Shows what the player has chosen for the round's end.
void BTHem_GameView::OnCancelGiveUp() {
    constexpr int kLines[] = {kTextLeavesAfterHand, kTextChangesAfterHand, kTextStandsUpAfterHand};
    const int action = State().m_iEndAuto;
    ShowGameEndAuto(action);
    if (action >= kAfterHandLeave && action <= kAfterHandStandUp)
        WordTips().ShowGameWordTips(LobbyText(kLines[action - kAfterHandLeave]), 2);
}

}  // namespace ns_bouns_them_qv_game
