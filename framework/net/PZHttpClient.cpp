#include "framework/net/PZHttpClient.h"

#include <charconv>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "framework/FormatText.h"
#include "framework/Hex.h"
#include "framework/net/Proxy.h"

namespace {

constexpr double kConnectSeconds = 3;
constexpr double kSendSeconds = 10;
constexpr double kProxySeconds = 11;
// How long a long answer may pause.
constexpr double kIdleSeconds = 15;
// Whoever asks for a page may be waiting on the spot.
constexpr double kLongestRequest = 61;
// A pause that ends an answer without a length, if the server keeps the connection open.
constexpr double kQuietSeconds = 1;
// How soon a wait notices a stop, in milliseconds.
constexpr int kSlice = 50;
constexpr size_t kLongestReply = 16 << 20;

constexpr std::string_view kHeadLines =
    "Accept:*/*\r\n"
    "Accept-Language: zh-CN\r\n"
    "User-Agent:Mozilla/5.0 (Windows NT 6.1; WOW64; Trident/7.0; rv:11.0) like Gecko\r\n"
    "Connection:Keep-Alive\r\n";

// Spaces and control characters would end the line that the address stands in.
std::string WithoutGaps(std::string_view address) {
    std::string text;
    for (const char c : address) {
        const bool isGap = static_cast<uint8_t>(c) <= ' ' || c == 0x7F;
        text += isGap ? "%" + CharArrayToHexString({&c, 1}) : std::string(1, c);
    }
    return text;
}

class ReplyText : public IFileDownloader {
public:
    explicit ReplyText(std::string& text) : m_text(text) {}
    void CallBackFileSize(int64_t size) override { m_text.clear(); }
    bool CallBackFileData(Bytes data) override {
        m_text += AsText(data);
        return m_text.size() <= kLongestReply;
    }

private:
    std::string& m_text;
};

// Whether the server's address is to blame, so that another one may do better.
bool IsWorthAnotherAddress(int result) {
    switch (result) {
        case kHttpOk:
        case kHttpNoHost:
        case kHttpNoConnection:
        case kHttpEmpty:
        case kHttpStopped: return false;
        default: return true;
    }
}

}  // namespace

PZHttpClient::Url PZHttpClient::ParseURL(std::string_view url) {
    for (const std::string_view scheme : {"http://", "https://"}) {
        if (url.starts_with(scheme)) url.remove_prefix(scheme.size());
    }
    const size_t hostEnd = std::min(url.find_first_of("/?"), url.size());
    std::string_view host = url.substr(0, hostEnd);
    url.remove_prefix(hostEnd);
    if (url.starts_with('/')) url.remove_prefix(1);

    Url parts;
    parts.path = url;
    const size_t colon = host.find(':', host.starts_with('[') ? host.find(']') : 0);
    if (colon != std::string_view::npos) {
        parts.port = 0;  // what a number that is no port leaves behind; nobody answers there
        std::from_chars(host.data() + colon + 1, host.data() + host.size(), parts.port);
    }
    parts.host = host.substr(0, colon);
    return parts;
}

void PZHttpClient::SetConnectiongKeepAlive(int seconds) {
    m_iKeepAliveSeconds = seconds;
    if (seconds == 0) m_socket.Close();
}

void PZHttpClient::Begin(const std::string& url) {
    m_bStop = false;
    m_bHasBody = false;
    m_url = ParseURL(url);
    m_strHead.clear();
    m_strRedirect.clear();
    m_deadline.reset();
}

int PZHttpClient::GetWebsiteContent(const std::string& url, std::string& reply, std::string_view data,
                                    Data use, const std::string& proxyUrl) {
    Begin(url);
    m_deadline = Deadline(kLongestRequest);
    reply.clear();
    m_bHasBody = use == Data::kBody && !data.empty();
    const std::string request = RequestText(data, use, 0);
    ReplyText sink(reply);
    int result = RequestOnce(request, sink, proxyUrl);
    if (proxyUrl.empty() && IsWorthAnotherAddress(result)) {
        const std::string mapped = GetIpFromMapDns(m_url.host);
        const bool isNew = !mapped.empty() && mapped != m_strAddress;
        const bool mayRepeat = (!m_bHasBody || result == kHttpNotSent) && !m_deadline->Passed();
        m_bPrefersMap = isNew && !mayRepeat;
        if (isNew && mayRepeat && ConnectAddresses(ResolveHost(mapped, m_url.port)) == kHttpOk) {
            result = Exchange(request, sink, false);
        }
    }
    if (result == kHttpOk && IsSentAsHex(data, use)) {
        const std::string digits = std::move(reply);
        if (!ReadHexReply(digits, reply)) result = kHttpBroken;
    }
    if (result == kHttpOk) return kHttpOk;
    reply.clear();
    if (result == kHttpNoAnswer || result == kHttpLongHead) {
        reply = FormatText("IP: %s %s: %d: %d", m_strAddress, m_url.host, m_url.port, m_strHead.size());
    }
    return result;
}

int PZHttpClient::GetDownloadFile(const std::string& url, IFileDownloader& sink, int64_t rangeStart,
                                  const std::string& proxyUrl) {
    Begin(url);
    int result = Connect(proxyUrl);
    if (result == kHttpOk) result = Exchange(RequestText({}, Data::kBody, rangeStart), sink, rangeStart > 0);
    m_socket.Close();
    return result;
}

bool PZHttpClient::IsSentAsHex(std::string_view data, Data use) const {
    return m_bHexMode && use == Data::kBody && !data.empty();
}

std::string PZHttpClient::RequestText(std::string_view data, Data use, int64_t rangeStart) const {
    std::string target = "/" + m_url.path;
    if (use == Data::kQuery) {
        target += "?" + std::string(data);
    } else if (IsSentAsHex(data, use)) {
        target += "?v=" + CharArrayToHexString(data);
    }
    const bool isPost = use == Data::kBody && !data.empty() && !m_bHexMode;
    std::string text =
        (isPost ? "POST " : "GET ") + WithoutGaps(target) + " HTTP/1.0\r\nHost:" + m_url.host + "\r\n";
    if (isPost) {
        text += "Content-Length:" + std::to_string(data.size()) +
                "\r\nContent-type:text/html,application/xhtml+xml,application/xml\r\n";
    }
    text += kHeadLines;
    if (rangeStart > 0) text += "Range: bytes=" + std::to_string(rangeStart) + "-\r\n";
    text += "Cache-Control:no-cache\r\n\r\n";
    if (isPost) text += data;
    return text;
}

int PZHttpClient::RequestOnce(std::string_view request, IFileDownloader& sink, const std::string& proxyUrl) {
    if (HasKeptConnection(proxyUrl)) {
        const int result = Exchange(request, sink, false);
        // Without a single byte back, the server or the network has forgotten the idle connection. But
        // silence may as well be a slow server that acts on the body.
        if (!m_strHead.empty() || result == kHttpStopped) return result;
        if (m_bHasBody && result == kHttpTimeout) return result;
    }
    const int connected = Connect(proxyUrl);
    return connected == kHttpOk ? Exchange(request, sink, false) : connected;
}

std::string PZHttpClient::ServerName() const { return m_url.host + ":" + std::to_string(m_url.port); }

bool PZHttpClient::HasKeptConnection(const std::string& proxyUrl) const {
    const bool isFresh = engine::Clock::steadySeconds() - m_fLastUse < m_iKeepAliveSeconds;
    // All that an idle server sends is its farewell.
    return m_socket.IsOpen() && isFresh && m_strWay == proxyUrl + " " + ServerName() &&
           !m_socket.WaitToReceive(0);
}

int PZHttpClient::Connect(const std::string& proxyUrl) {
    m_strWay = proxyUrl + " " + ServerName();
    if (proxyUrl.empty()) return ConnectServer(m_url.host, m_url.port);
    const Url proxy = ParseURL(proxyUrl);
    const int result = ConnectServer(proxy.host, proxy.port);
    return result == kHttpOk ? OpenTunnel() : result;
}

int PZHttpClient::ConnectServer(const std::string& host, uint16_t port) {
    const bool isName = !m_bSystemNamesOnly && !IsNumericHost(host);
    std::string known = m_bPrefersMap ? GetIpFromMapDns(host) : std::string();
    if (known.empty() && isName) known = GetIPFromMapDPlusUrl(host);
    auto addresses = ResolveHost(known.empty() ? host : known, port);
    if (addresses.empty()) addresses = ResolveHost(GetIpFromMapDns(host), port);
    const int result = ConnectAddresses(addresses);
    if (result != kHttpOk) m_bPrefersMap = false;
    return result;
}

int PZHttpClient::ConnectAddresses(const std::vector<SocketAddress>& addresses) {
    m_strAddress.clear();
    if (addresses.empty()) return kHttpNoHost;
    m_socket = Socket::Connect(addresses, kConnectSeconds);
    if (!m_socket.IsOpen()) return kHttpNoConnection;
    m_strAddress = m_socket.PeerAddress();
    return kHttpOk;
}

int PZHttpClient::OpenTunnel() {
    Proxy proxy;
    proxy.Initialize(kProxyHttp, m_url.host, m_url.port);
    proxy.MakePacket();
    const Deadline deadline(kProxySeconds);
    int result = kProxyIncomplete;
    if (!m_socket.WaitToSendAll(proxy.GetPacketBuff(), deadline)) result = kProxyRefused;
    while (result == kProxyIncomplete && !deadline.Passed() && !m_bStop) {
        uint8_t chunk[1024];
        if (!m_socket.WaitToReceive(kSlice)) continue;
        const ptrdiff_t received = m_socket.Receive(chunk);
        if (received < 0) break;
        if (received > 0) result = proxy.MakePacket({chunk, static_cast<size_t>(received)});
    }
    if (result == kProxyOpen) return kHttpOk;
    engine::log("no way through the web proxy: %d", result);
    m_socket.Close();
    return m_bStop ? kHttpStopped : kHttpNoProxy;
}

int PZHttpClient::Exchange(std::string_view request, IFileDownloader& sink, bool wantsPart) {
    HttpAnswer answer(sink, wantsPart);
    const bool sent = m_socket.WaitToSendAll(AsBytes(request), Deadline(kSendSeconds));
    const int result = sent ? Receive(answer) : kHttpNotSent;
    m_strHead = answer.Head();
    m_strRedirect = answer.Field("Location");
    if (m_strRedirect.starts_with('/')) m_strRedirect.insert(0, "http://" + ServerName());
    m_fLastUse = engine::Clock::steadySeconds();
    const bool isReusable = result == kHttpOk && answer.IsComplete() && !answer.ClosesConnection();
    if (!isReusable || m_iKeepAliveSeconds == 0) m_socket.Close();
    return result;
}

int PZHttpClient::Receive(HttpAnswer& answer) {
    const Deadline whole(m_iRecTimeOutSec);
    Deadline idle(kIdleSeconds), quiet(kQuietSeconds);
    std::vector<uint8_t> chunk(16 << 10);
    while (!m_bStop) {
        const bool isTooLate = m_deadline && m_deadline->Passed();
        if (isTooLate || (answer.IsLong() ? idle : whole).Passed()) return kHttpTimeout;
        const ptrdiff_t received = m_socket.WaitToReceive(kSlice) ? m_socket.Receive(chunk) : 0;
        if (received < 0) return answer.Result(received == Socket::kClosed);
        if (received > 0) {
            const int result = answer.Take(Bytes(chunk).first(received));
            if (result != kHttpOk) return result;
            idle = Deadline(kIdleSeconds);
            quiet = Deadline(kQuietSeconds);
        }
        const bool endsQuietly = answer.HasHead() && !answer.SaysLength() && !answer.ClosesConnection();
        if (answer.IsComplete() || (endsQuietly && quiet.Passed())) return answer.Result(true);
    }
    return kHttpStopped;
}
