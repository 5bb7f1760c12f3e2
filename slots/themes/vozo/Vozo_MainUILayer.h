// Vozo's main screen.
#pragma once

#include "slots/families/choice/ChoiceGame_MainUILayer.h"

namespace SLOTCOMMON_NS {

// Scatters and bonus symbols both hold the later reels. The pick for a jackpot comes before free games, and
// is paid when its coins land.
class Vozo_MainUILayer : public ChoiceGame_MainUILayer {
public:
    Vozo_MainUILayer();
    void onCreate() override;
    void CallBackUserLoginOK() override;
    void CallBackGameInfoNotice() override;
    void CallBackRollReBound(int column) override;

    void CallBackJPInfoNotice() override;
    void CallBackEnterBonusGame() override;
    void CallBackBonusInfoNotice() override;
    void CallBackExitBonusGame() override;
    void CallBackGetBonusGameMoney() override;
    void CallBackFirstFlyEnd(int flight) override;
    void CallBackAllFlyEnd(int flight) override;

protected:
    void ShowResult() override;
    bool HasWonBonusGame() override;
    bool BonusGoesFirst() const override { return true; }

    int FreeGamesWon() const override;
    float ShowFreeGameTrigger(bool isAdded) override;
    void GoOnWithFreeGames() override;
    void ShowFreeGameScene(bool on) override;
    Node* CreateFreeGameEnter(int) override;
    Node* CreateResult(int spins, int64_t win, float tuneSeconds) override;

private:
    // The first two are shown while a third may still come: up to the column before the last one that counts.
    void ShowLanding(int column, int symbol, const SlotColumns& columns, int lastColumn, NearWin& nearWin);

    WeakRef<NearWin> m_pScatterNearWin, m_pBonusNearWin;
};

}  // namespace SLOTCOMMON_NS
