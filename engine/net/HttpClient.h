// HTTP and HTTPS, with certificates checked and up to five redirects followed. From HTTPS they lead only
// to HTTPS.
#pragma once

#include <atomic>
#include <cstdint>
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/core/Ref.h"

namespace engine {

// Plain values, so that worker threads may hold them.
struct HttpRequest {
    enum class Type { Get, Post, Put, Delete };
    std::string url{};
    Type type = Type::Get;
    std::string data{};                  // the body; also sent with Get if it isn't empty
    std::vector<std::string> headers{};  // "Name: value"
    std::string tag{};
    // Connect to this address instead of asking for the URL's host; the certificate is still checked against
    // the host.
    std::string connectTo{};
    // In place of both of the client's time-outs, though connecting never takes more than 10; 0 keeps them.
    int timeoutSeconds = 0;
    // For what must not happen twice: it goes out only once. Others are sent again if a kept connection turns
    // out to be closed.
    bool once = false;
};

struct HttpResponse {
    HttpRequest request{};
    bool succeeded = false;  // a whole answer with a status from 200 to 299
    bool wasSent = false;    // the request has gone out, so the server may have acted on it
    long code = 0;           // the status; 0 without an answer
    std::string data{}, header{}, error{};
};

class HttpClient {
public:
    using Callback = std::function<void(const HttpResponse&)>;
    static HttpClient* getInstance();

    // Main thread only. The callback always comes, also on the main thread; the target lives until then.
    void send(HttpRequest request, Ref* target, Callback callback);
    void send(HttpRequest request, Callback callback) {
        send(std::move(request), nullptr, std::move(callback));
    }
    // From any thread: waits until the whole answer is there.
    HttpResponse sendAndWait(const HttpRequest& request);
    // From any thread. The callback comes on the network thread, so that the main thread may wait for it; it
    // must be quick and mustn't wait for another request.
    void sendImmediateBlock(HttpRequest request, Callback callback);

    // Seconds until the connection stands, and how long the server may be silent. For requests sent from now
    // on.
    void setTimeoutForConnect(int seconds) { m_connectSeconds = seconds; }
    void setTimeoutForRead(int seconds) { m_readSeconds = seconds; }
    int getTimeoutForConnect() const { return m_connectSeconds; }
    int getTimeoutForRead() const { return m_readSeconds; }
    // A PEM file with certificates to trust besides those of the system: a test's own server. Downloads trust
    // them too.
    void setCertificateFile(const std::string& path);
    // Requests whose callback on the main thread hasn't come yet.
    size_t getPendingCount() const { return m_waiting.size(); }

private:
    struct Waiting {
        RefPtr<Ref> target;
        Callback callback;
    };
    void start(HttpRequest request, std::function<void(HttpResponse)> done);
    void answer(uint64_t id, const HttpResponse& response);

    std::atomic<int> m_connectSeconds{30}, m_readSeconds{60};
    std::map<uint64_t, Waiting> m_waiting;  // targets and callbacks never leave the main thread
    uint64_t m_lastId = 0;
};

}  // namespace engine
