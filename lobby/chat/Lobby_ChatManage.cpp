#include "lobby/chat/Lobby_ChatManage.h"

#include "lobby/chat/ChatProtocol.h"
#include "lobby/logic/Shorthands.h"

namespace {

// Never destroyed in a run: the end of the program doesn't wait for a server that is slow to answer.
Lobby_ChatManage* g_pChatManage = nullptr;

void KeepEndsOfTalks(std::vector<CM_ChatUserInfo>& partners) {
    constexpr ptrdiff_t kKept = 20;
    for (CM_ChatUserInfo& partner : partners) {
        auto& messages = partner.m_vcMsgInfo;
        if (std::ssize(messages) > kKept) messages.erase(messages.begin(), messages.end() - kKept);
    }
}

}  // namespace

Lobby_ChatManage* Lobby_ChatManage::shared() {
    if (!g_pChatManage) g_pChatManage = new Lobby_ChatManage;
    return g_pChatManage;
}

Lobby_ChatManage::Lobby_ChatManage() : m_MainSocket(0, this, kLongestChatMessage, kLongestChatMessage) {}

Lobby_ChatManage::~Lobby_ChatManage() {
    Stop();
    g_pChatManage = nullptr;
}

void Lobby_ChatManage::ClearChatData() {
    if (std::exchange(m_iOwnerID, User().iUserID) == User().iUserID) {
        KeepEndsOfTalks(m_vcPrivateUser);
        KeepEndsOfTalks(m_vcFriendChatUser);
    } else {
        CloseAllSocketConnect(false);
        m_vcPrivateUser.clear();
        m_vcFriendChatUser.clear();
        m_vcLeftEarly.clear();
        m_QuestionActState = {};
    }
    for (auto* messages : {&m_vcWorldMsg, &m_vcVipMsg, &m_vcUnionMsg}) messages->clear();
    for (ChatObservers* observers : TalkObservers()) observers->Clear();
    static_cast<ChatSettings&>(*this) = {.m_iVipChatOpen = m_iVipChatOpen};
    m_vcBlacklist.clear();
    m_iLastPlaceID = kInLobby;
    m_iLastPlaceTime = 0;
}

void Lobby_ChatManage::LoadAndConnect() {
    ReadAllBlacklistUserInfo(User().iUserID);
    if (m_vcPrivateUser.empty()) ReadAllPrivateUserInfo(User().iUserID);
    LoadLocalSensitiveText();
    SyncFriendUserInfo();
    IniMainSocketAuthen(true);
}

bool Lobby_ChatManage::HasWorldChannel() { return IsOn(GameSwitch::kWorldChat); }
bool Lobby_ChatManage::HasVipChannel() const { return m_iVipChatOpen == 1 && IsOn(GameSwitch::kVipChat); }

Lobby_ChatManage::Channel Lobby_ChatManage::ChannelOf(int kind) {
    switch (kind) {
        case kChatVip: return {m_vcVipMsg, m_vcVipCallBack, 200, kChatVipReq, m_iLastVipSendTime};
        case kChatUnion: return {m_vcUnionMsg, m_vcUnionCallBack, 1000, kChatUnionReq, m_iLastUnionSendTime};
        default: return {m_vcWorldMsg, m_vcWorldCallBack, 1000, kChatMassReq, m_iLastMassSendTime};
    }
}

void Lobby_ChatManage::Keep(const Channel& channel, const CM_ChatMsgInfo& message) {
    if (channel.messages.size() > channel.limit) channel.messages.clear();
    channel.messages.push_back(message);
}

void Lobby_ChatManage::Follow(int kind, IWorldChatCallBack* observer, int replay) {
    const Channel channel = ChannelOf(kind);
    channel.observers.Add(observer);
    if (replay < 1) return;
    if (channel.messages.empty()) return observer->CallBackWorldChatEnd();

    const ptrdiff_t count = std::min<ptrdiff_t>(replay, std::ssize(channel.messages));
    const std::vector<CM_ChatMsgInfo> latest(channel.messages.end() - count, channel.messages.end());
    const WeakListener<IWorldChatCallBack> listener(observer);
    for (const CM_ChatMsgInfo& message : latest) {
        if (&message == &latest.back()) listener.Call(&IWorldChatCallBack::CallBackWorldChatEnd);
        if (!channel.observers.Has(observer)) return;
        listener.Call(&IWorldChatCallBack::CallBackPlayerTalk, message);
    }
}

std::array<ChatObservers*, 5> Lobby_ChatManage::TalkObservers() {
    return {&m_vcWorldCallBack, &m_vcVipCallBack, &m_vcUnionCallBack, &m_vcPrivateCallBack,
            &m_vcQuestionActCallBack};
}

void Lobby_ChatManage::unregisterFromTalk(IWorldChatCallBack* observer) {
    for (ChatObservers* observers : TalkObservers()) observers->Remove(observer);
}
