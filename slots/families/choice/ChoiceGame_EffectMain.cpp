/*
 * Plays what lies above the reels: winning symbols, their frames, a reel's light and the glow of a
 * big win. ShowWin turns winning cells into pairs of reel and symbol, and both item effects look
 * up the matching cells in the last result's grid.
 */
#include "slots/families/choice/ChoiceGame_EffectMain.h"

#include "slots/effects/SoleSkeleton.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// The five columns lie evenly about 0: a column width of 180 would put them at -360, -180, 0, 180
// and 360.
ChoiceGame_EffectMain::ChoiceGame_EffectMain(Slot_BaseMainUILayer* screen, const ChoiceGameStyle& game)
    : Slot_BaseEffectMain(screen, {.first = {-2 * game.effectColumnWidth, ChoiceGame::kCellHeight},
                                   .step = {game.effectColumnWidth, -ChoiceGame::kCellHeight},
                                   .symbols = game.symbols,
                                   .winFrame = {ChoiceGame::kFrameSkeleton, {.loop = 1}, {}, 20}}),
      m_game(game) {}

int ChoiceGame_EffectMain::FallenSymbol(int cell) {
    const std::span<const int32_t> grid = Logic()->GetLastResult().grid;
    return cell >= 0 && cell < std::ssize(grid) ? grid[cell] : kEmptyCell;
}

std::vector<int> ChoiceGame_EffectMain::CellsShowing(int column, int symbol) {
    std::vector<int> cells;
    for (int row = 0; row < Rule().getRowCount(); ++row) {
        const int cell = Rule().getPos(column, row);
        if (!Rule().judgeGridDisabled(cell) && FallenSymbol(cell) == symbol) cells.push_back(cell);
    }
    return cells;
}

void ChoiceGame_EffectMain::ShowWin(const SlotCells& cells) {
    for (int cell = 0; cell < kSlotCells; ++cell) {
        if (cells[cell] < 1) continue;
        // A winning cell brings in each enabled cell of its reel with the same symbol, not just
        // itself.
        playItemShowEffect(ColumnOf(cell), FallenSymbol(cell));
        playItemLightEffect(ColumnOf(cell), FallenSymbol(cell));
    }
}

void ChoiceGame_EffectMain::playItemShowEffect(int column, int symbol) {
    for (const int cell : CellsShowing(column, symbol)) {
        // Two equal winning symbols in a reel lead here twice; cells that already have their
        // skeleton are left to play on.
        if (Cells().At(cell)) continue;
        ExSkeletonAnimation* skeleton = Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kWin);
        // The wild's win isn't among the theme's symbols, since it depends on the chosen free
        // games, so it's set here.
        if (skeleton && symbol == kWildSymbol) PlayMotion(skeleton, m_game.wildWin());
    }
}

void ChoiceGame_EffectMain::playItemLightEffect(int column, int symbol) {
    for (const int cell : CellsShowing(column, symbol)) Cells().ShowWinFrame(cell);
}

void ChoiceGame_EffectMain::playColLightEffect(int column) {
    // It's found again by this name when removeColLightEffect puts the light out.
    SoleSkeleton(&Cells(), kColumnLight, ChoiceGame::kFrameSkeleton, {.loop = 0}, 100)
        ->setPosition(GetPos(column, 1));
}

void ChoiceGame_EffectMain::playBigWinEffect(float seconds) {
    Node* glow = AddSkeleton(&Cells(), "eff_spine_slot_vozo_bdj", {.loop = 0}, {}, 50);
    glow->setName("big_win_glow");
    RemoveAfter(glow, seconds);
}

}  // namespace SLOTCOMMON_NS
