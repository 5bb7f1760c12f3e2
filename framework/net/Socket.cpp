#include "framework/net/Socket.h"

#include <netdb.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <unistd.h>

#include <cerrno>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"

using std::chrono::duration;
using std::chrono::duration_cast;
using std::chrono::steady_clock;

namespace {

bool WaitFor(int descriptor, short event, int milliseconds) {
    const Deadline deadline(milliseconds / 1000.0);
    pollfd wanted{descriptor, event, 0};
    int ready = poll(&wanted, 1, milliseconds);
    while (ready < 0 && errno == EINTR) ready = poll(&wanted, 1, deadline.MillisecondsLeft());
    return ready != 0;
}

bool IsOnlyBusy(int error) { return error == EAGAIN || error == EWOULDBLOCK || error == EINTR; }

// A URL writes an IPv6 address in brackets, the system doesn't.
std::string WithoutBrackets(const std::string& host) {
    const bool bracketed = host.size() > 2 && host.front() == '[' && host.back() == ']';
    return bracketed ? host.substr(1, host.size() - 2) : host;
}

std::vector<SocketAddress> LookUp(const std::string& host, uint16_t port, int flags) {
    addrinfo wanted{};
    wanted.ai_family = AF_UNSPEC;
    wanted.ai_socktype = SOCK_STREAM;
    wanted.ai_flags = flags | AI_NUMERICSERV;
    addrinfo* first = nullptr;
    if (host.empty() ||
        getaddrinfo(WithoutBrackets(host).c_str(), std::to_string(port).c_str(), &wanted, &first) != 0) {
        return {};
    }
    std::vector<SocketAddress> addresses;
    for (const addrinfo* info = first; info; info = info->ai_next) {
        SocketAddress& address = addresses.emplace_back();
        std::memcpy(&address.storage, info->ai_addr, info->ai_addrlen);
        address.length = info->ai_addrlen;
    }
    freeaddrinfo(first);
    return addresses;
}

// 0, or the system's error.
int ConnectTo(const SocketAddress& address, int milliseconds, Socket& socket) {
    socket = Socket(::socket(address.storage.ss_family, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0));
    if (!socket.IsOpen()) return errno;
    const int on = 1;
    setsockopt(socket.Descriptor(), IPPROTO_TCP, TCP_NODELAY, &on, sizeof(on));

    const auto* target = reinterpret_cast<const sockaddr*>(&address.storage);
    if (connect(socket.Descriptor(), target, address.length) == 0) return 0;
    if (errno != EINPROGRESS) return errno;
    if (!socket.WaitToSend(milliseconds)) return ETIMEDOUT;
    int error = 0;
    socklen_t size = sizeof(error);
    getsockopt(socket.Descriptor(), SOL_SOCKET, SO_ERROR, &error, &size);
    return error;
}

}  // namespace

Deadline::Deadline(double seconds)
    : m_realEnd(steady_clock::now() + duration_cast<steady_clock::duration>(duration<double>(seconds))),
      m_fClockEnd(engine::Clock::steadySeconds() + seconds) {}

int Deadline::MillisecondsLeft() const {
    const auto real = duration_cast<duration<double>>(m_realEnd - steady_clock::now());
    const double left = std::min(real.count(), m_fClockEnd - engine::Clock::steadySeconds());
    return left <= 0 ? 0 : static_cast<int>(std::ceil(left * 1000));
}

std::string SocketAddress::Text() const {
    char text[NI_MAXHOST] = "";
    getnameinfo(reinterpret_cast<const sockaddr*>(&storage), length, text, sizeof(text), nullptr, 0,
                NI_NUMERICHOST);
    return text;
}

bool IsNumericHost(const std::string& host) { return !LookUp(host, 0, AI_NUMERICHOST).empty(); }

std::vector<SocketAddress> ResolveHost(const std::string& host, uint16_t port) {
    return LookUp(host, port, 0);
}

Socket& Socket::operator=(Socket&& other) noexcept {
    if (this != &other) {
        Close();
        m_iDescriptor = std::exchange(other.m_iDescriptor, -1);
    }
    return *this;
}

Socket Socket::Connect(const std::vector<SocketAddress>& addresses, double seconds) {
    const Deadline deadline(seconds);
    for (const SocketAddress& address : addresses) {
        const bool last = &address == &addresses.back();
        const int left = deadline.MillisecondsLeft();
        Socket socket;
        const int error = ConnectTo(address, last ? left : left / 2, socket);
        if (error == 0) return socket;
        engine::log("no connection to %s: %s", address.Text().c_str(), strerror(error));
    }
    return {};
}

std::string Socket::PeerAddress() const {
    SocketAddress address;
    address.length = sizeof(address.storage);
    getpeername(m_iDescriptor, reinterpret_cast<sockaddr*>(&address.storage), &address.length);
    return address.Text();
}

void Socket::Close() {
    if (IsOpen()) close(std::exchange(m_iDescriptor, -1));
}

ptrdiff_t Socket::Send(Bytes bytes) {
    const ptrdiff_t sent = send(m_iDescriptor, bytes.data(), bytes.size(), MSG_NOSIGNAL);
    if (sent >= 0) return sent;
    return IsOnlyBusy(errno) ? 0 : kFailed;
}

ptrdiff_t Socket::Receive(std::span<uint8_t> into) {
    const ptrdiff_t received = recv(m_iDescriptor, into.data(), into.size(), 0);
    if (received >= 0) return received > 0 ? received : kClosed;
    return IsOnlyBusy(errno) ? 0 : kFailed;
}

bool Socket::WaitToSendAll(Bytes bytes, const Deadline& deadline) {
    while (!bytes.empty()) {
        const ptrdiff_t sent = Send(bytes);
        if (sent < 0 || (sent == 0 && !WaitToSend(deadline.MillisecondsLeft()))) return false;
        bytes = bytes.subspan(sent);
    }
    return true;
}

bool Socket::WaitToSend(int milliseconds) const { return WaitFor(m_iDescriptor, POLLOUT, milliseconds); }
bool Socket::WaitToReceive(int milliseconds) const { return WaitFor(m_iDescriptor, POLLIN, milliseconds); }
