// What Pearl looks like.
#pragma once

#include "slots/families/choice/ChoiceGameStyle.h"

namespace SLOTCOMMON_NS {

namespace Pearl {
constexpr const char* kPearlSkeleton = "eff_spine_slot_pearl_zzl";
constexpr const char* kWildSkeleton = "eff_spine_slot_pearl_lt";
constexpr const char* kMultipleSkeleton = "eff_spine_slot_pearl_xzz";
constexpr const char* kChoiceSkeleton = "eff_spine_slot_pearl_mfyx_xz";
constexpr Vec2 kWildMultiplePlace{420, 250};
}  // namespace Pearl

// One of the seven, and its dragon.
struct Pearl_Offer {
    const char* caption;
    float dragonHeight;
    int z;
    // Animations of the choice's skeleton. That of the chosen dragon follows its waiting.
    int intro, waiting, outcome, fire;
    int wildWin;  // of the wild's skeleton

    // Null if there is none.
    static const Pearl_Offer* Of(int offer);
    static const Pearl_Offer* Chosen();
};

const ChoiceGameStyle& PearlStyle();

}  // namespace SLOTCOMMON_NS
