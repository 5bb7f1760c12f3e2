// How the lobby has update/screens fetch a game or an activity.
#pragma once

#include <string>

#include "framework/Hook.h"
#include "lobby/logic/records/Activities.h"
#include "lobby/logic/records/Games.h"

// What is fetched before a script game, a game or an activity opens. Only one of `game` and `activity` is
// set, or neither for a script module. If a game's can't be fetched, the lobby's ForgetEntry is called.
struct GameResources {
    // Where a script runs: by itself, in the fish game's view, or in one with a connection to a game server.
    enum Frame { kAlone, kFishView, kOnlineView } frame = kAlone;
    std::string module = {}, commonModule = {};
    std::string view = {};  // the script's first view
    int viewId = 0;         // and what it's told
    int gameId = 0;
    int version = 0;
    bool replays = false;
    bool startsItself = false;  // the view opens without asking
    const GameInfo* game = nullptr;
    const ActInfo* activity = nullptr;
};

struct ResourceHooks {
    // Fetches them in a window of its own over the lobby and then opens what they are for. False if it can't.
    static inline Hook<bool(const GameResources& resources)> open;
};
