// Storm's main screen.
#pragma once

#include <array>

#include "slots/families/multipliers/Slot_MultiplierMainUILayer.h"

namespace SLOTCOMMON_NS {

class Storm_EffectMain;
class Storm_FrameUILayer;

// Two characters throw the balls. In free games their values add up on a ball beside the board, and that sum
// multiplies each spin that collects another. A spin whose scatters win free games is paid with those, one
// with a jackpot with that.
class Storm_MainUILayer : public Slot_MultiplierMainUILayer {
public:
    Storm_MainUILayer();

    // --- Storm_MainUILayer.cpp: the screen, and the reels up to their stop
    void onCreate() override;
    void DoReplayLogin() override;
    void resetRoll() override;
    void startRoll() override;
    using Slot_MultiplierMainUILayer::CallBackRollReBound;
    void CallBackRollReBound(int column, int row) override;
    void CallBackAllRollStop() override;
    // For the Storm_DebugButton.
    void CallBackTestButton(int index);

    // --- Suspense.cpp: the characters, and the board that comes closer
    enum Reaction { kAppear, kLeftThrows, kRightThrows, kBothThrow, kConjure, kIdle };
    void playStormEffect(Reaction reaction);
    // The board shakes once.
    void SetMainNodeDd();

    // --- Chain.cpp: wins and falls
    void doAllAniEffectEnd(float) override { ShowWinsAfterScatters("base_main_linewin"); }
    void doDownEffect(float) override;
    void doDownEndAni(float) override;

    // --- Prizes.cpp: balls, jackpots and the maximum win
    void CallBackBonusFlyEnd() override;
    // The multiplier of the free games; it may just have been collected.
    void setFreeGameTotalNum(int multiple, bool isCollected);
    void doEnterBonusGame(float) override { doShowJpAni(); }
    void CallBackGetBonusGameMoney() override;
    void doShowMaxWinEffect(float) override;

    // --- FreeGames.cpp
    // The way into them, or back.
    void CreateGuoChang(bool toFreeGames);
    void CallBackAllFlyEnd(int flight) override;

protected:
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "storm_free_bgm" : "storm_main_bgm";
    }
    float DelayResult() override;
    void GiveResult() override;
    float PauseAfterStop() override;
    void RemoveLandingEffects() override;
    void ShowResult() override { RunStep(&Storm_MainUILayer::doShowAllLineEffect, 0.1f); }
    Vec2 PlaceOfCell(int column, int row) override;

    CascadeStep StepOfResult() const override;
    std::span<const int32_t> Values() const override;
    float ShowStepWin() override;
    float RemoveWinners() override;
    void ShowScatterWish() override;
    void LightWishedColumn(int column) override;
    void OnRefillAtRest(int cell) override { ShowLanding(cell); }

    void BeforePaying() override;
    void CreateBonusFly(int cell, int value, Slot_MultiplierFrame::Turn turn) override;
    bool PaysAtOnce() override;
    int64_t ChainWin() override;
    bool HasWonBonusGame() override;
    bool BonusGoesFirst() const override { return true; }

    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    void ShowFreeGameLook(bool on) override;
    float ExtendFreeGames() override;
    void ResumeFreeGames() override;

private:
    static constexpr Vec2 kMulBallPlace{-382, 263};  // on the board
    Storm_EffectMain& Effects() const;
    Storm_FrameUILayer& Frame() const;

    void AddBoard();
    void AddMulBall();
    void ShowNearWin(int column);
    // Of a scatter or a ball.
    void ShowLanding(int cell);

    void ThrowNewBalls();
    // The bars leave, and the board is enlarged and shakes under an overlay. Times are seconds.
    struct CloseUp {
        const char *name, *clip;  // of the overlay
        float barsLeave, zoomDelay, zoom, fadeOut;
    };
    static constexpr CloseUp kStormCloseUp = {"HBYANI", "bonus_eff", 0.6f, 1, 0.3f, 0.3f};
    static constexpr CloseUp kNearWinCloseUp = {"NearWinAni", "frame_eff", 0.5f, 0, 0.5f, 0.5f};
    Node* BeginCloseUp(const CloseUp& look);
    // False if it isn't there.
    bool EndCloseUp(const CloseUp& look, float zoomSeconds = 0.5f);
    void Zoom(float scale, float delay, float seconds);
    void ShowStormFeature();
    void EndStormFeature();
    void ShowMegaPrizeWarning();

    // Those pay their win then, with the rest of the spin.
    static bool ScattersLeadToFreeGames();
    void PayChain(float beforeBigWin);
    void FlyFreeMultiple();
    void doShowJpAni();
    // To the bar and the frame.
    void CountPrize(int64_t win);

    WeakRef<Sprite> m_pBgSprite;
    WeakRef<ExSkeletonAnimation> m_pBgAni, m_pRoleL, m_pRoleR, m_pMulBall, m_pMulNum;
    WeakRef<Label> m_pMulLabel;
    int m_iFreeMultiple = 0;
    WeakRef<Node> m_pRollerNode, m_pMainNode;  // the board, and what holds the overlays on it
};

}  // namespace SLOTCOMMON_NS
