// What higher rooms add to the start of the application and to the loading of the lobby.
#pragma once

#include <functional>
#include <map>

struct StartUpSteps {
    // More modules for scripts, after those of the engine and the framework.
    static inline std::multimap<int, std::function<void()>> scriptModules;
    // What else is loaded before the lobby, by percent: 20 to 55 sheets, 75 the chat, 95 activities and shop.
    static inline std::multimap<int, std::function<void()>> lobbyLoading;
};
