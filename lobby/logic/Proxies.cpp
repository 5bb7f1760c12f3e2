#include <arpa/inet.h>

#include <algorithm>

#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"

namespace {

constexpr int kMostReported = 5;     // what the request has room for
constexpr int kMostUnreachable = 2;  // with more of them it's time for a new list

// In network order.
uint32_t ToAddress(const std::string& text) {
    in_addr address{};
    return inet_pton(AF_INET, text.c_str(), &address) == 1 ? address.s_addr : 0;
}
std::string ToText(uint32_t address) {
    char text[INET_ADDRSTRLEN] = {};
    inet_ntop(AF_INET, &address, text, sizeof(text));
    return text;
}

void SetState(std::vector<ProxyInfo>& proxies, const std::string& host, ProxyInfo::State state) {
    for (ProxyInfo& proxy : proxies)
        if (proxy.strIP == host) proxy.iState = state;
}

}  // namespace

// One that is in use already comes before those that may not work.
bool VK_LogicLayer::GetProxyInfo(std::string& host, int& port) {
    for (const ProxyInfo::State state : {ProxyInfo::kInUse, ProxyInfo::kUntried}) {
        std::vector<ProxyInfo> proxies;
        std::ranges::copy_if(m_vcProxyInfo, std::back_inserter(proxies),
                             [state](const ProxyInfo& proxy) { return proxy.iState == state; });
        if (proxies.empty()) continue;
        const ProxyInfo& proxy = proxies[Random::between(0, static_cast<int>(proxies.size()) - 1)];
        host = proxy.strIP;
        port = proxy.iPort;
        SetState(m_vcProxyInfo, host, ProxyInfo::kInUse);
        return true;
    }
    return false;
}

void VK_LogicLayer::SetProxyNotConnectIP(const std::string& host) {
    if (!host.empty()) {
        SetState(m_vcProxyInfo, host, ProxyInfo::kUnreachable);
        const auto unreachable =
            std::ranges::count(m_vcProxyInfo, ProxyInfo::kUnreachable, &ProxyInfo::iState);
        if (unreachable <= kMostUnreachable && !m_vcProxyInfo.empty()) return;
    }
    SendGetProxyInfoFromServer(WebMsgWay::Background());
}

// Tells the server which ones don't work.
WebMsgResult VK_LogicLayer::SendGetProxyInfoFromServer(WebMsgWay way) {
    WebMsgRequest request(kWebGetProxyInfoFromServer);
    int reported = 0;
    for (const ProxyInfo& proxy : m_vcProxyInfo) {
        if (proxy.iState != ProxyInfo::kUnreachable || reported == kMostReported) continue;
        request.Add(ToAddress(proxy.strIP));
        ++reported;
    }
    return Send(request, way);
}

void VK_LogicLayer::HandleGetProxyInfoFromServer(WebMsgReply& reply, WebMsgResult& result) {
    struct Proxy {
        uint32_t address;
        int32_t port;
    };
    m_vcProxyInfo.clear();
    const int count = reply.ReadInt();
    for (const Proxy& proxy : reply.ReadList<Proxy>(count))
        m_vcProxyInfo.push_back({ToText(proxy.address), proxy.port});
}
