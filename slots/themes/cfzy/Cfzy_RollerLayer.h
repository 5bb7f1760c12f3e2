// Cfzy's four boards.
#pragma once

#include "slots/framework/reels/Slot_RespinBoard.h"
#include "slots/themes/cfzy/Cfzy_Roller.h"

namespace SLOTCOMMON_NS {

// Holds all that spins, and shows one board at a time: that one is started, stopped and given results. Its
// five reels are the screen's m_pRoller.
class Cfzy_RollerLayer : public PZGameLayer {
public:
    explicit Cfzy_RollerLayer(Slot_BaseMainUILayer* screen);

    void onEnter() override;
    void SetRollerState(Cfzy::BoardState state);
    Cfzy::BoardState State() const { return m_state; }

    // --- a spin
    void StartRoller();
    void SetResult(const Cfzy::Board& result, std::span<const int> flags);
    void StopRoller();

    // --- the bonus game
    // Shows this at once, and holds its bonus symbols.
    void EnterBonusSymbolState(const Cfzy::Board& board);
    // The same for a game that is resumed, of which only the values are known.
    void SetBonusSymbolState(const Cfzy::Grid& values);
    // Writes what the cells in use have ended with into the board.
    void ReadFinalCells(Cfzy::Board& board) const;
    // The reels that are seen show this at once; the block shows the bonus symbol.
    void SetResultAfterSpecial(const Cfzy::Board& board);

    // The cells that have a symbol of their own: of the block only its middle.
    std::vector<int> ShownCells() const;
    bool IsBig(int cell) const { return Cfzy::HasBlock(m_state) && Cfzy::IsInBlock(cell); }
    Slot_BaseIcon* IconAt(int cell) const;
    // Also those that effects have hidden.
    void ShowAllSymbols();

    Slot_RespinBoard& RespinBoard() const { return *m_pCells; }

private:
    Cfzy_BonusRoller& Cell(int cell) const { return *m_pCells->Cell<Cfzy_BonusRoller>(cell); }
    void SetRespinResult(const Cfzy::Board& result);

    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    Cfzy::BoardState m_state = Cfzy::kBaseBoard;
    std::array<RefPtr<Cfzy_Roller>, Cfzy::kColumns> m_pReels;
    RefPtr<Cfzy_NineCellsRoller> m_pBlock;
    RefPtr<Slot_RespinBoard> m_pCells;
};

}  // namespace SLOTCOMMON_NS
