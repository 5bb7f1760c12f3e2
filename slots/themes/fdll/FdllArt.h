// What several parts of Fdll are drawn with.
#pragma once

#include <string>

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/fdll/FdllRecords.h"

namespace SLOTCOMMON_NS {

using Fdll_AniIcon = Slot_BaseAniSpine;
using Fdll_AniMestory = Slot_BaseAniSpine;
using Fdll_AniJPIcon = Slot_BaseAniSpine;
using Fdll_AniKuang = Slot_BaseAniSpine;
using Fdll_AniBonusBaoGuang = Slot_BaseAniSpine;
using Fdll_AniVivevediZC = Slot_BaseAniSpine;
using Fdll_AniFreeTips = Slot_BaseAniSpine;
using Fdll_AniFreeGameWin = Slot_BaseAniSpine;
using Fdll_AniFree2Main = Slot_BaseAniSpine;
using Fdll_AniJPWin = Slot_BaseAniSpine;
using Fdll_AniFudaiState = Slot_BaseAniSpine;
using Fdll_AniFreeGameJP = Slot_BaseAniSpine;

namespace fdll {

// Nodes with this mask lie behind all others, and are seen without perspective.
constexpr unsigned short kBackCamera = 4;
constexpr const char* kSymbolFrames = "fdll_icon_%d.png";
constexpr const char* kMainBackground = "fdll_mg_bg.jpg";
constexpr const char* kModels[kBags] = {"Lushen.c3b", "Shoushen.c3b", "Fushen.c3b"};

// The theme's skeletons differ in the end of their names.
inline std::string Skeleton(const std::string& ending) { return "eff_spine_slot_Vivevedi_" + ending; }
// Of the reel, seen from the roller layer.
constexpr Vec2 ReelPlace(int column) { return {-268.0f + 134.0f * column, 24}; }

// The frames of a model's animation.
struct Frames {
    int from, to;
};
ActionInterval* Playing(const std::string& model, Frames frames);

}  // namespace fdll

}  // namespace SLOTCOMMON_NS
