// Which slot games there are. Each theme adds itself in the Register.cpp of its folder:
//
//     using namespace SLOTCOMMON_NS;
//     void RegisterSlotsThemesTrain() { AddSlotTheme<Train_GameView>(kSlotTrain); }
#pragma once

#include <functional>
#include <vector>

#include "framework/framework.h"
#include "lobby/logic/records/GameNumbers.h"

namespace SLOTCOMMON_NS {

class Slot_BaseGameView;
class Slot_MoreGameDelegate;

// What the entry layer does to the screen for a theme, and undoes after it.
enum class SlotScreen {
    kLandscape,  // 60 frames a second
    kPortrait,   // the same, and the screen turns
    kUnchanged,
};

struct SlotTheme {
    SlotScreen screen = SlotScreen::kLandscape;
    // The theme's root view, which nobody owns yet.
    std::function<Slot_BaseGameView*(Slot_MoreGameDelegate*)> create;
};

class SlotThemes {
public:
    // A second theme of the same id replaces the first; an empty one takes it away.
    static void Add(int gameId, SlotTheme theme);
    // Null if there is none.
    static const SlotTheme* Find(int gameId);
    static std::vector<int> Ids();
    // What the game of that id is made for.
    static SlotScreen ScreenFor(int gameId);
};

template <class GameView>
void AddSlotTheme(SLOT_SUB_GAME_ID id) {
    SlotThemes::Add(id, {SlotThemes::ScreenFor(id),
                         [](Slot_MoreGameDelegate* delegate) { return make<GameView>(delegate); }});
}

}  // namespace SLOTCOMMON_NS
