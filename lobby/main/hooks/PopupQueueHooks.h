// The queues of windows that pop up by themselves, which lobby/news/popups keeps.
#pragma once

#include "framework/Hook.h"

struct PopupQueueHooks {
    // The lobby's next action; 0 means there is none left. They ask its JudgeAutoLobbyEventById whether one
    // may.
    static inline Hook<int()> checkSpecialLoginEvents;
    static inline Hook<int()> findLoginEvent;
    static inline Hook<int()> checkSpecialReturnEvents;
    static inline Hook<int()> findReturnEvent;
    static inline Hook<void()> rebuild;
    static inline Hook<void()> start;
};
