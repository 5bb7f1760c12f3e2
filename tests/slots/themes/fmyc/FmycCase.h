#pragma once

#include "tests/slots/themes/ThemeCase.h"

namespace SLOTCOMMON_NS {

extern const ThemeEntry kFmycCase;

// The rows of the wilds that the player sees, from the top and in that order.
std::vector<int> RowsOfWilds(Node* screen);

}  // namespace SLOTCOMMON_NS
