// What Thor shows on its cells, and its hammer.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

using Thor_NearWinKuang = Slot_BaseAniSpine;

// An effect stays on its last frame until the next one takes its place; none moves with its symbol. While it
// has art to show, the reel's picture is hidden. A hammer is known by the left one of its two columns.
class Thor_EffectMain : public Slot_BaseCascadeEffectMain {
public:
    using Slot_BaseCascadeEffectMain::Slot_BaseCascadeEffectMain;
    void onEnter() override;
    // On the present board.
    Vec2 GetPos(int column, int row) override;

    // --- symbols
    void ShowScatter(int cell, int letter);
    void playMyItemShowEffect(int cell, int symbol);
    using Slot_BaseCascadeEffectMain::playItemShowEliminateEffect;
    void playItemShowEliminateEffect(int column, int row, int symbol) override;
    void playColLightEffect(int column) override;

    // --- the hammer rests, swings, and strikes down a column: the main screen hears CallBackRollerDaChui
    void playDaChuiEffectHengCx(int column);
    void playDaChuiEffectHeng(int column);
    void playDaChuiEffectShu(int column);
    void RemoveChildDaChuiEffect();

private:
    static int SymbolsIn(int column);
    // The number in the name of a cell's animation: 1 for the lowest cells.
    static int SizeOf(int cell);
    // In place of the last one of that kind.
    ExSkeletonAnimation* Put(int cell, int kind, const std::string& skeleton, const Vec2& place);
    ExSkeletonAnimation* PutOnColumn(int column, const std::string& skeleton);
    ExSkeletonAnimation* SwingHammer(int column);
    ExSkeletonAnimation* ShowColumnWild(int column);
    ExSkeletonAnimation* ShowSymbolWin(int cell, int symbol);
    void StandIn(int cell, const SkeletonAnimation* skeleton);
};

}  // namespace SLOTCOMMON_NS
