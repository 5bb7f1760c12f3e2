#include "slots/themes/storm/Storm_GameLogic.h"

#include <algorithm>

#include "framework/FormatText.h"

namespace SLOTCOMMON_NS {

using namespace MultiplierBoard;

static int TierOfBall(int value) { return value >= 100 ? 3 : value >= 50 ? 2 : value >= 10 ? 1 : 0; }

static int CountInColumn(int column, int symbol) {
    const auto cells = std::span(Storm_GameLogic::m_gameInfo.iIconResult).subspan(column * kRows, kRows);
    return static_cast<int>(std::ranges::count(cells, symbol));
}

SlotResult Storm_GameLogic::ResultOf(const Storm_GameInfo& info) {
    const bool isMultiplied = info.iRoundWin < 1 && info.iRoundMultiple > 1;
    const int multiple = !isMultiplied         ? 1
                         : info.iFreeGame == 1 ? info.iFreeGameMultiple
                                               : info.iRoundMultiple;
    return {
        .gameType = info.iFreeGame,
        .freeTotal = info.iFreeGameTimes,
        .freeLeft = info.iFreeGameLeft,
        .freeWin = info.lFreeGameWin,
        .addLevel = info.fAddExp,
        .grid = info.iIconResult,
        .win = info.iSpinTotalWin > 0 ? SlotProduct<int64_t>(info.iSpinTotalWin, std::max(multiple, 1)) : 0};
}

int64_t Storm_GameLogic::LoneScatterWin() {
    const bool endsRound =
        s_gameInfo.iFreeGame != 1 && s_gameInfo.iRoundWin < 1 && s_gameInfo.iFreeGameLeft < 1;
    return endsRound ? std::max<int64_t>(s_gameInfo.iScatterWin, 0) : 0;
}

int64_t Storm_GameLogic::WinCap() { return CapOf(s_baseInfo.iMaxWinMul); }

void Storm_GameLogic::TakeBaseInfo() {
    s_gameInfo = {.iFreeGame = s_baseInfo.stBase.iGameType,
                  .iFreeGameTimes = s_baseInfo.stBase.iFreeTotal,
                  .iFreeGameLeft = s_baseInfo.stBase.iFreeLeft,
                  .iEliminateStep = s_baseInfo.iEliminateStep,
                  .iRoundWin = s_baseInfo.iRoundWin,
                  .iRoundMultiple = s_baseInfo.iRoundMultiple,
                  .iSpinTotalWin = s_baseInfo.iSpinTotalWin,
                  .iFreeGameMultiple = s_baseInfo.iFreeGameMultiple};
    std::ranges::copy(s_baseInfo.iIconResult, s_gameInfo.iIconResult);
    std::ranges::copy(s_baseInfo.iIconBouns, s_gameInfo.iIconBouns);
    std::ranges::copy(s_baseInfo.iIconLevel, s_gameInfo.iIconLevel);
    EvaluateResult();
}

void Storm_GameLogic::TakeGameInfo() {
    if (LacksItsChain(s_gameInfo.iFreeGame, s_gameInfo.iRoundWin)) s_gameInfo.iSpinTotalWin = 0;
    s_baseInfo.iGrandValue = s_gameInfo.iGrandValue;
    m_baseLocalInfo.m_bFreeGameAdd = s_gameInfo.iAddFreeGame != 0;
}

// --- balls

int Storm_GameLogic::GetBonusNextMul(int value) {
    const auto& ladder = s_baseInfo.iMulLadder;
    const int32_t* rung = std::ranges::find(ladder, value);
    if (rung == std::end(ladder)) return ladder[0];
    return rung + 1 == std::end(ladder) ? *rung : rung[1];
}

std::string Storm_GameLogic::getIconName(int symbol, int value, int kind) {
    if (symbol < 0 || symbol > kLastSymbol) return {};
    if (symbol != Storm::kBall) return FormatText("storm_icon_%d.png", symbol);
    if (value < 0 || (kind != Storm::kFixedBall && kind != Storm::kClimbingBall)) return {};
    return FormatText("storm_icon_2_%d_%d.png", TierOfBall(value), kind);
}

std::optional<Storm_GameLogic::BallLook> Storm_GameLogic::getBonusAni(int value, int kind) {
    constexpr struct {
        const char *name, *trail;
    } kColors[] = {{"green", "green"}, {"blue", "blue"}, {"purple", "ppurple"}, {"red", "red"}};
    if (value < 0) return std::nullopt;
    const auto& color = kColors[TierOfBall(value)];
    const bool climbs = kind != Storm::kFixedBall;
    return BallLook{FormatText("%s_%d", color.name, climbs ? 8 : 4), climbs ? "R" : "L",
                    FormatText("eff_spine_XK_slot_Riro_trail_%s.png", color.trail),
                    FormatText("eff_spine_XK_slot_Riro_trail_p_%s.plist", color.name)};
}

// --- how a grid comes in

std::array<int, kColumns> Storm_GameLogic::StopOffsets() {
    constexpr int kScattersOfSuspense = 3;
    std::array<int, kColumns> offsets = NearWinDelays(s_gameInfo.iIconResult, kScattersOfSuspense);
    if (s_gameInfo.iStormType == Storm::kStormFeature) offsets.fill(kAllAtOnce);
    return offsets;
}

float Storm_GameLogic::WaitAfterStop() {
    int last = 0;
    for (int column = 1; column < kColumns; ++column)
        for (const int symbol : {kScatter, Storm::kBall, Storm::kJackpotSymbol})
            if (CountInColumn(column, symbol) > 0) last = column;
    return CountInColumn(4, Storm::kBall) > 0 ? 1.33f : 0.2f + 0.1f * last;
}

}  // namespace SLOTCOMMON_NS
