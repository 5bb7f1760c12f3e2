// The owner of a connection that a script has made.
#pragma once

#include <vector>

#include "framework/framework.h"
#include "framework/net/TcpClientSock.h"

namespace rummy_ns {

// It passes both events on to the functions of the same names in its field "delegate"; a message comes as a
// "com.Buffer". It belongs to the script, and may be collected at any time.
class LuaNetLogic : public INetLogic {
public:
    ~LuaNetLogic() override;

    // Becomes the client's owner. The client has none any more when this one goes.
    void Own(TcpClientSock* client);

    void CallbackDelSocketNode(int sockId, int reason) override;
    // Only an answer of false closes the connection.
    bool CallbackTCPReadData(int sockId, Bytes message) override;

private:
    std::vector<WeakRef<TcpClientSock>> m_clients;
};

}  // namespace rummy_ns
