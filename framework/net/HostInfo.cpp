#include "framework/net/HostInfo.h"

#include <algorithm>
#include <map>

#include "engine/core/Random.h"
#include "framework/net/PZHttpClient.h"
#include "framework/net/Socket.h"

namespace {

constexpr size_t kShortestAddress = 7;  // as "1.2.3.4"

struct Records {
    std::mutex lock;
    std::map<std::string, HostInfo> hosts;
};

}  // namespace

engine::HttpRequest RequestOnWay(const std::string& url, const HostWay& way, int timeOut, bool once) {
    const size_t start = url.starts_with("https://") ? 8 : url.starts_with("http://") ? 7 : 0;
    const size_t end = std::min(url.find_first_of("/?", start), url.size());
    const size_t hostSize = PZHttpClient::ParseURL(url).host.size();
    return {.url = url.substr(0, start) + way.host + url.substr(start + hostSize),
            .headers = {"Host:" + url.substr(start, end - start), "Cache-Control:no-cache"},
            .connectTo = way.address,
            .timeoutSeconds = timeOut,
            .once = once};
}

HostInfo& HostInfo::GetMainHostInfo(const std::string& host) {
    static Records* records = new Records;  // threads may still use it at exit
    const std::lock_guard guard(records->lock);
    return records->hosts.try_emplace(host, host).first->second;
}

void HostInfo::AddDnsIp(const std::string& host, const std::string& address) {
    const std::lock_guard guard(m_lock);
    auto found = std::ranges::find(m_hosts, host, &HostInfo_Single::name);
    if (found == m_hosts.end()) found = m_hosts.insert(found, {.name = host});
    if (address.size() >= kShortestAddress) found->dnsIps.push_back(address);
}

HostWay HostInfo::GetUsingHost() const {
    const std::lock_guard guard(m_usingLock);
    return m_using;
}

bool HostInfo::UseNextHost(const HostWay& failed, const LookUp& lookUp) {
    const std::lock_guard guard(m_lock);
    if (GetUsingHost() != failed) return true;
    m_failed.push_back(failed);
    const std::optional<HostWay> next = FindNextWay(lookUp);
    {
        const std::lock_guard usingGuard(m_usingLock);
        m_using = next.value_or(m_failed.front());
    }
    if (!next) m_failed.pop_front();
    return next.has_value();
}

std::optional<HostWay> HostInfo::FindNextWay(const LookUp& lookUp) {
    for (const HostInfo_Single& host : m_hosts) {
        if (!HasFailed({host.name})) return HostWay{host.name};
    }
    for (HostInfo_Single& host : m_hosts) {
        if (!host.isLookedUp && !IsNumericHost(host.name)) {
            const auto addresses = lookUp(host.name);
            host.isLookedUp = addresses.has_value();
            if (addresses) host.dohIps = *addresses;
        }
        if (auto way = AnyWay(host.name, host.dohIps)) return way;
    }
    for (const HostInfo_Single& host : m_hosts) {
        if (auto way = AnyWay(host.name, host.dnsIps)) return way;
    }
    return std::nullopt;
}

std::optional<HostWay> HostInfo::AnyWay(const std::string& host,
                                        const std::vector<std::string>& addresses) const {
    std::vector<HostWay> ways;
    for (const std::string& address : addresses) {
        if (!HasFailed({host, address})) ways.push_back({host, address});
    }
    if (ways.empty()) return std::nullopt;
    return ways[engine::Random::between(0, static_cast<int>(ways.size()) - 1)];
}

bool HostInfo::HasFailed(const HostWay& way) const {
    return std::ranges::find(m_failed, way) != m_failed.end();
}
