// Serves connections on loopback, on one thread of its own. The servers of the kit are built on it.
#pragma once

#include <poll.h>

#include <atomic>
#include <condition_variable>
#include <deque>
#include <functional>
#include <list>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>
#include <thread>
#include <vector>

#include "tests/kit/Outside.h"
#include "tests/kit/Wire.h"

class Listener : outside::Server {
public:
    // One connection. It belongs to the listener's thread.
    class Peer {
    public:
        Peer(int socket, const Certificate* certificate, int port)
            : m_wire(socket, certificate), m_port(port) {}
        int Port() const { return m_port; }  // 0 is the listener's first port
        // What has come and isn't used up yet; the owner takes from its front.
        std::string received;
        // Leaves a request unanswered on purpose: simulated time goes on meanwhile.
        bool withholds = false;

        // These happen one after the other, each when all before it is done. A pause takes simulated
        // time, or real time while the main thread steps no frames.
        void Send(std::string_view bytes) { m_steps.push_back({Step::Kind::Send, std::string(bytes), 0}); }
        void Pause(double seconds) { m_steps.push_back({Step::Kind::Pause, {}, seconds}); }
        void Close() { m_steps.push_back({Step::Kind::Close, {}, 0}); }
        // Ends the connection as a crashed peer does.
        void Reset() { m_steps.push_back({Step::Kind::Reset, {}, 0}); }

    private:
        friend class Listener;
        struct Step {
            enum class Kind { Send, Pause, Close, Reset } kind;
            std::string bytes;
            double seconds;
        };
        Wire m_wire;
        int m_port;
        std::deque<Step> m_steps;
        size_t m_sent = 0;  // bytes of the first step
        bool m_pauses = false, m_isGone = false;
        double m_realEnd = 0, m_simulatedEnd = 0;  // of the pause
    };

    // They run on the listener's thread, while the main thread may be in the middle of a frame: they must not
    // touch the program.
    struct Events {
        std::function<void(Peer&)> opened{}, received{}, closed{};
    };

    // Listens on that many neighbouring ports, with TLS if there is a certificate.
    explicit Listener(Events events, int ports = 1, const Certificate* certificate = nullptr);
    // Ends all connections.
    ~Listener();

    int Port() const { return m_firstPort; }
    // Runs a function for each open connection, soon and on the listener's thread.
    void ForEach(std::function<void(Peer&)> task);

    void Settle() override;
    int Withheld() const override { return m_withheld; }
    void Stop() override;

private:
    using Task = std::function<void(Peer&)>;

    void Serve();
    bool IsResting() const;
    std::vector<pollfd> Sockets() const;  // what wakes the thread, the ports, the peers
    // These tell whether there was anything to do.
    bool RunTasks();
    bool SendSteps(Peer& peer);
    bool AwaitSockets(int milliseconds);
    bool Receive(Peer& peer);
    void Accept(int socket, int port);
    bool IsDone(Peer& peer, Peer::Step& step);
    void DropGone();
    int MillisecondsToNextStep() const;

    const Events m_events;
    const Certificate* const m_certificate;
    std::vector<int> m_ports;  // listening sockets
    int m_firstPort = 0, m_wake = -1;
    std::list<std::unique_ptr<Peer>> m_peers;
    std::atomic<int> m_withheld{0};
    std::mutex m_lock;
    std::condition_variable m_hasSettled;
    std::vector<Task> m_tasks;
    uint64_t m_asked = 0, m_answered = 0;  // calls of Settle
    bool m_sleeps = false;                 // until a socket wakes it
    bool m_stops = false;
    std::thread m_thread;
};
