// Those with whom the player talks alone: anybody in the private chat, and his friends.
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/logic/Shorthands.h"

namespace {

constexpr int kBlockedFriend = 1;

// The partner looks as in his latest message.
void TakeLooks(CM_ChatUserInfo& partner, const ChatPerson& sender) {
    partner.m_iVipLevel = sender.m_iVipLevel;
    partner.m_iShowID = sender.m_iShowID;
    partner.m_strNickName = sender.m_strNickName;
    partner.m_strHeadUrl = sender.m_strHeadUrl;
    partner.m_iLastTime = WallSeconds();
}

void AddUnread(CM_ChatUserInfo& partner, const CM_ChatMsgInfo& message) {
    constexpr size_t kMostKept = 1000;
    std::vector<CM_ChatMsgInfo>& messages = partner.m_vcMsgInfo;
    if (messages.size() >= kMostKept) messages.erase(messages.begin());
    messages.push_back(message);
    ++partner.m_iNewMsgNum;
}

bool OpensTalk(const CM_ChatMsgInfo& message) { return !message.m_bMyself && message.m_iUserID >= 1; }

CM_ChatUserInfo NewPartner(const CM_ChatMsgInfo& message) {
    CM_ChatUserInfo partner{message};
    partner.m_iLastTime = WallSeconds();
    AddUnread(partner, message);
    return partner;
}

}  // namespace

void Lobby_ChatManage::AddPrivateMsgInfo(const CM_ChatMsgInfo& message, int partnerId) {
    if (message.m_strContent.empty()) return;
    if (CM_ChatUserInfo* partner = FindChatUser(m_vcPrivateUser, partnerId ? partnerId : message.m_iUserID)) {
        if (!message.m_bMyself) {
            TakeLooks(*partner, message);
            partner->m_iShowPropID = message.m_iShowPropID;
        }
        AddUnread(*partner, message);
    } else if (OpensTalk(message)) {
        m_vcPrivateUser.push_back(NewPartner(message));
        WritePrivateUserInfo(User().iUserID, message);
    }
    m_vcPrivateCallBack.Tell(&IWorldChatCallBack::CallBackPlayerTalk, message);
}

void Lobby_ChatManage::AddFriendChatMsgInfo(const CM_ChatMsgInfo& message, int partnerId, bool wasLeft) {
    if (message.m_strContent.empty()) return;
    if (partnerId == 0) partnerId = message.m_iUserID;
    if (CM_ChatUserInfo* partner = FindChatUser(m_vcFriendChatUser, partnerId)) {
        AddUnread(*partner, message);
        if (!message.m_bMyself) {
            TakeLooks(*partner, message);
            if (message.m_iShowPropID > 0) partner->m_iShowPropID = message.m_iShowPropID;
            if (!wasLeft) UpdateFriendOnline(partnerId, kInLobby, 0, 0);
        }
    } else if (OpensTalk(message)) {
        m_vcFriendChatUser.push_back(NewPartner(message));
        m_vcFriendChatUser.back().m_iOnlinePlace = wasLeft ? 0 : kInLobby;
        MakeGameFriend(m_vcFriendChatUser.back());
    }
    m_vcPrivateCallBack.Tell(&IWorldChatCallBack::CallBackPlayerTalk, message);
}

// Who writes as a friend is one, though the lobby's list doesn't know it yet.
void Lobby_ChatManage::MakeGameFriend(const CM_ChatUserInfo& partner) {
    const bool isLevel = partner.m_fNowExp >= 0 && partner.m_fNowExp < 1e9f;
    Logic().AddGameFriend({.iUserID = partner.m_iUserID,
                           .szNickName = partner.m_strNickName,
                           .iOnlineState = partner.m_iOnlinePlace,
                           .iLastOnlineTime = WallSeconds(),
                           .iLevel = isLevel ? static_cast<int>(partner.m_fNowExp) : 0,
                           .iHeadID = partner.m_iShowID});
    Logic().m_iGameFriendTime = 0;
    SendToChatServerUpdateFriend(partner.m_iUserID);
}

void Lobby_ChatManage::UpdateFriendOnline(int userId, int place, int time, int value) {
    if (const int index = Logic().FindGameFriend(userId); index >= 0) {
        CLGameFriendInfo& info = Logic().m_vcGameFriendInfo[index];
        info.iOnlineState = place;
        info.iOnlineExt = value;
        if (time > 0) info.iLastOnlineTime = time;
    }
    if (CM_ChatUserInfo* partner = FindChatUser(m_vcFriendChatUser, userId)) partner->m_iOnlinePlace = place;
    m_vcWorldCallBack.Tell(&IWorldChatCallBack::CallBackPlayerOnline, userId, place, time, value);
}

void Lobby_ChatManage::SyncFriendUserInfo() {
    for (const CLGameFriendInfo& info : Logic().m_vcGameFriendInfo) {
        CM_ChatUserInfo* partner = FindChatUser(m_vcFriendChatUser, info.iUserID);
        if (!partner) {
            partner = &m_vcFriendChatUser.emplace_back(CM_ChatUserInfo{PersonOf(info)});
            partner->m_fNowExp = 0;
        }
        partner->m_iOnlinePlace = info.iOnlineState;
        partner->m_iRelation = info.iBlackFlag;
    }
    std::ranges::stable_sort(m_vcFriendChatUser, SortFriendChatUserInfo);
}

void Lobby_ChatManage::ForgetFormerFriends() {
    SyncFriendUserInfo();
    std::erase_if(m_vcFriendChatUser,
                  [](const CM_ChatUserInfo& each) { return !JudgeGameFriend(each.m_iUserID); });
}

bool Lobby_ChatManage::HasUnreadPrivateMsg() const {
    return std::ranges::any_of(m_vcPrivateUser,
                               [](const CM_ChatUserInfo& each) { return each.m_iNewMsgNum > 0; });
}

const CLGameFriendInfo* Lobby_ChatManage::GetGameFriendInfo(int userId) {
    const int index = Logic().FindGameFriend(userId);
    return index < 0 ? nullptr : &Logic().m_vcGameFriendInfo[index];
}

ChatPerson Lobby_ChatManage::PersonOf(const CLGameFriendInfo& info) {
    return {.m_iUserID = info.iUserID,
            .m_fNowExp = static_cast<float>(info.iLevel),
            .m_iShowID = info.iHeadID,
            .m_iVipLevel = VK_LogicLayer::GetVip(info.iChargeNum),
            .m_strNickName = info.szNickName,
            .m_iShowPropID = info.iHeadPropID};
}

bool Lobby_ChatManage::JudgeFriendBlack(int userId) {
    const CLGameFriendInfo* info = GetGameFriendInfo(userId);
    return info && info->iBlackFlag == kBlockedFriend;
}

bool Lobby_ChatManage::SortChatUserInfo(const CM_ChatUserInfo& first, const CM_ChatUserInfo& second) {
    return first.m_iLastTime > second.m_iLastTime;
}

bool Lobby_ChatManage::SortFriendChatUserInfo(const CM_ChatUserInfo& first, const CM_ChatUserInfo& second) {
    const bool isOnline = first.m_iOnlinePlace > 0;
    return isOnline == (second.m_iOnlinePlace > 0) ? SortChatUserInfo(first, second) : isOnline;
}
