#include "common/LobbyTexts.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"

namespace {

constexpr int kSendLogSeconds = 300;
constexpr int kLockedForOne = 2;  // the safe lock lets a number of sendings pass
constexpr int kCoins = 1;
constexpr int kRoomRefused = 264;

#pragma pack(push, 1)
struct CodeAward {
    int32_t iKind;
    FixedText<20> szAmount;
};
#pragma pack(pop)
static_assert(sizeof(CodeAward) == 24);

}  // namespace

WebMsgResult VK_LogicLayer::SendGetSendInfoReq(int withUsers) {
    return SendAndRead(WebMsgRequest(kWebGetSendInfo).Add(withUsers), [this, withUsers](WebMsgReply& reply) {
        if (reply.RefuseIfCut(220)) return;
        UserInfoDef& user = m_UserInfo;
        user.llSendMoneyUnit = reply.ReadAmount(16);
        user.llSendMoneyToday = reply.ReadAmount(16);
        user.llSendMoneyDayLimit = reply.ReadAmount(16);
        user.llSendMoneyKeep = reply.ReadAmount(16);
        user.llSendMoneyMaxOnce = reply.ReadAmount(16);
        user.iSendMoneyFeeRate = reply.ReadIntAt(216);
        if (withUsers == 1) {
            m_vcTopSendUser.clear();
            m_vcLastSendUser.clear();
        }
        const int count = reply.ReadIntAt(280);
        for (const LastUserInfo& receiver : reply.ReadList<LastUserInfo>(count))
            (receiver.iListType == 0 ? m_vcLastSendUser : m_vcTopSendUser).push_back(receiver);
        user.szSendMoneyLimitTips = reply.ReadText(256);
        user.iSendSafeLockState = reply.ReadInt();
        user.iSendSafeLockAsk = reply.ReadInt();
    });
}

WebMsgResult VK_LogicLayer::SendUserMoneydReq(int userId, int64_t amount) {
    const WebMsgResult result =
        Send(WebMsgRequest(kWebUserMoneyd).Add(userId).AddText<16>(std::to_string(amount)));
    if (result.Ok() && m_UserInfo.iSendSafeLockState == kLockedForOne) m_UserInfo.iSendSafeLockAsk = 0;
    return result;
}

WebMsgResult VK_LogicLayer::SendMoneySafeLockReq(int state) {
    const WebMsgResult result = Send(WebMsgRequest(kWebMoneySafeLock).Add(state));
    if (result.Ok()) m_UserInfo.iSendSafeLockState = state;
    return result;
}

WebMsgResult VK_LogicLayer::SendGetSendLogReq() {
    if (GetServerTime() - m_iLastSendLogTime < kSendLogSeconds) return NotSent(0);
    return SendAndRead(WebMsgRequest(kWebGetSendLog), [this](WebMsgReply& reply) {
        m_iLastSendLogTime = GetServerTime();
        const int count = reply.ReadInt();
        m_vcSendLogInfo = reply.ReadList<SendLogInfo>(count);
    });
}

WebMsgResult VK_LogicLayer::SendSearchUserInfoReq(int userId, SearchUserInfoRes& found) {
    const WebMsgResult result = SendSearchUserInfoReq(userId, WebMsgWay());
    if (result.Ok()) found = m_SearchUserInfoRes;
    return result;
}

WebMsgResult VK_LogicLayer::SendSearchUserInfoReq(int userId, WebMsgWay way) {
    return Send(WebMsgRequest(kWebSearchUserInfo).Add(userId), way);
}

void VK_LogicLayer::HandleSendSearchUserInfoReq(WebMsgReply& reply, WebMsgResult& result) {
    const auto found = reply.Read<SearchUserInfoRes>();
    if (reply.RefuseIfCut()) return;
    if (found.iUserID < 1) {
        result = {1, VK_QvGameText::g_szGameText[kTextNobodyFound]};
        return;
    }
    m_SearchUserInfoRes = found;
}

WebMsgResult VK_LogicLayer::SendFindUserNowGame(int userId, std::array<int, 6>& found) {
    return SendAndRead(WebMsgRequest(kWebFindUserNowGame).Add(userId), [&found](WebMsgReply& reply) {
        if (reply.RefuseIfCut(32)) return;
        for (int& value : found) value = reply.ReadInt();
    });
}

// A reply may say success and yet refuse the code.
WebMsgResult VK_LogicLayer::SendCheckFriendRoomCode(int code, FriendRoom& room) {
    room = {};
    WebMsgResult refusal;
    const WebMsgResult result =
        SendAndRead(WebMsgRequest(kWebCheckFriendRoomCode).Add(code), [&](WebMsgReply& reply) {
            refusal.code = reply.ReadInt();
            if (refusal.Ok() && reply.RefuseIfCut(32)) return;
            room.value = reply.Read<int64_t>();
            if (!refusal.Ok()) {
                refusal.text = reply.ReadText(reply.Left());
                return;
            }
            room.second = reply.ReadInt();
            room.first = reply.ReadInt();
            room.third = reply.ReadInt();
        });
    return result.Ok() ? refusal : result;
}

// One refusal has its text behind other fields.
void VK_LogicLayer::RefusedCheckFriendRoomCode(WebMsgReply& reply, WebMsgResult& result) {
    if (result.code != kRoomRefused) return;
    reply.Seek(20);
    result.text = reply.ReadText(reply.Left());
}

WebMsgResult VK_LogicLayer::SendChangCode(const std::string& code, int64_t& coins) {
    return SendAndRead(WebMsgRequest(kWebChangCode).AddText<32>(code), [&coins](WebMsgReply& reply) {
        if (reply.RefuseIfCut(12)) return;
        coins = 0;
        const int count = reply.ReadInt();
        for (const CodeAward& award : reply.ReadList<CodeAward>(count)) {
            const int64_t amount = ToInt64(award.szAmount);
            if (award.iKind == kCoins && amount > 0) coins = AddAmount(coins, amount);
        }
    });
}

bool VK_LogicLayer::IfMyCanSendMoney() { return GetVip() >= m_LobbyInfo.iSendMoneyVipLevel; }

bool VK_LogicLayer::CheckSendMoneyGuide() {
    const std::string key = FormatText("GameSendGuideFlag_%d", m_UserInfo.iUserID);
    UserDefault* store = UserDefault::getInstance();
    if (store->getBoolForKey(key) || !IfMyCanSendMoney() || !HasFlag(UserFlag::kSendCoinsGuide)) return false;
    store->setBoolForKey(key, true);
    store->flush();
    return true;
}

bool VK_LogicLayer::IFShowSendMoney() {
    const int level = GetUserInfoFlagFourBit(0);
    return HasFlag(UserFlag::kMaySendCoins) && (level == 0 || m_UserInfo.fNowExp > level);
}

bool VK_LogicLayer::IFShowHFAndOtherCZ() { return IFShowSendMoney(); }
