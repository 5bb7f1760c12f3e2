// What the layers of Bingo's board are drawn with.
#pragma once

#include <string>

#include "slots/effects/Slot_BaseAniSpine.h"

namespace SLOTCOMMON_NS {

using Bingo_AniScatter = Slot_BaseAniSpine;
using Bingo_AniWild = Slot_BaseAniSpine;
using Bingo_AniKuang = Slot_BaseAniSpine;
using Bingo_AniBingo = Slot_BaseAniSpine;
using Bingo_AniSymbol_2 = Slot_BaseAniSpine;
using Bingo_AniSymbol_3 = Slot_BaseAniSpine;
using Bingo_AniSymbol_4 = Slot_BaseAniSpine;
using Bingo_AniSymbol_5 = Slot_BaseAniSpine;
using Bingo_AniSymbol_6 = Slot_BaseAniSpine;
using Bingo_AniSymbol_7 = Slot_BaseAniSpine;
using Bingo_AniSymbol_13 = Slot_BaseAniSpine;
using Bingo_AniSymbol_Letter = Slot_BaseAniSpine;
using Bingo_AniSymbol_JSK = Slot_BaseAniSpine;
using Bingo_Ani_JDT = Slot_BaseAniSpine;
using Bingo_Ani_Turn = Slot_BaseAniSpine;

namespace Bingo {

inline constexpr const char* kWords = "yingwen";  // the skin of all that has words on it
inline constexpr const char *kSymbolPictures = "dezoverora_icon_%d.png",
                            *kDiamondPicture = "dezoverora_icon_13.png";
inline constexpr const char *kWonCentrePicture = "dezoverora_wheelicon_di2.png",
                            *kLevelPictures = "dezoverora_frame_jpname%d.png";

// Skeletons, each with its animations.
inline constexpr const char* kDiamondSkeleton = "eff_spine_dezoverora_icon_bonus";
enum {
    kOnLine,
    kDiamondAppears,
    kDiamondFlashes,
    kDiamondPays,
    kOnReel,
    kSpreads,
    kSpreadFlashes,
    kAwaitsBall
};
inline constexpr const char* kLightSkeleton = "eff_spine_dezoverora_liuguang";
enum { kWinLight, kReelsLight, kCardLight, kDiagonalLight, kRowLight, kMissingLight, kColumnLight };
inline constexpr const char* kHeroSkeleton = "eff_spine_dezoverora_icon_h1";
enum { kHeroAdds, kBonusTransition, kHeroWins, kFreeTransition, kHeroDeals };
inline constexpr const char* kBannerSkeleton = "eff_spine_dezoverora_zjts";
enum { kBingoBanner, kAddBannerComes, kAddBannerStays, kAddBannerGoes };
inline constexpr const char* kCentreSkeleton = "eff_spine_dezoverora_icon_wheel";
enum { kCentreOnLine, kCentreShakes, kCentrePays, kCentreAwaitsBall };
inline constexpr const char* kTotalSkeleton = "eff_spine_dezoverora_icon_jsk";
enum { kTotalHeadGoes = 2, kTotalHeadCounts = 4 };
inline constexpr const char* kTrackSkeleton = "eff_spine_dezoverora_fgjdt";
enum { kTrackUnlocks, kTrackLocks, kBearComes, kBearRests };
inline constexpr const char* kWheelSkeleton = "eff_spine_dezoverora_zp";
enum { kWheelWaits, kWheelOpens, kWheelWins, kWheelHasWon, kWheelIsPressed, kWheelTurns };

// A new skeleton that plays in that skin.
ExSkeletonAnimation* AddSkinned(Node* parent, const std::string& skeleton, const Motion& motion,
                                const Vec2& place = {}, int z = 0, const std::string& skin = kWords);
// A short amount, made narrower if it's wider than that.
Label* AddAmountLabel(Node* parent, const std::string& font, int64_t coins, const Vec2& place, float width);
// A child from a scene file. Without that art an empty node takes its place, so that the game can be played.
Node* ScenePart(Node* parent, const std::string& name);

}  // namespace Bingo

}  // namespace SLOTCOMMON_NS
