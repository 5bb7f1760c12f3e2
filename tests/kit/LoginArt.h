// What the login screen and the dialogs about a new version are drawn with.
#pragma once

#include "tests/kit/TempFolder.h"

// Beside this they need the art of dialogs and of accounts, and the base texts.
void WriteLoginArt(const TempFolder& shipped);
