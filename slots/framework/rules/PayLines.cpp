// Wins on pay lines.
#include <algorithm>

#include "engine/core/Log.h"
#include "slots/framework/rules/Slot_BaseGameRule.h"

namespace SLOTCOMMON_NS {

// A pay line that is being counted, cell by cell. The wilds at its start count for whatever symbol follows,
// and beside that by themselves.
struct Slot_BaseGameRule::LineWalk {
    Slot_BasePrizeLineInfo line;
    Slot_BasePrizeLineInfo pure;  // its beginning, before different symbols of a group came together
    Slot_BasePrizeLineInfo wilds;
    bool symbolSeen = false;  // other than wilds
};

int Slot_BaseGameRule::JoinWildMultiples(int soFar, int multiple) const {
    return SlotProduct(soFar, multiple);
}

// False where the line ends.
bool Slot_BaseGameRule::CountLineCell(LineWalk& walk, int cell) const {
    const int symbol = SymbolAt(cell);
    if (cell < 0 || symbol >= m_iItemCount || judgeGridDisabled(cell)) return false;
    if (symbol == kEmptyCell) return true;

    Slot_BasePrizeLineInfo& line = walk.line;
    const int group = m_iMixLineGroups[symbol];
    if (line.iItemId == kEmptyCell) {
        line.iItemId = symbol;
        line.iMixGroup = group;
    }
    const int wildMultiple = checkWildMultiple(cell);
    const bool isWild = wildMultiple > 0;
    const bool isSame = symbol == line.iItemId;
    const bool isOfGroup = !isSame && group > 0 && group == line.iMixGroup;
    const bool isStandIn = isWild && m_iUseWilds[line.iItemId] == 1;
    if (walk.symbolSeen && !isSame && !isOfGroup && !isStandIn) return false;

    if (isOfGroup && !isWild && !line.bMixed) {
        walk.pure = line;
        line.bMixed = true;
    }
    const int extraMultiple = checkExtraMultiple(cell);
    if (extraMultiple > 0) line.iExtraMultiple = SlotProduct(line.iExtraMultiple, extraMultiple);

    if (isWild) {
        line.iWildMultiple = JoinWildMultiples(line.iWildMultiple, wildMultiple);
    } else {
        if (!walk.symbolSeen) line.iMixGroup = group;
        line.iItemId = symbol;
        walk.symbolSeen = true;
    }
    ++line.iCount;

    if (!walk.symbolSeen) walk.wilds = line;
    return true;
}

void Slot_BaseGameRule::getPrizeLines2() {
    for (int line = 0; line < m_iRuleCount; ++line) {
        LineWalk walk;
        int col = 0;
        while (col < m_iColCount && CountLineCell(walk, m_iLineRules[line][col])) ++col;
        AddLinePrize("getPrizeLines2", line, walk, false);
    }
}

void Slot_BaseGameRule::getPrizeLines3(bool useBothSidesList) {
    for (int line = 0; line < m_iRuleCount; ++line) {
        LineWalk walk;
        bool ended = false;
        for (int col = m_iColCount - 1; col >= 0 && !ended; --col) {
            const int symbol = walk.line.iItemId;
            const bool paysFromRight = !useBothSidesList || symbol == kEmptyCell || m_iBothSides[symbol] != 0;
            ended = !paysFromRight || !CountLineCell(walk, m_iLineRules[line][col]);
        }
        // A full line has been paid from the left.
        if (ended) AddLinePrize("getPrizeLines3", line, walk, true);
    }
}

void Slot_BaseGameRule::AddLinePrize(const char* step, int line, LineWalk& walk, bool fromRight) {
    const bool linePays = judgeLineInfo(&walk.line, &walk.pure);
    const bool wildsPay = m_iFullWildLine == 1 && judgeLineInfo(&walk.wilds, &walk.pure);
    if (!linePays && !wildsPay) return;
    const bool wildsPayMore = wildsPay && (!linePays || walk.wilds.llTotal > walk.line.llTotal);
    const Slot_BasePrizeLineInfo& best = wildsPayMore ? walk.wilds : walk.line;

    Slot_BasePrizeItem item;
    item.iLineIndex = line;
    item.iLineType = best.iCount;
    item.iItemId = best.iItemId;
    item.iCount = 1;
    for (int i = 0; i < best.iCount; ++i) {
        const int cell = m_iLineRules[line][fromRight ? m_iColCount - 1 - i : i];
        if (cell >= 0) item.iCells[cell] = 1;
    }
    item.iBasePrize = best.iPrize;
    item.iWildMultiple = best.iWildMultiple;
    item.iExtraMultiple = best.iExtraMultiple;
    item.iPrize = best.llTotal;
    item.iMixGroup = best.bMixed ? best.iMixGroup : 0;
    AddPrizeItem(item);
    engine::log("%s:=======%s;index[%d];ruleid[%d];linetype[%d];itemid[%d];prize[%lld]", RuleName(), step,
                m_pPrizeResult.iPrizeItemCount, line, item.iLineType, item.iItemId,
                static_cast<long long>(item.iPrize));
}

bool Slot_BaseGameRule::judgeLineInfo(Slot_BasePrizeLineInfo* line, Slot_BasePrizeLineInfo* pure) const {
    const auto isLongEnough = [this](const Slot_BasePrizeLineInfo& run) {
        return run.iItemId >= 0 && run.iItemId < m_iItemCount && run.iCount > 0 &&
               run.iCount >= m_iBaseNums[run.iItemId];
    };
    const auto pay = [this](const Slot_BasePrizeLineInfo& run) {
        return m_iItemPrizes[run.iItemId][run.iCount - 1];
    };
    if (!isLongEnough(*line)) return false;

    if (line->bMixed) {
        line->iPrize = m_iMixPrizes[line->iMixGroup - 1][line->iCount - 1];
        if (isLongEnough(*pure)) pure->iPrize = pay(*pure);
        if (pure->iPrize > line->iPrize) *line = *pure;
    } else {
        line->iPrize = pay(*line);
    }
    if (line->iPrize <= 0) return false;

    line->bValid = true;
    line->llTotal =
        SlotProduct<int64_t>(SlotProduct<int64_t>(line->iPrize, line->iWildMultiple), line->iExtraMultiple);
    const auto scatters = std::span(m_scatter.iId).first(m_scatter.iCount);
    if (std::ranges::find(scatters, line->iItemId) != scatters.end()) line->iKind = line->bMixed ? 2 : 1;
    return true;
}

}  // namespace SLOTCOMMON_NS
