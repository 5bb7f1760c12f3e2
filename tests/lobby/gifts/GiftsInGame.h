// Gifts that the activity bar of a slot game offers.
#pragma once

#include "slots/windows/activities/Slot_CommonActivity.h"
#include "tests/slots/TestHouse.h"

inline void TapActivity(Stage& player, int kind) {
    player.StepSeconds(1);
    player.Tap("Activity" + std::to_string(kind));
    player.StepSeconds(1);
}
