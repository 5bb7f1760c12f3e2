#include <algorithm>

#include "app/BaseGlobal.h"
#include "app/hooks/ChatHooks.h"
#include "common/LobbyTexts.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"

namespace {

constexpr int kFreshSeconds = 300;
constexpr int kMostRecords = 999, kMostGifts = 10;
constexpr int kMostMet = 100, kSavedMet = 15;
constexpr int kMostAsked = 100, kKeptAsked = 4;
constexpr int kSendGift = 2, kGiftOfCoins = 1;
constexpr int kLogAccepted = 1, kLogDeleted = 3;
constexpr int kIsFriend = 2;  // of a friend of the social network

bool IsFresh(int requestTime) { return VK_LogicLayer::GetServerTime() - requestTime < kFreshSeconds; }

CLGameFriendInfo ToFriend(const GameFriendRecord& record) {
    return {.iUserID = record.iUserID,
            .szNickName = record.szNickName.Text(),
            .iSex = record.iSex,
            .llMoney = ToInt64(record.szMoney),
            .iChargeNum = record.iChargeNum,
            .iOnlineState = record.iOnlineState,
            .iOnlineExt = record.iOnlineExt,
            .iLastOnlineTime = record.iLastOnlineTime,
            .iGiveFlag = record.iGiveFlag,
            .iGetFlag = record.iGetFlag,
            .iLevel = record.iLevel,
            .iHeadID = record.iHeadID,
            .iHeadPropID = record.iHeadPropID,
            .iBlackFlag = record.iBlackFlag,
            .iReserve1 = record.iReserve1,
            .iReserve2 = record.iReserve2,
            .iReserve3 = record.iReserve3};
}

CLFBFriendInfo ToFriend(const FBFriendRecord& record) {
    return {.iUserID = record.iUserID,
            .szNickName = record.szNickName.Text(),
            .iSex = record.iSex,
            .llMoney = ToInt64(record.szMoney),
            .iChargeNum = record.iChargeNum,
            .iLevel = record.iLevel,
            .iHeadID = record.iHeadID,
            .iOnlineState = record.iOnlineState,
            .iOnlineExt = record.iOnlineExt,
            .iLastOnlineTime = record.iLastOnlineTime,
            .iHeadPropID = record.iHeadPropID,
            .iGameFriendState = 0};
}

// The first ones, if there are too many.
template <class Record>
std::vector<Record> ReadPlayers(WebMsgReply& reply, int count) {
    return reply.ReadList<Record>(std::min(count, kMostRecords));
}

// The first record of that player, or null.
template <class Record>
Record* FindPlayer(std::vector<Record>& records, int userId) {
    const auto found = std::ranges::find(records, userId, &Record::iUserID);
    return found == records.end() ? nullptr : &*found;
}
template <class Record>
void RemovePlayer(std::vector<Record>& records, int userId) {
    const auto found = std::ranges::find(records, userId, &Record::iUserID);
    if (found != records.end()) records.erase(found);
}

std::string MetFile(int userId, int index) { return FormatText("game_friend_tj/%d/%d.dat", userId, index); }

}  // namespace

WebMsgResult VK_LogicLayer::SendGetFriendInfo(WebMsgWay way) {
    if (m_UserInfo.iFriendMutualNum == 0 && IsFresh(m_iGameFriendTime)) return NotSent();
    return Send(WebMsgRequest(kWebGetFriendInfo), way);
}

void VK_LogicLayer::HandleGetFriendInfo(WebMsgReply& reply, WebMsgResult& result) {
    const auto sums = reply.Read<GameFriendSumInfo>();
    if (reply.RefuseIfCut()) return;
    m_iGameFriendTime = GetServerTime();
    m_UserInfo.iFriendMutualNum = 0;
    m_GameFriendSumInfo = sums;
    m_vcGameFriendInfo.clear();
    for (const auto& record : ReadPlayers<GameFriendRecord>(reply, m_GameFriendSumInfo.iFriendNum))
        m_vcGameFriendInfo.push_back(ToFriend(record));
    for (CLFBFriendInfo& info : m_vcFBFriendInfo)
        if (info.iGameFriendState == kIsFriend && FindGameFriend(info.iUserID) < 0) info.iGameFriendState = 0;
    ChatHooks::friendsCame();
}

WebMsgResult VK_LogicLayer::SendGetFBFriendInfo(int lastId, WebMsgWay way) {
    return m_iFBFriendHaveMore == 0 ? NotSent() : Send(WebMsgRequest(kWebGetFBFriendInfo).Add(lastId), way);
}

void VK_LogicLayer::HandleGetFBFriendInfo(WebMsgReply& reply, WebMsgResult& result) {
    m_iFBFriendTime = GetServerTime();
    m_iFBFriendHaveMore = reply.ReadInt();
    const int count = reply.ReadInt();
    for (const auto& record : ReadPlayers<FBFriendRecord>(reply, count)) {
        CLFBFriendInfo& info = m_vcFBFriendInfo.emplace_back(ToFriend(record));
        if (FindGameFriend(info.iUserID) >= 0) info.iGameFriendState = kIsFriend;
        m_iFBFriendLastID = info.iUserID;
    }
}

WebMsgResult VK_LogicLayer::SendGetGameFDApplyUserInfo(WebMsgWay way) {
    if (m_GameFriendSumInfo.iFDApplyNum == 0 && IsFresh(m_iApplyUserTime)) return NotSent();
    return Send(WebMsgRequest(kWebGetGameFDApplyUserInfo), way);
}

void VK_LogicLayer::HandleGetGameFDApplyUserInfo(WebMsgReply& reply, WebMsgResult& result) {
    m_iApplyUserTime = GetServerTime();
    m_GameFriendSumInfo.iFDApplyNum = 0;
    const int count = reply.ReadInt();
    m_vcGameFDApplyUserInfo = ReadPlayers<GameFDApplyUserInfo>(reply, count);
}

WebMsgResult VK_LogicLayer::SendGetGameFDApplyLog(WebMsgWay way) {
    if (m_GameFriendSumInfo.iFDLogNum == 0 && IsFresh(m_iApplyLogTime)) return NotSent();
    return Send(WebMsgRequest(kWebGetGameFDApplyLog), way);
}

// News of today that the list of friends doesn't show yet make it old.
void VK_LogicLayer::HandleGetGameFDApplyLog(WebMsgReply& reply, WebMsgResult& result) {
    const int now = GetServerTime();
    m_iApplyLogTime = now;
    m_GameFriendSumInfo.iFDLogNum = 0;
    const int count = reply.ReadInt();
    m_vcGameFDApplyLogInfo = ReadPlayers<GameFDApplyLogInfo>(reply, count);
    const bool isOld = std::ranges::any_of(m_vcGameFDApplyLogInfo, [&](const GameFDApplyLogInfo& entry) {
        const bool isListed = FindGameFriend(entry.iUserID) >= 0;
        return entry.iLogType == (isListed ? kLogDeleted : kLogAccepted) &&
               BaseGlobal::IsSameDay(entry.iLogTime, now);
    });
    if (isOld) m_iGameFriendTime = 0;
}

WebMsgResult VK_LogicLayer::SendGetHaveFriendSendNum(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetHaveFriendSendNum), way);
}

void VK_LogicLayer::HandleGetHaveFriendSendNum(WebMsgReply& reply, WebMsgResult& result) {
    m_UserInfo.iFriendMutualNum = reply.ReadInt();
    m_GameFriendSumInfo.iFDApplyNum = reply.ReadInt();
    m_GameFriendSumInfo.iFDLogNum = reply.ReadInt();
    m_UserInfo.iFriendGiftNum = reply.ReadInt();
}

void VK_LogicLayer::SendApplyGameFriend(int userId, const std::string& text) {
    Send(WebMsgRequest(kWebApplyGameFriend).Add(userId).AddText<256>(text), WebMsgWay::Background());
}

WebMsgResult VK_LogicLayer::SendSetGameFriendRelationReq(int relation, int userId) {
    const WebMsgRequest request = WebMsgRequest(kWebSetGameFriendRelation).Add(relation).Add(userId);
    if (relation == kFriendUnblock) {
        const WebMsgResult result = Send(request, WebMsgWay::Background());
        CLGameFriendInfo* info = FindPlayer(m_vcGameFriendInfo, userId);
        if (result.Ok() && info) info->iBlackFlag = 0;
        return result;
    }
    return SendAndRead(request, [this, userId](WebMsgReply& reply) {
        const int change = reply.ReadInt();  // what the server has done
        const auto added = change == kFriendAccept ? reply.Read<GameFriendRecord>() : GameFriendRecord{};
        if (reply.RefuseIfCut()) return;
        if (change == kFriendAccept) {
            AddGameFriend(ToFriend(added));
            if (CLFBFriendInfo* info = FindPlayer(m_vcFBFriendInfo, userId))
                info->iGameFriendState = kIsFriend;
            ChatHooks::friendAdded(userId);
        }
        if (change == kFriendAccept || change == kFriendRefuse) RemovePlayer(m_vcGameFDApplyUserInfo, userId);
        if (change == kFriendDelete) {
            RemovePlayer(m_vcGameFriendInfo, userId);
            ChatHooks::friendDeleted(userId);
        }
        CLGameFriendInfo* info = FindPlayer(m_vcGameFriendInfo, userId);
        if (change == kFriendBlock && info) info->iBlackFlag = 1;
        if (change == kFriendAccept || change == kFriendDelete)
            m_GameFriendSumInfo.iFriendNum = static_cast<int>(m_vcGameFriendInfo.size());
    });
}

WebMsgResult VK_LogicLayer::SendGameFriendMutualMoney(int kind, int userId, int& coins) {
    const WebMsgRequest request = WebMsgRequest(kWebGameFriendMutualMoney).Add(kind).Add(userId);
    if (kind == kSendGift) return Send(request, WebMsgWay::Background());
    struct Gift {
        int32_t kind, amount;
    };
    return SendAndRead(request, [&coins](WebMsgReply& reply) {
        if (reply.RefuseIfCut(12)) return;
        int64_t sum = 0;
        const int count = reply.ReadInt();
        for (const Gift& gift : reply.ReadList<Gift>(count, kMostGifts))
            if (gift.kind == kGiftOfCoins) sum += gift.amount;
        coins = static_cast<int>(std::clamp<int64_t>(sum, 0, INT32_MAX));
    });
}

WebMsgResult VK_LogicLayer::SendFriendExchangeMoney(int kind, int value, int& first, int& second) {
    const WebMsgRequest request = WebMsgRequest(kWebFriendExchangeMoney).Add(kind).Add(value);
    if (kind == kSendGift) return Send(request, WebMsgWay::Background());
    return SendAndRead(request, [&](WebMsgReply& reply) {
        if (reply.RefuseIfCut(12)) return;
        first = reply.ReadInt();
        second = reply.ReadInt();
    });
}

void VK_LogicLayer::AddGameFriend(const CLGameFriendInfo& info) {
    if (info.iUserID > 0 && FindGameFriend(info.iUserID) < 0) m_vcGameFriendInfo.push_back(info);
}

int VK_LogicLayer::FindGameFriend(int userId) const {
    const auto found = std::ranges::find(m_vcGameFriendInfo, userId, &CLGameFriendInfo::iUserID);
    return found == m_vcGameFriendInfo.end() ? -1 : static_cast<int>(found - m_vcGameFriendInfo.begin());
}

bool VK_LogicLayer::FindSendAddGameFriendUserID(int userId) const {
    return std::ranges::find(m_vcSendAddFriendUserID, userId) != m_vcSendAddFriendUserID.end();
}

void VK_LogicLayer::AddSendGameFriendUserID(int userId, bool apply) {
    std::vector<int>& asked = m_vcSendAddFriendUserID;
    if (asked.size() > kMostAsked) asked = std::vector(asked.rbegin(), asked.rbegin() + kKeptAsked);
    if (userId < 1) return;
    asked.push_back(userId);
    const std::string& text = VK_QvGameText::g_szGameText[kTextLetsBeFriends];
    const bool hasRoom = static_cast<int>(m_vcGameFriendInfo.size()) < m_GameFriendSumInfo.iMaxFriendNum;
    if (apply && hasRoom && !text.empty())
        SendApplyGameFriend(userId, FormatText(text, m_UserInfo.szNickName));
}

void VK_LogicLayer::AddTJFriendInfo(const CLTJFriendInfo& info) {
    if (m_vcTJFriendInfo.size() >= kMostMet) return;
    if (CLTJFriendInfo* known = FindPlayer(m_vcTJFriendInfo, info.iUserID)) {
        *known = info;
    } else {
        m_vcTJFriendInfo.push_back(info);
    }
}

// The first file has the player met last, who comes last in the list.
void VK_LogicLayer::ReadTJFriendInfo(int userId) {
    m_vcTJFriendInfo.clear();
    for (int index = kSavedMet - 1; index >= 0; --index) {
        const auto content = ReadWholeFile(SpecialPathCombine(MetFile(userId, index)));
        if (content) AddTJFriendInfo(*ReadRecord<CLTJFriendInfo>(AsBytes(*content), 0));
    }
}

void VK_LogicLayer::WriteTJFriendInfo(int userId) {
    const int count = static_cast<int>(m_vcTJFriendInfo.size());
    for (int index = 0; index < std::min(count, kSavedMet); ++index)
        BaseGlobal::WriteBinaryFiles(MetFile(userId, index), RecordBytes(m_vcTJFriendInfo[count - 1 - index]),
                                     false);
}
