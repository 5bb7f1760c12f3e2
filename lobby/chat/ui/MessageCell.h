// What all messages in the chat's lists share.
#pragma once

#include <functional>

#include "framework/framework.h"
#include "lobby/chat/ChatRecords.h"

// Has a copy of its message, and is as high as what it shows once it's made. The player's own messages stand
// on the right. Cells send nothing to the chat's server.
class MessageCell : public ui::Widget {
public:
    // Hears of a tap on the sender's picture, with the place for a menu.
    using AvatarCallback = std::function<void(const CM_ChatMsgInfo& message, const Vec2& point)>;
    void SetCallBackInfo(AvatarCallback callback) { m_fnAvatar = std::move(callback); }

protected:
    static constexpr float kAvatarColumn = 104, kBubbleTop = 42;

    MessageCell(const Size& size, const CM_ChatMsgInfo& message);

    // Picture, VIP level, name and rank of the sender.
    void AddSender();
    // A speech bubble or a banner below the name, at its edge of the cell; the cell grows to hold it.
    void PlaceBubble(Node* bubble) const;
    void GrowForBubble(const Node* bubble);
    void AddTimeBeside(Node* bubble, float fontSize) const;
    void SetHeight(float height);
    std::string TimeText() const;
    // So far from the sender's edge.
    float FromEdge(float distance) const;

    CM_ChatMsgInfo m_message;
    Node* const m_pContent;  // its origin is the cell's upper left corner

private:
    void OnBtnCallBackUserInfo(const Node& avatar) const;

    AvatarCallback m_fnAvatar;
};
