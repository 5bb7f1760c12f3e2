/*
 * Turns a reel by moving a ring of icons, kept in m_pIcon from the lowest to the highest. Each
 * step runs the part of the spin that m_iRollState names: Spin, WriteResult, Overshoot and
 * SpringBack, then Finish, or first Wait, Shake and NudgeOntoResult if a nudge is due. Turn moves
 * all icons, and Wrap brings the lowest back on top, where it gets a filler or a cell of the
 * result. Result, nudge and changes of speed must be given after startRoll, which clears them.
 */
#include "slots/online/vu777/machine/VU777Zavoda_Roller.h"

#include <algorithm>

#include "slots/online/vu777/VU777Zavoda_GameLogic.h"
#include "slots/online/vu777/VU777Zavoda_MainUILayer.h"
#include "slots/online/vu777/machine/VU777Zavoda_Icon.h"

namespace SLOTONLINE_NS {

namespace {

constexpr float kReelWidth = 230, kFullSpeed = 60;

// At 130 points from the pay line; between and beyond, all grows with the square of the distance.
struct Bend {
    float above, below;
};
constexpr struct {
    Bend shift, turn, skew;
} kDrums[kAllReels] = {{{14, 6}, {-45, 30}, {2, -2}},
                       {{0, 0}, {-45, 30}, {0, 0}},
                       {{-14, -6}, {-45, 30}, {-4, 2}},
                       {{-16, 0}, {-20, 15}, {-3, 2}}};

// Gives 1 at 130 points and a quarter at 65. The square loses the sign, so whoever uses it has to
// tell above from below.
float Curvature(float above) { return above * above / (130 * 130); }

}  // namespace

VU777Zavoda_Roller::VU777Zavoda_Roller(VU777Zavoda_MainUILayer* screen)
    : Slot_BaseRoller(screen, {.rows = kRows}) {}

VU777Zavoda_MainUILayer* VU777Zavoda_Roller::Room() const { return Screen<VU777Zavoda_MainUILayer>(); }

// --- building

void VU777Zavoda_Roller::setIndex(int reel) {
    Slot_BaseRoller::setIndex(reel);
    m_bFeatureReel = reel == kFeatureReel;
    if (!m_bFeatureReel) return;
    // These must be set before onEnter, which builds the window from them. They keep the pay line
    // in the middle: -59.5 + 1.5 * 120 is 120.5, half of 241, just as -25 + 1.5 * 110 is half of
    // 280 on the other reels.
    m_fItemHeight = 120;
    m_fWindowHeight = 241;
    m_fBottomOffset = -59.5f;
}

void VU777Zavoda_Roller::onEnter() {
    PZGameLayer::onEnter();
    m_pWindow = ClippingRectangleNode::create({0, 0, kReelWidth, m_fWindowHeight});
    m_pWindow->setPosition(-kReelWidth / 2, -m_fWindowHeight / 2);
    addChild(m_pWindow.get());
    m_pIcon.clear();
    for (int i = 0; i < m_style.icons; ++i) {
        auto* icon = make<VU777Zavoda_Icon>(this, m_bFeatureReel);
        m_pWindow->addChild(icon);
        Place(icon, m_fBottomOffset + (i + 0.5f) * m_fItemHeight);
        // The lowest icon is a blank or a symbol by the toss of a coin. Each one above it is of
        // the other kind than the one before, so the two alternate from the start.
        icon->setIcon(i > 0                   ? getShowItemRandId(*m_pIcon.back())
                      : Random::between(0, 1) ? kBlank
                                              : getItemRandId());
        m_pIcon.push_back(icon);
    }
    InitAllRollerIcon();
}

// The first pattern of the rules stands for chance.
void VU777Zavoda_Roller::InitAllRollerIcon() {
    // A pattern is one flat list with three cells for each reel, from the bottom up: reel 2 reads
    // entries 6, 7 and 8. If the first pattern is drawn, the random icons stay.
    const std::vector<std::vector<int>>& patterns = Logic777().m_vcInitRollerIcons;
    const int chosen = Random::between(0, static_cast<int>(patterns.size()) - 1);
    for (int row = 0; chosen > 0 && row < kRows; ++row)
        m_pIcon[row]->setIcon(patterns[chosen][kRows * m_iIndex + row]);
}

int VU777Zavoda_Roller::getItemRandId() {
    // Repeats serve as weights: symbols 1 and 2 stand here three times in twelve, 3 to 5 twice.
    // Each feature stands twice.
    constexpr int kSymbols[] = {1, 2, 3, 4, 5, 1, 2, 3, 4, 5, 1, 2};
    constexpr int kFeatures[] = {1, 2, 3, 4, 5, 6, 1, 2, 3, 4, 5, 6};
    return RandomOf(m_bFeatureReel ? kFeatures : kSymbols);
}

int VU777Zavoda_Roller::getShowItemRandId(const Slot_BaseIcon& before) {
    return before.getIconId() == kBlank ? getItemRandId() : kBlank;
}

// --- what the screen says

void VU777Zavoda_Roller::setResult(int nudge, std::span<const int> symbols) {
    SetNudgeType(nudge);
    const int symbol = symbols.empty() ? kBlank : symbols.front();
    // Only the pay line's cell is given; its neighbours are made up. A symbol gets a blank on both
    // sides, a blank gets two symbols drawn separately. No symbols at all count as a blank.
    const auto beside = [&] { return symbol == kBlank ? getItemRandId() : kBlank; };
    m_iResult = {beside(), symbol, beside()};
    m_bHaveResult = true;
}

void VU777Zavoda_Roller::setResultFlag(int, std::span<const int> flags) {
    m_iResultFlag = {0, flags.empty() ? 0 : flags.front(), 0};
}

void VU777Zavoda_Roller::SetNudgeType(int nudge) {
    m_iNudgeType = nudge == kNudgeUp || nudge == kNudgeDown ? nudge : kNoNudge;
}

void VU777Zavoda_Roller::startRoll() {
    constexpr int kQuickSteps = 6;  // for each reel before it
    m_fRollSpeed = kFullSpeed;
    m_iRollTime = RollTime();
    m_iQuickCount = kQuickSteps * m_iIndex;
    m_iNextCell = kBottomRow;
    m_iNudgeType = kNoNudge;
    m_bQuickStop = m_bHaveResult = m_bReduceSpeed = m_bAddSpeed = false;
    BeginMotion(kRolling);
}

void VU777Zavoda_Roller::stopRoll(bool isQuick) {
    // A reel that is already placing or landing isn't sent back. The result must be there before a
    // caller stops the reel itself, as m_iResult is written as it stands.
    if (m_iRollState != kRolling) return;
    m_bQuickStop |= isQuick;
    m_iRollState = kPlacing;
}

void VU777Zavoda_Roller::addRollTime(int steps) {
    Slot_BaseRoller::addRollTime(steps);
    m_iNextCell = kBottomRow;
}

void VU777Zavoda_Roller::SetRollerAddSpeed() {
    m_fRollSpeed = 100;
    m_bAddSpeed = true;
}

void VU777Zavoda_Roller::showRollShake() {
    // The moves add up to zero, 3 up, four times 6 down and up, 3 down, so the icons end where
    // they began after 0.36 seconds.
    const auto move = [](float seconds, float dy) { return MoveBy::create(seconds, Vec2(0, dy)); };
    for (const auto& icon : m_pIcon)
        icon->runAction(Sequence::create(move(0.02f, 3),
                                         Repeat::create(Sequence::create(move(0.04f, -6), move(0.04f, 6)), 4),
                                         move(0.02f, -3)));
}

// --- the steps of a spin, in their order

void VU777Zavoda_Roller::updateRoller() {
    switch (m_iRollState) {
        case kRolling: return Spin();
        case kPlacing: return WriteResult();
        case kLanding: return Overshoot();
        case kRising: return SpringBack();
        case kWaiting: return Wait();
        case kShaking: return Shake();
        case kNudging: return NudgeOntoResult();
        case kStopped: return Finish();
    }
}

void VU777Zavoda_Roller::Spin() {
    constexpr float kBraking = 0.3f, kCrawl = 8;
    // From 60 down to the crawl of 8 takes 174 steps.
    if (m_bReduceSpeed) m_fRollSpeed = std::max(m_fRollSpeed - kBraking, kCrawl);
    Turn(-m_fRollSpeed);
    while (Wrap()) FillTop();
    // The count falls only once the result is in, so a reel keeps turning for as long as the
    // result is awaited.
    if (m_bHaveResult && --(m_bQuickStop ? m_iQuickCount : m_iRollTime) <= 0) stopRoll(false);
}

void VU777Zavoda_Roller::WriteResult() {
    Turn(-m_fRollSpeed);
    // Cells are written from the bottom up, each into an icon that has just come in on top. When
    // no icon is due, m_iNextCell keeps the place for the next step.
    while (m_iNextCell < kRows) {
        Slot_BaseIcon* icon = Wrap();
        if (!icon) return;
        WriteCell(icon, BelowTop());
    }
    m_iNextCell = kBottomRow;
    m_pLastResultIcon = m_pIcon.back();
    m_fStopSpeed = kFullSpeed;
    m_iRollState = kLanding;
    if (m_bFeatureReel && m_iNudgeType == kNoNudge && Room()) Room()->CallBackRollBeStopping(m_iIndex);
}

void VU777Zavoda_Roller::WriteCell(Slot_BaseIcon* icon, Slot_BaseIcon* below) {
    const int row = m_iNextCell;
    if (row == kBottomRow) {
        // The bottom cell must differ in kind from the icon beneath it. If both are blanks, a
        // symbol is put in as filler and the cell goes into the next icon, where it fits. A quick
        // stop skips this wait, and its flag is used up here.
        const bool takesTurns = (m_iResult[row] == kBlank) != (below->getIconId() == kBlank);
        if (!std::exchange(m_bQuickStop, false) && !takesTurns) return FillTop();
        m_pLandIcon = icon;
        // For a nudge down the reel first rests on the icon beneath the result, one row too high.
        // For a nudge up it rests with the pay line's cell in the bottom row, one row too low.
        m_pStopIcon = m_iNudgeType == kNudgeDown ? below : icon;
    }
    if (row == kPayLine && m_iNudgeType == kNudgeUp) m_pStopIcon = icon;
    icon->setIcon(m_iResult[row]);
    icon->setFlag(m_iResultFlag[row]);
    ++m_iNextCell;
}

// Only one more symbol comes in on top: a nudge may need those that leave below.
void VU777Zavoda_Roller::Overshoot() {
    constexpr float kDepth = 90, kSpeed = 40;
    Turn(-m_fStopSpeed);
    // Once an icon has been wrapped, the last one is no longer m_pLastResultIcon, so this can't
    // happen twice.
    if (m_pIcon.back() == m_pLastResultIcon && Wrap()) FillTop();
    // The speed is capped by what is left of the depth: at 70 points below its row the icon gets a
    // speed of 20, reaches 90, and the next speed of 0 ends the fall.
    m_fStopSpeed = std::min(kSpeed, kDepth - WayToBottomRow(*m_pStopIcon));
    if (m_fStopSpeed >= 1) return;
    m_iRollState = kRising;
    OnRebound();
}

void VU777Zavoda_Roller::SpringBack() {
    constexpr int kWaitSteps = 30;
    // The way is measured before the turn, so it also tells whether this step was the last. From
    // 90 points below, at 9 a step, the icon is back after ten steps.
    const float speed = m_bAddSpeed ? 8 : m_bReduceSpeed ? 4 : 9, way = WayToBottomRow(*m_pStopIcon);
    Turn(std::min(speed, way));
    if (way > speed) return;
    m_iWaitCount = kWaitSteps;
    m_iRollState = m_pStopIcon == m_pLandIcon ? int{kStopped} : int{kWaiting};
}

void VU777Zavoda_Roller::Wait() {
    constexpr int kShakeSteps = 20;
    if (--m_iWaitCount > 0) return;
    m_iWaitCount = kShakeSteps;
    m_iRollState = kShaking;
    // The screen is called as the shaking begins, after the 30 steps of waiting.
    if (Room()) Room()->CallBackRollShakeEnd(m_iIndex);
}

void VU777Zavoda_Roller::Shake() {
    // The first move goes towards the nudge. For a nudge up the moves are 2, -2, -2, 2, five times
    // over, so the 20 steps add up to zero and the nudge starts from the resting place.
    const float dy = (m_iWaitCount % 4 >= 2) == (m_iNudgeType == kNudgeUp) ? -2 : 2;
    for (const auto& icon : m_pIcon) icon->setPositionY(icon->getPositionY() + dy);
    if (--m_iWaitCount <= 0) m_iRollState = kNudging;
}

void VU777Zavoda_Roller::NudgeOntoResult() {
    constexpr float kSpeed = 20;
    const float way = WayToBottomRow(*m_pLandIcon);
    // The way is positive for a nudge up and negative for one down. A row of 120 points takes six
    // steps of 20.
    Turn(std::clamp(way, -kSpeed, kSpeed));
    if (std::abs(way) <= kSpeed) m_iRollState = kStopped;
}

void VU777Zavoda_Roller::Finish() {
    m_pIcon.back()->setVisible(true);
    // The motion ends before the screen is told, so that a spin started from within those calls
    // isn't ended here.
    EndMotion();
    if (!Room()) return;
    if (m_iIndex == kSymbolReels - 1) Room()->CallBackRespinAllRollStop();
    if (m_bFeatureReel) Room()->CallBackAllRollStop();
}

// --- the drum

float VU777Zavoda_Roller::GetPosXByPosY(int column, float above, int part) {
    // The scale is the same for all columns, so it is answered before the column is checked. Any
    // other part gives 0 for an unknown column.
    if (part == kScale) return 1 - 0.07f * Curvature(above);
    if (column < 0 || column >= kAllReels || part < kShiftX || part > kSkew) return 0;
    const auto& drum = kDrums[column];
    const Bend& bend = part == kShiftX ? drum.shift : part == kTurn ? drum.turn : drum.skew;
    return (above > 0 ? bend.above : bend.below) * Curvature(above);
}

void VU777Zavoda_Roller::Place(Slot_BaseIcon* icon, float y) const {
    const float above = y - (m_fBottomOffset + 1.5f * m_fItemHeight);
    const auto curve = [&](CurvePart part) { return GetPosXByPosY(m_iIndex, above, part); };
    const bool isNudging = m_iRollState == kNudging;
    // While it nudges, the reel has a curve of its own for place and size, the same above and
    // below the pay line; turn and skew stay those of the drum.
    icon->setPosition(kReelWidth / 2 + (isNudging ? -9 * Curvature(above) : curve(kShiftX)), y);
    icon->setScale(isNudging ? 1 - 0.08f * Curvature(above) : curve(kScale));
    icon->setRotation3D({curve(kTurn), 0, 0});
    icon->setSkewX(curve(kSkew));
}

void VU777Zavoda_Roller::Turn(float dy) {
    // Each icon's curve is worked out anew from its height, so no error builds up in shift, scale
    // or turn.
    for (const auto& icon : m_pIcon) Place(icon, icon->getPositionY() + dy);
}

Slot_BaseIcon* VU777Zavoda_Roller::Wrap() {
    // An icon leaves once its centre is more than one row beneath the bottom row. With rows of 110
    // that is below -80, where its upper edge is at -25, out of the window.
    if (WayToBottomRow(*m_pIcon.front()) <= m_fItemHeight) return nullptr;
    std::ranges::rotate(m_pIcon, m_pIcon.begin() + 1);
    // The new place is measured from the former top icon, which keeps the spacing exact at any
    // speed. The icon still has its old symbol, and the caller must replace it.
    Place(m_pIcon.back(), BelowTop()->getPositionY() + m_fItemHeight);
    return m_pIcon.back();
}

void VU777Zavoda_Roller::FillTop() {
    m_pIcon.back()->setIcon(getShowItemRandId(*BelowTop()));
    m_pIcon.back()->setFlag(0);
}

float VU777Zavoda_Roller::WayToBottomRow(const Slot_BaseIcon& icon) const {
    return m_fBottomOffset + m_fItemHeight / 2 - icon.getPositionY();
}

}  // namespace SLOTONLINE_NS
