// What message boxes, tips and award pop-ups are drawn with.
#pragma once

#include "tests/kit/TempFolder.h"

// Their pictures and skeletons, and the captions of buttons: "Button 1" and so on.
void WriteDialogArt(const TempFolder& shipped);
