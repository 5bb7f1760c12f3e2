// The client through which the game exchanges web messages with its servers.
#pragma once

#include <atomic>
#include <condition_variable>
#include <deque>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "framework/PZThread.h"
#include "framework/framework.h"
#include "framework/net/PZHttpClient.h"

class PZGameLayer;

// What a request comes to, beside the HttpResults and the statuses of servers that refuse. 0 is success.
enum WebResult {
    kWebNoUrl = 1,              // the address isn't one of the web
    kWebOffline = 3,            // nothing was sent
    kWebBadReply = -997,        // it's empty, too long, or not in hex digits where it should be
    kWebConnectionLost = -998,  // the request failed, and the device has no network any more
    kWebTooLate = 99999998,
    kWebNoAnswer = 99999999,
};

// There is one, from first use to the end. Screens ask it in the background, where a worker thread serves one
// request after the other, or they wait on the spot. What can wait has a worker of its own, so that a slow
// answer to a report holds up nobody. Bodies of four bytes and more are signed; shorter ones
// aren't sent.
//
// Requests to plain addresses go through one PZHttpClient for each server. All others go through the engine's
// client; when one of those fails, it's tried again on the server's other ways (see HostInfo). If its body
// has gone out already, the server may have acted on it: then only the next request takes the other way.
//
// Main thread only; PZWebClientRequest.cpp has what the workers do for one request.
class PZWebClient : public Ref {
public:
    static PZWebClient* shareWebClient();

    // The reply comes to the layer's CallBackAsyncHttpRes, one a frame; that of a request that can't be sent
    // comes within this call. Nobody hears of it if the layer goes before that. Without a layer nobody ever
    // does. Those that `canWait` are served in an order of their own; of the others, what `isAwaited` goes
    // first.
    void AsyncGetWebsiteContent(const std::string& url, PZGameLayer* layer, int tag,
                                std::string_view body = {}, bool canWait = false, bool isAwaited = false);
    // Everything stands still until it returns the result. After some failures `reply` is a line for the
    // support.
    int BlockGetWebsiteContent(const std::string& url, std::string& reply, std::string_view body = {});

    // Whether the last one may have reached a server.
    bool HasBlockGoneOut() const { return m_blockConnections.hasGoneOut; }

    // Forgets what the layer has asked for: everything, or what has this tag. The second says whether there
    // was anything.
    void AsyncPZGameLayerDestory(const PZGameLayer* layer);
    bool AsyncStopReq(const PZGameLayer* layer, int tag);
    // Whether the layer has yet to hear of something with this tag.
    bool IsUnderWay(const PZGameLayer* layer, int tag);

    // Bodies to exactly this address, and the replies to them, travel as hexadecimal text.
    void AddUrlUseHex(const std::string& url);
    // Whether requests to the address, whatever its query, go through the engine's client. Those to https
    // addresses always do. Only hexadecimal bodies travel that way.
    void setUrlUseSSL(const std::string& url, bool use);
    bool isUrlUseSSL(const std::string& url) const;

    // Another way to a host: an address that serves it, or a second host with or without such an address.
    static void AddMainDNSInfo(const std::string& host, const std::string& address);
    static void AddBackUpHostAndDNSInfo(const std::string& host, const std::string& backupHost,
                                        const std::string& address = {});

    // --- for requests from now on
    // How long a server may take to answer, in seconds.
    void SetBlockTimeOut(int seconds) { m_iBlockTimeOut = seconds; }
    int GetBlockTimeOut() const { return m_iBlockTimeOut; }
    void SetAsyTimeOut(int seconds) { m_iAsyncTimeOut = seconds; }
    // How long an idle connection may be used again, in seconds.
    void SetBlockConnectionKeepAlive(int seconds) { m_iBlockKeepAlive = seconds; }
    void SetAnsyConnectionKeepAlive(int seconds) { m_iAsyncKeepAlive = seconds; }
    // The proxy for plain addresses.
    void SetProxyUrl(const std::string& url) { m_strProxyUrl = url; }
    void ClearProxyUrl() { m_strProxyUrl.clear(); }
    // Another name service than the one in the settings. It's asked over https for hosts that seem blocked.
    void SetDohEndpoint(const std::string& url) { m_strDohEndpoint = url; }
    // While it's disabled there might as well be no network.
    void SetNetDisable(bool disable) { m_bNetDisable = disable; }
    // Part of signed bodies. It's read from the configuration at first.
    void IniGameID(int id) { m_iGameID = id; }

    // The body as it's sent: with the game's id in the upper half of its first number, and the signature.
    std::string GetHttpMD5Packet(std::string_view body) const;

    // About the last blocking request: the address of the server and the head of its answer. Empty unless it
    // went to a plain address.
    std::string GetLastBlockConnectIP() const;
    std::string GetLastBlockHttpResHead() const;

    // Whether a worker has something to do.
    static bool IsBusy();

private:
    // What a thread needs to know to serve a request.
    struct Request {
        std::string url, body;  // the body as it's sent
        bool useHex, useSSL, isBlocking;
        std::string proxyUrl, dohEndpoint;
        int timeOut, keepAlive;
    };
    struct AsyncRequest {
        Request request;
        PZGameLayer* layer;  // those that go are forgotten
        int tag;
        bool canWait, isAwaited;
        std::string reply{};
        int result = 0;
    };
    using AsyncRequests = std::deque<std::shared_ptr<AsyncRequest>>;
    // The connections of one thread. They stay for the next request.
    struct Connections {
        std::map<std::string, PZHttpClient> clients;  // by server
        std::atomic<PZHttpClient*> last = nullptr;
        bool hasGoneOut = false;  // the last request
    };
    // Serves the requests that can wait, or all others.
    class Worker : public PZThread {
    public:
        Worker(PZWebClient& client, bool servesLate) : m_client(client), m_servesLate(servesLate) {}

    private:
        void Run() override;
        void Wake() override;
        std::shared_ptr<AsyncRequest> NextRequest();

        PZWebClient& m_client;
        const bool m_servesLate;
        Connections m_connections;
    };

    PZWebClient();
    void Stop();
    void OnSchedulerTimer(float);
    // Why a request can't be sent; 0 if it can.
    int Refusal(const std::string& url) const;
    Request MakeRequest(const std::string& url, std::string_view body, bool isBlocking) const;
    template <class Condition>
    bool Forget(const Condition& condition);

    // These run on any thread.
    int Ask(const Request& request, Connections& connections, std::string& reply) const;
    static int GetWebsiteContent(const Request& request, PZHttpClient& client, std::string& reply);
    int NewGetWebsiteContent(const Request& request, std::string& reply, bool& hasGoneOut) const;
    // Nothing if it takes too long, or if the program ends.
    std::optional<HttpResponse> WaitForAnswer(HttpRequest request, const Deadline& deadline) const;
    // The addresses of a host from the public name service; nothing if the deadline comes before them.
    std::optional<std::vector<std::string>> GetDohIp(const std::string& endpoint, const std::string& host,
                                                     const Deadline& deadline) const;

    int m_iBlockTimeOut = 6, m_iAsyncTimeOut = 15;
    int m_iBlockKeepAlive = 15, m_iAsyncKeepAlive = 15;
    std::string m_strProxyUrl, m_strDohEndpoint;
    bool m_bNetDisable = false;
    int m_iGameID = 0;
    std::set<std::string> m_hexUrls, m_sslUrls;  // the latter without their queries
    Connections m_blockConnections;

    PZMutexLock m_lock;  // of the queues
    std::condition_variable m_hasRequest;
    AsyncRequests m_vcAsyncHttpReq;  // also those that are being served
    AsyncRequests m_vcAsyncHttpRes;
    std::atomic<bool> m_isStopping = false;
    Worker m_worker{*this, false}, m_lateWorker{*this, true};
};
