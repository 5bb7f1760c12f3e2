#include "slots/families/threepots/ThreePots.h"

#include <algorithm>

#include "app/GameSceneBase.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

int ThreePots::JackpotOf(int bonusType) {
    if (bonusType < 1) return 0;
    if (!OpensPick(bonusType)) return kMiniJackpot;
    return bonusType < 10 ? bonusType : std::min(bonusType % 10 + 1, kDoubleGrand);
}

std::vector<int> ThreePots::RevealScript(int bonusType) {
    if (!OpensPick(bonusType)) return {};
    const int won = bonusType % 10;
    if (won == kUpgradeCoin) return RevealList(won, won, kCoinsToUpgrade + 1);
    std::vector<int> script = RevealList(won, kJackpotLevels);
    // None of them is one of the last two.
    for (int coin = 0; bonusType >= 10 && coin < kCoinsToUpgrade; ++coin)
        script.insert(script.begin() + Random::between(0, static_cast<int>(script.size()) - 3), kUpgradeCoin);
    return script;
}

std::vector<int> ThreePots::ScatterColours(int scatterKinds, int scatters) {
    static const std::vector<int> kSets[] = {
        {kBlue}, {kGreen}, {kRed}, {kBlue, kGreen}, {kBlue, kRed}, {kRed, kGreen}, {kBlue, kRed, kGreen}};
    if (scatterKinds < 0 || scatterKinds >= std::ssize(kSets)) return {};
    const std::vector<int>& set = kSets[scatterKinds];
    const int last = static_cast<int>(set.size()) - 1;
    std::vector<int> colours;
    for (int i = 0; i < scatters; ++i) colours.push_back(set[i <= last ? i : Random::between(0, last)]);
    ShuffleReveals(colours);
    return colours;
}

bool ThreePots::IsTall() { return GameSceneBase::m_ptBOffset.y > 0; }

ThreePotsState& Pots() {
    static ThreePotsState state{};
    return state;
}

int64_t ThreePotsState::JackpotValue(int level, int64_t totalBet, int64_t pool) const {
    if (level == ThreePots::kDoubleGrand)
        return SlotProduct<int64_t>(2, JackpotValue(kGrandJackpot, totalBet, pool));
    if (level < kMiniJackpot || level > kGrandJackpot) return 0;
    return AddAmount(SlotProduct<int64_t>(totalBet, rates[level - 1]), level == kGrandJackpot ? pool : 0);
}

int64_t ThreePotsState::getBonusMoneyByType(int level) const {
    return JackpotValue(level, ScreenState::Logic()->getTotalPlayMoney(),
                        resultGrandBase > 0 ? resultGrandBase : grandBase);
}

int ThreePotsState::BetTier() const {
    return UnlockedLevel(itemLevelBetIndex, ScreenState::Logic()->getTotalPlayMoney());
}

int ThreePotsState::SymbolAtBet(int symbol, int best) const {
    constexpr int kToLesserForm = 5;
    const bool isLocked = symbol >= best && symbol < best + kSymbolTiers - BetTier();
    return isLocked ? symbol + kToLesserForm : symbol;
}

int ThreePotsState::getCurScatterResult() {
    if (m_vcScatterResult.empty()) return ThreePots::kBlue;
    const int colour = m_vcScatterResult.front();
    m_vcScatterResult.erase(m_vcScatterResult.begin());
    return colour;
}

bool ThreePotsState::WasOpenedBy(ThreePots::Colour pot) const {
    constexpr int kBoth = 3;
    return fuNiuLevel == kBoth || fuNiuLevel == (pot == ThreePots::kBlue ? 1 : 2);
}

void ThreePotsState::TakePotLevels(const int32_t* levels) {
    for (int pot = 0; pot < ThreePots::kPots; ++pot)
        potLevel[pot] = std::clamp(levels[pot], 0, ThreePots::kFullPot);
}

}  // namespace SLOTCOMMON_NS
