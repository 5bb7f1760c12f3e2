// Placeholder art for the settings, customer service, codes and the choice of a game.
#pragma once

#include "tests/kit/TempFolder.h"

void WriteSettingsArt(const TempFolder& shipped);
