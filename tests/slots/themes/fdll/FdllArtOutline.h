// What Fdll is drawn with.
#pragma once

#include "tests/slots/themes/ThemeArt.h"

namespace SLOTCOMMON_NS {

ThemeArt FdllArtOutline();

}  // namespace SLOTCOMMON_NS
