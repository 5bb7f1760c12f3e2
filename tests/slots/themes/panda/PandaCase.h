#pragma once

#include "tests/slots/themes/ThemeCase.h"

namespace SLOTCOMMON_NS {

extern const ThemeEntry kPandaCase;

}  // namespace SLOTCOMMON_NS
