// A round as the server tells it: bets, the flight with its cash-outs, and the crash.
#include "games/betting/rocket/Rocket_GameView.h"
#include "lobby/chat/Lobby_ChatManage.h"

namespace ns_brrocket {

// --- coming in

void Rocket_GameView::GetGameInfoOK(Bytes gameInfo) {
    BetListView::GetGameInfoOK(gameInfo);
    if (const auto info = ReadRecord<BGameInfo>(gameInfo))
        Room().m_iDefaultAutoMultiple = info->iDefaultAutoMultiple;
}

void Rocket_GameView::LetPlayerGo() {
    Room().SetLiveMask(0);
    if (m_pTopLayer) LockTopBar();
    if (m_pBetLayer) m_pBetLayer->SwitchOff();
}

// The table message that follows has the amounts of his bets.
void Rocket_GameView::PlayerAgainLoginRes(Bytes gamePart) {
    Rocket_RoomInfo& room = Room();
    room.OneGameReset();
    room.SetLiveMask(gamePart.front());
    for (BetSlot& slot : room.m_slots) slot.m_bAutoBet = slot.m_bQueuedBet = false;
}

void Rocket_GameView::HandleTableInfo(Bytes message) {
    const auto table = ReadRecord<Rocket_TableInfoMsg>(message);
    if (!table) return;
    BetListView::HandleTableInfo(message);
    Rocket_RoomInfo& room = Room();
    room.TakeTable(*table);
    for (int slot = 0; slot < kBetSlots; ++slot) {
        m_pBetLayer->UpdateResult(slot);
        m_pBetLayer->setBetIndex(room.m_slots[slot].m_iBetIndex, slot);
    }
    RefreshMoney(kMyPos);
    m_pChatLayer->StopAllTips(Rocket_GameChatLayer::kHide);
    CallBackShowDanMu(-1);
    CloseSimpleTip();
    JoinRound(table->iMultiple);
    m_pHistoryCard->OnRefreshBigHistoryInfo();
    m_pGameFlag->OnRefreshSmallHisTory();
}

void Rocket_GameView::JoinRound(int multiple) {
    LockTopBar();
    switch (Room().GetState()) {
        case kPhaseBetting:
            ShowBothSlots(kPhaseBetting);
            m_pTable->SetShowResult(false);
            return m_pTable->SetTimeNodeVisible(true);
        case kPhaseClosed:
            m_pTable->UpdateNowProgress(multiple, Rocket_Table::kJoined);
            ShowBothSlots(kPhaseClosed);
            ClearTheWay();
            return m_pTable->SetShowResult(true);
        case kPhaseResult: ShowBothSlots(kPhaseClosed); return ShowSimpleTip(kNextRoundLine, 100);
        default: return;
    }
}

void Rocket_GameView::ShowBothSlots(RoundPhase phase) {
    m_pBetLayer->UpdateWinMoney(m_pTable->GetMultiple());
    for (int slot = 0; slot < kBetSlots; ++slot) m_pBetLayer->setType(phase, slot);
}

// --- betting

void Rocket_GameView::HandleBetStartInfoRes(Bytes message) {
    const auto start = ReadRecord<Rocket_BetStartMsg>(message);
    if (!start) return;
    Rocket_RoomInfo& room = Room();
    room.m_iCrashKind = start->iCrashKind;
    room.SetState(kPhaseBetting);
    OneGameResetGameInfo();
    CloseSimpleTip();
    room.SetCountDown(start->cSeconds);
    m_pTable->SetShowResult(false);
    room.SetLiveMask(0);
    room.m_iUnpaid = 0;  // a cash-out that came after the crash needn't be answered
    CallBackShowDanMu(-1);
    ShowBothSlots(kPhaseBetting);
    m_pGameFlag->CleanRankHisTory();

    // The second bet waits until the first has been paid for.
    const BetSlot& second = room.m_slots[1];
    if (!BetIfDue(0)) {
        BetIfDue(1);
    } else if (second.m_bQueuedBet || second.m_bAutoBet) {
        RunLater(m_pBetLayer, 1, [this] { BetIfDue(1); });
    }
}

bool Rocket_GameView::BetIfDue(int slot) {
    BetSlot& state = Room().m_slots[slot];
    if (Room().GetState() != kPhaseBetting) return false;
    if (!std::exchange(state.m_bQueuedBet, false) && !state.m_bAutoBet) return false;
    CallBackAuto(slot);
    return true;
}

void Rocket_GameView::CallBackAuto(int slot) {
    if (IsSlot(slot)) CallBackBetReq(slot, Room().Stake(slot));
}

void Rocket_GameView::CallBackBetReq(int slot, int64_t amount) {
    Rocket_RoomInfo& room = Room();
    if (!IsSlot(slot)) return;
    if (room.GetState() != kPhaseBetting) return Tell(RocketText(kClosedLine));
    BetSlot& state = room.m_slots[slot];
    if (room.IsLive(slot) || state.m_bAsked) return Tell(RocketText(kHasBetLine));

    const auto refusal = room.CheckMyCanBet(Plus(amount, room.AskedStakes()));
    if (refusal == BetListRoom::kBetAllowed) {
        state.m_bAsked = true;
        Send(Rocket_BetReq{.iBetIndex = state.m_iBetIndex,
                           .llAmount = amount,
                           .iAutoMultiple = state.m_iAutoMultiple,
                           .iSlot = slot});
        m_pBetLayer->setType(kPhaseBetting, slot);
        return LockTopBar();
    }
    state.m_bAutoBet = state.m_bQueuedBet = false;
    m_pBetLayer->setType(kPhaseBetting, slot);
    ShowBetErrorTip(refusal);
}

void Rocket_GameView::ShowBetErrorTip(BetListRoom::BetCheck refusal) {
    if (refusal == BetListRoom::kLevelTooLow)
        return Tell(FormatText(RocketText(kLevelLine), Room().m_iMinLevel));
    Room().HasBetOrWill() ? ShowSimpleTip(kTooFewCoinsLine) : CallBackShowChargeLayer();
}

void Rocket_GameView::HandleNormalBetRes(Bytes message) {
    const auto bet = ReadRecord<Rocket_BetRes>(message);
    if (!bet) return;
    Rocket_RoomInfo& room = Room();
    room.OnMyBetMoney(bet->llAmount, bet->iSlot);
    RefreshMoney(kMyPos);
    UpdateLobbyUserInfo(room.m_SelfNode, false);
    if (!IsSlot(bet->iSlot)) return;
    room.SetLive(bet->iSlot, true);
    room.m_slots[bet->iSlot].m_bAsked = false;
    m_pBetLayer->UpdateWinMoney(m_pTable->GetMultiple());
    m_pBetLayer->setType(room.GetState() == kPhaseClosed ? kPhaseClosed : kPhaseBetting, bet->iSlot);
    LockTopBar();
}

// --- the flight

void Rocket_GameView::HandleNormalBetOverInfoRes(Bytes) {
    log("HandleNormalBetOverInfoRes");
    Room().SetState(kPhaseClosed);
    ShowBothSlots(kPhaseClosed);
    LockTopBar();
    ClearTheWay();
    m_pGameFlag->SetRankHisToryScroll(true, true);
    m_pTable->SetShowResult(true);
}

void Rocket_GameView::HandleUpdateGameProgressInfo(Bytes message) {
    const auto progress =
        ReadRecord<Rocket_GameProgressMsg>(message, offsetof(Rocket_GameProgressMsg, jumpers));
    if (!progress) return;
    const int multiple = progress->iMultiple;
    m_pTable->SetShowResult(true);
    if (std::exchange(Room().m_bJoinInFlight, false)) {
        for (BetSlot& slot : Room().m_slots)
            if (slot.m_iAutoMultiple < m_pTable->GetMultiple()) slot.m_bAutoEndArmed = false;
    }
    m_pTable->UpdateNowProgress(multiple, Rocket_Table::kClimbed);
    m_pBetLayer->UpdateWinMoney(multiple);
    m_pGameFlag->SetRankHisToryScroll(true, true);
    ShowJumpers(*progress);
    for (int slot = 0; slot < kBetSlots; ++slot) CashOutIfDue(slot, multiple);
}

// The player himself jumps when he is paid.
void Rocket_GameView::ShowJumpers(const Rocket_GameProgressMsg& progress) {
    float delay = 0;
    for (const Rocket_DownPlayerInfo& jumper : progress.jumpers) {
        if (jumper.iUserID == 0) return;
        if (jumper.iUserID != Room().m_SelfNode.m_iUserID)
            m_pTable->SetPeopleDown(jumper.iUserID, jumper.szNickName.Text(), jumper.iMultiple, 0, delay);
        delay += 0.1f;
    }
}

void Rocket_GameView::CashOutIfDue(int slot, int multiple) {
    BetSlot& state = Room().m_slots[slot];
    if (!Room().IsLive(slot) || state.m_llMyBet < 1 || !state.m_bAutoEndArmed ||
        multiple < state.m_iAutoMultiple)
        return;
    Room().SetLive(slot, false);
    ++Room().m_iUnpaid;
    Send(Rocket_EndBetReq{.iMultiple = state.m_iAutoMultiple, .iSlot = slot});
    state.m_llMyBet = 0;
    m_pBetLayer->setType(kPhaseClosed, slot);
    LockTopBar();
}

void Rocket_GameView::CashOutByHand(int slot) {
    const Rocket_EndBetReq request{.iMultiple = m_pTable->GetMultiple(), .iSlot = slot};
    if (!IsSlot(slot) || !Room().IsLive(slot) || request.iMultiple < kLeastCashOut) return;
    m_pLogic->SendMsgToMainSocket(RecordBytes(request).first(Rocket_EndBetReq::kBytesByHand), kRocketEndBet);
    Room().SetLive(slot, false);
    ++Room().m_iUnpaid;
    m_pBetLayer->setType(kPhaseClosed, slot);
}

void Rocket_GameView::HandleEndBetRes(Bytes message) {
    const auto paid = ReadRecord<Rocket_EndBetRes>(message);
    if (!paid) return;
    Room().m_iUnpaid = std::max(Room().m_iUnpaid - 1, 0);
    AddCoins(paid->llWin);
    m_pTable->SetPeopleDown(Room().m_SelfNode.m_iUserID, "", paid->iMultiple, paid->llWin, 0);
    if (!getChildByName(kFlyGold)) RefreshMoney(kMyPos);  // the rocket is gone, and no coins fly
    LockTopBar();
    if (paid->llWin >= 1) LobbyChat().SendChatContentVipReqByGameId(kRocketGame, paid->llWin, 0, false);
}

void Rocket_GameView::HandleNormalBetResultInfoRes(Bytes message) {
    const auto result = ReadRecord<Rocket_BetResultMsg>(message);
    if (!result) return;
    log("HandleNormalBetResultInfoRes");
    Rocket_RoomInfo& room = Room();
    m_pTable->UpdateNowProgress(result->crash.iMultiple, Rocket_Table::kCrashed);
    CloseSimpleTip();
    room.SetState(kPhaseResult);
    room.AddNewResult(result->crash);
    room.SetCountDown(result->cSeconds);
    m_pHistoryCard->OnRefreshBigHistoryInfo();
    m_pGameFlag->OnAddOneReslut(result->crash.iMultiple);
    m_pGameFlag->OnShowMoveAni();
    m_pGameFlag->OnGameEndRefreshRankHisTory();
    room.SetLiveMask(0);
    ShowBothSlots(kPhaseClosed);
    room.m_bJoinInFlight = false;
    for (BetSlot& slot : room.m_slots) slot.m_bAutoEndArmed = true;
    LockTopBar();
    m_bExplodes = true;
    RunLater(m_pTable, 1, [this] {
        m_bExplodes = false;
        ShowKeptAward();
    });
}

// --- lists

void Rocket_GameView::HandleOneSecondBetInfo(Bytes message) {
    const auto list = ReadRecord<Rocket_OneSecondBetMsg>(message, offsetof(Rocket_OneSecondBetMsg, bettors));
    if (!list) return;
    list->cWholeList == 1 ? m_pGameFlag->OnBetRefreshRankHisToryLogin(*list)
                          : m_pGameFlag->OnBetRefreshRankHisTory(*list);
    m_pGameFlag->SetRankHisToryScroll(false, true);
    if (Room().GetState() == kPhaseClosed) m_pGameFlag->SetRankHisToryScroll(true, false);
}

void Rocket_GameView::HandleRankOnePlayerDownInfo(Bytes message) {
    if (const auto down = ReadRecord<Rocket_RankOnePlayerDownMsg>(message))
        m_pGameFlag->OnGamingRefreshRankHisTory(down->iUserID, down->iMultiple, down->llWin);
}

void Rocket_GameView::HandleNormalRankPlayerInfoRes(Bytes message) {
    if (const auto rank = ReadRecord<Rocket_RankPlayerMsg>(message, offsetof(Rocket_RankPlayerMsg, players)))
        m_pGameFlag->OnRefreshRankHarian(*rank);
}

void Rocket_GameView::HandleServerDayInfo(Bytes message) {
    if (const auto day = ReadRecord<Rocket_ServerDayMsg>(message))
        m_pHistoryCard->OnRefreshDayInfo(day->iFirst, day->iSecond);
}

}  // namespace ns_brrocket
