// Egypt's main screen.
#pragma once

#include "slots/families/strips/Slot_StripMainUILayer.h"
#include "slots/themes/egypt/Egypt_GameLogic.h"

namespace SLOTCOMMON_NS {

class Egypt_AniFreeGameSymbol;
class Egypt_EffectMain;
class Egypt_FrameUILayer;

using Egypt_BottomUILayer = Slot_BaseBottomUILayer;

// After the lines of a free spin, each collected symbol that wins has its turn. The win of a spin that brings
// free games is paid with theirs.
class Egypt_MainUILayer : public Slot_StripMainUILayer {
public:
    // --- Egypt_MainUILayer.cpp: the screen, the spin and its wins
    Egypt_MainUILayer();
    void onCreate() override;
    void CallBackGameInfoNotice() override;
    void CallBackRollReBound(int column) override;
    void doShowAllLineEffect(float) override;
    void doShowOneLineEffect(float) override;
    void CallBackMaxWinEnd() override;
    void CallBackTestButton(int number) override;

    // --- FreeGames.cpp
    void ContinueShowFreeGameSymbolLine(int64_t coins);
    void CallBackZd();  // all shakes

    void doEnterFreeGame(float) override;
    void OnBtnContinueFreeGame(Ref*) override;
    void CallBackChangeFreeTimes();
    enum Occasion { kNewSeries = 0, kResumedSeries = 1, kAddedGames = 2 };
    void CallBackCreateChooseSymbol(Occasion occasion);
    // The panel leaves the middle, has landed, and is done.
    void XuanZeEnd();
    void SetAddFreeLayerZorder();
    void CallBackFreeGameRandEnd();

    WeakRef<Egypt_AniFreeGameSymbol> m_pFreeSymbols;

protected:
    int TakeSpin(int unitBet, int betNum) override;
    bool PaysAtOnce() override;
    Node* CreateRules() override;

    void initGameLayer(int mode) override;
    void BeginFreeGames() override { CallBackCreateChooseSymbol(kNewSeries); }
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;

private:
    Egypt_EffectMain& Effects() const;
    Egypt_FrameUILayer& Frame() const;
    void AddBoard();
    float ShowPreheat();  // answers its seconds
    void ShowSpinCoins();
    // Adds them to the bar, as far as the highest win allows. No collected symbol is shown beyond that.
    void AddToTotal(int64_t coins);
    void CheckShowBigWinOrMaxWin(float);
    void doShowMaxWinEffect(float);

    void ShowFreeGameSymbolLine(float);
    void ExpandNextSymbol(float);
    void playAllLineAni(float);
    void OpenPanel(const Egypt::Collected& collected, bool isNew);
    // It jumps to the first of these places, seen from its own, moves on to the others, and comes back.
    static void Shake(Node* node, std::initializer_list<Vec2> places);
    static void CreateRollerNodeDd(Node* node) {
        Shake(node, {{4, 4}, {-3, -3}, {2, 2}, {-2, -2}, {1, 1}, {-1, -1}});
    }

    RefPtr<Node> m_pRollerNode;
    std::optional<FreeSymbolLineBaseInfo> m_shownSymbol;  // it covers its reels
};

}  // namespace SLOTCOMMON_NS
