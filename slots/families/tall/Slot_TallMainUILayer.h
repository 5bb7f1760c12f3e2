// The main screen of cascade themes whose symbols may be several rows high.
#pragma once

#include "slots/families/cascade/Slot_CascadeMainUILayer.h"
#include "slots/framework/reels/TallBoard.h"

namespace SLOTCOMMON_NS {

class Slot_TallIcon;

// Its boards hold TallCodes, and its reels Slot_TallIcons. A refill reaches them only when they fall.
class Slot_TallMainUILayer : public Slot_CascadeMainUILayer {
public:
    // `latest` is where the logic keeps the board of its last result.
    Slot_TallMainUILayer(const TallBoard& latest, const CascadeStyle& style);

    // What the reels show, or roll towards.
    const TallBoard& Shown() const { return m_shown; }
    // Null if there is none.
    Slot_TallIcon* IconAt(int cell) const;
    // It has won, and isn't seen until the reel falls.
    void HideSymbol(int cell);

    void doShowActCoinEffect(float) override;
    void doDownEffect(float) override;
    // A Slot_TallRoller tells that a symbol has fallen, and hopped.
    virtual void CallBackSymbolEffect(int cell) {}

protected:
    // --- of the board that is shown
    virtual std::span<const TallSymbol> SymbolsOf(int reel) const { return m_shown.Column(reel); }
    std::vector<int> ScatterCells() const;
    // The product of their symbols, from the first column to that one.
    int WaysOfColumns(int last) const;

    void GiveResult() override;
    // Where the symbols that are shown will be on the refill that has come.
    virtual std::vector<int> Landings() const;
    // Before a fall: the reels learn which of their symbols go.
    void MarkWhatGoes();
    std::vector<int> MapFall() const override { return m_vcLandings; }

    TallBoard m_shown;
    const TallBoard& m_latest;

private:
    std::vector<int> m_vcLandings;
};

}  // namespace SLOTCOMMON_NS
