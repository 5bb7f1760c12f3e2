#include "lobby/chat/ui/ChannelViews.h"

#include "lobby/chat/ui/Lobby_ChatSliderItem.h"
#include "lobby/chat/ui/Lobby_ChatVipSliderItem.h"

MessageCell* Lobby_MassChatUI::CreateCell(const CM_ChatMsgInfo& message) const {
    constexpr float kInvitationHeight = 130;
    const float height = message.m_iChatType == kChatInvitation ? kInvitationHeight : kCellHeight;
    return Lobby_ChatSliderItem::create({m_size.width, height}, message);
}

MessageCell* Lobby_VipChatUI::CreateCell(const CM_ChatMsgInfo& message) const {
    const Size size{m_size.width, kCellHeight};
    if (VipBroadcast::Read(message.m_strContent)) return Lobby_ChatVipSliderItem::create(size, message);
    return Lobby_ChatSliderItem::create(size, message);
}

void Lobby_UnionChatUI::OnReceiveNewMessage(const CM_ChatMsgInfo& message) {
    if (UnionText::IsForPlayer(message.m_strContent)) MessageList::OnReceiveNewMessage(message);
}

MessageCell* Lobby_UnionChatUI::CreateCell(const CM_ChatMsgInfo& message) const {
    return Lobby_ChatSliderItem::create({m_size.width, kCellHeight}, message, true);
}
