/*
 * Carries messages as length-prefixed frames over one TCP connection, directly or through a proxy
 * tunnel. Sending appends a frame to an output buffer and pushes out what the system takes; the
 * owner's regular poll sends the rest, reads new bytes and cuts them into messages for the
 * callback. While a proxy is still answering, the poll drives that handshake instead and the
 * output waits. The state of a connection sits in one shared object, which a function keeps alive
 * across callbacks, because the owner may reconnect or delete the client there.
 */
#include "framework/net/TcpClientSock.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"

namespace {

// A frame: the marker, a zero, the length of the whole frame (big-endian), the message.
constexpr uint8_t kMarker = 3;
constexpr size_t kHeadSize = 4;
constexpr size_t kLongestFrame = 0xFFFF;
constexpr int kLeastSize = 1024;  // what comes with a proxy's answer fits in twice of it

constexpr double kTunnelSeconds = 11;
constexpr double kFrameSendSeconds = 10;
constexpr double kAnswerSeconds = 7;

}  // namespace

// The sizes are raised while they are still `int`, so a negative one becomes 1,024 and not a huge
// `size_t`.
TcpClientSock::TcpClientSock(int sockIndex, INetLogic* owner, int readSize, int writeSize)
    : m_iSockIndex(sockIndex),
      m_pOwner(owner),
      m_readSize(std::max(readSize, kLeastSize)),
      m_writeSize(std::max(writeSize, kLeastSize)) {}

TcpClientSock::~TcpClientSock() { DisconnectServer(0, false); }

void TcpClientSock::IniProxyInfo(const std::string& host, uint16_t port, __ProxyType__ type,
                                 const std::string& user, const std::string& password) {
    m_proxy = {host, port, type, user, password};
}

int TcpClientSock::ConnectServer(const std::string& host, uint16_t port, int directTimeout,
                                 int proxyTimeout) {
    const bool useProxy = m_proxy.port != 0;
    // With a proxy only the proxy's own name is resolved here; the target's host goes to it as
    // text.
    const auto addresses = useProxy ? ResolveHost(m_proxy.host, m_proxy.port) : ResolveHost(host, port);
    Socket socket = Socket::Connect(addresses, useProxy ? proxyTimeout : directTimeout);
    if (!socket.IsOpen()) return -1;

    // The old connection goes only now, so a failed attempt leaves it working.
    DisconnectServer(0, false);
    const int descriptor = socket.Descriptor();
    m_pConnection = std::make_shared<Connection>();
    m_pConnection->socket = std::move(socket);
    m_pConnection->input.resize(2 * m_readSize);
    if (useProxy) StartTunnel(host, port);
    return descriptor;
}

void TcpClientSock::StartTunnel(const std::string& host, uint16_t port) {
    Connection& connection = *m_pConnection;
    connection.tunnelOpen = false;
    connection.proxyLimit = engine::Clock::steadySeconds() + kTunnelSeconds;
    connection.proxy.Initialize(m_proxy.type, host, port, m_proxy.user, m_proxy.password);
    connection.proxy.MakePacket();
    connection.socket.Send(connection.proxy.GetPacketBuff());
}

void TcpClientSock::DisconnectServer(int reason, bool notify) {
    if (!IsSocketConnectOK()) return;
    m_pConnection->socket.Close();
    // The pointer is cleared before the callback, so the owner may connect again inside it, and no
    // member is touched afterwards.
    m_pConnection.reset();
    if (notify && m_pOwner) m_pOwner->CallbackDelSocketNode(m_iSockIndex, reason);
}

// The last thing that a call does: the owner may have deleted the client afterwards.
int TcpClientSock::Lose(const char* why) {
    engine::log("connection %d lost: %s", m_iSockIndex, why);
    DisconnectServer(0, true);
    return -1;
}

int TcpClientSock::SendMsg(Bytes message) {
    const size_t length = kHeadSize + message.size();
    if (!IsSocketConnectOK()) return -1;
    if (message.empty() || length > std::min(kLongestFrame, 2 * m_writeSize)) {
        engine::log("connection %d: no frame holds a message of %zu bytes", m_iSockIndex, message.size());
        return -1;
    }
    auto& output = m_pConnection->output;
    // A message of 300 bytes makes a frame of 304, which is 0x0130, so the head is 3, 0, 1, 48.
    const uint8_t head[kHeadSize] = {kMarker, 0, static_cast<uint8_t>(length >> 8),
                                     static_cast<uint8_t>(length)};
    output.insert(output.end(), head, head + kHeadSize);
    output.insert(output.end(), message.begin(), message.end());
    if (m_pConnection->tunnelOpen) return SendOutput();
    return output.size() <= 2 * m_writeSize ? 0 : Lose("too much waits for the proxy");
}

// Up to `m_writeSize` bytes may stay behind for the next poll. Only for more than that it waits.
int TcpClientSock::SendOutput() {
    Socket& socket = m_pConnection->socket;
    auto& output = m_pConnection->output;
    const Deadline deadline(kFrameSendSeconds);
    size_t sent = 0;
    while (sent < output.size()) {
        const ptrdiff_t taken = socket.Send(Bytes(output).subspan(sent));
        if (taken < 0) return Lose("sending failed");
        sent += taken;
        if (taken > 0) continue;
        // With a write size of 1,024 and 3,000 bytes to send, a system that takes 1,500 makes this
        // wait; once 600 more are gone, the last 900 may stay for the next poll. The ten seconds
        // cover the whole loop.
        if (output.size() - sent <= m_writeSize) break;
        if (!socket.WaitToSend(deadline.MillisecondsLeft())) return Lose("the server takes no more data");
    }
    output.erase(output.begin(), output.begin() + sent);
    return static_cast<int>(sent);
}

void TcpClientSock::ReadSocketNodeData() {
    if (!IsSocketConnectOK()) return;
    if (!m_pConnection->tunnelOpen) return ReadProxyAnswer();
    // After a loss the client may be deleted, so nothing but the return may follow.
    if (!m_pConnection->output.empty() && SendOutput() < 0) return;

    Connection& connection = *m_pConnection;
    // HandOverFrames refuses frames longer than the buffer and moves an unfinished one to the
    // front, so there is room for at least one more byte.
    const auto room = std::span(connection.input).subspan(connection.received);
    const ptrdiff_t received = connection.socket.Receive(room.first(std::min(room.size(), m_readSize)));
    if (received < 0) {
        Lose("closed by the server");
    } else if (received > 0) {
        connection.received += received;
        HandOverFrames();
    }
}

void TcpClientSock::ReadProxyAnswer() {
    Connection& connection = *m_pConnection;
    uint8_t chunk[1024];
    const ptrdiff_t received = connection.socket.Receive(chunk);
    // Zero only means that no data is there yet; once the limit has passed, it counts as a loss.
    if (received == 0 && engine::Clock::steadySeconds() < connection.proxyLimit) return;
    if (received <= 0) {
        Lose("no answer from the proxy");
        return;
    }
    const int result = connection.proxy.MakePacket({chunk, static_cast<size_t>(received)});
    if (result > 0) {
        connection.socket.Send(connection.proxy.GetPacketBuff());
    } else if (result == kProxyOpen) {
        BeginThroughTunnel();
    } else if (result != kProxyIncomplete) {
        Lose("refused by the proxy");
    }
}

// Sends what has waited for the tunnel. The server may have spoken already.
void TcpClientSock::BeginThroughTunnel() {
    Connection& connection = *m_pConnection;
    connection.tunnelOpen = true;
    const Bytes early = connection.proxy.GetServerBytes();
    std::copy(early.begin(), early.end(), connection.input.begin());
    connection.received = early.size();
    // An empty output gives 0 here, so early frames are handed over even when nothing has waited.
    if (SendOutput() >= 0) HandOverFrames();
}

void TcpClientSock::HandOverFrames() {
    // `left` points into this connection's buffer, which has to outlive a callback that drops or
    // replaces the connection.
    const auto connection = m_pConnection;
    Bytes left = Bytes(connection->input).first(connection->received);
    while (left.size() >= kHeadSize) {
        const size_t length = left[2] << 8 | left[3];
        // Checked before waiting for the rest, since a frame that doesn't fit the buffer could not
        // become complete.
        if (left[0] != kMarker || length <= kHeadSize || length > connection->input.size()) {
            Lose("not a frame");
            return;
        }
        if (left.size() < length) break;
        const Bytes message = left.subspan(kHeadSize, length - kHeadSize);
        if (connection->answer) connection->answer->assign(AsText(message));
        const bool accepted = !m_pOwner || m_pOwner->CallbackTCPReadData(m_iSockIndex, message);
        // Only the held connection may be asked, for the client itself may be gone by now.
        if (!connection->socket.IsOpen()) return;
        if (!accepted) {
            Lose("the owner refuses a message");
            return;
        }
        left = left.subspan(length);
    }
    std::copy(left.begin(), left.end(), connection->input.begin());
    connection->received = left.size();
}

int TcpClientSock::BlockGetTcpMsg(const std::string& host, uint16_t port, Bytes request,
                                  std::string& answer) {
    answer.clear();
    if (ConnectServer(host, port, 5, 5) < 0) return -1;
    const auto connection = m_pConnection;
    // This points to the caller's string, so the connection must be closed before the function
    // returns.
    connection->answer = &answer;
    const bool sent = SendMsg(request) >= 0;
    const Deadline deadline(kAnswerSeconds);
    while (sent && connection->socket.IsOpen() && answer.empty() && !deadline.Passed()) {
        // Short waits keep the poll going without incoming data, as it also sends waiting output
        // and watches the proxy's time limit.
        connection->socket.WaitToReceive(std::min(deadline.MillisecondsLeft(), 50));
        ReadSocketNodeData();
    }
    if (connection->socket.IsOpen()) DisconnectServer(0, false);
    return answer.empty() ? -1 : 0;
}
