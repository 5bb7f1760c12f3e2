#include "slots/themes/thor/Thor_Roller.h"

#include <algorithm>

#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/thor/Thor_Icon.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kIconsOfReel = 9;
constexpr float kColumnWidth = 140, kTopReelLength = 588, kTopReelHeight = 105;
constexpr float kHopShare = 0.1f, kHopSteps = 5;

constexpr Slot_RollerStyle ThorReel(int rows, float width, float itemHeight) {
    Slot_RollerStyle style = Slot_BaseHeightenedRoller::UsualStyle(rows, width, itemHeight);
    style.icons = kIconsOfReel;
    style.iconShift = {-width / 2, -itemHeight / 2};
    style.rollTimeAdd = 10;
    style.hop = 10;
    style.fall.speed = 56;
    return style;
}

}  // namespace

Thor_Roller::Thor_Roller(Slot_BaseMainUILayer* screen)
    : Slot_BaseHeightenedRoller(
          screen, ThorReel(Thor::kMostSymbols, kColumnWidth, Thor::kReelHeight / Thor::kMostSymbols)) {}

void Thor_Roller::setIndex(int index) {
    Slot_BaseHeightenedRoller::setIndex(index);
    if (index == 0) {
        m_style = ThorReel(Thor::kTopCells, kTopReelHeight, Thor::kColumnDistance);
        m_style.horizontal = true;
        std::swap(m_style.iconShift.x, m_style.iconShift.y);
    }
    setIconLength(std::vector<int>(GetRollerHigh(), 1));
}

void Thor_Roller::onEnter() {
    std::vector<int> symbols = {20, 8, 21, 11, 5, 6, 7, 8, 9};
    if (m_iIndex != 1) std::ranges::generate(symbols, [this] { return getItemRandId(); });
    BeginWith(std::move(symbols));
    Slot_BaseHeightenedRoller::onEnter();
    // Its cells have gaps between them, but none follows the last one.
    if (IsOnTop()) m_pWindow->setPositionX(-kTopReelLength / 2);
    InitRectRoot(kAtRest);
}

// --- its symbols

int Thor_Roller::GetRollerHigh() const {
    if (IsOnTop()) return Thor::kTopCells;
    const bool isOuter = m_iIndex == 1 || m_iIndex == Thor::kColumns;
    return Random::between(Thor::kLeastSymbols, Thor::kMostSymbols - !isOuter);
}

Slot_BaseIcon* Thor_Roller::NewIcon() { return make<Thor_Icon>(this, IsOnTop(), ResultCount()); }

int Thor_Roller::getItemRandId() { return Random::between(kWildSymbol + !IsOnTop(), Thor::kLastPaying); }

void Thor_Roller::ShowPassing(Slot_BaseIcon* icon) {
    static_cast<Thor_Icon*>(icon)->SetRows(GetRollerHigh());
    icon->setLocalZOrder(--m_iZOrder);
    Slot_BaseHeightenedRoller::ShowPassing(icon);
}

void Thor_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    static_cast<Thor_Icon*>(icon)->SetRows(IsOnTop() ? Thor::kTopCells : ResultCount());
    icon->setLocalZOrder(--m_iZOrder);
    Slot_BaseHeightenedRoller::ShowResult(icon, place);
}

float Thor_Roller::LengthOf(const Slot_BaseIcon& icon) const {
    return IsOnTop() ? Slot_BaseHeightenedRoller::LengthOf(icon)
                     : static_cast<const Thor_Icon&>(icon).Height();
}

float Thor_Roller::CellLength() const {
    return IsOnTop() ? Thor::kColumnDistance : Thor::CellHeight(ResultCount());
}

void Thor_Roller::SetColumn(std::span<const TallSymbol> symbols,
                            const std::optional<std::vector<int>>& survivors) {
    std::vector<TallSymbol> shown(symbols.begin(), symbols.end());
    const bool isRebuilt = survivors && std::ranges::count(shown, kWildSymbol, &TallSymbol::code) > 0;
    for (size_t place = 0; place < shown.size(); ++place) {
        int& code = shown[place].code;
        if (isRebuilt && place < survivors->size())
            code = (*survivors)[place];
        else if (isRebuilt || code == kWildSymbol)
            code = getItemRandId();
    }
    SetSymbols(shown);
}

void Thor_Roller::SetTopReel(std::span<const TallSymbol> symbols) {
    std::vector<TallSymbol> shown(symbols.begin(), symbols.end());
    if (!shown.empty()) shown.front().height += shown.front().foot;  // what is outside takes no room
    SetSymbols(shown);
}

void Thor_Roller::ChangeAllIconToWild() {
    if (m_iRollState != kIdle) return;
    m_pIcon.front()->setIcon(kWildSymbol);
    m_pIcon.front()->setVisible(true);
    StackSymbols();
    HideSpares();
}

// --- its window

bool Thor_Roller::IsBeyondTheEnd(const Slot_BaseIcon& icon) const {
    return FootOf(icon) > WindowHeight() - 1;
}

void Thor_Roller::HideSpares() {
    for (const auto& icon : m_pIcon)
        if (IsBeyondTheEnd(*icon)) icon->setVisible(false);
}

void Thor_Roller::InitRectRoot(Window window) {
    m_window = window;
    const Size top{kTopReelLength, window == kAtRest ? 140 : kTopReelHeight};
    const Size column{kColumnWidth, window == kMoving ? Thor::kReelHeight : 456};
    const Size& size = IsOnTop() ? top : column;
    m_pWindow->setClippingRegion({0, 0, size.width, size.height});
    window == kMoving ? setItemVisble(-1, true) : HideSpares();
}

void Thor_Roller::setItemVisble(int id, bool show) {
    Slot_BaseHeightenedRoller::setItemVisble(id, show);
    if (m_window != kMoving) HideSpares();
}

// --- the spin

void Thor_Roller::DoStartSonRoller() {
    m_style.bounceSpeed = CellLength() * kHopShare / kHopSteps;
    for (const auto& icon : m_pIcon)
        if (IsBeyondTheEnd(*icon)) icon->setMhIcon(icon->getIconId());
}

void Thor_Roller::stopRoll(bool) {
    if (m_iRollState == kLifting || m_iRollState == kRolling)
        m_iRollTime = std::min(m_iRollTime, 10 + 5 * m_iIndex);
}

// The main screen hears of it only at rest.
void Thor_Roller::OnRebound() { Slot_BaseSound::PlayEffectSound("thor_reel_down"); }

void Thor_Roller::SortRoller() {
    InitRectRoot(kAtRest);
    if (m_pMainUILayer) m_pMainUILayer->CallBackRollReBound(m_iIndex);
}

// --- the fall

void Thor_Roller::doDownIconAni(bool onlyTheRest) {
    m_style.fall.above = IsOnTop() ? 0 : CellLength();
    m_style.fall.hop = CellLength() * kHopShare;
    m_style.fall.hopSpeed = m_style.fall.hop / kHopSteps;
    Slot_BaseHeightenedRoller::doDownIconAni(onlyTheRest);
    InitRectRoot(IsBeyondTheEnd(*m_pIcon[ResultCount() - 1]) ? kMoving : kWhileWinning);
}

void Thor_Roller::OnSymbolLanded(int, bool first) {
    if (first) Slot_BaseSound::PlayEffectSound("Thor_reel_down");
}

void Thor_Roller::updateRoller() {
    if (m_iRollState == kFallen) InitRectRoot(kAtRest);
    Slot_BaseHeightenedRoller::updateRoller();
}

}  // namespace SLOTCOMMON_NS
