#include "slots/families/topreel/Slot_TopReelRoller.h"

namespace SLOTCOMMON_NS {

Slot_RollerStyle Slot_TopReelRoller::WindowOf(int reel, const Size& cell, float topHeight) {
    const bool isTop = reel == 0;
    return {.rows = isTop ? TopReel::kTopCells : TopReel::kRows,
            .icons = 7,
            .width = isTop ? topHeight : cell.width,
            .itemHeight = isTop ? cell.width : cell.height,
            .horizontal = isTop,
            .overshoot = 0};
}

int Slot_TopReelRoller::NextSymbolOf(std::string_view strip) {
    const int digit = NextOf(std::vector<int>(strip.begin(), strip.end()));
    return digit <= '9' ? digit - '0' : digit - 'a' + 10;
}

}  // namespace SLOTCOMMON_NS
