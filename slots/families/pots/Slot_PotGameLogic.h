// The logic of games in which a jackpot is claimed with a request that looks like a spin.
#pragma once

#include "slots/effects/RevealList.h"
#include "slots/framework/logic/Slot_ThemeLogic.h"

namespace SLOTCOMMON_NS {

enum JackpotLevel { kMiniJackpot = 1, kMinorJackpot, kMajorJackpot, kGrandJackpot };
constexpr int kJackpotLevels = kGrandJackpot;
// Of a skeleton that announces them all; the next one is its loop.
constexpr int JackpotAnimation(int level) {
    constexpr int kAnimations[kJackpotLevels] = {4, 6, 2, 0};
    return level >= kMiniJackpot && level <= kGrandJackpot ? kAnimations[level - 1] : 0;
}
constexpr int kSymbolTiers = 4;  // above the lowest one

// The room may answer a claim with a result, which is no spin. BaseInfo has iItemUnlockBet and
// iJackpotUnlockBet, GameInfo iBonusType.
template <class Theme, class BaseInfo, class GameInfo>
class Slot_PotGameLogic : public Slot_ThemeLogic<Theme, BaseInfo, GameInfo> {
    using ThemeLogic = Slot_ThemeLogic<Theme, BaseInfo, GameInfo>;

public:
    explicit Slot_PotGameLogic(const std::string& ruleFile) : ThemeLogic(ruleFile) { DropRecordedClaims(); }

    int SendGameStartReq(int kind, int unitBet, int betNum) override {
        m_bLastWasClaim = kind == kClaim;
        m_bAwaitsClaim |= m_bLastWasClaim;
        return ThemeLogic::SendGameStartReq(kind, unitBet, betNum);
    }

    static bool WinsJackpot(const GameInfo& info) { return info.iBonusType > 0; }
    // With each tier of the bet a better symbol takes the place of a worse one.
    static int SymbolTier() { return UnlockedLevel(ThemeLogic::m_baseInfo.iItemUnlockBet, TotalBet()); }
    static int UnlockedJackpot() {
        return UnlockedLevel(ThemeLogic::m_baseInfo.iJackpotUnlockBet, TotalBet());
    }

protected:
    virtual void TakeClaimAnswer(const GameInfo& info) {}

    void HandleResult(const GameInfo& info) override {
        const bool isAnswer = m_bLastWasClaim || (m_bAwaitsClaim && Theme::ResultOf(info).gameType == kClaim);
        m_bAwaitsClaim = false;
        isAnswer ? TakeClaimAnswer(info) : ThemeLogic::HandleResult(info);
    }

private:
    static constexpr int kClaim = 2;
    static int64_t TotalBet() { return Slot_BaseGameLogic::shareGameLogic()->getTotalPlayMoney(); }

    // A replay claims nothing.
    void DropRecordedClaims() {
        bool followsJackpot = false;
        std::vector<Bytes> spins;
        for (const Bytes record : this->m_vcReplayRecords) {
            alignas(8) const GameInfo info = *ReadRecord<GameInfo>(record);
            if (!followsJackpot || Theme::ResultOf(info).gameType != kClaim) spins.push_back(record);
            followsJackpot = Theme::WinsJackpot(info);
        }
        this->m_vcReplayRecords = std::move(spins);
    }

    bool m_bLastWasClaim = false, m_bAwaitsClaim = false;
};

}  // namespace SLOTCOMMON_NS
