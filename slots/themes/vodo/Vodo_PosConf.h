// Where the parts of Vodo's screen stand.
#pragma once

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

class Vodo_PosConf {
public:
    static inline int g_iWindowWidth = 720, g_iWindowHeight = 1280;

    static inline Vec2 g_ptJPUIPos;          // the wheel's hub
    static inline Vec2 g_ptRollerPos;        // the middle of four rows of reels
    static inline Vec2 g_ptFrameKuangPos;    // their border
    static inline Vec2 g_ptFrameJPValuePos;  // the GRAND
    static inline Vec2 g_ptTopUIPos;

    // For a window of 720 by 1280.
    static void ResetPositionInfo() {
        g_ptJPUIPos = {360, 700};
        g_ptRollerPos = {360, 550};
        g_ptFrameKuangPos = {360, 525};
        g_ptFrameJPValuePos = {360, 1100};
        g_ptTopUIPos = {360, 1242};
    }
};

}  // namespace SLOTCOMMON_NS
