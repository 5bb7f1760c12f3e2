// The developer's panel for Tree. Nothing opens it.
#pragma once

#include "slots/families/strips/Slot_StripDebugButton.h"

namespace SLOTCOMMON_NS {

using Tree_DebugButton = Slot_StripDebugButton;

}  // namespace SLOTCOMMON_NS
