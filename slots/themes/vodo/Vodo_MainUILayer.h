// Vodo's main screen.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

class NearWin;
class Vodo_EffectMain;
class Vodo_FrameUILayer;
class Vodo_RandomTable;

// Between the reels' stop and the wins the wheel may turn: after a wild in the top cell, and with every free
// spin, there together with the reels. The GRAND is its bonus game.
class Vodo_MainUILayer : public Slot_BaseMainUILayer {
public:
    // --- Vodo_MainUILayer.cpp: the screen, the spin and its wins
    void onCreate() override;
    void NextFramePlayEnterEffect(Ref*) override;
    void CallBackUserLoginOK() override;
    void refreshTurnTableItem();
    // No code calls these two at present.
    void CallBackBaseInfoNotice() { refreshTurnTableItem(); }
    void OnBtnNoMoneyTip(Ref*) { CallBackCloseShop(kShopSkipped); }

    void CallBackGameInfoNotice() override;
    void CallBackRollReBound(int column) override;
    // Of the reels and the wheel the last to stop goes on.
    void CallBackExitTurn();
    void doShowAllLineEffect(float) override;
    void doCheckPopEffect(float) override;
    void doCheckNextDothing(float) override;
    void doShowOneLineEffect(float) override;

    // --- Features.cpp: free games and the GRAND
    void doShowAddFreeGame(float) override { CallBackEnterFreeGame(); }
    void OnBtnContinueFreeGame(Ref*) override;
    void CallBackGetFreeGameMoney() override;
    void CallBackJPInfoNotice() override;
    void CallBackEnterBonusGame() override;
    void CallBackGetBonusGameMoney() override;
    void CallBackFirstFlyEnd(int flight) override;
    void CallBackAllFlyEnd(int flight) override;

    WeakRef<Vodo_RandomTable> m_pRandomTable;

protected:
    void ShowResult() override;
    Vec2 PlaceOfCell(int column, int row) override;
    ISlotFlight* CreateFlyFlag() override;
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "vodo_FG_music" : "vodo_BG_music";
    }

    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    Node* CreateFlyGold(int flight, int look) override;
    bool HasWonBonusGame() override;
    bool BonusGoesFirst() const override { return true; }

private:
    Vodo_EffectMain& Effects() const;
    Vodo_FrameUILayer& Frame() const;
    void ShowParts(bool visible);
    void initTurnTableItemData();
    void ShowLandedScatters(int column);
    // Takes the last effects off, and has the effects show each column's scatters. False if they are too few.
    bool ShowScatters(void (Vodo_EffectMain::*show)(int column, int symbol));
    // Answers the seconds until the big win, if nothing is paid.
    float ShowLines();
    void CallBackGetJPGame();

    WeakRef<NearWin> m_pNearWin;
    bool m_bAwaitsWheel = false;  // the reels are at rest
};

}  // namespace SLOTCOMMON_NS
