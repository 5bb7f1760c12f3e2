// How items look, as the table of items and the lobby's logic tell it.
#pragma once

#include <string>

#include "framework/Hook.h"

// How an item is shown.
struct PropLook {
    int type = 0;            // as its record says; 1 frames around heads, 0 no timed item
    bool lastsDays = false;  // its amount is a number of days
    // A skeleton comes before a picture. It plays the one animation, then the other again and again.
    std::string skeleton = {}, animation = {}, loop = {};
    std::string picture = {};
    bool isPictureFile = false;  // else it's a frame of a sheet
};

struct ItemHooks {
    static inline Hook<PropLook(int prop)> propLook;
    // Frames. Cards: 1 vouchers, 4 for a new name, 5 for a new head. Coins of activities: 0 and 1 for
    // windows.
    static inline Hook<std::string(int card)> cardIcon;
    static inline Hook<std::string(int kind)> activityCoinIcon;
};
