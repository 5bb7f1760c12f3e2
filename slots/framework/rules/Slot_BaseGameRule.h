// The pay rules of a slot theme and the evaluation of result grids by them.
//
// The server decides what a spin pays; the evaluation tells the screens which wins to show for it. A theme
// may replace any step of it. Screens only read; the members are for the theme's game logic.
//
// The steps are in files of their own: PayLines.cpp, Ways.cpp, Scatters.cpp and Plates.cpp.
#pragma once

#include <functional>
#include <map>
#include <span>
#include <string>
#include <vector>

#include "slots/framework/rules/SlotRuleConf.h"

namespace SLOTCOMMON_NS {

class Slot_BaseGameRule : public SlotRuleConf {
public:
    virtual ~Slot_BaseGameRule() = default;

    // Reads the theme's rule file. Without one there are no symbols, and nothing ever wins.
    virtual void LoadGameConf(const std::string& fileName);

    // Evaluates a grid of symbols; -1 is an empty cell, as is each cell that isn't given. A game type other
    // than 0 means free games. All wilds get the same multiple, or each that of its cell.
    void ParseGameInfo(std::span<const int> grid, int gameType, int wildMultiple);
    void ParseGameInfoWildMul(std::span<const int> grid, int gameType, std::span<const int> wildMultiples);
    // Evaluates again with some symbols changed, such as reels that have turned wild. The grid to show and
    // its scatters stay as they fell.
    void ParseChangedGrid(std::span<const int> grid, int wildMultiple);
    // Evaluates the grid and the cells' multiples in `m_pPrizeResult`.
    void ParseResult();

    // What the last evaluation found. The three lists have an entry for each result line: the wins, the
    // scatters, a plate and, last, all winning cells together. They are empty if nothing has won.
    const Slot_BasePrizeResult& getSlotPrizeResult() const { return m_pPrizeResult; }
    const std::vector<std::vector<int>>& getPrizeLines() const { return m_vcPrizeLines; }
    const std::vector<int>& getLineIndexs() const { return m_vcLineIndexs; }
    const std::vector<Slot_BasePrizeLine>& getSlotPrizeLine() const { return m_vcSlotPrizeLine; }
    bool judgeHave5OfAKind() const;
    // The symbol that fell; -1 outside the grid.
    int getItemId(int cell) const;

    virtual int getColCount() const { return m_iColCount; }
    virtual int getRowCount() const { return m_iRowCount; }
    int getRuleCount() const { return m_iRuleCount; }
    int getGridCount() const { return m_iGridCount; }
    virtual int getPos(int col, int row) const { return col * m_iRowCount + row; }
    // Whether the cell takes no part in the kind of game that was evaluated last.
    virtual bool judgeGridDisabled(int cell) const;

    // Rows of the rule file; for a line or symbol that it lacks, one that leads nowhere and pays nothing.
    const SlotColumns& getConfLineRules(int line) const;  // the line's cell in each column
    const SlotCells& getItemPrizes(int item) const;       // entry n - 1 is the pay for n symbols
    const SlotCells& getScatterPrizes() const { return m_scatter.iPrizes; }

protected:
    // The steps of an evaluation; each adds what it finds to `m_pPrizeResult`.
    virtual void FindLinePrizes();                       // by the line mode
    virtual void FindScatterPrizes();                    // by the scatter mode
    virtual void getPrizeLines1();                       // ways
    virtual void getPrizeLines2();                       // pay lines from the left
    virtual void getPrizeLines3(bool useBothSidesList);  // pay lines from the right
    virtual void getScatterMode1();
    virtual void getBonusMode1();
    virtual void getAllPlateLines();
    virtual void setScatterPosToAll();
    virtual void setBonusPosToAll();

    // Prices a pay line. `pure` is its beginning, before different symbols of a group came together; the line
    // becomes that if it pays more. False if neither pays.
    virtual bool judgeLineInfo(Slot_BasePrizeLineInfo* line, Slot_BasePrizeLineInfo* pure) const;
    // How the wilds of one pay line add up.
    virtual int JoinWildMultiples(int soFar, int multiple) const;
    // The multiples of a cell; it is wild if the first is above 0.
    virtual int checkWildMultiple(int cell) const;
    virtual int checkExtraMultiple(int cell) const;
    // What the log calls the object.
    virtual const char* RuleName() const { return "Slot_BaseGameRule"; }

    // The symbol of a cell that takes part, else -1.
    int SymbolInPlay(int cell) const;
    // Calls `count` for every cell in play with its symbol or, if it's wild, with each one that it stands in
    // for. Without a wild the multiple is 1.
    using SymbolCounter = std::function<void(int symbol, int col, int cell, int wildMultiple)>;
    void ForEachSymbol(const SymbolCounter& count) const;
    // Adds a win with its cells and its prize; null if there are too many.
    const Slot_BasePrizeItem* AddPrizeItem(const Slot_BasePrizeItem& item);
    // The same for a symbol that pays by its number; null if the pay table has nothing for it.
    const Slot_BasePrizeItem* AddSymbolPrize(int symbol, int lineType, int ways, int wildMultiple,
                                             const SlotCells& cells);
    // Counts the scatters, as far as the first column without any if `endAtGap`.
    void CountScatters(const char* step, bool endAtGap);

private:
    struct LineWalk;
    struct CountedSymbols;
    struct Plate;

    void TakeGrid(std::span<const int> grid, int gameType);
    int SymbolAt(int cell) const;  // unknown negative codes are empty cells
    void BuildResultLines();
    void AddResultLine(int index, const Slot_BasePrizeLine& line);
    void GroupResultLines();

    bool CountLineCell(LineWalk& walk, int cell) const;
    void AddLinePrize(const char* step, int line, LineWalk& walk, bool fromRight);
    CountedSymbols CountSymbols(const SlotScatterRule& rule, bool endAtGap) const;
    void MarkWinCells(const SlotCells& cells);
    template <class Fits>
    bool FillPlate(Plate& plate, Fits fits) const;
    bool FindItemPlate();
    bool FindSpecialPlate(int type);

public:
    int m_iGameType = 0;
    Slot_BasePrizeResult m_pPrizeResult;
    std::vector<std::vector<int>> m_vcPrizeLines;  // for each cell 1 if it belongs to the line
    std::vector<int> m_vcLineIndexs;
    std::vector<Slot_BasePrizeLine> m_vcSlotPrizeLine;
    // The result lines once more, by groups: all wins of a symbol are one.
    std::map<int, std::vector<int>> m_mapLineCells, m_mapLineIndexs;
};

}  // namespace SLOTCOMMON_NS
