#include <utility>

#include "app/hooks/PurchaseHooks.h"
#include "app/net/GameLogicLayer.h"
#include "common/award/PrizeToCome.h"
#include "framework/Ciphers.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"

namespace {

constexpr int kGameInfoSeconds = 3600;

void ShowProfile(const UserProfile& profile) {
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    user.szNickName = profile.nick;
    user.iSex = profile.sex;
    user.iShowID = profile.showId;
}

}  // namespace

WebMsgResult VK_LogicLayer::SendSetUserInfo(const std::string& nick, int sex, int showId) {
    const UserProfile profile{std::string(CutAtCharacter(nick, 63)), {}, sex, showId};
    const WebMsgResult result = Send(WebMsgRequest(kWebSetUserInfo).AddText<64>(nick).Add(sex).Add(showId));
    if (result.Ok()) ShowProfile(profile);
    return result;
}

WebMsgResult VK_LogicLayer::SendNewSetUserInfo(const std::string& nick, int sex, int showId,
                                               const std::string& text, const std::string& signature,
                                               int useOwnHead, WebMsgWay way) {
    m_PendingUserInfo = {std::string(CutAtCharacter(nick, 63)), std::string(CutAtCharacter(signature, 299)),
                         sex, showId};
    WebMsgRequest request(kWebNewSetUserInfo);
    request.AddText<64>(nick).Add(sex).Add(showId).AddText<20>(text).AddText<300>(signature).Add(useOwnHead);
    return Send(request, way);
}

void VK_LogicLayer::HandleSendNewSetUserInfo(WebMsgReply& reply, WebMsgResult& result) {
    if (m_PendingUserInfo.nick.empty()) return;  // an earlier reply has brought it
    ShowProfile(m_PendingUserInfo);
    m_UserInfo.szSignature = m_PendingUserInfo.signature;
    m_PendingUserInfo = {};
}

WebMsgResult VK_LogicLayer::SendRefreshUserInfo(WebMsgWay way) {
    return Send(WebMsgRequest(kWebRefreshUserInfo), way);
}

void VK_LogicLayer::HandleRefreshUserInfo(WebMsgReply& reply, WebMsgResult& result) {
    const int64_t money = reply.ReadAmount(), lottery = reply.ReadAmount();
    if (reply.RefuseIfCut()) return;
    // The prize is among these coins already, and will be added when the player has seen it.
    if (PrizeToCome::Any()) return PurchaseHooks::checkBalance();
    Purse::TakeOver(Purse::kCoins, money);
    Purse::TakeOver(Purse::kTickets, lottery);
    m_UserInfo.iSpreadReward1 = reply.ReadInt();
    m_UserInfo.iSpreadReward2 = reply.ReadInt();
}

WebMsgResult VK_LogicLayer::SendGetRoomOnlineNum(int selector, WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetRoomOnlineNum).Add(selector), way);
}

void VK_LogicLayer::HandleGetRoomOnlineNum(WebMsgReply& reply, WebMsgResult& result) {
    struct Room {
        int32_t id, players;
    };
    const int count = reply.ReadInt();
    for (const Room& room : reply.ReadList<Room>(count))
        GameLogicLayer::shareGameLogicLayer()->SetRoomOnLineNum(room.id, room.players);
}

WebMsgResult VK_LogicLayer::SendGetUserGameInfo(int userId, WebMsgWay way) {
    const auto known = m_mapUserGameInfo.find(userId);
    const bool isFresh =
        known != m_mapUserGameInfo.end() && BootSeconds() - known->second.first < kGameInfoSeconds;
    return isFresh ? NotSent(0) : Send(WebMsgRequest(kWebGetUserGameInfo).Add(userId), way);
}

void VK_LogicLayer::HandleGetUserGameInfo(WebMsgReply& reply, WebMsgResult& result) {
    const int userId = reply.ReadInt(), count = reply.ReadInt();
    m_mapUserGameInfo[userId] = {BootSeconds(), reply.ReadList<OneUserGameInfo>(count)};
}

void VK_LogicLayer::OutdateOwnGameInfo() {
    const auto own = m_mapUserGameInfo.find(m_UserInfo.iUserID);
    if (own != m_mapUserGameInfo.end()) own->second.first -= kGameInfoSeconds;
}

WebMsgResult VK_LogicLayer::SendCustomSelfImgUrlReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebCustomSelfImgUrl), way);
}

void VK_LogicLayer::HandleCustomSelfImgUrl(WebMsgReply& reply, WebMsgResult& result) {
    m_UserInfo.szCustomHeadUrl = reply.ReadText(200);
}

WebMsgResult VK_LogicLayer::SendSetDeleteAccountStateReq() {
    const WebMsgResult result = Send(WebMsgRequest(kWebSetDeleteAccountState));
    if (result.Ok()) m_UserInfo.iDeleteAccountState = 0;
    return result;
}

WebMsgResult VK_LogicLayer::SendGetPhoneBindInfo(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetPhoneBindInfo), way);
}

void VK_LogicLayer::HandleGetPhoneBindInfo(WebMsgReply& reply, WebMsgResult&) {
    UserInfoDef& user = m_UserInfo;
    user.szOldBindPhone = reply.ReadText(20);
    user.szBindPhone = reply.ReadText(20);
    user.iPhoneBindAward = reply.ReadInt();
    for (int& value : user.iPhoneBindInfo) value = reply.ReadInt();
    user.iPhoneCanChange = reply.ReadInt();
    user.iPhoneChangeWait = reply.ReadInt();
}

WebMsgResult VK_LogicLayer::SendGetCheckCode(int purpose, const std::string& phone) {
    return Send(WebMsgRequest(kWebGetCheckCode).AddBytes(AsBytes(phone), 20).Add(purpose));
}

WebMsgResult VK_LogicLayer::SendPhoneBind(int purpose, const std::string& phone, const std::string& code,
                                          int64_t& award, int64_t& money) {
    award = 0;
    money = m_UserInfo.iMoney;
    WebMsgRequest request(kWebPhoneBind);
    request.Add(purpose).AddText<20>(phone).AddBytes(AsBytes(code), 4);
    return SendAndRead(request, [&](WebMsgReply& reply) {
        award = reply.ReadInt();
        const int64_t newMoney = reply.ReadAmount();
        if (reply.Ok()) money = newMoney;
        UserInfoDef& user = m_UserInfo;
        user.szOldBindPhone = std::exchange(user.szBindPhone, phone.substr(0, 19));
        user.iPhoneCanChange = 0;
        user.iPhoneChangeWait = reply.ReadInt();
        user.change_phone_suc = GetServerTime();
    });
}

WebMsgResult VK_LogicLayer::SendOldPhoneCheck(int purpose, const std::string& phone,
                                              const std::string& code) {
    return Send(WebMsgRequest(kWebOldPhoneCheck).Add(purpose).AddText<20>(phone).AddText<20>(code));
}

WebMsgResult VK_LogicLayer::SendSetSecondPwdReq(const std::string& password, int& award) {
    const std::string digest = MakeMD5(password);
    return SendAndRead(WebMsgRequest(kWebSetSecondPwd).Skip(24).AddBytes(AsBytes(digest), 64),
                       [&award](WebMsgReply& reply) {
                           SetFlag(UserFlag::kHasSecondPassword, true);
                           award = reply.ReadInt();
                           m_UserInfo.change_pwd_suc = GetServerTime();
                       });
}

WebMsgResult VK_LogicLayer::SendLoginSecondPwdReq(const std::string& password) {
    const WebMsgResult result =
        Send(WebMsgRequest(kWebLoginSecondPwd).AddBytes(AsBytes(MakeMD5(password)), 64));
    if (result.Ok()) m_UserInfo.iSecondPwdChecked = 1;
    return result;
}
