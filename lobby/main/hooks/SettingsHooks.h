// What the lobby asks lobby/settings.
#pragma once

#include "framework/Hook.h"

struct SettingsHooks {
    static inline Hook<bool()> needsDot;
    static inline Hook<bool()> hasGamesToChoose;
};
