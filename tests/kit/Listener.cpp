#include "tests/kit/Listener.h"

#include <arpa/inet.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/eventfd.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <csignal>
#include <stdexcept>

#include "engine/core/Clock.h"

namespace {

// After so long without a frame the main thread waits for something, or there is none.
constexpr double kStandstill = 0.1;

double RealSeconds() {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

// A listening socket; -1 if the port is taken. Port 0 takes any.
int ListenOn(int port) {
    const int socket = ::socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    const int on = 1;
    setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &on, sizeof(on));
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(static_cast<uint16_t>(port));
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    if (bind(socket, reinterpret_cast<sockaddr*>(&address), sizeof(address)) == 0 &&
        listen(socket, 16) == 0) {
        return socket;
    }
    close(socket);
    return -1;
}

int PortOf(int socket) {
    sockaddr_in address{};
    socklen_t size = sizeof(address);
    getsockname(socket, reinterpret_cast<sockaddr*>(&address), &size);
    return ntohs(address.sin_port);
}

// Neighbouring ports, one socket each.
std::vector<int> ListenOnNeighbours(int count) {
    for (int tries = 0; tries < 100; ++tries) {
        std::vector<int> sockets{ListenOn(0)};
        const int first = PortOf(sockets[0]);
        while (sockets.back() >= 0 && static_cast<int>(sockets.size()) < count) {
            sockets.push_back(ListenOn(first + static_cast<int>(sockets.size())));
        }
        if (sockets.back() >= 0) return sockets;
        for (const int socket : sockets) close(socket);
    }
    throw std::runtime_error("there are no free ports for the test's server");
}

}  // namespace

Listener::Listener(Events events, int ports, const Certificate* certificate)
    : m_events(std::move(events)),
      m_certificate(certificate),
      m_ports(ListenOnNeighbours(ports)),
      m_firstPort(PortOf(m_ports[0])),
      m_wake(eventfd(0, EFD_NONBLOCK | EFD_CLOEXEC)),
      m_thread([this] { Serve(); }) {}

Listener::~Listener() {
    Stop();
    for (const int socket : m_ports) close(socket);
    close(m_wake);
}

void Listener::Stop() {
    if (!m_thread.joinable()) return;
    {
        const std::lock_guard lock(m_lock);
        m_stops = true;
    }
    eventfd_write(m_wake, 1);
    m_thread.join();
}

void Listener::ForEach(std::function<void(Peer&)> task) {
    {
        const std::lock_guard lock(m_lock);
        m_tasks.push_back(std::move(task));
    }
    eventfd_write(m_wake, 1);
}

void Listener::Settle() {
    if (std::this_thread::get_id() == m_thread.get_id()) return;
    std::unique_lock lock(m_lock);
    if (IsResting()) return;
    const uint64_t call = ++m_asked;
    eventfd_write(m_wake, 1);
    m_hasSettled.wait(lock, [&] { return m_answered >= call; });
}

// Most frames find the thread asleep with nothing to wake it for. It can't go on while the lock is held.
bool Listener::IsResting() const {
    if (!m_sleeps || !m_tasks.empty()) return false;
    std::vector<pollfd> sockets = Sockets();
    return poll(sockets.data(), sockets.size(), 0) == 0;
}

// Goes round until there is nothing left to do; only then it answers those who wait for that, and sleeps.
void Listener::Serve() {
    sigset_t broken;
    sigemptyset(&broken);
    sigaddset(&broken, SIGPIPE);
    pthread_sigmask(SIG_BLOCK, &broken, nullptr);

    bool isIdle = false;
    for (;;) {
        uint64_t asked = 0;
        int milliseconds = 0;
        {
            const std::lock_guard lock(m_lock);
            if (m_stops) return m_peers.clear();
            asked = m_asked;
            isIdle = isIdle && m_tasks.empty() && m_answered == asked;
            if (isIdle) milliseconds = MillisecondsToNextStep();
            m_sleeps = milliseconds < 0;
        }
        bool hasWorked = AwaitSockets(milliseconds);
        hasWorked |= RunTasks();
        for (const auto& peer : m_peers) hasWorked |= SendSteps(*peer);
        DropGone();
        isIdle = !hasWorked;
        if (!isIdle) continue;
        m_withheld = static_cast<int>(std::count_if(m_peers.begin(), m_peers.end(), [](const auto& peer) {
            return peer->withholds || peer->m_pauses;
        }));
        const std::lock_guard lock(m_lock);
        m_answered = asked;
        m_hasSettled.notify_all();
    }
}

bool Listener::RunTasks() {
    std::vector<Task> tasks;
    {
        const std::lock_guard lock(m_lock);
        tasks.swap(m_tasks);
    }
    for (const Task& task : tasks) {
        for (const auto& peer : m_peers) task(*peer);
    }
    return !tasks.empty();
}

int Listener::MillisecondsToNextStep() const {
    double end = INFINITY;
    for (const auto& peer : m_peers) {
        if (peer->m_pauses) end = std::min(end, peer->m_realEnd);
    }
    if (std::isinf(end)) return -1;
    const double rest = std::max({0.0, end - RealSeconds(), kStandstill - outside::SecondsSinceFrame()});
    return static_cast<int>(std::ceil(rest * 1000));
}

std::vector<pollfd> Listener::Sockets() const {
    std::vector<pollfd> waiting;
    waiting.reserve(1 + m_ports.size() + m_peers.size());
    waiting.push_back({m_wake, POLLIN, 0});
    for (const int socket : m_ports) waiting.push_back({socket, POLLIN, 0});
    for (const auto& peer : m_peers) {
        const short events = peer->m_wire.IsFull() ? POLLIN | POLLOUT : POLLIN;
        waiting.push_back({peer->m_wire.Socket(), events, 0});
    }
    return waiting;
}

bool Listener::AwaitSockets(int milliseconds) {
    std::vector<pollfd> waiting = Sockets();
    const int ready = poll(waiting.data(), waiting.size(), milliseconds);
    {
        const std::lock_guard lock(m_lock);
        m_sleeps = false;
    }
    if (ready <= 0) return false;

    eventfd_t ignored;
    eventfd_read(m_wake, &ignored);
    bool hasWorked = false;
    auto state = waiting.begin() + 1 + static_cast<ptrdiff_t>(m_ports.size());
    for (const auto& peer : m_peers) {
        if ((state++)->revents) hasWorked |= Receive(*peer);
    }
    for (size_t i = 0; i < m_ports.size(); ++i) {
        if (!waiting[i + 1].revents) continue;
        Accept(m_ports[i], static_cast<int>(i));
        hasWorked = true;
    }
    return hasWorked;
}

void Listener::Accept(int listening, int port) {
    const int socket = accept4(listening, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
    if (socket < 0) return;
    const int on = 1;
    setsockopt(socket, IPPROTO_TCP, TCP_NODELAY, &on, sizeof(on));
    m_peers.push_back(std::make_unique<Peer>(socket, m_certificate, port));
    if (m_events.opened) m_events.opened(*m_peers.back());
}

bool Listener::Receive(Peer& peer) {
    char buffer[16384];
    const size_t before = peer.received.size();
    ssize_t size = 0;
    while ((size = peer.m_wire.Read(buffer, sizeof(buffer))) > 0) peer.received.append(buffer, size);
    if (peer.received.size() > before && m_events.received) m_events.received(peer);
    peer.m_isGone |= size == Wire::kOver;
    return true;
}

// Does what it can of the step now.
bool Listener::IsDone(Peer& peer, Peer::Step& step) {
    using Kind = Peer::Step::Kind;
    if (step.kind == Kind::Pause) {
        const double real = RealSeconds(), simulated = engine::Clock::steadySeconds();
        if (!std::exchange(peer.m_pauses, true)) {
            peer.m_realEnd = real + step.seconds;
            peer.m_simulatedEnd = simulated + step.seconds;
        }
        const bool isOver = outside::SecondsSinceFrame() > kStandstill ? real >= peer.m_realEnd
                                                                       : simulated >= peer.m_simulatedEnd;
        peer.m_pauses = !isOver;
        return !peer.m_pauses;
    }
    if (step.kind != Kind::Send) {
        if (step.kind == Kind::Reset) peer.m_wire.Reset();
        return peer.m_isGone = true;
    }
    while (peer.m_sent < step.bytes.size()) {
        const ssize_t size =
            peer.m_wire.Write(step.bytes.data() + peer.m_sent, step.bytes.size() - peer.m_sent);
        if (size == Wire::kOver) return peer.m_isGone = true;
        if (size == Wire::kNotNow) return false;
        peer.m_sent += size;
    }
    peer.m_sent = 0;
    return true;
}

bool Listener::SendSteps(Peer& peer) {
    bool hasWorked = false;
    while (!peer.m_isGone && !peer.m_steps.empty() && IsDone(peer, peer.m_steps.front())) {
        peer.m_steps.pop_front();
        hasWorked = true;
    }
    return hasWorked;
}

void Listener::DropGone() {
    for (auto peer = m_peers.begin(); peer != m_peers.end();) {
        if (!(*peer)->m_isGone) {
            ++peer;
            continue;
        }
        if (m_events.closed) m_events.closed(**peer);
        peer = m_peers.erase(peer);
    }
}
