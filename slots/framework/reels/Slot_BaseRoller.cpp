#include "slots/framework/reels/Slot_BaseRoller.h"

#include <algorithm>
#include <array>

#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr Color3B kWindowColor{0, 255, 255}, kFreeGameColor{0, 206, 209};

// The symbols that pass by in each column, in normal games and in free ones.
constexpr std::array<std::array<int, 12>, 5> kStrips = {{
    {1, 1, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12},
    {0, 1, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12},
    {0, 1, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12},
    {0, 1, 3, 4, 5, 6, 7, 8, 9, 10, 11, 0},
    {1, 1, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12},
}};
constexpr std::array<std::array<int, 13>, 5> kFreeGameStrips = {{
    {1, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12},
    {0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12},
    {0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12},
    {0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12},
    {1, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12},
}};

}  // namespace

Slot_BaseRoller::Slot_BaseRoller(Slot_BaseMainUILayer* screen, const Slot_RollerStyle& style)
    : m_style(style), m_pMainUILayer(screen) {
    m_style.icons = std::max(style.icons, style.rows + 1);
    SetResultLengths(std::vector<int>(style.rows, 1));
}

void Slot_BaseRoller::onEnter() {
    PZGameLayer::onEnter();
    m_iRollState = kIdle;
    CreateWindow();
    CreateSymbols();
}

void Slot_BaseRoller::CreateWindow() {
    Size size(m_style.width, WindowHeight());
    Rect seen(-m_style.clipSide, -m_style.clipBelow, size.width + 2 * m_style.clipSide,
              size.height + m_style.clipBelow + m_style.clipAbove);
    if (m_style.horizontal) {
        std::swap(size.width, size.height);
        seen = {seen.origin.y, seen.origin.x, seen.size.height, seen.size.width};
    }
    m_pWindow = ClippingRectangleNode::create(seen);
    m_pWindow->setPosition(-size.width / 2, -size.height / 2);
    addChild(m_pWindow.get());
    if (!m_style.coloured) return;
    m_pRollerBG = LayerColor::create(Color4B(kWindowColor), size.width, size.height);
    m_pWindow->addChild(m_pRollerBG.get());
    setRollerBG(m_bFreeGameBG);
}

void Slot_BaseRoller::CreateSymbols() {
    m_pIcon.clear();
    m_iLandPos = 0;
    for (int place = 0; place < m_style.icons; ++place) {
        Slot_BaseIcon* icon = NewIcon();
        m_pWindow->addChild(icon);
        m_pIcon.push_back(icon);
        if (place >= std::ssize(m_iBeginRes)) {
            ShowPassingSymbol(icon);
        } else if (place >= ResultCount()) {
            icon->setIcon(m_iBeginRes[place]);
        } else {
            m_iResult[place] = m_iBeginRes[place];
            ShowResultAt(place);
        }
    }
    StackSymbols();
}

Slot_BaseIcon* Slot_BaseRoller::NewIcon() { return make<Slot_BaseIcon>(this); }

void Slot_BaseRoller::setIndex(int column) {
    m_iIndex = column;
    m_bFreeGameBG = m_bHaveResult = false;
}

void Slot_BaseRoller::SetBeginRes(int count, std::span<const int> symbols) {
    const size_t begin = std::min(symbols.size(), static_cast<size_t>(std::max(count, 0)) * m_iIndex);
    const auto column = symbols.subspan(begin, std::min<size_t>(count, symbols.size() - begin));
    m_iBeginRes.assign(column.begin(), column.end());
}

// --- the result

void Slot_BaseRoller::setResult(int column, std::span<const int> grid) {
    m_iResult = ColumnOf(column, grid);
    for (int& id : m_iResult) {
        if (id < 0 && m_style.fillsEmptyCells) id = getItemRandId();
    }
    m_bHaveResult = true;
}

void Slot_BaseRoller::setResultFlag(int column, std::span<const int> grid) {
    m_iResultFlag = ColumnOf(column, grid);
}

void Slot_BaseRoller::setResultBouns(int column, std::span<const int> grid) {
    m_iResultBouns = ColumnOf(column, grid);
}

int Slot_BaseRoller::CellOf(int column, int place) const {
    if (place >= 0 && place < std::ssize(m_iResultCell)) return m_iResultCell[place];
    const int first = column * (m_style.gridRows > 0 ? m_style.gridRows : ResultCount());
    return first + m_style.firstRow + (m_style.lowestFirst ? place : ResultCount() - 1 - place);
}

std::vector<int> Slot_BaseRoller::ColumnOf(int column, std::span<const int> grid) const {
    std::vector<int> values(ResultCount(), -1);
    for (int place = 0; place < ResultCount(); ++place) {
        const int cell = CellOf(column, place);
        if (cell >= 0 && cell < std::ssize(grid)) values[place] = grid[cell];
    }
    return values;
}

void Slot_BaseRoller::SetResultLengths(std::vector<int> lengths) {
    m_iIconLength = std::move(lengths);
    for (auto* values : {&m_iResult, &m_iResultFlag, &m_iResultBouns}) values->resize(m_iIconLength.size());
    m_iResultPos = 0;
}

// --- the spin

void Slot_BaseRoller::startRoll() {
    DoStartSonRoller();
    StackSymbols();
    m_iRollTime = RollTime();
    m_fCurSpeed = m_style.rollSpeed;
    m_bSlowStop = false;
    m_iResultPos = 0;
    m_iStripPos = Random::between(0, 9999);
    m_iLiftTime = m_style.liftSteps;
    if (m_iLiftTime > 0 && !m_pIcon.empty()) LowerHighest();
    BeginSpin(m_iLiftTime > 0 ? kLifting : kRolling);
}

void Slot_BaseRoller::BeginSpin(int state) {
    BeginMotion(state);
    m_fStartWait = StartDelay();
    m_bSetsOff = true;
}

void Slot_BaseRoller::BeginMotion(int state) {
    m_iRollState = state;
    m_fStartWait = m_fDeltaCarry = 0;
    scheduleUpdate();
}

void Slot_BaseRoller::EndMotion() {
    m_iRollState = kIdle;
    m_bHaveResult = m_bSetsOff = false;
    unscheduleUpdate();
}

void Slot_BaseRoller::stopRoll(bool) {
    if (m_iRollState == kLifting || m_iRollState == kRolling) m_iRollState = kPlacing;
}

void Slot_BaseRoller::addRollTime(int steps) {
    m_iRollTime += steps;
    m_iResultPos = 0;
    if (m_iRollState != kIdle && m_iRollState != kLifting) m_iRollState = kRolling;
}

void Slot_BaseRoller::setRollTime(int steps) {
    addRollTime(steps - m_iRollTime);
    m_bSlowStop = m_style.slowSpeed > 0;
    if (m_bSlowStop) m_fCurSpeed = m_style.slowSpeed;
}

void Slot_BaseRoller::ContinueGame() {
    if (m_pIcon.empty()) return;
    // A reel that was still waiting for its turn has a theme's effects of the last spin on it.
    if (std::exchange(m_bSetsOff, false)) OnSetOff();
    TurnToOrgin();
    BeginMotion(kStopped);
    OnPlaced();
}

void Slot_BaseRoller::TurnToOrgin() {
    EndMotion();
    m_iLandPos = m_iResultPos = 0;
    for (int place = 0; place < ResultCount(); ++place) ShowResultAt(place);
    StackSymbols();
}

// Every frame is one step, and a late one makes up for the time it took. Only a reel whose steps are longer
// than a frame lets one pass when it has come a whole step ahead.
void Slot_BaseRoller::update(float seconds) {
    if (m_fStartWait > 0) {
        m_fStartWait -= seconds;
        if (m_fStartWait >= 0) return;
    }
    if (std::exchange(m_bSetsOff, false)) OnSetOff();
    m_fDeltaCarry += seconds - m_style.stepTime;
    if (m_style.stepTime > Slot_RollerStyle().stepTime && m_fDeltaCarry <= -m_style.stepTime) {
        m_fDeltaCarry += m_style.stepTime;
        return;
    }
    int steps = 1;
    if (m_fDeltaCarry >= m_style.stepTime) {
        const int owed = static_cast<int>(m_fDeltaCarry / m_style.stepTime);
        m_fDeltaCarry -= owed * m_style.stepTime;
        steps += owed;
    }
    for (; steps > 0 && m_iRollState != kIdle && isRunning(); --steps) updateRoller();
}

void Slot_BaseRoller::updateRoller() {
    switch (m_iRollState) {
        case kLifting: return Lift();
        case kRolling: return Roll();
        case kPlacing: return PlaceResult();
        case kLanding: return Land();
        case kRising: return Rise();
        case kSinking: return Sink();
        case kStopped: return ComeToRest();
    }
}

void Slot_BaseRoller::Lift() {
    MoveSymbols(m_style.liftSpeed);
    if (--m_iLiftTime <= 0) m_iRollState = kRolling;
}

void Slot_BaseRoller::Roll() {
    MoveSymbols(-m_fCurSpeed);
    for (size_t i = 0; i < m_pIcon.size() && LowestHasLeft(); ++i) ShowPassingSymbol(RaiseLowest());
    if (!m_bHaveResult) return;
    ChangeSpeed();
    m_iRollTime = std::max(m_iRollTime - 1, 0);
    if (m_iRollTime == 0 && MayStop()) m_iRollState = kPlacing;
}

void Slot_BaseRoller::PlaceResult() {
    ChangeSpeed();
    MoveSymbols(-m_fCurSpeed);
    while (LowestHasLeft()) {
        RaiseLowest();
        // The part of the result that is there already lies on top.
        m_iLandPos = static_cast<int>(m_pIcon.size()) - 1 - m_iResultPos;
        ShowResultAt(m_iResultPos);
        if (++m_iResultPos < ResultCount()) continue;
        m_iResultPos = 0;
        m_iRollState = kLanding;
        return;
    }
}

void Slot_BaseRoller::Land() {
    ChangeSpeed();
    MoveSymbols(-(m_style.landSpeed > 0 && !m_bSlowStop ? m_style.landSpeed : m_fCurSpeed));
    // The result runs past its cells, and nobody shall see the end of the strip above it.
    if (m_iLandPos > 0 && LowestHasLeft() && HeadOf(*m_pIcon.back()) < WindowHeight()) {
        ShowPassingSymbol(RaiseLowest());
        --m_iLandPos;
    }
    // How far it swings is measured on the symbol, which may stand lower than its cell.
    const float foot = FootOf(*m_pIcon[m_iLandPos]);
    if (m_style.overshoot > 0 ? foot + m_style.iconShift.y >= -m_style.overshoot : foot > 0) return;
    if (m_style.overshoot <= 0) MoveSymbols(-foot);
    m_iRollState = kRising;
    if (!m_style.lateRebound) OnRebound();
}

void Slot_BaseRoller::Rise() {
    const float left = m_style.hop - FootOf(*m_pIcon[m_iLandPos]);
    MoveResult(std::min(left, m_style.bounceSpeed));
    if (left > m_style.bounceSpeed) return;
    if (m_style.hop > 0) {
        m_iRollState = kSinking;
    } else {
        Settle();
    }
}

void Slot_BaseRoller::Sink() {
    const float left = FootOf(*m_pIcon[m_iLandPos]);
    MoveResult(-std::min(left, m_style.bounceSpeed));
    if (left <= m_style.bounceSpeed) Settle();
}

void Slot_BaseRoller::Settle() {
    m_iRollState = kStopped;
    if (m_style.lateRebound) OnRebound();
}

void Slot_BaseRoller::ComeToRest() {
    EndMotion();
    StackSymbols();
    if (m_pMainUILayer) m_pMainUILayer->CallBackRollReStop(m_iIndex);
    SortRoller();
    if (EveryReel([](int state) { return state == kIdle; })) OnAllStopped();
}

bool Slot_BaseRoller::EveryReel(bool (*holds)(int state)) const {
    if (!getParent()) return true;
    return std::ranges::all_of(getParent()->getChildren(), [holds](const RefPtr<Node>& node) {
        const auto* reel = dynamic_cast<const Slot_BaseRoller*>(node.get());
        return !reel || holds(reel->m_iRollState);
    });
}

void Slot_BaseRoller::ChangeSpeed() {
    if (!m_bSlowStop || m_iRollTime > m_style.slowSteps) return;
    constexpr float kCrawl = 1;  // or it would never land
    m_fCurSpeed = std::max({m_fCurSpeed - m_style.slowBy, m_style.slowestSpeed, kCrawl});
}

void Slot_BaseRoller::OnRebound() {
    if (m_pMainUILayer) m_pMainUILayer->CallBackRollReBound(m_iIndex);
}

void Slot_BaseRoller::OnAllStopped() {
    if (m_pMainUILayer) m_pMainUILayer->CallBackAllRollStop();
}

// --- the symbols

Slot_BaseIcon* Slot_BaseRoller::ResultIcon(int place) const {
    const size_t index = static_cast<size_t>(m_iLandPos + place);
    return place >= 0 && place < ResultCount() && index < m_pIcon.size() ? m_pIcon[index].get() : nullptr;
}

float Slot_BaseRoller::FootOf(const Slot_BaseIcon& icon) const {
    const Vec2 middle = icon.getPosition() - m_style.iconShift;
    return (m_style.horizontal ? middle.x : middle.y) - m_style.itemHeight / 2;
}

float Slot_BaseRoller::HeadOf(const Slot_BaseIcon& icon) const { return FootOf(icon) + LengthOf(icon); }

void Slot_BaseRoller::PutFoot(Slot_BaseIcon* icon, float foot) {
    const float along = foot + m_style.itemHeight / 2, across = m_style.width / 2;
    icon->setPosition((m_style.horizontal ? Vec2{along, across} : Vec2{across, along}) + m_style.iconShift);
}

void Slot_BaseRoller::MoveSymbols(float dy) {
    const Vec2 way = m_style.horizontal ? Vec2{dy, 0} : Vec2{0, dy};
    for (const auto& icon : m_pIcon) icon->setPosition(icon->getPosition() + way);
}

void Slot_BaseRoller::MoveResult(float dy) {
    MoveSymbols(dy);
    for (int place = 0; place < ResultCount(); ++place) OnResultMoved(place, dy);
}

bool Slot_BaseRoller::LowestHasLeft() const { return HeadOf(*m_pIcon.front()) < 0; }

Slot_BaseIcon* Slot_BaseRoller::RaiseLowest() {
    const float head = HeadOf(*m_pIcon.back());
    std::ranges::rotate(m_pIcon, m_pIcon.begin() + 1);
    PutFoot(m_pIcon.back(), head);
    return m_pIcon.back();
}

void Slot_BaseRoller::LowerHighest() {
    const float foot = FootOf(*m_pIcon.front());
    std::ranges::rotate(m_pIcon, m_pIcon.end() - 1);
    PutFoot(m_pIcon.front(), foot - LengthOf(*m_pIcon.front()));
}

void Slot_BaseRoller::StackSymbols() {
    for (; m_iLandPos > 0; --m_iLandPos) ShowPassingSymbol(RaiseLowest());
    float foot = 0;
    for (const auto& icon : m_pIcon) {
        PutFoot(icon, foot);
        foot = HeadOf(*icon);
    }
}

void Slot_BaseRoller::ShowPassingSymbol(Slot_BaseIcon* icon) {
    icon->setCellCount(1);
    icon->setFlag(0);
    icon->setBounsNum(0);
    ShowPassing(icon);
}

void Slot_BaseRoller::ShowPassing(Slot_BaseIcon* icon) {
    const int id = getItemRandId();
    m_iRollState == kRolling ? icon->setMhIcon(id) : icon->setIcon(id);
}

void Slot_BaseRoller::ShowResultAt(int place) {
    Slot_BaseIcon* icon = ResultIcon(place);
    if (!icon) return;
    icon->setEliminateFlag(0);
    icon->setCellCount(m_iIconLength[place]);
    ShowResult(icon, place);
}

void Slot_BaseRoller::ShowResult(Slot_BaseIcon* icon, int place) {
    icon->setBounsNum(m_iResultBouns[place]);
    icon->setIcon(m_iResult[place]);
    icon->setFlag(m_iResultFlag[place]);
}

int Slot_BaseRoller::getItemRandId() {
    const size_t column = std::clamp<size_t>(m_iIndex, 0, kStrips.size() - 1);
    return m_bFreeGameBG ? RandomOf(kFreeGameStrips[column]) : RandomOf(kStrips[column]);
}

int Slot_BaseRoller::RandomOf(std::span<const int> strip) {
    return strip[Random::between(0, static_cast<int>(strip.size()) - 1)];
}

int Slot_BaseRoller::NextOf(std::span<const int> strip) { return strip[++m_iStripPos % strip.size()]; }

void Slot_BaseRoller::setRollerBG(bool freeGame) {
    m_bFreeGameBG = freeGame;
    if (m_pRollerBG) m_pRollerBG->setColor(freeGame ? kFreeGameColor : kWindowColor);
}

void Slot_BaseRoller::setItemVisble(int id, bool show) {
    for (const auto& icon : m_pIcon) {
        if (show || icon->getIconId() == id) icon->setVisible(show);
    }
}

void Slot_BaseRoller::setItemFlag(int flag) {
    for (const auto& icon : m_pIcon) icon->setFlag(flag);
}

}  // namespace SLOTCOMMON_NS
