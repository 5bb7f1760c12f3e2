// The chapter of a slot theme is the pictures of its case:
//
//     void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kTrainCase); }
#pragma once

#include "demo/Walk.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

inline void PlayTheme(Walk& walk, const ThemeEntry& entry) {
    ThemePlayer player(walk, entry.Make(),
                       [&](const std::string& name, const std::string& line) { walk.Show(name, line); });
    player.PlayPictures();
    walk.Say("Back in the lobby, the player has the coins that the room has booked.");
}

}  // namespace SLOTCOMMON_NS
