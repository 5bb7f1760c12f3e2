// What Tree's room tells: five reels with pay lines, wilds that cover a reel or bring respins, and free games
// on a grid of coins.
#pragma once

#include "slots/framework/logic/Slot_ThemeLogic.h"

namespace SLOTCOMMON_NS {

namespace Tree {
constexpr int kScatter = 0, kBlank = 12, kMulWild = 33;
constexpr int kCoin = 100, kRedCoin = 200, kGoldCoin = 300;
// The reels have the first four rows of the grid.
constexpr int kColumns = 5, kRows = 5, kReelRows = 4, kCells = kColumns * kRows;
constexpr int kMostGolds = 10;  // on the tree
using Grid = std::array<int32_t, kCells>;

// The first three are inside the respins; with the last two the wilds jump.
enum WildRespinState { kPlainSpin = 0, kFirstWilds = 1, kWildRespin = 2, kLastWildRespin = 3 };
enum FeatureFlag { kTriggers = 1, kGoldsFly = 3 };

constexpr bool IsCoin(int symbol) { return symbol == kCoin || symbol == kRedCoin || symbol == kGoldCoin; }
}  // namespace Tree

#pragma pack(push, 1)
struct Tree_BaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    Tree::Grid iIcons, iIconMuls;
    int32_t iGoldNum;
    int32_t iRespinLeft;
    int64_t llTotalWin;  // of the wild respins so far
};

struct Tree_GameInfo {
    GameMsgHead head;
    int32_t iGameType;
    int32_t iFreeTotal;
    int32_t iFreeLeft;
    int64_t llFreeWin;
    float fAddLevel;
    char unused[4];
    int64_t llWinMoney;
    int64_t llWildRespinWin;  // of all wild respins, paid with the last one
    Tree::Grid iIcons, iIconMuls;
    int32_t iReelWildMul[Tree::kColumns];  // above 0 for a reel that is one wild
    int32_t iGoldNum;
    int32_t iRespinLeft;
    int32_t iWildRespinState;
    int32_t iFeatureFlag;
    int32_t iWarning;
};
#pragma pack(pop)
static_assert(sizeof(Tree_BaseInfo) == 544 && offsetof(Tree_BaseInfo, iGoldNum) == 528);
static_assert(sizeof(Tree_GameInfo) == 296 && offsetof(Tree_GameInfo, iReelWildMul) == 256);

// What a free spin has brought.
struct Tree_CoinLanding {
    // Three red coins: the first two go into the third one, which is worth what they were.
    struct Merge {
        int first, second, target, sum;
        bool operator==(const Merge&) const = default;
    };
    bool hasMoreCoins = false, hasGold = false;
    std::optional<Merge> merge = {};
    std::vector<int> newRedCoins = {};  // that are left after it
    bool operator==(const Tree_CoinLanding&) const = default;
};

// The grid of the free games. Its coins change as the player sees what becomes of them.
struct Tree_CoinBoard {
    void PutCoin(int cell, int value) {
        icons[cell] = Tree::kCoin;
        values[cell] = value;
    }
    int AddTo(int cell);  // 1; answers the value
    // The cells whose coins count.
    std::vector<int> CoinCells() const;
    // What a spin has brought. Red coins merge.
    Tree_CoinLanding Land(const Tree_CoinBoard& before);

    Tree::Grid icons = {}, values = {};
};

// The iGoldNum of its results is no more than the tree holds.
class Tree_GameLogic : public Slot_ThemeLogic<Tree_GameLogic, Tree_BaseInfo, Tree_GameInfo> {
public:
    Tree_GameLogic() : Slot_ThemeLogic("moneytree_game_config.conf") {}

    bool CheckSymbolID(int) override { return true; }
    void ChangeReslutForParseGameInfo(std::span<int> grid, int gameType) override;

    // In free games no activity coins fly.
    void ParseResultFlag(int gameType) override;

    // Of the last result; 0 if that reel isn't wild.
    static int WildMulOf(int column);
    // The number of a wild's picture, and the colour in the names of its animations.
    struct WildColor {
        int picture;
        const char* name;
    };
    static WildColor CheckMulWild(int multiple);

    static inline Tree_CoinBoard m_coins, m_lastCoins;  // now, and at the last request
    // What the reels land on: where a wild jumps to, it's a plain symbol.
    static inline Tree::Grid m_iShowIcons = {};

protected:
    void TakeBaseInfo() override;
    void KeepLastInfo() override;
    void TakeGameInfo() override;
};

}  // namespace SLOTCOMMON_NS
