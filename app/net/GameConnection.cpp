#include "app/net/GameConnection.h"

#include <arpa/inet.h>

#include "common/GlobalGameInfo.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "framework/GetTime.h"

namespace {

constexpr int kRouteSeconds = 3600;
constexpr int64_t kKeepAliveMilliseconds = 20000;

int Now() { return static_cast<int>(engine::Clock::bootSeconds()); }

}  // namespace

void GameProxyRoute::SwitchOn() {
    m_bUseProxy = true;
    m_iUseProxyTime = Now();
}

void GameProxyRoute::Check() {
    if (m_iUseProxyTime >= 1 && Now() - m_iUseProxyTime > kRouteSeconds) {
        m_bUseProxy = false;
        m_iUseProxyTime = 0;
    }
    if (!HasProxy()) m_bUseProxy = false;
}

std::optional<std::string> TakeWaitingKickOut(std::deque<std::string>& messages) {
    const auto found = std::ranges::find_if(messages, [](const std::string& message) {
        if (GameMessageType(AsBytes(message)) != kGameKickOut) return false;
        const auto notice = ReadRecord<CommonClientRes>(AsBytes(message));
        return notice && notice->sKind != kGameKeepConnection;
    });
    if (found == messages.end()) return std::nullopt;
    std::string notice = std::move(*found);
    messages.erase(found);
    return notice;
}

std::string AddressText(uint32_t address) {
    char text[INET_ADDRSTRLEN] = {};
    inet_ntop(AF_INET, &address, text, sizeof text);
    return text;
}

GameAddress AddressOf(const ClientServerInfo& server, bool useProxy) {
    if (useProxy && server.iProxyPort >= 1 && server.uiProxyAddress != 0)
        return {AddressText(server.uiProxyAddress), server.iProxyPort};
    return {AddressText(server.uiAddress), server.iPort};
}

bool ConnectSocket(TcpClientSock& socket, const GameAddress& address, const GameProxyRoute& route,
                   int proxySeconds) {
    socket.DisconnectServer(1, false);
    if (address.port < 1 || address.port > UINT16_MAX) return false;
    socket.ClearProxyInfo();
    if (route.m_bUseProxy && route.HasProxy())
        socket.IniProxyInfo(route.m_strProxyServer, static_cast<uint16_t>(route.m_iProxyPort));
    socket.ConnectServer(address.host, static_cast<uint16_t>(address.port), 5, proxySeconds);
    return socket.IsSocketConnectOK();
}

std::string GameMessage(uint16_t type, Bytes message) {
    std::string result;
    if (message.size() < sizeof(GameMsgHead)) return result;
    result = AsText(message);
    result[0] = 3;
    std::memcpy(result.data() + offsetof(GameMsgHead, usType), &type, sizeof type);
    return result;
}

int GameMessageType(Bytes message) {
    const auto head = ReadRecord<GameMsgHead>(message);
    return head ? head->usType : 0;
}

GameAuthenReq MakeAuthenReq() {
    GameAuthenReq request;
    request.cPlatformType = static_cast<uint8_t>(g_GlobalGameInfo.m_iPlatformType);
    request.cLanguageType = static_cast<uint8_t>(g_GlobalGameInfo.m_iLanguageType);
    request.iTimeDiff = g_GlobalGameInfo.m_iClientTimeDiff;
    return request;
}

std::optional<GameServerList> ReadServerList(Bytes message) {
    const auto res = ReadRecord<GameServerListRes>(message);
    if (!res) return std::nullopt;
    switch (res->iCount) {
        case -2: return GameServerList{kGameServerListRefused, {}};
        case -1: return GameServerList{kGameServerListFailed, {}};
        default: break;
    }
    if (res->iCount <= 0) return GameServerList{kGameNoServer, {}};

    ByteReader reader(message.subspan(sizeof(GameServerListRes)));
    if (static_cast<size_t>(res->iCount) > reader.Left() / sizeof(ClientServerInfo)) {
        engine::log("server list dropped: %d servers in %zu bytes", res->iCount, message.size());
        return std::nullopt;
    }
    // One that doesn't answer takes seconds, in which the game stands still.
    constexpr int kMostServers = 16;
    GameServerList list;
    for (int i = 0; i < std::min(res->iCount, kMostServers); ++i)
        list.servers.push_back(reader.Read<ClientServerInfo>());
    return list;
}

GameConnection::GameConnection(INetLogic* owner)
    : m_main(kMain, owner, kMostMessageBytes, kMostMessageBytes),
      m_all(kAll, owner, kMostMessageBytes, kMostMessageBytes) {}

bool GameConnection::Connect(Line line, const GameAddress& address, const GameProxyRoute& route) {
    return ConnectSocket(Socket(line), address, route, line == kMain ? 3 : 5);
}

void GameConnection::Close(bool report) {
    m_main.DisconnectServer(1, report);
    m_all.DisconnectServer(1, report);
}

int GameConnection::Send(Line line, Bytes message) {
    return IsConnected(line) && !message.empty() ? Socket(line).SendMsg(message) : -1;
}

bool KeepAliveTimer::IsDue() {
    const int64_t now = GetTime();
    if (!m_llLastTime) m_llLastTime = now;
    if (now - *m_llLastTime < kKeepAliveMilliseconds) return false;
    m_llLastTime = now;
    return true;
}
