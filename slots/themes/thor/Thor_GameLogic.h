// What Thor's room tells: cascades on a board of changing heights, and the turns of a turntable.
#pragma once

#include "slots/families/cascade/Slot_CascadeLogic.h"
#include "slots/themes/thor/ThorBoard.h"

namespace SLOTCOMMON_NS {

#pragma pack(push, 1)
struct Thor_BaseInfo {
    GameMsgHead head;
    int32_t iUnused1;
    BaseInfoBase stBase;
    // Of the grid that the player has left, as a result tells them.
    int32_t iResult[Thor::kEntries];
    int32_t iColLen[Thor::kReels];
    int32_t iEliminateStep;
    int32_t iUnused2;
    int64_t llStepWin;
    int64_t llTotalWin;
    int32_t iMultiple;
    int32_t iPaiZiBase, iPaiZiStep;  // what the turntable's levels are worth; their signs are pictures
    int32_t iZhuanPanStep;
};

struct Thor_GameInfo {
    GameMsgHead head;
    int32_t iGameType;
    int32_t iFreeTotal;
    int32_t iFreeLeft;
    int64_t llFreeWin;
    float fLevelAdd;
    int32_t iResult[Thor::kEntries];  // seven for each reel, from the top
    int32_t iColLen[Thor::kReels];    // so many of them count
    int32_t iEliminateStep;           // 0 for the first grid of a spin
    int64_t llStepWin;                // of this grid
    int64_t llTotalWin;               // of the spin so far
    int32_t iZhuanPanStep;            // the turntable's level, or how it has ended
    int32_t iMultiple;                // of wins in free games
};
#pragma pack(pop)
static_assert(sizeof(Thor_BaseInfo) == 592 && offsetof(Thor_BaseInfo, llStepWin) == 560);
static_assert(sizeof(Thor_GameInfo) == 288 && offsetof(Thor_GameInfo, llStepWin) == 264);

// The answer to a request of the turntable has no grid: it changes only the step and the free games, and the
// main screen hears CallBackBonusInfoNotice.
class Thor_GameLogic : public Slot_CascadeLogic<Thor_GameLogic, Thor_BaseInfo, Thor_GameInfo> {
public:
    Thor_GameLogic() : Slot_CascadeLogic("slot_gameConfig_thor.conf") {}

    static SlotResult ResultOf(const Thor_GameInfo& info);
    // Its grid is the board's cells.
    SlotResult GetLastResult() const override;
    const TallBoard& Board() const { return m_board; }
    bool CheckSymbolID(int code) override { return code >= 0 && code <= Thor::kLastCode; }
    bool CanCarryActCoin(int symbol) const override {
        return symbol > kWildSymbol && symbol != Thor::kHammer;
    }

    int SendGameStartReq(int isFree, int unitBet, int betNum) override;
    // At the present bet.
    void AskTurntable(Thor::Request request);
    // What the player of a recording has done next on the turntable.
    Thor::Request ReplayNextKind() const;
    // The turntable was lost, and with it the free games.
    void LoseFreeGames();

protected:
    bool AcceptsBaseInfo(const Thor_BaseInfo& info) override;
    bool AcceptsResult(const Thor_GameInfo& info) override;
    void TakeBaseInfo() override;
    int CheckReplayResult(const Thor_GameInfo& info) override;
    void HandleResult(const Thor_GameInfo& info) override;
    void EvaluateResult() override;

private:
    void EvaluateBoard();
    // Row by row, of a grid whose columns have so many cells.
    static void ResultLog(std::span<const int> grid, const char* tag, int rows);

    TallBoard m_board = Thor::EmptyBoard();
    bool m_bTurntableAsked = false;
};

}  // namespace SLOTCOMMON_NS
