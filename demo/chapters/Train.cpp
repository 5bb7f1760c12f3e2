// Train, a slot game with a board of coins and a wheel.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/train/TrainCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kTrainCase); }
