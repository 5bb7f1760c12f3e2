// Qilin's main screen.
#pragma once

#include "slots/families/tall/Slot_TallMainUILayer.h"
#include "slots/themes/qilin/Qilin_EffectMain.h"

namespace SLOTCOMMON_NS {

class NearWin;
class Qilin_EffectTotalWin;
class Qilin_FrameUILayer;
class Qilin_FreeGameTimesAni;
class Qilin_Icon;

// Winners in frames stay and change. Three scatters slow the reels and the falls; four win free games, in
// which each win raises a multiplier and each scatter adds games.
class Qilin_MainUILayer : public Slot_TallMainUILayer {
public:
    Qilin_MainUILayer();

    // --- Qilin_MainUILayer.cpp: the screen, and the reels up to their stop
    void onCreate() override;
    // Of ways; 0 is none yet.
    void SetLine(int ways);
    void resetRoll() override;
    void startRoll() override;
    void CallBackRollReBound(int column) override;
    void CallBackAllRollStop() override;
    void CallBackSymbolEffect(int cell) override;

    // --- Chain.cpp: wins and falls
    void doDownEffect(float) override;
    void CallBackFallBound(int column, int place) override;
    void doDownEndAni(float) override;

    // --- FreeGames.cpp
    void doEnterFreeGame(float) override;

    // --- Qilin_DebugButton.cpp
    void CallBackTestButton(int test);

protected:
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "qilin_free_bgm" : "qilin_main_bgm";
    }
    Vec2 PlaceOfCell(int column, int row) override;
    int TakeSpin(int unitBet, int betNum) override;
    void GiveResult() override;
    float PauseAfterStop() override;
    void RemoveLandingEffects() override;

    CascadeStep StepOfResult() const override;
    bool IsKnownCode(int code) override;
    float ShowStepWin() override;
    bool Vanishes(int cell) const override;
    float RemoveWinners() override;
    void SkipRemoval() override;
    std::vector<int> Landings() const override;
    void DropReels(bool onlyTheRest) override;
    void BeforePaying() override;
    // Also a spin that wins free games.
    bool PaysAtOnce() override { return !InFreeGames(); }

    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    Node* CreateFlyGold(int flight, int look) override;
    void ShowFreeGameLook(bool on) override;
    // That of free games waits for the first spin.
    float MusicDelay(bool freeGames) const override { return freeGames ? kByTheme : 0; }
    float BeginFreeGames() override;
    float ExtendFreeGames() override;
    void ResumeFreeGames() override;

private:
    static constexpr int kScattersOfNearWin = 3;
    static constexpr const char* kFlightSound = "qilin_scatter_fly";
    Qilin_EffectMain& Effects() const;
    Qilin_FrameUILayer& Frame() const;
    Qilin_Icon* QilinAt(int cell) const;
    static void RestartSound(const std::string& name);

    // --- Qilin_MainUILayer.cpp
    void AddBoard();
    void AddSides();
    // It fades in on its way from there to the place that it has.
    void BringIn(Node* node, const Vec2& from, float delay, float seconds);
    void ShowLandedScatters(int column);
    void ShowNearWin(int column);
    void PlayReelDown();
    void ShowScatter(int cell, Qilin_EffectMain::ScatterKind kind);
    std::vector<int> ValuedScatters() const;

    // --- Chain.cpp
    void FlyMultiple(float delay, int multiple, int64_t win);
    void RemoveWinner(int cell);
    void EndFlicker(float) { Effects().StopUpDate(); }
    bool LosesSymbols(int column) const;
    void SplitGoldenWinners();
    void CallBackDownAniNearWinEnd();

    // --- FreeGames.cpp
    // A copy of the scatter's value, on its cell.
    Qilin_Icon* NewValueIcon(int cell) const;
    void TakeValueOff(int cell);
    void FlyToCounter(int cell);

    void ShowTestGrid();

    WeakRef<Sprite> m_pBackground, m_pLineCaption;
    std::array<WeakRef<Sprite>, 2> m_pSideFrame;
    WeakRef<Label> m_pLineLabel;
    WeakRef<Node> m_pRollerAni, m_pCollected;
    WeakRef<NearWin> m_pNearWin;
    WeakRef<Qilin_EffectTotalWin> m_pTotalWin;
    WeakRef<Qilin_FreeGameTimesAni> m_pFreeGameTimes;
    RefPtr<Node> m_pRules;  // they keep their page

    SlotCells m_scatterValues = {};  // of the board that is shown
    bool m_bNearWinDark = false;
    bool m_bAwaitedFall = false;  // the new symbols come after the others, column by column
};

}  // namespace SLOTCOMMON_NS
