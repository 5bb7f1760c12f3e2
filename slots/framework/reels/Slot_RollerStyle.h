// What a theme says of its reels.
#pragma once

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// How the symbols of a column fall. Lengths are in points, speeds in points a step; a step is 1/60 s.
struct Slot_FallStyle {
    int columnDelay = 8;  // steps by which a column begins later than the one on its left
    int symbolDelay = 0;  // the same for a symbol and the one below it
    float speed = 48;     // of the lowest symbol
    float speedLess = 8;  // so much slower is each one above it
    float speedGain = 0;  // what each step adds, up to maxSpeed
    float maxSpeed = 48;
    // A symbol that has landed hops so high. With a negative number it sinks below its place first.
    float hop = 0;
    float hopSpeed = 3;
    // New symbols begin so far above the window, and so far from each other.
    float above = 0, gap = 0;
};

struct Slot_RollerStyle {
    // --- the window, in whose middle the reel has its position
    int rows = 3;
    int icons = 5;  // symbols that take turns; more than rows, and by two if they hop
    float width = 142;
    float itemHeight = 142;  // of a cell
    Vec2 iconShift = {};     // from the middle of their cells
    // So much more is seen on both sides, below and above. A negative number hides rows of the result.
    float clipSide = 0, clipBelow = 0, clipAbove = 0;
    // The reel lies on its side and rolls to the left. Then read left for below, and height for width.
    bool horizontal = false;
    bool coloured = false;  // a plain window, until the theme has its own
    float stepTime = 1 / 60.0f;

    // --- how results are told
    int gridRows = 0;  // cells of a column, of which the symbols take the first; 0 is as many as symbols
    int firstRow = 0;  // or those from this one on
    bool lowestFirst = false;
    bool fillsEmptyCells = false;  // with a symbol of those that pass by

    // --- the spin: column n waits for n times startDelay, lifts its symbols and rolls. Once the result is
    // there, it rolls for rollTime + n * rollTimeAdd steps more.
    float startDelay = 0;  // seconds
    int liftSteps = 0;
    float liftSpeed = 8;
    float rollSpeed = 60;
    int rollTime = 48, rollTimeAdd = 18;

    // --- the stop: the result runs past its cells by more than `overshoot` points and comes back. With 0 it
    // stops right there. Then it may hop.
    float landSpeed = 0;  // 0 is the speed that it has, which a reel that slows down always keeps
    float overshoot = 60;
    float bounceSpeed = 12;
    float hop = 0;
    bool lateRebound = false;  // the main screen hears of the rebound at its end, not at its beginning
    bool landsAlone = false;   // of a single cell: from the rebound on nothing but the result is seen

    // --- a stop with a time of its own (setRollTime): the reel goes on with slowSpeed, and over the last
    // slowSteps steps and the landing each step takes away slowBy, down to slowestSpeed
    float slowSpeed = 0;  // 0 is a stop that doesn't slow down
    float slowBy = 0;
    float slowestSpeed = 0;
    int slowSteps = 70;

    // --- cascades: how the rest and the new symbols fall
    Slot_FallStyle fall = {};
    // The result comes next when the time is over. Otherwise the symbols that wait above the window go by
    // first.
    bool skipsUnseen = false;
};

// What Slot_BaseDropRoller does in place of rolling.
struct Slot_DropStyle {
    Slot_FallStyle out = {
        .columnDelay = 4, .symbolDelay = 2, .speed = 0, .speedLess = 0, .speedGain = 6.4f, .maxSpeed = 32};
    Slot_FallStyle in = {.columnDelay = 11, .speed = 40, .speedLess = 0, .gap = 142};
    // Pictures that are higher than their cells fall so much further, until they are out of sight too.
    float overhang = 0;
};

}  // namespace SLOTCOMMON_NS
