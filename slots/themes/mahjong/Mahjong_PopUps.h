// What covers Mahjong's screen: the cards of free games, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/themes/mahjong/MahjongCards.h"

namespace SLOTCOMMON_NS {

// Made by CreateFreeGameEnter with the number of spins. Just the look is its own, and the
// behaviour is inherited.
class Mahjong_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;
};

// Differs from the entry card in its word picture and in setting its own sound.
class Mahjong_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;
};

// Departs furthest from the common cards, with its own sheets, pictures, fonts and counting.
class Mahjong_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;
};

class Mahjong_RuleUILayer : public Mahjong_TileRules {
public:
    explicit Mahjong_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
