// What Bandito shows on its cells.
#pragma once

#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

// Every symbol at rest is a skeleton here. Those that win rise above a darkened board.
class Bandito_EffectMain : public Slot_BaseCascadeEffectMain {
public:
    explicit Bandito_EffectMain(Slot_BaseMainUILayer* screen) : Slot_BaseCascadeEffectMain(screen, Style()) {}
    static CellEffectsStyle Style();

    enum SymbolKind { kIdle = 0, kAppear = 1, kWin = 2, kWish = 3 };
    using Slot_BaseCascadeEffectMain::playItemShowEffect;
    void playItemShowEffect(int cell, int symbol, int kind) override;

    enum EliminateKind { kWinning = 1, kRemoved = 2 };
    using Slot_BaseCascadeEffectMain::playItemShowEliminateEffect;
    void playItemShowEliminateEffect(int column, int row, int code, int kind) override;

    void setSymbolBlackState(bool dark);
    // That column may bring one more scatter; NearWin::kOff ends it.
    void playColLightEffectBlack(int column);

private:
    static void addGoldFrame(Node* symbol);
    void PoseScatters(int columns, CellEffects::Pose pose);

    WeakRef<Node> m_pBlack;
};

}  // namespace SLOTCOMMON_NS
