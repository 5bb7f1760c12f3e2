// Mahjong2's own main screen, and its bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/themes/mahjong/Mahjong_Icon.h"
#include "slots/themes/mahjong/Mahjong_TileUILayer.h"
#include "slots/themes/mahjong2/Mahjong2_EffectFreeGameLong.h"

namespace SLOTCOMMON_NS {

// These differ from Mahjong's only by their style.
using Mahjong2_Icon = Mahjong_Icon;
using Mahjong2_EffectMain = Mahjong_EffectMain;
using Mahjong2_NearWinKuang = Mahjong_NearWinKuang;
using Mahjong2_EffectTotalWin = Mahjong_EffectTotalWin;

class Mahjong2_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Mahjong2_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.spinSound = "mahjong2_reel_spin", .endsQuickSpins = true}) {}
};

// The dragon comes with the first free spin, and with each one after a win. Scatters know of those that are
// still to land, and the multipliers change while the pop-up leaves.
class Mahjong2_MainUILayer : public Mahjong_TileUILayer {
public:
    Mahjong2_MainUILayer();
    void onCreate() override;
    int getActGameOrderOfArrival() override { return OrderInFrontOf(m_pBottomUILayer.get()); }
    void doFastStop() override;

    // The dragon has breathed on the middle reel; and that lands.
    void CallBackChangeRollerFrame() { GildMiddleReel(true); }
    void CallBackRemoveLongEffect() { m_pFreeGameLong->SetLongType(Mahjong2_EffectFreeGameLong::kFadeOut); }

    WeakRef<Mahjong2_EffectFreeGameLong> m_pFreeGameLong;

protected:
    CascadeStep StepOfResult() const override;
    int WinFrameLimit(int which) const override;
    bool IsNearHit(int column) const override;
    int TakeSpin(int unitBet, int betNum) override;

    void ShowFreeGameLook(bool on) override;
    void ResumeFreeGames() override;
    void ResetFreeGames() override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;

private:
    void GildMiddleReel(bool on);
};

}  // namespace SLOTCOMMON_NS
