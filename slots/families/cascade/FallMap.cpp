#include "slots/families/cascade/FallMap.h"

#include <algorithm>

namespace SLOTCOMMON_NS {

std::vector<int> FallMap(std::span<const CellFate> cells, int rows) {
    const int count = static_cast<int>(cells.size());
    std::vector<int> landings(count, -1);
    for (int top = 0; rows > 0 && top < count; top += rows) {
        int lowestFree = std::min(top + rows, count) - 1;
        for (int cell = lowestFree; cell >= top; --cell) {
            if (cells[cell] == CellFate::kNoCell) landings[cell] = cell;
            if (cells[cell] != CellFate::kStays) continue;
            while (cells[lowestFree] == CellFate::kNoCell) --lowestFree;
            landings[cell] = lowestFree--;
        }
    }
    return landings;
}

bool IsRefilled(std::span<const int> fallMap, int cell) {
    return cell >= 0 && cell < std::ssize(fallMap) && std::ranges::find(fallMap, cell) == fallMap.end();
}

}  // namespace SLOTCOMMON_NS
