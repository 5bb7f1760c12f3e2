// Where the parts of an upright slot screen stand.
#pragma once

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// In points of a screen that is 720 wide. Themes may put their own places here.
class Slot_PosConf {
public:
    static constexpr int g_iWindowWidth = 720, g_iWindowHeight = 1280;

    static inline Vec2 g_ptBullPos{570, 1080};
    static inline Vec2 g_ptTopUIPos{360, 1242};
    static inline Vec2 g_ptBottomUIPos{360, 120};
    static inline Vec2 g_ptFlyGoldPos{-219, -474};
    static inline Vec2 g_ptActIconPos{50, 1100};
    static inline Vec2 g_ptRollerPos{360, 390};
    static inline Vec2 g_ptEffectPos{360, 390};
    static inline Vec2 g_ptGameZCEnterPos{360, 640};
    static inline Vec2 g_ptFLSLayerPos{360, 530};
    static inline Vec2 g_ptFrameJPPos{360, 390};
    static inline Vec2 g_ptFrameKuangPos{360, 390};
    static inline Vec2 g_ptJPUIPos{360, 486};
    static inline Vec2 g_ptActCoinAniPos{640, 360};

    // Spreads the parts over the height of the window. The view does it once the window stands upright.
    static void ResetPositionInfo();
    // Back to the places before the first call of that, so that no theme finds those of another.
    static void RestorePositionInfo();
};

}  // namespace SLOTCOMMON_NS
