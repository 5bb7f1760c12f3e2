// Train's main screen.
#pragma once

#include "slots/effects/CollectInTurn.h"
#include "slots/families/aboard/AllAboardMainUILayer.h"
#include "slots/themes/train/Train_GameLogic.h"

namespace SLOTCOMMON_NS {

class AllAboardBottomUILayer;
class Train_EffectMain;
class Train_FrameUILayer;
class Train_Marquee;
class Train_Wheel;
class Train_Zoom;
using Train_BottomUILayer = AllAboardBottomUILayer;

namespace Train {
constexpr const char *kBaseScenery = "slot_bg_bs_Eff_VezereZoraz",
                     *kBoardScenery = "slot_bg_respin_Eff_VezereZoraz";
constexpr const char* kBoardBackground = "slot_vado_holdrespin_bj.jpg";

// What the reel after this one may bring, when so many scatters and coins have landed.
AllAboardEffects::Wish WishOf(int scatters, int coins, bool inFreeGames, int column);
}  // namespace Train

// When the respins are over, a full board pays the grand, a train coin opens the wheel and takes its sum, and
// then all coins are collected.
class Train_MainUILayer : public AllAboardMainUILayer {
public:
    Train_MainUILayer();

    // --- Train_MainUILayer.cpp: the screen, the reels and their wins
    void onCreate() override;
    void CallBackGameInfoNotice() override;
    void CallBackRollReBound(int index) override;
    void CallBackRollReStop(int column) override;
    void setIconWild(int column);
    void doCheckPopEffect(float) override;
    void doShowAddFreeGame(float) override;
    void CallBackAddFreeGame();
    void CallBackAllFlyEnd(int flight) override;

    // --- Respins.cpp
    void doEnterBonusGame(float) override { doEnterRespin(0); }
    void ShowBoard() override;
    void CallBackEnterAllAboard() override;
    void HoldCell(int cell) { m_pBoard->Hold(cell); }
    void OnBtnContinueBonusGame(Ref*) override;
    void CallBackGeJPGameMoney(int kind);
    void LeaveBoard() override;
    void CallBackGetAllAboardMoney() override { FlyBoardMoney(TrainLogic().m_llSeriesWin); }

    // --- WheelGame.cpp
    void CallBackBonusMaxLayerEnd();

    // --- for the test panel
    void test1() { doShowAddFreeGame(0); }
    void test3();

protected:
    AllAboardEffects::Wish WishAfter(int column) const override;
    void playColLightEffect(int column, AllAboardEffects::Wish wish) override;
    void GiveResult() override;
    void ShowResult() override;
    void ShowAllWins(int64_t win) override;
    void ShowOneLine(const Slot_BasePrizeItem& line) override;
    Node* CreateRules() override;

    void replaceGameView(int mode) override;
    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;

    Job UnfinishedGame() override;
    int TakeSpin(int unitBet, int betNum) override;
    Slot_RespinBoard* BoardInPlay() override;
    bool HasWonBonusGame() override { return TrainResult().iRespinLeft > 0; }
    bool HasWonGrand() const override { return TrainLogic().m_llGrand > 0; }
    int64_t TakeFreeGameWin() override { return TrainLogic().TakeSeriesWin(); }
    int64_t HeldBackWin() override { return TrainBase().llTotalWin; }
    int64_t ResumedWin() override { return TrainBase().llTotalWin; }

private:
    static constexpr int kJackpotZ = 99;
    Train_EffectMain& Effects() const;
    Train_FrameUILayer& Frame() const;
    void AddScenery();
    void AddMachine();
    void Focus(bool on);
    // Answers the seconds until the wins.
    float NudgeWilds();

    void doEnterRespin(float);
    void TriggerRespins();
    void doShowEnterRespin(float);
    void ShowRespinsLeft(int respins);
    void CellHasLanded(int cell);
    void SetAllAboardRoller(bool isOnWheel);
    void doShowJPWin(int kind, int64_t coins);
    void flyNumToBottom();
    void flyNumToBottomSingle(int cell);
    void doShowRespinExit(float);

    void EnterWheel(int cell);
    void AddWheel(int cell);
    void doContinueTrainGame(int spinsLeft);
    void doEnterTrain(float);

    WeakRef<Sprite> m_pBgSprite;
    WeakRef<ExSkeletonAnimation> m_pBaseBgAni, m_pRespinBgAni, m_pTreeAni, m_pAwardAni;
    WeakRef<Train_Zoom> m_pContentNode;  // holds frame, reels, board, marquee and effects
    WeakRef<Train_Marquee> m_pMarquee;
    WeakRef<Train_Wheel> m_pWheel;
    int m_iLastTrainCell = -1;           // from which the wheel has come
    std::function<void()> m_afterMajor;  // goes on collecting
};

}  // namespace SLOTCOMMON_NS
