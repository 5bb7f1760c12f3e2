/*
 * Turns a rule file into the tables of SlotRuleConf. Load reads the grid's size and the number of
 * symbols first, because they decide how many entries the later lists take. Counts are cut to the
 * room in the arrays, and cells or groups that lie outside their table are replaced by a value
 * that stands for none. Lines, plates and the two scatter rules have readers of their own, which
 * get at the file through RuleFile.
 */
#include "slots/framework/rules/SlotRuleConf.h"

#include <algorithm>
#include <span>

#include "engine/core/Log.h"
#include "framework/ConfigStore.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"

namespace SLOTCOMMON_NS {

namespace {

// These grids lie in a vector and not in a fixed array, so this number is what bounds the memory
// that a count in the file can ask for.
constexpr int kMostInitRollers = 1000;

class RuleFile {
public:
    explicit RuleFile(const std::string& name) : m_name(name) {}

    int Number(const std::string& key, const char* otherwise = "0") const {
        int value = 0;
        GetValueInt(value, key, m_name, "MAIN", otherwise);
        return value;
    }
    int Count(const std::string& key, int most, const char* otherwise = "0") const {
        const int count = Number(key, otherwise);
        if (count < 0 || count > most) {
            engine::log("%s: %s is %d, possible are 0 to %d", m_name.c_str(), key.c_str(), count, most);
        }
        // Loading goes on with the nearest possible count: a SPECIAL_PLATE_COUNT of 5 becomes 3,
        // and -1 becomes 0.
        return std::clamp(count, 0, most);
    }
    // Fills the first `count` entries.
    void List(const std::string& key, std::span<int> values, size_t count, int otherwise = 0) const {
        std::string text;
        GetValueStr(text, key, m_name, "MAIN");
        // The count may exceed the room. A row of special plate symbols has 5 entries, for
        // example, but is read with the column count, and `first` must not be asked for more than
        // the span holds.
        Slot_BaseGlobal::ParseRateStrInfo(text, values.first(std::min(count, values.size())), otherwise);
    }
    // One list for each row, under numbered keys.
    template <class Rows>
    void Lists(const std::string& key, Rows& rows, int rowCount, size_t count, int firstNumber = 0) const {
        // Row 0 gets the key with `firstNumber`, so MIX_PRIZES_1 fills row 0 of the mixed prizes.
        for (int i = 0; i < rowCount; ++i) List(key + std::to_string(firstNumber + i), rows[i], count);
    }

private:
    // Only a reference, so the name has to outlive the object.
    const std::string& m_name;
};

// Values outside `least` to `most` would lead out of a table.
void ReplaceOutside(std::span<int> values, int least, int most, int replacement) {
    for (int& value : values) {
        if (value < least || value > most) value = replacement;
    }
}

void ReadLines(const RuleFile& file, SlotRuleConf& conf) {
    conf.m_iLineMode = file.Number("LINE_MODE");
    conf.m_iRuleCount = file.Count("RULE_COUNT", kSlotPayLines);
    // 0 is a real cell, so unused lines and the columns beyond the grid have to hold -1 instead.
    for (SlotColumns& line : conf.m_iLineRules) line.fill(-1);
    file.Lists("LINE_RULES_", conf.m_iLineRules, conf.m_iRuleCount, conf.m_iColCount);
    for (SlotColumns& line : conf.m_iLineRules) ReplaceOutside(line, 0, kSlotCells - 1, -1);

    file.List("BOTH_SIDES", conf.m_iBothSides, conf.m_iItemCount);
    // Worked out once here, so that an evaluation in line mode 2 can leave out the pass from the
    // right.
    conf.m_bBothSides = std::ranges::any_of(conf.m_iBothSides, [](int side) { return side != 0; });
    conf.m_iFullWildLine = file.Number("FULL_WILD_LINE");
    file.List("MIX_LINE_GROUPS", conf.m_iMixLineGroups, kSlotSymbols);
    // Groups count from 1 to kSlotMixGroups; 0 puts a symbol in no group.
    ReplaceOutside(conf.m_iMixLineGroups, 0, kSlotMixGroups, 0);
    file.Lists("MIX_PRIZES_", conf.m_iMixPrizes, kSlotMixGroups, conf.m_iColCount, 1);
}

void ReadPlates(const RuleFile& file, SlotRuleConf& conf) {
    conf.m_bItemPlate = file.Number("ITEM_PLATE") == 1;
    file.List("ITEM_PLATE_PRIZES", conf.m_iItemPlatePrizes, conf.m_iItemCount);
    conf.m_iSpecialPlateCount = file.Count("SPECIAL_PLATE_COUNT", kSlotSpecialPlates);
    // The -1 ends a type's symbols. With 0 the unused entries would name symbol 0.
    for (auto& symbols : conf.m_iSpecialPlateTypes) symbols.fill(-1);
    file.Lists("SPECIAL_PLATE_TYPES_", conf.m_iSpecialPlateTypes, conf.m_iSpecialPlateCount,
               conf.m_iColCount);
    file.List("SPECIAL_PLATE_PRIZES", conf.m_iSpecialPlatePrizes, kSlotSpecialPlates);
}

SlotScatterRule ReadScatterRule(const RuleFile& file, const std::string& kind, const SlotRuleConf& conf) {
    SlotScatterRule rule;
    rule.iMode = file.Number(kind + "_MODE");
    // The count is 1 by default, so a file with a single id can do without the key.
    rule.iCount = file.Count(kind + "_COUNT", static_cast<int>(rule.iId.size()), "1");
    rule.iMix = file.Number(kind + "_MIX", "1");
    file.List(kind + "_ID", rule.iId, rule.iId.size(), -1);
    file.List(kind + "_COLS", rule.iCols, conf.m_iColCount);
    rule.iSerial = file.Number(kind + "_SERIAL");
    file.List(kind + "_MULTIPLES", rule.iMultiples, conf.m_iGridCount);
    file.List(kind + "_PRIZES", rule.iPrizes, conf.m_iGridCount);
    return rule;
}

}  // namespace

void SlotRuleConf::Load(const std::string& fileName) {
    *this = {};
    ClearConfInfo(fileName);  // an update may have brought new ones
    const RuleFile file(fileName);
    m_iColCount = file.Count("COL_COUNT", kSlotColumns);
    // Limits rows by the columns already read, so that both multiplied never exceed kSlotCells.
    // The `max` avoids a division by zero when there are no columns.
    m_iRowCount = file.Count("ROW_COUNT", kSlotCells / std::max(1, m_iColCount));
    m_iItemCount = file.Count("ITEM_COUNT", kSlotSymbols);
    m_iGridCount = m_iColCount * m_iRowCount;
    file.List("GRID_DISABLES", m_iGridDisables, m_iGridCount);
    file.List("GRID_DISABLES_FREE", m_iGridDisablesFree, m_iGridCount);

    file.List("USE_WILDS", m_iUseWilds, m_iItemCount);
    file.List("BASE_NUMS", m_iBaseNums, m_iItemCount);
    file.Lists("ITEM_PRIZES_", m_iItemPrizes, m_iItemCount, m_iGridCount);
    ReadLines(file, *this);
    ReadPlates(file, *this);
    m_scatter = ReadScatterRule(file, "SCATTER", *this);
    m_bonus = ReadScatterRule(file, "BONUS", *this);

    m_iInitRollerCount = file.Count("INIT_ROLLER_COUNT", kMostInitRollers);
    // Each grid gets its full size before reading, since List fills a span and can't make a vector
    // grow.
    m_vcInitRollerIcons.assign(m_iInitRollerCount, std::vector<int>(kSlotCells));
    file.Lists("INIT_ROLLER_ICON_", m_vcInitRollerIcons, m_iInitRollerCount, kSlotCells);
}

}  // namespace SLOTCOMMON_NS
