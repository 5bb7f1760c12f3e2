// What the main screens of Aztec and LuckyNeko share.
#pragma once

#include "slots/effects/NearWin.h"
#include "slots/families/tall/Slot_TallMainUILayer.h"
#include "slots/families/topreel/Slot_TopReelLogic.h"
#include "slots/families/topreel/TopReelLayout.h"

namespace SLOTCOMMON_NS {

// A cascade screen whose reels are numbered as the room does: the top one, and then the columns. What the
// player has left unfinished is told by the room's state alone.
class Slot_TopReelMainUILayer : public Slot_TallMainUILayer {
public:
    Slot_TopReelMainUILayer();

    void doRemoveItemEffectByCol(int reel) override;
    void CallBackMoveEffect(int cell, float distance) override;

    void doEnterFreeGame(float) override;
    void doCheckNextDothing(float) override;
    void OnBtnContinueFreeGame(Ref*) override;
    void OnBtnContinueStonesGame(Ref*);

protected:
    // --- what a theme must say of a game that is resumed
    virtual void ShowSavedMultiple(int multiple) = 0;
    // The reels show the grid; the chain goes on, or what follows it.
    virtual void GoOnWithGrid() = 0;

    // A Roller is made of the screen and its number.
    template <class Roller>
    void AddBoard(const TopReelLayout& layout, const TallBoard& first) {
        m_shown = first;
        for (int turn = 1; turn <= TopReel::kReels; ++turn) {
            const int reel = turn % TopReel::kReels;  // the top one lies in front
            auto* roller = make<Roller>(this, reel);
            AddReel(roller, reel, Middle() + layout.MiddleOfReel(reel));
            roller->SetSymbols(SymbolsOf(reel));
            roller->TurnToOrgin();
        }
    }

    // It follows the third scatter on the columns; the light is told reels.
    NearWin* AddNearWin(NearWinStyle style, NearWin::Light light);

    // --- of the board that is shown
    std::span<const TallSymbol> SymbolsOf(int reel) const override;
    int ScattersOn(int reel) const;
    // Of the reels from 1 to that one.
    int WaysUpTo(int reel) const;
    // Free games that the scatters of the last result add; the room's count if there are too few of them.
    int AddedSpins(int counted) const;

    static const TopReelGameInfo& Result() { return Slot_TopReelLogic::m_gameInfo; }
    static int SavedState() { return Slot_TopReelLogic::m_baseInfo.iSeverState; }

    CascadeStep StepOfResult() const override;
    int RefillKind() override;
    bool IsKnownCode(int) override { return true; }  // the logic has checked them
    Job UnfinishedGame() override;
    int64_t ResumedWin(bool inFreeGames) override;
};

}  // namespace SLOTCOMMON_NS
