// The clock that games in script read.
#pragma once

#include "framework/GetTime.h"

// Milliseconds. It begins anew at a billion, so that it always fits the whole numbers that scripts are told.
inline int ScriptTime() { return static_cast<int>(GetTime() % 1'000'000'000); }
