// A symbol with its height and frame, in one number.
#pragma once

namespace SLOTCOMMON_NS::TallCode {

constexpr int kScatter = 0;
constexpr int kTallest = 4;                            // rows
constexpr int kHighestSymbol = 15, kHighestFrame = 3;  // for which it has room

// When it wins, a silver one becomes a golden one of another kind, and a golden one turns wild.
enum Frame { kNoFrame = 0, kSilver = 1, kGold = 2 };
constexpr int Of(int symbol, int height = 1, int frame = kNoFrame) {
    return height << 6 | symbol << 2 | frame;
}
constexpr int SymbolOf(int code) { return code >> 2 & 15; }
constexpr int HeightOf(int code) { return code >> 6; }
constexpr int FrameOf(int code) { return code & 3; }

}  // namespace SLOTCOMMON_NS::TallCode
