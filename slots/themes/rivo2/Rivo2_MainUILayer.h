// Rivo2's main screen.
#pragma once

#include <array>

#include "common/pieces/Skeletons.h"
#include "slots/families/lines/Slot_LineGameUILayer.h"
#include "slots/themes/rivo2/Rivo2Protocol.h"

namespace SLOTCOMMON_NS {

class Rivo2_BonusLayer;
class Rivo2_EffectMain;
class Rivo2_FrameUILayer;
class Rivo2_GameLogic;
class Rivo2_GearRoller;
class Rivo2_JackpotPanel;

// After the lines of a spin a pot may burst, and after its game of picking the respins may begin. Each column
// that they fill earns a gear, and the gears are played before the coins are collected.
class Rivo2_MainUILayer : public Slot_LineGameUILayer {
public:
    Rivo2_MainUILayer();

    // --- Rivo2_MainUILayer.cpp: the screen and the spin
    void onCreate() override;
    void NextFramePlayEnterEffect(Ref*) override;
    void CallBackUserLoginOK() override;
    void DoReplayGameStart() override;
    void changeWildFromBet(int from, int to);
    void CallBackUpdateFrame() override;
    void doStartGame(int unitBet, int betNum) override;
    void resetRoll() override { unschedule(&Slot_BaseMainUILayer::doShowOneLineEffect); }
    void startRoll() override;
    void CallBackGameInfoNotice() override;
    void CallBackRollReBound(int index) override;
    void CallBackRollReStop(int index) override;
    void CallBackAllRollStop() override;
    void doCheckPopEffect(float) override;

    // --- Respins.cpp
    void doShowEnterFreeGame(float) override;
    void ShowRespinView(bool resumes);
    void FreeGameEnterTipExit();
    void CallBackEnterFreeGame() override;
    void OnBtnContinueFreeGame(Ref*) override;
    // Back to the reels, behind a transition.
    void showChansitionEff();
    void CallBackGetFreeGameMoney() override;
    // No code calls it at present.
    void CallBackFreeGameResult(float) { doCheckPopEffect(0); }
    // The bar shows the last result's win in place of its tips.
    void SetFreeGameRoller();

    // --- Gears.cpp
    void setGearEffUpState(bool on);
    void shakeAll();
    void callBackGearStop();

    // --- Pots.cpp: the pots, the game of picking and the jackpots
    void CallBackAniFlyEnd(int) override;
    void CallBackEnterBonusGame() override;
    void OnBtnContinueBonusGame(Ref*) override;
    // Kinds are those of the game of picking.
    void CallBackBonusWin(int kind);
    void CallBackAniBonusEnd(int kind);
    void CallBackBigIconToSmall();
    void CallBackGetAllBonusMoney();  // offers to share them
    void CallBackExitScreenShot() override;
    void CallBackGetBonusGameMoney() override { FlyGold(kBonusCoins); }
    void CallBackExitBonusGame() override;
    void CallBackFirstFlyEnd(int flight) override;
    void CallBackAllFlyEnd(int flight) override;

    WeakRef<Rivo2_GearRoller> m_pGearRoller;

protected:
    Slot_RespinBoard* BoardInPlay() override;
    void GiveResult() override;
    void ShowWinningCells(const SlotCells& cells) override;
    Vec2 PlaceOfCell(int column, int row) override;
    Node* CreateRules() override;
    std::string MusicName(bool isRespin) const override;
    Job UnfinishedGame() override;
    bool HasUnfinishedBonusGame() override;

private:
    static Rivo2_GameLogic& Own();
    Rivo2_EffectMain& Effects() const;
    Rivo2_FrameUILayer& Frame() const;
    Rivo2_BonusLayer* BonusLayer() const;
    Node* AddHolder();
    void AddBoards();
    void LetPartsAppear();
    void ShowGrid();
    void AgeWilds();
    static std::vector<int> CellsWithWilds();  // in the last result
    void addAniPrizeWarning();
    void LandColumn(int column);
    void doShowAllWildChangeEffect(float);

    void ShowParts(bool isRespin);
    void ShowBaseView();
    void changeWildToCoin();
    void LandCell(int cell);
    // Frames the columns up to that of the cell. While it's live, those that are full earn their gears.
    void showRespinFrame(bool isLive, int cell);
    void DoNextFreeGame(float);
    void flyCoin();
    void flySingleCoin(int cell);
    void OpenSettlement();
    void AddToSettlement(int value);
    void doShowFreeGameExit(float);
    void ShowFlyCoin(float);

    // That of the last result.
    void selectRespinFrame();
    void changeNextRedFrame(float);
    void setGearEffDownState(std::optional<float> x);

    enum PotStep { kPotIdles, kPotBursts, kPotGrows, kPotCollects, kPotAppears };
    void AddPots();
    void changePotState(int pot, PotStep step);
    void refreshPotLevel(bool animates);
    void showEffEnterBonus(int pot);
    void ShowJackpot(int kind);
    void refreshJPLabel();

    WeakRef<Sprite> m_pBackground;
    WeakRef<Node> m_pBaseBgAni, m_pFrontEffect, m_pRollerNode, m_pEffectNode, m_pGearDownNode, m_pWarningNode;
    WeakRef<Slot_RespinBoard> m_pSingleRollerNode;
    WeakRef<Rivo2_JackpotPanel> m_pDoubleGrand;
    std::array<WeakRef<ExSkeletonAnimation>, Rivo2::kPots> m_pPot;
    WeakRef<ExSkeletonAnimation> m_pSettlementAni;
    RefPtr<Label> m_pSettlementLabel;
    std::function<void()> m_endTransition;
    bool m_bTellsBets = false;  // from the end of entering on

    // The red frame that wanders over the full columns.
    std::vector<int> m_vcSelectColumns;
    int m_iSelectTarget = 0, m_iSelectTicks = 0;
};

}  // namespace SLOTCOMMON_NS
