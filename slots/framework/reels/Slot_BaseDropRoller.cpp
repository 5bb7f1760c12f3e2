#include "slots/framework/reels/Slot_BaseDropRoller.h"

namespace SLOTCOMMON_NS {

void Slot_BaseDropRoller::startRoll() {
    DoStartSonRoller();
    StackSymbols();
    m_iDropDelay = 0;
    BeginFall(m_drop.out, m_drop.out.columnDelay * m_iIndex, kRolling);
    for (int place = 0; place < ResultCount(); ++place) {
        m_fall[place].goal = -m_style.itemHeight * m_iIconLength[place];
        m_fall[place].phase = 0;
    }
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
    float foot = WindowHeight();
    for (int place = 0; place < ResultCount(); ++place) {
        ShowResultAt(place);
        ResultIcon(place)->setVisible(true);
        PutFoot(ResultIcon(place), foot);
        foot = HeadOf(*ResultIcon(place)) + m_drop.gap;
    }
    BeginFall(m_drop.in, m_drop.in.columnDelay * m_iIndex + m_iDropDelay, kLanding);
}

}  // namespace SLOTCOMMON_NS
