// What lobby/news/popups tells of the activity that activity coins are for.
#pragma once

#include <string>

#include "framework/Hook.h"

struct ActivityCoinHooks {
    static inline Hook<bool()> activityRuns;
    // What the shop says about it; empty if there is none.
    static inline Hook<std::string()> activityText;
};
