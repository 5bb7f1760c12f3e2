#pragma once

#include <algorithm>

#include "lobby/logic/VK_LogicLayer.h"

// Until a time that a server has named, whatever that is. Below 0 once it has passed.
inline int SecondsToServerTime(int64_t time) {
    return static_cast<int>(
        std::clamp<int64_t>(time - VK_LogicLayer::GetServerTime(), -INT32_MAX, INT32_MAX));
}
