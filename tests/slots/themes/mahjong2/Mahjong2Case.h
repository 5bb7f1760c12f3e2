#pragma once

#include "tests/slots/themes/ThemeCase.h"

namespace SLOTCOMMON_NS {

extern const ThemeEntry kMahjong2Case;

}  // namespace SLOTCOMMON_NS
