// Where a board with a top reel lies.
#pragma once

#include "slots/families/topreel/TopReelProtocol.h"

namespace SLOTCOMMON_NS {

// Places are seen from the middle of the window, which is also the middle between the columns.
struct TopReelLayout {
    Size cell;
    float bottom;  // of the columns
    float topY;    // the middle of the top reel

    constexpr float ColumnX(int column) const {
        return cell.width * (column - (TopReel::kColumns - 1) / 2.0f);
    }
    constexpr Vec2 MiddleOfReel(int reel) const {
        return reel == 0 ? Vec2(0, topY) : Vec2(ColumnX(reel - 1), bottom + cell.height * TopReel::kRows / 2);
    }
};

}  // namespace SLOTCOMMON_NS
