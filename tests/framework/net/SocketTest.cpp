#include "framework/net/Socket.h"

#include <arpa/inet.h>
#include <gtest/gtest.h>

namespace {

// Listens on loopback, but takes nobody in: only as many clients as fit in the queue are connected.
struct SilentServer {
    explicit SilentServer(const char* host, int queue = 8) : address(ResolveHost(host, 0).at(0)) {
        auto* name = reinterpret_cast<sockaddr*>(&address.storage);
        socket = Socket(::socket(name->sa_family, SOCK_STREAM, 0));
        isThere =
            bind(socket.Descriptor(), name, address.length) == 0 && listen(socket.Descriptor(), queue) == 0;
        getsockname(socket.Descriptor(), name, &address.length);
    }
    SocketAddress address;
    Socket socket;
    bool isThere;
};

}  // namespace

TEST(Socket, KnowsNumericHosts) {
    for (const char* host : {"10.0.0.1", "::1", "[::1]"}) EXPECT_TRUE(IsNumericHost(host)) << host;
    for (const char* host : {"", "localhost", "10.0.0.1.example", "[]"})
        EXPECT_FALSE(IsNumericHost(host)) << host;
}

TEST(Socket, TriesTheNextAddressWhenOneIsDead) {
    SilentServer gone("127.0.0.1"), server("127.0.0.1");
    gone.socket.Close();
    const Socket socket = Socket::Connect({gone.address, server.address}, 5);
    ASSERT_TRUE(socket.IsOpen());
    EXPECT_EQ(socket.PeerAddress(), "127.0.0.1");
    EXPECT_FALSE(Socket::Connect({gone.address}, 5).IsOpen());
    EXPECT_FALSE(Socket::Connect({}, 5).IsOpen());
}

TEST(Socket, ConnectsByIpv6) {
    const SilentServer server("::1");
    if (!server.isThere) GTEST_SKIP() << "this machine has no IPv6";
    EXPECT_EQ(Socket::Connect({server.address}, 5).PeerAddress(), "::1");
}

TEST(Socket, GivesUpOnASilentServerInTime) {
    const SilentServer server("127.0.0.1", 0);
    std::vector<Socket> queued;
    const auto start = std::chrono::steady_clock::now();
    do queued.push_back(Socket::Connect({server.address}, 0.3));
    while (queued.back().IsOpen() && queued.size() < 10);
    const std::chrono::duration<double> waited = std::chrono::steady_clock::now() - start;
    EXPECT_FALSE(queued.back().IsOpen());
    EXPECT_GE(waited.count(), 0.3);
    EXPECT_LT(waited.count(), 2);
}
