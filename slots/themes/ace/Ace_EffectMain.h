// What Ace and Ace2 show on their cells.
#pragma once

#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/themes/ace/Ace_Style.h"

namespace SLOTCOMMON_NS {

// Scatters and the jokers that golden cards turn into are skeletons; cards are so only while they win.
class Ace_EffectMain : public Slot_BaseCascadeEffectMain {
public:
    Ace_EffectMain(Slot_BaseMainUILayer* screen, const Ace_Style& style)
        : Slot_BaseCascadeEffectMain(screen, Style(style)), m_ace(style) {}
    static CellEffectsStyle Style(const Ace_Style& style);

    // A symbol of these effects only: where a golden card has gone, until it turns.
    static constexpr int kCardBack = 20;

    enum ScatterShow { kScatterLands = 0, kScatterRests = 1, kScatterWins = 2 };
    enum JokerShow { kJokerWaits = 1, kJokerTurns = 2, kJokerSplits = 3, kJokerRests = 4 };
    // A card only flashes.
    void playItemShowSpeEffect(int cell, int code, int show) override;

    void playMyItemShowEffect(int column, int row, int code);
    using Slot_BaseCascadeEffectMain::playItemShowEliminateEffect;
    void playItemShowEliminateEffect(int column, int row, int code) override;

    // The board behind the cards that win.
    void setRemoveSymbolBlack();
    void RemoveXiaoChuBlackColor();
    // That column may bring one more scatter; NearWin::kOff ends it.
    void playColLightEffectBlack(int column);

private:
    void ShowScatter(int cell, int show);
    void ShowJoker(int cell, int symbol, int show);
    void ShowBurst(int cell, const char* animation);
    void showSplitWildEff(int cell);
    void splitWildEff(int from, int to);
    void PoseScatters(int columns, CellEffects::Pose pose);

    const Ace_Style& m_ace;
    WeakRef<Node> m_pEliminateMask;
    WeakRef<ExSkeletonAnimation> m_pNearWin;
};

}  // namespace SLOTCOMMON_NS
