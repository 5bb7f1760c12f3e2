// What is known of the themes' jackpots outside their games: for the picture of a past win and for its
// replay. Kinds of wins are those of the history.
#pragma once

#include <algorithm>
#include <array>
#include <cstdint>
#include <string>

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS::WinArt {

inline constexpr const char *kWinFont = "base_game_eff_win_n.fnt", *kJackpotFont = "base_game_youwin_n1.fnt";
inline constexpr int kAnyGame = 0;

// Where a game's own pictures are downloaded to; empty if those of the application are all that its wins
// need.
std::string ThemeFolder(int gameId);
// From now on files are looked for there too.
void SearchThemeFolder(int gameId);

// Large amounts are written smaller: the first scale holds below the first limit, the last one from the last
// limit on.
struct Scales {
    using Limits = std::array<int64_t, 4>;
    Limits limits;
    std::array<float, 5> scales;

    float Of(int64_t money) const { return scales[std::ranges::upper_bound(limits, money) - limits.begin()]; }
};
inline constexpr Scales::Limits kUsualLimits = {10'000'000, 100'000'000, 1'000'000'000, 10'000'000'000};
inline constexpr Scales::Limits kCfzyLimits = {100'000'000, 100'000'000'000, 1'000'000'000'000,
                                               10'000'000'000'000};
inline constexpr Scales kFmycScales{kUsualLimits, {0.8f, 0.78f, 0.74f, 0.7f, 0.65f}};
inline constexpr Scales kJjbxScales{kUsualLimits, {0.7f, 0.68f, 0.64f, 0.6f, 0.55f}};
inline constexpr Scales kVozoScales{kUsualLimits, {0.9f, 0.8f, 0.7f, 0.62f, 0.56f}};

// The end of the name of the skeleton with the coins, and how the animations of the others begin.
struct FmycJackpot {
    int kind;
    std::string gold, below, above, front;
};
// Null if it's another kind of win.
const FmycJackpot* FindFmycJackpot(int kind);

inline constexpr const char* kFdllJackpotFiles[] = {"eff_spine_slot_Vivevedi_jackpotjs.png",
                                                    "eff_spine_slot_Vivevedi_jackpotjs2.png",
                                                    "eff_spine_slot_Vivevedi_jackpotjs3.png",
                                                    "eff_spine_slot_Vivevedi_jackpotjs4.png",
                                                    "eff_spine_slot_Vivevedi_jackpotjs.atlas",
                                                    "Fushen_JP.c3b",
                                                    "fdll_fgwin_num.fnt"};

// The name of a jackpot of the kinds 4 to 7, which isn't part of the animation. The layer holds its sheet.
Sprite* CreateVozoWord(int kind, PZGameLayer* layer);

}  // namespace SLOTCOMMON_NS::WinArt
