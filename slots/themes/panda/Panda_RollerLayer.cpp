#include "slots/themes/panda/Panda_RollerLayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kMachineReels = Panda::kMachines * Panda::kColumns;

// Between two machines there is the pause of one more reel.
class MachineBoard : public Slot_RespinBoard {
public:
    explicit MachineBoard(Slot_BaseMainUILayer* screen)
        : Slot_RespinBoard(screen, {.rollTimeAdd = 18, .hidesHeldCells = false}) {}

protected:
    int RollTimeOf(int cell, int turn) const override {
        return Slot_RespinBoard::RollTimeOf(cell, turn + turn / Panda::kColumns);
    }
};

}  // namespace

Panda_RollerLayer::Panda_RollerLayer(Slot_BaseMainUILayer* screen)
    : m_pBaseReels(Node::create()), m_pMachines(make<MachineBoard>(screen)) {
    addChild(m_pBaseReels);
    addChild(m_pMachines);
    m_pMachines->setVisible(false);
    for (int machine = 0; machine < Panda::kMachines; ++machine) {
        for (int column = 0; column < Panda::kColumns; ++column) {
            auto* reel = make<Panda_Roller>(screen);
            reel->setIndex(Panda::ReelCode::Of(machine, column));
            reel->setScale(Panda::kMachineScale);
            m_pMachines->AddCell(reel, Panda::PlaceOnMachine(machine, column, 1));
        }
    }
}

Panda_Roller& Panda_RollerLayer::Roller(int machine, int column) const {
    return *m_pMachines->Cell<Panda_Roller>(machine * Panda::kColumns + column);
}

std::vector<Panda_Roller*> Panda_RollerLayer::AllRollers() const {
    std::vector<Panda_Roller*> reels;
    for (int reel = 0; reel < kMachineReels; ++reel) reels.push_back(m_pMachines->Cell<Panda_Roller>(reel));
    return reels;
}

void Panda_RollerLayer::SetGameState(int state) {
    m_iGameState = state;
    m_pBaseReels->setVisible(state == Panda::kBaseGame);
    m_pMachines->setVisible(state != Panda::kBaseGame);
    for (Panda_Roller* reel : AllRollers()) reel->SetMode(state);
}

void Panda_RollerLayer::SetResult() {
    std::ranges::for_each(AllRollers(), &Panda_Roller::setGameResult);
    m_pMachines->ResultIsThere();
}

void Panda_RollerLayer::ShowRollerRealIcon() {
    std::ranges::for_each(AllRollers(), &Panda_Roller::ShowRollerRealIcon);
}

void Panda_RollerLayer::ShowAllSymbols() {
    for (Panda_Roller* reel : AllRollers()) reel->setItemVisble(-1, true);
}

void Panda_RollerLayer::AddSpecialRoller(int machine, int column, int steps) {
    for (int reel = machine * Panda::kColumns + column; reel < kMachineReels; ++reel)
        m_pMachines->Cell<Panda_Roller>(reel)->addRollTime(steps);
}

// --- the coins of the bonus game

void Panda_RollerLayer::ReSetLayerFlag() {
    m_locks = {};
    m_pMachines->ReleaseAll();
}

void Panda_RollerLayer::SetLayerFlag(int machine, int cell) {
    m_locks[machine].set(cell);
    for (int column = 0; column < Panda::kColumns; ++column)
        m_pMachines->Hold(machine * Panda::kColumns + column, IsFull(machine));
}

void Panda_RollerLayer::ClearFullMachines() {
    for (int machine = 0; machine < Panda::kMachines; ++machine)
        for (int column = 0; IsFull(machine) && column < Panda::kColumns; ++column)
            Roller(machine, column).NoRunRoll();
}

int Panda_RollerLayer::FullMachines() const {
    return static_cast<int>(std::ranges::count_if(m_locks, [](const auto& locks) { return locks.all(); }));
}

bool Panda_RollerLayer::HasLastOpenCell(int machine, int column) const {
    if (GetLayerFlagNumber(machine) != Panda::kCells - 1) return false;
    for (int row = 0; row < Panda::kRows; ++row)
        if (!m_locks[machine][column * Panda::kRows + row]) return true;
    return false;
}

}  // namespace SLOTCOMMON_NS
