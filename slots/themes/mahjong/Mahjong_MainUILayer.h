// Mahjong's own main screen, and its bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/themes/mahjong/Mahjong_TileUILayer.h"

namespace SLOTCOMMON_NS {

class Mahjong_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Mahjong_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.spinSound = "mahjong1_reel_spin", .endsQuickSpins = true}) {}
};

// Scatters know only of those that have landed before them, and the multipliers change after the pop-up.
class Mahjong_MainUILayer : public Mahjong_TileUILayer {
public:
    Mahjong_MainUILayer();
    void onCreate() override;
    void CallBackRollReBound(int column) override;

protected:
    CascadeStep StepOfResult() const override;
    int WinFrameLimit(int which) const override;
    bool IsNearHit(int column) const override { return ScatterCells(column).size() >= 2; }
    void OnFreeGamesAnnounced() override;

    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
};

}  // namespace SLOTCOMMON_NS
