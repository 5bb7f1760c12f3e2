// Jjbx's main screen.
#pragma once

#include "slots/families/pots/Slot_PotGameUILayer.h"

namespace SLOTCOMMON_NS {

class Jjbx_EffectMain;
class Jjbx_FrameUILayer;
class Jjbx_Roller;
class NearWin;

// Six scatters let the player choose between free games and the step-up game. Both win points, which the bet
// makes coins of at their end.
class Jjbx_MainUILayer : public Slot_PotGameUILayer {
public:
    Jjbx_MainUILayer();

    // --- Jjbx_MainUILayer.cpp: the screen and the spin
    void onCreate() override;
    void NextFramePlayEnterEffect(Ref*) override;
    void DoReplayGameStart() override;
    void resetRoll() override;
    void CallBackRollReBound(int column) override;
    void CallBackRollReStop(int column) override;
    void CallBackAllRollStop() override;
    void CallBackAniFlyEnd(int) override;
    void doRemoveItemEffect(float) override;
    void doAllAniEffectEnd(float) override;
    void doCheckPopEffect(float) override;

    // --- FreePlay.cpp: the choice, both kinds of free play, and their end
    void CallBackSelectFreeGameNotice() override;
    void doShowEnterFreeGame(float) override;
    void doEnterFreeGame(float) override;
    // What the effects tell.
    void CallBackEnterFreeGameAddTipsInt(int64_t points);
    void CallBackFreeGameAddIntegral();
    void CallBackFreeGameAniEnd() { doCheckPopEffect(0); }
    void CallBackAddSpinAniEnd(int cell);
    void CallBackAddSpinFlyAniEnd();
    void CallBackBuBuGaoAniEnd();
    void CallBackBuBuGaoAddIntegral(int64_t points);
    void CallBackBuBuGaoResultAniEnd(float) { scheduleOnce(&Jjbx_MainUILayer::doShowBuBuGaoResult, 0.4f); }
    void doShowFreeGameResult(float) override;
    void CallBackGetFreeGameMoney() override;
    void NextFrameCheckFreeGame(Ref*) override;
    void OnBtnContinueFreeGame(Ref*) override;

    // --- Jackpots.cpp
    void CallBackJPInfoNotice() override;
    void doEnterBonusGame(float) override;
    void CallBackEnterBonusGame() override;
    void CallBackExitBonusGame() override;
    void CallBackGetAllBonusMoney() { ShareJackpot(); }
    void CallBackExitScreenShot() override;
    void CallBackGetBonusGameMoney() override;
    void CallBackFirstFlyEnd(int flight) override;
    void CallBackAllFlyEnd(int flight) override;

    WeakRef<Node> m_pChooseLayer;

protected:
    void GiveResult() override;
    Vec2 PlaceOfCell(int column, int row) override;
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override;

    Job UnfinishedGame() override;
    void ShowFreeGameLook(bool on) override;
    void ShowResumedFreeGame() override;
    bool HasWonBonusGame() override;
    bool HasUnfinishedBonusGame() override;

private:
    // Modes of the effects on cells.
    static constexpr int kStepUpLanding = 11, kStepUpHeld = 12;
    Jjbx_EffectMain& Effects() const;
    Jjbx_FrameUILayer& Frame() const;
    Jjbx_Roller& Roller(int column) const;
    Node* AddScene(const std::string& skeleton);
    // Where the last empty cell of the step-up board is; -1 unless there is just one.
    static int JudgeShowColLight();
    void HoldLastCell(int column);
    // True if the column has any.
    bool ShowLanded(int column, int symbol, int mode);
    void ShowLandedScatters(int column);

    void ShowFreeGameScatters();
    void CallBackShowGetFGOne(float);
    void CallBackShowGetFGTwo(float);
    void doEnterChooseFreeGame(float);
    void doShowChooseFreeGame(float);
    void doShowEnterBuBuGao(float);
    // The choice goes, and the board swells for a moment.
    void OpenFreePlay();
    void Zoom();
    void ShowFreeGameView();
    void ShowMainGameView(bool zooms);
    void ShowScene(int freeGameType);
    void CallBackBuBuGaoResult();
    void doShowBuBuGaoResult(float);
    void ShowResultPage(bool hasLines);
    void ShowFlyCoin(float);
    void doContinueEnterFreeGame();
    void SetFreeGameRoller();

    // The GRAND, without a bonus game.
    void CallBack15ScatterEnd(float);
    void ShowJackpot(int level);
    // Free games have been won with the jackpot.
    static bool AreFreeGamesAhead();

    WeakRef<Node> m_pMainNode, m_pAniBgMain, m_pAniBgFree;
    WeakRef<Sprite> m_pBgSprite, m_pBgFloorSprite;
    WeakRef<NearWin> m_pNearWin;
};

}  // namespace SLOTCOMMON_NS
