#include "games/betting/missile/Missile_RoomInfo.h"

namespace ns_brmissile {

std::unique_ptr<Missile_RoomInfo> Missile_RoomInfo::g_pRcoketTableInfo;

// Auto mode outlasts a new login.
void Missile_RoomInfo::Reset() {
    BetListRoom::Reset();
    m_dqHistory.clear();
    m_llTotalWinMoney = 0;
    m_iMyBetArea = m_iContinueWinNum = 0;
    m_bCountsResult = false;
}

void Missile_RoomInfo::TakeTable(const Missile_TableInfoMsg& table) {
    constexpr int kSecondsInHand = 2;
    SetState(table.cState);
    TakeBetList(table);
    for (int index = 0; index < kBetLevels; ++index) {
        m_iMaxContinueWin[index] = table.iMaxStreak[index];
        for (int tier = 0; tier < kTiers; ++tier) m_iJpAward[index][tier] = table.iJpAward[index][tier];
    }
    m_iJpMinBetIndex = SoundIndex(table.iJpMinBetIndex);
    SetJpConfig();
    m_iMyBetArea = IsArea(table.cMyArea) ? table.cMyArea : 0;
    // What he has bet before he came in isn't made again: auto mode may have been on, and is gone.
    if (m_iAutoArea != 0 && (m_iMyBetArea != 0 || !m_bAutoBet)) m_iAutoArea = m_iMyBetArea;
    m_iLeftTime = table.iLeftSeconds > kSecondsInHand ? table.iLeftSeconds - kSecondsInHand : 0;
    m_llTotalWinMoney = table.llTotalWin;
    m_iContinueWinNum = table.iStreak;
    m_bCountsResult = false;
    m_iBounsTier = IsTier(table.iTier) ? table.iTier : kNoTier;
    m_iAdviceRate = table.iAdviceRate;
    RefreshAllCardType(table);
}

void Missile_RoomInfo::SetJpConfig() {
    m_vcJpGroup.clear();
    for (const JpAwards& awards : m_iJpAward) {
        if (awards.front() < 1) return;
        if (m_vcJpGroup.empty() || awards != m_vcJpGroup.back()) m_vcJpGroup.push_back(awards);
    }
}

void Missile_RoomInfo::RefreshAllCardType(const Missile_TableInfoMsg& table) {
    m_dqHistory.clear();
    for (int round = 0; round < kKeptRounds && table.iHistory[round][0] >= 0; ++round) {
        MissileGameHistory& outcomes = m_dqHistory.emplace_back();
        for (int area = 0; area < kAreas; ++area)
            outcomes[area] = static_cast<int8_t>(table.iHistory[round][area]);
    }
}

void Missile_RoomInfo::SetLocalGameResult(const Missile_GameResultMsg& result) {
    m_GameResult = result;
    m_bCountsResult = result.cTookPart > 0;
    if (m_bCountsResult) m_iBounsTier = IsTier(result.iTier) ? result.iTier : kNoTier;
}

void Missile_RoomInfo::CountResult() {
    if (!std::exchange(m_bCountsResult, false)) return;
    m_iContinueWinNum = m_GameResult.iStreak;
    m_llTotalWinMoney = m_GameResult.llTotalWin;
}

void Missile_RoomInfo::AddNewResult(const MissileGameHistory& outcomes) {
    if (m_dqHistory.size() >= kKeptRounds) m_dqHistory.pop_front();
    m_dqHistory.push_back(outcomes);
}

std::array<int, kAreas> Missile_RoomInfo::GetHistoryInfo() const {
    std::array<int, kAreas> hits{};
    for (const MissileGameHistory& outcomes : m_dqHistory)
        for (int area = 0; area < kAreas; ++area) hits[area] += outcomes[area] == kHit;
    return hits;
}

}  // namespace ns_brmissile
