// What Train's room tells: bonus symbols that carry up to six coins, a board on which these are held, and a
// wheel that a train coin opens.
#pragma once

#include <array>

#include "slots/families/aboard/AllAboardLogic.h"

namespace SLOTCOMMON_NS {

namespace Train {
using namespace AllAboard;

constexpr int kWheel = 3;  // a mode
constexpr int kWheelSlots = 8, kMostCoins = 6;
// Kinds of coins; those above 0 are worth so many prices of a spin.
enum Coin { kNoCoin = 0, kMiniCoin = -1, kMinorCoin = -2, kMajorCoin = -3, kTrainCoin = -4 };
enum Jackpot { kMini = 1, kMinor = 2, kMajor = 3, kGrand = 4, kTrainMax = 5 };

// The cells whose coins the bonus symbol of that cell carries, itself among them.
std::vector<int> GroupOf(std::span<const int> groups, int cell);
}  // namespace Train

#pragma pack(push, 1)
struct Train_BaseInfo {
    static constexpr int kOnWheel = 2;  // a stage
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    int32_t iIcons[AllAboard::kCells];
    int32_t iCellValue[AllAboard::kCells];
    int32_t iCellKind[AllAboard::kCells];
    // Of the last spin of the reels. The wheel and the pool are as the last result has them.
    int32_t iGroupValue[AllAboard::kCells];
    int32_t iWheelResult[Train::kWheelSlots];
    int32_t iRespinLeft;  // of a board or wheel that is still to be resumed
    int32_t iBonusStage;
    int64_t llGrandPool;
    int32_t iMiniMul, iMinorMul, iMajorMul, iGrandMul, iTrainMaxMul;
    int32_t iUnused2;
    int64_t llTotalWin;  // of the feature that is to be resumed
};

struct Train_GameInfo {
    GameMsgHead head;
    int32_t iIcons[AllAboard::kCells];
    int32_t iCellValue[AllAboard::kCells];  // on the reels the number of its group, on the board its symbol
    int32_t iCellKind[AllAboard::kCells];   // a Train::Coin
    int32_t iWheelResult[Train::kWheelSlots];
    int32_t iGameType;
    int32_t iFreeTotal;
    int64_t llFreeWin;
    int32_t iFreeLeft;
    float fAddLevel;
    int64_t llWinMoney;
    int64_t llAllAboardWin;  // of the whole series, of free games too
    int64_t llRespinWin;
    int64_t llGrandWin;
    int32_t iRespinLeft;
    int32_t iUnused;
    int32_t iWarning;
    int32_t iUnused2;
    int64_t llGrandPool;
};
#pragma pack(pop)
static_assert(sizeof(Train_BaseInfo) == 648 && offsetof(Train_BaseInfo, iRespinLeft) == 600);
static_assert(sizeof(Train_GameInfo) == 304 && offsetof(Train_GameInfo, llAllAboardWin) == 256);

// The coins of the last result, until the player has seen them collected.
struct Train_Board {
    bool HasCoin(int cell) const { return symbol[cell] == Train::kBonus; }
    void PutCoin(int cell, int coin) {
        symbol[cell] = Train::kBonus;
        kind[cell] = coin;
    }
    int TakeCoin(int cell) { return std::exchange(kind[cell], Train::kNoCoin); }
    // The first cell with a train coin; -1 if there is none.
    int FindTrain() const;

    std::array<int, AllAboard::kCells> symbol = {}, kind = {};
};

class Train_GameLogic : public AllAboardLogic<Train_GameLogic, Train_BaseInfo, Train_GameInfo> {
public:
    Train_GameLogic() : AllAboardLogic("train_game_config.conf") {}

    // In free spins a wild fills its reel.
    void ChangeReslutForParseGameInfo(std::span<int> grid, int gameType) override;

    int64_t getBonusMoneyByType(int type);  // a Train::Jackpot
    static int MultipleOfJackpot(int type);
    static int MultipleOfCoin(int kind);
    // As Train::GroupOf, on the reels; empty without a bonus symbol.
    std::vector<int> GroupOn(int cell) const;

    // What the last result has won, until it's paid.
    int64_t TakeGrand() { return std::exchange(m_llGrand, 0); }
    int64_t TakeSeriesWin() { return std::exchange(m_llSeriesWin, 0); }
    // The spins of a board or wheel that the player has left, and takes up now.
    static int TakeUpRespins() { return std::exchange(s_baseInfo.iRespinLeft, 0); }

    Train_Board m_board;
    int64_t m_llGrand = 0, m_llSeriesWin = 0;
    std::array<int, AllAboard::kCells> m_iShowIcons = {};  // what the reels have landed on
    int m_iRespinCount = 0;                                // that are left, as the screen counts them
    bool m_bWheelFull = false;
    bool m_bGrandHit = false;  // by the spin that has opened the board

protected:
    void TakeBaseInfo() override;
    void TakeGameInfo() override;
    void EvaluateResult() override;
};

inline Train_GameLogic& TrainLogic() { return *Train_GameLogic::shareGameLogic(); }
inline const Train_BaseInfo& TrainBase() { return Train_GameLogic::m_baseInfo; }
inline const Train_GameInfo& TrainResult() { return Train_GameLogic::m_gameInfo; }

}  // namespace SLOTCOMMON_NS
