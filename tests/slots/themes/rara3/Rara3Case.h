#pragma once

#include "tests/slots/themes/ThemeCase.h"

namespace SLOTCOMMON_NS {

extern const ThemeEntry kRara3Case;

}  // namespace SLOTCOMMON_NS
