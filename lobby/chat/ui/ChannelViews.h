// The lists of the three channels. They differ in the cells that they make.
#pragma once

#include "lobby/chat/ui/MessageList.h"

// The world's, and that of a talk with one player.
class Lobby_MassChatUI : public MessageList {
public:
    static Lobby_MassChatUI* create(const Size& size) { return make<Lobby_MassChatUI>(size); }
    explicit Lobby_MassChatUI(const Size& size) : MessageList(size, kChatWorld) {}

private:
    MessageCell* CreateCell(const CM_ChatMsgInfo& message) const override;
};

class Lobby_VipChatUI : public MessageList {
public:
    static Lobby_VipChatUI* create(const Size& size) { return make<Lobby_VipChatUI>(size); }
    explicit Lobby_VipChatUI(const Size& size) : MessageList(size, kChatVip) {}

private:
    MessageCell* CreateCell(const CM_ChatMsgInfo& message) const override;
};

class Lobby_UnionChatUI : public MessageList {
public:
    static Lobby_UnionChatUI* create(const Size& size) { return make<Lobby_UnionChatUI>(size); }
    explicit Lobby_UnionChatUI(const Size& size) : MessageList(size, kChatUnion) {}

    // Only those of the union that the player is in now.
    void OnReceiveNewMessage(const CM_ChatMsgInfo& message) override;

private:
    MessageCell* CreateCell(const CM_ChatMsgInfo& message) const override;
};
