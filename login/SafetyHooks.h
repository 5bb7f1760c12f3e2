// What the safety windows leave to the lobby.
#pragma once

#include <functional>
#include <string>

class IGameBaseCallBack;

// Register.cpp puts in the functions at start-up; until then nothing happens.
struct SafetyHooks {
    static SafetyHooks& Get() {
        static SafetyHooks hooks;
        return hooks;
    }

    // An action of the lobby, if that is on stage; 0 lets its pop-ups go on. The value is what the action
    // needs, mostly nothing.
    std::function<void(int action, const std::string& value)> runLobbyAction = [](int, const std::string&) {};
    // The player has changed the phone. If the lobby was the host, it shows its settings again.
    std::function<void(IGameBaseCallBack* host)> phoneChanged = [](IGameBaseCallBack*) {};
    // The player has typed the second password: what waited for it, such as sending coins, goes on.
    std::function<void()> secondPwdGiven = [] {};
};
