#include "slots/themes/panda/Panda_Roller.h"

#include "slots/themes/panda/Panda_GameLogic.h"

namespace SLOTCOMMON_NS {

constexpr int kShadowZ = 1, kAboveShadow = 2;

Panda_Roller::Panda_Roller(Slot_BaseMainUILayer* screen)
    : Slot_BaseRoller(
          screen, {.width = Panda::kCellWidth, .itemHeight = Panda::kCellHeight, .fillsEmptyCells = true}) {}

void Panda_Roller::onEnter() {
    Slot_BaseRoller::onEnter();
    m_pShadow = LayerColor::create({0, 0, 0, 150}, Panda::kCellWidth, WindowHeight());
    m_pWindow->addChild(m_pShadow.get(), kShadowZ);
    m_pShadow->setVisible(false);
}

// What an earlier feature has left on it goes.
void Panda_Roller::SetMode(int mode) {
    if (std::exchange(m_iMode, mode) == mode) return;
    m_pShadow->setVisible(mode == Panda::kBonusGame);
    setItemVisble(-1, true);
    NoRunRoll();
}

void Panda_Roller::NoRunRoll() {
    m_hasDoor = {};
    TurnToOrgin();
    for (const auto& icon : m_pIcon) ShowPassing(icon);
}

void Panda_Roller::SetAllIcon(int symbol) {
    for (const auto& icon : m_pIcon) icon->setIcon(symbol);
}

void Panda_Roller::setGameResult() {
    const auto [machine, column] = Panda::ReelCode(m_iIndex);
    Panda_GameLogic& logic = *Panda_GameLogic::shareGameLogic();
    std::array<int, Panda::kCells> symbols;
    for (int cell = 0; cell < Panda::kCells; ++cell) symbols[cell] = logic.getFreeItemId(machine, cell);
    if (m_iMode == Panda::kBonusGame) {
        std::ranges::replace(symbols, +Panda::kScatter, +Panda::kNoSymbol);
        std::ranges::replace(symbols, +Panda::kCoin, +Panda::kLandedCoin);
    }
    setResult(column, symbols);
    for (int place = 0; place < Panda::kRows; ++place) {
        const int cell = (column + 1) * Panda::kRows - 1 - place;
        m_hasDoor[place] = m_iMode == Panda::kFreeGame && logic.IsBehindDoor(machine, cell);
        m_llValue[place] = symbols[cell] == Panda::kCoin ? logic.CoinValue(machine, cell) : 0;
    }
}

void Panda_Roller::ShowRollerRealIcon() {
    for (int place = 0; place < Panda::kRows; ++place)
        if (std::exchange(m_hasDoor[place], false) && ResultIcon(place))
            ResultIcon(place)->setIcon(m_iResult[place]);
}

int Panda_Roller::getItemRandId() {
    static constexpr int kOfBonusGame[] = {0, 5, 7, 8, 9, 10, 5, 7, 8, 9, 10};
    static constexpr int kOfFirstTwo[] = {3, 4, 5, 6, 7, 8, 9, 10, 11, 12};
    static constexpr int kOfOthers[] = {0, 2, 2, 6, 7, 8, 9, 10, 11, 12};
    if (m_iMode == Panda::kBonusGame) return RandomOf(kOfBonusGame);
    return RandomOf(Panda::ReelCode(m_iIndex).column < 2 ? kOfFirstTwo : kOfOthers);
}

void Panda_Roller::ShowPassing(Slot_BaseIcon* icon) {
    icon->setIcon(getItemRandId());
    icon->setLocalZOrder(icon->getIconId() == Panda::kCoin ? kAboveShadow : 0);
    static_cast<Panda_Icon*>(icon)->ShowValue(0);
}

void Panda_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    Slot_BaseRoller::ShowResult(icon, place);
    if (m_hasDoor[place]) icon->setIcon(Panda::kDoor);
    icon->setLocalZOrder(icon->getIconId() == Panda::kLandedCoin ? kAboveShadow : 0);
    static_cast<Panda_Icon*>(icon)->ShowValue(m_hasDoor[place] ? 0 : m_llValue[place]);
}

}  // namespace SLOTCOMMON_NS
