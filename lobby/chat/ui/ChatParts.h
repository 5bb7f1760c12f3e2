// What the chat's windows are put together from.
#pragma once

#include <string>

#include "framework/framework.h"
#include "lobby/chat/ChatRecords.h"
#include "lobby/main/LobbyPictures.h"

class RaVuzo_DedeViri;

namespace chat_parts {

// Anchors.
inline constexpr Vec2 kMiddle{0.5f, 0.5f}, kLeft{0, 0.5f}, kRight{1, 0.5f}, kLowerLeft{0, 0},
    kUpperLeft{0, 1};

// In the system's font.
Label* AddLabel(Node* parent, const std::string& text, float fontSize, const Color3B& color,
                const Vec2& place, const Vec2& anchor = kLeft);
Sprite* AddFrame(Node* parent, const std::string& frame, const Vec2& place, const Vec2& anchor = kMiddle);
// Stretched to the size; with none it has its picture's.
Scale9Sprite* AddSlices(Node* parent, const std::string& frame, const Size& size, const Vec2& place,
                        const Vec2& anchor = kLowerLeft, const Rect& insets = {});
inline float WidthOf(const Node* node) { return node->getContentSize().width * node->getScaleX(); }
inline float HeightOf(const Node* node) { return node->getContentSize().height * node->getScaleY(); }

// What RaVuzo_DedeViri::initUserIcon takes beside the player.
struct AvatarStyle {
    float side = 68;
    int frameType = 0;
    float frameMargin = 14, framePropMargin = 30;
    float ringScale = 1;
};
// Named "PlayerIco", with the chat's ring.
RaVuzo_DedeViri* AddAvatar(Node* parent, const ChatPerson& person, const AvatarStyle& look,
                           const Vec2& place);

// The column on the left of the private chat and of the blacklist.
Node* AddSideColumn(Node* view);

void ClickSound();
void RemoveAfterFrame(Node* node);

}  // namespace chat_parts
