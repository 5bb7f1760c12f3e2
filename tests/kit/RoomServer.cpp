#include "tests/kit/RoomServer.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"

namespace {

constexpr int kNetworkTest = 0xFF05, kAuthentication = 0xFFA0, kAuthenticationResult = 0xFFA1;
constexpr size_t kFrameHead = 4, kMessageHead = 12;
constexpr char kMarker = 3;

std::string Framed(std::string message) {
    const size_t size = message.size() + kFrameHead;
    message[0] = kMarker;
    return std::string{kMarker, 0, static_cast<char>(size >> 8), static_cast<char>(size)} + message;
}

int TypeOf(Bytes message) { return message[4] | message[5] << 8; }

#pragma pack(push, 1)
struct Admission {
    int8_t result = 0;
    uint8_t unused[3] = {};
    int32_t userId = 0, seatedGameId = 0, lockServerId = 0, serverId = 1;
    uint8_t rest[32] = {};
    int32_t serverTime = 0;
};
#pragma pack(pop)
static_assert(sizeof(Admission) == 68 - kMessageHead);

RoomServer::Answer LetIn(Bytes request) {
    ByteReader reader(request);
    reader.Skip(kMessageHead);
    Admission admission;
    admission.userId = reader.Read<int32_t>();
    admission.serverTime = static_cast<int32_t>(engine::Clock::wallSeconds());
    return RoomMessage(kAuthenticationResult, Packed(admission));
}

// A probe comes back as it is; the client's own report of the delay needs no answer.
RoomServer::Answer Echo(Bytes probe) {
    const bool isProbe = probe.size() > kMessageHead && probe[kMessageHead] == 0;
    return isProbe ? std::string(AsText(probe)) : std::string();
}

}  // namespace

std::string RoomMessage(int type, std::string_view body) {
    const uint8_t head[kMessageHead] = {
        kMarker, 0, 0, 0, static_cast<uint8_t>(type), static_cast<uint8_t>(type >> 8)};
    return Packed(head, body);
}

RoomServer::RoomServer()
    : m_handlers{{kAuthentication, LetIn}, {kNetworkTest, Echo}},
      m_listener({.received = [this](auto& peer) { Read(peer); }}, 2) {}

void RoomServer::On(int type, Handler handler) {
    const std::lock_guard lock(m_lock);
    m_handlers[type] = std::move(handler);
}

void RoomServer::Send(int type, std::string_view body, Connection connection) {
    m_listener.ForEach([connection, frame = Framed(RoomMessage(type, body))](auto& peer) {
        if (peer.Port() == connection) peer.Send(frame);
    });
}

void RoomServer::Cut() {
    m_listener.ForEach([](auto& peer) { peer.Close(); });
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
        if (received[0] != kMarker || size < kFrameHead + kMessageHead) {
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
    const int type = TypeOf(AsBytes(message));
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
