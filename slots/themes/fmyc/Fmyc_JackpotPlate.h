// One of Fmyc's jackpots: above the reels, or above the coins to pick.
#pragma once

#include "common/pieces/Skeletons.h"

namespace SLOTCOMMON_NS {

// The node passes its opacity on to the parts.
struct Fmyc_JackpotPlate {
    static constexpr const char* kSkeleton = "eff_spine_fmyc_jplan";
    static constexpr float kLabelScale = 1.2f;

    struct Place {
        Vec2 middle;
        bool hasSideOnRight;
        bool mirrorsSide = false;
    };
    // Levels are JackpotLevels.
    static Fmyc_JackpotPlate Add(Node* parent, int level, const Place& place);
    // How its animations begin; also of the double GRAND.
    static std::string NameOf(int level);
    static float LabelWidth(int level);

    Node* node;
    Label* label;
    Sprite* title;
    ExSkeletonAnimation* word;
};

}  // namespace SLOTCOMMON_NS
