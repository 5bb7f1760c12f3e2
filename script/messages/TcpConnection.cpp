#include "script/messages/TcpConnection.h"

#include <algorithm>

#include "app/hooks/PurchaseHooks.h"
#include "script/messages/LuaWebMsgDef.h"

namespace {

constexpr int kSocketBufferSize = 4096, kConnectSeconds = 5;
enum EndReason { kLost, kClosedByScript };

}  // namespace

TcpConnection* TcpConnection::getInstance() {
    static auto* instance = new TcpConnection;
    return instance;
}

TcpConnection::SockNode* TcpConnection::GetSockNode(const std::string& name) const {
    const auto found = std::ranges::find(m_nodes, name, &SockNode::name);
    return found == m_nodes.end() ? nullptr : found->get();
}

TcpConnection::SockNode* TcpConnection::NodeWithId(int id) const {
    const auto found = std::ranges::find(m_nodes, id, &SockNode::id);
    return found == m_nodes.end() ? nullptr : found->get();
}

int TcpConnection::AddConnection(const std::string& name, int readHandler, int deleteHandler) {
    const KeptFunction read = ScriptHandlerEntry::create(readHandler);
    const KeptFunction deleted = ScriptHandlerEntry::create(deleteHandler);
    if (GetSockNode(name)) return -1;
    log("++++++ AddConnection name[%s]", name.c_str());
    const int id = ++m_iLastID;
    m_nodes.emplace_back(
        new SockNode{name, id, {id, this, kSocketBufferSize, kSocketBufferSize}, read, deleted});
    Mark(*m_nodes.back(), false);
    return id;
}

int TcpConnection::Connect(const std::string& name, const std::string& host, uint16_t port) {
    SockNode* node = GetSockNode(name);
    if (!node) return -1;
    node->sock.ClearProxyInfo();
    return Open(*node, host, port);
}

int TcpConnection::ProxyConnect(const std::string& name, const std::string& proxyHost, uint16_t proxyPort,
                                const std::string& host, uint16_t port) {
    SockNode* node = GetSockNode(name);
    if (!node) return -1;
    node->sock.IniProxyInfo(proxyHost, proxyPort, kProxyHttp);
    return Open(*node, host, port);
}

int TcpConnection::Open(SockNode& node, const std::string& host, uint16_t port) {
    const int descriptor = node.sock.ConnectServer(host, port, kConnectSeconds, kConnectSeconds);
    Mark(node, false);
    return descriptor;
}

void TcpConnection::Mark(SockNode& node, bool isToGo) {
    node.isToGo = isToGo;
    if (std::exchange(m_bUpdating, true)) return;
    m_login = {};
    Director::getInstance()->getScheduler()->scheduleUpdate(this, [this](float) { update(); });
}

int TcpConnection::DisConnect(const std::string& name, bool remove) {
    SockNode* node = GetSockNode(name);
    if (!node) return -1;
    node->sock.DisconnectServer(kClosedByScript, true);
    Mark(*node, remove);
    return 0;
}

void TcpConnection::ClearAll() {
    for (const auto& node : m_nodes) Mark(*node, true);
}

int TcpConnection::SendMsg(const std::string& name) {
    SockNode* node = GetSockNode(name);
    if (!node) return -1;
    if (!node->sock.IsSocketConnectOK()) return 0;
    const bool hasFailed = node->sock.SendMsg(AsBytes(g_luaMsgReqData.First(g_luaMsgReqData.len))) < 0;
    // Of a connection that was lost over it the script has heard already.
    return hasFailed && node->sock.IsSocketConnectOK() ? -1 : 0;
}

bool TcpConnection::IsConnected(const std::string& name) const {
    const SockNode* node = GetSockNode(name);
    return node && node->sock.IsSocketConnectOK();
}

// By index, since scripts add connections meanwhile; those wait for the next frame.
void TcpConnection::update() {
    size_t count = m_nodes.size();
    const bool hasLoggedOut = m_login.HasEnded();
    for (size_t index = 0; index < count; ++index) {
        SockNode& node = *m_nodes[index];
        if (hasLoggedOut)
            node.isToGo = true;
        else
            node.sock.ReadSocketNodeData();
    }
    for (size_t index = 0; index < count;) {
        if (!m_nodes[index]->isToGo) {
            ++index;
            continue;
        }
        m_nodes[index]->sock.DisconnectServer(kClosedByScript, true);
        m_nodes.erase(m_nodes.begin() + static_cast<ptrdiff_t>(index));
        --count;
    }
    m_bUpdating = !m_nodes.empty();
    if (!m_bUpdating) Director::getInstance()->getScheduler()->unscheduleUpdate(this);
}

void TcpConnection::CallbackDelSocketNode(int id, int reason) {
    SockNode* node = NodeWithId(id);
    if (!node) return;
    CallKept(node->deleted, id, reason);
    Mark(*node, true);
    if (reason == kLost) PurchaseHooks::checkBalance();  // the script may not know what the room has paid
}

bool TcpConnection::CallbackTCPReadData(int id, Bytes message) {
    const SockNode* node = NodeWithId(id);
    if (node && g_luaMsgRes.Replace(AsText(message))) CallKept(node->read, id, message.size());
    return true;
}
