// The pictures of a broadcast about somebody's win, in the lobby and in slot games. Downloaded files come
// before the frames of "VK_lobby_slots_bull.plist" and "VK_lobby_slots_bull_word.plist".
#pragma once

#include "framework/framework.h"

// Null if the game has no logo.
Sprite* CreateSlotsBullGameIcon(int gameId);
// The words for a kind of win; those of the first kind if it has none.
Sprite* CreateSlotsBullRewardType(int type);
