#include "script/Modules.h"
#include "script/messages/MessageModules.h"

void RegisterScriptMessages() {
    AddScriptModule(ModuleOrder::kTcpSock, lua_module_tcp_sock);
    AddScriptModule(ModuleOrder::kMsgProto, lua_module_msg_proto);
}
