// The handshake that opens a tunnel through a proxy, on a connection that exists already. It only makes
// and judges packets; its caller moves the bytes and decides how long to wait.
#pragma once

#include <cstdint>
#include <string>

#include "framework/Bytes.h"

enum __ProxyType__ {
    kProxySocks4 = 0,  // with names instead of addresses, as version 4a has them
    kProxySocks5 = 1,
    kProxyHttp = 2,  // CONNECT
};

// What `MakePacket` answers when there is no packet to send.
enum ProxyResult {
    kProxyOpen = 0,
    kProxyRefused = -1,
    kProxyBadAnswer = -2,  // none where one is due, or one without end
    kProxyIncomplete = -3,
    kProxyWantsLogin = -4,
    kProxyNoWay = -5,  // the proxy can't reach the server
    kProxyNoHost = -6,
};

class Proxy {
public:
    // Begins a new handshake for a tunnel to `host`. User and password are cut after 255 characters.
    void Initialize(__ProxyType__ type, const std::string& host, uint16_t port, const std::string& user = {},
                    const std::string& password = {});

    // Called without an answer first, then with every piece of the proxy's answers. Above 0: the length of
    // the packet to send next; otherwise a ProxyResult.
    int MakePacket(Bytes answer = {});
    Bytes GetPacketBuff() const { return AsBytes(m_strPacket); }

    // Once the tunnel is open: what the server has already sent through it, behind the proxy's answer.
    Bytes GetServerBytes() const { return AsBytes(m_strAnswer); }

private:
    enum class Step { Opening, Answer, Login, Connect, Open };

    int HttpStep();
    int Socks4Step();
    int Socks5Step();
    int Socks5ConnectRequest();
    int Socks5ConnectAnswer();
    // Sends `packet` and goes on at `next` with its answer.
    int Send(std::string packet, Step next);
    // The tunnel is open; the first `length` bytes of what has arrived were the proxy's.
    int Opened(size_t length);

    __ProxyType__ m_eType = kProxyHttp;
    Step m_eStep = Step::Opening;
    std::string m_strHost;
    uint16_t m_iPort = 0;
    std::string m_strUser;
    std::string m_strPassword;
    std::string m_strPacket;
    std::string m_strAnswer;
};
