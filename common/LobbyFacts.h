// What shared widgets ask about the player, his items and the activities.
#pragma once

#include <functional>
#include <string>

#include "engine/core/Clock.h"

// How an item is shown.
struct PropLook {
    int type = 0;            // as its record says; 1 frames around heads, 0 no timed item
    bool lastsDays = false;  // its amount is a number of days
    // A skeleton comes before a picture. It plays the one animation, then the other again and again.
    std::string skeleton = {}, animation = {}, loop = {};
    std::string picture = {};
    bool isPictureFile = false;  // else it's a frame of a sheet
};

// The head picture that the player has uploaded.
struct OwnHead {
    int userId = 0;
    std::string url = {};
    bool isUsed = false;
};

// The lobby's rooms put in their answers when they start. Until then these hold.
struct LobbyFacts {
    static LobbyFacts& Get();

    // Frames. Cards: 1 vouchers, 4 for a new name, 5 for a new head. Coins of activities: 0 and 1 for
    // windows.
    std::function<std::string(int card)> cardIcon = [](int) { return std::string(); };
    std::function<std::string(int kind)> activityCoinIcon = [](int) { return std::string(); };
    // Unix seconds.
    std::function<int()> serverTime = [] { return static_cast<int>(engine::Clock::wallSeconds()); };
    // Where web messages go.
    std::function<std::string()> webMessageUrl = [] { return std::string(); };
    std::function<OwnHead()> ownHead = [] { return OwnHead(); };
    std::function<int()> playerLevel = [] { return 0; };
    std::function<int()> inviterId = [] { return 0; };
    // A new player, who is shown where to tap.
    std::function<bool()> needsHand = [] { return false; };
    std::function<PropLook(int prop)> propLook = [](int) { return PropLook(); };
    // Whether there is an activity now that activity coins are for.
    std::function<bool()> activityRuns = [] { return false; };
    // What the shop says about the activity that its coins count for; empty if there is none.
    std::function<std::string()> activityText = [] { return std::string(); };
};
