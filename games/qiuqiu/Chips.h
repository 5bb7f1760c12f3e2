// Amounts as chips of 1, 2 and 5 times a power of ten.
#pragma once

#include <cstdint>
#include <vector>

#include "framework/framework.h"

namespace ns_qiuqiu_qv_game {

struct QiuQiu_SingleChipInfo {
    int64_t m_llMoney = 0;
    RefPtr<Node> m_pChip;
};
using Chips = std::vector<QiuQiu_SingleChipInfo>;

// 9 is 5, 2, 2.
std::vector<int> Part1To9ValueTo125(int digit);
// Of digit times ten to the power, which must be an amount.
QiuQiu_SingleChipInfo CreateSingleChip(int power, int digit);
// The highest first; none below 1.
Chips CreateChips(int64_t amount);

int64_t ValueOf(const Chips& chips);
// The highest first.
void SortChips(Chips& chips);
// Takes out of sorted chips, from the highest down, up to `most` that fit into `wanted`, which is reduced by
// them.
Chips TakeChips(Chips& chips, int64_t& wanted, size_t most = SIZE_MAX);

}  // namespace ns_qiuqiu_qv_game
