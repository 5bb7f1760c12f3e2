// What the main screens of the "all aboard" games do alike.
#pragma once

#include "slots/families/aboard/AllAboardEffects.h"
#include "slots/framework/reels/Slot_RespinBoard.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

// Its mode alone says what spins, what is asked of the room and which music plays. The board is its bonus
// game, and comes before free spins. Only a spin that opens no feature is paid at once; a feature pays all
// when its coins have flown.
class AllAboardMainUILayer : public Slot_BaseMainUILayer {
public:
    // --- entering and the spin
    void NextFramePlayEnterEffect(Ref*) override;
    void CallBackUserLoginOK() override;
    void DoReplayGameStart() override;
    void resetRoll() override;
    void startRoll() override;
    void CallBackMoveEffect(int cell, float dy) override;

    // --- its wins
    void doShowAllLineEffect(float) override;
    void doRemoveItemEffect(float) override;
    void doCheckNextDothing(float) override;
    void doShowOneLineEffect(float) override;

    // --- free games
    void doEnterFreeGame(float) override;
    void OnBtnContinueFreeGame(Ref*) override;
    void CallBackGetFreeGameMoney() override { FlyFreeGameMoney(); }
    void addBottomFreeGame() override { ShowFreeSpinsLeft(); }
    void CallBackFirstFlyEnd(int) override {}

    // --- the board. Its pop-ups call the first four.
    virtual void ShowBoard() = 0;
    virtual void CallBackEnterAllAboard() = 0;
    virtual void LeaveBoard() = 0;
    virtual void CallBackGetAllAboardMoney() = 0;
    // The next respin.
    void CallBackEnterBonusGame() override;

protected:
    static constexpr int kBoardCoins = 2;  // a flight
    static constexpr float kTriggerSeconds = 1.5f, kWinCountSeconds = 4.5f, kJackpotCountSeconds = 8;
    // Of the theme's files.
    struct Names {
        std::string mainMusic, freeMusic, boardMusic, warningSound, warningSkeleton, nearWinSound;
    };
    explicit AllAboardMainUILayer(Names names);

    // --- what a theme says
    // All looks of a mode; it begins with SetMode.
    virtual void replaceGameView(int mode) = 0;
    // Counted from the first column to this one.
    virtual AllAboardEffects::Wish WishAfter(int column) const = 0;
    virtual void playColLightEffect(int column, AllAboardEffects::Wish wish) = 0;
    // The symbols and sounds of all wins of the spin.
    virtual void ShowAllWins(int64_t win) = 0;
    // One of them, with its coins on the bar.
    virtual void ShowOneLine(const Slot_BasePrizeItem& line) = 0;
    // What the bar shows when a feature is resumed.
    virtual int64_t ResumedWin() = 0;
    // The win of this spin is told by a jackpot's pop-up.
    virtual bool HasWonGrand() const { return false; }

    // --- as the framework asks
    Slot_RespinBoard* BoardInPlay() override { return OnBoard() ? m_pBoard.get() : nullptr; }
    int TakeSpin(int unitBet, int betNum) override;
    bool BonusGoesFirst() const override { return true; }
    bool EndsFreeGames() const override;
    bool PaysAtOnce() override {
        return Mode() == AllAboard::kBaseGame && !EndsFreeGames() && !HasWonBonusGame();
    }
    void ShowFreeGameLook(bool on) override;
    float MusicDelay(bool) const override { return kByTheme; }  // SetMode has it
    void RemoveLandingEffects() override {}
    Vec2 PlaceOfCell(int column, int row) override;
    std::string MusicName(bool) const override;

    // --- what their steps are made of
    static int Mode() { return AllAboardState::m_iGameMode; }
    static bool OnBoard() { return AllAboardState::OnBoard(); }
    // A free spin has been played, and their end is still to come.
    static bool FreeGamesRun();
    static int CountUpTo(int column, int symbol);
    AllAboardEffects& BoardEffects() const { return static_cast<AllAboardEffects&>(*m_pEffectMain.get()); }

    // For onCreate. The board is hidden.
    void AddBoard(Node* parent);
    void AddNearWin();
    // Grows and fades in.
    void RaiseIn(Node* node, float delay);
    // Also shows the reels or the board, and plays the music after so many seconds.
    void SetMode(int mode, float musicDelay = 0);
    void ShowReelGrid(std::span<const int> grid);

    void addAniPrizeWarning();
    void PlayNearWin(int column);
    void ClearTips();
    void ShowFreeSpinsLeft();
    // Balance and bar, as they were when the player left.
    void TakeUpWin();
    void SpinOn();
    // Coins fly, unless nothing is won or free games will pay it.
    void FlyBoardMoney(int64_t win);
    // The coins that its pop-up has shown.
    void RecordBoardWin(int64_t win);
    // In a second the game goes on.
    void PaySeries();

    WeakRef<Node> m_pRollerNode;  // holds the reels
    WeakRef<Slot_RespinBoard> m_pBoard;
    WeakRef<NearWin> m_pNearWin;
    bool m_bSpinStarted = false;  // what the rules have found is on the reels, and its lines may take turns

private:
    void ShowWinOnBar(int64_t win);

    const Names m_names;
};

}  // namespace SLOTCOMMON_NS
