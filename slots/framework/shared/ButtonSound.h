// What the buttons of slot games sound like.
#pragma once

#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

inline void PlayButtonSound() { Slot_BaseSound::PlayEffectSound("vodo_btn_muc"); }

}  // namespace SLOTCOMMON_NS
