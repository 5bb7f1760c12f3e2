// The main screen of Zaza2, the new version of Zezo.
#pragma once

#include "slots/themes/zezo/ZezoScreen.h"

namespace SLOTCOMMON_NS {

// It's the quicker one, without teases and near wins. A spin ends as soon as it has reached the highest win.
class Zaza2_MainUILayer : public ZezoScreen {
public:
    Zaza2_MainUILayer();

    void onCreate() override;
    void startRoll() override;
    using ZezoScreen::CallBackRollReBound;
    void CallBackRollReBound(int column, int row) override;
    void CallBackAllRollStop() override;
    void doShowAllLineEffect(float) override;
    void doDownEffect(float) override;
    void doDownEndAni(float) override;
    void doShowMaxWinEffect(float) override;
    void doShowEnterFreeGame(float) override;
    void CallBackAllFlyEnd(int flight) override;

protected:
    CascadeStep StepOfResult() const override;
    void OnSpinResult() override;
    void BeforePaying() override;
    int64_t FreeSpinGain() override;
    int64_t ChainWin() override;

    void CreateLayer(bool freeGame) override;
    float ShowScatterPay(bool isAdded) override;
    float BeginFreeGames() override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;

private:
    // He throws at the orbs that have a value; the lightning comes once more when the grid's win is shown.
    void CallBackShowZaza2Ani();
    // The scatters wish for one more before the symbols fall.
    void doShowScatterWish();
    void Fall();
    void PlayCurtain();

    WeakRef<Node> m_pFreeBgAni;
    bool m_bLightningShown = false;
};

}  // namespace SLOTCOMMON_NS
