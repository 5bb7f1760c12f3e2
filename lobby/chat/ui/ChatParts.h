// What several views of the chat show.
#pragma once

#include "common/pieces/Pieces.h"
#include "lobby/chat/ChatRecords.h"

class RaVuzo_DedeViri;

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
