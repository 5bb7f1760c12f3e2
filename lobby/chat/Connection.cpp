// The way to the chat's server, and what keeps it open.
#include "app/GameSceneBase.h"
#include "app/net/GameLogicLayer.h"
#include "framework/GetTime.h"
#include "lobby/chat/ChatProtocol.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/logic/Shorthands.h"

bool Lobby_ChatManage::GetEnterServerInfo() {
    constexpr int kChatGame = 999;
    if (m_bAsyncMainSocketAuthen) return true;
    log("Lobby_ChatManage GetEnterServerInfo");
    const HttpServerInfo found = GameLogicLayer::shareGameLogicLayer()->FindCanPlayServerInfo(kChatGame, 0);
    if (found.iGameID < 1) return false;
    Logic().GetProxyInfo(m_Route.m_strProxyServer, m_Route.m_iProxyPort);
    m_CurServerInfo = found.server;
    return true;
}

void Lobby_ChatManage::IniMainSocketAuthen(bool async) {
    m_bConnectionIsWanted = true;
    if (m_bAsyncMainSocketAuthen || !GetEnterServerInfo()) return;
    m_MainSocket.DisconnectServer(1, false);  // here, since the socket may be handing over a message
    if (!async) {
        ConnectMainSocket();
        return EndConnecting();
    }
    m_bThreadIsDone = false;
    m_connecting.emplace();
    m_bAsyncMainSocketAuthen = Start() == 0;
    if (!m_bAsyncMainSocketAuthen) m_connecting.reset();
}

void Lobby_ChatManage::ConnectIfDown() {
    if (!IsMainSocketConnect()) IniMainSocketAuthen(true);
}

void Lobby_ChatManage::Run() {
    ConnectMainSocket();
    m_bThreadIsDone = true;
    m_connecting.reset();
}

// The servers of the list in turn, then the last one once more through the proxy.
void Lobby_ChatManage::ConnectMainSocket() {
    constexpr int kProxySeconds = 3;
    for (;;) {
        m_Route.Check();
        if (!m_vcServerInfo.empty()) {
            m_CurServerInfo = m_vcServerInfo.front();
            m_vcServerInfo.erase(m_vcServerInfo.begin());
        }
        const GameAddress address = AddressOf(m_CurServerInfo, m_Route.m_bUseProxy);
        log("Connect room socket. IP:%s Port:%d", address.host.c_str(), address.port);
        if (ConnectSocket(m_MainSocket, address, m_Route, kProxySeconds)) return m_vcServerInfo.clear();
        if (!m_vcServerInfo.empty()) continue;
        if (m_Route.m_bUseProxy || !m_Route.HasProxy()) return;
        log("IP:%s Port:%d,Connect fail, use proxy reconnect!!", address.host.c_str(), address.port);
        m_Route.SwitchOn();
    }
}

// On the main thread, so that it's the player of this moment who is let in.
void Lobby_ChatManage::EndConnecting() {
    if (!m_MainSocket.IsSocketConnectOK()) {
        if (GameSceneBase* scene = GameSceneBase::m_pGameScene)
            scene->CallBackProxyNotConnectIP(m_Route.m_strProxyServer);
        m_Route.m_bUseProxy = false;  // neither way works, so the next try begins with the direct one
    } else if (m_bConnectionIsWanted) {
        SendAuthenReq();
    } else {
        m_MainSocket.DisconnectServer(1, false);
    }
}

void Lobby_ChatManage::SendAuthenReq() {
    m_bAwaitsFriends = false;
    const GameAddress address = AddressOf(m_CurServerInfo, m_Route.m_bUseProxy);
    log("send authen  IP:%s Port:%d ", address.host.c_str(), address.port);
    GameAuthenReq request = MakeAuthenReq();
    request.iUserID = VK_LogicLayer::GetUserIDByEncry();
    request.szToken.Set(User().szUserToken);
    request.szVersion.Set("V1.01");
    request.cVipType = static_cast<uint8_t>(User().iVipType);
    SendMsgToMainSocket(kGameAuthenReq, RecordBytes(request));
}

void Lobby_ChatManage::CloseAllSocketConnect(bool report) {
    m_bConnectionIsWanted = false;
    if (IsMainSocketConnect()) m_MainSocket.DisconnectServer(1, report);
}

void Lobby_ChatManage::ReadMsgUpdate() {
    if (m_bAsyncMainSocketAuthen && m_bThreadIsDone) {
        Stop();
        m_bAsyncMainSocketAuthen = false;
        EndConnecting();
    }
    if (IsMainSocketConnect()) m_MainSocket.ReadSocketNodeData();
    if (!m_keepAlive.IsDue()) return;
    if (m_bConnectionIsWanted) ConnectIfDown();
    SendMsgToMainSocket(kGameKeepAlive, RecordBytes(GameMsgHead{}));
    SendTestNetReq();
}

int Lobby_ChatManage::SendMsgToMainSocket(uint16_t type, Bytes message) {
    return IsMainSocketConnect() ? m_MainSocket.SendMsg(AsBytes(GameMessage(type, message))) : 0;
}

// An installation tests the network twenty times in its life.
void Lobby_ChatManage::SendTestNetReq() {
    constexpr int kMostTests = 20;
    constexpr const char* kKey = "key_chat_net_test_num";
    UserDefault* stored = UserDefault::getInstance();
    const int tests = stored->getIntegerForKey(kKey);
    if (!IsMainSocketConnect() || g_GlobalGameInfo.m_iCountryID < 1 || tests >= kMostTests) return;
    SendMsgToMainSocket(kGameNetTest, RecordBytes(NetTestMsg{}));
    m_llNetTestTime = GetTime();
    stored->setIntegerForKey(kKey, tests + 1);
    stored->flush();
}

bool Lobby_ChatManage::CallbackTCPReadData(int sockId, Bytes message) {
    if (message.size() > kLongestChatMessage) return false;
    if (sockId == 0) HandleMainSocketNetMsg(message);
    return true;
}

// The server sends the player on. A count from -2 to 0 says that there is no other; below that it's the usual
// one again.
void Lobby_ChatManage::HandleGetCServerListMsg(Bytes message) {
    constexpr int kLastRefusal = -2;
    const auto list = ReadServerList(message);
    if (!list || m_bAsyncMainSocketAuthen) return;
    CloseAllSocketConnect(false);
    m_vcServerInfo = list->servers;
    const int count = ReadRecord<GameServerListRes>(message)->iCount;
    if (count > 0 || count < kLastRefusal) IniMainSocketAuthen(true);
}

void Lobby_ChatManage::HandleAuthenRes(Bytes message) {
    const auto res = ReadRecord<GameAuthenRes>(message, offsetof(GameAuthenRes, szUnused));
    if (!res || res->cResult < 1) return;
    log("the chat refuses the player: %d", res->cResult);
    CloseAllSocketConnect(false);
}

void Lobby_ChatManage::HandleKickOutServer(Bytes message) {
    constexpr int kConnectionStays = 2;
    const auto res = ReadRecord<CommonClientRes>(message, offsetof(CommonClientRes, sUrgent));
    if (res && res->sKind != kConnectionStays) CloseAllSocketConnect(false);
}

void Lobby_ChatManage::HandleTestNetNotice(Bytes message) {
    const auto test = ReadRecord<NetTestMsg>(message, offsetof(NetTestMsg, szUnused));
    if (!test || test->cPhase != NetTestMsg::kProbe || !m_llNetTestTime) return;
    log("the chat answers after %lld ms", static_cast<long long>(GetTime() - *m_llNetTestTime));
}
