// The chapter of a slot theme is the pictures of its case:
//
//     void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kTrainCase); }
#pragma once

#include <utility>

#include "demo/Walk.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

// For a game that has something to read where the button for the speed starts.
inline void MoveSpeedButton(Walk& walk, const Vec2& to) {
    Node* button = walk.Find("pBtnSpeed");
    walk.Drag(button, to - button->convertToWorldSpaceAR({}));
    walk.Say("The player drags the button for the speed out of the way.");
}
inline void MoveSpeedButtonAside(Walk& walk) { MoveSpeedButton(walk, {70, 200}); }

// For a game that opens with tips in front of its jackpots and reels.
inline void LetTipsPass(Walk& walk) {
    constexpr float kSeconds = 12;
    walk.Say("Tips tell which bets bring better symbols and jackpots, and go by themselves.");
    walk.Expect(walk.RunUntil([&] { return !walk.Find("BetTip"); }, kSeconds), "the tips go");
}

inline void PlayTheme(Walk& walk, const ThemeEntry& entry, void (*beforeFirstPicture)(Walk&) = nullptr) {
    ThemePlayer player(walk, entry.Make(), [&](const std::string& name, const std::string& line) {
        if (beforeFirstPicture) std::exchange(beforeFirstPicture, nullptr)(walk);
        walk.Show(name, line);
    });
    player.PlayPictures();
    walk.Say("Back in the lobby, the player has the coins that the room has booked.");
}

}  // namespace SLOTCOMMON_NS
