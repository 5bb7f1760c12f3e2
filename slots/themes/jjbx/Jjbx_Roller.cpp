#include "slots/themes/jjbx/Jjbx_Roller.h"

#include "slots/themes/jjbx/Jjbx_GameLogic.h"

namespace SLOTCOMMON_NS {

Jjbx_Roller::Jjbx_Roller(Slot_BaseMainUILayer* screen)
    : Slot_BaseRoller(
          screen,
          {.width = 230, .itemHeight = Jjbx::kCellHeight, .fillsEmptyCells = true, .bounceSpeed = 10}),
      m_iSpinFlag(Jjbx::kRows) {}

bool Jjbx_Roller::IsStepUp() const { return m_bFreeGameBG && m_iFreeGameType == Jjbx::kStepUp; }

int Jjbx_Roller::getItemRandId() {
    static constexpr int kStepUpStrip[] = {4, 5, 6, 7}, kFreeStrip[] = {8, 4, 5, 6, 7};
    if (IsStepUp()) return RandomOf(kStepUpStrip);
    if (m_bFreeGameBG) return Jjbx_GameLogic::SymbolOfTier(RandomOf(kFreeStrip));
    const int strip[] = {0, 8, 4, 5, 6, 7, 13, 14, 15, 5, 6, 7, 13, 14, m_iIndex >= 2 ? Jjbx::kScatter : 15};
    return Jjbx_GameLogic::SymbolOfTier(RandomOf(strip));
}

void Jjbx_Roller::ShowPassing(Slot_BaseIcon* icon) {
    Slot_BaseRoller::ShowPassing(icon);
    Own(icon).setNumber(0, 0);
    Own(icon).ShowAddSpin(false);
}

void Jjbx_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    Slot_BaseRoller::ShowResult(icon, place);
    const int symbol = m_iResult[place];
    const bool addsSpin = m_iSpinFlag[place] > 0;
    Own(icon).setNumber(m_iResultBouns[place],
                        symbol == Jjbx::kGreatCollector || symbol == Jjbx::kSmallCollector);
    Own(icon).ShowAddSpin(addsSpin);
    if (addsSpin && symbol != Jjbx::kSmallCollector) icon->setIcon(Jjbx_Icon::kAddSpinGround);
}

void Jjbx_Roller::SetAddSpinNoVisble(bool show, int row) {
    for (const auto& icon : m_pIcon)
        if (!show || row == -1 || icon.get() == RowIcon(row)) Own(icon).ShowAddSpin(show);
}

void Jjbx_Roller::setRollerBGNew(bool isFree, int freeGameType) {
    m_bFreeGameBG = isFree;
    m_iFreeGameType = freeGameType;
    for (const auto& icon : m_pIcon) Own(icon).setBBGFlag(freeGameType == Jjbx::kStepUp);
}

void Jjbx_Roller::SetRollerShadow(bool on) {
    Slot_BaseIcon& top = *m_pIcon.back();
    if (on) top.setColor(Color3B::BLACK);
    top.setOpacity(on ? 150 : 255);
    top.setVisible(on);
}

void Jjbx_Roller::ResetRollerIcon(int column, std::span<const int> grid) {
    const std::vector<int> symbols = ColumnOf(column, grid);
    for (int place = 0; place < ResultCount(); ++place) {
        if (symbols[place] != kEmptyCell)
            m_iResult[place] = symbols[place];
        else if (m_iResult[place] == Jjbx::kScatter)
            m_iResult[place] = Jjbx::kLastSymbol;
    }
    setSpinFlag(column, {});
    TurnToOrgin();
    for (size_t above = ResultCount(); above < m_pIcon.size(); ++above)
        m_pIcon[above]->setIcon(Jjbx_GameLogic::SymbolOfTier(m_pIcon[above]->getIconId()));
}

void Jjbx_Roller::ShowBuBuGaoRollerIcon() {
    constexpr int kFirstStandIn = 9, kLastStandIn = 12, kToBetter = -5;
    if (!IsStepUp()) return;
    for (const auto& icon : m_pIcon)
        if (const int id = icon->getIconId(); id >= kFirstStandIn && id <= kLastStandIn)
            icon->setIcon(id + kToBetter);
}

void Jjbx_Roller::ChangeBuBuGaoFu() {
    if (!IsStepUp()) return;
    for (const auto& icon : m_pIcon)
        if (icon->getIconId() <= Jjbx::kSmallCollector) ShowPassing(icon);
}

}  // namespace SLOTCOMMON_NS
