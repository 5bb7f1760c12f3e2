// Plain HTTP on our own sockets, for web messages and downloads. https goes another way.
#pragma once

#include <atomic>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "framework/Bytes.h"
#include "framework/net/HttpAnswer.h"
#include "framework/net/Socket.h"

// One client for one server, used by one thread at a time. Every request blocks until it has a result, an
// HttpResult. The connection stays open for the next one.
//
// A body that has gone out isn't sent again, since the server may have acted on it. The exception is a kept
// connection that turns out to be closed.
class PZHttpClient {
public:
    // How the data of a request travels.
    enum class Data {
        kBody,   // as a POST; in hex mode within the address of a GET
        kQuery,  // as text behind the "?" of a GET
    };

    // A GET, or what `use` says when there is data. It takes a minute at most. When no whole head came back,
    // `reply` is a line for the support that names the address and the server; after any other failure it's
    // empty.
    int GetWebsiteContent(const std::string& url, std::string& reply, std::string_view data = {},
                          Data use = Data::kBody, const std::string& proxyUrl = {});
    // From byte `rangeStart` on. Always on a connection of its own.
    int GetDownloadFile(const std::string& url, IFileDownloader& sink, int64_t rangeStart = 0,
                        const std::string& proxyUrl = {});
    // Ends the request under way, if there is one. The only call that another thread may make.
    void StopRequest() { m_bStop = true; }

    // In hex mode the data of a request and its reply travel as hexadecimal text.
    void SetUseHexMode(bool on) { m_bHexMode = on; }
    bool IsUseHexMode() const { return m_bHexMode; }
    // How long an idle connection may be used again; 0 closes it now and after each request.
    void SetConnectiongKeepAlive(int seconds);

    // About the last request: the head of the answer, where a redirect leads, the address of the server.
    const std::string& GetResponseHead() const { return m_strHead; }
    const std::string& GetRedirectUrl() const { return m_strRedirect; }
    const std::string& GetAddress() const { return m_strAddress; }

    // How long a reply may take. Long ones and downloads only mustn't fall silent.
    int m_iRecTimeOutSec = 6;

    struct Url {
        std::string host;
        uint16_t port = 80;
        std::string path;  // with its query, without the first "/"
    };
    static Url ParseURL(std::string_view url);

    // --- PZHttpClientHosts.cpp: addresses for names, shared by all clients and used from any thread.
    //
    // The host map serves names that the system's resolver doesn't know, and hosts whose usual address
    // gives no good answer.
    static void AddDNSInfo(const std::string& host, const std::string& address);
    static std::string GetIpFromMapDns(const std::string& host);  // empty when there is none
    // The HTTP-DNS service goes before the system's resolver while it's switched on. The switch is off until
    // somebody sets it or, on the main thread, has it read from the configuration; a set one stays.
    static void SetDPlus(int state);
    static void ReadDPlusState();
    // Another service than the one in the settings.
    static void SetDPlusEndpoint(const std::string& url);
    // One of the addresses that the service gave within the last hour; asks it for older and unknown ones.
    // Empty when the service is off or has none.
    static std::string GetIPFromMapDPlusUrl(const std::string& host);

private:
    static std::vector<std::string> GetIPFromDPlusDRS(const std::string& endpoint, const std::string& host);

    void Begin(const std::string& url);
    bool IsSentAsHex(std::string_view data, Data use) const;
    std::string RequestText(std::string_view data, Data use, int64_t rangeStart) const;
    // On the kept connection, if there is one, else on a new one.
    int RequestOnce(std::string_view request, IFileDownloader& sink, const std::string& proxyUrl);
    int Exchange(std::string_view request, IFileDownloader& sink, bool wantsPart);
    int Receive(HttpAnswer& answer);

    std::string ServerName() const;  // with its port
    bool HasKeptConnection(const std::string& proxyUrl) const;
    int Connect(const std::string& proxyUrl);
    int ConnectServer(const std::string& host, uint16_t port);
    int ConnectAddresses(const std::vector<SocketAddress>& addresses);
    int OpenTunnel();

    Url m_url;
    Socket m_socket;
    std::string m_strWay;   // proxy and server of the connection
    double m_fLastUse = 0;  // on the steady clock
    int m_iKeepAliveSeconds = 15;
    bool m_bHexMode = false;
    bool m_bHasBody = false;          // the request under way
    bool m_bPrefersMap = false;       // after a request that couldn't be repeated, until that address fails
    bool m_bSystemNamesOnly = false;  // for the look-up of the HTTP-DNS service itself
    std::atomic<bool> m_bStop{false};
    std::optional<Deadline> m_deadline;  // of the request under way; none for downloads

    std::string m_strHead;
    std::string m_strRedirect;
    std::string m_strAddress;
};
