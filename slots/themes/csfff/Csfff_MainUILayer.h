// Csfff's main screen.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

class Csfff_EffectBat;
class Csfff_EffectMain;

class Csfff_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Csfff_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.spinSound = "game_spin"}) {}
};

// After the stop the reels with feature wilds turn wild, each line adds its win to the bar, and then all are
// shown together. In free games bats bring the wild reels before the others stop.
class Csfff_MainUILayer : public Slot_BaseMainUILayer {
public:
    // --- Csfff_MainUILayer.cpp: the screen, the spin and its wins
    void onCreate() override;
    void CallBackUserLoginOK() override;
    int getActGameOrderOfArrival() override;

    void resetRoll() override;
    void CallBackGameInfoNotice() override;
    void CallBackBatEffectEnd(int type) override;
    void CallBackRollReBound(int column) override;
    void doShowFeatureWildEffect(float) override;
    void doShowAllPlateLineEffect(float) override;
    void doShowOneLineEffect(float) override;
    void doShowAllLineEffect(float) override;
    void doShowBigWinEffect(float) override;
    void doCheckNextDothing(float) override;

    // --- FreeGames.cpp
    void doShowEnterFreeGame(float) override;
    void CallBackEnterFreeGame() override;
    void OnBtnContinueFreeGame(Ref*) override;

protected:
    void RemoveLandingEffects() override;
    void ShowResult() override;
    Node* CreateRules() override;

    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    // The music of free games waits for the bats.
    void ShowFreeGameLook(bool on) override;
    // That of free games comes after the bats.
    float MusicDelay(bool freeGames) const override { return freeGames ? kByTheme : 0; }
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "csfff_free_bgm" : "csfff_main_bgm";
    }

private:
    Csfff_EffectMain& Effects() const;
    static bool IsBatColumn(int column);
    // In coins, of one of the prizes that are shown in turn.
    static int64_t WinOfEntry(int shown);
    void LandBatColumns();
    void FlyBatsIn();

    WeakRef<Sprite> m_pBackground;
    WeakRef<Csfff_EffectBat> m_pBats;
};

}  // namespace SLOTCOMMON_NS
