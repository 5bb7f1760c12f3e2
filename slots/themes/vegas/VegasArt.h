// What several parts of Vegas are drawn with.
#pragma once

#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS::Vegas {

// Skeletons with the effects of the meter and the respin counter, and with those of the collection.
inline constexpr const char* kMeterEffects = "eff_spine_xk_lobby_game_btn_slot";
inline constexpr const char* kCollectEffects = "eff_spine_xk_slot_vn_jsgx";
inline constexpr const char* kTextFont = "CALIBRIB.TTF";
// Where the scatters fly to, from the middle of the window.
inline constexpr Vec2 kMeterTop{523, 205.31f};

inline float WidthOf(const Node* node) { return node->getContentSize().width; }

}  // namespace SLOTCOMMON_NS::Vegas
