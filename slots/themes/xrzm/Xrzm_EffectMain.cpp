/*
 * Turns what lands or wins on Xrzm's cells into skeletons. Plain symbols and scatters go through
 * the style's table, where a pose selects the animation. Multipliers take another way, because
 * both their colour and their label depend on the value. Amounts are short-lived skeletons above
 * the cells.
 */
#include "slots/themes/xrzm/Xrzm_EffectMain.h"

#include "common/ComMethod.h"
#include "framework/FormatText.h"
#include "slots/themes/xrzm/Xrzm_GameLogic.h"
#include "slots/themes/xrzm/Xrzm_Icon.h"

namespace SLOTCOMMON_NS {

using namespace MultiplierBoard;

// Static, because the constructor passes the result to its base before this object is complete.
// Rows go downwards: one step right and one down from the first cell is (-194.5, 133).
CellEffectsStyle Xrzm_EffectMain::Style() {
    CellEffectsStyle style{.first = {-326, 233},
                           .step = {131.5f, -100},
                           .symbols = {{.symbol = kScatter,
                                        .skeleton = Xrzm_Icon::kScatterSkeleton,
                                        .land = {"cx", "idle"},
                                        .win = {"pay"},
                                        .z = kCells},
                                       {.symbol = kMultiplier, .skeleton = "eff_spine_slot_xrzm_icon_2"}},
                           .winFrame = {.skeleton = "eff_spine_slot_xrzm_icon_Pkuang", .win = {.loop = 0}}};
    // The low symbols share a file. The animation of a win follows that of the landing.
    constexpr int kFirstLow = 7, kLandingOfLow[] = {4, 8, 6, 0, 2};
    // Symbol 8 has index 1, so it lands with animation 8 and wins with 9. Symbols below 7 have a
    // file each, with landing 0 and win 1. The table covers 7 to 11, so a later kLastPlain would
    // need more entries.
    for (int symbol = kFirstPlain; symbol <= kLastPlain; ++symbol) {
        const bool isLow = symbol >= kFirstLow;
        const int landing = isLow ? kLandingOfLow[symbol - kFirstLow] : 0;
        style.symbols.push_back({.symbol = symbol,
                                 .skeleton = isLow ? "eff_spine_slot_xrzm_icon_7891011"
                                                   : FormatText("eff_spine_slot_xrzm_icon_%d", symbol),
                                 .land = {landing},
                                 .win = {.loop = landing + 1}});
    }
    return style;
}

void Xrzm_EffectMain::playItemShowSpeEffect(int cell, int symbol, int value) {
    // The table can't serve a multiplier, whose animation name needs its colour. For other symbols
    // the value is ignored.
    if (symbol == kMultiplier) return ShowMultiplier(cell, value, "cx_");
    Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kLand);
}

void Xrzm_EffectMain::ShowScatter(int cell, bool pays) {
    Cells().ShowSymbol(cell, kScatter, pays ? CellEffects::Pose::kWin : CellEffects::Pose::kLand);
}

// One without a colour has no animation, and stays a picture.
void Xrzm_EffectMain::ShowMultiplier(int cell, int value, const std::string& kind) {
    constexpr const char* kColours[] = {"red", "purple", "blue", "lv"};
    const OrbColour colour = Xrzm_GameLogic::GetBonusSprIdByPosItem(value);
    // This must come before the index, since the list has no name for it. Otherwise prefix and
    // colour are joined, as in "cx_red", so the list has to follow the order of OrbColour.
    if (colour == kNoOrbColour) return;
    ExSkeletonAnimation* multiplier = ShowAnew(cell, kMultiplier, {kind + kColours[colour]});
    // The label hangs in a slot of the skeleton, so it is made just when the art is there.
    if (HasArt(multiplier)) AttachToSlot(multiplier, "beishu", Xrzm_Icon::CreateValueLabel(value));
}

void Xrzm_EffectMain::ShowNumAni(int cell, int64_t amount) {
    // One level above kAboveCells. The number rides in the carrier's slot and goes with it after a
    // second.
    ExSkeletonAnimation* carrier = AddSkeleton(&Cells(), "eff_spine_slot_xrzm_icon_shuzi", {"shuzi"},
                                               PlaceOf(cell) + Vec2(-10, 0), kAboveCells + 1);
    Label* label =
        Label::createWithBMFont("SD_game_integral_score_num.fnt", ComMethod::GetMonyString(amount));
    label->setName("amount");
    AttachToSlot(carrier, "shuzi", label);
    RemoveAfter(carrier, 1);
}

}  // namespace SLOTCOMMON_NS
