// What Rara3's room tells: each train that lands on the board collects all coins there, and becomes a coin
// itself. There are five jackpots, of which the super one has a pool.
#pragma once

#include <array>

#include "slots/families/aboard/AllAboardLogic.h"

namespace SLOTCOMMON_NS {

namespace Rara3 {
using namespace AllAboard;

constexpr int kBoardInFreeGames = 3;  // a mode
enum Jackpot { kMini, kMinor, kMajor, kGrand, kSuper, kJackpots };
constexpr int kMiniCoin = 996;  // the coins of the next three jackpots follow
constexpr int kSuperWon = 5;    // a type of jackpot
enum CollectState { kCoinToCollect = 1, kNewTrain = 2 };

// -1 for a coin that is worth so many bets of a line.
constexpr int JackpotOfCoin(int value) {
    return value >= kMiniCoin && value < kMiniCoin + kSuper ? value - kMiniCoin : -1;
}

// The names of its files begin alike.
inline std::string Picture(const std::string& name) { return "slot_ab_zezo_" + name; }
inline std::string Skeleton(const std::string& name) { return "eff_spine_slot_ab_zezo_" + name; }
}  // namespace Rara3

#pragma pack(push, 1)
struct Rara3_BaseInfoNotice {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    int32_t iFreeGamePending;  // this and the next one until the feature is resumed
    int32_t iUnused2;
    int32_t iAllAboardLeft;
    int32_t iAllAboardTotal;
    int32_t iCoinValue[AllAboard::kCells];  // as the last result has them
    int32_t iUnused3;
    int64_t llAllAboardScore;
    int64_t llLastWin;
    int32_t iMultiple[Rara3::kJackpots];  // of the price of a spin
    int32_t iUnused4;
    int64_t llSuperPool;
    int32_t iLastBaseResult[AllAboard::kCells];
    int32_t iUnused5;
};

struct Rara3_GameInfoNotice {
    GameMsgHead head;
    int32_t iResult[AllAboard::kCells];
    int32_t iCoinValue[AllAboard::kCells];
    int32_t iCollectState[AllAboard::kCells];
    int32_t iGameType;
    int32_t iPrizeWarning;
    int32_t iFreeGameLeft;
    int32_t iUnused;
    int64_t llFreeGameWin;  // of the whole series, of the board too
    int32_t iFreeGameTotal;
    int32_t iAllAboardLeft;
    int32_t iAllAboardTotal;
    float fLevelExpAdd;
    int64_t llWin;  // of the spin; on the board that of all its spins
    int32_t iJackpotType;
    int32_t iUnused2;
    int64_t llJackpotWin;
    int64_t llSuperPool;
};
#pragma pack(pop)
static_assert(sizeof(Rara3_BaseInfoNotice) == 520 && offsetof(Rara3_BaseInfoNotice, llSuperPool) == 448);
static_assert(sizeof(Rara3_GameInfoNotice) == 264 && offsetof(Rara3_GameInfoNotice, llWin) == 232);

class Rara3_GameLogic : public AllAboardLogic<Rara3_GameLogic, Rara3_BaseInfoNotice, Rara3_GameInfoNotice> {
public:
    Rara3_GameLogic() : AllAboardLogic("rara3_game_config.conf") {}
    static SlotResult ResultOf(const Rara3_GameInfoNotice& info);

    // What a coin is worth at a bet of so many coins on so many lines.
    static int64_t AmountOfCoin(int value, int64_t stake, int lines);
    int64_t getCoinScoreByPos(int cell);

    // Free games or a board that the player has left, and takes up now. False if there are none.
    static bool TakeUpFreeGames() { return std::exchange(s_baseInfo.iFreeGamePending, 0) > 0; }
    static bool TakeUpBoard() { return std::exchange(s_baseInfo.iAllAboardLeft, 0) > 0; }
    // It has been won.
    static void EmptySuperPool() { s_baseInfo.llSuperPool = 0; }

    std::array<int, AllAboard::kCells> m_iLastBaseResult = {};

protected:
    void TakeBaseInfo() override;
    void TakeGameInfo() override;
};

inline Rara3_GameLogic& Rara3Logic() { return *Rara3_GameLogic::shareGameLogic(); }
inline const Rara3_BaseInfoNotice& Rara3Base() { return Rara3_GameLogic::m_baseInfo; }
inline const Rara3_GameInfoNotice& Rara3Result() { return Rara3_GameLogic::m_gameInfo; }

}  // namespace SLOTCOMMON_NS
