// What a visit needs for a lobby with a chat.
#pragma once

#include "tests/kit/ChatServer.h"
#include "tests/visit/Visit.h"

inline constexpr int kChatUnionId = 15;

// The web server allows all channels and names that server. The player is in a union, and has so many rewards
// left for liking wins. To be called before the visit starts.
void AddChatTo(Visit& visit, const Stage& player, const ChatServer& chat, int likeRewards = 0);
