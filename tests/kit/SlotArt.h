// What slot games are drawn with.
#pragma once

#include "tests/kit/TempFolder.h"

// Both bars with and without a skin, the message box, a background "slot_test_bg.png", and ten
// symbols: "slot_symbol_0.png" and so on in "slot_test_ui.plist".
void WriteSlotArt(const TempFolder& shipped);
// Only what betting games share with them: the message box, the question that leads to higher bets, coins.
void WriteSlotQuestionArt(const TempFolder& shipped);
