// What the safety windows leave to the lobby. Register.cpp connects them.
#pragma once

#include <string>

#include "framework/Hook.h"

class IGameBaseCallBack;

struct SafetyHooks {
    // An action of the lobby, if that is on stage; 0 lets its pop-ups go on. The value is what the action
    // needs, mostly nothing.
    static inline Hook<void(int action, const std::string& value)> runLobbyAction;
    // The player has changed the phone. If the lobby was the host, it shows its settings again.
    static inline Hook<void(IGameBaseCallBack* host)> phoneChanged;
    // The player has typed the second password: what waited for it, such as sending coins, goes on.
    static inline Hook<void()> secondPwdGiven;
};
