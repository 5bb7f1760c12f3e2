// The main screen of Ace, on which that of Ace2 builds.
#pragma once

#include <array>

#include "slots/families/cascade/Slot_CascadeMainUILayer.h"
#include "slots/themes/ace/Ace_Style.h"

namespace SLOTCOMMON_NS {

class Ace_EffectMain;
class Ace_FrameUILayer;
class Ace_MultipleFrame;

// Cards are dealt from five boxes. Each step of a chain has a higher multiplier, and golden cards that win
// come back as jokers.
class Ace_MainUILayer : public Slot_CascadeMainUILayer {
public:
    explicit Ace_MainUILayer(const Ace_Style& style = AceStyle());

    // --- Ace_MainUILayer.cpp: the screen, and the cards until they have landed
    void onCreate() override;
    void CallBackUserLoginOK() override;
    void resetRoll() override {}  // each reel clears its column when it sets off
    void startRoll() override;
    void stopRoll() override;
    void doFastStop() override;  // also ends automatic spins, whatever is played
    // A column begins to land, a card has landed, and one has done so in a cascade.
    void CallBackRollFallDown(int column);
    void CallBackRollReBound(int column, int row);
    void CallBackRollOutBound(int column, int row);
    void setIconByPos(int cell, int code);
    // A mark for each column, which lasts until the next spin or the end of a fall; and whether all have one.
    void SetRollerStopFlag(int column, int flag) { m_iRollerStopFlag.at(column) = flag; }
    bool GetRollerStopIf() const { return std::ranges::count(m_iRollerStopFlag, 0) == 0; }

    // --- Chain.cpp: wins, multipliers and jokers
    void doDownEffect(float) override;
    void doDownEndAni(float) override;

    // --- AfterTheChain.cpp: big wins and free games
    void doShowBigWinEffect(float) override;
    void doShowMaxWinEffect(float) override;
    void CallBackMaxWinEnd() override { Slot_BaseMainUILayer::CallBackMaxWinEnd(); }  // new free games stay
    void doCheckPopEffect(float) override;
    void addBottomFreeGame() override { ExtendFreeGames(); }
    void CallBackGetFreeGameMoney() override;

    Ace_EffectMain& Effects() const;
    Ace_FrameUILayer& Strip() const;
    Ace_MultipleFrame& Multiples() const { return *m_pMultiples.get(); }

protected:
    // --- what Ace2 adds to
    // In front of the multipliers.
    virtual void AddOwnParts() {}
    virtual void OnScatterLanded(int cell) {}
    // What shows a multiplier on its way to the win.
    virtual Node* CreateFlyingNumber(int multiple) const;
    // The new cards lie there, and their jokers will after so many seconds. It ends with doShowAllLineEffect.
    virtual void AfterJokers(float seconds) { RunStep(&Ace_MainUILayer::doShowAllLineEffect, seconds); }

    // --- the hooks of all cascades
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override {
        return m_ace.File(freeGame ? "free_bgm" : "main_bgm");
    }
    Vec2 PlaceOfCell(int column, int row) override;
    void GiveResult() override { DealToReels(m_ace.result.stopGrid); }
    void OnSpinResult() override;
    float PauseAfterStop() override { return m_ace.afterStop; }

    CascadeStep StepOfResult() const override;
    float ShowStepWin() override;
    float OnRefill() override;
    float RemoveWinners() override;
    void SkipRemoval() override;
    bool Vanishes(int) const override { return false; }  // no effect falls: they stay on their cells
    void PlaceGrid() override;
    void ResumeChain() override;
    int64_t ResumedWin(bool inFreeGames) override;

    bool PaysAtOnce() override { return m_ace.result.freeTotal < 1; }
    int64_t BigWinAmount() override { return m_ace.result.spinWin; }
    bool EndsFreeGames() const override;
    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    void ShowFreeGameLook(bool on) override;
    float MusicDelay(bool) const override { return 0.1f; }
    void ResumeFreeGames() override;
    int64_t TakeFreeGameWin() override;
    int64_t HeldBackWin() override;

    const Ace_Style& m_ace;

private:
    void AddBackground();
    void AddBoard();
    void AddCardBoxes();
    void DealToReels(std::span<const int> codes);
    void FindNearWin();
    void addAniPrizeWarning();
    void LandScatter(int cell);
    void FollowNearWin(int column, int row);

    void PlayWinSounds() const;
    int GetDoublingMultiple() const { return m_ace.Multiple(m_iMulStep, IsFreeSpin()); }
    // Answers the seconds that it takes.
    float FlyToMultipleFrame(int multiple);
    // The last win is shown with its multiplier.
    void MultiplyWin();
    void showWildSplitEffect(float);
    // True if it becomes a big one.
    bool TurnIntoJoker(int cell);

    WeakRef<Sprite> m_pBackground;
    std::array<WeakRef<ExSkeletonAnimation>, Ace::kColumns> m_pCardBox;
    WeakRef<Ace_MultipleFrame> m_pMultiples;
    WeakRef<Node> m_pPreheatLayer;
    std::array<int, Ace::kColumns> m_iRollerStopFlag = {};
    int m_iMulStep = 0;        // falls of this spin
    int m_iNearWinIndex = -1;  // the cell of the second scatter that lands
};

}  // namespace SLOTCOMMON_NS
