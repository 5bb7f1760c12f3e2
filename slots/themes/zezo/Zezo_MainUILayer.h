// Zezo's main screen.
#pragma once

#include "slots/themes/zezo/ZezoScreen.h"

namespace SLOTCOMMON_NS {

// It makes the most of a scatter that may come: the columns after a near win fall in late, and so do the new
// symbols of a cascade. Free games and many orbs are announced, by chance.
class Zezo_MainUILayer : public ZezoScreen {
public:
    Zezo_MainUILayer();

    void onCreate() override;
    using ZezoScreen::CallBackRollReBound;
    void CallBackRollReBound(int column, int row) override;
    void doDownEffect(float) override;
    void doDownEndAni(float) override;
    // The way into free games, or back.
    void CreateGuoChang(bool toFreeGames);

protected:
    float DelayResult() override;
    void GiveResult() override;
    void RemoveLandingEffects() override;
    void ShowScatterWish() override;
    void LightWishedColumn(int column) override;
    void OnRefillAtRest(int cell) override { ShowLanding(cell); }
    int64_t ChainWin() override;

    void CreateLayer(bool freeGame) override;
    float ShowScatterPay(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;

private:
    bool AnnouncesOrbs() const;
    void ShowLightningIntro();
    // He strikes at the orbs that have just come, once the spin has won.
    void CheckPlayerLight();

    WeakRef<Node> m_pZezoNode;  // holds the intro
};

}  // namespace SLOTCOMMON_NS
