// What Jnnf's room tells: five reels with three pots, and the ox game, whose respins are its free games.
#pragma once

#include "slots/families/threepots/ThreePots.h"

namespace SLOTCOMMON_NS {

namespace Jnnf {
constexpr int kMostCells = 25;
constexpr int kOx = 2;  // a symbol

// The pots that open an ox game tell its size. Its cells count column by column, as those of the reels do.
constexpr int kOxSizes = 3;
constexpr int OxRows(int size) { return size + 2; }
constexpr int OxCells(int size) { return ThreePots::kColumns * OxRows(size); }
constexpr int kRespins = 3;  // at first, and after each new ox

enum CellKind { kNoOx = 0, kGoldOx = 1, kNewOx = 2 };
// In place of an ox's points.
constexpr int kMiniOx = 998, kMinorOx = 999;
constexpr int kOxJackpot = 5;  // a bonus type: the GRAND, without a pick

// What the player has left unfinished.
enum BonusStage { kInOxGame = 1, kBeforePick = 2, kBeforeBoth = 3 };

constexpr uint16_t kJackpotNotice = 0xA016;  // to all players
}  // namespace Jnnf

#pragma pack(push, 1)
struct JnnfBaseInfo {
    GameMsgHead head;
    int32_t unused;
    BaseInfoBase stBase;
    int32_t unused2;
    int32_t itemLevelBetIndex[kSymbolTiers];
    char unused3[28];
    int32_t fnCellKind[Jnnf::kMostCells];
    int32_t fnCellValue[Jnnf::kMostCells];
    char unused4[8];
    int32_t fnIntegral;  // the points of an ox game that is resumed
    int32_t bonusType;
    int64_t bonusMoney;
    ThreePotsInfo pots;
    int32_t bonusStage;
    int32_t fnOxCount;
    int32_t unused5;
};

struct JnnfGameInfo {
    GameMsgHead head;
    int32_t grid[Jnnf::kMostCells];
    int32_t fnCellValue[Jnnf::kMostCells];
    int32_t fnCellKind[Jnnf::kMostCells];
    int32_t gameType, unused;
    ThreePotsOutcome outcome;
    int32_t unused2;
};
#pragma pack(pop)
static_assert(sizeof(JnnfBaseInfo) == 656 && offsetof(JnnfBaseInfo, fnCellKind) == 376 &&
              offsetof(JnnfBaseInfo, pots) == 600);
static_assert(sizeof(JnnfGameInfo) == 408 && offsetof(JnnfGameInfo, outcome) == 320);

}  // namespace SLOTCOMMON_NS
