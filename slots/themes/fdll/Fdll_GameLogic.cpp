/*
 * Turns what the room sends about a spin into the state that the screen reads: the counts of the
 * bags, the pools, the grid before the mysteries open, and the part of the win that no jackpot has
 * taken yet. TakeGameInfo clears the last spin, copies the new one and lets its helpers fill the
 * flags. The static queries read the shared base record, in which the bags are counted for each
 * bet apart.
 */
#include "slots/themes/fdll/Fdll_GameLogic.h"

#include <algorithm>

namespace SLOTCOMMON_NS {

using namespace fdll;

namespace {

int KnownBet(int betIndex) { return std::clamp(betIndex, 0, kSlotBetNum - 1); }

}  // namespace

// --- the bags

int Fdll_GameLogic::BagCount(int betIndex, int kind) {
    constexpr int kMost = 999'999;
    return std::clamp<int>(s_baseInfo.iBagCounts[KnownBet(betIndex)][kind], 0, kMost);
}

// The full threshold is tested first, since a full count passes both. With thresholds of 10 and
// 20, a count of 15 gives 1 and one of 20 gives 2.
int Fdll_GameLogic::GetFudaiState(int kind) {
    if (kind < 0 || kind >= kBags) return 0;
    const FdllBaseInfo::Thresholds from = s_baseInfo.stThresholds[kind];
    const int count = GetFudaiAccumNum(kind);
    return count >= from.iFull ? 2 : count >= from.iNearlyFull ? 1 : 0;
}

bool Fdll_GameLogic::HasStartedFreeGame(int kind) {
    // One bit for each kind: 5 stands for kinds 0 and 2. As -1 has all bits set, the test for more
    // than 0 keeps a negative number from meaning every bag.
    return s_baseInfo.iFullBags > 0 && (s_baseInfo.iFullBags >> kind & 1) != 0;
}

void Fdll_GameLogic::EmptyFullBags() {
    for (const Bag bag : kAllBags)
        if (HasStartedFreeGame(bag)) s_baseInfo.iBagCounts[KnownBet(Local().m_iBetIndex)][bag] = 0;
}

int Fdll_GameLogic::FullBagCount() const {
    return static_cast<int>(std::ranges::count(m_iFudaiFlag, kBagFull));
}

void Fdll_GameLogic::MarkFullBags() {
    for (const Bag bag : kAllBags)
        if (HasStartedFreeGame(bag)) m_iFudaiFlag[bag] = kBagFull;
}

int64_t Fdll_GameLogic::JackpotValue(int betIndex, int level) {
    if (level < 0 || level >= kLevels) return 0;
    const int64_t base = s_baseInfo.llJPBase[level][KnownBet(betIndex)];
    return AddAmount<int64_t>(base, level < kPools ? s_baseInfo.llPools[level] : 0, 0);
}

void Fdll_GameLogic::EmptyPool(int level) {
    if (level >= 0 && level < kPools) s_baseInfo.llPools[level] = 0;
}

void Fdll_GameLogic::ForgetJackpotIcons() { std::ranges::fill(s_baseInfo.iJPCollected, 0); }

// --- a result

SlotResult Fdll_GameLogic::GetLastResult() const {
    SlotResult result = ResultOf(s_gameInfo);
    result.win = m_llWinLeft;
    return result;
}

int64_t Fdll_GameLogic::TakeJackpot(int64_t amount) {
    // From a win of 500, a jackpot of 300 gets 300 and leaves 200; a second one of 300 then gets
    // only 200. A negative amount takes nothing.
    const int64_t taken = std::clamp<int64_t>(m_llWinLeft, 0, std::max<int64_t>(amount, 0));
    m_llWinLeft -= taken;
    return taken;
}

void Fdll_GameLogic::ClearRollerResult() {
    m_iRollerResult = {};
    m_iFudaiFlag = {};
    m_bHasFudai = {};
    m_iJPAddValue = {};
    m_bMestoryOpen = false;
}

void Fdll_GameLogic::TakeGameInfo() {
    ClearRollerResult();
    m_llWinLeft = s_gameInfo.llWinMoney;
    std::ranges::copy(s_gameInfo.iPosItems, m_iItemsLeft.begin());
    // MarkFullBags reads this through HasStartedFreeGame, so it has to be set first.
    s_baseInfo.iFullBags = s_gameInfo.iFullBags;
    s_gameInfo.iBagUpdate == 1 ? TakeCountsAndPools() : MarkFullBags();
    // Copied before OpenMysteries writes the revealed symbol over the mysteries in the record.
    std::ranges::copy(s_gameInfo.iIcons, m_iRollerResult.begin());
    if (s_gameInfo.iReveal > 0) OpenMysteries();

    std::string items;
    for (const int item : s_gameInfo.iPosItems) items += (items.empty() ? "" : ",") + std::to_string(item);
    log("HandleGameInfoNotice iPosItems=[%s]", items.c_str());
}

// A count never goes down here.
void Fdll_GameLogic::TakeCountsAndPools() {
    int32_t* counts = s_baseInfo.iBagCounts[KnownBet(Local().m_iBetIndex)];
    for (const Bag bag : kAllBags) {
        if (counts[bag] >= s_gameInfo.iBagCounts[bag]) continue;
        counts[bag] = s_gameInfo.iBagCounts[bag];
        m_iFudaiFlag[bag] = kBagGrew;
    }
    for (int pool = 0; pool < kPools; ++pool) {
        const int64_t now = std::max<int64_t>(s_gameInfo.llPools[pool], 0);
        // The growth is found before the old value is overwritten: from 1000 to 1250 it is 250.
        m_iJPAddValue[pool] = now - std::max<int64_t>(s_baseInfo.llPools[pool], 0);
        s_baseInfo.llPools[pool] = now;
    }
}

// The reels show one mystery symbol for both; the lines are found with what is behind it.
void Fdll_GameLogic::OpenMysteries() {
    for (int cell = 0; cell < kCells; ++cell) {
        if (m_iRollerResult[cell] == kMystery || m_iRollerResult[cell] == kOtherMystery) {
            m_iRollerResult[cell] = kMystery;
            s_gameInfo.iIcons[cell] = s_gameInfo.iReveal;
        }
        if (const int item = s_gameInfo.iPosItems[cell]; IsBagItem(item))
            m_bHasFudai[item - kFirstBagItem] = true;
    }
}

}  // namespace SLOTCOMMON_NS
