// TCP sockets: the timed connect, the waiting and the sending that every transport of the game shares.
#pragma once

#include <sys/socket.h>

#include <chrono>
#include <cstdint>
#include <string>
#include <vector>

#include "framework/Bytes.h"

// The end of a wait for somebody outside. It has come as soon as either real time or the game's steady
// clock says so: a test that simulates the clock can neither hang in a wait nor has to sit one out.
class Deadline {
public:
    explicit Deadline(double seconds);
    bool Passed() const { return MillisecondsLeft() == 0; }
    int MillisecondsLeft() const;

private:
    std::chrono::steady_clock::time_point m_realEnd;
    double m_fClockEnd;
};

// A numeric address, IPv4 or IPv6, with its port.
struct SocketAddress {
    sockaddr_storage storage{};
    socklen_t length = 0;

    std::string Text() const;
};

// Whether a host is an address already, as "10.0.0.1", "::1" or "[::1]".
bool IsNumericHost(const std::string& host);

// The addresses of a host, the system's favourite first; none when it is unknown. For a name this may
// take as long as the system's resolver likes.
std::vector<SocketAddress> ResolveHost(const std::string& host, uint16_t port);

// One connection, closed with the object. Nothing here raises a signal, and only the functions that are
// named Wait and Connect take time.
class Socket {
public:
    Socket() = default;
    explicit Socket(int descriptor) : m_iDescriptor(descriptor) {}
    ~Socket() { Close(); }
    Socket(Socket&& other) noexcept : m_iDescriptor(std::exchange(other.m_iDescriptor, -1)) {}
    Socket& operator=(Socket&& other) noexcept;

    // Connects to the first address that answers. One that stays silent uses up at most half of the time
    // while others are left.
    static Socket Connect(const std::vector<SocketAddress>& addresses, double seconds);

    bool IsOpen() const { return m_iDescriptor >= 0; }
    int Descriptor() const { return m_iDescriptor; }
    // The address of the other side.
    std::string PeerAddress() const;
    void Close();

    // How many bytes moved; 0 when the system has no room or no data right now, kClosed when the peer has
    // ended the connection in good order and kFailed when it broke.
    static constexpr ptrdiff_t kClosed = -1, kFailed = -2;
    ptrdiff_t Send(Bytes bytes);
    ptrdiff_t Receive(std::span<uint8_t> into);

    // Sends everything. False when the connection or the time ended before that.
    bool WaitToSendAll(Bytes bytes, const Deadline& deadline);

    // False when the time passed first. A connection that is over counts as ready: the next call tells.
    bool WaitToSend(int milliseconds) const;
    bool WaitToReceive(int milliseconds) const;

private:
    int m_iDescriptor = -1;
};
