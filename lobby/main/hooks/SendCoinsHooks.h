// What the lobby, the login and the chat ask of lobby/friends/send_coins.
#pragma once

#include "framework/Hook.h"

struct SendCoinsHooks {
    // Its window goes on after the player has set (0) or given (1) the second password. False if it isn't
    // open.
    static inline Hook<bool(int given)> goOn;
    // The guide's steps, from the lobby's button to its window, and on to the receiver's mail.
    enum GuideStep {
        kAtButton,
        kAtSearch,
        kAtReceiver,
        kAtAmount,
        kAtConfirmation,
        kAtSent,
        kAtAdvice,
        kAtMailButton,
        kAtMail,
        kAtReward,
        kAtEnd,
    };
    // It moves on to a page of its guide; 0 closes it. False if it isn't open.
    static inline Hook<bool(int page)> showGuide;
    // The invitation to send coins: whether its banner is up; and its pop-up, for that player.
    static inline Hook<bool()> invitationShows;
    static inline Hook<void(int userId)> showInvitation;
};
