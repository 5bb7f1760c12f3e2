// Rivo's main screen.
#pragma once

#include "slots/families/pots/Slot_PotGameUILayer.h"

namespace SLOTCOMMON_NS {

class NearWin;
class Rivo_EffectMain;

// Wilds and scatters have their show before the lines. A jackpot comes before the free games of the same
// spin.
class Rivo_MainUILayer : public Slot_PotGameUILayer {
public:
    Rivo_MainUILayer() : Slot_PotGameUILayer({}, "slot_bonusBGM_lanterns47") {}

    // --- Rivo_MainUILayer.cpp: the screen and the spin
    void onCreate() override;
    void NextFramePlayEnterEffect(Ref*) override;
    void CallBackNewPlayerStartGame() override;
    void CallBackRollReBound(int column) override;
    // Starts the frame's pot effect; the number isn't used.
    void CallBackAniFlyEnd(int) override;
    void doAllAniEffectEnd(float) override;
    void doShowBigWinEffect(float) override;
    // In a guided spin all arguments but the delay are ignored.
    void CallBackScreenShot(int64_t money, float delay, int kind, bool isBonus, int next) override;

    // --- Features.cpp: free games and jackpots
    void doShowEnterFreeGame(float) override;
    void CallBackEnterFreeGame() override;
    void CallBackGetFreeGameMoney() override;
    void doEnterBonusGame(float) override;
    void CallBackEnterBonusGame() override;
    void CallBackExitBonusGame() override;
    void CallBackGetBonusGameMoney() override;
    void CallBackFirstFlyEnd(int flight) override;
    void CallBackAllFlyEnd(int flight) override;

protected:
    void ShowResult() override;
    void ShowSpinWin() override;
    // Rivo has no step of its own after the wins, so control goes straight on to doCheckPopEffect.
    void AfterWins() override { doCheckPopEffect(0); }
    Node* CreateRules() override;
    // The track depends on the argument alone, not on the state of the screen.
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "slot_freeBGM_lanterns47" : "slot_mainBGM_lanterns47";
    }

    float ShowFreeGameTrigger(bool isAdded) override;
    void ShowFreeGameLook(bool on) override;
    // A resumed free game just takes on its look; no entering pop-up is made here.
    void ShowResumedFreeGame() override { ShowFreeGameLook(true); }
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    // ShowResult asks this to decide whether the bats get time to land first.
    bool HasWonBonusGame() override;

private:
    // Works only after onCreate has called AddEffects, as it dereferences m_pEffectMain without a
    // check. The cast holds because onCreate passes a Rivo_EffectMain.
    Rivo_EffectMain& Effects() const;
    void ShowLandedScatters(int column);
    static bool HasEnoughScatters();
    static bool IsGuidedSpin();

    // Made in onCreate as a child of this layer, which keeps it alive.
    WeakRef<Sprite> m_pBackground;
    // Set at the end of onCreate and used without a check in CallBackRollReBound, so no reel may
    // stop before that.
    WeakRef<NearWin> m_pNearWin;
};

}  // namespace SLOTCOMMON_NS
