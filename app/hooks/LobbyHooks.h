// What the shell tells lobby/main.
#pragma once

#include "framework/Hook.h"

struct LobbyHooks {
    static inline Hook<void()> loggedOut;  // the player goes back to the login
};
