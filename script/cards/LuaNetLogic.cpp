#include "script/cards/LuaNetLogic.h"

#include "app/hooks/PurchaseHooks.h"
#include "engine/script/ScriptValue.h"
#include "script/com/Buffer.h"

namespace rummy_ns {

LuaNetLogic::~LuaNetLogic() {
    forgetPlainObject(this, scriptClass<LuaNetLogic>);
    for (const WeakRef<TcpClientSock>& client : m_clients) {
        if (client && client->GetIniNetLogic() == this) client->SetINetLogic(nullptr);
    }
}

void LuaNetLogic::Own(TcpClientSock* client) {
    std::erase_if(m_clients, [client](const auto& other) { return !other || other == client; });
    m_clients.emplace_back(client);
    client->SetINetLogic(this);
}

void LuaNetLogic::CallbackDelSocketNode(int sockId, int reason) {
    constexpr int kLost = 0;
    callScriptDelegate(this, "CallbackDelSocketNode", sockId, reason);
    if (reason == kLost) PurchaseHooks::checkBalance();  // the script may not know what the room has paid
}

bool LuaNetLogic::CallbackTCPReadData(int sockId, Bytes message) {
    return callScriptDelegate<std::optional<bool>>(this, "CallbackTCPReadData", sockId,
                                                   common_ns::Buffer::create(message))
        .value_or(true);
}

}  // namespace rummy_ns
