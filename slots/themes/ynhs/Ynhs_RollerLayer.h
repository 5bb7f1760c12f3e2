// All that spins in Ynhs.
#pragma once

#include "slots/framework/reels/Slot_RespinBoard.h"
#include "slots/themes/ynhs/Ynhs_Roller.h"

namespace SLOTCOMMON_NS {

// Shows the reels, which the screen adds to it, or the board of the bonus game.
class Ynhs_RollerLayer : public PZGameLayer {
public:
    explicit Ynhs_RollerLayer(Slot_BaseMainUILayer* screen);

    // The cells land in a sweep from the upper left corner.
    static std::vector<int> StartOrder();

    void onEnter() override;
    void SetUIState(Ynhs::UIState state, bool fade);

    // The logic's board: at once, or for the cells to land on. Its coins are held from then on.
    void ShowBoard();
    void SetBoardResult();

    Slot_RespinBoard& Board() const { return *m_pBoard; }
    Ynhs_BonusRoller& Cell(int cell) const { return *m_pBoard->Cell<Ynhs_BonusRoller>(cell); }

private:
    static Ynhs::BoardGrid SymbolsToShow();

    const WeakRef<Slot_BaseMainUILayer> m_pMainUI;
    RefPtr<Slot_RespinBoard> m_pBoard;
};

}  // namespace SLOTCOMMON_NS
