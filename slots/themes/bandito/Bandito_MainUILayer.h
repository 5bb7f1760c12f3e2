// Bandito's main screen.
#pragma once

#include "slots/families/cascade/Slot_CascadeMainUILayer.h"

namespace SLOTCOMMON_NS {

class Bandito_EffectMain;
class Bandito_FrameUILayer;
class NearWin;

// Each win of a chain stands in the middle of the screen, is multiplied by the wheel, and drops to the bar.
// Free spins don't turn the wheel back. A character looks on.
class Bandito_MainUILayer : public Slot_CascadeMainUILayer {
public:
    Bandito_MainUILayer();

    // --- Bandito_MainUILayer.cpp: the screen, and the reels up to their stop
    void onCreate() override;
    enum Reaction { kSmallWin = 1, kGreatWin, kWarning, kTrigger, kEntry, kNearWin, kComeBack };
    void playPeopleEffect(int kind);
    int getActGameOrderOfArrival() override;
    void DoReplayGameStart() override;

    void resetRoll() override {}  // each reel clears its column when it sets off
    void CallBackRollReBound(int column) override;
    void CallBackRollReStop(int column) override;
    // The board comes closer, or goes back.
    void ShowNearWinAni(bool on);

    // --- Chain.cpp: wins and falls
    void doShowEliminateEffect(float) override;
    void doDownEffect(float) override;
    void CallBackFallBound(int column, int place) override;

    // --- FreeGames.cpp
    void CallBackGetFreeGameMoney() override;

    Bandito_FrameUILayer& Wheel() const;

protected:
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "Viruzo_freegame_bgm" : "Viruzo_maingame_bgm";
    }
    int TakeSpin(int unitBet, int betNum) override;
    void OnSpinResult() override;
    Vec2 PlaceOfCell(int column, int row) override;

    CascadeStep StepOfResult() const override;
    float ShowStepWin() override;
    bool CanRemoveWinners() override;
    void SkipRemoval() override;
    float OnRefill() override { return 0.7f; }
    float RemoveWinners() override;
    void ResumeChain() override;

    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    void ShowFreeGameLook(bool on) override;
    float MusicDelay(bool) const override { return 0.1f; }
    float BeginFreeGames() override;
    float ExtendFreeGames() override;
    void ResumeFreeGames() override;
    int64_t TakeFreeGameWin() override;
    int64_t HeldBackWin() override;

private:
    Bandito_EffectMain& Effects() const;
    void AddBoard();
    void AddSides();
    void AddScore();
    void PlayEntry();
    void ShowParts();
    void playColLightEffect(int column);
    void WishForWilds(float delay);

    void ShowScore(int64_t amount);
    // Onto the score, which then shows the product.
    void FlyMultiple(int64_t product);
    void LandScore(int64_t amount);
    // Never beyond the highest win.
    void AddToBar(int64_t amount);

    WeakRef<Node> m_pBaseBg, m_pFreeBadge, m_pReelNode, m_pReelShadow, m_pSideNode;
    WeakRef<ExSkeletonAnimation> m_pSceneBg, m_pNearWinFrame, m_pReelFrameAni, m_pWildWish, m_pRole, m_pScore;
    WeakRef<Label> m_pScoreLabel;
    WeakRef<NearWin> m_pNearWin;
    bool m_bNearWinShown = false;
    int64_t m_llStepBaseWin = 0;  // of the grid that has won last
};

}  // namespace SLOTCOMMON_NS
