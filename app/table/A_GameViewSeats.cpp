// Seats, readiness and leaving.
#include "app/LobbyEntry.h"
#include "app/net/CoinRace.h"
#include "app/table/A_GameTopLayer.h"
#include "app/table/A_GameView.h"
#include "common/messages/GameMsgBox.h"
#include "framework/FormatText.h"
#include "framework/GetTime.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace ns_agame_qv_game {

namespace {

constexpr float kSecondsForSeat = 6;

template <class Condition>
int CountPlayers(const A_TableInfo& table, const Condition& condition) {
    int count = 0;
    for (int pos = 0; pos < table.GetTablePlayerMax(); ++pos) {
        const A_PlayerNode* player = table.GetPlayer(pos);
        count += player && condition(*player);
    }
    return count;
}

int CountPlayers(const A_TableInfo& table) {
    return CountPlayers(table, [](const A_PlayerNode&) { return true; });
}

bool IsWaitingBoxOpen() { return GameMsgBox::shareMessageBox()->IsShowing(kMsgStripThenConfirm); }

void CloseWaitingBox() {
    if (IsWaitingBoxOpen()) GameMsgBox::shareMessageBox()->CloseDialog();
}

}  // namespace

// --- requests

bool A_GameView::JudgeSitDown(int) {
    if (Table().m_iTableState != kTableWatching) return true;
    return !ShowMoneyPrompt(JudgeMoney(VK_LogicLayer::m_UserInfo.iMoney), kMsgTellCross2, QuitJob());
}

void A_GameView::SendSitReq(int kind, int serverSeat, int followedUserId, int extra) {
    const bool isAsked = RequestSeat(kind, serverSeat, followedUserId, extra);
    m_seatWish = isAsked ? SeatWish::kSeat : SeatWish::kNone;
}

bool A_GameView::RequestSeat(int kind, int serverSeat, int followedUserId, int extra) {
    const bool maySit = JudgeSitDown(0);
    if (CoinRace::IsOpen()) SendCoinRankInfoReq();
    if (!maySit) return false;
    if (m_iRoomType == kFriendRoom) {
        Send(TableSitReq{.iKind = kind, .iExtra = extra});
    } else {
        Send(TableSitReq{
            .iKind = kind, .iFollowedUserID = followedUserId, .cSeat = static_cast<uint8_t>(serverSeat)});
    }
    return true;
}

void A_GameView::SendSitNowTable() {
    if (Table().m_iTableNumber >= 1 && CountPlayers(Table()) < Table().GetTablePlayerMax()) {
        SendSitReq();
    } else {
        SendLeaveTableReq(kLeaveChangeTable);
    }
}

void A_GameView::SendReadyReq() { SendMsgToMainSocket(RecordBytes(GameMsgHead{}), kTableReadyReq); }

bool A_GameView::SendLeaveTableReq(int reason) {
    if (reason == kLeaveChangeTable) {
        if (!JudgeSitDown(0)) return false;
        m_seatWish = SeatWish::kSeat;
    }
    SendLeave(reason);
    return true;
}

void A_GameView::SendGameIntoMoneyReq(int64_t amount, bool isAuto, bool isKept, int serverSeat) {
    Send(TableBuyInReq{
        .cSeat = static_cast<int8_t>(serverSeat), .cAuto = isAuto, .cKept = isKept, .llAmount = amount});
    m_bBuyInAsked = true;
    m_seatWish = SeatWish::kSeat;
    ShowWaitingBox(kSecondsForSeat);
}

void A_GameView::CallBackStandUp() {
    SendLeave(kLeaveStandUp);
    if (Table().m_iTableState == kTableWatching) {
        m_seatWish = SeatWish::kWatch;  // whatever he has asked for before
        m_bBuyInAsked = false;
        return;
    }
    m_iKeptChoice = kAfterHandStandUp;
    ShowWaitingBox(5);
}

void A_GameView::CallBackChangeTable(int isAsked) {
    if (isAsked == 0 && !SendLeaveTableReq(kLeaveChangeTable)) return;
    if (Table().m_iTableState != kTableInHand) ShowWaitingBox(5);
}

// The server doesn't hear of it: the game plays for the player.
void A_GameView::CallBackSetTuoGuan(bool on) {
    const A_PlayerNode* me = Me();
    if (!me || (me->cTuoGuan != 0) == on) return;
    Table().SetPlayerTuoGuan(kMyPos, on);
    PlayerTuoGuan(kMyPos, on);
}

void A_GameView::CallBackGameEndAuto(int choice) {
    const bool isRoomLost = m_iReconnectPending == 1 || !IsMainSocketConnect() || IsHandStuck();
    if (choice == kAfterHandLeave && isRoomLost) return CallBackQuitGame();  // the hand may never end
    ForgetChoice();
    Table().m_iAfterHand = choice;
    SetGameEndAuto(choice);
}

bool A_GameView::IsHandStuck() const {
    constexpr int64_t kTurns = 4, kLeastSeconds = 60;
    const int64_t seconds = std::max(kTurns * Table().m_iTurnTime, kLeastSeconds);
    const bool isShowing = m_iLockMainMsgCount > 0;  // and the room's next messages wait
    return Table().m_iTableState == kTableInHand && !isShowing && GetTime() - m_llLastMove > seconds * 1000;
}

// He has chosen to leave at its end, which may never come.
void A_GameView::LeaveStuckHand() {
    const A_TableInfo* table = A_TableInfo::sharedTableInfo();
    if (!table || table->m_iAfterHand != kAfterHandLeave || !IsHandStuck()) return;
    Table().m_iAfterHand = kAfterHandNothing;
    CallBackQuitGame();
}

// --- arrivals

bool A_GameView::TakeGameInfo(const TableGameInfo& info, Bytes message) {
    A_TableInfo& table = Table();
    table.m_iGameInfoByte = info.cParameter;
    table.m_iLeastPlayers = info.cLeastPlayers;
    table.m_iBaseStake = info.iBaseStake;
    table.m_iHandFee = info.iHandFee;
    table.m_iStartTime = info.iStartTime;
    table.m_iTurnTime = info.iTurnTime;
    table.m_fAutoPlayDelay = info.fAutoPlayDelay;
    table.m_llRoomLeastMoney = info.llRoomLeastMoney;
    table.m_llRoomAmount = info.llBuyIn;
    GetGameInfoOK(message);
    m_iReconnectPending = 0;
    return info.cNoSit || TakeKeptChoice();
}

void A_GameView::HandleGameInfoRes(Bytes message) {
    const auto info = ReadRecord<TableGameInfo>(message);
    if (!info) return;
    if (TakeGameInfo(*info, message) && !info->cNoSit) AskForSeat(TakeFollowedPlayer());
}

int A_GameView::TakeFollowedPlayer() { return std::max(std::exchange(LobbyEntry::m_iTrackUserID, 0), 0); }

void A_GameView::HandlePlayerInfo(Bytes message) {
    const auto info = ReadRecord<PlayerInfoNotice>(message);
    if (!info) return;
    A_TableInfo& table = Table();
    if (info->iUserID == GlobalInfoDef::Get().m_iUserID) {
        const bool hasSeat = info->cServerSeat != -1;
        m_bRecordIsOld = false;
        ForgetKeptRoom();
        GlobalInfoDef::Get().m_iTableNumExtra = info->cServerSeat;
        // A watcher sees the table from the seat that he has left, or else from the first one.
        const bool watches = !hasSeat && table.m_iTableState == kTableWatching;
        table.m_iMyServerSeat = watches ? std::max(table.m_iMyServerSeat, 0) : info->cServerSeat;
        if (!hasSeat) return SetAuthenPlayerInfo(message);
    }
    const int pos = table.AddPlayerNodeToTable(message);
    if (pos >= 0) AddPlayerToTable(pos);
    StartOrGetReady();
}

void A_GameView::StartOrGetReady() {
    A_TableInfo& table = Table();
    if (table.m_iTableState != kTableSeated || OnlyWatches()) return;
    if (table.m_iAutoReady) {
        const A_PlayerNode* me = Me();
        if (!me || me->cReady) return;
        table.m_iAutoReady = 0;
        return SendReadyReq();
    }
    if (CountPlayers(table) < table.m_iLeastPlayers) return;
    const int waiting = CountPlayers(
        table, [](const A_PlayerNode& player) { return !player.cReady && player.cWaitsForNextHand; });
    if (waiting == 0) {
        PlayGameStartTime(table.m_iStartTime);
    } else {
        SendReadyReq();
    }
}

void A_GameView::HandleSitDownRes(Bytes message) {
    const auto res = ReadRecord<TableSitRes>(message);
    if (!res) return;
    CloseWaitingBox();
    A_TableInfo& table = Table();
    table.m_iTableNumber = res->iTableNumber;
    if (res->cKind == 2) table.m_iTableState = kTableWatching;
    if (res->cKind == 1) table.m_iTableState = kTableSeatedAgain;
    if (res->cKind == 0) {
        table.m_iTableState = kTableSeated;
        table.m_iAutoReady = res->cAutoReady;
        if (!OnlyWatches() && (table.m_iStartTime <= 0 || table.m_iAutoReady >= 1)) SendReadyReq();
    }
    if (res->cResult == TableSitRes::kSeatedAt) {
        table.m_iMarkedClientPos = table.GetClientPosFormMyServerPos(res->cSeat);
        table.RemoveTablePlayer();
        PlayerSitDownOK(res->cResult);
    } else if (res->cResult == TableSitRes::kStoodUp) {
        PlayerStandUp();
        if (res->llMoneyBack >= 1) {
            table.m_llRoomAmount = res->llMoneyBack;
            ShowBackUpIntoMoneyTips(res->llMoneyBack);
        }
    } else if (res->cResult == TableSitRes::kSeated) {
        PlayerSitDownOK(res->cResult);
    }
    LeaveUnwantedSeat();
    ShowChatButton();
    ForgetChoice();
}

// It has only led him to a table that he wants to watch. A hand that he's in goes on.
void A_GameView::LeaveUnwantedSeat() {
    const int state = Table().m_iTableState;
    const bool mayStandUp = state == kTableSeated || state == kTableSeatedAgain;
    if (OnlyWatches() && mayStandUp) return SendLeave(kLeaveStandUp);
    m_seatWish = SeatWish::kNone;
}

void A_GameView::PlayerSitDownOK(int) {
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    StartNetTest(lobby.iNetTestTime, lobby.iNetTestCount);
    // The guide to exchanging awards, once for each player.
    if (VK_LogicLayer::m_UserInfo.iUserCountryType != 1) return;
    if (HasStoreAgent() && IsOn(GameSwitch::kStoreByCountry)) return;
    const std::string key = FormatText("show_jqyd_%d", GlobalInfoDef::Get().m_iUserID);
    if (UserDefault::getInstance()->getBoolForKey(key)) return;
    CallBackShowAwardChange();
    UserDefault::getInstance()->setBoolForKey(key, true);
}

void A_GameView::PlayerStandUp() {
    CloseWaitingBox();
    const bool isAwaited = OnlyWatches() && !Me();  // the seat that he doesn't want
    if (!isAwaited) m_seatWish = SeatWish::kNone;
    Table().m_iTableState = kTableWatching;
    if (Me()) RemovePlayer(kMyPos);  // a watcher may ask for it too
    PlayGameStartTime(0);
    ShowChatButton();
    ForgetChoice();
}

void A_GameView::HandleReadyNotice(Bytes message) {
    const auto notice = ReadRecord<TableReadyNotice>(message);
    if (!notice) return;
    A_TableInfo& table = Table();
    const int pos = table.GetClientTablePos(notice->cSeat);
    if (pos < 0) return;
    if (notice->cSeat == table.m_iMyServerSeat && table.m_iTableState != kTableWatching) {
        table.m_iTableState = kTableSeated;
        table.m_iAutoReady = 0;
    }
    table.SetPlayerReady(pos, true);
    PlayerReadyOK(pos);
    table.SetPlayerTuoGuan(pos, false);
    PlayerTuoGuan(pos, false);
}

void A_GameView::HandleGameTuoGaun(Bytes message) {
    const auto notice = ReadRecord<TableTuoGuan>(message);
    if (!notice) return;
    A_TableInfo& table = Table();
    const int pos = table.GetClientTablePos(notice->cSeat);
    // During a hand the player's own choice holds.
    if (pos < 0 || (notice->cSeat == table.m_iMyServerSeat && table.m_iTableState == kTableInHand)) return;
    table.SetPlayerTuoGuan(pos, notice->cOn);
    PlayerTuoGuan(pos, notice->cOn);
}

void A_GameView::HandleGameIntoMoneyRes(Bytes message) {
    const auto res = ReadRecord<TableBuyInRes>(message);
    if (!res) return;
    if (res->cResult != 0) {
        m_seatWish = SeatWish::kNone;
        return;
    }
    // Who has waited too long may have asked twice, and sit already.
    if (!std::exchange(m_bBuyInAsked, false) || Table().m_iTableState != kTableWatching) return;
    if (!IsWaitingBoxOpen()) ShowWaitingBox(kSecondsForSeat);  // until he sits
    const int pos = Table().GetClientPosFormMyServerPos(res->cSeat);
    if (pos < 0 || Table().GetPlayer(pos)) {
        SendSitNowTable();
    } else {
        SendSitReq(0, res->cSeat);
    }
}

// --- departures

void A_GameView::HandlePlayerLeaveTableNotice(Bytes message) {
    const auto notice = ReadRecord<TableLeaveNotice>(message);
    if (!notice) return;
    if (notice->iUserID == GlobalInfoDef::Get().m_iUserID) return HandleOwnLeave(notice->iReason);
    const int pos = Table().FindUserClientTablePos(notice->iUserID);
    if (pos >= 0) HandleOtherLeave(notice->iReason, pos);
}

void A_GameView::HandleOwnLeave(int reason) {
    switch (reason) {
        case kLeaveBackAgain: return MySelfAgainBack();
        case kLeaveChangeTable:
            if (Table().m_iAfterHand == kAfterHandLeave) {
                Table().m_iAfterHand = kAfterHandNothing;
                return CallBackQuitGame();
            }
            ClearSeats();
            return SendSitReq();
        case kLeaveRemoved: return ClearSeats();
        case kLeaveGame: return CallBackQuitGame();
        case kLeaveStandUp: return PlayerStandUp();
        default: return;
    }
}

void A_GameView::HandleOtherLeave(int reason, int clientPos) {
    switch (reason) {
        case kLeaveBackAgain:
            Table().SetPlayerDisconnect(clientPos, false);
            return OtherPlayerAgainBack(clientPos);
        case kLeaveDisconnected:
            Table().SetPlayerDisconnect(clientPos, true);
            return OtherPlayerDisconnect(clientPos);
        case kLeaveTable:
        case kLeaveChangeTable:
        case kLeaveRemoved:
        case kLeaveGame:
        case kLeaveStandUp: return RemovePlayer(clientPos);
        default: return;
    }
}

void A_GameView::RemovePlayer(int clientPos) {
    Table().SubPlayerNodeToTable(clientPos);
    SubPlayerToTable(clientPos);
}

void A_GameView::ClearSeats() {
    for (int pos = 0; pos < Table().GetTablePlayerMax(); ++pos) {
        if (Table().GetPlayer(pos)) SubPlayerToTable(pos);
    }
    Table().RemoveTablePlayer();
    OneGameResetGameInfo();
}

void A_GameView::SubPlayerToTable(int) {
    A_TableInfo& table = Table();
    if (table.m_iTableState == kTableSeated && CountPlayers(table) < table.m_iLeastPlayers)
        PlayGameStartTime(0);
    table.m_iAutoReady = 0;
}

void A_GameView::OtherPlayerAgainBack(int clientPos) {
    Table().SetPlayerTuoGuan(clientPos, false);
    PlayerTuoGuan(clientPos, false);
}

// --- the top bar

void A_GameView::PlayGameStartTime(int seconds) {
    A_GameTopLayer* top = A_GameTopLayer::sharedAGameTopLayer();
    if (top->isRunning()) top->SetGameStartTime(seconds);
}

void A_GameView::ShowChatButton() {
    A_GameTopLayer::sharedAGameTopLayer()->ShowChatBtn(Table().m_iTableState != kTableWatching);
}

}  // namespace ns_agame_qv_game
