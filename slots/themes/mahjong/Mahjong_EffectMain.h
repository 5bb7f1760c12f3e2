// What the games of mahjong tiles show on their cells.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/themes/mahjong/MahjongStyle.h"

namespace SLOTCOMMON_NS {

// The frame around a column that may bring one more scatter.
using Mahjong_NearWinKuang = Slot_BaseAniSpine;

// Scatters and wilds are skeletons while they rest. Winning tiles shine in front of a dark board.
class Mahjong_EffectMain : public Slot_BaseCascadeEffectMain {
public:
    Mahjong_EffectMain(Slot_BaseMainUILayer* screen, const MahjongStyle& look);
    Vec2 GetPos(int column, int row) override { return m_look.board.PlaceOf(column, row); }

    // --- tiles
    enum ScatterKind { kLanding = 0, kIdle = 1, kNearLanding = 2, kNearIdle = 3, kPay = 4 };
    // One that shows this already, or what leads to it, isn't disturbed.
    using Slot_BaseCascadeEffectMain::playItemShowSpeEffect;
    void playItemShowSpeEffect(int cell, ScatterKind kind);
    void ShowWildEffectLoop(int cell);
    // The tile with this code wins; it goes, or turns wild.
    void playMyItemShowEffect(int cell, int code);
    using Slot_BaseCascadeEffectMain::playItemShowEliminateEffect;
    void playItemShowEliminateEffect(int column, int row, int code) override;
    void DelateScatterEffect(int cell) { Cells().Remove(cell); }

    // --- the board is dark behind winning tiles
    void SetXiaoChuBlackColor();
    void RemoveXiaoChuBlackColor();

    // --- a near win: so many columns get dark, one more does, and it's over
    void SetNearWinBlackColor(int columns);
    void addNearWinBlackColor(int column);
    void RemoveNearWinBlackColor();
    void playColLightEffect(int column) override;

private:
    bool IsTile(int code) const;
    // An empty node on the cell, in place of the last one of that kind.
    Node* AddHolder(int cell, int kind, int order);
    void BreakTile(Node* holder, int cell, int code);
    // In place of the one of that name.
    void FadeShade(const std::string& name, BoardShade look, bool toDark, float seconds);
    void FadeColumn(int column, bool toDark, float seconds);

    const MahjongStyle& m_look;
};

}  // namespace SLOTCOMMON_NS
