#include "tests/kit/RoomServer.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"

namespace {

constexpr size_t kFrameHead = 4;
constexpr char kMarker = 3;

// A probe comes back as it is; the client's own report of the delay needs no answer.
RoomServer::Answer Echo(Bytes message) {
    const auto test = ReadRecord<NetTestMsg>(message);
    return test && test->cPhase == NetTestMsg::kProbe ? std::string(AsText(message)) : std::string();
}

}  // namespace

std::string Framed(const std::string& message) {
    const size_t size = message.size() + kFrameHead;
    return std::string{kMarker, 0, static_cast<char>(size >> 8), static_cast<char>(size)} + message;
}

std::string RoomMessage(int type, std::string_view body) {
    return Packed(GameMsgHead{.usType = static_cast<uint16_t>(type)}, body);
}

RoomServer::RoomServer()
    : m_handlers{{kGameAuthenReq, LetIn}, {kGameNetTest, Echo}},
      m_listener({.received = [this](auto& peer) { Read(peer); }}, 2) {}

RoomServer::Answer RoomServer::LetIn(Bytes request) {
    const auto player = ReadRecord<GameAuthenReq>(request);
    GameAuthenRes admission{};
    admission.iUserID = player ? player->iUserID : 0;
    admission.iServerID = 1;
    admission.iServerTime = static_cast<int32_t>(engine::Clock::wallSeconds());
    return RoomMessage(kGameAuthenRes, admission);
}

void RoomServer::On(int type, Handler handler) {
    const std::lock_guard lock(m_lock);
    m_handlers[type] = std::move(handler);
}

void RoomServer::SendMessage(const std::string& message, Connection connection) {
    m_listener.ForEach([connection, frame = Framed(message)](auto& peer) {
        if (peer.Port() == connection) peer.Send(frame);
    });
}

void RoomServer::Cut() {
    m_listener.ForEach([](auto& peer) { peer.Close(); });
}

void RoomServer::Cut(Connection connection) {
    m_listener.ForEach([connection](auto& peer) {
        if (peer.Port() == connection) peer.Close();
    });
}

std::vector<std::string> RoomServer::Messages(int type, Connection connection) {
    m_listener.Settle();
    const std::lock_guard lock(m_lock);
    std::vector<std::string> result;
    for (const Record& record : m_messages) {
        if (record.type == type && record.connection == connection) result.push_back(record.message);
    }
    return result;
}

void RoomServer::Read(Listener::Peer& peer) {
    std::string& received = peer.received;
    while (received.size() >= kFrameHead) {
        const size_t size = static_cast<uint8_t>(received[2]) << 8 | static_cast<uint8_t>(received[3]);
        if (received[0] != kMarker || size < kFrameHead + sizeof(GameMsgHead)) {
            engine::log("the test's room server got a damaged frame");
            return peer.Reset();
        }
        if (received.size() < size) return;
        const std::string message = received.substr(kFrameHead, size - kFrameHead);
        received.erase(0, size);
        Handle(peer, message);
    }
}

void RoomServer::Handle(Listener::Peer& peer, const std::string& message) {
    const int type = ReadRecord<GameMsgHead>(AsBytes(message))->usType;
    Handler handler;
    {
        const std::lock_guard lock(m_lock);
        m_messages.push_back({peer.Port(), type, message});
        const auto found = m_handlers.find(type);
        if (found != m_handlers.end()) handler = found->second;
    }
    if (!handler) return;
    const std::string answer = handler(AsBytes(message)).message;
    if (!answer.empty()) peer.Send(Framed(answer));
}
