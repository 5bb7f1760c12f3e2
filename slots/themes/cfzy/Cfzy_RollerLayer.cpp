/*
 * Builds five reels, the giant block and a board of single cells on top of each other, then shows
 * the ones that the current board needs. SetRollerState makes that choice, and m_state directs
 * each later start, result and stop to the rollers in use. Cells are numbered down the columns
 * throughout, and IsBig tells which of them the block covers. Respins go through the cell board,
 * which holds bonus symbols while its open cells spin again.
 */
#include "slots/themes/cfzy/Cfzy_RollerLayer.h"

#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace Cfzy;

// With three rows, cell 7 is row 1 of column 2: two column widths right of the first column and
// one cell height below the top row.
static Vec2 PlaceOnLayer(int cell) {
    const float middle = Director::getInstance()->getWinSize().width / 2;
    return {middle - 388.7f + kColumnWidth * (cell / kRows), 473.5f - kCellHeight * (cell % kRows)};
}

Cfzy_RollerLayer::Cfzy_RollerLayer(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

void Cfzy_RollerLayer::onEnter() {
    // Comes first: once the layer runs, addChild enters a child at once, and SetRollerState at the
    // end needs the shade that the block makes in its onEnter.
    PZGameLayer::onEnter();
    Slot_BaseMainUILayer* screen = m_pMainUILayer.get();
    for (int column = 0; column < kColumns; ++column) {
        auto* reel = make<Cfzy_Roller>(screen);
        reel->setIndex(column);
        // A reel is placed by its middle, so it goes to row 1 of its column.
        reel->setPosition(PlaceOnLayer(column * kRows + 1));
        addChild(reel);
        m_pReels[column] = reel;
        screen->m_pRoller.emplace_back(reel);
    }

    m_pBlock = make<Cfzy_NineCellsRoller>(screen);
    m_pBlock->setPosition(PlaceOnLayer(kBlockCell));
    addChild(m_pBlock.get());

    m_pCells = make<Slot_RespinBoard>(screen, Slot_RespinStyle{.rollTimeAdd = 0, .hidesHeldCells = false});
    addChild(m_pCells.get());
    m_pCells->AddCells<Cfzy_BonusRoller>(kCells, &PlaceOnLayer);
    SetRollerState(kBaseBoard);
}

void Cfzy_RollerLayer::SetRollerState(BoardState state) {
    // Set before the loops, because IsBig reads it.
    m_state = state;
    for (int column = 0; column < kColumns; ++column)
        m_pReels[column]->setVisible(!IsRespinBoard(state) && !IsBig(column * kRows));
    m_pBlock->setVisible(HasBlock(state));
    // The block is dark only in the bonus game, where it is held and doesn't spin.
    m_pBlock->setBonusRollerBG(state == kNineCellsBoard);
    for (int cell = 0; cell < kCells; ++cell) m_pCells->SetInUse(cell, IsRespinBoard(state) && !IsBig(cell));
}

// --- a spin

void Cfzy_RollerLayer::StartRoller() {
    if (IsRespinBoard(m_state)) return m_pCells->startRoll();
    for (const auto& reel : m_pReels)
        if (reel->isVisible()) reel->startRoll();
    if (m_state != kFreeBoard) return;
    // The block must not stop on what it got for the spin before.
    m_pBlock->ForgetResult();
    m_pBlock->startRoll();
}

void Cfzy_RollerLayer::SetResult(const Board& result, std::span<const int> flags) {
    if (IsRespinBoard(m_state)) return SetRespinResult(result);
    for (int column = 0; column < kColumns; ++column) {
        m_pReels[column]->setResult(column, result.symbols);
        m_pReels[column]->setResultBouns(column, result.values);
        m_pReels[column]->setResultFlag(column, flags);
    }
    if (m_state == kFreeBoard)
        m_pBlock->setNineCellsResult(result.symbols[kBlockCorner], result.values[kBlockCorner]);
}

// Cells that are held keep what they have, whatever the room says of them.
void Cfzy_RollerLayer::SetRespinResult(const Board& result) {
    Grid symbols = result.symbols;
    for (const int cell : m_pCells->OpenCells()) {
        // Only bonus symbols count in a respin. Whatever else the room sends is replaced by a
        // random plain symbol, and its cell stays open for the next respin.
        if (symbols[cell] != kBonus) symbols[cell] = Random::between(kFirstPlainSymbol, kLastSymbol);
        Cell(cell).setResult(cell, symbols);
        Cell(cell).setResultBouns(cell, result.values);
        m_pCells->Hold(cell, symbols[cell] == kBonus);
    }
    m_pCells->ResultIsThere();
}

// The last reel waits for the block, whose strip is longer.
void Cfzy_RollerLayer::StopRoller() {
    if (IsRespinBoard(m_state)) return m_pCells->stopRoll();
    // How much further the block has to roll than the last reel. StopAfter turns this into whole
    // cells, so a lead of less than one cell stops both together.
    const float lead = m_pBlock->GetStoppingDistance() - m_pReels.back()->GetStoppingDistance();
    for (const auto& reel : m_pReels)
        reel->StopAfter(m_state == kFreeBoard && reel.get() == m_pReels.back().get() ? lead : 0);
    m_pBlock->stopRoll();
}

// --- the bonus game

void Cfzy_RollerLayer::EnterBonusSymbolState(const Board& board) {
    // Needs SetRollerState first, since the board in use decides whether the block takes a value
    // as well.
    m_pCells->Restore(
        board.symbols, [&](int cell) { return board.symbols[cell] == kBonus; }, board.values);
    if (HasBlock(m_state)) m_pBlock->SetInitalResult(board.values[kBlockCorner]);
}

void Cfzy_RollerLayer::SetBonusSymbolState(const Grid& values) {
    Board board{.values = values};
    // A value other than 0 means a bonus symbol. Cells with 0 keep the symbol they show now.
    for (int cell = 0; cell < kCells; ++cell)
        board.symbols[cell] = values[cell] != 0 ? kBonus : Cell(cell).Symbol();
    EnterBonusSymbolState(board);
}

void Cfzy_RollerLayer::ReadFinalCells(Board& board) const {
    for (int cell = 0; cell < kCells; ++cell) {
        // The board keeps what it had under the block, as the cells there aren't in use.
        if (IsBig(cell)) continue;
        board.symbols[cell] = Cell(cell).Symbol();
        board.values[cell] = Cell(cell).GetBonusResult();
    }
}

void Cfzy_RollerLayer::SetResultAfterSpecial(const Board& board) {
    for (const auto& reel : m_pReels)
        if (reel->isVisible()) reel->SetInitalResult(board);
    if (HasBlock(m_state)) m_pBlock->SetInitalResult(board.values[kBlockCell]);
}

// --- what is seen

std::vector<int> Cfzy_RollerLayer::ShownCells() const {
    // With five columns of three rows this gives 15 cells, or 7 with the block: the six outer ones
    // and its middle.
    std::vector<int> cells;
    for (int cell = 0; cell < kCells; ++cell)
        if (!IsBig(cell) || cell == kBlockCell) cells.push_back(cell);
    return cells;
}

Slot_BaseIcon* Cfzy_RollerLayer::IconAt(int cell) const {
    // Callers may pass a cell outside the board and must then expect null. All cells of the block
    // share its one icon.
    if (cell < 0 || cell >= kCells) return nullptr;
    if (IsBig(cell)) return m_pBlock->ResultIcon(0);
    return IsRespinBoard(m_state) ? Cell(cell).ResultIcon(0) : m_pReels[cell / kRows]->RowIcon(cell % kRows);
}

void Cfzy_RollerLayer::ShowAllSymbols() {
    for (const int cell : ShownCells())
        if (Slot_BaseIcon* icon = IconAt(cell)) icon->setVisible(true);
}

}  // namespace SLOTCOMMON_NS
