#include "tests/kit/ByteServer.h"

#include <algorithm>
#include <thread>

std::vector<Act> InPieces(std::string_view bytes, size_t size, double pause) {
    std::vector<Act> acts;
    for (; !bytes.empty(); bytes.remove_prefix(std::min(size, bytes.size()))) {
        acts.push_back(Act::Send(std::string(bytes.substr(0, size))));
        acts.push_back(Act::Pause(pause));
    }
    return acts;
}

ByteServer::ByteServer(std::vector<std::vector<Act>> connections, const Certificate* certificate)
    : m_connections(std::move(connections)),
      m_listener({.opened =
                      [this](auto& peer) {
                          const std::lock_guard lock(m_lock);
                          m_progress[&peer] = {m_received.size(), 0};
                          m_received.emplace_back();
                          GoOn(peer);
                      },
                  .received =
                      [this](auto& peer) {
                          const std::lock_guard lock(m_lock);
                          m_received[m_progress[&peer].connection] += std::exchange(peer.received, {});
                          GoOn(peer);
                      },
                  .closed = [this](auto& peer) { m_progress.erase(&peer); }},
                 1, certificate) {}

std::vector<std::string> ByteServer::Received() {
    m_listener.Settle();
    const std::lock_guard lock(m_lock);
    return m_received;
}

void ByteServer::AwaitClients(ptrdiff_t count) {
    const auto haveCome = [&] {
        return std::ranges::count_if(Received(), [](const auto& bytes) { return !bytes.empty(); }) >= count;
    };
    while (!haveCome()) std::this_thread::sleep_for(std::chrono::milliseconds(5));
}

void ByteServer::GoOn(Listener::Peer& peer) {
    static const std::vector<Act> kSilence;
    Progress& progress = m_progress[&peer];
    const size_t script = std::min(progress.connection, m_connections.size() - 1);
    const auto& acts = m_connections.empty() ? kSilence : m_connections[script];
    for (; progress.act < acts.size(); ++progress.act) {
        const Act& act = acts[progress.act];
        switch (act.kind) {
            case Act::Kind::Send: peer.Send(act.bytes); break;
            case Act::Kind::Pause: peer.Pause(act.number); break;
            case Act::Kind::Close: peer.Close(); break;
            case Act::Kind::Reset: peer.Reset(); break;
            case Act::Kind::AwaitBytes:
                if (static_cast<double>(m_received[progress.connection].size()) < act.number) return;
        }
    }
    peer.withholds = true;
}
