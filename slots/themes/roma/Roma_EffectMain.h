// What Roma shows on its cells.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

using Roma_AniSymbol_loading = Slot_BaseAniSpine;
using Roma_AniWild = Slot_BaseAniSpine;
using Roma_AniBonus = Slot_BaseAniSpine;
using Roma_AniSysbol_2 = Slot_BaseAniSpine;
using Roma_AniSysbol_3 = Slot_BaseAniSpine;
using Roma_AniSysbol_4 = Slot_BaseAniSpine;
using Roma_AniSysbol_5 = Slot_BaseAniSpine;
using Roma_AniSysbol_6 = Slot_BaseAniSpine;
using Roma_AniSysbol_7 = Slot_BaseAniSpine;
using Roma_AniSysbol_8 = Slot_BaseAniSpine;
using Roma_AniSymbol_XC = Slot_BaseAniSpine;
using Roma_AniSymbol_Lanbs = Slot_BaseAniSpine;
using Roma_AniSymbol_combo = Slot_BaseAniSpine;
using Roma_AniFrame_jinma = Slot_BaseAniSpine;
using Roma_AniFrame_ChuangLian = Slot_BaseAniSpine;
using Roma_AniBonus_YingBi = Slot_BaseAniSpine;
using Roma_AniBonus_NvWuShen = Slot_BaseAniSpine;
using Roma_AniBonus_ShiZi = Slot_BaseAniSpine;

// Symbols are skeletons only while they win. In fast play all of it is twice as quick.
class Roma_EffectMain : public Slot_BaseCascadeEffectMain {
public:
    explicit Roma_EffectMain(Slot_BaseMainUILayer* screen) : Slot_BaseCascadeEffectMain(screen, Style()) {}
    static CellEffectsStyle Style();

    // The symbol wins, and has a light behind it: on one cell, or wherever it stands in the column.
    void playMyItemShowEffect(int column, int row, int symbol);
    void playMyItemLightEffect(int column, int row, int symbol);
    using Slot_BaseCascadeEffectMain::playItemShowEffect;
    void playItemShowEffect(int column, int symbol) override;
    void playItemLightEffect(int column, int symbol) override;
    // The bonus symbols of the column land.
    void playItemShowSpeEffect(int column, int symbol, int animation) override;
    using Slot_BaseCascadeEffectMain::playItemShowEliminateEffect;
    void playItemShowEliminateEffect(int column, int row, int symbol) override;
    // It floats up from the cell.
    void ShowNumAni(int cell, int64_t amount);

    // The veil behind the symbols that win.
    void SetBlackColor();
    void RemoveBlackColor();

private:
    static bool CanWin(int cell, int symbol);
    void SetPace(SkeletonAnimation* skeleton) const;

    WeakRef<Node> m_pBlackLayer;
};

}  // namespace SLOTCOMMON_NS
