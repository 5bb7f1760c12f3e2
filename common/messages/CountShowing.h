// For hints that a player sees only so many times.
#pragma once

#include <string>

#include "framework/framework.h"

// False once the stored counter has reached `most`; else it counts this showing.
inline bool CountShowing(const std::string& key, int most) {
    UserDefault* settings = UserDefault::getInstance();
    const int shown = settings->getIntegerForKey(key);
    if (shown >= most) return false;
    settings->setIntegerForKey(key, shown + 1);
    settings->flush();
    return true;
}
