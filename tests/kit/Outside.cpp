#include "tests/kit/Outside.h"

#include <openssl/ssl.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cstdlib>
#include <mutex>
#include <thread>
#include <vector>

#include "engine/scene/Director.h"

namespace outside {
namespace {

using namespace std::chrono_literals;
using RealClock = std::chrono::steady_clock;

std::atomic<RealClock::time_point> g_lastFrame{};

// Main thread only.
std::vector<Server*> g_servers;

bool IsMainThreadAwaited() { return engine::Director::getInstance()->getScheduler()->hasPostedFunctions(); }

int SettleServers() {
    int withheld = 0;
    for (Server* server : g_servers) {
        server->Settle();
        withheld += server->Withheld();
    }
    return withheld;
}

}  // namespace

Server::Server() {
    static std::once_flag once;
    std::call_once(once, [] {
        OPENSSL_init_ssl(0, nullptr);  // so that the library ends after the servers
        std::atexit([] {
            for (Server* server : g_servers) server->Stop();
        });
    });
    g_servers.push_back(this);
}
Server::~Server() { std::erase(g_servers, this); }

void Settle() {
    constexpr auto kFrame = 16667us;
    constexpr auto kPatience = 2s;  // longer silence means that nobody will answer
    static int givenUp = 0;

    const auto start = RealClock::now();
    for (;;) {
        const int withheld = SettleServers();
        const int underWay = UnderWay();
        if (underWay != givenUp) givenUp = 0;
        if (underWay == 0 || IsMainThreadAwaited()) break;
        if (RealClock::now() - start > kPatience) givenUp = underWay;
        if (underWay <= std::max(withheld, givenUp)) {
            std::this_thread::sleep_until(g_lastFrame.load() + kFrame);
            break;
        }
        std::this_thread::sleep_for(100us);
    }
    g_lastFrame = RealClock::now();
}

double SecondsSinceFrame() {
    return std::chrono::duration<double>(RealClock::now() - g_lastFrame.load()).count();
}

}  // namespace outside
