// The bets of a slot game: what they cost, and which ones the player may choose.
#include <algorithm>

#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTCOMMON_NS {
namespace {

bool IsBetIndex(int index) { return index >= 0 && index < kSlotBetNum; }
int NearestBetIndex(int index) { return std::clamp(index, 0, kSlotBetNum - 1); }

// More than anybody has if it isn't a price at all.
int64_t Price(std::initializer_list<int64_t> factors) {
    int64_t price = 1;
    for (const int64_t factor : factors)
        if (factor < 0 || __builtin_mul_overflow(price, factor, &price)) return INT64_MAX;
    return price;
}

}  // namespace

void Slot_BaseGameLogic::SetBaseInfoBase(const BaseInfoBase& info) {
    const int highest = NearestBetIndex(info.iMaxBetIndex);
    const int lowest = std::min(NearestBetIndex(info.iMinBetIndex), highest);
    BaseInfoBase& base = m_baseLocalInfo.m_baseInfo;
    base = info;
    base.iMaxBetIndex = highest;
    base.iMinBetIndex = lowest;

    int& index = m_baseLocalInfo.m_iBetIndex;
    index = std::clamp(index, lowest, highest);
    for (int i = lowest; i <= highest; ++i) {
        if (base.iUnitBets[i] != base.iUnitBet || base.iBetNums[i] != base.iBetNum) continue;
        index = i;
        break;
    }
    const int unlocked = m_baseLocalInfo.m_iUnLockBetIndex;
    const int allowed = CheckTurboBetEndTime() ? std::max(unlocked, m_iTurboMinBetIndex) : unlocked;
    const bool isOffered = m_iTurboLaterBetIndex > 0 || m_iBuyFeatureMinBetIndex > 0;
    if (unlocked >= 0 && allowed < index && !isOffered) index = allowed;
    m_baseLocalInfo.m_iResultBetIndex = index;  // an unfinished game goes on at it
    m_baseLocalInfo.m_bBaseInfoOK = true;
}

void Slot_BaseGameLogic::SetBaseInfoBaseEx(Bytes info) {
    if (info.size() < BaseInfoBaseEx::kLeastBytes) return;
    const auto extension = ReadRecord<BaseInfoBaseEx>(info, BaseInfoBaseEx::kLeastBytes);
    m_baseLocalInfo.m_iUseServerMinBet = extension->iUseServerMinBet;
    for (size_t i = 0; i < m_baseLocalInfo.m_betAdvice.size(); ++i)
        m_baseLocalInfo.m_betAdvice[i] = {extension->iMoney[i], NearestBetIndex(extension->cBetIndex[i])};
    if (info.size() < sizeof(BaseInfoBaseEx)) return;
    m_baseLocalInfo.m_iPendingBuyBet = extension->iPendingBuyBet;
    m_baseLocalInfo.m_iBetAdviceDivisor = extension->iBetAdviceDivisor;
}

void Slot_BaseGameLogic::SetBaseInfoBaseEx2(const BaseInfoBaseEx2& info) {
    for (size_t i = 0; i < m_baseLocalInfo.m_moreBetAdvice.size(); ++i)
        m_baseLocalInfo.m_moreBetAdvice[i] = {info.iMoney[i], NearestBetIndex(info.cBetIndex[i])};
}

void Slot_BaseGameLogic::setBetIndex(int index) {
    const BaseInfoBase& base = m_baseLocalInfo.m_baseInfo;
    m_baseLocalInfo.m_iBetIndex = index < base.iMinBetIndex   ? base.iMaxBetIndex
                                  : index > base.iMaxBetIndex ? base.iMinBetIndex
                                                              : index;
}

int64_t Slot_BaseGameLogic::getTotalBet() { return getTotalBetByBetIndex(m_baseLocalInfo.m_iBetIndex); }

int64_t Slot_BaseGameLogic::getTotalBetByBetIndex(int index) {
    const BaseInfoBase& base = m_baseLocalInfo.m_baseInfo;
    return IsBetIndex(index) ? Price({base.iUnitBets[index], base.iBetMultiple}) : 0;
}

int64_t Slot_BaseGameLogic::getTotalPlayMoney() {
    return getTotalPlayMoneyByBetIndex(m_baseLocalInfo.m_iBetIndex);
}

int64_t Slot_BaseGameLogic::getTotalPlayMoneyByBetIndex(int index) {
    const BaseInfoBase& base = m_baseLocalInfo.m_baseInfo;
    return IsBetIndex(index)
               ? getTotalPlayMoneyByUnitBetAndBetNum(base.iUnitBets[index], base.iBetNums[index])
               : 0;
}

int64_t Slot_BaseGameLogic::getTotalPlayMoneyByUnitBetAndBetNum(int unitBet, int betNum) {
    return Price({unitBet, betNum, m_baseLocalInfo.m_baseInfo.iBetMultiple});
}

int Slot_BaseGameLogic::getBetIndexByTotalBetMoney(int64_t total) {
    for (int i = 0; i < kSlotBetNum; ++i)
        if (const int64_t price = getTotalPlayMoneyByBetIndex(i); price > 0 && price == total) return i;
    return 0;
}

int Slot_BaseGameLogic::getBetUnLockIndex() {
    const int vip = VK_LogicLayer::GetVip();
    const auto isReached = [](auto have, int need) { return need > 0 && have >= need; };
    int index = kSlotBetNum - 1;
    while (index >= 0 && !isReached(vip, m_gameExtraInfo.iNeedVip[index]) &&
           !isReached(m_baseLogicInfo.m_fNowExp, m_gameExtraInfo.iNeedLevel[index]))
        --index;
    m_iLastUnLockIndex = index;

    if (!m_bTurboError) {
        if (CheckTurboBetEndTime())
            index = std::max(index, m_iTurboMinBetIndex);
        else if (m_iTurboLaterBetIndex > 0)
            index = std::max(index, m_iTurboLaterBetIndex);
    }
    return m_iBuyFeatureMinBetIndex > 0 ? std::max(index, m_iBuyFeatureMinBetIndex) : index;
}

int Slot_BaseGameLogic::GetSeverShowMinBetIndex() const {
    const int64_t millions = m_baseLogicInfo.m_lMoney / 1'000'000;
    int index = 0;
    const auto follow = [&](const auto& advices) {
        for (const Slot_BaseLocalInfo::BetAdvice& advice : advices) {
            if (advice.iMillions == 0) return false;
            if (advice.iMillions <= millions) index = advice.iBetIndex;
        }
        return true;
    };
    if (follow(m_baseLocalInfo.m_betAdvice)) follow(m_baseLocalInfo.m_moreBetAdvice);
    return index;
}

}  // namespace SLOTCOMMON_NS
