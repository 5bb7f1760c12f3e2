// What a theme is drawn with in pictures of tests and of the demo. The bars and what all themes share are
// there anyway.
#pragma once

#include <string>
#include <vector>

#include "tests/slots/effects/EffectArt.h"

namespace SLOTCOMMON_NS {

// A skeleton whose animations each show a caption for half a second, such as the faces of a card.
struct CaptionedSkeleton {
    struct Animation {
        std::string name, caption;  // an empty caption shows nothing
    };
    std::string name;
    int width, height;
    std::vector<Animation> animations;
    std::vector<std::string> slots = {};  // for nodes, in its middle
};

struct ThemeArt {
    std::vector<std::string> backgrounds = {};  // picture files that fill the window, each in another colour
    std::string sheet = {};                     // one that the theme loads; it has the symbols
    std::string symbols = {};                   // their frames, such as "train_icon_%d.png"
    std::vector<std::string> captions = {};     // of the symbols from 0 on; an empty one is left out
    int width = 130, height = 130;              // of a symbol
    std::vector<std::string> fonts = {};        // of amounts
    // Their skeletons and fonts are written: make<Train_EffectFreeGameEnter>(nullptr)->Style(), and so on.
    std::vector<Slot_PopUpStyle> popUps = {};
    std::vector<std::string> popUpTitles = {};  // in their order, where no picture of a sheet has one
    CellEffectsStyle::Frame winFrame = {};      // as the effects have it: it marks the cells that win
    std::vector<SymbolLook> symbolLooks = {};   // the same; those without a skin get a skeleton
    std::vector<SkeletonArt> skeletons = {};
    std::string outline = {};  // all else, as WriteArt takes it
    std::vector<CaptionedSkeleton> captioned = {};
};

// With the pictures of the message box that most themes have.
void WriteThemeArt(const TempFolder& shipped, const ThemeArt& art, bool isUpright);

}  // namespace SLOTCOMMON_NS
