// The layer above the reels on which a theme shows the wins of a spin.
#pragma once

#include "slots/effects/CellEffects.h"
#include "slots/framework/rules/SlotPrizes.h"
#include "slots/framework/windows/EffectWindows.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// A theme gives it the table of its symbols and overrides what it draws in its own way:
//
//     explicit Egypt_EffectMain(Slot_BaseMainUILayer* screen)
//         : Slot_BaseEffectMain(screen, {.first = {-328, 150},
//                                        .step = {164, -150},
//                                        .symbols = {{.symbol = 1, .skeleton = "wild", .win = {"win",
//                                        "loop"}}}, .winFrame = {.skeleton = "frame", .win = {.loop =
//                                        "loop"}}}) {}
//     Slot_BaseIcon* NewIcon() override { return make<Egypt_Icon>(nullptr); }
class Slot_BaseEffectMain : public ISlotEffectMain {
public:
    explicit Slot_BaseEffectMain(Slot_BaseMainUILayer* screen, CellEffectsStyle style = {});

    // A theme's animation of entering calls stopEnterEffect at its end.
    void playEnterEffect() override { stopEnterEffect(); }
    virtual void stopEnterEffect();

    // The symbol wins wherever it stands in that column, and gets the win frame there.
    virtual void playItemShowEffect(int column, int symbol);
    virtual void playItemLightEffect(int column, int symbol);
    virtual void playItemShowSpeEffect(int, int, int) {}
    virtual void playRuleItemShowEffect(int, int, int) {}
    virtual void playRuleItemLightEffect(int, int, int) {}
    virtual void playRuleLineEffect(int, int64_t) {}
    virtual void playRuleCircleEffect(int) {}
    // A theme that shows it tells how long that lasts.
    virtual void play5OfAKindEffect(float& seconds) {}
    virtual void playColLightEffect(int column) {}
    virtual void playBigWinEffect(float) {}
    // What a theme has on other layers goes on, in place of the reels' pictures.
    void removeItemEffect() override;
    virtual void removeColLightEffect() {}
    virtual int getItemSpeEffectCount() { return static_cast<int>(m_pItemSpeEffectNode->getChildrenCount()); }
    virtual int getItemEffectCount() { return static_cast<int>(m_pItemEffectNode->getChildrenCount()); }

    // --- the wins that the rules have found, in place of what was shown before
    void ShowAllWins();
    // The line of that index, which moves on to the next one. Null if none has won.
    const Slot_BasePrizeLine* ShowNextLine(int& index);
    // Adds the win of each cell that is above 0.
    virtual void ShowWin(const SlotCells& cells);

    CellEffects& Cells() const { return *m_pItemEffectNode; }
    // The middle of a cell.
    virtual Vec2 GetPos(int column, int row);
    Vec2 PlaceOf(int cell) { return GetPos(ColumnOf(cell), RowOf(cell)); }
    static int ColumnOf(int cell);
    static int RowOf(int cell);
    // The cells of the column that take part in the game and hold the symbol, from the top.
    static std::vector<int> CellsWith(int column, int symbol);

protected:
    // Plays a skeleton's first animation, and darkens all that is behind it meanwhile: what lies in front of
    // its parent isn't. `seconds` becomes its length, or stays without the art.
    static void FlashOverShade(Node* parent, const std::string& skeleton, float& seconds,
                               const Vec2& place = {}, int z = 50, int shadeZ = 45);
    // For ShowWin: a winning symbol is shown wherever it stands in its column.
    void ShowWinInColumns(const SlotCells& cells);
    // One more layer of effects on this board, which the theme adds.
    CellEffects* NewCells(CellEffectsStyle style);
    // A picture that blinks.
    virtual Slot_BaseIcon* NewIcon() { return make<Slot_BaseIcon>(); }
    // What the reels show on a cell; null if there is nothing.
    virtual Slot_BaseIcon* ReelIcon(int cell);

    RefPtr<CellEffects> m_pItemEffectNode;
    RefPtr<Node> m_pItemSpeEffectNode;  // in front of it; it isn't emptied between spins
    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;

private:
    const Vec2 m_first, m_step;
    std::vector<WeakRef<CellEffects>> m_layers;
};

// The same for themes whose winning symbols go, so that others fall. They name a cell in either way, and say
// with `kind` what is to happen there.
class Slot_BaseCascadeEffectMain : public Slot_BaseEffectMain {
public:
    using Slot_BaseEffectMain::playItemShowEffect;
    using Slot_BaseEffectMain::Slot_BaseEffectMain;

    virtual void playItemShowEffect(int cell, int symbol, int kind) {}
    virtual void ShowSymbolItemAni(int symbol, int cell, const Vec2& place) {}
    virtual void ShowSymbolItemAni(int symbol, int cell, const Vec2& place, int kind) {}
    virtual void ShowEliminateSymbolItemAni(int value, int cell, const Vec2& place, int kind) {}
    virtual void playItemShowEliminateEffect(int column, int row, int value) {}
    virtual void playItemShowEliminateEffect(int column, int row, int value, int kind) {}
};

}  // namespace SLOTCOMMON_NS
