#include "lobby/chat/ui/ChatFollower.h"

#include "lobby/chat/ChatTexts.h"
#include "lobby/chat/Lobby_ChatManage.h"

std::optional<ChatLine> ChatFollower::LineOf(const CM_ChatMsgInfo& message) {
    ChatLine line{message.m_strNickName, message.m_strContent};
    switch (message.m_iChatType) {
        case kChatWorld:
            if (!Lobby_ChatManage::HasWorldChannel()) return std::nullopt;
            return line;
        case kChatPrivate:
            if (message.m_bMyself) return std::nullopt;
            [[fallthrough]];
        case kChatFriend: line.isPrivate = true; return line;
        case kChatUnion:
            line.text = UnionText::Read(line.text).value_or(UnionText{}).words;
            line.isUnion = true;
            return line;
        default: return std::nullopt;
    }
}

void ChatFollower::onEnter() {
    Node::onEnter();
    LobbyChat().registerCallBack(this, 2);
    LobbyChat().registerPrivateCallBack(this);
}

void ChatFollower::onExit() {
    Node::onExit();
    LobbyChat().unregisterFromTalk(this);
}

void ChatFollower::CallBackPlayerTalk(const CM_ChatMsgInfo& message) {
    if (const auto line = LineOf(message)) m_fnShow(*line);
}
