// Rara3's main screen.
#pragma once

#include "slots/families/aboard/AllAboardMainUILayer.h"
#include "slots/themes/rara3/Rara3_GameLogic.h"

namespace SLOTCOMMON_NS {

class AllAboardBottomUILayer;
class Rara3_EffectMain;
class Rara3_FrameUILayer;
using Rara3_BottomUILayer = AllAboardBottomUILayer;

// The super jackpot has its pop-up between two respins, and is paid with the board.
class Rara3_MainUILayer : public AllAboardMainUILayer {
public:
    Rara3_MainUILayer();
    Rara3_FrameUILayer& Frame() const;

    // --- Rara3_MainUILayer.cpp: the screen, the reels and their wins
    void onCreate() override;
    void NextFramePlayEnterEffect(Ref*) override;
    void startRoll() override;
    void CallBackGameInfoNotice() override;
    void CallBackRollReBound(int index) override;
    void CallBackRollReStop(int index) override;

    // --- Features.cpp: the modes, free games and the board
    void OnBtnContinueFreeGame(Ref*) override;
    void CallBackGetFreeGameMoney() override;
    void CallBackAllFlyEnd(int flight) override;

    void doEnterBonusGame(float) override { doEnterAllAboard(0); }
    void ShowBoard() override;
    void CallBackEnterAllAboard() override;
    void OnBtnContinueBonusGame(Ref*) override;
    // The coins of a respin have been collected.
    void CallBackAllAboardAniEnd();
    void CallBackGetBonusGameMoney() override;
    void LeaveBoard() override;
    void CallBackGetAllAboardMoney() override { FlyBoardMoney(Rara3Result().llWin); }

protected:
    AllAboardEffects::Wish WishAfter(int column) const override;
    void playColLightEffect(int column, AllAboardEffects::Wish wish) override;
    void GiveResult() override;
    void ShowResult() override;
    void ShowAllWins(int64_t win) override;
    void ShowOneLine(const Slot_BasePrizeItem& line) override;
    Node* CreateRules() override;

    void replaceGameView(int mode) override;
    float ShowFreeGameTrigger(bool) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;

    Job UnfinishedGame() override;
    bool HasWonBonusGame() override { return Rara3Result().iAllAboardTotal > 0; }
    int64_t ResumedWin() override { return Rara3Base().llLastWin; }

private:
    Rara3_EffectMain& Effects() const;
    void AddMachine();
    void AddForeground();
    void FirstShowSymbolEff();
    void playPeopleEffect(const char* animation);
    static bool IsFirstFreeSpin();
    void PlayLandingSounds(int column);
    // The frames of a line, for all wins together or for this one alone.
    void ShowLine(const Slot_BasePrizeItem& line, void (AllAboardEffects::*frame)(int cell, int state));

    void ShowScenery();
    void doEnterAllAboard(float);
    void doShowEnterAllAboard(float);
    void ShowRespinsLeft(int respins);
    void ResetRespins();
    void SetAllAboardRoller();
    void doShowAllAboardExit(float);

    WeakRef<Sprite> m_pBgSprite, m_pAllAboardBg;
    WeakRef<ExSkeletonAnimation> m_pSceneAni, m_pSceneFrontAni, m_pPeopleAni, m_pBonusSpinAni;
    WeakRef<Label> m_pBonusSpinLabel;
    bool m_bBonusSpinReset = false;  // in this respin
};

}  // namespace SLOTCOMMON_NS
