// A reward that the lobby's server has given.
#pragma once

#include <cstdint>

#include "framework/Bytes.h"

#pragma pack(push, 1)
// One item or two; or one of which the player couldn't get all, and what he got for the others.
struct GetPropAwardInfo {
    int32_t iPropID1;
    FixedText<20> szPropNum1;
    int32_t iExchanged;  // how many of the first were exchanged for the second
    int32_t iPropID2;
    FixedText<20> szPropNum2;
};
#pragma pack(pop)
static_assert(sizeof(GetPropAwardInfo) == 52);
