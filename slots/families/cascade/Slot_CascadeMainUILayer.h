// The main screen of themes whose winning symbols go, so that others fall and may win again.
#pragma once

#include <algorithm>
#include <optional>
#include <vector>

#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

// What a result says of its place in the chain. The win of the whole spin so far is the SlotResult's.
struct CascadeStep {
    int index = 0;        // 0 for the first grid of a spin
    int64_t win = 0;      // of this grid; with one, another grid follows
    int64_t maxWin = 0;   // above 0 once the highest win is reached
    int maxMultiple = 0;  // the highest win, in prices of a spin; 0 if there is none
};

struct CascadeStyle {
    // Seconds: after a fall; from the end of the chain to the big win; and see m_fFreeGamePause.
    float afterFall = 0.3f, beforeBigWin = 0.2f;
    float beforeFreeGame = 0, beforeNextSpin = 0.2f;
    float beforeReplay = 0;  // from entering
    float entering = 0;      // the bars show his coins at once, but are locked for so long
    int chainText = 0;       // of the theme's texts, if it offers a chain in words of its own
    // Free games that come with fewer, as bought ones may, are offered like unfinished ones; those that are
    // added with fewer have no ShowFreeGameTrigger.
    int scattersToWin = 3, scattersToAdd = 3;
    bool maxWinEndsChain = false;  // else the room goes on until a grid wins nothing
    bool hasGoldFrames = false;    // cells are CellCodes, and a winner with a frame stays
    // Columns differ in their number of symbols, so the reels get a refill (GiveResult) only when they fall.
    // See MapFall.
    bool hasTallSymbols = false;
    bool checksBetLock = false;
    bool clearsOnStop = false;          // a fast stop takes what has landed off the reels, and it lands anew
    bool stoppableToTheEnd = false;     // the stop button can be pressed until the spin is over
    bool keepsStripOnResume = false;    // the activity strip stays when a paid chain goes on
    bool recountsReplays = false;       // the bar counts the win of a replayed chain once more at its end
    bool bigWinSilences = false;        // it stops all sounds
    std::optional<Vec2> ruleTips = {};  // where the bar points out the rules on entering
};

// Each grid is a request and a result of its own:
//
//     all reels at rest - ShowStepWin - request - OnRefill - RemoveWinners - fall - ShowStepWin - ...
//
// The first grid without a win ends the chain, and only then the spin is paid. A chain that the player has
// left goes on from the logic's last result (see Slot_CascadeLogic). The reels are
// Slot_BaseHeightenedRollers; what the Slot_BaseEffectMain shows of their symbols moves with them.
class Slot_CascadeMainUILayer : public Slot_BaseMainUILayer {
public:
    explicit Slot_CascadeMainUILayer(const CascadeStyle& style = {});

    // --- Slot_CascadeMainUILayer.cpp: the chain
    void onEnter() override;
    void startRoll() override;
    void stopRoll() override;
    void doFastStop() override;
    void CallBackGameInfoNotice() override;
    void CallBackAllRollStop() override;
    void doShowAllLineEffect(float) override;
    virtual void doEliminateSendStart(float);
    virtual void doShowEliminateEffect(float);
    virtual void doDownEffect(float);
    void CallBackDownAniEnd() override;
    virtual void doDownEndAni(float);
    void doRemoveItemEffectByCol(int column) override;
    void CallBackMoveEffect(int cell, float dy) override;

    // Grids of this spin whose win has been looked at, less one.
    int m_iEliminateCount = -1;

    // --- AroundTheChain.cpp: entering, resuming, and what follows a chain
    void NextFramePlayEnterEffect(Ref*) override;
    void CallBackUserLoginOK() override;
    void DoReplayLogin() override;
    void DoReplayGameStart() override;
    virtual void OnBtnContinueGame(Ref*);
    void OnBtnContinueFreeGame(Ref*) override;
    // A grid has won, and its successor is still to be shown.
    bool GetCanEliminateByInfo();
    virtual bool GetNeedContinueFreeGame();
    void NextFrameCheckFreeGame(Ref*) override;

    virtual void doShowMaxWinEffect(float);
    void CallBackMaxWinEnd() override;
    void doEnterFreeGame(float) override;
    void CallBackEnterFreeGame() override;
    void CallBackGetFreeGameMoney() override { FlyFreeGameMoney(); }
    void doCheckNextDothing(float) override;

protected:
    // --- what a theme must say
    virtual CascadeStep StepOfResult() const = 0;
    // The grid wins. Answers the seconds until the next one is asked for; or kUntilTold, and calls
    // doEliminateSendStart itself.
    static constexpr float kUntilTold = -1;
    virtual float ShowStepWin() = 0;
    // The winners of m_last play their ends, and leave their reels by TakeOffReel. Answers the seconds until
    // the fall.
    virtual float RemoveWinners() = 0;

    // --- hooks, in the order in which they come
    // Seconds for which GiveResult waits; m_bCascadePending tells a refill from a new spin.
    virtual float DelayResult() { return 0; }
    // The reels roll towards the first grid: the time for a prize warning.
    virtual void OnSpinResult() {}
    // Seconds from their stop to ShowResult. The state of the spin still tells whether it was a fast one.
    virtual float PauseAfterStop() { return 0; }
    void RemoveLandingEffects() override {}
    // 1 for each cell of the grid that wins; asked before the request.
    virtual SlotCells WinningCells() const;
    // What the room hears as the kind of that request; usually the kind of the spin.
    virtual int RefillKind();
    // Whether the answer fits m_last. If not, its grid just takes the place of that.
    virtual bool CanRemoveWinners();
    virtual bool IsKnownCode(int code);
    virtual void SkipRemoval() { PlaceGrid(); }
    // The next grid is there. Answers the seconds until doShowEliminateEffect.
    virtual float OnRefill() { return 0; }
    // False for a winner of m_last that stays, such as to turn wild.
    virtual bool Vanishes(int cell) const;
    // Where the symbols of m_last land; a tall board answers with its FallMapTo.
    virtual std::vector<int> MapFall() const;
    virtual void DropReels(bool onlyTheRest);
    // The chain is over. A theme may collect its multipliers, and calls EndChain then.
    virtual void BeforePaying() { EndChain(); }
    // A paid spin is paid, unless it has won free games: those pay it with their own wins.
    bool PaysAtOnce() override;
    virtual int64_t ChainWin();

    // The pop-up has gone. Both answer the seconds until the next free spin.
    virtual float BeginFreeGames() { return 0; }
    virtual float ExtendFreeGames();
    // He goes on with free games, and with a chain; in the middle of a free spin both come.
    virtual void ResumeFreeGames() { ShowFreeGame(true); }
    virtual void ResumeChain() {}
    // What the bar shows then: all that was won before the grid that is still to be shown.
    virtual int64_t ResumedWin(bool inFreeGames);

    // --- for hooks
    // As the theme tells it, within sound limits.
    CascadeStep Step() const;
    // The grid that has won, from the request for its successor on.
    struct Board {
        std::vector<int> codes = {};  // as the room tells them
        SlotCells wins = {};
        CascadeStep step = {};

        bool Wins(int cell) const {
            return cell >= 0 && cell < std::min<int>(codes.size(), kSlotCells) && wins[cell] == 1;
        }
        std::vector<int> Winners() const;
    };
    Board m_last;
    // Of the last fall: see FallMap.
    std::vector<int> m_vcFallMap;
    bool m_bCascadePending = false;

    // The cells of the present grid that win.
    std::vector<int> Winners() const;
    void TakeOffReel(int cell);
    bool KeepsAWinner() const;  // of m_last
    bool HasEnoughScatters() const;
    // For a doDownEffect of two phases: what stays falls first. `then` brings the rest by that of this class.
    void DropSurvivors(std::function<void()> then);
    // The reels show the present grid at once, and the chain goes on as after their stop.
    virtual void PlaceGrid();
    void EndChain() { EndChain(m_cascade.beforeBigWin); }
    void EndChain(float beforeBigWin);
    // The stop button stays only to end automatic spins.
    void OfferAutoStop();
    // The step's win goes to the bar: the first one of a paid spin in place of what that shows.
    void CountStepWin(const CascadeStep& step, float seconds = 1);
    // Null without such effects.
    CellEffects* Cells() const;

    Job UnfinishedGame() override;
    const std::string& PromptText(int number) override;
    Node* CreateBigWin(int level, int64_t win) override;

private:
    void TakeResult(float);
    void TakeRefill();
    void ShowStoppedGrid(float);
    void Drop(bool onlyTheRest);
    bool AreKnown(std::span<const int> codes);
    void PayAndGoOn(float) { BeforePaying(); }

    const CascadeStyle m_cascade;
    bool m_bChainIsOver = false;
    bool m_bOffersOwnText = false;
    bool m_bSurvivorsFell = false;
    std::function<void()> m_afterSurvivors;
    int m_iAddedSpins = 0;  // by any result of this spin
};

}  // namespace SLOTCOMMON_NS
