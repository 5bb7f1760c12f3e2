// The case of Ace, and what that of Ace2 shares with it.
#pragma once

#include "slots/themes/ace/Ace_Style.h"
#include "tests/slots/themes/ThemeCase.h"

namespace SLOTCOMMON_NS {

extern const ThemeEntry kAceCase;

// `message` makes a whole one of a result.
ThemeCase CardGameCase(int id, const std::string& name, const Ace_Style& style,
                       std::string (*message)(const AceResult&));

// Three aces win, one of them golden; then three kings with its joker; then nothing.
extern const std::vector<int> kAcesWin, kKingsWin, kNoCardWins;
// A grid of a paid spin, which has won so much before.
AceResult CardStep(const std::vector<int>& grid, int index, int64_t win, int multiple = 1,
                   int64_t before = 0);
// The reels show the cards of the last result, and nothing else.
void NeedCards(ThemePlayer& player, const Ace_Style& style);

}  // namespace SLOTCOMMON_NS
