// How the rooms of games with golden frames tell a cell: ten times its symbol, and 1 more with a frame.
#pragma once

namespace SLOTCOMMON_NS::CellCode {

constexpr int SymbolOf(int code) { return code / 10; }
constexpr int MarkOf(int code) { return code % 10; }
constexpr int Of(int symbol, bool isFramed = false) { return symbol * 10 + isFramed; }
// When it wins, it stays and turns wild.
constexpr bool IsFramed(int code) { return MarkOf(code) == 1; }
constexpr bool IsKnown(int code) { return code >= -9 && code <= 109; }

}  // namespace SLOTCOMMON_NS::CellCode
