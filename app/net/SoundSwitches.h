// The player's switches for music and effects.
#pragma once

#include <optional>

struct SoundSwitches {
    std::optional<bool> music = {}, effects = {};
};

// Sets those that are given, for everything that plays sounds, and writes them down at once: the system may
// end the application at any time.
void SwitchSound(const SoundSwitches& switches);
