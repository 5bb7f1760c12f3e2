// Where the device shares to, or what it opens in place of that.
#pragma once

#include <cstdint>

enum ShareTarget : int32_t {
    kTargetOtherApp = 6,
    kTargetSocial = 7,
    kTargetMessenger = 9,
    kTargetLine = 12,
    kTargetSocialPage = 14,
};
