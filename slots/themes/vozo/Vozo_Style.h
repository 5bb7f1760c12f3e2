// What Vozo looks like.
#pragma once

#include "slots/families/choice/ChoiceGameStyle.h"

namespace SLOTCOMMON_NS {

namespace Vozo {
constexpr const char* kWildSkeleton = "eff_spine_slot_vozo_lt";
constexpr const char* kBonusSkeleton = "eff_spine_slot_vozo_hb";
constexpr const char* kChoiceSkeleton = "eff_spine_slot_vozo_mfyx_xz";
constexpr const char* kGlowSkeleton = "eff_spine_slot_vozo_ui";
constexpr const char* kLotusSkeleton = "eff_spine_slot_vozo_lhbs";
}  // namespace Vozo

// One of the five, and its dragon.
struct Vozo_Option {
    int freeGames;
    const char* wildPicture;
    int wildWin;  // of the wild's skeleton
    // Animations of the choice's skeleton. That of the chosen dragon follows its waiting.
    int waiting, selected, fire;
    int z;

    static std::span<const Vozo_Option> All();
    // Null if there is none.
    static const Vozo_Option* Of(int freeGames);
};

const ChoiceGameStyle& VozoStyle();

}  // namespace SLOTCOMMON_NS
