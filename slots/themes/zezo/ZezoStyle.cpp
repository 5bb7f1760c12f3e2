#include "slots/themes/zezo/ZezoStyle.h"

namespace SLOTCOMMON_NS {

// A symbol that lands dips so far below its cell, and rises in six steps.
static constexpr Slot_FallStyle Dipping(float depth, Slot_FallStyle fall) {
    fall.hop = -depth;
    fall.hopSpeed = depth / 6;
    return fall;
}

const ZezoStyle kZezoStyle = {
    .background = "dozirar_basegame_bg.jpg",
    .freeBackground = "dozirar_freegame_bg.jpg",
    .ruleScene = "zezo_rule.csb",
    .symbols = "dozirar_icon_%d.png",
    .orbLook = &Zezo_GameLogic::GetBonusSprIdByPosItem,
    .highestFiller = 11,
    .reel = {.rows = MultiplierBoard::kRows,
             .width = 130,
             .itemHeight = 95,
             .fall = Dipping(19, {.columnDelay = 8, .speed = 48, .speedLess = 3})},
    .drop = {.out = {.columnDelay = 7,
                     .symbolDelay = 2,
                     .speed = 0,
                     .speedLess = 0,
                     .speedGain = 6.4f,
                     .maxSpeed = 32},
             .in = Dipping(19, {.columnDelay = 11, .speed = 28, .speedLess = 0, .gap = 95})},
    .scatter = "eff_spine_dozirar_scatter_x",
    .orb = "eff_spine_dozirar_multiple_x",
    .lightning = "eff_spine_dozirar_multiple_sd_x",
    .figure = "eff_spine_dozirar_zhousi",
    .figureName = "ani_zezo",
    .figureScale = 1.2f,
    .frameScene = "zezo_frame.csb",
    .listRow = "dozirar_frame_infoitembg.png",
    .tips = "dozirar_basegame_word%d.png",
    .tipCount = 4,
    .tipOfPaidSpins = 2,
    .firstTipAfter = 1,
    .winHeight = 280,
    .freeMultiplePlace = {-524.27f, 167.31f}};

const ZezoStyle kZaza2Style = {
    .background = "DAVU_basegame_bj.jpg",
    .freeBackground = "DAVU_freegame_bj.jpg",
    .ruleScene = "zaza2_rule.csb",
    .symbols = "zaza2_icon_%d.png",
    .orbLook = &Zaza2_GameLogic::GetBonusSprIdByPosItem,
    .highestFiller = 10,
    .reel = {.rows = MultiplierBoard::kRows,
             .width = 160,
             .itemHeight = 95,
             .fall = Dipping(14.25f, {.columnDelay = 0, .speed = 48, .speedLess = 3})},
    .drop = {.out = {.columnDelay = 6, .speed = 58, .speedLess = 3},
             .in = Dipping(14.25f, {.columnDelay = 8, .speed = 48, .speedLess = 3})},
    .scatter = "eff_spine_DAVU_icon_1",
    .orb = "eff_spine_dozirar_multiple",
    .lightning = "eff_spine_dozirar_multiple_sd",
    .figure = "eff_spine_DAVU_zhousi",
    .figureName = "ani_Zaza2",
    .figureScale = 1,
    .frameScene = "zaza2_frame.csb",
    .listRow = "DAVU_game_szdk.png",
    .tips = "DAVU_game_pmd_z%d.png",
    .tipCount = 5,
    .tipOfPaidSpins = 4,
    .firstTipAfter = 0,
    .winHeight = 272,
    .freeMultiplePlace = {-520, 210}};

}  // namespace SLOTCOMMON_NS
