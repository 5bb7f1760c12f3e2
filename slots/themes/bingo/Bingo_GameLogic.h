// What Bingo knows: a card for each bet, which spins fill, and the bingo game that completed lines start.
#pragma once

#include <map>
#include <vector>

#include "slots/framework/logic/Slot_ThemeLogic.h"
#include "slots/framework/rules/Slot_BaseSpeGameRule.h"
#include "slots/themes/bingo/BingoProtocol.h"

namespace SLOTCOMMON_NS {

// The bear's step, the balls, their win and the bonus mode in s_baseInfo are always the present ones. Steps,
// lines, cells and segments that it keeps exist.
class Bingo_GameLogic : public Slot_ThemeLogic<Bingo_GameLogic, Bingo_BaseInfo, Bingo_GameInfo> {
public:
    Bingo_GameLogic();

    static SlotResult ResultOf(const Bingo_GameInfo& info);
    // From the last ball until the next card is shown, its win is that of the bingo game.
    SlotResult GetLastResult() const override;
    Slot_BaseGameRule& GameRule() override { return m_gameRule; }
    bool CheckReplayVersion(int) const override { return true; }  // no recording can be played
    int64_t getBonusMoney() override { return m_baseLocalInfo.m_llBonusMoney; }
    void ParseResultFlag(int gameType) override;
    void CallBackHandleMainSocketNetMsg(Bytes message) override;

    int SendGameStartReq(int isFree, int unitBet, int betNum) override;
    int SendChangeBetReq(int unitBet, int betNum) {
        return SendInts(Bingo::kChangeBetReq, {unitBet, betNum});
    }
    int SendBingoGameStartReq(int kind, int cell, const BingoJackpots& jackpots);

    // --- the cards
    // A Bingo::BonusMode.
    static int IsInBonusGame() { return s_baseInfo.iBonusMode; }
    static void EndBonusGame();
    static int UnitBet();
    // The card that is played, and that of the bet, which is another one in the bonus free game.
    static BingoNote& Card() { return m_gameBingoNote[IsInBonusGame() ? Bingo::kBonusCard : UnitBet()]; }
    static BingoNote& CardOfBet() { return m_gameBingoNote[UnitBet()]; }
    // Coins, of which the cells' prizes and the jackpots are multiples.
    static int64_t ReferenceBet();
    static int64_t CoinsOf(int percent);

    // The neighbour to the left, to the right, below and above, then those at the corners. What lies outside
    // 0 to 24 is none.
    static int GetIndex(int cell, int direction);
    // The cells that a diamond's spread reaches in the present bonus mode; the centre too, which takes none.
    static std::vector<int> SpreadOf(int cell);
    // Puts the diamonds of the last result on the card.
    static void CollectDiamonds();

    // --- the bingo game
    static bool HasBalls() { return s_baseInfo.iBallsLeft > 0; }
    // What the balls that are left will call, the next one first.
    std::vector<int> CellsToCall() const;

    static inline std::map<int64_t, BingoNote> m_gameBingoNote;  // by unit bet
    std::vector<int> m_vcBingoLine;                              // that are still to be called
    // The last ball.
    int m_iBingoPos = 0, m_iBingoJpIndex = -1;
    int64_t m_llBingoWin = 0;
    // The card that has come with the last ball of a game; until the screen shows it.
    bool m_bNewNote = false;
    BingoNote m_newNote = {};

protected:
    bool IsStepOfRound(int type) const override {
        return type == Bingo::kBallReq || type == Bingo::kBall || Slot_ThemeLogic::IsStepOfRound(type);
    }
    void TakeBaseInfo() override;
    void TakeGameInfo() override;

private:
    void TakeProgress(int bearStep, int balls, const BingoLines& lines);
    void HandleChangeBetNotice(Bytes message);
    void HandleBingoGameInfoNotice(Bytes message);
    void TakeBall(const Bingo_BallNotice& ball);

    Slot_BaseSpeGameRule m_gameRule;
};

namespace Bingo {
inline Bingo_GameLogic& Game() { return *Bingo_GameLogic::shareGameLogic(); }
inline const Bingo_BaseInfo& Info() { return Bingo_GameLogic::m_baseInfo; }
inline const Bingo_GameInfo& Result() { return Bingo_GameLogic::m_gameInfo; }
}  // namespace Bingo

}  // namespace SLOTCOMMON_NS
