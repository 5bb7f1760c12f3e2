// What Storm shows on its cells.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

using Storm_AniScatterWishLight = Slot_BaseAniSpine;

// Scatters are skeletons from their landing on. Balls and jackpot symbols are so while they land or pay, the
// others while they win.
class Storm_EffectMain : public Slot_BaseEffectMain {
public:
    explicit Storm_EffectMain(Slot_BaseMainUILayer* screen) : Slot_BaseEffectMain(screen, Style()) {}
    static CellEffectsStyle Style();

    enum Scatter { kRests, kLands, kWishes, kPays, kCheers, kLandsAndWishes };
    void PlayScatterAni(int cell, Scatter what);
    enum JackpotLook { kAppears, kOfGrand, kOfMajor, kOfMini, kOfMinor };
    void ShowJpAni(int cell, JackpotLook look = kAppears);
    // It wins; and it bursts.
    void ShowSymbolPlayAni(int symbol, int cell);
    void playItemShowEliminateEffect(int cell);
    // From all cells.
    void RemoveSymbols(int symbol);

    // A ball lands, climbs to that value, and is collected.
    void playBonusCxAni(int cell, int value, int kind);
    void playBonusSjAni(int cell, int value, int kind);
    void playItemShowBounsEffect(int cell, int value, int kind, const Vec2& target, float seconds);

    // One more scatter would win free games: all else is dark for a second, and a column lights up.
    void CallBackShowScatterWishColorLayer();
    void PlayScatterLight(int column);
    void RemoveScatterLight();

private:
    // In place of what the cell has shown.
    ExSkeletonAnimation* ShowAnew(int cell, int symbol, const Motion& motion);
    // With its value. Null if that makes no sense.
    Node* ShowBall(int cell, int value, int kind);
};

}  // namespace SLOTCOMMON_NS
