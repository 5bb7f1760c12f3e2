// The skeletons that several parts of the 777 room play.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"

namespace SLOTONLINE_NS {

using namespace SLOTCOMMON_NS;

// The symbol and feature skeletons of VU777Zavoda_EffectMain are all created with this one atlas,
// so a new one there needs its art in it.
inline constexpr const char* kSymbolAtlas = "eff_spine_cz777_Symbol";
// It serves in two roles: as the skeleton of the large light, the arrow and the blue light, and as
// the second name given to the lamps and the pay line, which have skeletons of their own.
inline constexpr const char* kMachineSkeleton = "eff_spine_cz777_jt";  // and the atlas of all its lights

// The values count from 0 in this order, so one put in between shifts those after it.
enum BackAnimation { kBackLeft, kBackLeftRespin, kBackRightRespin, kBackRight, kBackOverlay, kBackWinLight };

using VU777Zavoda_AniBackGround = Slot_BaseAniSpine;
using VU777Zavoda_AniIconLight = Slot_BaseAniSpine;
using VU777Zavoda_AniJiTaiLight = Slot_BaseAniSpine;
using VU777Zavoda_AniWinLine = Slot_BaseAniSpine;

// These are plain skeletons where they are played.
using VU777Zavoda_AniIcon777 = ExSkeletonAnimation;
using VU777Zavoda_AniIcon77 = ExSkeletonAnimation;
using VU777Zavoda_AniIcon7 = ExSkeletonAnimation;
using VU777Zavoda_AniIconBar2 = ExSkeletonAnimation;
using VU777Zavoda_AniIconBar = ExSkeletonAnimation;
using VU777Zavoda_AniFeatureX10 = ExSkeletonAnimation;
using VU777Zavoda_AniFeatureX5 = ExSkeletonAnimation;
using VU777Zavoda_AniFeatureX2 = ExSkeletonAnimation;
using VU777Zavoda_AniFeatureXS = ExSkeletonAnimation;
using VU777Zavoda_AniFeatureXSS = ExSkeletonAnimation;
using VU777Zavoda_AniMoneyKuangLight = ExSkeletonAnimation;
using VU777Zavoda_AniBigWin = ExSkeletonAnimation;
using VU777Zavoda_Ani777BJ = ExSkeletonAnimation;
using VU777Zavoda_AniShuZiBaoGuang = ExSkeletonAnimation;
using VU777Zavoda_AniRespinBJ = ExSkeletonAnimation;
using VU777Zavoda_AniTouXiangBigWin = ExSkeletonAnimation;
using VU777Zavoda_AniLiWu = ExSkeletonAnimation;

}  // namespace SLOTONLINE_NS
