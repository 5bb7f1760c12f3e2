// The ways to a server whose usual one may be blocked.
#pragma once

#include <deque>
#include <functional>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

#include "engine/net/HttpClient.h"

// How to reach a server: the host to ask, and the address to use in place of the one that its name stands
// for.
struct HostWay {
    std::string host, address{};

    bool operator==(const HostWay&) const = default;
};

// For the engine's client. The request goes to the way's host, and names the registered one. An address only
// replaces the look-up of the host's name: the certificate is checked against that.
engine::HttpRequest RequestOnWay(const std::string& url, const HostWay& way, int timeOut, bool once = false);

// One host with its backup hosts. The ways are taken in this order: the names of the hosts, the addresses
// that a public name service gives for them, then those that were registered; of the last two, the main
// host's come first, and each host's own by chance. A way that works is kept until it fails.
//
// Any thread may call these.
class HostInfo {
public:
    // Asks the name service. Each host is looked up once; nothing means that there was no time for it.
    using LookUp = std::function<std::optional<std::vector<std::string>>(const std::string& host)>;

    explicit HostInfo(const std::string& host) : m_hosts{{.name = host}}, m_using{host} {}
    // The record of a main host; it's there from its first use to the end.
    static HostInfo& GetMainHostInfo(const std::string& host);

    // An address for the main host or a backup host, which is new if it isn't known yet. A text that is too
    // short for an address only adds the host.
    void AddDnsIp(const std::string& host, const std::string& address);

    // At once, even if another thread asks the name service.
    HostWay GetUsingHost() const;
    // Goes on to the next way, unless another thread has left the failed one already. False when all have
    // failed: the network itself may be to blame, so later requests try them again, one each.
    bool UseNextHost(const HostWay& failed, const LookUp& lookUp);

private:
    struct HostInfo_Single {
        std::string name;
        std::vector<std::string> dohIps{}, dnsIps{};  // looked up, and registered
        bool isLookedUp = false;
    };

    std::optional<HostWay> FindNextWay(const LookUp& lookUp);
    std::optional<HostWay> AnyWay(const std::string& host, const std::vector<std::string>& addresses) const;
    bool HasFailed(const HostWay& way) const;

    std::mutex m_lock;                     // may be held for as long as a look-up takes
    std::vector<HostInfo_Single> m_hosts;  // the main host first
    mutable std::mutex m_usingLock;
    HostWay m_using;
    std::deque<HostWay> m_failed;  // in the order of their failures
};
