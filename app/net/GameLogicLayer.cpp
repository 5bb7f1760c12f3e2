#include "app/net/GameLogicLayer.h"

#include <algorithm>
#include <ctime>

#include "app/BaseGlobal.h"
#include "app/GameSceneBase.h"
#include "common/BaseText.h"
#include "framework/FormatText.h"
#include "framework/GetTime.h"
#include "framework/Text.h"
#include "framework/net/PZWebClient.h"
#include "framework/net/WebMessageHead.h"
#include "platform/OsApiBase.h"

namespace {

constexpr int kRoomInfoMsg = 8, kGameStateMsg = 18;
constexpr size_t kMostReplyBytes = 102400;
constexpr int64_t kFetchGap = 10000;
constexpr int kFreeRoom = 3;

#pragma pack(push, 1)
struct RoomInfoReq {
    TXWebMsgHead head;
    int32_t iUnused[2] = {};
};
static_assert(sizeof(RoomInfoReq) == 156);

struct GameStateReq {
    TXWebMsgHead head;
    int32_t iSubType = 0;
    int32_t iType = 0;
    int32_t iValue[3] = {};
    uint8_t szBlock[2][12] = {};
};
static_assert(sizeof(GameStateReq) == 192);
#pragma pack(pop)

// The request as it's sent: by the player whom the scene's login record names.
template <class Request>
std::string Signed(const Request& request, int type) {
    WebSender sender = WebSender::Now();
    if (const GameSceneBase* scene = GameSceneBase::m_pGameScene) {
        sender.userId = scene->m_UserLoginData.iUserID;
        sender.token = scene->m_UserLoginData.szUserToken.Text();
    }
    std::string bytes(AsText(RecordBytes(request)));
    FillWebMsgHead({reinterpret_cast<uint8_t*>(bytes.data()), bytes.size()}, type,
                   static_cast<int>(Clock::wallSeconds()), sender);
    return bytes;
}

HttpRoomTypeInfo ReadRoomType(const HttpRoomTypeRecord& record) {
    return {.iGameID = record.iGameID,
            .iRoomTypeID = record.iRoomTypeID,
            .llMinMoney = ToInt64(record.szMinMoney),
            .llMaxMoney = ToInt64(record.szMaxMoney),
            .iRoomKind = record.iRoomKind,
            .llBasePoint = ToInt64(record.szBasePoint),
            .llValue1 = ToInt64(record.szValue1),
            .llValue2 = ToInt64(record.szValue2),
            .iValue3 = record.iValue3,
            .iValue4 = record.iValue4,
            .llValue5 = ToInt64(record.szValue5)};
}

bool Admits(const HttpRoomTypeInfo& type, int64_t money) {
    return type.llMinMoney <= money && money < type.llMaxMoney;
}

int SumOnline(const std::vector<HttpServerInfo>& servers, int HttpServerInfo::*member, int value) {
    int64_t players = 0;
    for (const HttpServerInfo& server : servers)
        if (server.*member == value) players += server.iOnlineNum;
    return static_cast<int>(std::clamp<int64_t>(players, 0, INT32_MAX));
}

}  // namespace

void SortHttpRoomTypeInfo(std::vector<HttpRoomTypeInfo>& types) {
    std::ranges::stable_sort(types, {}, &HttpRoomTypeInfo::llBasePoint);
}

GameLogicLayer* GameLogicLayer::shareGameLogicLayer() {
    static GameLogicLayer layer;
    return &layer;
}

int GameLogicLayer::GetAllRoomInfo(const std::string& url, std::string& text) {
    if (m_llFetchTime >= 0 && GetTime() - m_llFetchTime < kFetchGap) return 0;
    const std::string& networkError = g_szBaseText[kLineNoServer];
    if (OsApiBase::shareOsApi()->GetNetStatusID() == OsApiBase::kOffline) {
        text = networkError;
        return 1;
    }
    const int result = SendHttpRoomInfoReq(url, text);
    if (result == 0) {
        m_llFetchTime = GetTime();
        return 0;
    }
    if (result != 5) text = FormatText("%s %d", networkError, result);
    log("no room information (%d) from %s", result, url.c_str());
    return result;
}

int GameLogicLayer::SendHttpRoomInfoReq(const std::string& url, std::string& text) {
    text = g_szBaseText[kLineNoServer];
    std::string reply;
    const int sent = PZWebClient::shareWebClient()->BlockGetWebsiteContent(
        url, reply, Signed(RoomInfoReq(), kRoomInfoMsg));
    if (sent != 0) return sent == kWebBadReply ? 99 : 4;
    if (reply.empty() || reply.size() > kMostReplyBytes) return 99;

    const int result = BaseGlobal::CheckTXCommonResResultOk(AsBytes(reply), kRoomInfoMsg);
    const Bytes payload = AsBytes(reply).subspan(std::min(reply.size(), sizeof(TXCommonRes)));
    if (result != 0) {
        text = ByteReader(payload).ReadText(payload.size());
        log("rt[%d],szErrorMsg[%s]", result, text.c_str());
        return 5;
    }
    if (!HandleGameServerRoomInfo(payload)) return 6;
    text.clear();
    return 0;
}

bool GameLogicLayer::HandleGameServerRoomInfo(Bytes payload) {
    ByteReader reader(payload);
    const int64_t types = reader.Read<int32_t>(), servers = reader.Read<int32_t>();
    const int64_t need = types * static_cast<int64_t>(sizeof(HttpRoomTypeRecord)) +
                         servers * static_cast<int64_t>(sizeof(HttpServerInfo));
    if (!reader.Ok() || types < 0 || servers < 0 || need > static_cast<int64_t>(reader.Left())) {
        log("room information dropped: %lld kinds and %lld servers in %zu bytes",
            static_cast<long long>(types), static_cast<long long>(servers), payload.size());
        return false;
    }
    m_vcRoomTypeInfo.clear();
    m_vcServerInfo.clear();
    for (int64_t i = 0; i < types; ++i)
        m_vcRoomTypeInfo.push_back(ReadRoomType(reader.Read<HttpRoomTypeRecord>()));
    for (int64_t i = 0; i < servers; ++i) m_vcServerInfo.push_back(reader.Read<HttpServerInfo>());
    return types > 0 && servers > 0;
}

void GameLogicLayer::GetOneGameRoomInfo(int gameId, std::vector<HttpRoomTypeInfo>& types,
                                        std::vector<HttpServerInfo>& servers) const {
    const auto isOfGame = [gameId](const auto& entry) { return entry.iGameID == gameId; };
    std::ranges::copy_if(m_vcRoomTypeInfo, std::back_inserter(types), isOfGame);
    std::ranges::copy_if(m_vcServerInfo, std::back_inserter(servers), isOfGame);
}

bool GameLogicLayer::IFGetOneGameRoomInfo(int gameId) const {
    const auto isOfGame = [gameId](const auto& entry) { return entry.iGameID == gameId; };
    return std::ranges::any_of(m_vcRoomTypeInfo, isOfGame) && std::ranges::any_of(m_vcServerInfo, isOfGame);
}

const HttpServerInfo* GameLogicLayer::FindServer(int serverId) const {
    const auto server = std::ranges::find(m_vcServerInfo, serverId, &HttpServerInfo::iServerID);
    return server == m_vcServerInfo.end() ? nullptr : &*server;
}

const HttpRoomTypeInfo* GameLogicLayer::FindRoomType(int serverId) const {
    const HttpServerInfo* server = FindServer(serverId);
    if (!server) return nullptr;
    const auto type =
        std::ranges::find(m_vcRoomTypeInfo, server->iRoomTypeID, &HttpRoomTypeInfo::iRoomTypeID);
    return type == m_vcRoomTypeInfo.end() ? nullptr : &*type;
}

int64_t GameLogicLayer::GetBasePoint(int serverId) const {
    const HttpRoomTypeInfo* type = FindRoomType(serverId);
    return type ? type->llBasePoint : -1;
}

int GameLogicLayer::GetGameID(int serverId) const {
    const HttpServerInfo* server = FindServer(serverId);
    return server ? server->iGameID : 0;
}

int GameLogicLayer::GetFreeRoomRoomID(int gameId) const {
    const auto type = std::ranges::find_if(m_vcRoomTypeInfo, [gameId](const HttpRoomTypeInfo& type) {
        return type.iRoomKind == kFreeRoom && (gameId == 0 || type.iGameID == gameId);
    });
    return type == m_vcRoomTypeInfo.end() ? 0 : type->iRoomTypeID;
}

void GameLogicLayer::SetRoomOnLineNum(int serverId, int players) {
    const auto server = std::ranges::find(m_vcServerInfo, serverId, &HttpServerInfo::iServerID);
    if (server != m_vcServerInfo.end()) server->iOnlineNum = players;
}

int GameLogicLayer::GetRoomOnLineNum(int serverId) const {
    const HttpServerInfo* server = FindServer(serverId);
    return SumOnline(m_vcServerInfo, &HttpServerInfo::iRoomTypeID, server ? server->iRoomTypeID : 0);
}

int GameLogicLayer::GetGameOnLineNum(int gameId) const {
    return SumOnline(m_vcServerInfo, &HttpServerInfo::iGameID, gameId);
}

bool GameLogicLayer::CheckRoomTime(const HttpServerInfo& server) {
    const time_t now = Clock::wallSeconds();
    tm local{};
    localtime_r(&now, &local);
    const int64_t start = server.iOpenHour, hours = server.iOpenHours;
    if (hours == 24) return true;
    if (start + hours <= 24) return start <= local.tm_hour && local.tm_hour < start + hours;
    return local.tm_hour >= start || local.tm_hour < start + hours - 24;
}

HttpServerInfo GameLogicLayer::FindCanPlayServerInfo(int gameId, int64_t money) const {
    std::vector<HttpRoomTypeInfo> types;
    std::vector<HttpServerInfo> servers;
    GetOneGameRoomInfo(gameId, types, servers);
    std::erase_if(servers, [&](const HttpServerInfo& server) {
        return !CheckRoomTime(server) || std::ranges::none_of(types, [&](const HttpRoomTypeInfo& type) {
            return type.iRoomTypeID == server.iRoomTypeID && Admits(type, money);
        });
    });
    log("game %d has %zu servers for the player", gameId, servers.size());
    if (servers.empty()) return {};
    return servers[Random::between(0, static_cast<int>(servers.size()) - 1)];
}

int GameLogicLayer::CheckIntoGameServer(int gameId, int64_t money, int64_t& needed) const {
    std::vector<HttpRoomTypeInfo> types;
    std::vector<HttpServerInfo> servers;
    GetOneGameRoomInfo(gameId, types, servers);
    if (types.empty() || servers.empty()) return 1;
    SortHttpRoomTypeInfo(types);
    const auto open = std::ranges::find_if(types, [&](const HttpRoomTypeInfo& type) {
        return std::ranges::any_of(servers, [&](const HttpServerInfo& server) {
            return server.iRoomTypeID == type.iRoomTypeID && CheckRoomTime(server);
        });
    });
    if (open == types.end()) return 2;
    if (Admits(*open, money)) return 0;
    if (money >= open->llMaxMoney) return 4;
    needed = open->llMinMoney;
    return 3;
}

int GameLogicLayer::IFNowServerContinue(int serverId, int64_t tableMin, int64_t money,
                                        int64_t compared) const {
    const HttpRoomTypeInfo* type = FindRoomType(serverId);
    if (!type) return -2;
    if (money < (tableMin == 0 ? type->llMinMoney : tableMin)) return -1;
    return (compared == -1 ? money : compared) >= type->llMaxMoney ? 1 : 0;
}

bool GameLogicLayer::RecordGameStateNew(int type, int subType, int value1, int value2, int value3,
                                        Bytes block1, Bytes block2) {
    if (type < 0 || m_strLogUrl.empty()) return false;
    GameStateReq request;
    request.iType = type;
    request.iSubType = subType;
    request.iValue[0] = value1;
    request.iValue[1] = value2;
    request.iValue[2] = value3;
    std::copy_n(block1.begin(), std::min(block1.size(), sizeof request.szBlock[0]), request.szBlock[0]);
    std::copy_n(block2.begin(), std::min(block2.size(), sizeof request.szBlock[1]), request.szBlock[1]);
    PZWebClient::shareWebClient()->AsyncGetWebsiteContent(m_strLogUrl, nullptr, kGameStateMsg,
                                                          Signed(request, kGameStateMsg), true);
    return true;
}
