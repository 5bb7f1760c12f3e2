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

// Pictures of cards.
enum CardIcon {
    kCardTickets = 1,
    kCardPhoneCredit = 2,
    kCardCounter = 3,
    kCardNewName = 4,
    kCardNewHead = 5
};
// Pictures of the coins of activities.
enum ActivityCoinIcon { kActivityCoinInWindow = 0, kActivityCoinInBurst = 1, kActivityCoinInGame = 2 };

struct ItemHooks {
    static inline Hook<PropLook(int prop)> propLook;
    // Frames.
    static inline Hook<std::string(int card)> cardIcon;
    static inline Hook<std::string(int kind)> activityCoinIcon;
};
