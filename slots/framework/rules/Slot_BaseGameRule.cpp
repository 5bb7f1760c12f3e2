/*
 * Evaluates a result grid and prepares what the screens show of it. The ParseGameInfo methods put
 * the grid, the game type and the wild multiples in place, then ParseResult drops the old findings
 * and runs the steps for lines, scatters, bonus and plates. The steps share `m_pPrizeResult` and
 * add their wins to it through AddPrizeItem. Only when they are done are the result lines built
 * from it, and then the groups from those lines.
 */
#include "slots/framework/rules/Slot_BaseGameRule.h"

#include <algorithm>
#include <cstring>

#include "common/Sums.h"
#include "engine/core/Log.h"

namespace SLOTCOMMON_NS {

namespace {

// Copies, since the cells may lie in a packed record.
SlotCells CopyCells(std::span<const int> cells, int otherwise) {
    SlotCells copy;
    copy.fill(otherwise);
    // An empty span may have a null pointer, which memcpy must not get even for zero bytes. Cells
    // beyond the source keep `otherwise`, and a source that is too long is cut.
    if (!cells.empty())
        std::memcpy(copy.data(), cells.data(), std::min(cells.size(), copy.size()) * sizeof(int));
    return copy;
}

bool IsWithin(int index, size_t size) { return index >= 0 && index < static_cast<int>(size); }

}  // namespace

void Slot_BaseGameRule::LoadGameConf(const std::string& fileName) { Load(fileName); }

void Slot_BaseGameRule::TakeGrid(std::span<const int> grid, int gameType) {
    m_pPrizeResult.iResult = CopyCells(grid, kEmptyCell);
    // Multiples of the last grid must not stay on cells that now hold other symbols. A theme that
    // sets extra multiples has to do so after this and before ParseResult.
    m_pPrizeResult.iCellWildMultiple = {};
    m_pPrizeResult.iCellExtraMultiple = {};
    m_iGameType = gameType;

    std::string symbols;
    for (int cell = 0; cell < m_iGridCount; ++cell) {
        symbols += (cell ? "," : "") + std::to_string(m_pPrizeResult.iResult[cell]);
    }
    engine::log("%s iResult=[%s]", RuleName(), symbols.c_str());
}

void Slot_BaseGameRule::ParseGameInfo(std::span<const int> grid, int gameType, int wildMultiple) {
    SlotCells wildMultiples;
    wildMultiples.fill(wildMultiple);
    ParseGameInfoWildMul(grid, gameType, wildMultiples);
}

void Slot_BaseGameRule::ParseGameInfoWildMul(std::span<const int> grid, int gameType,
                                             std::span<const int> wildMultiples) {
    TakeGrid(grid, gameType);
    const SlotCells multiples = CopyCells(wildMultiples, 0);
    for (int cell = 0; cell < m_iGridCount; ++cell) {
        // A multiple above 0 is what marks a cell as wild later on, so other symbols must keep 0.
        // A wild whose own multiple is 0 or not given is counted like an ordinary symbol by
        // ForEachSymbol.
        if (m_pPrizeResult.iResult[cell] == kWildSymbol)
            m_pPrizeResult.iCellWildMultiple[cell] = multiples[cell];
    }
    ParseResult();
}

void Slot_BaseGameRule::ParseChangedGrid(std::span<const int> grid, int wildMultiple) {
    // These have to be copies, because the evaluation below overwrites `m_pPrizeResult`. Only
    // these three are put back; the wins and their total remain those of the changed grid.
    const SlotCells fallen = m_pPrizeResult.iResult;
    const SlotCells scatters = m_pPrizeResult.iScatterPos;
    const int scatterCount = m_pPrizeResult.iScatterCount;
    ParseGameInfo(grid, m_iGameType, wildMultiple);
    m_pPrizeResult.iResult = fallen;
    m_pPrizeResult.iScatterPos = scatters;
    m_pPrizeResult.iScatterCount = scatterCount;
}

void Slot_BaseGameRule::ParseResult() {
    // Starts from a new result that takes over only the input, so that no wins or sums of the last
    // evaluation are counted again.
    Slot_BasePrizeResult result;
    result.iResult = m_pPrizeResult.iResult;
    result.iCellWildMultiple = m_pPrizeResult.iCellWildMultiple;
    result.iCellExtraMultiple = m_pPrizeResult.iCellExtraMultiple;
    m_pPrizeResult = result;

    FindLinePrizes();
    FindScatterPrizes();
    if (m_bonus.iMode == 1) getBonusMode1();
    if (m_bItemPlate || m_iSpecialPlateCount > 0) getAllPlateLines();
    engine::log("==================%s iScatterPrize:%d", RuleName(), m_pPrizeResult.iScatterPrize);

    // The order matters: GroupResultLines takes the lines of scatters and plates from the list
    // that BuildResultLines fills.
    BuildResultLines();
    GroupResultLines();
}

void Slot_BaseGameRule::FindLinePrizes() {
    if (m_iLineMode == 1) getPrizeLines1();
    if (m_iLineMode == 2 || m_iLineMode == 3) getPrizeLines2();
    // In mode 2 the pass from the right keeps to the symbols of the BOTH_SIDES list, in mode 3 it
    // doesn't use that list.
    if (m_iLineMode == 2 && m_bBothSides) getPrizeLines3(true);
    if (m_iLineMode == 3) getPrizeLines3(false);
}

void Slot_BaseGameRule::FindScatterPrizes() {
    if (m_scatter.iMode == 1) getScatterMode1();
}

const Slot_BasePrizeItem* Slot_BaseGameRule::AddPrizeItem(const Slot_BasePrizeItem& item) {
    Slot_BasePrizeResult& result = m_pPrizeResult;
    // A win without room is dropped before its cells are marked or its prize is added, so the
    // total matches the stored items.
    if (!IsWithin(result.iPrizeItemCount, result.stPrizeItem.size())) return nullptr;
    MarkWinCells(item.iCells);
    result.llTotalPrize = Plus(result.llTotalPrize, item.iPrize);
    // The pointer leads to the stored copy in `m_pPrizeResult`, which the next evaluation
    // overwrites.
    return &(result.stPrizeItem[result.iPrizeItemCount++] = item);
}

void Slot_BaseGameRule::MarkWinCells(const SlotCells& cells) {
    for (int cell = 0; cell < kSlotCells; ++cell) {
        if (cells[cell] == 1) m_pPrizeResult.iWinPos[cell] = 1;
    }
}

void Slot_BaseGameRule::BuildResultLines() {
    m_vcPrizeLines.clear();
    m_vcLineIndexs.clear();
    m_vcSlotPrizeLine.clear();

    const Slot_BasePrizeResult& found = m_pPrizeResult;
    for (int i = 0; i < found.iPrizeItemCount; ++i) {
        const Slot_BasePrizeItem& item = found.stPrizeItem[i];
        // Wins in ways belong to no pay line, so the symbol serves as their index.
        AddResultLine(m_iLineMode == 1 ? item.iItemId : item.iLineIndex,
                      {item.iItemId, item.iLineType, item.iCount, item.iCells, item.iBasePrize, item.iPrize});
    }
    const auto addSpecial = [this](int index, int type, const SlotCells& cells, int prize) {
        AddResultLine(index, {index, type, 1, cells, prize, prize});
    };
    // Scatters that bring only a multiple and no prize get a line as well.
    if (found.iScatterMultiple > 0 || found.iScatterPrize > 0) {
        addSpecial(kScatterLine, found.iScatterCount, found.iScatterPos, found.iScatterPrize);
    }
    // At most one plate gets a line, and a plate of a single symbol goes before a special one. The
    // id is subtracted from the base number, so each symbol has its own index: symbol 3 gets
    // kItemPlateLine - 3.
    if (found.iItemPlatePrize > 0) {
        addSpecial(kItemPlateLine - found.iItemPlateId, found.iItemPlateId, found.iWinPos,
                   found.iItemPlatePrize);
    } else if (found.iSpecialPlatePrize > 0) {
        addSpecial(kSpecialPlateLine - found.iSpecialPlateType, found.iSpecialPlateType, found.iWinPos,
                   found.iSpecialPlatePrize);
    }
    // Has to come after the others, because a filled list is the sign that something has won.
    if (!m_vcSlotPrizeLine.empty()) addSpecial(kAllWinsLine, 0, found.iWinPos, 0);
}

// The three lists grow together here, so entry i of each describes the same line.
void Slot_BaseGameRule::AddResultLine(int index, const Slot_BasePrizeLine& line) {
    m_vcPrizeLines.emplace_back(line.iCells.begin(), line.iCells.end());
    m_vcLineIndexs.push_back(index);
    m_vcSlotPrizeLine.push_back(line);
    engine::log("==================%s iItemId:%d iLineType:%d iCount:%d iBasePrize:%d iPrize:%lld",
                RuleName(), line.iItemId, line.iLineType, line.iCount, line.iBasePrize,
                static_cast<long long>(line.iPrize));
}

void Slot_BaseGameRule::GroupResultLines() {
    struct Group {
        std::vector<int> cells = std::vector<int>(kSlotCells), lines;
    };
    std::map<int, Group> symbols;
    for (int i = 0; i < m_pPrizeResult.iPrizeItemCount; ++i) {
        const Slot_BasePrizeItem& item = m_pPrizeResult.stPrizeItem[i];
        Group& group = symbols[item.iItemId];
        for (int cell = 0; cell < kSlotCells; ++cell) group.cells[cell] |= item.iCells[cell];
        // A symbol can have several wins with the same line index, which is listed only once.
        if (std::ranges::find(group.lines, item.iLineIndex) == group.lines.end()) {
            group.lines.push_back(item.iLineIndex);
        }
    }

    m_mapLineCells.clear();
    m_mapLineIndexs.clear();
    int number = 0;
    for (auto& [symbol, group] : symbols) {
        m_mapLineCells[number] = std::move(group.cells);
        m_mapLineIndexs[number++] = std::move(group.lines);
    }
    // The first `iPrizeItemCount` lines are the wins that are already grouped. Each line after
    // them, for scatters, a plate or all cells, becomes a group by itself.
    for (size_t i = m_pPrizeResult.iPrizeItemCount; i < m_vcPrizeLines.size(); ++i) {
        m_mapLineCells[number] = m_vcPrizeLines[i];
        m_mapLineIndexs[number++] = {m_vcLineIndexs[i]};
    }
}

bool Slot_BaseGameRule::judgeHave5OfAKind() const {
    const auto begin = m_pPrizeResult.stPrizeItem.begin();
    // Looks only at the filled part of the array. The match is exact, so a win of 6 doesn't count.
    return std::any_of(begin, begin + m_pPrizeResult.iPrizeItemCount,
                       [](const Slot_BasePrizeItem& item) { return item.iLineType == 5; });
}

int Slot_BaseGameRule::getItemId(int cell) const {
    return IsWithin(cell, kSlotCells) ? m_pPrizeResult.iResult[cell] : kEmptyCell;
}

bool Slot_BaseGameRule::judgeGridDisabled(int cell) const {
    // A cell outside the grid isn't called disabled; it has no symbol anyway, so SymbolInPlay
    // still gives an empty cell.
    return IsWithin(cell, kSlotCells) &&
           (m_iGameType == 0 ? m_iGridDisables : m_iGridDisablesFree)[cell] == 1;
}

const SlotColumns& Slot_BaseGameRule::getConfLineRules(int line) const {
    // Static, since the method returns a reference that must outlast the call.
    static const SlotColumns none = [] {
        SlotColumns cells;
        cells.fill(-1);
        return cells;
    }();
    return IsWithin(line, kSlotPayLines) ? m_iLineRules[line] : none;
}

const SlotCells& Slot_BaseGameRule::getItemPrizes(int item) const {
    static const SlotCells none = {};
    return IsWithin(item, kSlotSymbols) ? m_iItemPrizes[item] : none;
}

int Slot_BaseGameRule::checkWildMultiple(int cell) const {
    return IsWithin(cell, kSlotCells) ? m_pPrizeResult.iCellWildMultiple[cell] : 0;
}

int Slot_BaseGameRule::checkExtraMultiple(int cell) const {
    return IsWithin(cell, kSlotCells) ? m_pPrizeResult.iCellExtraMultiple[cell] : 0;
}

// The larger of both turns a code such as -7 into the empty cell -1, while getItemId hands it out
// unchanged.
int Slot_BaseGameRule::SymbolAt(int cell) const { return std::max(getItemId(cell), kEmptyCell); }

int Slot_BaseGameRule::SymbolInPlay(int cell) const {
    return judgeGridDisabled(cell) ? kEmptyCell : SymbolAt(cell);
}

}  // namespace SLOTCOMMON_NS
