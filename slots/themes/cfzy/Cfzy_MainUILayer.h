// Cfzy's main screen.
#pragma once

#include <optional>

#include "framework/SoundManage.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/themes/cfzy/Cfzy_GameLogic.h"

namespace SLOTCOMMON_NS {

class Cfzy_BackGround;
class Cfzy_EffectMain;
class Cfzy_FrameUILayer;
class Cfzy_RollerLayer;
class Cfzy_TopUILayer;
class NearWin;

// A win has no pop-up: the bar counts for as long as its tune plays. A bonus game comes before the free
// spins that are left, and is paid by itself, also in the middle of them.
class Cfzy_MainUILayer : public Slot_BaseMainUILayer {
public:
    // --- Cfzy_MainUILayer.cpp: the screen and the spin
    void onCreate() override;
    void NextFramePlayEnterEffect(Ref*) override;
    void CallBackUserLoginOK() override;
    // While the box offers free games, bar and frame tell of them.
    void NextFrameCheckFreeGame(Ref* sender) override;
    void DoReplayGameStart() override;
    void CallBackJPInfoNotice() override;
    // Removes the pop-up that has ended.
    void CallBackCloseEffect();

    void resetRoll() override;
    void startRoll() override;
    void stopRoll() override;
    void doFastStop() override;
    // Reels, the block and single cells report alike; the board tells which it is.
    void CallBackRollReBound(int index) override;
    void CallBackRollReStop(int index) override;
    void doShowActCoinEffect(float) override;
    void doRemoveItemEffect(float) override;
    void doAllAniEffectEnd(float) override;
    void doCheckPopEffect(float) override;
    void doCheckNextDothing(float) override;
    void NextCheckPop() override;

    // --- Wins.cpp
    void doShowAllLineEffect(float) override;
    void doShowOneLineEffect(float) override;
    float PlayWinEffectSound(int multiple) override;
    void doStopBigWin();
    // The win has been counted.
    void doShowBigWinEffect(float) override;

    // --- FreeGames.cpp
    void doEnterFreeGame(float) override;
    void doShowEnterFreeGame(float) override;
    void CallBackEnterFreeGame() override;
    void CallBackChangeFreeNum();
    void OnBtnContinueFreeGame(Ref*) override;
    void CallBackGetFreeGameMoney() override;
    void CallBackFreeGameFlyCoin() { FlyFreeGameMoneyInItsLook(); }

    // --- Respins.cpp: the bonus game, in the order of its steps
    void doEnterBonusGame(float) override;
    void CallBackChangeBonusGame();
    void OnBtnContinueBonusGame(Ref*) override;
    void CallBackEnterBonusGame() override;
    void CallBackCloseGrandJP();
    void CallBackCloseMajorJP();
    void doShowBonusEffect(int cell);
    void SetBonusSingleWin(int cell);
    void CallBackShowBonusWin();
    void CallBackGetBonusGameMoney() override;
    void CallBackBonusGameFlyCoin() { FlyGold(kBonusCoins); }
    void CallBackFirstFlyEnd(int flight) override;
    void CallBackAllFlyEnd(int flight) override;

    WeakRef<Cfzy_RollerLayer> m_pRollerLayer;
    WeakRef<Node> m_pBonusGameEnter, m_pJackpot;

protected:
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override;
    Vec2 PlaceOfCell(int column, int row) override;
    bool HasUnfinishedBonusGame() override { return RespinsLeft() > 0; }
    int TakeSpin(int unitBet, int betNum) override;
    Slot_RespinBoard* BoardInPlay() override;
    void GiveResult() override;
    void RemoveLandingEffects() override {}
    void ShowResult() override;

    void ShowFreeGameLook(bool on) override;
    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;

    bool HasWonBonusGame() override { return RespinsLeft() > 0 || m_bAllBonus || IsInBonusGame(); }
    bool BonusGoesFirst() const override { return true; }

private:
    static constexpr float m_fNextStepDelay = 0.2f;

    Cfzy_EffectMain& Effects() const;
    Cfzy_FrameUILayer& Frame() const;
    Cfzy_TopUILayer& TopBar() const;
    Cfzy::BoardState ShownBoard() const;
    bool IsInBonusGame() const { return IsRespinBoard(ShownBoard()); }
    static int RespinsLeft() { return Cfzy_GameLogic::RespinsLeft(); }
    // With its frame, counter and background.
    void ShowBoard(Cfzy::BoardState board);
    // The reels are back, and show these symbols.
    void ReturnToReels(Cfzy::BoardState board, const Cfzy::Board& symbols);
    // In place of what the bar has added up.
    void ShowTotalWin(int64_t coins);
    void ShowLandedScatters(int column);
    void ShowLandedBonusSymbols(int column);
    // Up to that column.
    static int CountBonusSymbols(int column);
    static bool MayWinBonusGame(int column);

    void ShowWinningCells(const std::vector<int>& marks);
    static bool IsWildWin();
    static std::vector<std::vector<int>> ChangePrizeLineOrder(const std::vector<std::vector<int>>& lines);
    void ShowBigWin(float);  // of any size; it hides the base's, which has other parameters
    void StartLineCycle();
    void StopOneLineEffect(float) { unschedule(&Slot_BaseMainUILayer::doShowOneLineEffect); }
    void ShowStopBigWinBtn(float);
    // After so many seconds; what the bag of props has won is shown first.
    void EndWinIn(float seconds, float bagSeconds);
    void CreateJbdjAni(float);

    static Cfzy::Board RandomBoard();
    void EndFreeGames();

    void doShowEnterBonusGame(float);
    void ShowBonusFrames();
    void DelayEnterBonusGame(float) { CallBackEnterBonusGame(); }
    void StartBonusRoller(float);
    void TakeRespin();
    void CallBackBonusStop(int cell);
    void doShowBonusGameResult(float);
    void doShowGrandJP(float);
    void doShowMajorJP(float);
    void ShowJackpot(Node* popUp, int kindInHistory, int64_t win);
    // The next Major, or else the other prizes.
    void ShowNextPrize(float untilMajor, float untilPrizes);
    void doShowBonusByOrder(float);
    void EndBonusGame();

    WeakRef<Cfzy_BackGround> m_pBackGround;
    WeakRef<NearWin> m_pNearWin;
    WeakRef<Node> m_pEffectEnter, m_pShowBonus;
    std::optional<SoundAttribute> m_volumes;  // from before the longest tune, while it plays
    bool m_bAllBonus = false;                 // until that bonus game is over
    bool m_bKeepLineEffect = false;           // the lines aren't shown anew when the spin is over
    bool m_bChangeTips = false;               // no bonus symbol has landed in this respin yet
    int m_iLastBonusPos = -1;                 // the one cell that is empty in this respin
};

}  // namespace SLOTCOMMON_NS
