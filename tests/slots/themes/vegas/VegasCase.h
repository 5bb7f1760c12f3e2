#pragma once

#include "tests/slots/themes/ThemeCase.h"

namespace SLOTCOMMON_NS {

extern const ThemeEntry kVegasCase;

}  // namespace SLOTCOMMON_NS
