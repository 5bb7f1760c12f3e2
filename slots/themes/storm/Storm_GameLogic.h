// What Storm's room tells: cascades with multiplier balls, four jackpots and a maximum win.
#pragma once

#include <optional>

#include "slots/families/multipliers/Slot_MultiplierLogic.h"

namespace SLOTCOMMON_NS {

namespace Storm {
constexpr int kBall = MultiplierBoard::kMultiplier, kJackpotSymbol = 12;
enum BallKind { kFixedBall = 0, kClimbingBall = 1 };  // the second gains with each fall
enum StormType { kStormFeature = 1, kMegaPrize = 2 };
enum Jackpot { kMini, kMinor, kMajor, kGrand, kJackpots };
constexpr const char* kJackpotNames[kJackpots] = {"mini", "minor", "major", "grand"};
constexpr int kSymbolsOfMini = 2;  // each one more wins the next jackpot
constexpr float kColumnDistance = 120;
}  // namespace Storm

#pragma pack(push, 1)
struct Storm_BaseInfo {
    GameMsgHead head;
    int32_t iUnused1;
    BaseInfoBase stBase;
    // The grid that the player has left, as a result tells it.
    int32_t iIconResult[MultiplierBoard::kCells];
    int32_t iIconBouns[MultiplierBoard::kCells];
    int32_t iIconLevel[MultiplierBoard::kCells];
    int32_t iEliminateStep;
    int32_t iUnused2;
    int64_t iRoundWin;
    int32_t iRoundMultiple;
    int32_t iUnused3;
    int64_t iSpinTotalWin;
    int32_t iUnused4;
    int32_t iFreeGameMultiple;

    int64_t iGrandValue;               // follows the results
    int32_t iJpMul[Storm::kJackpots];  // in prices of a spin
    int32_t iMulLadder[24];            // the values of a climbing ball
    int32_t iMaxWinMul;                // in prices of a spin
    int32_t iUnused5;
};

struct Storm_GameInfo {
    GameMsgHead head;
    int32_t iFreeGame;
    int32_t iFreeGameTimes;
    int32_t iFreeGameLeft;
    int64_t lFreeGameWin;
    float fAddExp;
    int32_t iIconResult[MultiplierBoard::kCells];
    int32_t iIconBouns[MultiplierBoard::kCells];  // the values of the balls
    int32_t iIconLevel[MultiplierBoard::kCells];  // and their kinds
    int32_t iEliminateStep;                       // 0 for the first grid of a spin
    int64_t iRoundWin;                            // of this grid
    int32_t iRoundMultiple;                       // above 1 the balls are collected
    int32_t iUnused1;
    int64_t iSpinTotalWin;      // of all grids so far, not multiplied
    int32_t iFreeGameMultiple;  // all balls of these free games together
    int32_t iAddFreeGame;
    int64_t iScatterWin;
    int64_t iJpWin;
    int32_t iStormType;
    int32_t iUnused2;
    int64_t iGrandValue;  // the pool on top of the grand jackpot
    int64_t iMaxWin;      // above 0 once it is reached
};
#pragma pack(pop)
static_assert(sizeof(Storm_BaseInfo) == 856 && offsetof(Storm_BaseInfo, iGrandValue) == 728);
static_assert(sizeof(Storm_GameInfo) == 472 && offsetof(Storm_GameInfo, iScatterWin) == 432);

class Storm_GameLogic : public Slot_MultiplierLogic<Storm_GameLogic, Storm_BaseInfo, Storm_GameInfo> {
public:
    Storm_GameLogic() : Slot_MultiplierLogic("storm_game_config.conf") {}

    static SlotResult ResultOf(const Storm_GameInfo& info);
    // What the scatters of a paid spin have won if no free games follow, which would pay it.
    static int64_t LoneScatterWin();
    // The most that a spin with the present bet can win.
    static int64_t WinCap();
    // The GRAND is won: its pool begins anew.
    static void EmptyGrandPool() { s_baseInfo.iGrandValue = 0; }
    // It has been shown, and the round goes on.
    static void EndJackpot() { s_gameInfo.iJpWin = 0; }

    // What a climbing ball is worth after the next fall.
    static int GetBonusNextMul(int value);
    // A symbol's picture; empty if there is no such symbol.
    static std::string getIconName(int symbol, int value, int kind);
    struct BallLook {
        std::string animation, side, trailPicture, trailParticles;
    };
    static std::optional<BallLook> getBonusAni(int value, int kind);

    // --- how the present grid comes in
    // For each column: one of MultiplierBoard::NearWinDelays, or kAllAtOnce.
    static constexpr int kAllAtOnce = -999;
    static std::array<int, MultiplierBoard::kColumns> StopOffsets();
    // Seconds in which its special symbols land, from the stop of the reels on.
    static float WaitAfterStop();

protected:
    void TakeBaseInfo() override;
    void TakeGameInfo() override;
};

}  // namespace SLOTCOMMON_NS
