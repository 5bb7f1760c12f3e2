// Vodo's wheel, half of which shows above the reels.
#pragma once

#include <array>

#include "framework/PZGameLayer.h"
#include "slots/themes/vodo/Slot_TurnItem.h"
#include "slots/themes/vodo/Vodo_GameLogic.h"

namespace SLOTCOMMON_NS {

class Vodo_MainUILayer;

// Shows what the server has decided, and pays nothing. Its position is its hub.
class Vodo_RandomTable : public PZGameLayer {
public:
    explicit Vodo_RandomTable(Vodo_MainUILayer* screen);
    void onEnter() override;

    // Gives each entry of the server's wheel a cell of its kind, and works out its value.
    void initTurnTableItemData(int64_t totalBet);
    // Draws these values, and flashes if they or the level have changed.
    void showTurnTableItem();
    // Brings the cell of that entry to the top, and ends with the screen's CallBackExitTurn.
    void enterTurn(int iBonuseIdx);
    bool IsTurning() const { return m_bTurning; }
    // Where it stands or is going; null if that is no cell.
    const Slot_TurnItem* TopCell() const;

private:
    void AddCells();
    void AddWinFrames();
    void stopTurn();
    void ShowPrize(int kind);
    void updateMaskEffect(int level);
    void playChangedEffect();
    void playWinEffect();
    void playWheelRoll(float);

    const WeakRef<Vodo_MainUILayer> m_pMainUILayer;
    std::array<Slot_TurnItem, Vodo::kWheelEntries> m_cells;
    WeakRef<Node> m_pTable;  // what turns
    WeakRef<Node> m_pGlow, m_pGlowAni;
    WeakRef<Node> m_pWinFrames, m_pMultiplierFrame, m_pCoinFrame;
    int m_iTableIndex = 0, m_iLastIndex = 1;  // positions of cells
    int m_iShownLevel = 0;
    bool m_bTurning = false;
};

}  // namespace SLOTCOMMON_NS
