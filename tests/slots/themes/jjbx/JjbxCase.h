#pragma once

#include "tests/slots/themes/ThemeCase.h"

namespace SLOTCOMMON_NS {

extern const ThemeEntry kJjbxCase;
// Only for coming back: the GRAND of a full board is still to be claimed.
ThemeRound JjbxOwedGrand();

}  // namespace SLOTCOMMON_NS
