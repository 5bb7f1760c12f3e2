// What the lobby asks lobby/news about bulletins, events and bars.
#pragma once

#include "framework/Hook.h"
#include "framework/framework.h"

struct NewsHooks {
    static inline Hook<bool()> hasNewBulletin;
    static inline Hook<bool()> bulletinsAreDue;
    static inline Hook<bool()> pictureBulletinIsDue;
    static inline Hook<bool()> popupBulletinsAreDue;
    static inline Hook<void()> forgetShownBulletins;

    static inline Hook<bool()> hasNewEvent;
    static inline Hook<bool()> eventsAreDue;

    static inline Hook<bool()> hasBanner;
    static inline Hook<void()> refreshBanner;
    // Null if it isn't in the scene. The lobby moves it out of the way of other windows.
    static inline Hook<Node*()> broadcastBar;
};
