// Panda's reels: five for the base game, and four machines of five small ones for its features.
#pragma once

#include <bitset>

#include "slots/framework/reels/Slot_RespinBoard.h"
#include "slots/themes/panda/Panda_Roller.h"

namespace SLOTCOMMON_NS {

// Shows one of the two sets, and knows which cells of the bonus game hold a coin. The machines stop one after
// the other; a full one stands still. The layer's position is the middle of the reels.
class Panda_RollerLayer : public Node {
public:
    explicit Panda_RollerLayer(Slot_BaseMainUILayer* screen);

    // The screen puts the reels of the base game here.
    Node* BaseReels() const { return m_pBaseReels; }
    Slot_RespinBoard* Machines() const { return m_pMachines; }
    Panda_Roller& Roller(int machine, int column) const;

    // A Panda::Mode.
    void SetGameState(int state);
    int GameState() const { return m_iGameState; }
    // Hands the last result to the machines.
    void SetResult();
    void ShowRollerRealIcon();
    void ShowAllSymbols();
    // That reel and all that stop after it roll longer.
    void AddSpecialRoller(int machine, int column, int steps);

    // --- the coins of the bonus game
    void ReSetLayerFlag();
    void SetLayerFlag(int machine, int cell);
    int GetLayerFlagNumber(int machine) const { return static_cast<int>(m_locks[machine].count()); }
    bool IsFull(int machine) const { return m_locks[machine].all(); }
    int FullMachines() const;
    // What lies under their coins is seen once these are paid.
    void ClearFullMachines();
    // Whether that column has the machine's one cell without a coin.
    bool HasLastOpenCell(int machine, int column) const;

private:
    std::vector<Panda_Roller*> AllRollers() const;

    int m_iGameState = Panda::kBaseGame;
    RefPtr<Node> m_pBaseReels;
    RefPtr<Slot_RespinBoard> m_pMachines;
    std::array<std::bitset<Panda::kCells>, Panda::kMachines> m_locks;
};

}  // namespace SLOTCOMMON_NS
