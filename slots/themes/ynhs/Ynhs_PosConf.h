// Where the parts of the screen of Ynhs stand.
#pragma once

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

class Ynhs_PosConf {
public:
    static inline Vec2 g_ptRollerPos{360, 486};             // the middle of the reels
    static inline Vec2 g_ptFrameKuangPos{360, 486};         // their frame is drawn from here
    static inline Vec2 g_ptJPUIPos{360, 687};               // the jackpots
    static inline Vec2 g_ptJPGrandUIPos, g_ptJPMajorUIPos;  // how far these rise on a tall window

    // For the window's height, also those that all upright games share.
    static void ResetPositionInfo();

    // The middle of the window, seen from that of the reels.
    static Vec2 WindowMiddle();
    // The middle of a cell, seen from there too. Effects, cells and flying words each have their own spacing
    // of rows, and all have the same columns.
    static Vec2 CellPlace(int column, int row, float firstRow, float rowHeight) {
        return {138.0f * column - 276, firstRow - rowHeight * row};
    }
};

}  // namespace SLOTCOMMON_NS
