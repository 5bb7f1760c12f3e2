// What the pop-ups with rewards leave to lobby/shop/purchase.
#pragma once

#include "framework/Hook.h"

struct AwardHooks {
    // One has gone without a report, so that nobody may have booked or shown what the server has paid.
    static inline Hook<void()> goneUnreported;
};
