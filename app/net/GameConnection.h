// What every connection to a game server has in common, whoever owns it.
#pragma once

#include <deque>
#include <optional>
#include <string>
#include <vector>

#include "app/net/GameProtocol.h"
#include "framework/net/TcpClientSock.h"

// Why there is no game, as players and support know it.
enum GameConnectionError {
    kGameNoConnection = 125,  // on no address, neither directly nor through the proxy
    kGameServerListFailed = 126,
    kGameNoServer = 128,
    kGameServerListRefused = 129,
    kGameNoAllConnection = 225,
    kGameMainLost = 1001,
    kGameAllLost = 1002,
};

// The kind of a kick-out that only tells something.
inline constexpr int kGameKeepConnection = 2;
// Takes the first kick-out that ends the connection out of the messages that wait.
std::optional<std::string> TakeWaitingKickOut(std::deque<std::string>& messages);

struct GameAddress {
    std::string host;
    int port = 0;
};
// "127.0.0.1" of an address in network order.
std::string AddressText(uint32_t address);
// With the proxy route on, the server's address for it, if it has one.
GameAddress AddressOf(const ClientServerInfo& server, bool useProxy);
// Ends what the socket had, unreported. Blocks for up to five seconds, or so many for the proxy.
bool ConnectSocket(TcpClientSock& socket, const GameAddress& address, const GameProxyRoute& route,
                   int proxySeconds);

// The message with its head filled in; empty if it's shorter than a head.
std::string GameMessage(uint16_t type, Bytes message);
// 0 if it's shorter than a head.
int GameMessageType(Bytes message);
// With what the device and the build tell; the player is left to the caller.
GameAuthenReq MakeAuthenReq();

struct GameServerList {
    int error = 0;  // a GameConnectionError if there are no servers
    std::vector<ClientServerInfo> servers;
};
// Nothing if the message has fewer servers than it says.
std::optional<GameServerList> ReadServerList(Bytes message);

// A server that hears nothing for long takes the client for gone.
class KeepAliveTimer {
public:
    // True every 20 seconds; to be asked every frame.
    bool IsDue();

private:
    std::optional<int64_t> m_llLastTime;
};

// Two sockets to one server: the main one for the game, and one on the next port for notices to everybody.
// The owner polls them, and hears of both with the line as the socket's id.
class GameConnection {
public:
    enum Line { kMain, kAll };
    static constexpr size_t kMostMessageBytes = 4096;

    explicit GameConnection(INetLogic* owner);

    // Ends what there was on the line, unreported. Blocks for up to five seconds.
    bool Connect(Line line, const GameAddress& address, const GameProxyRoute& route);
    bool IsConnected(Line line) const { return Socket(line).IsSocketConnectOK(); }
    // The owner hears reason 1 if `report` is set.
    void Close(bool report);
    void Read(Line line) { Socket(line).ReadSocketNodeData(); }
    // See TcpClientSock::SendMsg.
    int Send(Line line, Bytes message);
    bool IsKeepAliveDue() { return m_keepAlive.IsDue(); }

private:
    const TcpClientSock& Socket(Line line) const { return line == kMain ? m_main : m_all; }
    TcpClientSock& Socket(Line line) { return line == kMain ? m_main : m_all; }

    TcpClientSock m_main, m_all;
    KeepAliveTimer m_keepAlive;
};
