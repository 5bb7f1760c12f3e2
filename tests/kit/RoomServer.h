// A game room's server: it speaks the game connection on two neighbouring ports.
#pragma once

#include <functional>
#include <map>
#include <mutex>
#include <string>
#include <vector>

#include "app/net/GameProtocol.h"
#include "tests/kit/Listener.h"
#include "tests/kit/Packed.h"

// A record of the protocol, which begins with the head of all messages.
template <class Record>
concept GameRecord = std::is_trivially_copyable_v<Record> && requires(Record record) { record.head.usType; };

// Any message as it travels on a framed connection.
std::string Framed(const std::string& message);

// One message of the game connection, without its frame: a head and the body, or a record with its type
// filled in.
std::string RoomMessage(int type, std::string_view body = {});
std::string RoomMessage(int type, GameRecord auto record) {
    record.head = {.usType = static_cast<uint16_t>(type)};
    return Packed(record);
}

// Lets everybody in and answers the network test, until a test says something else. Handlers run on the
// server's thread.
class RoomServer {
public:
    enum Connection { kMain, kAll };  // the second one carries notices for everybody
    // A whole message, or a record that knows its type; empty for no answer.
    struct Answer {
        std::string message;
        Answer(std::string message = {}) : message(std::move(message)) {}
        Answer(const GameRecord auto& record) : message(Packed(record)) {}
    };
    using Handler = std::function<Answer(Bytes message)>;

    RoomServer();

    int Port() const { return m_listener.Port(); }
    void On(int type, Handler handler);
    // How it answers a kGameAuthenReq at first.
    static Answer LetIn(Bytes request);
    // To every client of the connection: a body or a record, as above.
    void Send(int type, const auto& content, Connection connection = kMain) {
        SendMessage(RoomMessage(type, content), connection);
    }
    // Ends both connections, or the one; new ones are welcome.
    void Cut();
    void Cut(Connection connection);

    // What has come so far, heads included, in order.
    std::vector<std::string> Messages(int type, Connection connection = kMain);

private:
    void SendMessage(const std::string& message, Connection connection);
    void Read(Listener::Peer& peer);
    void Handle(Listener::Peer& peer, const std::string& message);

    struct Record {
        int connection, type;
        std::string message;
    };
    std::mutex m_lock;
    std::map<int, Handler> m_handlers;
    std::vector<Record> m_messages;
    Listener m_listener;
};
