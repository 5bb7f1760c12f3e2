// What Zezo and Zaza2 show on their cells.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/orbs/Slot_OrbEffectMain.h"
#include "slots/themes/zezo/ZezoStyle.h"

namespace SLOTCOMMON_NS {

using Zezo_AniSymbol_2 = Slot_BaseAniSpine;
using Zezo_AniSymbol_3 = Slot_BaseAniSpine;
using Zezo_AniSymbol_4 = Slot_BaseAniSpine;
using Zezo_AniSymbol_5 = Slot_BaseAniSpine;
using Zezo_AniSymbol_6 = Slot_BaseAniSpine;
using Zezo_AniSymbol_7 = Slot_BaseAniSpine;
using Zezo_AniSymbol_8 = Slot_BaseAniSpine;
using Zezo_AniSymbol_9 = Slot_BaseAniSpine;
using Zezo_AniSymbol_10 = Slot_BaseAniSpine;
using Zezo_AniSymbol_11 = Slot_BaseAniSpine;
using Zezo_AniSymbol_XC = Slot_BaseAniSpine;
using Zezo_AniKuang = Slot_BaseAniSpine;
using Zezo_AniLightning = Slot_BaseAniSpine;
using Zezo_AniScatterWishLight = Slot_BaseAniSpine;
using Zaza2_AniSymbol_1000Bonus = Slot_BaseAniSpine;
using Zaza2_AniScatter = Slot_BaseAniSpine;
using Zaza2_AniFreeSpinsGC = Slot_BaseAniSpine;

// Scatters are skeletons from their landing on, and fall with their symbols. All else goes before a fall.
class Zezo_EffectMain : public Slot_OrbEffectMain {
public:
    Zezo_EffectMain(Slot_BaseMainUILayer* screen, const ZezoStyle& style);
    static CellEffectsStyle Style(const ZezoStyle& style);

    void ShowSymbolItemAni(int symbol, int cell) override;
    void ShowNumAni(int cell, int64_t amount) override;
    // All but the scatters.
    void removeBonusEffect();

    // An orb lands, and lightning strikes it.
    void PlayBonusAni(int cell, int value);
    // Its value swells for half a second, and flies for another half until its left end is at the target.
    void playItemShowBounsEffect(int cell, int value, const Vec2& target);

    enum Scatter { kLands, kRests, kWishesOnce, kPaysOnce, kWishes, kLandsAndWishes, kPays, kWishesTwice };
    void PlayScatterAni(int cell, Scatter what);
    // The board is dark for so many seconds behind its scatters; with `coversAll` the orbs are too.
    void CallBackShowScatterWishColorLayer(float seconds, bool coversAll);
    void PlayScatterLight(int column);
    void RemoveScatterLight();

private:
    // Null for one that has no such animation, and stays a picture.
    ExSkeletonAnimation* ShowOrb(int cell, const ZezoOrbLook& look, int clip);

    const ZezoStyle& m_style;
};

}  // namespace SLOTCOMMON_NS
