#include "slots/framework/reels/Slot_BaseHeightenedRoller.h"

#include <algorithm>

#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

void Slot_BaseHeightenedRoller::initIconNum(int rows, int icons) {
    m_style.rows = rows;
    m_style.icons = std::max(icons, rows + 1);
    setIconLength(std::vector<int>(rows, 1));
}

void Slot_BaseHeightenedRoller::setIconLength(std::span<const int> lengths) {
    m_iIconLength.clear();
    for (int cells : lengths) {
        if (cells > 0 && m_iIconLength.size() + 1 < static_cast<size_t>(m_style.icons))
            m_iIconLength.push_back(cells);
    }
    m_iResult.resize(m_iIconLength.size());
    m_iResultFlag.resize(m_iIconLength.size());
}

void Slot_BaseHeightenedRoller::stopRoll(bool) {
    if (m_iRollState == kLifting) m_iRollState = kRolling;
    if (m_bHaveResult) m_iRollTime = std::min(m_iRollTime, 3 * m_iIndex);
}

bool Slot_BaseHeightenedRoller::CheckFrontRollerStopping() const {
    return m_iRollState == kIdle || m_iRollState == kStopped || m_iRollState == kSinking;
}

void Slot_BaseHeightenedRoller::setEliminateItem(int id, int place) {
    Slot_BaseIcon* icon = ResultIcon(place);
    if (!icon || icon->getIconId() != id) return;
    icon->setVisible(false);
    const int kind = icon->getIconKind();
    icon->setEliminateFlag(kind == 1 ? 2 : kind == 2 && id != 1 ? 3 : 1);
}

void Slot_BaseHeightenedRoller::doDownIconAni(bool onlyTheRest) {
    if (m_pIcon.empty()) return;
    // What stays keeps its place and its order; all others come in from above.
    const auto above =
        std::ranges::find_if(m_pIcon, [this](const auto& icon) { return FootOf(*icon) >= WindowHeight(); });
    const auto gone = std::stable_partition(m_pIcon.begin(), above,
                                            [](const auto& icon) { return icon->getEliminateFlag() != 1; });
    const int staying = static_cast<int>(gone - m_pIcon.begin());
    for (int place = 0; place < ResultCount(); ++place) ShowResultAt(place);
    float foot = WindowHeight();
    for (size_t i = 0; i < m_pIcon.size(); ++i) {
        m_pIcon[i]->setEliminateFlag(0);
        if (static_cast<int>(i) < staying) continue;
        m_pIcon[i]->setVisible(true);
        PutFoot(m_pIcon[i], foot);
        foot = HeadOf(*m_pIcon[i]);
    }

    BeginFall(m_style.fall, FallDelay(), kFalling);
    for (int place = 0; place < ResultCount(); ++place) {
        if (onlyTheRest && place >= staying) m_fall[place].phase = 3;
        if (m_fall[place].phase != 0) continue;
        // What stood in for the symbol doesn't fall with it.
        m_pIcon[place]->setVisible(true);
        const int cell = ResultCount() * (m_iIndex + 1) - 1 - place;
        if (m_pMainUILayer) m_pMainUILayer->DelateMainScatterEffect(cell);
    }
}

void Slot_BaseHeightenedRoller::BeginFall(const Slot_FallStyle& style, int delay, int state) {
    m_fallStyle = style;
    m_bLanded = false;
    m_fall.clear();
    float goal = 0;
    for (int place = 0; place < ResultCount(); ++place) {
        const float speed = std::max(style.speed - style.speedLess * place, style.speedLess);
        const bool rests = FootOf(*m_pIcon[place]) <= goal;
        m_fall.push_back({goal, speed, style.symbolDelay * place, rests ? 3 : 0});
        goal += m_style.itemHeight * m_iIconLength[place];
    }
    m_iRollTime = delay;
    m_fStartWait = 0;
    BeginMotion(state);
}

void Slot_BaseHeightenedRoller::updateRoller() {
    if (m_iRollState == kFallen) return EndFall();
    if (m_iRollState != kFalling) return Slot_BaseRoller::updateRoller();
    if (!Fall()) m_iRollState = kFallen;
}

bool Slot_BaseHeightenedRoller::Fall() {
    if (--m_iRollTime > 0) return true;
    bool falling = false;
    for (size_t place = 0; place < m_fall.size(); ++place) falling |= FallOn(static_cast<int>(place));
    return falling;
}

bool Slot_BaseHeightenedRoller::FallOn(int place) {
    Falling& symbol = m_fall[place];
    if (symbol.phase == 3) return false;
    if (symbol.wait > 0) {
        --symbol.wait;
        return true;
    }
    const float hop = m_fallStyle.hop;
    const float goals[] = {symbol.goal + std::min(hop, 0.0f), symbol.goal + std::max(hop, 0.0f), symbol.goal};
    const bool falls = symbol.phase == 0;
    if (falls && m_fallStyle.speedGain > 0) {
        symbol.speed = std::min(symbol.speed + m_fallStyle.speedGain, m_fallStyle.maxSpeed);
    }
    const float speed = falls ? symbol.speed : m_fallStyle.hopSpeed;
    const float goal = goals[symbol.phase], foot = FootOf(*m_pIcon[place]);
    const bool there = std::abs(goal - foot) <= speed;
    const float next = there ? goal : goal < foot ? foot - speed : foot + speed;
    PutFoot(m_pIcon[place], next);
    while (there && symbol.phase < 3 && goals[symbol.phase] == goal) ++symbol.phase;

    const bool rests = symbol.phase == 3;
    OnResultMoved(place, next - foot);
    if (falls && there) OnSymbolLanded(place, !std::exchange(m_bLanded, true));
    if (rests) OnSymbolAtRest(place);
    return !rests;
}

void Slot_BaseHeightenedRoller::EndFall() {
    m_iRollState = kIdle;
    m_bHaveResult = false;
    unscheduleUpdate();
    if (EveryReel([](int state) { return state == kIdle; })) OnAllFallen();
}

}  // namespace SLOTCOMMON_NS
