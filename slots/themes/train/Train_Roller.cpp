/*
 * Adapts the shared rollers to Train's reels, the cells of its board and the balls of its wheel.
 * The base classes drive the rolling and call the overrides here to pick a passing symbol, to draw
 * it or to change the speed. A reel draws through the base until its first grid arrives, and from
 * then on each icon also learns its cell. Balls draw their coin lazily, so an empty one costs no
 * skeleton.
 */
#include "slots/themes/train/Train_Roller.h"

#include "framework/RunLater.h"
#include "slots/themes/train/Train_Coins.h"
#include "slots/themes/train/Train_GameLogic.h"

namespace SLOTCOMMON_NS {

using namespace Train;

// --- a reel

Train_Roller::Train_Roller(Slot_BaseMainUILayer* screen)
    : AllAboardRoller(screen, {.width = kReelWidth,
                               .itemHeight = 159,
                               .clipSide = 10,
                               .clipAbove = 4,
                               .fillsEmptyCells = true,
                               .rollSpeed = 40,
                               .overshoot = 40,
                               .bounceSpeed = 10,
                               .slowSpeed = 40,
                               .slowBy = 0.2f,
                               .slowestSpeed = 8,
                               .slowSteps = INT_MAX}) {}

// The flag goes up before the base call, so that whatever is drawn during that call already takes
// the grid's way in ShowResult. It stays up for the life of the reel.
void Train_Roller::setResult(int column, std::span<const int> grid) {
    m_bShowsGrid = true;
    AllAboardRoller::setResult(column, grid);
}

// The cast holds because NewIcon makes a Train_Icon for each place.
void Train_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    if (!m_bShowsGrid) return AllAboardRoller::ShowResult(icon, place);
    static_cast<Train_Icon*>(icon)->setIcon(m_iResult[place], CellOf(place));
    icon->setFlag(m_iResultFlag[place]);
}

// The flag keeps ChangeSpeed from slowing the reel again, and the speed goes back to full because
// a near win may have lowered it. DoStartSonRoller clears the flag for the next roll.
void Train_Roller::stopRoll(bool now) {
    m_bFastStop = true;
    m_fCurSpeed = m_style.rollSpeed;
    AllAboardRoller::stopRoll(now);
}

// While the reel lands its speed is left alone, so slowing can't disturb the landing.
void Train_Roller::ChangeSpeed() {
    if (!m_bFastStop && m_iRollState != kLanding) AllAboardRoller::ChangeSpeed();
}

// Changes the icons on view but not m_iResult, so drawing the result again brings the old symbols
// back.
void Train_Roller::setIconWild() {
    for (int place = 0; place < ResultCount(); ++place) ResultIcon(place)->setIcon(kWildSymbol);
}

// --- a cell

int Train_SingleRoller::getItemRandId() {
    // Repeated entries are weights: of the 15, 0 stands there three times, 3 and 4 twice, and the
    // others once.
    static constexpr int kFillers[] = {2, 8, 9, 10, 11, 3, 4, 5, 6, 7, 3, 4, 0, 0, 0};
    return RandomOf(kFillers);
}

void Train_SingleRoller::ShowSymbol(Slot_BaseIcon* icon, int symbol) {
    // The line belongs to a bonus that comes in with a spin. One that is set at rest, as on a
    // restored board, gets none.
    if (symbol == kBonus && (m_iRollState == kRolling || m_iRollState == kPlacing)) showFireLine();
    AllAboardCell::ShowSymbol(icon, symbol);
}

void Train_SingleRoller::showFireLine() {
    constexpr float kDelay = 0.14f;
    ExSkeletonAnimation* line = AddSkeleton(this, "slot_line_Eff_VezereZoraz", {}, {0, 4}, -1);
    RunLater(line, kDelay, [line] { PlayMotion(line, {"line"}); });
    RemoveAfter(line, kDelay + 1);
}

// --- a ball

void Train_WheelIcon::onEnter() {
    // Draws the id it already holds, so that it shows on entering. Cascading lets the ball and its
    // amount fade along with the icon.
    PZGameLayer::onEnter();
    setCascadeOpacityEnabled(true);
    setIcon(m_iIconId);
}

void Train_WheelIcon::AddBall() {
    m_pBall = AddSkeleton(this, kWheelSkeleton, {.loop = "ball_win"});
    m_pValueLabel = Label::createWithBMFont(kMoneyFont, "");
    m_pValueLabel->setPosition(0, -6);
    m_pValueLabel->setScale(0.65f);
    m_pBall->addChild(m_pValueLabel.get());
}

// The first positive id makes the ball. Later ids of 0 or less just hide it, so the same skeleton
// serves again when the icon comes round with another coin. The amount is a child of the ball and
// hides with it.
void Train_WheelIcon::setIcon(int value) {
    m_iIconId = value;
    if (value > 0 && !m_pBall) AddBall();
    if (!m_pBall) return;
    m_pBall->setVisible(value > 0);
    if (value > 0) m_pValueLabel->setString(MoneyOfMultiple(value));
}

Train_WheelRoller::Train_WheelRoller(Slot_BaseMainUILayer* screen)
    : Slot_CellRoller(screen, {.rows = 1,
                               .icons = 3,
                               .width = kReelWidth,
                               .itemHeight = 120,
                               .rollSpeed = 10,
                               .overshoot = 10,
                               .bounceSpeed = 12,
                               .landsAlone = true}) {}

// At rest they are empty, and so are seven in ten that pass by.
int Train_WheelRoller::getItemRandId() {
    return m_iRollState != kIdle && Random::between(0, 9) < 3 ? RandomCoin() : kNoCoin;
}

}  // namespace SLOTCOMMON_NS
