// A class that "pzcommon" has too is the same one here: only what it lacks there is added.
#include "framework/Ciphers.h"
#include "framework/PZLocalData.h"
#include "framework/PZRemoveChildManage.h"
#include "framework/net/PZHttpClient.h"
#include "framework/net/PZWebClient.h"
#include "script/Conventions.h"
#include "script/cards/CardModules.h"
#include "script/cards/LuaNetLogic.h"
#include "script/com/Buffer.h"
#include "update/PZFileDowndloader.h"

namespace {

using common_ns::Buffer;

// Only the number of its arguments is checked.
template <class T, class... Arguments>
NoResult WithoutEffect(T*, Arguments...) {
    return {};
}

// The only owner that scripts can make is this one.
using SocketOwner = std::optional<rummy_ns::LuaNetLogic*>;

void SetSocketOwner(TcpClientSock* client, SocketOwner owner) {
    owner ? (*owner)->Own(client) : client->SetINetLogic(nullptr);
}

TcpClientSock* CreateSocket(int index, SocketOwner owner, int readSize, int writeSize) {
    auto* client = make<TcpClientSock>(index, nullptr, std::min(readSize, Buffer::kMostBytes),
                                       std::min(writeSize, Buffer::kMostBytes));
    SetSocketOwner(client, owner);
    return client;
}

void OfferSocket(ScriptModule& module) {
    constexpr int kConnectSeconds = 5;
    module.type<INetLogic>("INetLogic");
    module.type<TcpClientSock, Ref>("TcpClientSock")
        .function("new", CreateSocket)
        .expecting("4")
        .method("IsSocketConnectOK", &TcpClientSock::IsSocketConnectOK)
        .method("GetIniSocketIndex", &TcpClientSock::GetIniSocketIndex)
        .method("ConnectServer",
                [](TcpClientSock* client, const std::string& host, uint16_t port) {
                    return client->ConnectServer(host, port, kConnectSeconds, kConnectSeconds);
                })
        .method("ReadSocketNodeData", &TcpClientSock::ReadSocketNodeData)
        .method("GetIniNetLogic", &TcpClientSock::GetIniNetLogic)
        .method("ClearProxyInfo", &TcpClientSock::ClearProxyInfo)
        .method("IniProxyInfo", WithoutEffect<TcpClientSock, Unread, Unread, Unread, Unread, Unread>,
                Unread(), Unread(), Unread())
        .method("SetINetLogic", SetSocketOwner)
        .method("DisconnectServer", kStrict<&TcpClientSock::DisconnectServer>)
        .method("SendMsg",
                [](TcpClientSock* client, Buffer* message) { return client->SendMsg(message->getData()); });
}

void OfferWebClient(ScriptModule& module) {
    module.type<PZWebClient, Ref>("PZWebClient")
        .method("AsyncGetWebsiteContent", WithoutEffect<PZWebClient, Unread, Unread, Unread, Unread>)
        .method("AsyncGetWebsiteContentEx", &PZWebClient::AsyncGetWebsiteContent, "", false, false)
        .method("AsyncStopReq", &PZWebClient::AsyncStopReq)
        .method("AsyncPZGameLayerDestory", &PZWebClient::AsyncPZGameLayerDestory)
        .method("SetNetDisable", kStrict<&PZWebClient::SetNetDisable>)
        .method("SetAsyTimeOut", &PZWebClient::SetAsyTimeOut)
        .method("SetBlockConnectionKeepAlive", &PZWebClient::SetBlockConnectionKeepAlive)
        .method("SetAnsyConnectionKeepAlive", &PZWebClient::SetAnsyConnectionKeepAlive)
        .method("GetLastBlockConnectIP", &PZWebClient::GetLastBlockConnectIP)
        .method("GetLastBlockHttpResHead", &PZWebClient::GetLastBlockHttpResHead)
        .method("GetHttpMD5Packet", WithoutEffect<PZWebClient, ScriptRest<Unread>>)
        .method("IniTcpServerInfo", WithoutEffect<PZWebClient, Unread, Unread>)
        .method("SetProxyUrl", WithoutEffect<PZWebClient, Unread>)
        .method("ClearProxyUrl", &PZWebClient::ClearProxyUrl);
}

}  // namespace

void register_all_pz() {
    ScriptModule module("pz", ScriptModule::TypeNames::Plain);
    module.type<PZGameLayer, Layer>("PZGameLayer");
    module.type<PZRemoveChildManage>("PZRemoveChildManage");
    module.type<PZLocalData>("PZLocalData");
    module.type<PZFileDowndloader, Ref>("PZFileDowndloader")
        .method("EnableStopCallback", WithoutEffect<PZFileDowndloader, ScriptRest<Unread>>);
    OfferSocket(module);
    OfferWebClient(module);
    module.type<PZHttpClient>("PZHttpClient").function("AddDNSInfo", PZHttpClient::AddDNSInfo);
    module.function("MakeMD5", [](Buffer* content) { return MakeMD5(AsText(content->getData())); });
}
