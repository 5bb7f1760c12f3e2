// What the chat's server says, and who hears of it.
#include "common/TypedText.h"
#include "framework/Text.h"
#include "lobby/chat/ChatProtocol.h"
#include "lobby/chat/ChatTexts.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/hooks/SendCoinsHooks.h"

namespace {

constexpr auto kTalk = &IWorldChatCallBack::CallBackPlayerTalk;

std::string TextUpToZero(Bytes bytes) {
    const std::string_view text = AsText(bytes);
    return std::string(text.substr(0, text.find('\0')));
}

// Far more than can be typed, but no more than can be drawn: each line becomes a label.
std::string Shortened(std::string_view text) {
    constexpr int kMostCharacters = 1000, kMostBreaks = 20;
    const std::string_view beginning = FirstCharacters(text, kMostCharacters);
    const bool hasFewLines = std::ranges::count(beginning, '\n') <= kMostBreaks;
    return hasFewLines ? std::string(beginning) : WithFewLines(beginning);
}

// Nothing, and a line in the log, if it doesn't lie within the message.
std::optional<std::string> TextWithin(Bytes message, size_t offset, size_t length) {
    if (length == 0) return std::string();
    if (offset <= message.size() && length <= message.size() - offset)
        return Shortened(TextUpToZero(message.subspan(offset, length)));
    log("chat text dropped: %zu bytes from %zu on in a message of %zu", length, offset, message.size());
    return std::nullopt;
}

std::optional<CM_ChatMsgInfo> ReadTalk(const ChatContentNotice& notice, Bytes bytes) {
    const auto text = TextWithin(bytes, notice.uiTextOffset, notice.uiTextLength);
    if (!text) return std::nullopt;
    CM_ChatMsgInfo message{{.m_iUserID = notice.iUserID,
                            .m_fNowExp = notice.fNowExp,
                            .m_iShowID = notice.iShowID,
                            .m_iVipLevel = notice.iVipLevel,
                            .m_strNickName = notice.szNickName.Text(),
                            .m_strHeadUrl = TextUpToZero(bytes.subspan(sizeof notice)),
                            .m_iShowPropID = notice.iShowPropID}};
    message.m_iExtInfo = notice.iExtInfo;
    message.m_llExtInfo = notice.llExtInfo;
    message.m_strContent = *text;
    message.m_iChatType = notice.start.cKind;
    return message;
}

// The server only names the text, and the numbers in it.
std::optional<CM_ChatMsgInfo> ReadLobbyText(const ChatNoticeStart& notice) {
    constexpr int kRestText = 438, kWholeText = 439, kPlainText = 440;
    CM_ChatMsgInfo message;
    message.m_iChatType = kChatFriendLeft;
    switch (notice.cSubKind) {
        case 0:
            message.m_strContent = FormatText(LobbyText(kRestText), notice.cValue1 - notice.cValue2);
            break;
        case 1: message.m_strContent = FormatText(LobbyText(kWholeText), notice.cValue1); break;
        case 2: message.m_strContent = LobbyText(kPlainText); break;
        default: return std::nullopt;
    }
    return message;
}

// Players who don't see other ways of charging get only words too short to advertise them.
bool MayAdvertise(const ChatContentNotice& notice) {
    constexpr size_t kHarmlessBytes = 10;
    return notice.start.cKind == kChatWorld && notice.uiTextLength > kHarmlessBytes &&
           !VK_LogicLayer::IFShowHFAndOtherCZ();
}

// What both messages with the player's settings have.
void SetRights(ChatSettings& settings, const auto& told) {
    settings.m_iVipLevel = told.iVipLevel;
    settings.m_iWorldChatLock = told.iWorldLock;
    settings.m_iWorldLockValue = told.iWorldLockValue;
    settings.m_iUnionChatLock = told.iUnionLock;
    settings.m_iUnionLockValue = told.iUnionLockValue;
}

}  // namespace

void Lobby_ChatManage::HandleMainSocketNetMsg(Bytes message) {
    using Chat = Lobby_ChatManage;
    static const std::map<int, void (Chat::*)(Bytes)> kHandlers = {
        {kChatPlayerInfo, &Chat::HandleChatPlayerInfo},
        {kChatContentNotice, &Chat::HandleChatContentNotice},
        {kChatSysNotice, &Chat::HandleChatSysNotice},
        {kChatRefresh, &Chat::HandleRefreshUserInfoRes},
        {kChatFriendPlace, &Chat::HandleFriendOnlineNotice},
        {kChatLeftMessages, &Chat::HandleFriendLevingMsgNotice},
        {kChatOnline, &Chat::HandlePlayerOnlineNotice},
        {kChatPropBull, &Chat::HandleFriendSendPropBull},
        {kChatSlotsBull, &Chat::HandleSlotsBull},
        {kQuizBaseInfo, &Chat::HandleQuestionActStartEndBaseInfoMsg},
        {kQuizQuestion, &Chat::HandleQuestionActQuestionMsg},
        {kQuizJudged, &Chat::HandleQuestionActQuestionResMsg},
        {kQuizResult, &Chat::HandleQuestionActResultMsg},
        {kQuizError, &Chat::HandleQuestionActErrorMsg},
        {kQuizAllInfo, &Chat::HandleQuestionActAllInfoMsg},
        {kGameKickOut, &Chat::HandleKickOutServer},
        {kGameNetTest, &Chat::HandleTestNetNotice},
        {kGameServerList, &Chat::HandleGetCServerListMsg},
        {kGameAuthenRes, &Chat::HandleAuthenRes},
    };
    const auto found = kHandlers.find(GameMessageType(message));
    if (found != kHandlers.end()) (this->*found->second)(message);
}

void Lobby_ChatManage::HandleChatPlayerInfo(Bytes message) {
    const auto info = ReadRecord<ChatPlayerInfoMsg>(message);
    if (!info) return;
    SetRights(*this, *info);
    m_iChatUserID = info->iUserID;
    m_iSendInterval = info->iSendInterval;
    m_iVipChatOpen = info->iVipChatOpen;
    m_iVipChatNeedVip = info->iVipChatNeedVip;
    m_iVipZanAward = info->iVipZanAward;
    m_vcWorldCallBack.Tell(&IWorldChatCallBack::CallBackPlayerInfoOK);
    m_bAwaitsFriends = Logic().m_vcGameFriendInfo.empty();
    SendToChatServerUpdateFriend(0);
    SendToChatServerMyselfOnline(m_iLastPlaceID, 0, true);
}

void Lobby_ChatManage::HandleRefreshUserInfoRes(Bytes message) {
    const auto res = ReadRecord<ChatRefreshRes>(message);
    if (!res) return;
    SetRights(*this, *res);
    m_vcWorldCallBack.Tell(&IWorldChatCallBack::CallBackPlayerInfoOK);
}

void Lobby_ChatManage::HandleChatContentNotice(Bytes bytes) {
    const auto start = ReadRecord<ChatNoticeStart>(bytes);
    if (!start) return;
    if (start->cKind == ChatNoticeStart::kLobbyText) {
        if (const auto text = ReadLobbyText(*start)) m_vcPrivateCallBack.Tell(kTalk, *text);
        return;
    }
    const auto notice = ReadRecord<ChatContentNotice>(bytes);
    const auto message = notice ? ReadTalk(*notice, bytes) : std::nullopt;
    if (!message) return;
    const int kind = message->m_iChatType, sender = message->m_iUserID;
    if (kind == kChatFriend) {
        if (!JudgeFriendBlack(sender)) AddFriendChatMsgInfo(*message);
        return;
    }
    if (MayAdvertise(*notice) || !JudgeReceiveChatContentNotice(sender)) return;
    if (kind == kChatWorld || kind == kChatVip || kind == kChatUnion) return HandleChannelMessage(*message);
    if (kind == kChatPrivate) return AddPrivateMsgInfo(*message);
    if (kind == kChatFriendLeft) UpdateFriendOnline(sender, 0, 0, 0);
    if (kind >= kChatFriendLeft) m_vcPrivateCallBack.Tell(kTalk, *message);
}

void Lobby_ChatManage::HandleChannelMessage(CM_ChatMsgInfo message) {
    if (message.m_iUserID == User().iUserID) return;  // he saw it when he sent it
    message.m_strContent = ReplaceMoreNewline(ReplaceSensitiveText(message.m_strContent));
    if (message.m_iChatType == kChatUnion && !UnionText::IsForPlayer(message.m_strContent)) return;
    if (message.m_iChatType == kChatVip && !AcceptVipMessage(message)) return;
    const Channel channel = ChannelOf(message.m_iChatType);
    Keep(channel, message);
    channel.observers.Tell(kTalk, message);
}

bool Lobby_ChatManage::AcceptVipMessage(CM_ChatMsgInfo& message) {
    const auto win = VipBroadcast::Read(message.m_strContent);
    if (!win) return true;
    if (win->gameId == kScriptGamePlace) {
        const int amount = static_cast<int>(std::clamp<int64_t>(win->amount, INT32_MIN, INT32_MAX));
        log("act game msg [%d][%d][%d][%d]", win->gameId, win->style, amount, win->wording);
        HandleActRewardBull({message.m_iUserID, message.m_strNickName, win->gameId, amount, win->wording});
        return false;
    }
    message.m_iZanNum = GetOriginalZanNum();
    message.m_iVipMsgKey = ++m_iLastVipMsgKey;
    return VK_LogicLayer::IfAllowedGameID(win->gameId);
}

void Lobby_ChatManage::HandleChatSysNotice(Bytes bytes) {
    if (!VK_LogicLayer::IFShowHFAndOtherCZ()) return;
    CM_ChatMsgInfo message;
    message.m_iChatType = kChatSystem;
    message.m_strContent = TextUpToZero(bytes.subspan(sizeof(GameMsgHead)));
    Keep(ChannelOf(kChatWorld), message);
    m_vcWorldCallBack.Tell(kTalk, message);
}

void Lobby_ChatManage::HandleFriendOnlineNotice(Bytes message) {
    const auto notice = ReadRecord<ChatFriendPlaceMsg>(message);
    if (notice && notice->iUserID >= 1)
        UpdateFriendOnline(notice->iUserID, notice->iPlace, notice->iTime, notice->iValue);
}

void Lobby_ChatManage::HandleFriendLevingMsgNotice(Bytes bytes) {
    const auto notice = ReadRecord<ChatLeftMessagesMsg>(bytes);
    if (!notice) return;
    const CLGameFriendInfo* sender = GetGameFriendInfo(notice->iUserID);
    // Until the server has sent the list of friends, it has only those who have written meanwhile. An empty
    // one may be from before somebody became the first friend.
    const bool isListToCome = Logic().m_iGameFriendTime == 0 || Logic().m_vcGameFriendInfo.empty();
    if (!sender && isListToCome) return void(m_vcLeftEarly.emplace_back(AsText(bytes)));
    if (!sender || JudgeFriendBlack(sender->iUserID)) return;
    CM_ChatMsgInfo message{PersonOf(*sender)};
    message.m_iShowPropID = 0;
    message.m_iExtInfo = sender->iSex;
    message.m_llExtInfo = sender->llMoney;
    message.m_iChatType = kChatFriend;

    size_t offset = sizeof *notice;
    for (int i = 0; i < notice->iCount && i < ChatLeftMessagesMsg::kMost; ++i) {
        const size_t length = notice->uiLength[i];
        const auto text = TextWithin(bytes, offset, length);
        if (!text) return;
        offset += length + 1;
        message.m_strContent = *text;
        message.m_iTime = notice->iTime[i];
        AddFriendChatMsgInfo(message, 0, true);
    }
}

void Lobby_ChatManage::HandlePlayerOnlineNotice(Bytes message) {
    const auto res = ReadRecord<ChatOnlineRes>(message);
    if (!res) return;
    PlayerOnlineNotice notice{res->iUserID, res->iOnline};
    Node::getEventDispatcher()->dispatchCustomEvent(kEventPlayerOnline, &notice);
}

void Lobby_ChatManage::HandleFriendSendPropBull(Bytes message) {
    m_vcSendPropBullCallBack.Tell(&IWorldChatCallBack::CallBackSendPropBull, message);
}

// The invitation to send coins has the place of the broadcasts while it shows.
void Lobby_ChatManage::HandleSlotsBull(Bytes message) {
    if (ReadRecord<CommBullMsg>(message) && !SendCoinsHooks::invitationShows())
        m_vcSlotsBullCallBack.Tell(&IWorldChatCallBack::CallBackSlotsBull, message);
}

void Lobby_ChatManage::HandleActRewardBull(const CM_ActRewarBullInfo& bulletin) {
    if (!SendCoinsHooks::invitationShows())
        m_vcSlotsBullCallBack.Tell(&IWorldChatCallBack::CallBackActRewardBull, bulletin);
}
