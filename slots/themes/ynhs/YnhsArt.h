// What several parts of the screen of Ynhs draw alike.
#pragma once

#include "common/pieces/Skeletons.h"

namespace SLOTCOMMON_NS::Ynhs {

// The skeletons of free games share their pictures.
inline constexpr const char* kFreeGamesAtlas = "eff_spine_ynhs_freespin";
inline constexpr const char *kLava = "eff_spine_ynhs_free_bao",
                            *kCounterFlash = "eff_spine_ynhs_freeagain_vk";
inline constexpr const char *kCurtain = "eff_spine_ynhs_bonuszc", *kLockSkeleton = "eff_spine_ynhs_suo";

// One of those.
ExSkeletonAnimation* AddFreeGamesSkeleton(Node* parent, const std::string& name, const Motion& motion,
                                          const Vec2& place = {}, int z = 0);
// The number or the jackpot's name on a coin; null if it's worth nothing.
Node* CreateBonusWord(int worth);
void AddSparks(Node* parent, const std::string& file, const Vec2& place = {}, int z = 0);
// When a lock slams. It ends where it has begun.
void Shake(Node* node);

}  // namespace SLOTCOMMON_NS::Ynhs
