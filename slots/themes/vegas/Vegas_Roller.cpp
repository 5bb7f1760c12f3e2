/*
 * Puts symbols and their values on Vegas's reels and on the cells of its respins. While a roller
 * turns, ShowPassing gives random symbols with random amounts; ShowResult gives those of the
 * result. A reel keeps the values of the whole grid and looks them up by cell, while a respin cell
 * keeps just its own. The board hands each result to all its rollers and swaps the small cells in
 * the middle for one big cell when asked.
 */
#include "slots/themes/vegas/Vegas_Roller.h"

#include "slots/framework/screen/ScreenState.h"
#include "slots/themes/vegas/Vegas_GameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

// Of what passes by. The last four are only seen in respins.
constexpr int kPassingValues[] = {50, 100, 150, 200, 250, 300, 350, 500, 750, 1000, -1, -2, -3, -50};
// The reels draw from the first ten entries, the positive ones. Entries added to the list must
// keep the positive ones in front, or this count must change with them.
constexpr size_t kReelValues = 10;

// Goes through CellMoney with the current total bet, so that the amounts passing by suit what is
// being played.
int64_t PassingMoney(int value) {
    return Vegas_GameLogic::CellMoney(value, ScreenState::Logic()->getTotalPlayMoney());
}

// The cast holds because NewIcon makes a Vegas_Icon in both kinds of roller. It returns the icon
// so that callers can go on to set its flag or colour.
Vegas_Icon& ShowWithValue(Slot_BaseIcon* picture, int id, int64_t value, bool isBig) {
    auto& icon = static_cast<Vegas_Icon&>(*picture);
    isBig ? icon.setBigIcon(id) : icon.setIcon(id);
    icon.setIconLabel(value);
    return icon;
}

}  // namespace

// --- the reels

void Vegas_Roller::setMyResult(std::span<const int> grid, const Vegas::Values& values) {
    // Symbols, cleared flags and values are all in place before TurnToOrgin, since ShowResult
    // reads all three.
    setResult(m_iIndex, grid);
    setResultFlag(m_iIndex, {});
    SetBetResult(values);
    TurnToOrgin();
}

void Vegas_Roller::stopRoll(bool) {
    constexpr int kMostSteps = 10;
    // Has no effect unless the reel is rolling. It then shortens what is left: 40 steps become 10,
    // while 6 stay 6.
    if (m_iRollState != kRolling) return;
    m_bHaveResult = true;
    m_iRollTime = std::min(m_iRollTime, kMostSteps);
}

int Vegas_Roller::getItemRandId() {
    static constexpr int kStrip[] = {0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 16};
    return RandomOf(kStrip);
}

void Vegas_Roller::ShowPassing(Slot_BaseIcon* icon) {
    const int value = RandomOf(std::span(kPassingValues).first(kReelValues));
    ShowWithValue(icon, getItemRandId(), PassingMoney(value), IsBig());
}

void Vegas_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    // A place can lie outside the grid's cells. Such a symbol gets the value 0 rather than a read
    // past the end of the values.
    const int cell = CellOf(place);
    ShowWithValue(icon, m_iResult[place], cell < Vegas::kCells ? m_llIconValue[cell] : 0, IsBig())
        .setFlag(m_iResultFlag[place]);
}

// One row of triple width, taken from the last row of the grid.
Vegas_BigRoller::Vegas_BigRoller(Slot_BaseMainUILayer* screen)
    : Vegas_Roller(screen, {.rows = 1,
                            .icons = 3,
                            .width = 501,
                            .itemHeight = 414,
                            .gridRows = Vegas::kRows,
                            .firstRow = Vegas::kRows - 1,
                            .overshoot = 5,
                            .bounceSpeed = 5}) {}

void Vegas_BigRoller::StandInFor(const Vegas_Roller& reel) {
    // The whole grid is filled with the one symbol, so it doesn't matter which column this roller
    // reads. The values are the reel's own. If the reel has no such icon yet, nothing changes.
    const Slot_BaseIcon* lowest = reel.ResultIcon(0);
    if (!lowest) return;
    Vegas::Grid grid;
    grid.fill(lowest->getIconId());
    setMyResult(grid, reel.Values());
}

// --- the cells

Vegas_RespinRoller::Vegas_RespinRoller(Slot_BaseMainUILayer* screen, bool isBig)
    : Slot_CellRoller(screen, {.rows = 1,
                               .icons = 3,
                               .width = Vegas::kCellWidth * (isBig ? 3 : 1),
                               .itemHeight = Vegas::kCellHeight * (isBig ? 3 : 1)}),
      m_bBigRoller(isBig) {}

// m_iIndex picks the entry in both the grid and the values, so both must cover the whole board.
void Vegas_RespinRoller::setRespinResult(std::span<const int> grid, const Vegas::Values& values) {
    setResult(m_iIndex, grid);
    m_llChushiBetResult = values[m_iIndex];
}

void Vegas_RespinRoller::CallBackSetvisiable(bool visible) {
    for (const auto& icon : m_pIcon) icon->setVisible(visible);
}

int Vegas_RespinRoller::getItemRandId() {
    // Not the reels' strip: 0 is left out, and 13, 14 and 15 are added.
    static constexpr int kStrip[] = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 13, 14, 15, 16};
    return RandomOf(kStrip);
}

void Vegas_RespinRoller::ShowPassing(Slot_BaseIcon* icon) {
    // Draws from the whole list, negative entries included.
    ShowWithValue(icon, getItemRandId(), PassingMoney(RandomOf(kPassingValues)), m_bBigRoller).setColor();
}

void Vegas_RespinRoller::ShowResult(Slot_BaseIcon* icon, int) {
    ShowWithValue(icon, Symbol(), m_llChushiBetResult, m_bBigRoller).setColor();
}

// --- their board

Vegas_RespinBoard::Vegas_RespinBoard(Slot_BaseMainUILayer* screen)
    : Slot_RespinBoard(screen, {.rollTimeAdd = 18}) {
    AddCells<Vegas_RespinRoller>(Vegas::kCells, [](int cell) {
        // Rows count from the top: with three of them, rows 0, 1 and 2 lie at about 139, 0 and
        // -139.
        return Vec2(Vegas::PlaceOf(cell).x, (1 - cell % Vegas::kRows) * 416.0f / Vegas::kRows);
    });
    auto* big = make<Vegas_RespinRoller>(screen, true);
    // Its index is the grid cell it reads, which is not its number on the board. That number is
    // kBigRoller, so it has to be added right after the small cells.
    big->setIndex(Vegas::kBigCell);
    AddCell(big, {});
    UseBigCell(false);
}

// Either the small cells of this range or the big one are in use, never both.
void Vegas_RespinBoard::UseBigCell(bool big) {
    for (int cell = Vegas::kFirstBigCell; cell <= Vegas::kLastBigCell; ++cell) SetInUse(cell, !big);
    SetInUse(kBigRoller, big);
}

Vegas_RespinRoller& Vegas_RespinBoard::RollerOn(int cell) const {
    // A small cell that isn't visible is taken to be covered by the big one.
    return Roller(Roller(cell).isVisible() ? cell : kBigRoller);
}

void Vegas_RespinBoard::ShowGrid(std::span<const int> grid, const Vegas::Values& values) {
    // Includes the cells that aren't in use, so that they hold the same result if UseBigCell swaps
    // them in later.
    for (int cell = 0; cell < CellCount(); ++cell) {
        Roller(cell).setRespinResult(grid, values);
        Roller(cell).TurnToOrgin();
    }
    ShowSymbols();
}

void Vegas_RespinBoard::GiveResult(std::span<const int> grid, const Vegas::Values& values) {
    // All cells get their results before the board is told that the result is there.
    for (int cell = 0; cell < CellCount(); ++cell) Roller(cell).setRespinResult(grid, values);
    ResultIsThere();
}

void Vegas_RespinBoard::ShowSymbols() {
    for (int cell = 0; cell < CellCount(); ++cell) Roller(cell).CallBackSetvisiable(true);
}

int Vegas_RespinBoard::RollTimeOf(int cell, int) const {
    // Cells of one column get the same time, and columns end from left to right: column 2 rolls 2
    // * 18 = 36 longer than column 0. The big cell counts as being in the column of its index.
    return m_style.rollTime + m_style.rollTimeAdd * Roller(cell).Column();
}

}  // namespace SLOTCOMMON_NS
