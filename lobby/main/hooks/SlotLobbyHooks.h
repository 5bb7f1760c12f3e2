// What the lobby asks of the list of slot games, which slots/framework lays over it, and of the game that
// runs.
#pragma once

#include <string>

#include "framework/Hook.h"
#include "framework/PZGameLayer.h"

struct SlotLobbyHooks {
    // That list, or null. Awards are shown there then.
    static inline Hook<PZGameLayer*()> shown;
    // Why a game can't be entered; false if the list isn't open.
    static inline Hook<bool(const std::string& text)> tell;
    enum Button { kBuy, kBack };
    static inline Hook<void(Button)> press;
    // Whether the player's history has a win.
    static inline Hook<bool()> hasHistory;
    // The running game's coins come into the player's record, and its room hears that he buys. False if they
    // can't yet, since the game still shows what the room has booked. It shows nothing under a window that
    // sells something.
    static inline Hook<bool(bool isSelling)> bringBalance{[](bool) { return true; }};
};
