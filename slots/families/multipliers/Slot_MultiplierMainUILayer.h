// The main screen of themes on a MultiplierBoard.
#pragma once

#include <functional>
#include <span>

#include "slots/families/cascade/Slot_CascadeMainUILayer.h"
#include "slots/families/multipliers/MultiplierBoard.h"
#include "slots/families/multipliers/Slot_MultiplierFrame.h"

namespace SLOTCOMMON_NS {

class Slot_MultiplierIcon;

// A skeleton that covers the screen for so many seconds, while that changes its looks.
struct SceneTransition {
    const char *skeleton, *clip;
    float changeAt, seconds;
    int z = 0;
};

// The wins of a chain add up on the bar and on the frame, a Slot_MultiplierFrame. In its BeforePaying a theme
// has the multipliers fly there:
//
//     CallBackBonusContinueFly - CreateBonusFly for each - the frame's SetMultiple - CallBackBonusFlyEnd
//
// Scatters never go. The reels are Slot_MultiplierRollers of Slot_MultiplierIcons.
class Slot_MultiplierMainUILayer : public Slot_CascadeMainUILayer {
public:
    using Slot_CascadeMainUILayer::Slot_CascadeMainUILayer;

    void doShowFreeGameResult(float) override;

    // A symbol of a spin's first grid has landed.
    using Slot_CascadeMainUILayer::CallBackRollReBound;
    virtual void CallBackRollReBound(int column, int row) = 0;
    // A symbol has fallen in a cascade, and is at rest.
    void CreateAniByIndex(int cell);
    // The frame has multiplied the win, or there was nothing to collect. A theme ends the chain here.
    virtual void CallBackBonusFlyEnd() = 0;

protected:
    // --- what a theme must say
    // Of each cell of the present grid; they count where it has a multiplier.
    virtual std::span<const int32_t> Values() const = 0;
    // The value flies to the frame, which gets it with SetMultiple.
    virtual void CreateBonusFly(int cell, int value, Slot_MultiplierFrame::Turn turn) = 0;

    // --- hooks
    // A new symbol of a cascade is at rest.
    virtual void OnRefillAtRest(int cell) {}
    // In PlayScatterWish: what has stayed is at rest; and the light is on that column, or on none.
    virtual void ShowScatterWish() {}
    static constexpr int kNoColumn = -1;
    virtual void LightWishedColumn(int column) {}

    // --- for their steps
    template <class Frame = Slot_MultiplierFrame>
    Frame& FrameAs() const {
        return static_cast<Frame&>(*m_pFrameUILayer.get());
    }
    Slot_MultiplierIcon& IconOf(int cell) const;
    static std::vector<int> CellsOf(int symbol);
    // The multipliers that have a value.
    std::vector<int> BonusCells() const;
    // A winner that is neither a scatter nor a multiplier.
    static bool ShowsItsWin(int symbol);
    // For a symbol that lands as an animation: its activity coin leaves, before that hides the picture.
    void FlyCoinOf(int cell);
    // Whether the fall from m_last brings a new symbol to that cell.
    bool IsRefill(int cell) const;
    // For a result that has just come: the same, or any cell of a first grid.
    bool IsNew(int cell) const { return !m_bCascadePending || IsRefill(cell); }

    // For doAllAniEffectEnd: the wins wait for that sound if there are three scatters or more.
    void ShowWinsAfterScatters(const std::string& sound);
    // The grid's win goes to the bar, and to the frame, which counts the first one of a spin and the others
    // for so many seconds.
    void CountWinOfGrid(float first, float later);
    // To the bar's sum, unless it's nothing.
    void AddToBar(int64_t amount, float seconds = 1);
    // One after the other. With `follows` they add to a value that the theme has sent ahead.
    void CallBackBonusContinueFly(bool follows = false);

    // With so many one more would win free games.
    static int ScattersOfWish() { return IsFreeSpin() ? 2 : 3; }
    // Whether m_last has just that many.
    bool WishesForScatter() const {
        return std::ranges::count(m_last.codes, MultiplierBoard::kScatter) == ScattersOfWish();
    }
    // For a doDownEffect of two phases: what stays falls first, then the gaps are filled column by column.
    void PlayScatterWish();
    // The lowest symbol of that column has landed in a spin. Answers the scatters on its left if a near win
    // has begun, by now or before.
    std::optional<std::vector<int>> NoteNearWin(int column);
    // The last one that has landed before a near win, or that which is lit in a fall.
    int m_iScatterLightCol = kNoColumn;

    void PlayTransition(const SceneTransition& look, std::function<void()> change,
                        std::function<void()> then);

    void GiveResult() override;
    bool Vanishes(int cell) const override;
    void ResumeChain() override;

private:
    void DropWishedColumns();
    // To the first column from that one on that gets new symbols.
    void MoveWishLight(int from);
};

}  // namespace SLOTCOMMON_NS
