#include "slots/themes/storm/Storm_Roller.h"

#include "slots/themes/storm/Storm_GameLogic.h"

namespace SLOTCOMMON_NS {

using namespace MultiplierBoard;

namespace {

constexpr float kDip = -19.2f, kRise = 3.2f;

constexpr Slot_RollerStyle kStormReel = {
    .rows = kRows,
    .width = 150,
    .itemHeight = kCellHeight,
    .fall = {.columnDelay = 8, .speed = 50, .speedLess = 3, .hop = kDip, .hopSpeed = kRise, .above = 20}};
constexpr Slot_DropStyle kStormDrop = {
    .out =
        {.columnDelay = 5, .symbolDelay = 2, .speed = 0, .speedLess = 0, .speedGain = 6.4f, .maxSpeed = 32},
    .in =
        {.columnDelay = 11, .speed = 28, .speedLess = 0, .hop = kDip, .hopSpeed = kRise, .gap = kCellHeight},
    .overhang = 104.5f};

}  // namespace

Storm_Roller::Storm_Roller(Slot_BaseMainUILayer* screen)
    : Slot_MultiplierRoller(screen, kStormReel, kStormDrop), m_iResultLevel(kRows) {}

void Storm_Roller::onEnter() {
    Slot_MultiplierRoller::onEnter();
    ShowValuesInWindow();
}

void Storm_Roller::SetBeginRes(int count, std::span<const int> symbols) {
    constexpr int kFirstBall = 20000, kKindFactor = 1000;
    std::vector<int> plain(symbols.begin(), symbols.end());
    for (int place = 0; place < std::min(count, kRows); ++place) {
        int& symbol = plain.at(m_iIndex * count + place);
        if (symbol <= kFirstBall) continue;
        m_iResultBouns[place] = (symbol - kFirstBall) % kKindFactor;
        m_iResultLevel[place] = (symbol - kFirstBall) / kKindFactor;
        symbol = Storm::kBall;
    }
    Slot_MultiplierRoller::SetBeginRes(count, plain);
}

void Storm_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    static_cast<Storm_Icon*>(icon)->setIcon(m_iResult[place], m_iResultBouns[place], m_iResultLevel[place]);
    icon->setFlag(m_iResultFlag[place]);
}

int Storm_Roller::getItemRandId() {
    constexpr int kSymbols[] = {0, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12};
    return RandomOf(kSymbols);
}

void Storm_Roller::ShowValuesInWindow() {
    for (const auto& icon : m_pIcon)
        if (FootOf(*icon) < WindowHeight()) static_cast<Storm_Icon&>(*icon).SetBonusLabelVisiable(true);
}

// --- the spin

int Storm_Roller::DropDelay() const {
    constexpr int kLeadingColumn = 3;
    if (m_iStopOffset == Storm_GameLogic::kAllAtOnce) return kStormDrop.in.columnDelay * kLeadingColumn;
    return Slot_MultiplierRoller::DropDelay();
}

void Storm_Roller::ContinueGame() {
    Slot_MultiplierRoller::ContinueGame();
    for (int place = 0; place < ResultCount(); ++place) ReportLanding(place);
}

// --- the cascade

void Storm_Roller::doDownIconAni(bool onlyTheRest) {
    Slot_MultiplierRoller::doDownIconAni(onlyTheRest);
    ShowValuesInWindow();
}

void Storm_Roller::OnSymbolLanded(int place, bool first) {
    Slot_MultiplierRoller::OnSymbolLanded(place, first);
    PlayDropSound(place);
}

}  // namespace SLOTCOMMON_NS
