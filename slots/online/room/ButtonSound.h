// What the buttons of a slot room sound like.
#pragma once

#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTONLINE_NS {

inline void PlayButtonSound() { SLOTCOMMON_NS::Slot_BaseSound::PlayEffectSound("vodo_btn_muc"); }

}  // namespace SLOTONLINE_NS
