// The jackpots of the slot games, as this device has last heard of them.
#pragma once

#include <cstdint>

namespace SLOTCOMMON_NS {

// Themes tell it what their servers report; the slot lobby shows and stores it.
class Slot_JackpotInfo {
public:
    static void ReadJackpotInfo();
    static void WriteJackpotInfo();
    static int64_t GetJackpot(int gameId);  // 0 if none is known
    static void SetJackpot(int gameId, int64_t amount);
};

}  // namespace SLOTCOMMON_NS
