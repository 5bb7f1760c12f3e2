// The framed connection of games, chat and scripts.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Ref.h"
#include "framework/Bytes.h"
#include "framework/net/Proxy.h"
#include "framework/net/Socket.h"

// Whoever owns a TcpClientSock and wants to hear from it.
class INetLogic {
public:
    virtual ~INetLogic() = default;
    // The connection is gone: 0 when it was lost, otherwise what the owner gave to DisconnectServer.
    virtual void CallbackDelSocketNode(int sockId, int reason) {}
    // One whole message, which lives as long as the call. False closes the connection, for reason 0.
    virtual bool CallbackTCPReadData(int sockId, Bytes message) { return true; }
};

// One connection that carries messages as frames, directly or through a proxy. It does nothing by itself:
// its owner polls it once a frame and hears of every message and every loss inside its own calls. The
// owner may reconnect or delete the client in any callback.
//
// All calls come from one thread at a time. A worker may connect, as long as nobody else touches the
// client meanwhile.
class TcpClientSock : public engine::Ref {
public:
    // A received frame has at most twice `readSize` bytes, a sent one twice `writeSize`, four of them the
    // frame's head; sizes below 1,024 count as 1,024. `owner` may be null and must outlive the client.
    TcpClientSock(int sockIndex, INetLogic* owner, int readSize, int writeSize);
    ~TcpClientSock() override;

    int GetIniSocketIndex() const { return m_iSockIndex; }
    INetLogic* GetIniNetLogic() const { return m_pOwner; }
    void SetINetLogic(INetLogic* owner) { m_pOwner = owner; }

    // From the next connection on. A port of 0 means no proxy.
    void IniProxyInfo(const std::string& host, uint16_t port, __ProxyType__ type = kProxyHttp,
                      const std::string& user = {}, const std::string& password = {});
    void ClearProxyInfo() { m_proxy = {}; }

    // The descriptor, or -1. Takes as long as the time-out (in seconds) of the way it goes. Through a proxy
    // it returns once the proxy is reached; messages sent before the tunnel is open wait for it.
    int ConnectServer(const std::string& host, uint16_t port, int directTimeout, int proxyTimeout);
    // Does nothing when there is no connection; otherwise tells the owner if `notify` is set.
    void DisconnectServer(int reason, bool notify);
    bool IsSocketConnectOK() const { return m_pConnection != nullptr; }

    // How many bytes the system took, 0 when they all wait for the next poll, -1 when the message can't be
    // sent: no connection, a length that fits no frame, or a connection that was lost just now.
    int SendMsg(Bytes message);

    // Sends what waits and hands over what has arrived, at most `readSize` bytes of it.
    void ReadSocketNodeData();

    // Connects, sends a request and waits up to seven seconds for a message. 0, or -1 without an answer.
    int BlockGetTcpMsg(const std::string& host, uint16_t port, Bytes request, std::string& answer);

private:
    struct ProxyInfo {
        std::string host;
        uint16_t port = 0;
        __ProxyType__ type = kProxyHttp;
        std::string user;
        std::string password;
    };

    // Everything that ends with a connection. Functions that call the owner hold on to it, so that they see
    // a closed socket when the owner has reconnected or deleted the client.
    struct Connection {
        Socket socket;
        std::vector<uint8_t> input;  // from the start of a frame on, `received` bytes of it
        size_t received = 0;
        std::vector<uint8_t> output;  // what the system hasn't taken yet
        Proxy proxy;
        bool tunnelOpen = true;
        double proxyLimit = 0;          // when the proxy must have answered, on the steady clock
        std::string* answer = nullptr;  // of the blocking request
    };

    int Lose(const char* why);
    int SendOutput();
    void StartTunnel(const std::string& host, uint16_t port);
    void ReadProxyAnswer();
    void BeginThroughTunnel();
    void HandOverFrames();

    int m_iSockIndex;
    INetLogic* m_pOwner;
    size_t m_readSize;
    size_t m_writeSize;
    ProxyInfo m_proxy;

    std::shared_ptr<Connection> m_pConnection;  // null without a connection
};
