// What the lobby and the chat ask lobby/friends about friends and mail.
#pragma once

#include <functional>

#include "framework/Hook.h"
#include "framework/framework.h"

struct CLGameFriendInfo;

struct FriendsHooks {
    static inline Hook<void()> refreshCoins;  // in their window, if it's open
    // A friend's card for the chat, or null. It tells 1 to delete him, 2 to block him, 4 for the blacklist.
    static inline Hook<Node*(const CLGameFriendInfo& info, std::function<void(int choice)> chosen)>
        friendCard;
    static inline Hook<bool()> hasNewMail;
    static inline Hook<bool()> hasImportantMail;
    static inline Hook<void()> showMailGuide;
};
