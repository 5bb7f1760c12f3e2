// One reel of a slot game: a window through which symbols roll down.
#pragma once

#include <span>
#include <vector>

#include "framework/PZGameLayer.h"
#include "slots/framework/reels/Slot_BaseIcon.h"
#include "slots/framework/reels/Slot_RollerStyle.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// The main screen makes one for each column, starts them together, gives each its result and hears when one
// rebounds and when all are at rest. A theme's reel is its style and its hooks:
//
//     constexpr Slot_RollerStyle kReel = {.width = 160, .itemHeight = 150};
//
//     class Cfzy_Roller : public Slot_BaseRoller {
//     public:
//         explicit Cfzy_Roller(Slot_BaseMainUILayer* screen) : Slot_BaseRoller(screen, kReel) {}
//     protected:
//         Slot_BaseIcon* NewIcon() override { return make<Cfzy_Icon>(this); }
//         int getItemRandId() override { return RandomOf(kStrips[m_iIndex]); }
//     };
//
// Within a reel all places count from the bottom. Grids are told column after column, each from the top. The
// reels of one board are children of one node: that is how they know of each other. A reel of a single cell
// has one row, and the number of its cell as its index.
class Slot_BaseRoller : public PZGameLayer {
public:
    explicit Slot_BaseRoller(Slot_BaseMainUILayer* screen,
                             const Slot_RollerStyle& style = {.coloured = true});

    void onEnter() override;
    void update(float seconds) override;

    // Once, before the reel enters the stage.
    virtual void setIndex(int column);
    // The symbols with which the reel enters the stage: `count` for each column, the lowest first.
    virtual void SetBeginRes(int count, std::span<const int> symbols);

    // --- the result of a spin, which may come before the start or later
    virtual void setResult(int column, std::span<const int> grid);
    virtual void setResultFlag(int column, std::span<const int> grid);
    // The numbers that symbols carry.
    virtual void setResultBouns(int column, std::span<const int> grid);
    // For the main screen when it sends a request: what came before no longer counts.
    void ForgetResult() { m_bHaveResult = false; }

    // --- the spin
    virtual void startRoll();
    // Ends the countdown. Without a result the reel lands on the last one. Themes may tell `now` apart.
    virtual void stopRoll(bool now = false);
    // Has the reel spin so many steps more, even if it's landing.
    virtual void addRollTime(int steps);
    virtual void addRollerTimeNew(int steps) { m_iRollTime += steps; }
    // Has the reel stop after so many steps, more slowly if the style says so.
    virtual void setRollTime(int steps);
    // Shows the result at once. In the next frame the reel reports that it's at rest.
    virtual void ContinueGame();
    // The same without a word to anybody, such as for the grid of a game that is resumed.
    virtual void TurnToOrgin();

    // --- looks
    virtual void setRollerBG(bool freeGame);
    // Shows all symbols, or hides those with this id.
    virtual void setItemVisble(int id, bool show);
    virtual void setItemFlag(int flag);
    // For themes that darken or exchange symbols of a row, -1 for all.
    virtual void setRuleItemMask(int row, int kind, bool on) {}
    virtual void setRuleItemVisble(int row, int id, bool on, float delay) {}

    enum RollState {
        kIdle = 0,
        kLifting = 1,
        kRolling = 2,
        kPlacing = 3,  // the symbols that come in are the result
        kLanding = 4,
        kRising = 5,
        kStopped = 6,
        kFalling = 7,  // after a cascade
        kFallen = 8,
        kSinking = 10,
    };
    int getRollerType() const { return m_iRollState; }
    // In a spin: the result is in its place, at most it still bounces. From then on effects may stand in for
    // its pictures, so it must not be dealt anew.
    bool HasLanded() const { return m_iRollState == kIdle || m_iRollState > kLanding; }
    // The symbol in a place of the result. Null if there is none.
    Slot_BaseIcon* ResultIcon(int place) const;
    // The same by its row, from the top.
    Slot_BaseIcon* RowIcon(int row) const { return ResultIcon(ResultCount() - 1 - row); }
    int ResultCount() const { return static_cast<int>(m_iResult.size()); }
    // Where a grid has that place, if the reel's index is its column.
    int CellOf(int place) const { return CellOf(m_iIndex, place); }

protected:
    // --- hooks of a theme
    virtual Slot_BaseIcon* NewIcon();
    // What passes by.
    virtual int getItemRandId();
    virtual void ShowPassing(Slot_BaseIcon* icon);
    virtual void ShowResult(Slot_BaseIcon* icon, int place);
    // How long a symbol is along the reel, in points.
    virtual float LengthOf(const Slot_BaseIcon& icon) const {
        return m_style.itemHeight * icon.getCellCount();
    }
    // Seconds until the reel moves, and steps that it rolls once the result is there.
    virtual float StartDelay() const { return m_style.startDelay * m_iIndex; }
    virtual int RollTime() const { return m_style.rollTime + m_style.rollTimeAdd * m_iIndex; }
    // A reel whose time is over rolls on while this is false, such as to wait for the one before it.
    virtual bool MayStop() const { return true; }
    // The spin has been started; and this reel's turn to move has come.
    virtual void DoStartSonRoller() {}
    virtual void OnSetOff() {}
    // The reel is at rest, with its symbols in order.
    virtual void SortRoller() {}
    // A symbol of the result moves while it rebounds or falls: effects on it may follow.
    virtual void OnResultMoved(int place, float dy) {}
    // What the main screen hears: this reel has run past its result or, with a late rebound, come back; it
    // has got it at once (ContinueGame), which is usually no different; and all are at rest.
    virtual void OnRebound();
    virtual void OnPlaced() { OnRebound(); }
    virtual void OnAllStopped();

    // One step of the motion.
    virtual void updateRoller();
    // Sets m_fCurSpeed, in each step from the result to the rebound.
    virtual void ChangeSpeed();

    // --- for hooks
    static int RandomOf(std::span<const int> strip);
    // The next symbol of a strip. Each spin begins somewhere else.
    int NextOf(std::span<const int> strip);
    // What a grid has for each place of the result; -1 where it ends too early.
    std::vector<int> ColumnOf(int column, std::span<const int> grid) const;
    template <class MainUILayer>
    MainUILayer* Screen() const {
        return static_cast<MainUILayer*>(m_pMainUILayer.get());
    }

    // --- for other kinds of reels
    float WindowHeight() const { return m_style.itemHeight * m_style.rows; }
    // The lower and the upper end of a symbol, from the window's bottom.
    float FootOf(const Slot_BaseIcon& icon) const;
    float HeadOf(const Slot_BaseIcon& icon) const;
    void PutFoot(Slot_BaseIcon* icon, float foot);
    // The result has so many symbols from now on, each so many cells high.
    void SetResultLengths(std::vector<int> lengths);
    void ShowResultAt(int place);
    // The symbols with which it enters the stage, the lowest first.
    void BeginWith(std::vector<int> symbols) { m_iBeginRes = std::move(symbols); }
    // Brings the symbols into order: the result in its cells, the others on top.
    void StackSymbols();
    // Whether this holds for the state of each reel of the board.
    bool EveryReel(bool (*holds)(int state)) const;
    void BeginMotion(int state);
    // The first motion of a spin, after the start delay.
    void BeginSpin(int state);
    void EndMotion();

    Slot_RollerStyle m_style;
    int m_iIndex = 0;
    bool m_bFreeGameBG = false;
    bool m_bHaveResult = false;
    std::vector<int> m_iResult, m_iResultFlag, m_iResultBouns;
    std::vector<int> m_iIconLength;              // of the result's symbols, in cells
    std::vector<int> m_iResultCell;              // of each place; empty if the style tells them
    std::vector<RefPtr<Slot_BaseIcon>> m_pIcon;  // from the lowest to the highest
    int m_iRollState = kIdle;
    int m_iRollTime = 0;  // steps until the reel begins to stop or to fall
    float m_fCurSpeed = 0;
    WeakRef<ClippingRectangleNode>
        m_pWindow;  // holds the symbols; a theme may add what lies behind or above them
    WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;

private:
    void CreateWindow();
    void CreateSymbols();
    int CellOf(int column, int place) const;

    void Lift();
    void Roll();
    void PlaceResult();
    void Land();
    void Rise();
    void Sink();
    void Settle();
    void ComeToRest();

    void MoveSymbols(float dy);
    void MoveResult(float dy);
    bool LowestHasLeft() const;
    Slot_BaseIcon* RaiseLowest();
    void LowerHighest();
    void ShowPassingSymbol(Slot_BaseIcon* icon);

    std::vector<int> m_iBeginRes;
    WeakRef<LayerColor> m_pRollerBG;
    float m_fStartWait = 0, m_fDeltaCarry = 0;  // seconds
    bool m_bSetsOff = false;                    // the next step is the first of a spin
    bool m_bSlowStop = false;
    int m_iLiftTime = 0;
    int m_iResultPos = 0;  // the next place of the result to come in
    int m_iLandPos = 0;    // where in m_pIcon the result begins
    int m_iStripPos = 0;
};

}  // namespace SLOTCOMMON_NS
