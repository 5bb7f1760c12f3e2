#pragma once

#include "slots/themes/qilin/Qilin_GameLogic.h"
#include "tests/slots/themes/ThemeCase.h"

namespace SLOTCOMMON_NS {

// Of columns from the top.
QilinGridInfo QilinGrid(const std::vector<std::vector<int>>& columns);

extern const ThemeEntry kQilinCase;

}  // namespace SLOTCOMMON_NS
