// What the lobby asks script/hosts.
#pragma once

#include "framework/Hook.h"

struct ScriptHooks {
    // A view that runs a game in script lies over the lobby, which may be visible all the same.
    static inline Hook<bool()> gameIsOpen;
};
