// The round of the missile game, and the player's part in it.
#pragma once

#include <algorithm>

#include "games/betting/betlist/BetListRoom.h"
#include "games/betting/missile/MissileMessages.h"

namespace ns_brmissile {

// The view's handlers write it, all widgets read it. It goes with the view.
class Missile_RoomInfo : public BetListRoom {
public:
    // By tier: from 1 up a multiple, else a share of the pool in hundredths of a percent, negated.
    using JpAwards = std::array<int, kTiers>;

    static Missile_RoomInfo* sharedBandarRoomInfo() { return Share(g_pRcoketTableInfo); }
    static void Destroy_RoomInfo() { g_pRcoketTableInfo = nullptr; }
    void Reset() override;

    // All but the bet index, which depends on more.
    void TakeTable(const Missile_TableInfoMsg& table);
    void setBetIndex(int index) { m_iBetIndex = ValidIndex(index); }
    int64_t Stake() const { return GetTotalBetMoney(m_iBetIndex); }
    // At this streak the player has to collect.
    int MostWins() const { return m_iMaxContinueWin[m_iBetIndex]; }
    // Auto mode collects now. Its target may have been typed for another stake.
    bool IsAtAutoTarget() const {
        return m_bAutoBet && m_iAutoArea != 0 && m_iContinueWinNum >= std::min(m_iAutoWinNum, MostWins());
    }

    void AddNewResult(const MissileGameHistory& outcomes);
    void SetLocalGameResult(const Missile_GameResultMsg& result);
    // The result's streak and winnings become the player's, once.
    void CountResult();
    const std::deque<MissileGameHistory>& GetAllCardType() const { return m_dqHistory; }
    // How often each area was hit in the rounds that are kept.
    std::array<int, kAreas> GetHistoryInfo() const;

    int m_iBetIndex = 0;
    int m_iMyBetArea = 0;           // in this round
    int64_t m_llTotalWinMoney = 0;  // not collected yet
    int m_iContinueWinNum = 0;      // the streak
    int m_iAutoArea = 0;            // of the last bet, which is made again in a streak and in auto mode
    bool m_bAutoBet = false;
    int m_iAutoWinNum = 5;  // the streak at which auto mode collects
    int m_iLeftTime = 0;    // seconds of the countdown bars
    PerIndex m_iMaxContinueWin{};
    int m_iJpMinBetIndex = 0;
    std::array<JpAwards, kBetLevels> m_iJpAward{};
    std::vector<JpAwards> m_vcJpGroup;  // those rows, without the ones that repeat
    int m_iBounsTier = kNoTier;         // awarded, and not paid yet
    Missile_GameResultMsg m_GameResult;

private:
    bool m_bCountsResult = false;  // until it has been counted
    void RefreshAllCardType(const Missile_TableInfoMsg& table);
    void SetJpConfig();

    static std::unique_ptr<Missile_RoomInfo> g_pRcoketTableInfo;
    std::deque<MissileGameHistory> m_dqHistory;  // oldest first
};

}  // namespace ns_brmissile
