// The rules that Fmyc and Jnnf share: scatters of three colours fill three pots. The red one opens a game of
// picking for four jackpots, the other two open free games.
#pragma once

#include <array>
#include <cstdint>
#include <vector>

#include "slots/families/pots/Slot_PotGameLogic.h"

namespace SLOTCOMMON_NS {

namespace ThreePots {

constexpr int kColumns = 5, kRows = 3, kCells = 15;
constexpr int kScatter = 0, kLastSymbol = 17;

// Of scatters and pots.
enum Colour { kBlue, kRed, kGreen, kPots };
constexpr const char* kColourNames[kPots] = {"blue", "red", "green"};
constexpr int kFullPot = 10;  // a level

// The last digit of a bonus type is the coin that wins: a JackpotLevel, or this one. From 11 on three of
// these come on the way, and each jackpot climbs a level.
constexpr int kUpgradeCoin = 5, kCoinsToUpgrade = 3;
constexpr int kDoubleGrand = kGrandJackpot + 1;
constexpr bool OpensPick(int bonusType) {
    return (bonusType >= 1 && bonusType <= 4) || (bonusType >= 11 && bonusType <= 15);
}
// A JackpotLevel or kDoubleGrand; 0 is none.
int JackpotOf(int bonusType);
// The coins that the player turns, whichever he picks. Empty for a type that opens no pick.
std::vector<int> RevealScript(int bonusType);
// One for each scatter, by the room's code for the colours that occur. Empty if it names none.
std::vector<int> ScatterColours(int scatterKinds, int scatters);

// The window is longer than usual.
bool IsTall();

}  // namespace ThreePots

#pragma pack(push, 1)
// In the room's greeting.
struct ThreePotsInfo {
    int32_t rates[kJackpotLevels];  // times the price of a spin, from the MINI on
    int32_t fuNiuLevel;             // which pot has opened free games: 1 blue, 2 green, 3 both
    int32_t unused;
    int64_t grandBase;  // the pool on top of the GRAND
    int32_t potLevel[ThreePots::kPots];
};

// In each result.
struct ThreePotsOutcome {
    int32_t freeTotal, unused;
    int64_t freeWin;
    int32_t freeLeft;
    float expGain;
    int64_t winMoney;
    int32_t bonusType, unused2;
    int64_t bonusMoney;
    int32_t unused3, scatterKinds, fuNiuLevel, unused4;
    int64_t grandBase;
    int32_t potLevel[ThreePots::kPots];
};
#pragma pack(pop)
static_assert(sizeof(ThreePotsInfo) == 44 && sizeof(ThreePotsOutcome) == 84);

// What the greeting and the results since have said of pots and jackpots.
struct alignas(8) ThreePotsState : ThreePotsInfo {
    int bonusType = 0;                                         // until its jackpot is paid
    int64_t resultGrandBase = 0;                               // also of a free spin
    std::array<int32_t, kSymbolTiers> itemLevelBetIndex = {};  // total bets that bring better symbols
    std::vector<int> m_vcScatterResult = {};                   // colours that are still to land

    // Of a JackpotLevel or the double GRAND, with that pool; 0 for other numbers.
    int64_t JackpotValue(int level, int64_t totalBet, int64_t pool) const;
    // For the present bet, with the pool of the last result.
    int64_t getBonusMoneyByType(int level) const;
    // Each of the four symbols from `best` on has a lesser form five ids further. With each tier of the bet
    // one more of them is the better one, and the best comes last.
    int SymbolAtBet(int symbol, int best) const;
    int BetTier() const;
    // Blue when there is none left.
    int getCurScatterResult();
    bool WasOpenedBy(ThreePots::Colour pot) const;
    void TakePotLevels(const int32_t* levels);

    // --- what ends on the screen
    void EndFreeGames() { fuNiuLevel = 0; }
    void EndJackpot() { bonusType = 0; }
    void EmptyPool() { grandBase = resultGrandBase = 0; }
};

// Of the running game.
ThreePotsState& Pots();

}  // namespace SLOTCOMMON_NS
