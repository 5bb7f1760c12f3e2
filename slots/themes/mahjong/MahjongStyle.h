// What tells the two games of mahjong tiles apart, as far as that is a name or a number.
#pragma once

#include <array>
#include <optional>
#include <string>
#include <vector>

#include "slots/effects/NearWin.h"
#include "slots/effects/TipStrip.h"

namespace SLOTCOMMON_NS {

namespace Mahjong {
constexpr int kColumns = 5, kScatter = 0;
constexpr int kMultipliers = 4, kTips = 4;
}  // namespace Mahjong

// Places are seen from the middle of the window. Each game has one, for as long as the program runs.
struct MahjongStyle {
    // The top row lies behind the frame.
    struct Board {
        int rows;
        float reelWidth;
        Vec2 first, step;      // the middle of the top left cell, and the way to the next column and row
        Vec2 outerShift = {};  // of the first and the last column
        Vec2 firstCoin, coinStep, outerCoinShift = {};  // the same for where activity coins set off

        static bool IsOuter(int column) { return column == 0 || column == Mahjong::kColumns - 1; }
        Vec2 PlaceOf(int column, float row) const {
            return first + Vec2(step.x * column, step.y * row) + (IsOuter(column) ? outerShift : Vec2());
        }
    };
    struct Tiles {
        std::string pictures;  // how their names begin
        int lastSymbol;
        float rimHeight, blurredRimHeight;
        Vec2 coinPlace;
    };
    struct Effects {
        std::string skeleton;
        std::optional<int> winOrder = {};  // none: the columns on the left are in front
        BoardShade winShade, firstColumnShade;
        float columnsFadeOut;
        std::string nearWin;  // a skeleton
        int nearWinAnimation;
        Vec2 firstNearWin;
        bool nearWinFades = false;
    };
    struct Multipliers {
        Vec2 first;
        float distance;
        std::string lit, plain;  // pictures by value
        bool breathes = false;   // the lit one
    };
    // The frame below the reels.
    struct WinFrame {
        std::vector<std::string> sheets = {};
        std::string scene, panel, tips, picture;  // a file, and nodes of it
        std::string levels, font;
        bool keepsOldLevel = false;  // behind the new one, while the frame changes
        float tipSeconds;
        // For the languages 1 and 2.
        std::array<std::array<std::optional<TipStrip::Scroll>, Mahjong::kTips>, 2> scrolls;
        float height;  // above the window's lower edge
    };
    struct Sounds {
        std::string music, freeGameMusic;
        std::string reelDown, tileDown, scatter, nearWin;
        std::string win, oneSymbol, manySymbols;  // the last two by symbol, and by the multiplier's place
        std::string winFrame, clear, multiplier, freeMultipliers;
        std::string scatterWin;
        std::array<std::string, 2> cheers;
        std::string chainEnd = {};
    };

    std::vector<std::string> sheets;
    std::string background, freeGameBackground;
    std::string frameSkeleton;  // of the multipliers and the frame of the win
    Board board;
    Tiles tiles;
    Effects effects;
    Multipliers multipliers;
    WinFrame winFrame;
    Sounds sounds;

    bool checksBetLock = false;
    float removalSeconds;
    // After a near win the scatters wait so long to come to rest, and the wins so much longer.
    float restAfterNearWin = 0, winAfterNearWin;
};

}  // namespace SLOTCOMMON_NS
