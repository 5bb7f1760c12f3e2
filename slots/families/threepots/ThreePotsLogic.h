// The logic of a game with three pots.
#pragma once

#include <algorithm>

#include "slots/families/threepots/ThreePots.h"

namespace SLOTCOMMON_NS {

// Keeps Pots() up to date. BaseInfo has itemLevelBetIndex, bonusType, bonusMoney and pots; GameInfo has grid,
// gameType and outcome.
template <class Theme, class BaseInfo, class GameInfo>
class ThreePotsLogic : public Slot_PotGameLogic<Theme, BaseInfo, GameInfo> {
    using PotLogic = Slot_PotGameLogic<Theme, BaseInfo, GameInfo>;

public:
    explicit ThreePotsLogic(const std::string& ruleFile) : PotLogic(ruleFile) { Pots() = {}; }

    static SlotResult ResultOf(const GameInfo& info) {
        const ThreePotsOutcome& outcome = info.outcome;
        return {info.gameType,   outcome.freeTotal, outcome.freeLeft, outcome.freeWin,
                outcome.expGain, info.grid,         outcome.winMoney};
    }
    static bool WinsJackpot(const GameInfo& info) { return info.outcome.bonusType > 0; }

    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol <= ThreePots::kLastSymbol; }
    int64_t getBonusMoney() override {
        return Pots().getBonusMoneyByType(ThreePots::JackpotOf(Pots().bonusType));
    }
    void ParseResultFlag(int gameType) override {
        PotLogic::ParseResultFlag(gameType);
        this->PutRestOfActCoins(ThreePots::kScatter);
    }

protected:
    // The room's code for the colours of the last result's scatters.
    virtual int ScatterKinds() const { return this->s_gameInfo.outcome.scatterKinds; }

    void TakeBaseInfo() override {
        const BaseInfo& info = this->s_baseInfo;
        Pots() = {info.pots, info.bonusType};
        Pots().TakePotLevels(info.pots.potLevel);
        std::ranges::copy(info.itemLevelBetIndex, Pots().itemLevelBetIndex.begin());
        Local().m_llBonusMoney = info.bonusMoney;
        if (this->IsInReplayGame()) Pots().bonusType = Pots().fuNiuLevel = 0;
    }

    // Whatever isn't a paid spin is a free one.
    void TakeGameInfo() override {
        const ThreePotsOutcome& outcome = this->s_gameInfo.outcome;
        const bool isFree = this->s_gameInfo.gameType != 0;
        Local().m_baseInfo.iGameType = isFree;
        Local().m_llBonusMoney = outcome.bonusMoney;
        Pots().bonusType = outcome.bonusType;
        Pots().fuNiuLevel = outcome.fuNiuLevel;
        Pots().TakePotLevels(outcome.potLevel);
        Pots().resultGrandBase = outcome.grandBase;
        if (!isFree) Pots().grandBase = outcome.grandBase;
        createScatterResult();
    }

    // Only counters and pots: the reels and the jackpot that is being shown stay as they are.
    void TakeClaimAnswer(const GameInfo& info) override {
        SlotResult counters = ResultOf(info);
        counters.gameType = Local().m_baseInfo.iGameType;
        this->CountResult(counters, this->s_baseInfo.stBase);
        Pots().TakePotLevels(info.outcome.potLevel);
        if (info.outcome.fuNiuLevel > 0) Pots().fuNiuLevel = info.outcome.fuNiuLevel;
    }

private:
    void createScatterResult() {
        const auto scatters =
            std::ranges::count(this->GetLastResult().grid.first(ThreePots::kCells), ThreePots::kScatter);
        Pots().m_vcScatterResult = ThreePots::ScatterColours(ScatterKinds(), static_cast<int>(scatters));
    }
};

}  // namespace SLOTCOMMON_NS
