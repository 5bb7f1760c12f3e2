// Thor's main screen, and its bottom bar.
#pragma once

#include "slots/families/cascade/Slot_CascadeMainUILayer.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

class Thor_EffectMain;
class Thor_FrameUILayer;
class Thor_RandomLayer;
class Thor_Roller;

class Thor_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Thor_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.spinSound = "Thor_reel_spin", .endsQuickSpins = true}) {}
};

// Before the wins of each grid a hammer may strike two columns wild. Four to six scatters lead to the
// turntable, more to free games at once; in those each fall raises the multiplier. Reel 0 is the top reel, so
// a column's reel has the next number.
class Thor_MainUILayer : public Slot_CascadeMainUILayer {
public:
    Thor_MainUILayer();

    // --- Thor_MainUILayer.cpp: the screen, and the reels up to their stop
    void onCreate() override;
    int getActGameOrderOfArrival() override { return OrderInFrontOf(m_pBottomUILayer.get()); }
    void startRoll() override;
    void doRemoveItemEffectByCol(int) override {}
    void CallBackRollReBound(int reel) override;
    void doShowActCoinEffect(float) override;

    // --- Chain.cpp: the hammer, wins and falls
    // It has knocked a symbol away; with its last blow the column is wild.
    void CallBackRollerDaChui(int column, bool isLast);
    void doDownEffect(float) override;
    void doDownEndAni(float) override;
    void doCheckPopEffect(float) override;

    // --- FreeGames.cpp: these, and the turntable
    void DoReplayGameStart() override;
    void doEnterFreeGame(float) override;
    void doShowEnterZhuanPanGame(float);
    void OnBtnContinueZhuanPanGame(Ref*);
    void CallBackBonusInfoNotice() override;
    void CallBackZhuanPanEnterFreeGame(bool toFreeGames);
    // A flash behind which the screen can change, for so many seconds.
    Node* CreateZhuanChang(float seconds = 2);

protected:
    Node* CreateRules() override { return m_pRules.get(); }
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "thor_free_game" : "thor_main_game";
    }
    void GiveResult() override;
    float PauseAfterStop() override;
    Vec2 PlaceOfCell(int column, int row) override;

    void ShowResult() override;
    CascadeStep StepOfResult() const override;
    SlotCells WinningCells() const override;
    bool IsKnownCode(int code) override;
    float ShowStepWin() override;
    float RemoveWinners() override;
    bool PaysAtOnce() override { return !InFreeGames(); }

    Job UnfinishedGame() override;
    void ResumeChain() override;
    void PlaceGrid() override;
    float ShowFreeGameTrigger(bool isAdded) override;
    void ShowFreeGameLook(bool on) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;

private:
    Thor_EffectMain& Effects() const;
    Thor_FrameUILayer& Frame() const;
    Thor_Roller& ReelAt(int reel) const;
    // Of the columns that have landed.
    void ShowWays();
    // Answers how many the reel has.
    int ShowScatters(int reel);
    // Of the last grid's column, the lowest first; nothing for the first grid of a spin.
    std::optional<std::vector<int>> Survivors(int column) const;

    // Shows the hammer, and answers for how many seconds it strikes.
    float GetDaChuiEffectDelayTime();
    void PlayWinSounds() const;
    void FlyMultiplierToBadge();

    WeakRef<Sprite> m_pBgSprite;
    WeakRef<Thor_RandomLayer> m_pRandomLayer;
    RefPtr<Node> m_pRules;  // they keep their page
    int m_iLandedColumns = 0;
};

}  // namespace SLOTCOMMON_NS
