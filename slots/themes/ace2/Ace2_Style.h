// In what Ace2 differs from Ace, whose classes it uses.
#pragma once

#include "slots/themes/ace/Ace_Style.h"

namespace SLOTCOMMON_NS {

const Ace_Style& Ace2Style();

}  // namespace SLOTCOMMON_NS
