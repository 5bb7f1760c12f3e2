// The texts that all screens share, in English.
#pragma once

#include "tests/kit/TempFolder.h"

// The table for each language. Entries of which the kit doesn't know what they say have their number.
void WriteBaseTexts(const TempFolder& shipped);
// The same for the texts of the lobby.
void WriteLobbyTexts(const TempFolder& shipped);
// The same for the captions of buttons.
void WriteButtonTexts(const TempFolder& shipped);
void WriteActivityTexts(const TempFolder& shipped);
