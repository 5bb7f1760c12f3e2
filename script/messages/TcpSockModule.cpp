#include <arpa/inet.h>

#include "script/Modules.h"
#include "script/messages/MessageModules.h"
#include "script/messages/TcpConnection.h"

namespace {

TcpConnection& Connections() { return *TcpConnection::getInstance(); }
uint32_t SwapLong(uint32_t number) { return htonl(number); }
uint16_t SwapShort(uint16_t number) { return htons(number); }

}  // namespace

void lua_module_tcp_sock() {
    using Text = const std::string&;
    ScriptModule("tcp_sock")
        .plainFunction("addConnection",
                       [](Text name, ScriptFunction read, ScriptFunction deleted) {
                           return Connections().AddConnection(name, read, deleted);
                       })
        .plainFunction("connect", [](Text name, Text host,
                                     uint16_t port) { return Connections().Connect(name, host, port); })
        .plainFunction("proxyConnect",
                       [](Text name, Text proxyHost, uint16_t proxyPort, Text host, uint16_t port) {
                           return Connections().ProxyConnect(name, proxyHost, proxyPort, host, port);
                       })
        .plainFunction("diconnect",
                       [](Text name, const Value& remove) {
                           return Connections().DisConnect(name, !remove.isBool() || remove.asBool());
                       })
        .plainFunction("sendMsg", [](Text name) { return Connections().SendMsg(name); })
        .plainFunction("clearAll", [] { Connections().ClearAll(); })
        .plainFunction("isConnected", [](Text name) { return Connections().IsConnected(name); })
        .plainFunction("htonl", SwapLong)
        .plainFunction("ntohl", SwapLong)
        .plainFunction("htons", SwapShort)
        .plainFunction("ntohs", SwapShort);
    MakeRequirable("tcp_sock");
}
