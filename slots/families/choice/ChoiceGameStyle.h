// In what Pearl and Vozo differ, as far as they share their classes. Both are games of five reels whose free
// games begin with a choice among offers.
#pragma once

#include <string>
#include <vector>

#include "slots/effects/CellEffects.h"
#include "slots/framework/shared/Slot_MsgBoxStyle.h"
#include "slots/framework/shared/Slot_RulePagesStyle.h"

namespace SLOTCOMMON_NS {

namespace ChoiceGame {
constexpr int kScatter = 0, kScattersToWin = 3;
constexpr float kCellHeight = 164;
constexpr int kChoicePending = 999;  // in place of the free games that have been won

constexpr const char* kScatterSkeleton = "eff_spine_slot_vozo_zcjb";
constexpr const char* kFrameSkeleton = "eff_spine_slot_vozo_kuang";
constexpr const char* kResultSkeleton = "eff_spine_slot_vozo_mfyx_js";
constexpr const char* kAddedSkeleton = "eff_spine_slot_vozo_mfyx_cs";
}  // namespace ChoiceGame

struct ChoiceGameStyle {
    // A sound or a picture of the theme: "bg.jpg" is "pearl_bg.jpg".
    std::string Own(const std::string& name) const { return prefix + name; }
    Slot_MsgBoxStyle MessageBox() const;
    Slot_RulePagesStyle RulePages() const;

    std::string prefix;
    float reelWidth;
    std::string reelBackground;
    float effectColumnWidth;
    std::vector<SymbolLook> symbols;  // the wild's win is left out

    // These go by the free games that the player has chosen.
    std::string (*wildPicture)();
    Motion (*wildWin)();

    bool showsLinesWithoutWin = false;
};

}  // namespace SLOTCOMMON_NS
