// What shared widgets ask the lobby's logic about the player and his server.
#pragma once

#include <string>

#include "engine/core/Clock.h"
#include "framework/Hook.h"

// The head picture that the player has uploaded.
struct OwnHead {
    int userId = 0;
    std::string url = {};
    bool isUsed = false;
};

struct PlayerHooks {
    static inline Hook<OwnHead()> ownHead;
    static inline Hook<int()> level;
    static inline Hook<int()> inviterId;
    static inline Hook<bool()> needsHand;  // a new player, who is shown where to tap
    // Unix seconds.
    static inline Hook<int()> serverTime{[] { return static_cast<int>(engine::Clock::wallSeconds()); }};
    static inline Hook<std::string()> webMessageUrl;
};
