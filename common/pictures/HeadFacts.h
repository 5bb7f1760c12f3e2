// What avatars ask the lobby.
#pragma once

#include <functional>
#include <string>

#include "engine/core/Clock.h"

// The head picture that the player has uploaded.
struct OwnHead {
    int userId = 0;
    std::string url = {};
    bool isUsed = false;
};

// The lobby's logic puts in its answers when it starts. Until then these hold.
struct HeadFacts {
    static HeadFacts& Get() {
        static auto* facts = new HeadFacts;
        return *facts;
    }

    std::function<OwnHead()> ownHead = [] { return OwnHead(); };
    // Unix seconds.
    std::function<int()> serverTime = [] { return static_cast<int>(engine::Clock::wallSeconds()); };
    // Where web messages go.
    std::function<std::string()> webMessageUrl = [] { return std::string(); };
};
