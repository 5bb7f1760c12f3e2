// Trouble with the connection, notices of the server, and entering again.
#include "app/GameSceneBase.h"
#include "app/GameWidgets.h"
#include "app/net/CoinRace.h"
#include "app/net/QueueHold.h"
#include "app/table/A_GameView.h"
#include "common/LobbyTexts.h"
#include "common/messages/GameMsgBox.h"
#include "framework/FormatText.h"
#include "framework/Windows.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace ns_agame_qv_game {

namespace {

std::string ErrorText(int code) {
    if (code == 1000) return FormatText("%s", g_szBaseText[16]);
    if (code == kGameMainLost || code == kGameAllLost) return FormatText("%s", g_szBaseText[17]);
    return FormatText("%s,Code[%d]", g_szBaseText[15], code);
}

std::string NoConnectionText() {
    const GlobalInfoDef& info = GlobalInfoDef::Get();
    if (info.m_bUseProxy && info.m_iProxyPort >= 1) {
        return FormatText("[%s:%d:%d]%s", info.m_strProxyServer, info.m_iProxyPort, info.m_iServerPort,
                          g_szBaseText[8]);
    }
    return FormatText("[%s:%d]%s", info.m_szServerIP, info.m_iServerPort, g_szBaseText[8]);
}

// While another screen covers the game.
void ShowBoxOverRooms(const std::string& text, float seconds, const PZGameLayer::Job& answer = {}) {
    PZGameLayer* rooms = GameSceneBase::m_pRoomList.get();
    if (rooms) GameSceneBase::ShowMsgBox(0, text, kMsgTellCountdown, rooms, answer, answer, seconds);
}

void QuitToLogin(Ref*) {
    if (GameSceneBase::m_pGameScene) GameSceneBase::m_pGameScene->QuitGameView(-1);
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
    if (!isRunning()) return ShowBoxOverRooms(ErrorText(code), 5);
    if (code == kGameAllLost) return;
    if (code == kGameNoConnection) return ShowBox(kMsgTell, NoConnectionText(), QuitJob(), QuitJob(), 5);
    if (code == kGameMainLost && !m_iReconnectPending) return CallBackNetDelayTime();
    // Nothing may change the table below the box; leaving ends the lock.
    ++m_iLockMainMsgCount;
    ShowBox(kMsgTellCountdown, ErrorText(code), QuitJob(), QuitJob(), 5);
}

void A_GameView::ShowServerNotice(const CommonClientRes& notice) {
    enum { kToLogin = 1, kStay = 2 };
    const std::string text = notice.szText.Text();
    if (!isRunning()) {
        return ShowBoxOverRooms(text, notice.sKind == kStay ? 0 : 10,
                                notice.sKind == kToLogin ? Job(QuitToLogin) : Job());
    }
    if (notice.sKind == kStay) {
        m_iKickNoticeShown = 1;
        return ShowBox(kMsgTellCountdown, text);
    }
    const Job leave = notice.sKind == kToLogin ? Job([this](Ref*) { QuitGameToLogin(); }) : QuitJob();
    ShowBox(kMsgTellCountdown, text, leave, leave, 15);
}

void A_GameView::CallBackNetDelayTime() {
    m_iReconnectPending = 1;
    ClosseAllConnect();
    const Job reconnect = [this](Ref*) { AutoConnetGameServer(); };
    ShowBox(kMsgStripCountdownBig, g_szBaseText[14], reconnect, reconnect, 3);
    if (GameSceneBase::m_iGameOrientation == 1) GameMsgBox::shareMessageBox()->setScale(0.8f);
}

void A_GameView::AutoConnetGameServer() { IniMainSocketAuthen(); }

void A_GameView::ReconnectSocket() {
    if (!IsMainSocketConnect()) IniMainSocketAuthen();
}

void A_GameView::ClosseAllConnect() {
    StopNetTest();
    CloseAllSocketConnect(false);
    DropWaitingMessages();
}

void A_GameView::CallBackAuthenResOK(int withoutRoomList) {
    GameSceneBase::CloseMsgBox();
    const A_TableInfo* table = A_TableInfo::sharedTableInfo();
    const bool wasSeated = table && (table->m_iMyServerSeat != -1 || table->m_iTableState != kTableSeated);
    if (withoutRoomList || wasSeated || IfResetAllGameInfo()) {
        QueueHold::DropAll();
        if (isRunning()) {
            ResetAllGameInfo();
            AddGameElement();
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
    if (table.m_iTableState == kTableInHand && CoinRace::IsOpen()) SendCoinRankInfoReq();
}

// An open award, offer or shop, or a share, keeps the connection as it is.
void A_GameView::CallBackGameEnterBackGround() {
    m_bCloseInBackGround = m_iShareType != 7 && !getChildByName("AniAward") &&
                           !getChildByName("firstCharge") && !getChildByName("shop");
    GameViewBase::CallBackGameEnterBackGround();
}

void A_GameView::CallBackGameEnterForeGround() {
    if (!m_bCloseInBackGround) return;
    m_bCloseInBackGround = false;
    GameViewBase::CallBackGameEnterForeGround();
    IniMainSocketAuthen();
}

void A_GameView::HandleFDDissolveRoom(Bytes) {
    CloseAllSocketConnect(false);
    StopNetTest();
    ShowBox(kMsgAskCountdown, VK_QvGameTextFDRoom::g_szFDRoomGameText[89], {}, QuitJob(), 10);
}

void A_GameView::CallBackShowBullInfo(Bytes message) {
    if (!isRunning() || !ReadRecord<CommBullMsg>(message)) return;
    const Vec2 middle = GameSceneBase::m_ptSceneMid;
    ShowNotice("GameTopBull", 110, {middle.x, middle.y * 2 + 16}, message);
    CallBackSetCameraMask(1);
}

void A_GameView::CallBackShowIntoGameTips(const std::string& message) {
    const auto player = ReadRecord<VipPlayerIntoGameNotice>(AsBytes(message));
    if (!player || getChildByName("pIntoGameTips")) return;
    if (!VK_LogicLayer::shareLogicLayer()->CheckCanShowVipIntoTips(player->iUserID, true)) return;
    ShowNotice("pIntoGameTips", 500, {}, AsBytes(message));
}

void A_GameView::ShowNotice(const std::string& name, int zOrder, const Vec2& position, Bytes message) {
    Node* bar = getChildByName(name);
    if (!bar) {
        bar = Windows::Open(name, {.id = GlobalInfoDef::Get().m_iEnterGameID, .host = this});
        if (!bar) return;
        bar->setName(name);
        bar->setPosition(position);
        addChild(bar, zOrder);
    }
    if (auto* notices = dynamic_cast<INoticeBar*>(bar)) notices->ShowNotice(message);
}

void A_GameView::CallBackHandleNetWorkTestNotice(Bytes message, bool isAnswer) {
    const auto test = ReadRecord<NetTestMsg>(message);
    if (test && isAnswer && isRunning()) ShowMyDelayTime(test->iDelay);
}

}  // namespace ns_agame_qv_game
