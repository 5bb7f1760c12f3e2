#include "games/qiuqiu/Chips.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "games/qiuqiu/QiuQiuTable.h"
#include "games/table/TableParts.h"

namespace ns_qiuqiu_qv_game {

namespace {

int64_t TimesPowerOfTen(int64_t value, int power) {
    while (power-- > 0) value *= 10;
    return value;
}

}  // namespace

std::vector<int> Part1To9ValueTo125(int digit) {
    std::vector<int> parts;
    if (digit > 9) return parts;
    for (const int part : {5, 2, 1}) {
        for (; digit >= part; digit -= part) parts.push_back(part);
    }
    return parts;
}

QiuQiu_SingleChipInfo CreateSingleChip(int power, int digit) {
    constexpr int kLastColor = 11;
    constexpr const char* kUnits[] = {"", "K", "M", "B", "T", "MB", "BB"};
    const int color = std::clamp(power, 2, kLastColor);
    const int64_t number = TimesPowerOfTen(digit, power % 3);
    Node* chip = Node::create();
    chip->setCascadeOpacityEnabled(true);
    if (power <= kLastColor && (digit == 1 || digit == 2 || digit == 5)) {
        AddFrame(chip, FormatText("VZ_qiuqiu_cm%d_%d.png", color, number));
    } else {
        const std::string text = FormatText("%d%s", number, kUnits[power / 3]);
        AddFrame(chip, FormatText("VZ_qiuqiu_cm%d.png", color));
        AddDigits(chip, "VZ_qiuqiu_cm_num.fnt", text, {0, 4}, {.kerning = text.size() > 3 ? -2.0f : -1.0f});
    }
    return {TimesPowerOfTen(digit, power), chip};
}

Chips CreateChips(int64_t amount) {
    Chips chips;
    if (amount < 1) return chips;
    const std::string digits = std::to_string(amount);
    int power = static_cast<int>(digits.size());
    for (const char digit : digits) {
        --power;
        for (const int part : Part1To9ValueTo125(digit - '0')) chips.push_back(CreateSingleChip(power, part));
    }
    return chips;
}

int64_t ValueOf(const Chips& chips) {
    int64_t value = 0;
    for (const QiuQiu_SingleChipInfo& chip : chips) value = Plus(value, chip.m_llMoney);
    return value;
}

void SortChips(Chips& chips) {
    std::ranges::stable_sort(chips, std::greater(), &QiuQiu_SingleChipInfo::m_llMoney);
}

Chips TakeChips(Chips& chips, int64_t& wanted, size_t most) {
    Chips taken;
    for (auto chip = chips.begin(); chip != chips.end() && taken.size() < most;) {
        if (chip->m_llMoney > wanted) {
            ++chip;
            continue;
        }
        wanted -= chip->m_llMoney;
        taken.push_back(*chip);
        chip = chips.erase(chip);
    }
    return taken;
}

}  // namespace ns_qiuqiu_qv_game
