// A reel for cascades: what has won goes, and the rest and new symbols fall.
#pragma once

#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/reels/TallBoard.h"

namespace SLOTCOMMON_NS {

// Symbols may be higher than one cell, so a column may show more or fewer of them. After a win the main
// screen tells which symbols go (setEliminateItem), gives the next result and lets the column fall
// (doDownIconAni).
class Slot_BaseHeightenedRoller : public Slot_BaseRoller {
public:
    using Slot_BaseRoller::Slot_BaseRoller;
    // How these reels usually move: they set off in turn, land on the spot and hop by a share of a cell, in
    // so many steps up and as many down. So do falling symbols.
    static constexpr Slot_RollerStyle UsualStyle(int rows, float width, float itemHeight,
                                                 float hopShare = 0.1f, int hopSteps = 5) {
        const float hop = itemHeight * hopShare;
        return {.rows = rows,
                .icons = rows + 2,
                .width = width,
                .itemHeight = itemHeight,
                .startDelay = 0.12f,
                .liftSteps = 8,
                .rollSpeed = 30,
                .rollTimeAdd = 5,
                .overshoot = 0,
                .bounceSpeed = hop / hopSteps,
                .hop = hop,
                .fall = {.hop = hop, .hopSpeed = hop / hopSteps}};
    }

    // For columns that differ from the style. Before the reel enters the stage.
    virtual void initIconNum(int rows, int icons);
    // How many cells each symbol of the next result is high, the lowest first. Those with 0 don't count.
    // Before that result; if columns may differ in their number of symbols, the style tells its gridRows.
    virtual void setIconLength(std::span<const int> lengths);
    // In place of that and setResult: a column of a tall board, or its top reel. From then on the reel knows
    // their cells, whatever its index. Before it enters the stage, it begins with them.
    virtual void SetSymbols(std::span<const TallSymbol> symbols);

    // Ends the countdown soon, one column after the other.
    void stopRoll(bool now = false) override;

    // Hides the symbol in a place of the result, if it has this id, and marks it as gone. One that the theme
    // has made a variant of changes in its place instead.
    virtual void setEliminateItem(int id, int place);
    // Shows the next result in place of the last and lets it fall. Or only what is left of the last one; then
    // a second call brings the new symbols.
    virtual void doDownIconAni(bool onlyTheRest = false);
    // Whether the next column may begin to stop.
    bool CheckFrontRollerStopping() const;

protected:
    // --- hooks of a theme
    // Steps until the column begins to fall.
    virtual int FallDelay() const { return m_style.fall.columnDelay * m_iIndex; }
    // The same for a symbol, from then on.
    virtual int SymbolDelay(const Slot_FallStyle& style, int place) const {
        return style.symbolDelay * place;
    }
    // Points of a falling symbol's next step, after one of so many.
    virtual float FallSpeed(int place, float speed);
    // A falling symbol has come to its place; `first` is the first one of this fall. It may hop after that.
    virtual void OnSymbolLanded(int place, bool first);
    virtual void OnSymbolAtRest(int place) {}
    // All columns have fallen.
    virtual void OnAllFallen();

    // The main screen hears of these two as well.
    void OnSetOff() override;
    void OnResultMoved(int place, float dy) override;
    void updateRoller() override;

    // --- for other kinds of reels
    enum Phase { kFalls, kHopsUp, kHopsDown, kRests };
    struct Falling {
        float goal, speed;
        int wait;  // steps
        int phase;
    };
    // Puts the symbols from this one on above the window, ready to fall in.
    void StackAbove(size_t first, const Slot_FallStyle& style);
    // Lets the result fall to its cells, from where its symbols are.
    void BeginFall(const Slot_FallStyle& style, int delay, int state);
    // One step. False once all are at rest.
    bool Fall();

    std::vector<Falling> m_fall;  // one for each place of the result

private:
    bool FallOn(int place);
    void EndFall();
    void SkipUnseen();

    Slot_FallStyle m_fallStyle;
    bool m_bLanded = false;
};

}  // namespace SLOTCOMMON_NS
