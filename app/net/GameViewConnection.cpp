// How a game view connects, and what it does with messages.
#include "app/GameSceneBase.h"
#include "app/net/BBaseGameManage.h"
#include "app/net/GameViewBase.h"
#include "app/net/RoomListLayer.h"
#include "framework/FormatText.h"

namespace {

constexpr const char* kCloseTimer = "close_connections";

}  // namespace

void GameViewBase::IniMainSocketAuthen() {
    unschedule(kCloseTimer);
    m_bKickedOut = m_bAdmitted = false;
    const GameAddress address{m_GlobalInfo.m_szServerIP, m_GlobalInfo.m_iServerPort};
    const bool usedProxy = m_GlobalInfo.m_bUseProxy;
    if (m_GlobalInfo.m_iGameType != 1 && !ConnectMain()) {
        ReportError(kGameNoConnection);
        if (GameSceneBase* scene = GameSceneBase::m_pGameScene)
            scene->CallBackProxyNotConnectIP(m_GlobalInfo.m_strProxyServer);
        // Neither way works, so this says nothing against the direct one.
        m_GlobalInfo.m_bUseProxy = usedProxy;
        m_GlobalInfo.m_szServerIP = address.host;
        m_GlobalInfo.m_iServerPort = address.port;
        return DebugMessageBox("connect main port error");
    }
    m_uServerIndex = 0;
    m_uReceivedBytes = 0;
    m_fSilentSeconds = 0;
    SendAuthenReq(GameConnection::kMain);
}

// Tries the servers of the list one by one, then all of them through the proxy.
bool GameViewBase::ConnectMain() {
    GlobalInfoDef& info = m_GlobalInfo;
    for (;;) {
        m_vcNetMsg.clear();
        m_connection.Close(false);
        info.Check();
        ChooseServer();
        log("Connect room socket. IP:%s Port:%d", info.m_szServerIP.c_str(), info.m_iServerPort);
        if (m_connection.Connect(GameConnection::kMain, {info.m_szServerIP, info.m_iServerPort}, info))
            return true;
        if (m_uServerIndex + 1 < m_vcServerList.size()) {
            ++m_uServerIndex;
            continue;
        }
        m_uServerIndex = 0;
        if (info.m_bUseProxy || !info.HasProxy()) return false;
        log("Connect fail, use proxy reconnect!!");
        info.SwitchOn();
    }
}

void GameViewBase::ChooseServer() {
    GlobalInfoDef& info = m_GlobalInfo;
    if (m_uServerIndex < m_vcServerList.size()) {
        const GameAddress address = AddressOf(m_vcServerList[m_uServerIndex], info.m_bUseProxy);
        info.m_szServerIP = address.host;
        info.m_iServerPort = address.port;
    } else if (info.m_bUseProxy && info.m_iServerPort2 != 0) {
        info.m_szServerIP = info.m_szServerIP2;
        info.m_iServerPort = info.m_iServerPort2;
    }
}

void GameViewBase::SetServer(const ClientServerInfo& server) {
    m_vcServerList = {server};
    m_uServerIndex = 0;
}

void GameViewBase::ConnectProxy() {
    m_GlobalInfo.SwitchOn();
    m_uServerIndex = 0;
    CloseAllSocketConnect(false);
    IniMainSocketAuthen();
    if (!IsMainSocketConnect()) m_GlobalInfo.m_bUseProxy = false;
}

void GameViewBase::CloseAllSocketConnect(bool report) {
    unschedule(kCloseTimer);
    m_connection.Close(report);
}

int GameViewBase::SendMsgToMainSocket(Bytes message, uint16_t type) {
    return m_connection.Send(GameConnection::kMain, AsBytes(GameMessage(type, message)));
}

int GameViewBase::SendMsgToAllSocket(Bytes message, uint16_t type) {
    return m_connection.Send(GameConnection::kAll, AsBytes(GameMessage(type, message)));
}

void GameViewBase::SendAuthenReq(int line) {
    GameAuthenReq request = MakeAuthenReq();
    request.iUserID = m_GlobalInfo.m_iUserID;
    request.iLockServerID = m_GlobalInfo.m_iLockServerID;
    request.szToken = std::string_view(m_GlobalInfo.m_szUserToken);
    request.szVersion = std::string_view(m_GlobalInfo.m_szVersion);
    request.cGameVer = m_cNowGameVer;
    request.cVipType = static_cast<uint8_t>(m_GlobalInfo.m_iVipType);
    request.cLoginType = m_cLoginType == 255 ? 1 : m_cLoginType;
    log("GameViewBase::SendAuthenReq :msg.iTimeDiff = %d", request.iTimeDiff);
    if (line == GameConnection::kMain) SendMsgToMainSocket(RecordBytes(request), kGameAuthenReq);
    if (line == GameConnection::kAll) SendMsgToAllSocket(RecordBytes(request), kGameAuthenReq);
}

// A room that all players come back to at once may need longer.
bool GameViewBase::IsLongTimsNoRecv(float seconds) {
    constexpr int kMostDoublings = 4;
    const int limit = GameSceneBase::m_iConnectWaitTime << std::min(m_iSilentTries, kMostDoublings);
    if (limit <= 0 || m_GlobalInfo.m_bUseProxy || m_uReceivedBytes > 0) return false;
    m_fSilentSeconds += seconds;
    return m_fSilentSeconds > static_cast<float>(limit);
}

bool GameViewBase::IsNeedConProcy() const {
    return GameSceneBase::m_iConnectWaitTime > 0 && !m_GlobalInfo.m_bUseProxy && m_GlobalInfo.HasProxy() &&
           m_uReceivedBytes == 0;
}

void GameViewBase::ReportError(int code) {
    isRunning() ? CallBackKickOutServerNotice(code, nullptr) : AuthenResultOtherError(code);
}

void GameViewBase::AuthenResultOtherError(int code) {
    RoomListLayer::shareRoomListLayer()->GameViewAuthenResult(code, 0, 0, 0);
}

void GameViewBase::CallbackDelSocketNode(int sockId, int reason) {
    // The server may hang up right after its notice, which the player is reading.
    if (reason != 0 || m_bKickedOut) return;
    if (const auto notice = TakeWaitingKickOut(m_vcNetMsg)) return HandleKickOutServer(AsBytes(*notice));
    if (sockId == GameConnection::kMain && IsNeedConProcy()) return ConnectProxy();
    CallBackKickOutServerNotice(sockId == GameConnection::kMain ? kGameMainLost : kGameAllLost, nullptr);
}

bool GameViewBase::CallbackTCPReadData(int sockId, Bytes message) {
    if (message.size() > GameConnection::kMostMessageBytes) return false;
    if (GameMessageType(message) == 0) return true;
    if (sockId == GameConnection::kAll) {
        HandleAllSocketNetMsg(message);
        return true;
    }
    m_uReceivedBytes += message.size();
    m_iSilentTries = 0;
    if (!FirstHandleMainSocketNetMsg(message)) m_vcNetMsg.emplace_back(AsText(message));
    return true;
}

void GameViewBase::HandleAllSocketNetMsg(Bytes message) {
    if (GameMessageType(message) != kGameBulletin) return CallBackHandleAllSocketNetMsg(message);
    if (!m_GlobalInfo.m_bIOSReviewControl) CallBackShowBullInfo(message);
}

bool GameViewBase::FirstHandleMainSocketNetMsg(Bytes message) {
    switch (GameMessageType(message)) {
        case kGameNetTest: HandleTestNetNotice(message); return true;
        case kGameKickOut: {
            const auto notice = ReadRecord<CommonClientRes>(message);
            if (notice && notice->sUrgent != 1) return false;
            HandleKickOutServer(message);
            return true;
        }
        default: return CallBackFirstHandleMainSocketNetMsg(message);
    }
}

void GameViewBase::HandleMainSocketNetMsg(Bytes message) {
    switch (GameMessageType(message)) {
        case kGameKickOut: return HandleKickOutServer(message);
        case kGameServerList: return HandleGetCServerLIstMsg(message);
        case kGameAuthenRes: return HandleAuthenRes(message);
        case kGameActiveMoney: return CallBackHandleActiveMoney(message);
        case kGameTaskInfo: return CallBackHandleActGameBaseTaskInfo(message);
        case kGameTaskTips: return CallBackHandleActGameBaseTaskTips(message);
        case kGameGift: return CallBackHandleActGameGetLiBao(message);
        case kGamePropInfo: return CallBackHandleUserPropInfoRes(message);
        default: return CallBackHandleMainSocketNetMsg(message);
    }
}

void GameViewBase::HandleKickOutServer(Bytes message) {
    const auto notice = ReadRecord<CommonClientRes>(message);
    if (!notice) return;
    if (notice->sKind != kGameKeepConnection) {
        m_bKickedOut = true;
        ForgetKeptRoom();
        StopNetTest();
        if (isRunning()) {
            scheduleOnce([this](float) { CloseAllSocketConnect(false); }, 0.1f, kCloseTimer);
        } else {
            CloseAllSocketConnect(false);
        }
    }
    CallBackKickOutServerNotice(0, &*notice);
}

void GameViewBase::HandleGetCServerLIstMsg(Bytes message) {
    auto list = ReadServerList(message);
    if (!list) return;
    m_vcServerList = std::move(list->servers);
    m_uServerIndex = 0;
    list->error == 0 ? IniMainSocketAuthen() : AuthenResultOtherError(list->error);
}

void GameViewBase::HandleAuthenRes(Bytes message) {
    const auto res = ReadRecord<GameAuthenRes>(message);
    if (!res || m_bKickedOut) return;
    GlobalInfoDef& info = m_GlobalInfo;
    const bool fromRoomList = info.m_iGameType == 0;
    const bool withoutRoomList = res->cResult == -1;
    if (res->cResult != 0 && !withoutRoomList) {
        if (fromRoomList) LeaveRefusedGame(*res);
        if (res->cResult > kSitsElsewhere) ForgetKeptRoom();
        return DebugMessageBox(FormatText("Authen err: %d", res->cResult));
    }
    if (fromRoomList && (!withoutRoomList || !isRunning())) {
        const GameAuthenRes& room = withoutRoomList ? GameAuthenRes{} : *res;
        RoomListLayer::shareRoomListLayer()->GameViewAuthenResult(0, room.iServerID, room.iLockServerID,
                                                                  room.iGameID);
    }
    info.m_iServerTime = res->iServerTime;
    info.m_bAuthenOK = m_bAdmitted = true;
    info.m_iServerID = res->iServerID;
    if (fromRoomList) {
        info.m_iUserID = res->iUserID;
        ConnectAll();
    }
    CallBackAuthenResOK(withoutRoomList);
    UserDefault::getInstance()->setBoolForKey("IS_FROM_LOGIN", false);
    UserDefault::getInstance()->flush();
}

void GameViewBase::ForgetKeptRoom() {
    const int game = m_GlobalInfo.m_iEnterGameID;
    while (const int server = BBaseGameManage::KeptRoom(game)) BBaseGameManage::NoteRoom(game, server, false);
}

void GameViewBase::LeaveRefusedGame(const GameAuthenRes& res) {
    if (isRunning()) QuitGame();
    CloseAllSocketConnect(false);
    RoomListLayer::shareRoomListLayer()->GameViewAuthenResult(res.cResult, res.iServerID, res.iLockServerID,
                                                              res.iGameID);
}

// The game goes on without notices to everybody if that fails.
void GameViewBase::ConnectAll() {
    if (m_connection.IsConnected(GameConnection::kAll)) return;
    const GlobalInfoDef& info = m_GlobalInfo;
    if (m_connection.Connect(GameConnection::kAll, {info.m_szServerIP, info.m_iServerPort + 1}, info)) {
        SendAuthenReq(GameConnection::kAll);
    } else {
        DebugMessageBox("connect all port error");
    }
}

void GameViewBase::HandleTestNetNotice(Bytes message) {
    const auto test = ReadRecord<NetTestMsg>(message);
    if (!test) return;
    if (test->cPhase == NetTestMsg::kNotice) return CallBackHandleNetWorkTestNotice(message, false);
    if (test->cPhase == NetTestMsg::kProbe)
        CallBackHandleNetWorkTestNotice(RecordBytes(m_netTest.AnswerEcho()), true);
}
