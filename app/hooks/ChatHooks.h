// What the shell and the lobby's logic leave to lobby/chat.
#pragma once

#include "framework/Hook.h"

class IWorldChatCallBack;

struct ChatHooks {
    // Its connection: every frame; the player is back and may have lost it; the scene goes.
    static inline Hook<void()> pump;
    static inline Hook<void()> renew;
    static inline Hook<void()> close;
    // The player has entered a game, or a place of the lobby.
    static inline Hook<void(int place)> tellPlace;
    // A screen begins or ends to hear what is said to the world.
    static inline Hook<void(IWorldChatCallBack* screen, bool hears)> hear;
    // What the chat has of the last player goes.
    static inline Hook<void()> loggedIn;
    // The chat knows who may write to whom. The first is for the whole list, when it has come.
    static inline Hook<void()> friendsCame;
    static inline Hook<void(int userId)> friendAdded;
    static inline Hook<void(int userId)> friendDeleted;
    // The player wears another head frame, or with 0 none.
    static inline Hook<void(int propId)> frameChanged;
};
