// HTTP and HTTPS, with certificates checked.
#pragma once

#include <atomic>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Ref.h"

namespace engine {

// Plain values, so that worker threads may hold them.
struct HttpRequest {
    enum class Type { Get, Post, Put, Delete };
    std::string              url;
    Type                     type = Type::Get;
    std::string              data;  // the body; also sent with Get if it isn't empty
    std::vector<std::string> headers;  // "Name: value"
    std::string              tag;
    // Connect to this address instead of asking for the URL's host; the certificate is still checked against the host.
    std::string              connectTo;
};

struct HttpResponse {
    HttpRequest request;
    bool        succeeded = false;  // a whole answer with a status from 200 to 299
    long        code = 0;           // the status; 0 without an answer
    std::string data, header, error;
};

class HttpClient {
public:
    using Callback = std::function<void(const HttpResponse&)>;
    static HttpClient* getInstance();

    // Asynchronous. The callback always comes, on the main thread; the target lives until then.
    void send(HttpRequest request, Ref* target, Callback callback);
    void send(HttpRequest request, Callback callback) { send(std::move(request), nullptr, std::move(callback)); }
    // On the caller's thread, until the whole answer is there.
    HttpResponse sendAndWait(const HttpRequest& request);
    // On a thread of its own, which also runs the callback: a caller may wait for it on the main thread.
    void sendImmediateBlock(HttpRequest request, Callback callback);

    void setTimeoutForConnect(int seconds) { m_connectSeconds = seconds; }
    void setTimeoutForRead(int seconds) { m_readSeconds = seconds; }
    int getTimeoutForConnect() const { return m_connectSeconds; }
    int getTimeoutForRead() const { return m_readSeconds; }
    // More certificates to trust (a PEM file): a test's own server.
    void setCertificateFile(const std::string& path) { m_certificates = path; }
    // Requests that have not called back yet.
    size_t getPendingCount() const { return m_pending; }

private:
    std::atomic<int>    m_connectSeconds{30}, m_readSeconds{60};
    std::atomic<size_t> m_pending{0};
    std::string         m_certificates;
};

}  // namespace engine
