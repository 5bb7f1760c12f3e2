// The connections that scripts open themselves.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "framework/net/TcpClientSock.h"
#include "script/Conventions.h"
#include "script/LoginWatch.h"

// Each has a name and two script functions: one hears of every message, which then lies in g_luaMsgRes, the
// other of the connection's end. They are polled every frame, whatever scene a script shows, and closed when
// the player goes back to the login. Both functions may call anything here. Operations answer -1 for a name
// that nobody has.
class TcpConnection : public INetLogic {
public:
    static TcpConnection* getInstance();

    // Its id; -1 if the name is taken. Both numbers are script functions, which it owns from now on.
    int AddConnection(const std::string& name, int readHandler, int deleteHandler);
    // The descriptor, or -1. They block for up to five seconds.
    int Connect(const std::string& name, const std::string& host, uint16_t port);
    int ProxyConnect(const std::string& name, const std::string& proxyHost, uint16_t proxyPort,
                     const std::string& host, uint16_t port);
    // Names become free with the next update.
    int DisConnect(const std::string& name, bool remove);
    void ClearAll();
    // Sends g_luaMsgReqData; -1 also if it fits no frame. Without a connection it's dropped.
    int SendMsg(const std::string& name);
    bool IsConnected(const std::string& name) const;

    void CallbackDelSocketNode(int id, int reason) override;
    bool CallbackTCPReadData(int id, Bytes message) override;

private:
    struct SockNode {
        std::string name;
        int id;
        TcpClientSock sock;
        KeptFunction read, deleted;
        bool isToGo = false;
    };

    SockNode* GetSockNode(const std::string& name) const;
    SockNode* NodeWithId(int id) const;
    int Open(SockNode& node, const std::string& host, uint16_t port);
    void Mark(SockNode& node, bool isToGo);
    void update();

    // Only `update` erases, so that a node outlives every callback.
    std::vector<std::unique_ptr<SockNode>> m_nodes;
    int m_iLastID = 0;
    bool m_bUpdating = false;
    LoginWatch m_login;
};
