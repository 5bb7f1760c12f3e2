// A server that sends exactly what it is told, as a bad network or a bad peer does.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "tests/kit/Listener.h"

// One thing to do; a connection does them in order, and then stays open and silent.
struct Act {
    enum class Kind { Send, Pause, AwaitBytes, Close, Reset } kind;
    std::string bytes;
    double number = 0;

    static Act Send(std::string bytes) { return {Kind::Send, std::move(bytes)}; }
    // At least one frame apart, so that the client reads the pieces one by one.
    static Act Pause(double seconds = 0.02) { return {Kind::Pause, {}, seconds}; }
    // Until the client has sent that many bytes since it connected.
    static Act AwaitBytes(size_t count) { return {Kind::AwaitBytes, {}, static_cast<double>(count)}; }
    static Act Close() { return {Kind::Close, {}}; }
    static Act Reset() { return {Kind::Reset, {}}; }
};

// The bytes in pieces of at most `size` bytes, with a pause behind each.
std::vector<Act> InPieces(std::string_view bytes, size_t size, double pause = 0.02);

class ByteServer {
public:
    // What the first connection sees, the second, and so on; the last is for all further ones too.
    explicit ByteServer(std::vector<std::vector<Act>> connections, const Certificate* certificate = nullptr);

    int Port() const { return m_listener.Port(); }
    // What the clients have sent, one text a connection.
    std::vector<std::string> Received();
    // Returns once so many clients have sent something.
    void AwaitClients(ptrdiff_t count);

private:
    struct Progress {
        size_t connection = 0, act = 0;
    };
    void GoOn(Listener::Peer& peer);

    const std::vector<std::vector<Act>> m_connections;
    std::map<const Listener::Peer*, Progress> m_progress;
    std::mutex m_lock;
    std::vector<std::string> m_received;
    Listener m_listener;
};
