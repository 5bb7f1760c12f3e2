#pragma once

#include "slots/themes/bingo/BingoProtocol.h"
#include "tests/slots/themes/ThemeCase.h"

namespace SLOTCOMMON_NS {

extern const ThemeEntry kBingoCase;

ThemeArt BingoStandIns();
// A card with these values on these cells.
BingoNote NoteWith(const std::map<int, int>& values);

}  // namespace SLOTCOMMON_NS
