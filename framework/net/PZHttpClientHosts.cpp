// How the web client finds addresses beside the system's resolver.
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "framework/Ciphers.h"
#include "framework/ConfigStore.h"
#include "framework/Hex.h"
#include "framework/Text.h"
#include "framework/net/PZHttpClient.h"
#include "settings.h"

namespace {

constexpr double kFreshSeconds = 3600;
constexpr int kSwitchUnread = -1;

// What the HTTP-DNS service said about a host.
struct DPlusUrl {
    std::vector<std::string> addresses;
    double fetched = 0;  // on the steady clock
};

struct Hosts {
    std::mutex lock;
    std::map<std::string, std::string> map;
    int dPlusState = kSwitchUnread;
    std::string dPlusEndpoint{settings::httpDnsEndpoint};
    std::map<std::string, DPlusUrl> dPlusUrls;
};

Hosts& SharedHosts() {
    static Hosts hosts;
    return hosts;
}

}  // namespace

void PZHttpClient::AddDNSInfo(const std::string& host, const std::string& address) {
    Hosts& hosts = SharedHosts();
    std::lock_guard guard(hosts.lock);
    hosts.map[host] = address;
}

std::string PZHttpClient::GetIpFromMapDns(const std::string& host) {
    Hosts& hosts = SharedHosts();
    std::lock_guard guard(hosts.lock);
    const auto found = hosts.map.find(host);
    return found == hosts.map.end() ? std::string() : found->second;
}

void PZHttpClient::SetDPlus(int state) {
    Hosts& hosts = SharedHosts();
    std::lock_guard guard(hosts.lock);
    hosts.dPlusState = state;
}

void PZHttpClient::ReadDPlusState() {
    int state = 0;
    GetConfValue(state, "d_plus_state", "agent.txt", "agent_info");
    Hosts& hosts = SharedHosts();
    std::lock_guard guard(hosts.lock);
    if (hosts.dPlusState == kSwitchUnread) hosts.dPlusState = state;
}

void PZHttpClient::SetDPlusEndpoint(const std::string& url) {
    Hosts& hosts = SharedHosts();
    std::lock_guard guard(hosts.lock);
    hosts.dPlusEndpoint = url;
}

// The service is asked without the lock: other names needn't wait for it.
std::string PZHttpClient::GetIPFromMapDPlusUrl(const std::string& host) {
    Hosts& hosts = SharedHosts();
    std::unique_lock guard(hosts.lock);
    if (hosts.dPlusState == 0 || hosts.dPlusState == kSwitchUnread) return {};
    const double now = engine::Clock::steadySeconds();
    const auto known = hosts.dPlusUrls.find(host);
    if (known == hosts.dPlusUrls.end() || now - known->second.fetched >= kFreshSeconds) {
        const std::string endpoint = hosts.dPlusEndpoint;
        guard.unlock();
        std::vector<std::string> addresses = GetIPFromDPlusDRS(endpoint, host);
        if (addresses.empty()) return {};
        guard.lock();
        hosts.dPlusUrls[host] = {std::move(addresses), now};
    }
    const std::vector<std::string>& addresses = hosts.dPlusUrls[host].addresses;
    return addresses[engine::Random::between(0, static_cast<int>(addresses.size()) - 1)];
}

std::vector<std::string> PZHttpClient::GetIPFromDPlusDRS(const std::string& endpoint,
                                                         const std::string& host) {
    // A client of its own that finds the service by the system's resolver: the service can't be asked for
    // its own address, and this may be any thread.
    PZHttpClient client;
    client.m_bSystemNamesOnly = true;
    const std::string query =
        "dn=" + des_CharArrayToHexString(DES_Encrypt(host, settings::httpDnsKey, 0)) + "&id=24";
    std::string digits, cipher;
    const int result = client.GetWebsiteContent(endpoint, digits, query, Data::kQuery);
    if (result != kHttpOk || !ReadHexReply(digits, cipher)) {
        engine::log("the name service has no answer for %s: %d", host.c_str(), result);
        return {};
    }
    std::vector<std::string> addresses = CutString(DES_Encrypt(cipher, settings::httpDnsKey, 1), ";");
    std::erase_if(addresses, [](const std::string& address) { return !IsNumericHost(address); });
    return addresses;
}
