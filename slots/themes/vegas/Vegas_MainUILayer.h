// Vegas's main screen.
#pragma once

#include "slots/families/lines/Slot_LineGameUILayer.h"
#include "slots/themes/vegas/VegasProtocol.h"

namespace SLOTCOMMON_NS {

class NearWin;
class Vegas_BigRoller;
class Vegas_EffectMain;
class Vegas_FrameUILayer;
class Vegas_ProgressBarUILayer;
class Vegas_RespinBoard;
class Vegas_Roller;

// After the wins of a spin comes the pick bonus, then respins, then free games. In free games one big reel
// stands in for the three in the middle, also during their respins.
class Vegas_MainUILayer : public Slot_LineGameUILayer {
public:
    Vegas_MainUILayer() : Slot_LineGameUILayer({}) { m_bChecksBetLock = false; }

    // --- Board.cpp: the screen and its looks
    void onCreate() override;
    void CallBackUserLoginOK() override;
    void SetFreeGameBigRoller() { UseBigRoller(true); }
    void SetNormalRoller() { UseBigRoller(false); }

    // --- Vegas_MainUILayer.cpp: the spin and its wins
    void startRoll() override;
    void resetRoll() override;
    void doRemoveItemEffect(float) override;
    void CallBackRollReBound(int column) override;
    void CallBackProgressUpdate();
    void doAllAniEffectEnd(float) override;
    void doShowAllLineEffect(float) override;
    void doShowOneLineEffect(float) override;
    void doCheckPopEffect(float) override;

    // --- Respins.cpp
    void doEnterReSpinGame(float);
    void CallBackEnterReSpinGame();
    void CreateGrandTips(float);
    void CallBackGreadJpEnd();
    void PlayRespinFlyEffect();
    void doShowRespinGameResult(float);
    void CallBackRespinWinEnd();
    void OnBtnContinueRespin(Ref*);
    WeakRef<Node> m_pRespinEnter, m_pGrandJp, m_pRespinWin;

    // --- Features.cpp: free games and the pick bonus
    void doEnterFreeGame(float) override;
    void doShowEnterFreeGame(float) override;
    void CallBackEnterFreeGame() override;
    void doShowFreeGameResult(float) override;
    void CallBackGetFreeGameMoney() override;
    void OnBtnContinueFreeGame(Ref*) override;
    void doEnterBonusGame(float) override;
    void CallBackEnterBonusGame() override;
    void CallBackExitBonusGame() override;
    void CallBackGetBonusGameMoney() override { CallBackExitScreenShot(); }
    void OnBtnContinueBonusGame(Ref*) override;
    void CallBackFirstFlyEnd(int flight) override;
    void CallBackAllFlyEnd(int flight) override;

protected:
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override;
    Vec2 PlaceOfCell(int column, int row) override;

    int TakeSpin(int unitBet, int betNum) override;
    Slot_RespinBoard* BoardInPlay() override;
    void GiveResult() override;
    void ShowResult() override;
    void ShowSpinWin() override;
    void AfterWins() override { doCheckPopEffect(0); }

    Job UnfinishedGame() override;
    const std::string& PromptText(int number) override;
    bool HasWonBonusGame() override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;

private:
    Vegas_EffectMain& Effects() const;
    Vegas_FrameUILayer& Frame() const;

    void AddBackings(Node* board);
    void AddRowLines(Node* board);
    void AddBorder(Node* board);
    void UseBigRoller(bool big);
    void ShowBoard(bool ofRespins);
    // In features the meter gives way to another background.
    void ShowFeatureLook(bool on);
    void ShowGrid(std::span<const int> grid, const Vegas::Values& values);
    // Whether that reel is seen, and whether it's the big one.
    bool IsReelSeen(int column) const { return !m_bBigRoller || column % 2 == 0; }
    bool IsBigReel(int column) const { return m_bBigRoller && column == Vegas::kBigColumn; }

    void ShowLandedValues(int column);
    void ShowLandedScatters(int column);
    void FlyScatters();
    void ShowLine(int line);
    void ShowWinners(const SlotCells& cells);
    void ShowOnBar(int64_t win);
    void AddToBar(int64_t win);

    bool IsRespinning() const;
    void ShowRespinBoard();
    void CallBackRespinRollerReBound(int cell);
    void CallBackrespinAllRollerStop();
    void CallBackReSpinOneFlyEnd(int cell);
    void TotalwinBaozha();
    int64_t GrandWin() const;
    // The next spin of a feature.
    void DelatyRollerRun(float);
    void DelatyStartRoller(float) { CallBackEnterFreeGame(); }
    // Freezes the jackpots, and tells the room what they show.
    void SendJackpots();

    void ShowFreeGameScatters();
    // All that resumed features begin with, also the looks of the free games that they are part of.
    void ResumeFeature();
    void RestoreFreeGames();

    WeakRef<Node> m_pBackground, m_pRowLine, m_pBigRowLine;
    std::array<WeakRef<Node>, Vegas::kColumns> m_pIconBg, m_pColLine;
    WeakRef<Node> m_pReels;
    WeakRef<Vegas_Roller> m_pMiddleRoller;  // one of these two is in m_pRoller
    WeakRef<Vegas_BigRoller> m_pBigRoller;
    WeakRef<Vegas_RespinBoard> m_pRespinBoard;
    WeakRef<Vegas_ProgressBarUILayer> m_pProgressBar;
    WeakRef<NearWin> m_pNearWin;

    bool m_bBigRoller = false;
    std::array<bool, Vegas::kColumns> m_iRespinColStopped = {};  // a reel's empty cells have one sound
    int64_t m_llBonusWin = 0;  // what the pick bonus has shown, until it's paid
};

}  // namespace SLOTCOMMON_NS
