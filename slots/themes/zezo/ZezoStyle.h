// What tells the two versions of Zezo apart, as far as that is only names and numbers.
#pragma once

#include "slots/framework/reels/Slot_RollerStyle.h"
#include "slots/themes/zezo/Zezo_GameLogic.h"

namespace SLOTCOMMON_NS {

struct ZezoStyle {
    const char *background, *freeBackground;
    const char* ruleScene;

    // --- the reels
    const char* symbols;  // their pictures, with a "%d"
    ZezoOrbLook (*orbLook)(int value);
    int highestFiller;
    Slot_RollerStyle reel;
    Slot_DropStyle drop;

    // --- skeletons
    const char *scatter, *orb, *lightning;
    const char *figure, *figureName;
    float figureScale;

    // --- the frame
    const char *frameScene, *listRow;
    const char* tips;  // with a number from 1 on
    int tipCount, tipOfPaidSpins;
    float firstTipAfter;  // seconds
    // From the middle of the window: where values fly to, and where that of the free games sets off.
    float winHeight;
    Vec2 freeMultiplePlace;
};

extern const ZezoStyle kZezoStyle, kZaza2Style;

constexpr float kZezoBoardScale = 1.04f;
// Of the win and of all multipliers, and how small they are above the board.
constexpr const char* kZezoValueFont = "zezo_num_3.fnt";
constexpr float kZezoRowScale = 0.64f;

}  // namespace SLOTCOMMON_NS
