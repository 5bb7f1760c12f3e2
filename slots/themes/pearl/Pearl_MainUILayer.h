// Pearl's main screen.
#pragma once

#include "slots/families/choice/ChoiceGame_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Pearl_FrameUILayer;

// Between the reels' stop and the wins, pearls and wilds bring their multipliers to the frame. Scatters count
// from the first reel on, without a gap.
class Pearl_MainUILayer : public ChoiceGame_MainUILayer {
public:
    Pearl_MainUILayer();
    void onCreate() override;
    void DoReplayGameStart() override;

    void CallBackPearlDisappear();
    void CallBackGameInfoNotice() override;
    void CallBackRollReBound(int column) override;

    // The chosen dragon breathes fire over the screen.
    void CallBackAniFire();
    void CallBackEnterFreeGame() override;
    void doShowFreeGameResult(float) override;

protected:
    void ShowResult() override;
    int FreeGamesWon() const override;
    float ShowFreeGameTrigger(bool isAdded) override;
    void ShowFreeGameScene(bool on) override;
    Node* CreateFreeGameEnter(int) override;
    Node* CreateResult(int spins, int64_t win, float) override;

private:
    Pearl_FrameUILayer& Frame() const;
    // Of the columns up to this one, those that have a scatter before the first gap.
    static int ScatterRun(int column);
    void ShowPearls();
    // What comes between the stop and the wins; empty if nothing multiplies.
    Steps MultipleSteps();

    WeakRef<NearWin> m_pNearWin;
};

}  // namespace SLOTCOMMON_NS
