// Tree's main screen.
#pragma once

#include "slots/families/strips/Slot_StripMainUILayer.h"

namespace SLOTCOMMON_NS {

class Tree_BottomUILayer;
class Tree_EffectMain;
class Tree_FrameUILayer;
struct Tree_CoinLanding;

// Wild respins cost nothing, and are paid together with the last one. Free games are played on the coin grid,
// where each spin goes
//
//     CallBackAllRespinRollStop - DoCheckNextGoldOver - RespinNextAct - doCheckPopEffect
//
// and the coins' multipliers are added up after the last one.
class Tree_MainUILayer : public Slot_StripMainUILayer {
public:
    // --- Tree_MainUILayer.cpp: the screen, the reels and their wins
    // On the reels, or on the coin grid.
    Vec2 CallBackGetItemPos(int cell, bool onCoinGrid) const;
    Tree_MainUILayer();
    void onCreate() override;
    void resetRoll() override;
    void CallBackGameInfoNotice() override;
    void CallBackSetIconWild(int column, int multiple);
    void CallBackRollReBound(int column) override;
    void CallBackAllRollStop() override;
    void doShowAllLineEffect(float) override;
    void CallBackEndBigWin() override;
    void doCheckPopEffect(float) override;
    void doCheckNextDothing(float) override;
    void doShowOneLineEffect(float) override;
    void CallBackTestButton(int number) override;

    // --- CoinGrid.cpp: free games
    void doEnterFreeGame(float) override;
    void OnBtnContinueFreeGame(Ref*) override;
    void CallBackFreeGameRandEnd();
    Vec2 CallBackGetGoldItemPos();
    // The tree has so many golds; or, unless `isCount`, the gold with that number arrives.
    void CallBackAddGoldNum(int number, bool isCount);
    void CallBackAddItemMul(int cell);
    // Sparks fly from a place, seen from the middle, and add 1 to each of these coins.
    struct GoldFlight {
        Vec2 from;
        float step = 0;       // seconds between two of them; with 0 they fly together
        bool isLast = false;  // of the spin, which then goes on
    };
    void CallBackGoldFly(const std::vector<int>& cells, const GoldFlight& flight);
    void CallBackSetRespinTotalMul(int value, bool isLast);

protected:
    Job UnfinishedGame() override;
    int TakeSpin(int unitBet, int betNum) override;
    Slot_RespinBoard* BoardInPlay() override;
    void GiveResult() override;
    Vec2 PlaceOfCell(int column, int row) override;
    Node* CreateRules() override;

    void initGameLayer(int mode) override;
    void BeginFreeGames() override { SetEnterFreeGameResAni(); }
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;

private:
    Tree_EffectMain& Effects() const;
    Tree_FrameUILayer& Frame() const;
    Tree_BottomUILayer& Bar() const;
    void AddBoards();
    void AddSlidingBars();
    // Answers the seconds until the last of them is there.
    float RevealWildReels();
    void doShowExpandWildTc(float);
    void PayLineWin();
    // Those that have any of these cells win. Answers the sum of their multipliers.
    int64_t ShowWildReels(const SlotCells& cells);
    void doShowWildRespinTc(float);
    void doWildRespinOneSpin(float);
    void OnBtnContinueWildRespinGame(Ref*);

    void PutCoinsOnGrid();
    void ShowCoinLabels();
    void SetEnterFreeGameResAni();
    void TakeFreeSpin();
    void CallBackRespinRollReBonud(int cell);
    void CallBackAllRespinRollStop();
    void DoCheckNextGoldOver(const std::vector<int>& newRedCoins);
    void RespinNextAct(float);
    void AddUpCoins();
    void CallBackShowBottomWinMoney();

    WeakRef<Slot_RespinBoard> m_pCoinGrid;
    WeakRef<Node> m_pBaseBgAni, m_pFreeBgAni;
    int m_iRespinTotalMul = 0;
};

}  // namespace SLOTCOMMON_NS
