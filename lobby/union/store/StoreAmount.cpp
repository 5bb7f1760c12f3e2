#include "lobby/union/store/StoreAmount.h"

#include <algorithm>

#include "framework/Text.h"

StoreAmount StoreAmount::Of(std::string_view rules, int propId, int count) {
    for (const std::string& rule : SplitAtAny(rules, ",")) {
        const std::vector<int> numbers = ToInts(rule, "#");
        if (numbers.size() < 3 || numbers[0] != propId) continue;
        const int step = numbers[1], cap = numbers[2];
        return {std::max(step, 1), cap >= 1 ? std::min(count, cap) : count};
    }
    return {1, count};
}

int StoreAmount::Fit(int64_t wish) const {
    return static_cast<int>(std::max<int64_t>(std::min<int64_t>(wish, maximum) / step, 1)) * step;
}
