// What the cases of the games with three pots have in common.
#pragma once

#include "slots/families/threepots/ThreePots.h"
#include "tests/slots/themes/PotGameCase.h"

namespace SLOTCOMMON_NS {

// A spin costs 150.
constexpr int64_t kThreePotsPool = 50'000, kThreePotsGrand = 150'000 + kThreePotsPool;
constexpr int kClaimRequest = 2;

template <class BaseInfo>
BaseInfo ThreePotsBase(const BaseInfoBase& bets = UsualBets()) {
    alignas(8) BaseInfo base{};
    base.stBase = bets;
    std::ranges::copy(std::array{150, 250, 350, 450}, base.itemLevelBetIndex);
    base.pots = {.rates = {10, 20, 100, 1000}, .grandBase = kThreePotsPool, .potLevel = {2, 5, 0}};
    return base;
}

// Its scatters are red.
template <class GameInfo>
GameInfo ThreePotsResult(const SeenGrid& grid, int64_t win = 0) {
    alignas(8) GameInfo result{};
    PutByColumns(grid, result.grid);
    result.outcome = {.winMoney = win, .scatterKinds = 2, .grandBase = kThreePotsPool, .potLevel = {2, 6, 0}};
    return result;
}

// The MAJOR that has climbed to the GRAND. The room answers the claim with what is no spin.
template <class BaseInfo, class GameInfo>
ThemeRound ClimbingPick(GameInfo spin, BaseInfo comeBack) {
    spin.outcome.bonusType = comeBack.bonusType = 13;
    GameInfo answer{.gameType = kClaimRequest};
    const Sight climbed = [](const Stage& stage, Slot_BaseMainUILayer&) {
        return stage.Find("pick4") && stage.TextOf("pick4") == "400,000";
    };
    return {
        "pick",
        {Paid(spin)
             .Tap(BonusCards(16))
             .ComeBack(comeBack)
             .Show("pick", "Three upgrade coins have raised each jackpot by a level.", climbed, 0.3f),
         Spun(kClaimRequest, answer, kThreePotsGrand)
             .Show("jackpot", "The MAJOR pays the GRAND.", Opened(&Slot_BaseMainUILayer::m_pBonusWin), 4)},
        NeedText("jackpot4", "150,000")};
}

// The faces of the coins to pick.
inline std::vector<CaptionedSkeleton::Animation> PickFaces() {
    std::vector<CaptionedSkeleton::Animation> faces = {{"jinbi_idle_jin", "?"}, {"jinbi_idle_jp8", "MAJOR"}};
    int number = 0;
    for (const char* caption : {"UP", "GRAND", "MAJOR", "MINOR", "MINI"}) {
        ++number;
        for (const char* what : {"jinbi_fan_jp", "jinbi_idle_jp", "jinbi_pay_jp", "z_jinbi_pay_jp"})
            faces.push_back({what + std::to_string(number), caption});
    }
    return faces;
}

}  // namespace SLOTCOMMON_NS
