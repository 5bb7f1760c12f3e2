#include "games/betting/betlist/BetListRoom.h"

#include "lobby/logic/VK_LogicLayer.h"

namespace ns_bgame_qv_game {

namespace {

// The last index behind the first gate that is higher than this; 0 if there is none.
int BehindNextGate(const BetListRoom::PerIndex& gates, int reached) {
    auto gate = std::ranges::find_if(gates, [reached](int needed) { return needed > std::max(reached, 0); });
    if (gate == gates.end()) return 0;
    while (gate + 1 != gates.end() && gate[1] == *gate) ++gate;
    return static_cast<int>(gate - gates.begin());
}

}  // namespace

void BetListRoom::OneGameReset() {
    B_RoomInfo::OneGameReset();
    m_ChatQueue.clear();
}

void BetListRoom::AddPlayerNodeToTable(const BClientPlayerInfo& record, bool self) {
    if (self) m_SelfNode.Take(record);
}

BetListRoom::BetCheck BetListRoom::CheckMyCanBet(int64_t amount) const {
    if (m_SelfNode.m_fLevel < static_cast<float>(m_iMinLevel)) return kLevelTooLow;
    return CheckMoneyOk(amount) ? kBetAllowed : kTooFewCoins;
}

int BetListRoom::getBetUnLockIndex() const {
    const int vip = VK_LogicLayer::GetVip();
    int open = kNoGates;
    for (int i = 0; i < kBetLevels; ++i) {
        const int level = m_iUnlockLevel[i], vipLevel = m_iUnlockVip[i];
        if ((vipLevel >= 1 && vip >= vipLevel) ||
            (level >= 1 && m_SelfNode.m_fLevel >= static_cast<float>(level))) {
            open = i;
        } else if (open == kNoGates && (level >= 1 || vipLevel >= 1)) {
            open = std::max(i - 1, m_iMinBetIndex);  // what lies before the first gate
        }
    }
    return open;
}

int BetListRoom::GetNextUnlockIndex() const {
    return std::max(BehindNextGate(m_iUnlockLevel, static_cast<int>(m_SelfNode.m_fLevel)),
                    BehindNextGate(m_iUnlockVip, VK_LogicLayer::GetVip()));
}

int BetListRoom::GetSeverShowMinBetIndex() const {
    const int64_t millions = m_SelfNode.m_llMoney / 1'000'000;
    int index = 0;
    for (int i = 0; i < kBetLevels && m_iShowMoneyLimit[i] != 0; ++i)
        if (millions >= m_iShowMoneyLimit[i]) index = m_cShowBetIndex[i];
    return index;
}

void BetListRoom::SetBetAdviceIndex(int& index) const {
    const int64_t fitting = m_SelfNode.m_llMoney / (m_iAdviceRate > 0 ? m_iAdviceRate : kUsualAdviceRate);
    const int64_t lowest = GetTotalBetMoney(m_iMinBetIndex), highest = GetTotalBetMoney(m_iMaxBetIndex);
    double nearest = 99'999'999'999'999;
    int best = 0;
    for (int i = 0; i < kBetLevels && m_iBetValue[i] != 0; ++i) {
        const int64_t stake = GetTotalBetMoney(i);
        if (stake < lowest) continue;
        if (stake > highest) break;
        const double distance = std::abs(static_cast<double>(fitting) - static_cast<double>(stake));
        if (distance >= nearest) continue;
        nearest = distance;
        best = i;
    }
    if (best > index) index = OpenIndex(best);
}

int BetListRoom::OpenIndex(int index) const {
    const int open = getBetUnLockIndex();
    return open == kNoGates ? index : std::min(index, open);
}

int BetListRoom::SuggestedIndex(int sent) const {
    int index = OpenIndex(std::max(GetSeverShowMinBetIndex(), SoundIndex(sent)));
    SetBetAdviceIndex(index);
    return index;
}

int BetListRoom::ValidIndex(int index) const {
    return index < m_iMinBetIndex || index > m_iMaxBetIndex ? m_iMinBetIndex : index;
}

int BetListRoom::TopIndex() const { return OpenIndex(m_iMaxBetIndex); }

BetListRoom::Step BetListRoom::StepIndex(int index, bool up) const {
    const int lowest = std::max(GetSeverShowMinBetIndex(), m_iMinBetIndex);
    if (!up) return {index > lowest ? index - 1 : TopIndex()};
    if (index >= m_iMaxBetIndex) return {lowest};
    const int open = OpenIndex(index + 1);
    return {open, open <= index};
}

}  // namespace ns_bgame_qv_game
