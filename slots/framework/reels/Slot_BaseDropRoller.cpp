#include "slots/framework/reels/Slot_BaseDropRoller.h"

namespace SLOTCOMMON_NS {

Slot_BaseDropRoller::Slot_BaseDropRoller(Slot_BaseMainUILayer* screen, const Slot_RollerStyle& style,
                                         const Slot_DropStyle& drop)
    : Slot_BaseHeightenedRoller(screen, style), m_drop(drop) {
    m_style.icons = style.rows;  // none passes by
}

void Slot_BaseDropRoller::startRoll() {
    if (m_pIcon.empty()) return;
    DoStartSonRoller();
    StackSymbols();
    m_iDropDelay = 0;
    BeginFall(m_drop.out, m_drop.out.columnDelay * m_iIndex, kRolling);
    for (int place = 0; place < ResultCount(); ++place) {
        m_fall[place].goal = -m_style.clipBelow - LengthOf(*m_pIcon[place]) - m_drop.overhang;
        m_fall[place].phase = kFalls;
    }
    BeginSpin(kRolling);
}

void Slot_BaseDropRoller::stopRoll(bool now) {
    if (m_iRollState == kIdle) return;
    if (now) return ContinueGame();
    if (m_iRollState == kRolling || m_iRollState == kPlacing) DropResult();
}

void Slot_BaseDropRoller::addRollTime(int steps) {
    (m_iRollState == kLanding ? m_iRollTime : m_iDropDelay) += steps;
}

void Slot_BaseDropRoller::updateRoller() {
    switch (m_iRollState) {
        case kRolling:
            if (!Fall()) m_iRollState = kPlacing;
            return;
        case kPlacing:
            if (m_bHaveResult && EveryReel([](int state) { return state != kRolling; })) DropResult();
            return;
        case kLanding:
            if (Fall()) return;
            m_iRollState = kStopped;
            return OnRebound();
        default: return Slot_BaseHeightenedRoller::updateRoller();
    }
}

void Slot_BaseDropRoller::DropResult() {
    for (int place = 0; place < ResultCount(); ++place) ShowResultAt(place);
    StackAbove(0, m_drop.in);
    BeginFall(m_drop.in, DropDelay() + m_iDropDelay, kLanding);
}

}  // namespace SLOTCOMMON_NS
