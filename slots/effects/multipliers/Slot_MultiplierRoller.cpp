/*
 * Tells the screen which cells of a falling reel have landed: one by one as the symbols come down,
 * or all together when the reel is stopped early.
 */
#include "slots/effects/multipliers/Slot_MultiplierRoller.h"

#include <algorithm>

#include "slots/effects/multipliers/Slot_MultiplierMainUILayer.h"

namespace SLOTCOMMON_NS {

void Slot_MultiplierRoller::stopRoll(bool) {
    Slot_BaseDropRoller::ContinueGame();
    ReportLandings();
}

// A column in which nothing falls doesn't wait for its turn.
void Slot_MultiplierRoller::doDownIconAni(bool onlyTheRest) {
    Slot_BaseDropRoller::doDownIconAni(onlyTheRest);
    if (std::ranges::all_of(m_fall, [](const Falling& symbol) { return symbol.phase == kRests; }))
        m_iRollTime = 0;
}

void Slot_MultiplierRoller::OnSymbolLanded(int place, bool first) {
    Slot_BaseDropRoller::OnSymbolLanded(place, first);
    // Landings in any other state of the reel aren't reported.
    if (m_iRollState == kLanding) ReportLanding(place);
}

void Slot_MultiplierRoller::ReportLandings() {
    for (int place = 0; place < ResultCount(); ++place) ReportLanding(place);
}

void Slot_MultiplierRoller::ReportLanding(int place) {
    // The screen gets the place counted from the other end: of 5 symbols, place 0 is reported as
    // 4.
    if (auto* screen = Screen<Slot_MultiplierMainUILayer>())
        screen->CallBackRollReBound(m_iIndex, ResultCount() - 1 - place);
}

}  // namespace SLOTCOMMON_NS
