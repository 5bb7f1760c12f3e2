#include "app/net/BBaseGameManage.h"

#include <algorithm>
#include <ranges>
#include <vector>

#include "app/BaseGlobal.h"
#include "app/GameSceneBase.h"
#include "app/net/ConnectionNotice.h"
#include "app/net/GameLogicLayer.h"
#include "framework/Ciphers.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"

namespace {

// Games and servers where something of the player's waits, the newest last.
std::vector<std::pair<int, int>> g_keptRooms;
int g_iAskedRoom = 0;  // of these, the one that was tried last, unless it has proved to be in order

bool IsOnline() { return OsApiBase::shareOsApi()->GetNetStatusID() != OsApiBase::kOffline; }

// The one that was noted last, of those that the game still has; 0 if there is none.
int LastKept(int gameId, int passedOver = 0) {
    for (const auto& [game, server] : std::views::reverse(g_keptRooms))
        if (game == gameId && server != passedOver &&
            GameLogicLayer::shareGameLogicLayer()->GetGameID(server) == gameId)
            return server;
    return 0;
}

// The fewest coins that open any room of the game; nothing if all are closed.
std::optional<int64_t> LeastCoins(int gameId) {
    std::vector<HttpRoomTypeInfo> types;
    std::vector<HttpServerInfo> servers;
    GameLogicLayer::shareGameLogicLayer()->GetOneGameRoomInfo(gameId, types, servers);
    std::optional<int64_t> least;
    for (const HttpRoomTypeInfo& type : types) {
        const bool isOpen = std::ranges::any_of(servers, [&](const HttpServerInfo& server) {
            return server.iRoomTypeID == type.iRoomTypeID && GameLogicLayer::CheckRoomTime(server);
        });
        if (isOpen) least = std::min(least.value_or(type.llMinMoney), type.llMinMoney);
    }
    return least;
}

}  // namespace

bool BBaseGameManage::GetEnterServerInfo(int gameId, int64_t money) {
    const HttpServerInfo server = GameLogicLayer::shareGameLogicLayer()->FindCanPlayServerInfo(gameId, money);
    if (server.iGameID <= 0) return false;
    VK_LogicLayer::shareLogicLayer()->GetProxyInfo(m_Proxy.m_strProxyServer, m_Proxy.m_iProxyPort);
    m_iLockServerID = 0;
    m_ServerInfo = server.server;
    m_gameId = gameId;
    m_serverId = server.iServerID;
    return true;
}

bool BBaseGameManage::TakeServer(int gameId, const Seat& seat) {
    std::vector<HttpRoomTypeInfo> types;
    std::vector<HttpServerInfo> servers;
    GameLogicLayer::shareGameLogicLayer()->GetOneGameRoomInfo(gameId, types, servers);
    const auto server = std::ranges::find(servers, seat.serverId, &HttpServerInfo::iServerID);
    if (server == servers.end()) return false;
    VK_LogicLayer::shareLogicLayer()->GetProxyInfo(m_Proxy.m_strProxyServer, m_Proxy.m_iProxyPort);
    m_ServerInfo = server->server;
    m_iLockServerID = seat.lockServerId;
    m_gameId = gameId;
    m_serverId = seat.serverId;
    return true;
}

void BBaseGameManage::NoteRoom(int gameId, int serverId, bool hasMore) {
    std::erase(g_keptRooms, std::pair(gameId, serverId));
    if (hasMore) g_keptRooms.emplace_back(gameId, serverId);
}

void BBaseGameManage::LeaveInVain() {
    if (m_bLetIn && IsOnline()) g_iAskedRoom = m_serverId;
}

int BBaseGameManage::KeptRoom(int gameId) { return LastKept(gameId); }

void BBaseGameManage::ForgetRooms() {
    g_keptRooms.clear();
    g_iAskedRoom = 0;
}

void BBaseGameManage::EnterRoom(int gameId, int64_t money, std::optional<Seat> seat) {
    constexpr int kNoRoomForCoins = -1, kNeedsCoinsText = 136;
    // A kept room that hasn't let him in again may be out of order. Then the others come first, once.
    const auto choose = [&] {
        const Seat kept{KeptRoom(gameId), 0};
        if (kept.serverId == 0) return GetEnterServerInfo(gameId, money);
        if (IsOnline() && std::exchange(g_iAskedRoom, kept.serverId) == kept.serverId) {
            g_iAskedRoom = 0;
            return GetEnterServerInfo(gameId, money) ||
                   TakeServer(gameId, {LastKept(gameId, kept.serverId), 0}) || TakeServer(gameId, kept);
        }
        return TakeServer(gameId, kept) || GetEnterServerInfo(gameId, money);
    };
    if (seat ? TakeServer(gameId, *seat) : choose()) return IniMainSocketAuthen(true);
    const auto least = seat ? std::nullopt : LeastCoins(gameId);
    if (!least) return CallGameError(0, kGameServerListRefused);
    CallGameError(0, kNoRoomForCoins, 0,
                  FormatText(g_szBaseText[kNeedsCoinsText], BaseGlobal::GetMonyString(*least)));
}

std::optional<std::string> BBaseGameManage::LoginErrorText(int code) const {
    constexpr std::pair<int, int> kTexts[] = {{kSitsElsewhere, kLineStillPlaying},
                                              {2, kLineLoginElsewhere},
                                              {kGameServerListFailed, kLineServerListFailed},
                                              {kGameNoServer, kLineNoGameServer},
                                              {kGameServerListRefused, kLineServerListRefused}};
    for (const auto& [error, text] : kTexts)
        if (error == code) return g_szBaseText[text];
    if (code != kGameNoConnection) return std::nullopt;
    return NoConnectionText(m_Proxy, AddressOf(m_ServerInfo, m_Proxy.m_bUseProxy));
}

void BBaseGameManage::IniMainSocketAuthen(bool withAll) {
    m_bWithAll = m_bWithAll || withAll;
    const bool usedProxy = m_Proxy.m_bUseProxy;
    bool ownAddress = true;
    for (;;) {
        m_Proxy.Check();
        ownAddress = m_vcServerList.empty();
        if (!ownAddress) {
            m_ServerInfo = m_vcServerList.front();
            m_vcServerList.erase(m_vcServerList.begin());
        }
        m_address = AddressOf(m_ServerInfo, m_Proxy.m_bUseProxy);
        log("Connect m_pTcpMainSock IP:%s Port:%d", m_address.host.c_str(), m_address.port);
        if (m_connection.Connect(GameConnection::kMain, m_address, m_Proxy)) break;

        if (m_vcServerList.empty()) {
            if (m_Proxy.m_bUseProxy || !m_Proxy.HasProxy()) {
                if (GameSceneBase* scene = GameSceneBase::m_pGameScene)
                    scene->CallBackProxyNotConnectIP(m_Proxy.m_strProxyServer);
                CallGameError(0, kGameNoConnection);
                m_Proxy.m_bUseProxy = usedProxy;
                return;
            }
            log("IP:%s Port:%d,Connect fail, use proxy reconnect!!", m_address.host.c_str(), m_address.port);
            m_Proxy.SwitchOn();
        }
        m_bWithAll = true;
    }
    m_vcServerList.clear();
    log("send authen  IP:%s Port:%d ", m_address.host.c_str(), m_address.port);
    SendAuthenReq(GameConnection::kMain, ownAddress);
}

void BBaseGameManage::IniAllSocketAuthen() {
    if (!m_bWithAll || IsAllSocketConnect()) return;
    const GameAddress address{m_address.host, m_address.port + 1};
    log("Connect m_pTcpAllSock IP:%s Port:%d", address.host.c_str(), address.port);
    if (!m_connection.Connect(GameConnection::kAll, address, m_Proxy))
        return CallGameError(0, kGameNoAllConnection);
    SendAuthenReq(GameConnection::kAll, true);
}

void BBaseGameManage::ReadMsgUpdate(float seconds) {
    m_connection.Read(GameConnection::kMain);
    m_connection.Read(GameConnection::kAll);
    if (m_connection.IsKeepAliveDue()) {
        SendKeepAliveMsg(GameConnection::kMain);
        SendKeepAliveMsg(GameConnection::kAll);
    }

    m_iLockMsgTime = std::max(0, static_cast<int>(static_cast<float>(m_iLockMsgTime) - seconds * 1000));
    HandleNextMessage();
}

void BBaseGameManage::HandleNextMessage() {
    if (m_iLockMsgCount > 0 || m_iLockMsgTime > 0) return;
    m_iLockMsgCount = 0;
    if (m_vcNetMsg.empty()) return;
    const std::string message = std::move(m_vcNetMsg.front());
    m_vcNetMsg.pop_front();
    HandleMainSocketNetMsg(AsBytes(message));
}

void BBaseGameManage::ClearDataBeforeEnter() {
    m_vcNetMsg.clear();
    m_iLockMsgTime = m_iLockMsgCount = 0;
}

int BBaseGameManage::Send(GameConnection::Line line, Bytes message, uint16_t type, const std::string& key) {
    std::string bytes = GameMessage(type, message);
    if (!key.empty()) bytes = EncryptBuffer(bytes, key).value_or(std::string());
    if (bytes.size() > GameConnection::kMostMessageBytes) {
        log("message %04X not sent: it has %zu bytes", type, bytes.size());
        return -1;
    }
    return m_connection.Send(line, AsBytes(bytes));
}

int BBaseGameManage::SendMsgToMainSocket(Bytes message, uint16_t type, const std::string& key) {
    return Send(GameConnection::kMain, message, type, key);
}

int BBaseGameManage::SendMsgToAllSocket(Bytes message, uint16_t type, const std::string& key) {
    return Send(GameConnection::kAll, message, type, key);
}

void BBaseGameManage::SendAuthenReq(int line, bool) {
    GameAuthenReq request = MakeAuthenReq();
    request.iUserID = VK_LogicLayer::GetUserIDByEncry();
    request.iLockServerID = m_iLockServerID;
    request.szToken = std::string_view(VK_LogicLayer::m_UserInfo.szUserToken);
    request.szVersion = "V1.01";
    request.cGameVer = m_cNowGameVer;
    request.cVipType = static_cast<uint8_t>(VK_LogicLayer::m_UserInfo.iVipType);
    line == GameConnection::kMain ? SendMsgToMainSocket(RecordBytes(request), kGameAuthenReq)
                                  : SendMsgToAllSocket(RecordBytes(request), kGameAuthenReq);
}

void BBaseGameManage::SendKeepAliveMsg(int line) {
    const GameMsgHead head;
    line == GameConnection::kMain ? SendMsgToMainSocket(RecordBytes(head), kGameKeepAlive)
                                  : SendMsgToAllSocket(RecordBytes(head), kGameKeepAlive);
}

void BBaseGameManage::CallbackDelSocketNode(int sockId, int reason) {
    if (reason != 0) return;
    // The server may hang up right after a notice that says why.
    if (const auto notice = TakeWaitingKickOut(m_vcNetMsg)) return HandleKickOutServer(AsBytes(*notice));
    CallGameError(0, sockId == GameConnection::kMain ? kGameMainLost : kGameAllLost);
}

bool BBaseGameManage::CallbackTCPReadData(int sockId, Bytes message) {
    if (message.size() > GameConnection::kMostMessageBytes) return false;
    if (GameMessageType(message) == 0) return true;
    if (sockId == GameConnection::kAll) {
        HandleAllSocketNetMsg(message);
    } else if (!FirstHandleMainSocketNetMsg(message)) {
        m_vcNetMsg.emplace_back(AsText(message));
    }
    return true;
}

bool BBaseGameManage::FirstHandleMainSocketNetMsg(Bytes message) {
    if (GameMessageType(message) != kGameKickOut)
        return m_pCallBack && m_pCallBack->CallBackFirstHandleMainSocketNetMsg(message);
    const auto notice = ReadRecord<CommonClientRes>(message);
    if (notice && notice->sUrgent != 1) return false;
    if (notice) HandleKickOutServer(message);
    return true;
}

void BBaseGameManage::HandleMainSocketNetMsg(Bytes message) {
    switch (GameMessageType(message)) {
        case kGameKickOut: return HandleKickOutServer(message);
        case kGameServerList: return HandleGetCServerListMsg(message);
        case kGameAuthenRes: return HandleAuthenRes(message);
        case kGameActiveMoney: return HandleActiveMoney(message);
        case kGameTaskInfo: return HandleActGameBaseTaskInfo(message);
        case kGameTaskTips: return HandleActGameBaseTaskTips(message);
        case kGameGift: return;
        default: break;
    }
    if (m_pCallBack) m_pCallBack->CallBackHandleMainSocketNetMsg(message);
}

void BBaseGameManage::HandleAllSocketNetMsg(Bytes message) {
    if (m_pCallBack) m_pCallBack->CallBackHandleAllSocketNetMsg(message);
}

void BBaseGameManage::CallGameError(int kind, int code, int sub, const std::string& text) {
    if (m_pCallBack) m_pCallBack->CallBackGameError(kind, code, sub, text);
}

void BBaseGameManage::HandleKickOutServer(Bytes message) {
    const auto notice = ReadRecord<CommonClientRes>(message);
    if (!notice) return;
    if (notice->sKind != kGameKeepConnection) {
        CloseAllSocketConnect(false);
        if (!MayKeepMore()) LeaveRoom(false);
        // The answer to the login may still wait, and nobody is let in any more.
        std::erase_if(m_vcNetMsg, [](const std::string& waiting) {
            return GameMessageType(AsBytes(waiting)) == kGameAuthenRes;
        });
    }
    CallGameError(1, notice->sKind, notice->sUrgent, notice->szText.Text());
}

void BBaseGameManage::HandleGetCServerListMsg(Bytes message) {
    auto list = ReadServerList(message);
    if (!list) return;
    m_vcServerList = std::move(list->servers);
    if (list->error == 0) return IniMainSocketAuthen(true);
    m_connection.Close(false);
    CallGameError(0, list->error);
}

void BBaseGameManage::HandleAuthenRes(Bytes message) {
    const auto res = ReadRecord<GameAuthenRes>(message);
    if (!res) return;
    m_bLetIn = res->cResult <= 0;
    if (res->cResult <= kSitsElsewhere && g_iAskedRoom == m_serverId) g_iAskedRoom = 0;
    if (res->cResult > kSitsElsewhere && !MayKeepMore()) LeaveRoom(false);
    m_bLetIn ? IniAllSocketAuthen() : CloseAllSocketConnect(false);
    if (m_pCallBack)
        m_pCallBack->CallBackAuthenResult(res->cResult, res->iServerID, res->iLockServerID, res->iGameID);
}

void BBaseGameManage::HandleActiveMoney(Bytes message) {
    const auto money = ReadRecord<GameActiveMoneyMsg>(message);
    if (money && m_pCallBack) m_pCallBack->CallBackHandleActiveMoney(money->iKind, money->iAmount);
}

void BBaseGameManage::HandleActGameBaseTaskInfo(Bytes message) {
    const auto task = ReadRecord<ActGameBaseTaskInfoMsg>(message);
    if (task && task->iKind != 0 && m_pCallBack) m_pCallBack->CallBackHandleActGameBaseTaskInfo(message);
}

void BBaseGameManage::HandleActGameBaseTaskTips(Bytes message) {
    ByteReader reader(message);
    reader.Skip(sizeof(GameMsgHead));
    const auto number = reader.Read<int32_t>();
    if (!reader.Ok() || !m_pCallBack) return;
    // There may be several texts, with zeros between them.
    m_pCallBack->CallBackHandleActGameBaseTaskTips(number, std::string(AsText(reader.Take(reader.Left()))));
}
