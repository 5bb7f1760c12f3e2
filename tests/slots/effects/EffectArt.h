// What the effects of slot games are drawn with.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "slots/effects/CellEffects.h"
#include "slots/effects/Slot_PopUpStyle.h"
#include "tests/kit/TempFolder.h"

namespace SLOTCOMMON_NS {

// Big wins, the highest win, the bag's box and the flying coins, which all themes share.
void WriteEffectArt(const TempFolder& shipped);

// The skeletons and fonts that these pop-ups name, with their slots, animations and events; several may share
// a skeleton. Their pictures and buttons are left to the theme's sheets. The titles, in the order of the
// styles, are for those whose words are part of the skeleton.
//
//     WritePopUpArt(shipped, {make<Kyxb_EffectFreeGameEnter>(nullptr)->Style(), ...});
void WritePopUpArt(const TempFolder& folder, const std::vector<Slot_PopUpStyle>& styles,
                   const std::vector<std::string>& titles = {}, bool isUpright = false);

// The symbol's skeleton shows the caption, in gold while it wins.
void WriteSymbolArt(const TempFolder& folder, const SymbolLook& look, const std::string& caption, int width,
                    int height);

// A skeleton whose animations each show a picture: pairs of a name and what follows a picture's name in an
// outline. Nothing is drawn on its slots.
struct SkeletonArt {
    std::string name;
    std::vector<std::pair<std::string, std::string>> plays = {};
    std::map<std::string, Vec2> slots = {};
    std::vector<std::string> events = {};  // that each animation sends after half a second
    std::string title = {};                // near the upper edge of a pop-up
    bool hasHint = false;  // it's a card in a wide window, below which the game says "Tap ..."
};
void WriteSkeletonArt(const TempFolder& folder, const SkeletonArt& art);

// A yellow shine of that size on each cell that wins.
void WriteWinFrameArt(const TempFolder& folder, const CellEffectsStyle::Frame& frame, int width, int height);

}  // namespace SLOTCOMMON_NS
