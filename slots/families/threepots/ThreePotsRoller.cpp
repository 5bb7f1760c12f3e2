#include "slots/families/threepots/ThreePotsRoller.h"

#include "slots/families/threepots/ThreePots.h"

namespace SLOTCOMMON_NS {

static Slot_RollerStyle WithPotGameMotion(Slot_RollerStyle style) {
    style.fillsEmptyCells = true;
    style.rollSpeed = 40;
    style.landSpeed = 60;
    style.overshoot = 40;
    style.bounceSpeed = 10;
    return style;
}

ThreePotsRoller::ThreePotsRoller(Slot_BaseMainUILayer* screen, const Slot_RollerStyle& size)
    : Slot_BaseRoller(screen, WithPotGameMotion(size)) {}

void ThreePotsRoller::setResult2(int column, std::span<const int> grid) {
    m_iResult = ColumnOf(column, grid);
    for (int place = 0; place < ResultCount(); ++place) ShowResultAt(place);
}

void ThreePotsRoller::ResetRollerIcon(int column, std::span<const int> grid) {
    constexpr int kFirstByBet = 4;
    std::ranges::transform(ColumnOf(column, grid), m_iResult, m_iResult.begin(),
                           [](int symbol, int old) { return symbol == kEmptyCell ? old : symbol; });
    TurnToOrgin();
    for (const auto& icon : std::span(m_pIcon).subspan(ResultCount()))
        icon->setIcon(Pots().SymbolAtBet(icon->getIconId(), kFirstByBet));
}

}  // namespace SLOTCOMMON_NS
