#include "slots/themes/mmkf/Mmkf_Roller.h"

#include "slots/themes/mmkf/MmkfFades.h"
#include "slots/themes/mmkf/Mmkf_GameLogic.h"

namespace SLOTCOMMON_NS {

Mmkf_Roller::Mmkf_Roller(Slot_BaseMainUILayer* screen)
    : Slot_BaseRoller(screen, {.width = 220,
                               .itemHeight = Mmkf::kCellHeight,
                               .iconShift = {-8, -1},
                               .clipAbove = -1,
                               .bounceSpeed = 11}),
      m_bResumes(Local().m_baseInfo.iFreeLeft > 0) {
    setCascadeOpacityEnabled(true);
}

void Mmkf_Roller::onEnter() {
    BeginWith({GetItemRandIdByPos(0), GetItemRandIdByPos(1), GetItemRandIdByPos(2)});
    Slot_BaseRoller::onEnter();
    m_pWindow->setCascadeOpacityEnabled(true);
    for (size_t place = Mmkf::kRows; place < m_pIcon.size(); ++place) m_pIcon[place]->setVisible(false);
}

int Mmkf_Roller::GetItemRandIdByPos(int place) {
    const std::vector<int> left = ColumnOf(m_iIndex, Mmkf_GameLogic::m_baseInfo.iIcons);
    return m_bResumes && left[place] >= 0 ? left[place] : getItemRandId();
}

int Mmkf_Roller::GetIconIdByPos(int row) {
    return RowIcon(row) ? RowIcon(row)->getIconId() : getItemRandId();
}

int Mmkf_Roller::getItemRandId() {
    static constexpr int kOuter[] = {3, 6, 7, 8, 9, 10, 11, 12, 3, 4, 5, 2, 6, 7, 8, 9, 10, 11, 12};
    static constexpr int kInner[] = {1, 6, 7, 8, 9, 10, 11, 12, 3, 4, 5, 2, 6, 7, 8, 9, 10, 11, 12};
    static constexpr int kMiddle[] = {3, 1, 7, 8, 9, 10, 11, 12, 3, 4, 5, 2, 6, 7, 8, 9, 10, 11, 12};
    static constexpr int kWithoutWild[] = {5, 6, 7, 8, 9, 10, 11, 12, 3, 4, 5, 2, 6, 7, 8, 9, 10, 11, 12};
    if (m_iIndex == 0 || m_iIndex == Mmkf::kColumns - 1) return RandomOf(kOuter);
    if (m_bResumes) return RandomOf(kWithoutWild);
    return RandomOf(m_iIndex == Mmkf::kColumns / 2 ? kMiddle : kInner);
}

// --- the spin

void Mmkf_Roller::DoStartSonRoller() {
    for (const auto& icon : m_pIcon) icon->setMhIcon(icon->getIconId());
    setItemVisble(-1, true);
}

void Mmkf_Roller::ShowPassing(Slot_BaseIcon* icon) {
    icon->setLocalZOrder(0);
    Slot_BaseRoller::ShowPassing(icon);
}

// Lower symbols overlap those above them.
void Mmkf_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    icon->setLocalZOrder(Mmkf::kRows - place);
    Slot_BaseRoller::ShowResult(icon, place);
}

void Mmkf_Roller::SortRoller() {
    for (const auto& icon : m_pIcon) icon->setIcon(icon->getIconId());
}

// --- under the effects

void Mmkf_Roller::setRuleItemVisble(int row, int symbol, bool visible, float mode) {
    if (!visible) {
        if (RowIcon(row) && RowIcon(row)->getIconId() == symbol) RowIcon(row)->setVisible(false);
        return;
    }
    for (const auto& icon : m_pIcon)
        if (mode == kAll || (mode == kOnlyPlain && icon->getIconId() > kWildSymbol)) icon->setVisible(true);
}

void Mmkf_Roller::IsHideAniIcon(bool hide) {
    for (const auto& icon : m_pIcon) Mmkf::HideOrShow(icon.get(), hide);
}

}  // namespace SLOTCOMMON_NS
