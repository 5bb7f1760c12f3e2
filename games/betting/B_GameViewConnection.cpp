// Being let in, trouble with the connection, and the application's time in the background.
#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "app/GameWindows.h"
#include "app/net/GameProtocol.h"
#include "common/BaseText.h"
#include "common/messages/GameMsgBox.h"
#include "framework/SoundManage.h"
#include "games/betting/B_GameView.h"
#include "lobby/logic/Shorthands.h"

namespace ns_bgame_qv_game {

namespace {

constexpr int kKickUntilRead = 3;  // a kind of kick-out
constexpr const char* kReconnectTimer = "reconnect";

void Silence() {
    SoundManage::shareSoundManage()->StopBackgroundMusic();
    SoundManage::shareSoundManage()->StopAllSound();
}

}  // namespace

void B_GameView::CallBackGameError(int kind, int code, const std::string& text) {
    if (kind == 1) return CallBackKickOutServerNotice(0, code, text);
    if (code == kGameMainLost || code == kGameAllLost) return CallBackKickOutServerNotice(code, code, text);
    // He may come back before his phone's network does.
    if (code == kGameNoConnection && m_bReturns) return CallBackNetDelayTime();
    ShowLoginError(code);
}

void B_GameView::CallBackAuthenResult(int result, int serverId, int lockServerId, int gameId) {
    if (result == 0 || result == -1) {
        CloseMsgBox();
        return m_pLogic->CallBackAuthenResOK(1);
    }
    m_bRoomHasSpoken = m_bRoomHasSpoken || result > kSitsElsewhere;
    if (result == kSitsElsewhere) {
        User().iGameID = gameId;
        User().iCenterServerID = serverId;
        User().iServerID = lockServerId;
    }
    ShowLoginError(result);
}

void B_GameView::ShowLoginError(int code) {
    std::string text = m_pLogic->LoginErrorText(code).value_or(FormatText("error code:[%d]", code));
    if (code == kTooPoorForRooms) {
        if (m_pMoreGame) m_pMoreGame.get()->m_iBackType = B_MoreGameInterface::kBackToShop;
        text = g_szBaseText[kLineTooPoorToPlay];
    }
    m_finalNotice.Show([this, text] { ShowMsgBoxQuitGame(text, kMsgTell); }, code == kGameNoConnection);
}

void B_GameView::CallBackAuthenResOK(int state) {
    m_finalNotice.Forget();
    GameSceneBase::CloseMsgBox();
    if (state == 1 && isRunning()) {
        ResetAllGameInfo();
        AddGameElement();
    }
    PlayBKMusic();
}

void B_GameView::CallBackKickOutServerNotice(int code, int type, const std::string& text) {
    const auto notice = code == 0 ? ConnectionNotice::OfKickOut(type, text)
                                  : ConnectionNotice::OfError(code, m_iNetLost == 1,
                                                              m_pLogic->LoginErrorText(code).value_or(""));
    if (notice.action == ConnectionNotice::kIgnore) return;
    if (notice.action == ConnectionNotice::kReconnect) return CallBackNetDelayTime();
    if (notice.action == ConnectionNotice::kStay) return ShowTimedBox(notice.text, {}, {}, 0);

    // Its probes would find the connection lost, and bring the player back.
    StopNetTest();
    LoseRoom();
    if (notice.holdsMessages) ++m_pLogic->m_iLockMsgCount;
    const bool waits = code == 0 && type == kKickUntilRead;
    const Job leave = notice.action == ConnectionNotice::kToLogin
                          ? Job([this](Ref* box) { QuitGameToLogin(box); })
                          : QuitJob();
    m_finalNotice.Show(
        [=, this] { ShowTimedBox(notice.text, leave, waits ? Job() : leave, waits ? 0 : notice.seconds); },
        code != 0);
}

// What needs no answer goes by itself in any case.
void B_GameView::ShowTimedBox(const std::string& text, const Job& confirm, const Job& cancel, float seconds) {
    constexpr float kReadSeconds = 3;
    GameSceneBase::ShowMsgBox(0, text, kMsgTellCountdown, this, confirm, cancel,
                              confirm ? seconds : kReadSeconds);
}

void B_GameView::ShowMsgBoxQuitGame(const std::string& text, int) { Say(this, text, QuitJob()); }

void B_GameView::CloseMsgBox() { GameSceneBase::CloseMsgBox(); }

bool B_GameView::HasMsgBox() const { return GameMsgBox::shareMessageBox()->isRunning(); }

// --- the test of the network

void B_GameView::WatchConnection() {
    m_iNetLost = 0;
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    StartNetTest(static_cast<float>(lobby.iNetTestTime), lobby.iNetTestCount);
}

void B_GameView::HandleTestNetNotice(Bytes message) {
    const auto test = ReadRecord<NetTestMsg>(message, offsetof(NetTestMsg, szUnused));
    if (!test || test->cPhase != NetTestMsg::kProbe) return;
    const NetTestMsg answer = m_netTest.AnswerEcho();
    if (isRunning()) ShowMyDelayTime(answer.iDelay);
}

// The box only tells: another message may take it.
void B_GameView::CallBackNetDelayTime() {
    m_iNetLost = 1;
    StopNetTest();
    DropConnections();
    LoseRoom();
    const auto notice = ConnectionNotice::OfLoss();
    scheduleOnce([this](float) { AutoConnetGameServer(this); }, notice.seconds, kReconnectTimer);
    GameSceneBase::ShowMsgBox(0, notice.text, notice.box, this, {}, {}, notice.seconds);
}

void B_GameView::AutoConnetGameServer(Ref*) {
    if (!m_finalNotice.IsKept() && !m_pLogic->IsMainSocketConnect()) m_pLogic->IniMainSocketAuthen(true);
}

void B_GameView::LoseRoom() {
    NoteOpenBet();
    SharedRoom().SetState(kPhaseNone);  // nothing can be bet there
    LetPlayerGo();
}

void B_GameView::DropConnections() {
    NoteOpenBet();
    m_pLogic->CloseAllSocketConnect(false);
    m_pLogic->ClearDataBeforeEnter();
}

// --- the background

void B_GameView::CallBackEnterBackGround() {
    log("B_GameView::CallBackEnterBackGround");
    m_bReconnect = !IsShopOrOfferOpen(*this);
    m_bReconnect ? CallBackGameEnterBackGround() : Silence();
}

void B_GameView::CallBackEnterForeGround() {
    log("B_GameView::CallBackEnterForeGround");
    PlayBKMusic();
    CallBackGameEnterForeGround();
}

void B_GameView::CallBackGameEnterBackGround() {
    DropConnections();
    Silence();
}

void B_GameView::CallBackGameEnterForeGround() {
    if (!std::exchange(m_bReconnect, false)) return;
    m_pLogic->m_iLockMsgCount = 0;
    m_bReturns = true;
    m_iNetLost = 0;                                 // what was lost before he left no longer counts
    if (m_finalNotice.ForgetLoss()) CloseMsgBox();  // he may have switched on another network
    AutoConnetGameServer(this);
    m_bReturns = false;
}

}  // namespace ns_bgame_qv_game
