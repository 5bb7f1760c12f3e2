#include "framework/net/PZWebClient.h"

#include "framework/Ciphers.h"
#include "framework/ConfigStore.h"
#include "framework/Device.h"
#include "framework/PZGameLayer.h"
#include "framework/net/HostInfo.h"
#include "settings.h"

namespace {

PZWebClient* g_WebClient = nullptr;

std::string WithoutQuery(const std::string& url) { return url.substr(0, url.find('?')); }

}  // namespace

PZWebClient* PZWebClient::shareWebClient() {
    if (!g_WebClient) g_WebClient = new PZWebClient;
    return g_WebClient;
}

PZWebClient::PZWebClient() : m_strDohEndpoint(settings::dnsOverHttpsEndpoint) {
    PZHttpClient::ReadDPlusState();
    GetConfValue(m_iGameID, "game_id", "agent.txt", "agent_info");
    PZGameLayer::WhenLayerGoes([this](const PZGameLayer* layer) { AsyncPZGameLayerDestory(layer); });
    Director::getInstance()->getScheduler()->schedule(this, &PZWebClient::OnSchedulerTimer,
                                                      [this](float seconds) { OnSchedulerTimer(seconds); });
    m_worker.Start();
    m_lateWorker.Start();
    std::atexit([] { g_WebClient->Stop(); });
}

void PZWebClient::Stop() {
    m_isStopping = true;
    m_worker.Stop();
    m_lateWorker.Stop();
}

// --- requests in the background

void PZWebClient::AsyncGetWebsiteContent(const std::string& url, PZGameLayer* layer, int tag,
                                         std::string_view body, bool canWait, bool isAwaited) {
    if (const int refusal = Refusal(url)) {
        const RefPtr<PZGameLayer> listener = layer;
        if (listener) listener->CallBackAsyncHttpRes({}, url, tag, refusal);
        return;
    }
    const std::lock_guard guard(m_lock);
    m_vcAsyncHttpReq.push_back(std::make_shared<AsyncRequest>(
        AsyncRequest{MakeRequest(url, body, false), layer, tag, canWait, isAwaited}));
    m_hasRequest.notify_all();
}

void PZWebClient::Worker::Run() {
    while (const std::shared_ptr<AsyncRequest> request = NextRequest()) {
        request->result = m_client.Ask(request->request, m_connections, request->reply);
        const std::lock_guard guard(m_client.m_lock);
        // Forgotten ones aren't there any more.
        if (std::erase(m_client.m_vcAsyncHttpReq, request) > 0) m_client.m_vcAsyncHttpRes.push_back(request);
    }
}

std::shared_ptr<PZWebClient::AsyncRequest> PZWebClient::Worker::NextRequest() {
    const AsyncRequests& requests = m_client.m_vcAsyncHttpReq;
    AsyncRequests::const_iterator next;
    std::unique_lock guard(m_client.m_lock);
    m_client.m_hasRequest.wait(guard, [&] {
        const auto find = [&](bool onlyAwaited) {
            return std::ranges::find_if(requests, [&](const auto& request) {
                return request->canWait == m_servesLate && (request->isAwaited || !onlyAwaited);
            });
        };
        next = find(true);
        if (next == requests.end()) next = find(false);
        return IsStopping() || next != requests.end();
    });
    return IsStopping() ? nullptr : *next;
}

void PZWebClient::Worker::Wake() {
    const std::lock_guard guard(m_client.m_lock);
    m_client.m_hasRequest.notify_all();
    if (PZHttpClient* client = m_connections.last) client->StopRequest();
}

void PZWebClient::OnSchedulerTimer(float) {
    std::unique_lock guard(m_lock);
    if (m_vcAsyncHttpRes.empty()) return;
    const std::shared_ptr<AsyncRequest> request = m_vcAsyncHttpRes.front();
    m_vcAsyncHttpRes.pop_front();
    guard.unlock();
    const RefPtr<PZGameLayer> layer = request->layer;
    if (!layer) return;
    layer->CallBackAsyncHttpRes(AsBytes(request->reply), request->request.url, request->tag, request->result);
}

template <class Condition>
bool PZWebClient::Forget(const Condition& condition) {
    const std::lock_guard guard(m_lock);
    const auto matches = [&condition](const auto& request) { return condition(*request); };
    return std::erase_if(m_vcAsyncHttpReq, matches) + std::erase_if(m_vcAsyncHttpRes, matches) > 0;
}

void PZWebClient::AsyncPZGameLayerDestory(const PZGameLayer* layer) {
    Forget([layer](const AsyncRequest& request) { return request.layer == layer; });
}

bool PZWebClient::AsyncStopReq(const PZGameLayer* layer, int tag) {
    return Forget(
        [layer, tag](const AsyncRequest& request) { return request.layer == layer && request.tag == tag; });
}

bool PZWebClient::IsUnderWay(const PZGameLayer* layer, int tag) {
    const std::lock_guard guard(m_lock);
    const auto matches = [=](const auto& request) { return request->layer == layer && request->tag == tag; };
    return std::ranges::any_of(m_vcAsyncHttpReq, matches) || std::ranges::any_of(m_vcAsyncHttpRes, matches);
}

bool PZWebClient::IsBusy() {
    if (!g_WebClient) return false;
    const std::lock_guard guard(g_WebClient->m_lock);
    return !g_WebClient->m_vcAsyncHttpReq.empty();
}

// --- requests on the spot

int PZWebClient::BlockGetWebsiteContent(const std::string& url, std::string& reply, std::string_view body) {
    m_blockConnections.last = nullptr;
    m_blockConnections.hasGoneOut = false;
    reply.clear();
    if (const int refusal = Refusal(url)) return refusal;
    const int result = Ask(MakeRequest(url, body, true), m_blockConnections, reply);
    Director::getInstance()->forgetElapsedTime();
    return result;
}

std::string PZWebClient::GetLastBlockConnectIP() const {
    const PZHttpClient* client = m_blockConnections.last;
    return client ? client->GetAddress() : std::string();
}

std::string PZWebClient::GetLastBlockHttpResHead() const {
    const PZHttpClient* client = m_blockConnections.last;
    return client ? client->GetResponseHead() : std::string();
}

// --- what requests are made of

int PZWebClient::Refusal(const std::string& url) const {
    if (m_bNetDisable || Device::Get().networkState() == 0) return kWebOffline;
    return url.find("http") == url.npos ? kWebNoUrl : 0;
}

PZWebClient::Request PZWebClient::MakeRequest(const std::string& url, std::string_view body,
                                              bool isBlocking) const {
    return {.url = url,
            .body = GetHttpMD5Packet(body),
            .useHex = m_hexUrls.contains(url),
            .useSSL = isUrlUseSSL(url),
            .isBlocking = isBlocking,
            .proxyUrl = m_strProxyUrl,
            .dohEndpoint = m_strDohEndpoint,
            .timeOut = isBlocking ? m_iBlockTimeOut : m_iAsyncTimeOut,
            .keepAlive = isBlocking ? m_iBlockKeepAlive : m_iAsyncKeepAlive};
}

std::string PZWebClient::GetHttpMD5Packet(std::string_view body) const {
    uint32_t first = 0;
    if (body.size() < sizeof(first)) return {};
    std::string packet(body);
    std::memcpy(&first, packet.data(), sizeof(first));
    if (m_iGameID > 0 && first >> 16 == 0) {
        first |= static_cast<uint32_t>(m_iGameID) << 16;
        std::memcpy(packet.data(), &first, sizeof(first));
    } else if (m_iGameID > 0) {
        log("PZWebClient::GetHttpMD5Packet  gameid %d  reqMsg firstInt  %x  error", m_iGameID, first);
    }
    return packet + MakeMD5(packet + std::string(settings::webBodySalt));
}

void PZWebClient::AddUrlUseHex(const std::string& url) { m_hexUrls.insert(url); }

void PZWebClient::setUrlUseSSL(const std::string& url, bool use) {
    use ? void(m_sslUrls.insert(WithoutQuery(url))) : void(m_sslUrls.erase(WithoutQuery(url)));
}

bool PZWebClient::isUrlUseSSL(const std::string& url) const {
    return url.starts_with("https://") || m_sslUrls.contains(WithoutQuery(url));
}

void PZWebClient::AddMainDNSInfo(const std::string& host, const std::string& address) {
    AddBackUpHostAndDNSInfo(host, host, address);
}

void PZWebClient::AddBackUpHostAndDNSInfo(const std::string& host, const std::string& backupHost,
                                          const std::string& address) {
    if (host.empty() || backupHost.empty()) return;
    HostInfo::GetMainHostInfo(host).AddDnsIp(backupHost, address);
}
