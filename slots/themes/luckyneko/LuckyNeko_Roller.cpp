#include "slots/themes/luckyneko/LuckyNeko_Roller.h"

#include <cmath>

#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/luckyneko/LuckyNeko_GameLogic.h"
#include "slots/themes/luckyneko/LuckyNeko_Icon.h"

namespace SLOTCOMMON_NS {

static constexpr std::string_view kTopStrip =
    "9966475899cc67767782876769827438631988c7918696879689c976662b7237a679b999676578a9c678418b48857566777a";
static constexpr std::string_view guo_cheng_roller[TopReel::kReels] = {
    kTopStrip,
    "9b67ab9bba58cc7ab659aa9aa9b4a9c799cacb9ccb9bbacc4cbbbc2a9cc659b9ab930bc3c9c40a8909bcb983aacb2bb9c2b9",
    "865751343453557939663537462459c7564531567241c5662664a556b458633bb637537a66677c37657438576467a6546464",
    kTopStrip,
    "1a3c5c58b4c2ca55cb5a48acab56a4b99b52aaacac1caab5cc7c5cb5acb5aba72c71c3bc956a35ababbcb5baba8aa6bcbbac",
    "47439a4498728482b8969b454844bb89b89bb49994c8998188b88369988ab8c48b446bc974a828545914989498888b938481",
    "77c557c5767a2779785baa5ccc7a5caa6a93c5ac76c37cbca5c7545055ac7aaa708952a72ac0377acbc55a4455a857c707cc",
};

static constexpr float kBounce = 20;

// One in a hundred of the tall ones that pay has a silver frame.
static int SometimesSilver(int symbol, int height) {
    return TallCode::Of(symbol, height, symbol > kWildSymbol && height > 1 && Random::between(0, 99) == 2);
}

// --- the beginning

static int IdleSymbol(int reel, int height) {
    constexpr int kTall = 3, kChoices = 12;
    constexpr int kTallOnes[TopReel::kReels][kChoices] = {
        {12, 8, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11},  {2, 8, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11},
        {3, 7, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11},   {4, 5, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11},
        {12, 10, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11}, {4, 5, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11},
        {12, 10, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11}};
    constexpr int kLowOnes[TopReel::kReels][kChoices] = {
        {12, 12, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11}, {12, 0, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11},
        {11, 5, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11},  {12, 2, 0, 3, 4, 5, 6, 7, 8, 9, 10, 11},
        {1, 5, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11},   {2, 5, 2, 3, 4, 5, 0, 7, 8, 9, 10, 11},
        {12, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11}};
    return (height >= kTall ? kTallOnes : kLowOnes)[reel][Random::between(0, kChoices - 1)];
}

TallBoard LuckyNeko_Roller::FirstBoard() {
    // The heights from the bottom.
    constexpr std::string_view kLayouts[] = {"11111", "1112", "1121", "1211", "2111", "113", "131", "311",
                                             "122",   "212",  "221",  "23",   "32",   "14",  "41"};
    std::array<int, TopReel::kReels> counts = {};
    std::array<int, TopReel::kEntries> codes = {};
    for (int reel = 0; reel < TopReel::kReels; ++reel) {
        const int layouts = HasTallSymbols(reel) ? std::ssize(kLayouts) : 1;
        for (const char digit : kLayouts[Random::between(0, layouts - 1)])
            codes[reel * TopReel::kRows + counts[reel]++] =
                SometimesSilver(IdleSymbol(reel, digit - '0'), digit - '0');
    }
    return *TallBoard::Read(TopReel::kShape, counts, codes);
}

Slot_RollerStyle LuckyNeko_Roller::StyleOf(int reel) {
    constexpr float kFirstStone = 580;  // its middle
    Slot_RollerStyle style = WindowOf(reel, LuckyNeko::kLayout.cell, LuckyNeko::kLayout.cell.width);
    style.clipAbove = reel > 0;
    style.rollTime = 42;
    style.rollTimeAdd = 20;
    style.hop = kBounce;
    style.fall = {.hop = 3, .above = kFirstStone - style.itemHeight * (style.rows + 0.5f)};
    return style;
}

LuckyNeko_Roller::LuckyNeko_Roller(Slot_BaseMainUILayer* screen, int reel)
    : Slot_TopReelRoller(screen, StyleOf(reel)) {}

// --- the symbols

Slot_BaseIcon* LuckyNeko_Roller::NewIcon() { return make<LuckyNeko_Icon>(this); }

int LuckyNeko_Roller::getItemRandId() {
    if (m_iRollState != kRolling) return TallCode::Of(Random::between(LuckyNeko::kCat, TopReel::kLastSymbol));
    const int symbol = NextSymbolOf(guo_cheng_roller[m_iIndex]);
    if (!HasTallSymbols(m_iIndex)) return TallCode::Of(symbol);
    return SometimesSilver(symbol, Random::between(1, symbol <= kWildSymbol ? 2 : TopReel::kTallest));
}

void LuckyNeko_Roller::ShowPassing(Slot_BaseIcon* icon) {
    Slot_TopReelRoller::ShowPassing(icon);
    static_cast<LuckyNeko_Icon*>(icon)->SetX2(true);
}

void LuckyNeko_Roller::SortRoller() {
    for (const auto& icon : m_pIcon) static_cast<LuckyNeko_Icon&>(*icon).SetX2(true);
}

// --- the spin

float LuckyNeko_Roller::StartDelay() const { return 0.12f * std::max(m_iIndex - 1, 0); }

void LuckyNeko_Roller::startRoll() {
    SetRollerSlow(false);
    Slot_TopReelRoller::startRoll();
}

void LuckyNeko_Roller::stopRoll(bool) {
    if (m_iRollState == kRolling) m_iRollTime = std::min(m_iRollTime, 3 * m_iIndex + 5);
}

void LuckyNeko_Roller::SetRollerSlow(bool slow) {
    m_bSlow = slow;
    m_iSlowSteps = 0;
    m_style.hop = slow ? 0 : kBounce;
}

// It jumps up in one step, and sinks slowly.
void LuckyNeko_Roller::updateRoller() {
    m_style.bounceSpeed = m_iRollState == kRising ? kBounce : 2;
    Slot_TopReelRoller::updateRoller();
}

// It brakes while the result comes in, crawls for a while, and then makes for its place.
void LuckyNeko_Roller::ChangeSpeed() {
    constexpr int kBrakingSteps = 27;
    const auto brake = [this](float by) { m_fCurSpeed = m_fCurSpeed - by < 4 ? 3.3f : m_fCurSpeed - by; };
    if (!m_bSlow || m_iRollState == kRolling) {
        m_fCurSpeed = m_style.rollSpeed;
    } else if (m_iRollState == kPlacing) {
        brake(0.7f);
    } else if (m_iSlowSteps < kBrakingSteps) {
        if (m_iSlowSteps++ == 0) m_fSlowBy = (m_fCurSpeed - 3) / kBrakingSteps;
        brake(m_fSlowBy);
    } else {
        m_fCurSpeed = std::max(m_fCurSpeed - 0.5f, 7.0f);
    }
}

// --- the fall

void LuckyNeko_Roller::doDownIconAni(bool onlyTheRest) {
    m_iKept = 0;
    m_iFallSteps = {};
    for (const auto& icon : m_pIcon) {
        if (FootOf(*icon) < WindowHeight() - 1 && icon->getEliminateFlag() == 0)
            ++m_iKept;
        else
            static_cast<LuckyNeko_Icon&>(*icon).SetX2(true);
    }
    Slot_TopReelRoller::doDownIconAni(onlyTheRest);
}

int LuckyNeko_Roller::SymbolDelay(const Slot_FallStyle&, int place) const { return place < m_iKept ? 0 : 10; }

// Near its place a symbol gets a push. Without a stone it's there at once.
float LuckyNeko_Roller::FallSpeed(int place, float) {
    const int stones = ResultCount() - m_iKept;
    const float way = FootOf(*m_pIcon[place]) - m_fall[place].goal;
    if (stones < 1) return way;
    return 0.85f * stones * std::exp(0.1739f * ++m_iFallSteps[place]) + (way <= 30 * stones ? 20 : 0);
}

void LuckyNeko_Roller::OnSymbolLanded(int, bool first) {
    if (first && m_iIndex > 0) Slot_BaseSound::PlayEffectSound("neko_reel_down");
}

}  // namespace SLOTCOMMON_NS
