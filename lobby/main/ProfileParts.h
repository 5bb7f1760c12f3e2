// What a player's profile shows, and what this device remembers of its players.
#pragma once

#include <functional>
#include <string>

#include "common/MessageBoxType.h"
#include "common/messages/VK_QvLobbyTipsNode.h"
#include "framework/PZGameLayer.h"

class RaVuzo_DedeViri;

// The player's level and how far he is on the way to the next one; both 0 if the record makes no sense.
struct LevelProgress {
    int level = 0, percent = 0;
};
LevelProgress PlayersLevel();

// The frame item that the player wears; 0 if its time is over.
int FrameInUse();
// Calls it soon after the player's name, head, VIP level, frame or talisman has changed: he does that in
// windows in front, and some of it ends with time. `part` shows these things; the watch ends with it.
void WatchPlayersLook(Node* part, std::function<void()> redraw);
// Large, with the frame of the VIP level unless there is an item for it. Modes: see RaVuzo_DedeViri.
RaVuzo_DedeViri* CreateProfileAvatar(int head, int frameItem, int mode = 0);

// Lets the cross of a window from a scene file close it, with a sound.
void OnCross(Node* window, std::function<void()> close);
void Tell(PZGameLayer* layer, int lobbyText, MessageBoxType type, float seconds = 0);

// Whether this device has already shown a hint, a dot or a page.
bool HasSeen(const char* key);
void RememberSeen(const char* key);
// A bubble that goes by itself. One with that name is replaced.
void AddHint(Node* parent, const char* name, int lobbyText, TipsSide arrow, const Vec2& place, float seconds);
void AddRedDot(Node* parent, const Vec2& place, const std::string& name = {});
