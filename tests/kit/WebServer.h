// The web server of the lobby, and any other one: it answers web messages by their type, and plain pages by
// their path.
#pragma once

#include <functional>
#include <limits>
#include <map>
#include <mutex>
#include <set>
#include <string>
#include <vector>

#include "tests/kit/Listener.h"
#include "tests/kit/Packed.h"

struct WebRequest {
    std::string method, path, query;             // the path begins with "/"
    std::map<std::string, std::string> headers;  // names in lower case
    std::string body;                            // without its signature
    bool isSigned = false, isHex = false;
};

struct WebPage {
    std::string body;
    int status = 200;
    std::vector<std::string> headers{};  // "Name: value"
};

// The answer to a web message: its payload, or a refusal with a text for the player.
struct WebReply {
    int32_t result = 0;
    std::string body;
    int32_t type = 0;  // 0: that of the message, as it should be

    WebReply(std::string payload) : body(std::move(payload)) {}
    WebReply(const char* payload) : body(payload) {}
    template <class Record>
        requires std::is_trivially_copyable_v<Record>
    WebReply(const Record& payload) : body(Packed(payload)) {}
    static WebReply Refusal(int32_t result, const std::string& text) {
        WebReply reply(text + '\0');
        reply.result = result;
        return reply;
    }
};

// Messages must carry the right signature and digest. Handlers run on the server's thread.
class WebServer {
public:
    using MessageHandler = std::function<WebReply(Bytes message)>;  // the whole message, header included
    using PageHandler = std::function<WebPage(const WebRequest& request)>;
    static constexpr double kForever = std::numeric_limits<double>::infinity();

    explicit WebServer(const Certificate* certificate = nullptr);

    // "http://127.0.0.1:4711/path".
    std::string Url(const std::string& path = {}) const;
    int Port() const { return m_listener.Port(); }

    void On(int type, MessageHandler handler);
    void OnPage(const std::string& path, PageHandler handler);
    // A file, which may also be asked for from some byte on.
    void Serve(const std::string& path, std::string content);
    // The next message of that type is handled, but its connection ends without an answer.
    void LoseAnswer(int type);
    // Lets every client wait from now on.
    void DelayAnswers(double seconds);

    // What has come so far, in order.
    std::vector<std::string> Messages(int type);
    std::vector<WebRequest> Requests(const std::string& path);

private:
    void Answer(Listener::Peer& peer);
    WebPage PageFor(const WebRequest& request);
    std::string ReplyTo(const std::string& message);
    bool IsAnswerLost(const WebRequest& request);

    std::mutex m_lock;
    std::map<int, MessageHandler> m_messageHandlers;
    std::map<std::string, PageHandler> m_pageHandlers;
    std::vector<WebRequest> m_requests;
    std::vector<std::pair<int, std::string>> m_messages;
    double m_delay = 0;
    std::set<int> m_lost;
    const bool m_isSecure;
    Listener m_listener;  // its thread ends before all else goes
};
