#include "framework/net/Proxy.h"

#include <arpa/inet.h>

#include "framework/Base64.h"

namespace {

constexpr size_t kLongestText = 255;
constexpr size_t kLongestAnswer = 2048;

constexpr char kSocks5 = 5;
constexpr char kConnect = 1;
enum Socks5Method : uint8_t { kNoLogin = 0, kPassword = 2 };
enum Socks5Address : uint8_t { kIpv4 = 1, kName = 3, kIpv6 = 4 };

std::string PortBytes(uint16_t port) { return {static_cast<char>(port >> 8), static_cast<char>(port)}; }
std::string WithLength(const std::string& text) { return static_cast<char>(text.size()) + text; }

// The four bytes of a dotted address; empty for a name.
std::string Ipv4Bytes(const std::string& host) {
    std::string bytes(4, '\0');
    return inet_pton(AF_INET, host.c_str(), bytes.data()) == 1 ? bytes : std::string();
}

}  // namespace

void Proxy::Initialize(__ProxyType__ type, const std::string& host, uint16_t port, const std::string& user,
                       const std::string& password) {
    *this = Proxy();
    m_eType = type;
    m_strHost = host.substr(0, kLongestText);
    m_iPort = port;
    m_strUser = user.substr(0, kLongestText);
    m_strPassword = password.substr(0, kLongestText);
}

int Proxy::MakePacket(Bytes answer) {
    if (m_eStep == Step::Open) return kProxyOpen;
    if (m_eStep == Step::Opening && m_strHost.empty()) return kProxyNoHost;
    if (m_eStep != Step::Opening) {
        if (answer.empty() || m_strAnswer.size() + answer.size() > kLongestAnswer) return kProxyBadAnswer;
        m_strAnswer += AsText(answer);
    }
    switch (m_eType) {
        case kProxySocks4: return Socks4Step();
        case kProxySocks5: return Socks5Step();
        case kProxyHttp: return HttpStep();
    }
    return kProxyRefused;
}

int Proxy::Send(std::string packet, Step next) {
    m_strPacket = std::move(packet);
    m_strAnswer.clear();
    m_eStep = next;
    return static_cast<int>(m_strPacket.size());
}

int Proxy::Opened(size_t length) {
    m_strAnswer.erase(0, length);
    m_eStep = Step::Open;
    return kProxyOpen;
}

int Proxy::HttpStep() {
    if (m_eStep == Step::Opening) {
        const std::string target = m_strHost + ":" + std::to_string(m_iPort);
        std::string request = "CONNECT " + target + " HTTP/1.1\r\nHost: " + target + "\r\n";
        if (!m_strUser.empty()) {
            const std::string login = "Basic " + ToBase64(AsBytes(m_strUser + ":" + m_strPassword)) + "\r\n";
            request += "Authorization: " + login + "Proxy-Authorization: " + login;
        }
        return Send(request + "\r\n", Step::Answer);
    }
    const size_t end = m_strAnswer.find("\r\n\r\n");
    if (end == std::string::npos) return kProxyIncomplete;
    const size_t space = std::min(m_strAnswer.find(' '), end);
    const std::string_view status = std::string_view(m_strAnswer).substr(space + 1, 3);
    if (status == "200") return Opened(end + 4);
    return status == "407" ? kProxyWantsLogin : kProxyRefused;
}

int Proxy::Socks4Step() {
    if (m_eStep == Step::Opening) {
        const std::string address = Ipv4Bytes(m_strHost);
        const std::string head = std::string({4, kConnect}) + PortBytes(m_iPort);
        const std::string noUser(1, '\0');
        if (!address.empty()) return Send(head + address + noUser, Step::Answer);
        return Send(head + std::string({0, 0, 0, 1}) + noUser + m_strHost + '\0', Step::Answer);
    }
    if (m_strAnswer.size() < 8) return kProxyIncomplete;
    constexpr char kGranted = 90, kNoIdentification = 92;
    if (m_strAnswer[0] == 0 && m_strAnswer[1] == kGranted) return Opened(8);
    return m_strAnswer[1] == kNoIdentification ? kProxyNoWay : kProxyRefused;
}

int Proxy::Socks5Step() {
    if (m_eStep == Step::Opening) {
        const bool login = !m_strUser.empty();
        return Send(
            login ? std::string({kSocks5, 2, kPassword, kNoLogin}) : std::string({kSocks5, 1, kNoLogin}),
            Step::Answer);
    }
    if (m_eStep == Step::Connect) return Socks5ConnectAnswer();
    if (m_strAnswer.size() < 2) return kProxyIncomplete;
    const char version = m_strAnswer[0], verdict = m_strAnswer[1];
    if (m_eStep == Step::Login) {
        if (version != 1) return kProxyRefused;
        return verdict == 0 ? Socks5ConnectRequest() : kProxyWantsLogin;
    }
    if (version == kSocks5 && verdict == kNoLogin) return Socks5ConnectRequest();
    if (version != kSocks5 || verdict != kPassword) return kProxyRefused;
    return Send('\1' + WithLength(m_strUser) + WithLength(m_strPassword), Step::Login);
}

int Proxy::Socks5ConnectRequest() {
    const std::string address = Ipv4Bytes(m_strHost);
    const std::string target = address.empty() ? char{kName} + WithLength(m_strHost) : char{kIpv4} + address;
    return Send(std::string({kSocks5, kConnect, 0}) + target + PortBytes(m_iPort), Step::Connect);
}

// Version, verdict, a zero, then the proxy's own address, whose kind decides how long the answer is.
int Proxy::Socks5ConnectAnswer() {
    if (m_strAnswer.size() < 5) return kProxyIncomplete;
    if (m_strAnswer[0] != kSocks5) return kProxyRefused;
    if (m_strAnswer[1] != 0) return kProxyNoWay;
    size_t addressLength = 4;
    if (m_strAnswer[3] == kIpv6) addressLength = 16;
    if (m_strAnswer[3] == kName) addressLength = 1 + static_cast<uint8_t>(m_strAnswer[4]);
    const size_t length = 4 + addressLength + 2;
    return m_strAnswer.size() < length ? kProxyIncomplete : Opened(length);
}
