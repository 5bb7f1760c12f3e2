// A game room's server: it speaks the game connection on two neighbouring ports.
#pragma once

#include <functional>
#include <map>
#include <mutex>
#include <string>
#include <vector>

#include "tests/kit/Listener.h"
#include "tests/kit/Packed.h"

// One message of the game connection, without its frame: the 12 bytes of its head, then the body.
std::string RoomMessage(int type, std::string_view body = {});

// Lets everybody in and answers the network test, until a test says something else. Handlers run on the
// server's thread.
class RoomServer {
public:
    enum Connection { kMain, kAll };  // the second one carries notices for everybody
    // The answer, head included; empty for none. A record of the protocol will do.
    struct Answer {
        std::string message;
        Answer(std::string message = {}) : message(std::move(message)) {}
        template <class Record>
        requires std::is_trivially_copyable_v<Record> Answer(const Record& record)
            : message(Packed(record)) {}
    };
    using Handler = std::function<Answer(Bytes message)>;

    RoomServer();

    int Port() const { return m_listener.Port(); }
    void On(int type, Handler handler);
    // To every client of the connection.
    void Send(int type, std::string_view body, Connection connection = kMain);
    // Ends both connections; new ones are welcome.
    void Cut();

    // What has come so far, heads included, in order.
    std::vector<std::string> Messages(int type, Connection connection = kMain);

private:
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
