// Where the symbols of a board fall when some of them go.
#pragma once

#include <span>
#include <vector>

namespace SLOTCOMMON_NS {

enum class CellFate { kStays, kGoes, kNoCell };

// For each cell the one in which its symbol lands, or -1 if it goes. Cells count column by column from the
// top. Those that the board doesn't have keep their number, and nothing lands in them.
std::vector<int> FallMap(std::span<const CellFate> cells, int rows);

// Whether a symbol from above the board lands there.
bool IsRefilled(std::span<const int> fallMap, int cell);

}  // namespace SLOTCOMMON_NS
