#include "slots/families/multipliers/Slot_MultiplierRoller.h"

#include <algorithm>

#include "slots/families/multipliers/Slot_MultiplierMainUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kStepsASecond = 60;

constexpr int kUsualFillers[MultiplierBoard::kColumns][12] = {
    {5, 5, 3, 4, 5, 6, 11, 10, 3, 4, 5, 6}, {8, 4, 3, 4, 5, 6, 11, 10, 3, 4, 5, 6},
    {8, 3, 3, 4, 5, 6, 11, 10, 3, 4, 5, 6}, {8, 6, 3, 4, 5, 6, 11, 10, 3, 4, 5, 6},
    {8, 7, 3, 4, 5, 6, 11, 10, 3, 4, 5, 6}, {8, 5, 3, 4, 5, 6, 11, 10, 3, 4, 5, 6}};
constexpr int kFillersOfLowBets[MultiplierBoard::kColumns][12] = {
    {6, 6, 7, 8, 9, 10, 11, 3, 4, 5, 6, 9},  {3, 6, 7, 8, 9, 10, 11, 3, 4, 5, 6, 9},
    {11, 6, 7, 8, 9, 10, 11, 3, 4, 5, 6, 9}, {11, 6, 7, 8, 9, 10, 11, 3, 4, 5, 6, 9},
    {6, 6, 7, 8, 9, 10, 11, 3, 4, 5, 6, 9},  {3, 6, 7, 8, 9, 10, 11, 3, 4, 5, 6, 9}};

}  // namespace

int Slot_MultiplierRoller::getItemRandId() {
    const bool isLowBet = ScreenState::Logic()->getTotalPlayMoney() < 10;
    return RandomOf(isLowBet ? kFillersOfLowBets[m_iIndex] : kUsualFillers[m_iIndex]);
}

void Slot_MultiplierRoller::RaiseScatter(Slot_BaseIcon* icon, int place) const {
    icon->setLocalZOrder(m_iResult[place] == MultiplierBoard::kScatter ? 50 - place : 0);
}

int Slot_MultiplierRoller::DropDelay() const {
    return Slot_BaseDropRoller::DropDelay() + kStepsASecond * std::max(m_iStopOffset, 0);
}

int Slot_MultiplierRoller::FallDelay() const {
    return m_iFallTurn < 0 ? Slot_BaseDropRoller::FallDelay() : kStepsASecond * m_iFallTurn;
}

void Slot_MultiplierRoller::stopRoll(bool) {
    const bool wasLanding = m_iRollState == kLanding;
    const int told = m_bLandsAtRest ? kRests : kHopsUp;
    ContinueGame();
    for (int place = 0; place < ResultCount(); ++place)
        if (!wasLanding || m_fall[place].phase < told) ReportLanding(place);
}

// A column in which nothing falls doesn't wait for its turn.
void Slot_MultiplierRoller::doDownIconAni(bool onlyTheRest) {
    if (onlyTheRest) m_iFallTurn = 0;
    Slot_BaseDropRoller::doDownIconAni(onlyTheRest);
    m_iFallTurn = -1;
    if (std::ranges::all_of(m_fall, [](const Falling& symbol) { return symbol.phase == kRests; }))
        m_iRollTime = 0;
}

void Slot_MultiplierRoller::OnResultMoved(int place, float dy) {
    if (m_iRollState == kFalling) Slot_BaseDropRoller::OnResultMoved(place, dy);
}

void Slot_MultiplierRoller::OnSymbolLanded(int place, bool first) {
    Slot_BaseDropRoller::OnSymbolLanded(place, first);
    if (m_iRollState == kLanding && !m_bLandsAtRest) ReportLanding(place);
}

void Slot_MultiplierRoller::OnSymbolAtRest(int place) {
    if (m_iRollState == kLanding && m_bLandsAtRest) ReportLanding(place);
    auto* screen = Screen<Slot_MultiplierMainUILayer>();
    if (screen && m_iRollState == kFalling) screen->CreateAniByIndex(CellOf(place));
}

void Slot_MultiplierRoller::PlayDropSound(int place) const {
    if (m_iRollState != kFalling || place != 0) return;
    Slot_BaseSound::PlayEffectSound(m_iResult[place] == MultiplierBoard::kScatter ? "dozirar_symbol_drop_2"
                                                                                  : "dozirar_symbol_drop_1");
}

void Slot_MultiplierRoller::ReportLanding(int place) {
    if (auto* screen = Screen<Slot_MultiplierMainUILayer>())
        screen->CallBackRollReBound(m_iIndex, ResultCount() - 1 - place);
}

}  // namespace SLOTCOMMON_NS
