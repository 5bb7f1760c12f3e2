// One of Jnnf's jackpots: above the reels, or above the coins to pick.
#pragma once

#include "common/pieces/Skeletons.h"

namespace SLOTCOMMON_NS {

// Its amount and its title ride on the skeleton. Levels are JackpotLevels.
struct Jnnf_JackpotPlate {
    static constexpr const char* kSkeleton = "eff_spine_jnnf_JPchi";

    static Jnnf_JackpotPlate Add(Node* parent, int level, const Vec2& place);
    static Vec2 UsualPlace(int level);
    // How its animations begin.
    static std::string ColourOf(int level);
    // Also of the double GRAND.
    static const char* TitleOf(int level);

    ExSkeletonAnimation* skeleton;
    Label* label;
    Sprite* title;
};

}  // namespace SLOTCOMMON_NS
