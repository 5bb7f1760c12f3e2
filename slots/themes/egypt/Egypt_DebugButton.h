// The developer's panel for Egypt. Nothing opens it.
#pragma once

#include "slots/families/strips/Slot_StripDebugButton.h"

namespace SLOTCOMMON_NS {

using Egypt_DebugButton = Slot_StripDebugButton;

}  // namespace SLOTCOMMON_NS
