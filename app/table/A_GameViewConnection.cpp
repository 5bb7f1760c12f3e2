// Trouble with the connection, notices of the server, and entering again.
#include "app/GameSceneBase.h"
#include "app/GameWindows.h"
#include "app/net/CoinRace.h"
#include "app/net/ConnectionNotice.h"
#include "app/net/QueueHold.h"
#include "app/table/A_GameView.h"
#include "common/LobbyTexts.h"
#include "common/ShareKind.h"
#include "common/messages/GameMsgBox.h"
#include "framework/GetTime.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace ns_agame_qv_game {

namespace {

// While another screen covers the game.
void ShowBoxOverRooms(const std::string& text, float seconds, const PZGameLayer::Job& answer = {}) {
    PZGameLayer* rooms = GameSceneBase::m_pRoomList.get();
    if (rooms) GameSceneBase::ShowMsgBox(0, text, kMsgTellCountdown, rooms, answer, answer, seconds);
}

void QuitToLogin(Ref*) {
    if (GameSceneBase::m_pGameScene) GameSceneBase::m_pGameScene->QuitGameView(GameSceneBase::kQuitToLogin);
}

}  // namespace

void A_GameView::CallBackKickOutServerNotice(int code, const CommonClientRes* notice) {
    if (code == 0 && notice) {
        ShowServerNotice(*notice);
    } else {
        ShowConnectionError(code);
    }
}

void A_GameView::ShowConnectionError(int code) {
    if (!isRunning()) return ShowBoxOverRooms(ConnectionErrorText(code), 5);
    const GlobalInfoDef& info = GlobalInfoDef::Get();
    // He may be back before his network, also after a loss.
    const bool isSecondLoss = m_iReconnectPending == 1 && !m_bHasReturned;
    const auto notice = ConnectionNotice::OfError(
        code, isSecondLoss, NoConnectionText(info, {info.m_szServerIP, info.m_iServerPort}));
    if (notice.action == ConnectionNotice::kIgnore) return;
    if (notice.action == ConnectionNotice::kReconnect) return CallBackNetDelayTime();
    if (notice.holdsMessages) m_lossHold = QueueHold::Take();
    ShowFinalNotice(notice, QuitJob(), true);
}

void A_GameView::ShowServerNotice(const CommonClientRes& kickOut) {
    const auto notice = ConnectionNotice::OfKickOut(kickOut.sKind, kickOut.szText.Text());
    const bool stays = notice.action == ConnectionNotice::kStay;
    const bool toLogin = notice.action == ConnectionNotice::kToLogin;
    m_bSentAway = !stays;
    if (!isRunning())
        return ShowBoxOverRooms(notice.text, stays ? 0 : 10, toLogin ? Job(QuitToLogin) : Job());
    if (stays) {
        m_iKickNoticeShown = 1;
        return ShowBox(notice.box, notice.text);
    }
    ShowFinalNotice(notice, toLogin ? Job([this](Ref*) { QuitGameToLogin(); }) : QuitJob(), false);
}

void A_GameView::ShowFinalNotice(const ConnectionNotice& notice, const Job& leave, bool isOfLoss) {
    m_finalNotice.Show(
        [this, notice, leave] { ShowBox(notice.box, notice.text, leave, leave, notice.seconds); }, isOfLoss);
}

// The box only tells: another message may take it.
void A_GameView::CallBackNetDelayTime() {
    m_iReconnectPending = 1;
    m_bHasReturned = false;
    ClosseAllConnect();
    const auto notice = ConnectionNotice::OfLoss();
    scheduleOnce([this](float) { AutoConnetGameServer(); }, notice.seconds, "reconnect");
    ShowBox(notice.box, notice.text, {}, {}, notice.seconds);
    if (GameSceneBase::m_iGameOrientation == GameSceneBase::kPortrait)
        GameMsgBox::shareMessageBox()->setScale(0.8f);
}

void A_GameView::AutoConnetGameServer() {
    if (!m_finalNotice.IsKept()) ReconnectSocket();
}

// The room's answer doesn't wait for a deal from before, and who watches goes on watching.
void A_GameView::ReconnectSocket() {
    if (IsMainSocketConnect()) return;
    const bool watches = Table().m_iTableState == kTableWatching;
    if (watches && m_seatWish == SeatWish::kNone) m_seatWish = SeatWish::kWatch;
    m_iLockMainMsgTime = 0;
    BreakOffDeal();
    IniMainSocketAuthen();
}

void A_GameView::LogInToPlay() {
    m_seatWish = SeatWish::kSeat;
    IniMainSocketAuthen();
}

void A_GameView::ForgetFinalLoss() {
    if (!m_finalNotice.ForgetLoss()) return;
    GameSceneBase::CloseMsgBox();
    m_lossHold.Release();
}

void A_GameView::ClosseAllConnect() {
    StopNetTest();
    CloseAllSocketConnect(false);
    DropWaitingMessages();
}

void A_GameView::CallBackAuthenResOK(int withoutRoomList) {
    m_finalNotice.Forget();
    m_bSentAway = false;
    GameSceneBase::CloseMsgBox();
    const A_TableInfo* table = A_TableInfo::sharedTableInfo();
    const int choice =
        table && table->m_iAfterHand != kAfterHandNothing ? table->m_iAfterHand : m_iKeptChoice;
    const bool wasSeated = table && (table->m_iMyServerSeat != -1 || table->m_iTableState != kTableSeated);
    if (withoutRoomList || wasSeated || IfResetAllGameInfo()) {
        QueueHold::DropAll();
        if (isRunning()) {
            ResetAllGameInfo();
            AddGameElement();
            m_iKeptChoice = choice;
            m_bRecordIsOld = true;
            m_bTicketsOld = m_bTicketsOld || wasSeated;
        }
    }
    PlayBKMusic();
    setTouchMode(TouchMode::OneByOne);
    setSwallowsTouches(false);
    setTouchEnabled(true);
}

void A_GameView::ResetAllGameInfo() {
    Table().Reset();
    removeChildByName("GameTopBull");
    removeChildByName("AniAward");
}

void A_GameView::HandleAgainLoginRes(Bytes message) {
    const auto res = ReadRecord<TableAgainLogin>(message);
    if (!res) return;
    m_iReconnectPending = 0;
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    StartNetTest(lobby.iNetTestTime, lobby.iNetTestCount);
    A_TableInfo& table = Table();
    table.m_iTableNumber = res->iTableNumber;
    if (res->cTableState >= kTableWatching && res->cTableState <= kTableInHand) {
        table.m_iTableState = res->cTableState;
    }
    if (res->iOffset >= static_cast<int>(sizeof(GameMsgHead)) && res->iOffset < std::ssize(message)) {
        PlayerAgainLoginRes(message.subspan(res->iOffset));
        PlayerAgainLoginRes2(message, res->iOffset);
    }
    ShowChatButton();
    if (!TakeKeptChoice()) return;
    LeaveUnwantedSeat();
    if (table.m_iTableState == kTableInHand && CoinRace::IsOpen()) SendCoinRankInfoReq();
}

void A_GameView::ForgetChoice() { Table().m_iAfterHand = m_iKeptChoice = kAfterHandNothing; }

// If the hand is over, he has a new place. That's all that he wanted if he has chosen another table.
bool A_GameView::TakeKeptChoice() {
    const int choice = std::exchange(m_iKeptChoice, kAfterHandNothing), state = Table().m_iTableState;
    if (choice == kAfterHandLeave && state != kTableInHand) {
        CallBackQuitGame();
        return false;
    }
    if (choice == kAfterHandStandUp && state == kTableSeated) m_seatWish = SeatWish::kWatch;
    if (choice != kAfterHandNothing && (state == kTableInHand || state == kTableSeatedAgain)) {
        Table().m_iAfterHand = choice;
        ShowGameEndAuto(choice);
    }
    return true;
}

// An open award, offer or shop, or a share, keeps the connection as it is.
void A_GameView::CallBackGameEnterBackGround() {
    m_bCloseInBackGround = m_iShareType != kShareForRelief && !getChildByName("AniAward") &&
                           !getChildByName("firstCharge") && !getChildByName("shop");
    GameViewBase::CallBackGameEnterBackGround();
}

void A_GameView::CallBackGameEnterForeGround() {
    m_llLastMove = GetTime();  // the room has still to tell what has happened meanwhile
    if (!m_bCloseInBackGround) return PlayBKMusic();
    m_bCloseInBackGround = false;
    m_bHasReturned = true;
    ForgetFinalLoss();  // he may have switched on another network
    GameViewBase::CallBackGameEnterForeGround();
    AutoConnetGameServer();
}

void A_GameView::HandleFDDissolveRoom(Bytes) {
    constexpr int kRoomIsOverText = 89;
    CloseAllSocketConnect(false);
    StopNetTest();
    ShowBox(kMsgAskCountdown, VK_QvGameTextFDRoom::g_szFDRoomGameText[kRoomIsOverText], {}, QuitJob(), 10);
}

void A_GameView::CallBackShowBullInfo(Bytes message) {
    if (ShowBulletin(this, m_GlobalInfo.m_iEnterGameID, 110, message)) CallBackSetCameraMask(1);
}

void A_GameView::CallBackShowIntoGameTips(const std::string& message) {
    ShowVipEntry(this, m_GlobalInfo.m_iEnterGameID, 500, AsBytes(message));
}

void A_GameView::CallBackHandleNetWorkTestNotice(Bytes message, bool isAnswer) {
    const auto test = ReadRecord<NetTestMsg>(message);
    if (test && isAnswer && isRunning()) ShowMyDelayTime(test->iDelay);
}

}  // namespace ns_agame_qv_game
