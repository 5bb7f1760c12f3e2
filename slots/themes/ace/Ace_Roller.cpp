#include "slots/themes/ace/Ace_Roller.h"

#include "slots/themes/ace/Ace_Icon.h"
#include "slots/themes/ace/Ace_MainUILayer.h"

namespace SLOTCOMMON_NS {

static Slot_RollerStyle AceReel(float clipBelow) {
    return {.rows = Ace::kRows,
            .width = Ace::kCellWidth,
            .itemHeight = Ace::kCellHeight,
            .clipBelow = clipBelow,
            .clipAbove = 2 * Ace::kCellHeight - clipBelow,
            .fall = {.columnDelay = 0, .speed = 60, .speedLess = 3, .above = 115}};
}

static constexpr Slot_DropStyle kAceDrop = {
    .out =
        {.columnDelay = 0, .symbolDelay = 2, .speed = 0, .speedLess = 0, .speedGain = 6.4f, .maxSpeed = 32},
    .in = {.columnDelay = 11, .speed = 40, .speedLess = 0, .above = 90, .gap = Ace::kCellHeight}};

Ace_Roller::Ace_Roller(Slot_BaseMainUILayer* screen, const Ace_Style& style)
    : Slot_BaseDropRoller(screen, AceReel(style.clipBelow), kAceDrop), m_ace(style) {}

Slot_BaseIcon* Ace_Roller::NewIcon() { return make<Ace_Icon>(this, m_ace); }

// --- its cards

void Ace_Roller::firstShowRoll() {
    for (int place = 0; place < Ace::kRows; ++place)
        ResultIcon(place)->setIcon(kFirstCards[m_iIndex * Ace::kRows + place]);
}

void Ace_Roller::setRollerIcon() {
    StackSymbols();
    setItemVisble(-1, true);
}

bool Ace_Roller::Shows(int place, int symbol) const {
    const Slot_BaseIcon* card = ResultIcon(place);
    return card && card->getIconId() == symbol;
}

void Ace_Roller::setItemRemoveBouns(int place) {
    if (Shows(place, Ace::kSmallJoker)) ResultIcon(place)->setVisible(false);
}

// --- the spin

void Ace_Roller::DoStartSonRoller() {
    m_iTriggerCell = kNoTrigger;
    m_bFallDownSent = false;
}

void Ace_Roller::stopRoll(bool now) {
    Slot_BaseDropRoller::stopRoll(now);
    for (int row = 0; now && row < Ace::kRows; ++row)
        Screen<Ace_MainUILayer>()->CallBackRollReBound(m_iIndex, row);
}

bool Ace_Roller::IsBehindTrigger() const {
    return m_iTriggerCell != kNoTrigger && m_iTriggerCell / Ace::kRows < m_iIndex;
}

// It waits for the cards above the trigger, and for the columns in between.
int Ace_Roller::DropDelay() const {
    constexpr int kForACard = 55, kForAColumn = 260;
    if (!IsBehindTrigger()) return Slot_BaseDropRoller::DropDelay();
    const int between = m_iIndex - m_iTriggerCell / Ace::kRows - 1;
    return m_iTriggerCell % Ace::kRows * kForACard + between * kForAColumn;
}

int Ace_Roller::SymbolDelay(const Slot_FallStyle& style, int place) const {
    constexpr int kSuspense = 50;
    if (&style != &m_drop.in || m_iTriggerCell == kNoTrigger)
        return Slot_BaseDropRoller::SymbolDelay(style, place);
    if (IsBehindTrigger()) return kSuspense * (place + 1);
    const bool isItsColumn = m_iTriggerCell / Ace::kRows == m_iIndex;
    return isItsColumn ? kSuspense * std::max(m_iTriggerCell - CellOf(place), 0) : 0;
}

void Ace_Roller::updateRoller() {
    const bool dealsNow = m_iRollState == kLanding && m_iRollTime <= 1 && m_fall.front().wait == 0;
    if (dealsNow && !std::exchange(m_bFallDownSent, true))
        Screen<Ace_MainUILayer>()->CallBackRollFallDown(m_iIndex);
    Slot_BaseDropRoller::updateRoller();
}

void Ace_Roller::OnSymbolLanded(int place, bool) {
    const int row = Ace::kRows - 1 - place;
    if (m_iRollState == kLanding) return Screen<Ace_MainUILayer>()->CallBackRollReBound(m_iIndex, row);
    m_pIcon[place]->setLocalZOrder(0);
    Screen<Ace_MainUILayer>()->CallBackRollOutBound(m_iIndex, row);
}

// --- the cascade

void Ace_Roller::doDownIconAni(bool) {
    constexpr int kInFront = 100;
    for (int place = 0; place < ResultCount(); ++place) {
        Slot_BaseIcon* card = m_pIcon[place];
        if (card->getEliminateFlag() == 0) continue;
        ShowResultAt(place);
        PutFoot(card, WindowHeight() + m_style.fall.above);
        card->setLocalZOrder(kInFront);
    }
    BeginFall(m_style.fall, FallDelay(), kFalling);
}

void Ace_Roller::doDownNearWinIconAni() {
    int staying = 0;
    for (int place = 0; place < ResultCount(); ++place) {
        const bool stays = m_pIcon[place]->getEliminateFlag() == 0 || CheckIconScatter(place);
        m_pIcon[place]->setEliminateFlag(stays ? 0 : 1);
        staying += stays;
    }
    Slot_BaseDropRoller::doDownIconAni(true);
    for (int place = 0; place < ResultCount(); ++place) m_pIcon[place]->setVisible(place < staying);
}

}  // namespace SLOTCOMMON_NS
