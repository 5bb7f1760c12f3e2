// What Kyxb shows on its cells.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

// The frame around a column that may bring one more scatter. Its animations are numbered by the column.
class Kyxb_NearWinKuang : public Slot_BaseAniSpine {
public:
    static constexpr const char* kSkeleton = "eff_spine_XB_nearwin";
    Kyxb_NearWinKuang() : Slot_BaseAniSpine(kSkeleton, 1) {}
    // NearWin::kOff hides it.
    void ShowColumn(int column);
};

// Scatters, high symbols and those in golden frames are skeletons from their landing on, the others only
// while they win.
class Kyxb_EffectMain : public Slot_BaseCascadeEffectMain {
public:
    explicit Kyxb_EffectMain(Slot_BaseMainUILayer* screen) : Slot_BaseCascadeEffectMain(screen, Style()) {}
    static CellEffectsStyle Style();
    void onEnter() override;
    Vec2 GetPos(int column, int row) override;

    enum Kind { kLanding = 0, kIdle = 1, kPay = 2 };
    void playItemShowSpeEffect(int cell, int symbol, int kind) override;
    // The symbol with this code wins; it goes, or turns wild.
    void playMyItemShowEffect(int cell, int code);
    using Slot_BaseCascadeEffectMain::playItemShowEliminateEffect;
    void playItemShowEliminateEffect(int column, int row, int code) override;

    // The other columns are dark; NearWin::kOff ends it.
    void playColLightEffectBlack(int column);

private:
    // With its golden frame, if it has one. Null for scatters and codes that make no sense.
    ExSkeletonAnimation* ShowPaying(int cell, int code);
    static SkeletonAnimation* GoldFrameOf(Node* symbol);
    void ShowWildEffectLoop(int cell);

    WeakRef<Kyxb_NearWinKuang> m_pNearWinKuang;
};

}  // namespace SLOTCOMMON_NS
