// Brings the chat's messages to a strip as lines.
#pragma once

#include <functional>
#include <optional>

#include "app/Callbacks.h"
#include "lobby/chat/ui/ChatLines.h"

// An unseen child of a strip. While it's on stage it hands over the world's messages, beginning with the
// last two, and those for the player alone.
class ChatFollower : public Node, public IWorldChatCallBack {
public:
    explicit ChatFollower(std::function<void(const ChatLine&)> show) : m_fnShow(std::move(show)) {}
    // Nothing for what strips don't show: notices, the VIPs' messages, the player's own private ones.
    static std::optional<ChatLine> LineOf(const CM_ChatMsgInfo& message);

    void onEnter() override;
    void onExit() override;
    void CallBackPlayerTalk(const CM_ChatMsgInfo& message) override;

private:
    const std::function<void(const ChatLine&)> m_fnShow;
};
