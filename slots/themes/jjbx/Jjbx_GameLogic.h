// Jjbx's logic.
#pragma once

#include "slots/themes/jjbx/Jjbx_StepBoard.h"

namespace SLOTCOMMON_NS {

// s_baseInfo is kept up to date: the kind of free game, the won jackpot and the pools.
class Jjbx_GameLogic : public Slot_PotGameLogic<Jjbx_GameLogic, JjbxBaseInfo, JjbxGameInfo> {
public:
    Jjbx_GameLogic();

    static SlotResult ResultOf(const JjbxGameInfo& info);
    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol <= Jjbx::kLastSymbol; }
    void CallBackHandleMainSocketNetMsg(Bytes message) override;
    void CallBackHandleAllSocketNetMsg(Bytes message) override;
    void ParseResultFlag(int gameType) override;
    // On the step-up board nothing wins, and what has landed stays.
    void ParseResult(std::span<const int> grid, int gameType, int freeGameType);

    // --- the choice. The screen hears of it when both the room has answered and the panel has shown it.
    void SendSelectFreeGameReq(int kind);
    void CallBackSelectFreeGame();
    int m_iSelectCount = 0;    // of these two
    int m_iReplaySelect = -1;  // the panel that the recorded player has chosen

    // --- jackpots
    int64_t getBonusMoney() override;
    // From 1 to 4; 0 is none.
    static int WonJackpot();
    static void EmptyPool(int level);
    // It's paid, and the pot begins anew.
    static void EndJackpot(int level);

    // --- free games and the step-up game
    static bool IsStepUp() { return s_baseInfo.iFreeGameType == Jjbx::kStepUp; }
    // With what the reels show.
    void BeginFreePlay();
    static void EndFreePlay() { s_baseInfo.iFreeGameType = Jjbx::kBaseGame; }
    // The board becomes the last result, for a player who comes back. Answers its symbols.
    Jjbx_StepBoard::Cells ResumeBoard();
    Jjbx_StepBoard m_board;

    // What the present bet has in the place of a symbol.
    static int SymbolOfTier(int symbol);

protected:
    bool IsStepOfRound(int type) const override {
        return type == Jjbx::kSelectReq || type == Jjbx::kSelectNotice ||
               Slot_PotGameLogic::IsStepOfRound(type);
    }
    void TakeBaseInfo() override;
    void TakeGameInfo() override;
    void EvaluateResult() override;

private:
    void HandleSelectGameInfoNotice(Bytes message);
    void HandleBonusJPInfoNotice(Bytes message);
    void TakeChoice(const JjbxSelectFreeGameNotice& answer);
    JjbxSelectFreeGameNotice RecordedChoice() const;
    static void PublishGrand();
};

inline Jjbx_StepBoard& StepBoard() { return Jjbx_GameLogic::shareGameLogic()->m_board; }

}  // namespace SLOTCOMMON_NS
