// What the player tells the chat's server.
#include "lobby/chat/ChatProtocol.h"
#include "lobby/chat/ChatTexts.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/logic/Shorthands.h"

namespace {

CM_ChatMsgInfo OwnMessage(int kind, std::string_view text) {
    CM_ChatMsgInfo message;
    message.setMyselfInfo();
    message.m_iChatType = kind;
    message.m_strContent = text.substr(0, text.find('\0'));
    message.m_bNewSend = true;
    return message;
}

bool CanGoToPlayer(int userId, std::string_view text) {
    return userId >= 1 && text.size() <= kLongestChatMessage - sizeof(ChatPlayerReq);
}

}  // namespace

void CM_ChatMsgInfo::setMyselfInfo() {
    const UserInfoDef& user = User();
    m_iUserID = user.iUserID;
    m_strNickName = user.szNickName;
    m_strHeadUrl = user.szImgUrl;
    m_fNowExp = user.fNowExp;
    m_iShowID = user.iShowID;
    m_iVipLevel = LobbyChat().m_iVipLevel;
    m_iShowPropID = Logic().JudgePropTime(user.iUsePropID1) > 0 ? user.iUsePropID1 : 0;
    m_iTime = WallSeconds();
    m_bMyself = true;
}

void Lobby_ChatManage::SendChatContentMassReq(std::string_view text) { SendToChannel(kChatWorld, text); }
void Lobby_ChatManage::SendChatContentVipReq(std::string_view text) { SendToChannel(kChatVip, text); }
void Lobby_ChatManage::SendChatContentUnionReq(std::string_view text) { SendToChannel(kChatUnion, text); }

void Lobby_ChatManage::SendToChannel(int kind, std::string_view text) {
    if (text.size() > kLongestChatMessage - sizeof(ChatChannelReq)) return;
    const Channel channel = ChannelOf(kind);
    const ChatChannelReq request{.iPlace = m_iLastPlaceID, .iLength = static_cast<int32_t>(text.size())};
    std::string bytes = std::string(AsText(RecordBytes(request))) + ReplaceMoreNewline(text);
    bytes.resize(sizeof request + text.size());  // zeros for the lines that went
    SendMsgToMainSocket(channel.request, AsBytes(bytes));
    channel.lastSendTime = BootSeconds();

    CM_ChatMsgInfo message = OwnMessage(kind, text);
    if (kind == kChatVip) message.m_iVipMsgKey = ++m_iLastVipMsgKey;
    Keep(channel, message);
    channel.messages.back().m_bNewSend = false;
    channel.observers.Tell(&IWorldChatCallBack::CallBackPlayerTalk, message);
}

void Lobby_ChatManage::SendChatContentPrivateReq(int userId, std::string_view text) {
    if (!CanGoToPlayer(userId, text)) return;
    if (JudgeReceiveChatContentNotice(userId)) SendToPlayer(kChatPrivateReq, userId, text);
    AddPrivateMsgInfo(OwnMessage(kChatPrivate, text), userId);
}

void Lobby_ChatManage::SendChatContentToFriendReq(int userId, std::string_view text) {
    if (!CanGoToPlayer(userId, text)) return;
    SendToPlayer(kChatFriendReq, userId, text);
    AddFriendChatMsgInfo(OwnMessage(kChatFriend, text), userId);
}

void Lobby_ChatManage::SendToPlayer(uint16_t type, int userId, std::string_view text) {
    const ChatPlayerReq request{.iUserID = userId, .iLength = static_cast<int32_t>(text.size())};
    SendMsgToMainSocket(type, AsBytes(std::string(AsText(RecordBytes(request))).append(text)));
}

void Lobby_ChatManage::SendChatContentVipReqByGameId(int gameId, int64_t amount, int value, bool force) {
    if (Logic().m_bInReplayGame || m_iVipChatOpen != 1 || (!force && User().iUserType == 1)) return;
    if (VK_LogicLayer::IfCanSendVipChat(gameId, amount))
        SendChatContentVipReq(VipBroadcast{.gameId = gameId, .amount = amount, .wording = value}.Text());
}

void Lobby_ChatManage::SendRefreshUserInfo(int reason) {
    const ChatRefreshReq request{.iReason = reason,
                                 .llMoney = User().iMoney,
                                 .iTotalCharge = User().iTotalInfullNum,
                                 .fNowExp = User().fNowExp,
                                 .iLottery = static_cast<int32_t>(User().iLottery)};
    SendMsgToMainSocket(kChatRefresh, RecordBytes(request));
}

void Lobby_ChatManage::SendToChatServerUpdateFriend(int userId) {
    constexpr size_t kMostFriends = 999;
    std::vector<int32_t> ids;
    if (userId > 0) ids.push_back(userId);
    if (userId == 0)
        for (const CLGameFriendInfo& info : Logic().m_vcGameFriendInfo) ids.push_back(info.iUserID);
    if (ids.empty()) return;
    ids.resize(std::min(ids.size(), kMostFriends));
    std::string bytes(AsText(RecordBytes(ChatNumberReq{.iNumber = static_cast<int32_t>(ids.size())})));
    for (const int32_t id : ids) bytes += AsText(RecordBytes(id));
    SendMsgToMainSocket(kChatFriendList, AsBytes(bytes));
}

void Lobby_ChatManage::HearOfFriends() {
    ForgetFormerFriends();
    if (Logic().m_vcGameFriendInfo.empty()) return;
    for (const std::string& message : std::exchange(m_vcLeftEarly, {}))
        HandleFriendLevingMsgNotice(AsBytes(message));
    if (std::exchange(m_bAwaitsFriends, false)) SendToChatServerUpdateFriend(0);
}

void Lobby_ChatManage::SendToChatServerDeleteFriend(int userId) {
    SendMsgToMainSocket(kChatDeleteFriend, RecordBytes(ChatNumberReq{.iNumber = userId}));
}

void Lobby_ChatManage::SendToChatServerMyselfOnline(int place, int value, bool force) {
    constexpr int kQuietSeconds = 300;
    if (!force && place == m_iLastPlaceID && BootSeconds() - m_iLastPlaceTime < kQuietSeconds) return;
    m_iLastPlaceID = place;
    m_iLastPlaceTime = BootSeconds();
    const ChatMyPlaceReq request{.iUserID = User().iUserID, .iPlace = place, .iValue = value};
    SendMsgToMainSocket(kChatMyPlace, RecordBytes(request));
}

void Lobby_ChatManage::SendToChatServerPlayerOnlineInfo(int userId) {
    SendMsgToMainSocket(kChatOnline, RecordBytes(ChatOnlineReq{.iUserID = userId}));
}

void Lobby_ChatManage::SendToChatUpdateUserShowPropID(int propId) {
    SendMsgToMainSocket(kChatShowProp, RecordBytes(ChatShowPropReq{.iPropID = propId}));
}

void Lobby_ChatManage::SendToChatServerQuestionActReq(int questionNo, int answer) {
    const UserInfoDef& user = User();
    const QuizAnswerReq request{.player = {user.iUserID, {user.szNickName}, user.iShowID, {user.szImgUrl}},
                                .cQuestion = static_cast<uint8_t>(questionNo),
                                .cAnswer = static_cast<uint8_t>(answer)};
    SendMsgToMainSocket(kQuizAnswer, RecordBytes(request));
}
