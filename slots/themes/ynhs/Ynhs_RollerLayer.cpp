#include "slots/themes/ynhs/Ynhs_RollerLayer.h"

#include <algorithm>
#include <numeric>

#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/ynhs/Ynhs_PosConf.h"

namespace SLOTCOMMON_NS {

using namespace Ynhs;

Ynhs_RollerLayer::Ynhs_RollerLayer(Slot_BaseMainUILayer* screen) : m_pMainUI(screen) {}

std::vector<int> Ynhs_RollerLayer::StartOrder() {
    std::vector<int> cells(kBoardCells);
    std::iota(cells.begin(), cells.end(), 0);
    std::ranges::stable_sort(cells, {}, [](int cell) { return cell / kBoardRows + cell % kBoardRows; });
    return cells;
}

void Ynhs_RollerLayer::onEnter() {
    PZGameLayer::onEnter();
    m_pBoard = make<Slot_RespinBoard>(
        m_pMainUI.get(),
        Slot_RespinStyle{.rollTimeAdd = 6, .stopOrder = StartOrder(), .hidesHeldCells = false});
    m_pBoard->setPosition(Ynhs_PosConf::g_ptRollerPos);
    m_pBoard->setVisible(false);
    addChild(m_pBoard.get());

    Node* background = CreateSlotStretched("ynhs_bonus_reel.png", {705, 790}, {});
    background->setPosition(0, 190);
    m_pBoard->addChild(background);
    m_pBoard->AddCells<Ynhs_BonusRoller>(kBoardCells, [](int cell) {
        return Ynhs_PosConf::CellPlace(cell / kBoardRows, cell % kBoardRows, 539, 97) - Vec2(0.7f, 0);
    });
}

void Ynhs_RollerLayer::SetUIState(UIState state, bool fade) {
    for (const auto& reel : m_pMainUI->m_pRoller) {
        reel->setVisible(HasReels(state));
        if (HasReels(state)) reel->setRollerBG(state == kFreeState);
    }
    m_pBoard->setVisible(state == kBonusState);
    for (int cell = 0; cell < kBoardCells && fade; ++cell) Cell(cell).FadeShow();
}

// The room's symbols are seen in the lower half only, and no scatter.
BoardGrid Ynhs_RollerLayer::SymbolsToShow() {
    const Ynhs_GameLogic& logic = YnhsLogic();
    BoardGrid symbols = logic.BoardSymbols();
    for (int cell = 0; cell < kBoardCells; ++cell) {
        if (logic.BoardCoins()[cell] != 0)
            symbols[cell] = kCoin;
        else if (cell % kBoardRows < kReelRows || symbols[cell] == kScatter)
            symbols[cell] = Random::between(kFirstPlainSymbol, kLastSymbol);
    }
    return symbols;
}

void Ynhs_RollerLayer::ShowBoard() {
    const BoardGrid& coins = YnhsLogic().BoardCoins();
    m_pBoard->Restore(
        SymbolsToShow(), [&](int cell) { return coins[cell] != 0; }, coins);
}

void Ynhs_RollerLayer::SetBoardResult() {
    m_pBoard->SetResult(SymbolsToShow(), YnhsLogic().BoardCoins());
    for (const int cell : YnhsLogic().CoinCells(0)) m_pBoard->Hold(cell);
}

}  // namespace SLOTCOMMON_NS
