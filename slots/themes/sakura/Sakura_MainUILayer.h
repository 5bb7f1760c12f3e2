// Sakura's main screen.
#pragma once

#include "slots/families/tall/Slot_TallMainUILayer.h"
#include "slots/themes/sakura/Sakura_Door.h"

namespace SLOTCOMMON_NS {

class NearWin;
class Sakura_EffectMain;
class Sakura_Marquee;

// Its first four reels are the columns 1 to 4; the five single cells of column 0 follow. Each of those has a
// door, whose multipliers add up and multiply the win at the end of a chain. Free games keep them.
class Sakura_MainUILayer : public Slot_TallMainUILayer {
public:
    Sakura_MainUILayer();

    // --- Sakura_MainUILayer.cpp: the screen, and the reels up to their stop
    void onCreate() override;
    // Of ways; 0 is none yet.
    void SetLine(int ways);
    const Sakura_Door& Door(int row) const { return *m_pDoor[row].get(); }
    void resetRoll() override;
    void doRemoveItemEffectByCol(int reel) override;
    void startRoll() override;
    void doFastStop() override;
    void CallBackRollReBound(int reel) override;
    void CallBackRollReStop(int reel) override;
    void CallBackAllRollStop() override;

    // --- Chain.cpp: wins, falls and multipliers
    void CallBackSymbolEffect(int cell) override;
    void doDownEndAni(float) override;

    // --- FreeGames.cpp
    void addBottomFreeGame() override;
    void doShowFreeGameResult(float) override;
    void CallBackGetFreeGameMoney() override;
    void DoReplayGameStart() override;
    bool HidesActivityBar() const override { return HasFreeGameLook(); }
    // 0 shows the result of free games.
    void CallBackTestButton(int test);

protected:
    Node* CreateRules() override;
    Node* CreateBigWin(int level, int64_t win) override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "sakura_free_bgm" : "sakura_main_bgm";
    }
    std::span<const TallSymbol> SymbolsOf(int reel) const override;
    Vec2 PlaceOfCell(int column, int row) override;
    void OnSpinResult() override;
    float PauseAfterStop() override { return m_bWasNearWin ? 0.5f : 0.2f; }

    CascadeStep StepOfResult() const override;
    bool IsKnownCode(int code) override;
    float ShowStepWin() override;
    float RemoveWinners() override;
    void SkipRemoval() override;
    std::vector<int> Landings() const override;
    void DropReels(bool onlyTheRest) override;
    void BeforePaying() override;
    int64_t ChainWin() override;
    void ResumeChain() override;

    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    void ShowFreeGameLook(bool on) override;
    float BeginFreeGames() override { return 0.8f; }
    float ExtendFreeGames() override;
    void ResumeFreeGames() override;

private:
    static constexpr int kFirstSingle = Sakura::kColumns - 1;  // among the reels
    static constexpr Vec2 kMarqueePlace{0, -312};              // from the middle
    Sakura_EffectMain& Effects() const;

    // --- Sakura_MainUILayer.cpp
    void AddBackground();
    Node* AddBoard();
    void addAniPrizeWarning();
    bool NearWinFollows(int column) const;
    void ShowLanded(int reel);
    void CloseDoors();
    void RestoreDoors();

    // --- Chain.cpp
    void CountWin();
    void doShowEliminateEffectByCol(int column);
    bool HasWinners(int column) const;
    // False if no door has a multiplier.
    bool showMulFlyAni();
    void moveToMiddleScore(int row, int multiple);
    void AddToMiddleScore(int multiple);
    void DropMiddleScore();
    void ShowMultipliedWin();
    void EndChainWithBag(float beforeBigWin);

    // --- FreeGames.cpp
    void initMainUiBjByGmaeType(bool isFreeGame);

    WeakRef<Sprite> m_pBG, m_pBG2;
    WeakRef<Node> m_pBgAni;
    std::array<WeakRef<Sakura_Door>, Sakura::kDoors> m_pDoor;
    WeakRef<Sakura_Marquee> m_pMarquee;
    WeakRef<Label> m_pLineLabel, m_pMulLabel;
    WeakRef<NearWin> m_pNearWin;
    bool m_bWasNearWin = false;  // in this spin
};

}  // namespace SLOTCOMMON_NS
