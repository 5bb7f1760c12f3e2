// What Sakura shows on its cells.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/tall/Slot_TallEffectMain.h"

namespace SLOTCOMMON_NS {

using Sakura_NearWinKuang = Slot_BaseAniSpine;

// Every symbol at rest is a skeleton on its tile. Those that win rise above a darkened board.
class Sakura_EffectMain : public Slot_TallEffectMain {
public:
    explicit Sakura_EffectMain(Slot_BaseMainUILayer* screen);

    // The middle of the symbol.
    Vec2 GetPos(int column, int row) override;

    enum Mode { kIdle = 0, kLand = 1, kWin = 2, kWait = 3, kRemove = 4 };
    void ShowSymbolItemAni(int cell, Mode mode);
    // The same with the frame of a winner, as kWin or kRemove.
    void ShowEliminateSymbolItemAni(int cell, Mode mode);

    void SetXiaoChuBlackColor();
    void RemoveXiaoChuBlackColor();
    void removeItemEffect() override;
    // That column may bring one more scatter, and all others are dark; NearWin::kOff ends it.
    void playColLightEffectBlack(int column);

    // --- for a board of six columns, in Qilin's looks; the screen calls none of these
    static Vec2 GetPos(int column, int row, std::span<const int> heights);
    void playColLightEffect(int column) override;
    void playItemShowWildEffect(int cell, bool lands, std::span<const int> heights);
    void playItemShowEliminateEffect(int column, int row);

private:
    // Null for a cell without a symbol that can be shown.
    ExSkeletonAnimation* SymbolAniOf(int cell);
    void ShadeAllBut(int column);
    void PoseScatters(int columns, Mode mode);

    WeakRef<Sprite> m_pBlackMask;
};

}  // namespace SLOTCOMMON_NS
