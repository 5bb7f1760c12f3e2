// The jackpots of the slot games, as this device has last heard of them.
#pragma once

#include <cstdint>

namespace SLOTCOMMON_NS {

// Themes tell it what their servers report, and the slot lobby shows it. Those of the seven games that begin
// with an amount are among the settings, so they outlive the program.
class Slot_JackpotInfo {
public:
    static int64_t GetJackpot(int gameId);  // 0 if none is known
    static void SetJackpot(int gameId, int64_t amount);
};

}  // namespace SLOTCOMMON_NS
