// The 28 tiles of a double-six set.
#pragma once

#include <cstdint>
#include <vector>

// The pips of one half in the upper four bits, those of the other in the lower four. Negative ones are
// hidden.
using Tile = int8_t;
inline constexpr Tile kNoTile = -1;
inline constexpr int kTilesInSet = 28;
inline constexpr int kPipValues = 7;  // 0 to 6

constexpr int HighHalf(Tile tile) { return tile >> 4; }
constexpr int LowHalf(Tile tile) { return tile & 0x0F; }
constexpr int PipsOf(Tile tile) { return HighHalf(tile) + LowHalf(tile); }
constexpr bool IsDouble(Tile tile) { return HighHalf(tile) == LowHalf(tile); }
constexpr bool HasHalf(Tile tile, int pips) { return HighHalf(tile) == pips || LowHalf(tile) == pips; }
constexpr bool IsPipValue(int pips) { return pips >= 0 && pips < kPipValues; }

class CardRule {
public:
    static constexpr Tile MakeCard(int high, int low) {
        return IsPipValue(high) && IsPipValue(low) ? static_cast<Tile>(high << 4 | low) : kNoTile;
    }
    static void GetCardVal(Tile tile, int& high, int& low) {
        high = HighHalf(tile);
        low = LowHalf(tile);
    }
    // Shuffled.
    static std::vector<Tile> CreateAllCard();
};
