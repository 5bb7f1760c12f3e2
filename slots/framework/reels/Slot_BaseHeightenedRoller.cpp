#include "slots/framework/reels/Slot_BaseHeightenedRoller.h"

#include <algorithm>

#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kRounding = 0.01f;  // places that differ by less are the same

}  // namespace

void Slot_BaseHeightenedRoller::initIconNum(int rows, int icons) {
    m_style.rows = rows;
    m_style.icons = std::max(icons, rows + 1);
    setIconLength(std::vector<int>(rows, 1));
}

void Slot_BaseHeightenedRoller::setIconLength(std::span<const int> lengths) {
    // A reel that rolls needs a node more than its result has; one that drops has just one for each row.
    const int most = std::max(m_style.icons - 1, m_style.rows);
    std::vector<int> known;
    for (int cells : lengths) {
        if (cells > 0 && std::ssize(known) < most) known.push_back(std::min(cells, m_style.rows));
    }
    if (!known.empty()) SetResultLengths(std::move(known));
}

void Slot_BaseHeightenedRoller::SetSymbols(std::span<const TallSymbol> symbols) {
    constexpr TallSymbol kNone[] = {{.cell = -1}};  // the reel needs something to land on
    if (symbols.empty()) symbols = kNone;
    std::vector<int> lengths;
    for (const TallSymbol& symbol : symbols) lengths.push_back(symbol.height);
    setIconLength(lengths);
    m_iResultCell.clear();
    for (int place = 0; place < ResultCount() && place < std::ssize(symbols); ++place) {
        m_iResult[place] = symbols[place].code;
        m_iResultCell.push_back(symbols[place].cell);
    }
    if (m_pIcon.empty()) return BeginWith(m_iResult);
    m_bHaveResult = true;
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
    const auto above = std::ranges::find_if(
        m_pIcon, [this](const auto& icon) { return FootOf(*icon) > WindowHeight() - kRounding; });
    const auto gone = std::stable_partition(m_pIcon.begin(), above,
                                            [](const auto& icon) { return icon->getEliminateFlag() != 1; });
    const int staying = static_cast<int>(gone - m_pIcon.begin());
    for (const auto& icon : m_pIcon) icon->setEliminateFlag(0);
    for (int place = 0; place < ResultCount(); ++place) ShowResultAt(place);
    StackAbove(std::min(staying, ResultCount()), m_style.fall);

    BeginFall(m_style.fall, FallDelay(), kFalling);
    for (int place = 0; place < ResultCount(); ++place) {
        if (onlyTheRest && place >= staying) m_fall[place].phase = kRests;
        if (m_fall[place].phase != kFalls) continue;
        // What stood in for the symbol doesn't fall with it.
        m_pIcon[place]->setVisible(true);
        if (m_pMainUILayer) m_pMainUILayer->DelateMainScatterEffect(CellOf(place));
    }
}

void Slot_BaseHeightenedRoller::StackAbove(size_t first, const Slot_FallStyle& style) {
    float foot = WindowHeight() + style.above;
    for (size_t i = first; i < m_pIcon.size(); ++i) {
        m_pIcon[i]->setVisible(true);
        PutFoot(m_pIcon[i], foot);
        foot = HeadOf(*m_pIcon[i]) + style.gap;
    }
}

void Slot_BaseHeightenedRoller::BeginFall(const Slot_FallStyle& style, int delay, int state) {
    m_fallStyle = style;
    m_bLanded = false;
    m_fall.clear();
    float goal = 0;
    for (int place = 0; place < ResultCount(); ++place) {
        const float speed = std::max(style.speed - style.speedLess * place, style.speedLess);
        const bool rests = FootOf(*m_pIcon[place]) < goal + kRounding;
        if (rests) PutFoot(m_pIcon[place], goal);
        m_fall.push_back({goal, speed, SymbolDelay(style, place), rests ? kRests : kFalls});
        goal += LengthOf(*m_pIcon[place]);
    }
    m_iRollTime = delay;
    BeginMotion(state);
}

void Slot_BaseHeightenedRoller::updateRoller() {
    if (m_iRollState == kFallen) return EndFall();
    if (m_iRollState == kFalling) {
        if (!Fall()) m_iRollState = kFallen;
        return;
    }
    const bool wasRolling = m_iRollState == kRolling;
    Slot_BaseRoller::updateRoller();
    if (wasRolling && m_iRollState == kPlacing && m_style.skipsUnseen) SkipUnseen();
}

// What waits above the window counts as gone by. Else a column with tall symbols would land after the ones
// behind it.
void Slot_BaseHeightenedRoller::SkipUnseen() {
    const auto unseen = std::find_if(m_pIcon.begin() + 1, m_pIcon.end(),
                                     [this](const auto& icon) { return FootOf(*icon) > WindowHeight(); });
    for (auto icon = unseen; icon != m_pIcon.end(); ++icon) PutFoot(*icon, -3 * LengthOf(**icon));
    std::rotate(m_pIcon.begin(), unseen, m_pIcon.end());
}

bool Slot_BaseHeightenedRoller::Fall() {
    if (--m_iRollTime > 0) return true;
    bool falling = false;
    for (size_t place = 0; place < m_fall.size(); ++place) falling |= FallOn(static_cast<int>(place));
    return falling;
}

bool Slot_BaseHeightenedRoller::FallOn(int place) {
    Falling& symbol = m_fall[place];
    if (symbol.phase == kRests) return false;
    if (symbol.wait > 0) {
        --symbol.wait;
        return true;
    }
    const float hop = m_fallStyle.hop;
    const float goals[] = {symbol.goal + std::min(hop, 0.0f), symbol.goal + std::max(hop, 0.0f), symbol.goal};
    const bool falls = symbol.phase == kFalls;
    if (falls) symbol.speed = FallSpeed(place, symbol.speed);
    const float speed = falls ? symbol.speed : m_fallStyle.hopSpeed;
    const float goal = goals[symbol.phase], foot = FootOf(*m_pIcon[place]);
    const bool there = std::abs(goal - foot) <= speed;
    const float next = there ? goal : goal < foot ? foot - speed : foot + speed;
    PutFoot(m_pIcon[place], next);
    while (there && symbol.phase < kRests && goals[symbol.phase] == goal) ++symbol.phase;

    const bool rests = symbol.phase == kRests;
    if (m_iRollState == kRolling) return !rests;  // out of the window, which is no landing
    OnResultMoved(place, next - foot);
    if (falls && there) OnSymbolLanded(place, !std::exchange(m_bLanded, true));
    if (rests) OnSymbolAtRest(place);
    return !rests;
}

float Slot_BaseHeightenedRoller::FallSpeed(int, float speed) {
    if (m_fallStyle.speedGain <= 0) return speed;
    return std::min(speed + m_fallStyle.speedGain, m_fallStyle.maxSpeed);
}

void Slot_BaseHeightenedRoller::EndFall() {
    EndMotion();
    if (EveryReel([](int state) { return state == kIdle; })) OnAllFallen();
}

// --- what the main screen hears

void Slot_BaseHeightenedRoller::OnSetOff() {
    if (m_pMainUILayer) m_pMainUILayer->doRemoveItemEffectByCol(m_iIndex);
}

void Slot_BaseHeightenedRoller::OnResultMoved(int place, float dy) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackMoveEffect(CellOf(place), dy);
}

void Slot_BaseHeightenedRoller::OnSymbolLanded(int place, bool) {
    if (m_pMainUILayer && m_iRollState == kFalling) m_pMainUILayer->CallBackFallBound(m_iIndex, place);
}

void Slot_BaseHeightenedRoller::OnAllFallen() {
    if (m_pMainUILayer) m_pMainUILayer->CallBackDownAniEnd();
}

}  // namespace SLOTCOMMON_NS
