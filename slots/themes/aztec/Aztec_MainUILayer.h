// Aztec's main screen.
#pragma once

#include "slots/families/topreel/Slot_TopReelMainUILayer.h"

namespace SLOTCOMMON_NS {

class Aztec_BeiShuEffect;
class Aztec_EffectMain;
class Aztec_FrameUILayer;
class Aztec_IconTipsLayer;

// Each fall raises the multiplier: by 1, or by 2 in free games, where it stays from spin to spin. A spin that
// wins free games is paid before them.
class Aztec_MainUILayer : public Slot_TopReelMainUILayer {
public:
    // --- Aztec_MainUILayer.cpp: the screen, the reels up to their stop, and the tips
    void onCreate() override;
    void DoReplayGameStart() override;
    void startRoll() override;
    void CallBackRollReBound(int reel) override;
    void CallBackAllRollStop() override;
    void setBetNumber(int value, bool add);

    // A tap: on a cell of the top reel from 0, or on a row of a column from 1.
    void CallBackIconTotalIndex(int reel, int index);
    void DoStopTouch(bool stop) override;
    void CreateBuyTc(int kind) override;
    void CallBackRemoveBuyLayer(int kind) override;
    void CallBackToSlot() override;
    void CallBackSpinSkinSuccessToslot() override;
    void doCheckNextDothing(float) override;

    // --- Chain.cpp: wins and falls
    static bool StaysWhenItWins(int code);
    void doShowAllLineEffect(float) override;
    // The silver winner becomes what the refill has in its place; the golden one a wild.
    void CallBackChangeIcon(int cell);
    void CallBackChangeWild(int cell);
    void doDownEffect(float) override;
    void CallBackFallBound(int reel, int place) override;
    void doDownEndAni(float) override;
    void doShowBigWinEffect(float) override;

    // --- FreeGames.cpp
    void CallBackBuySuccessStartGame(int result) override;
    // The door is shut, and it opens.
    void CallBackMainFreeChangJing();
    void CallBackJsZaDi();
    void CallBackGetFreeGameMoney() override;
    bool CheckNeedResetFreeGame() override;
    void NextFrameCheckFreeGame(Ref*) override;

protected:
    Node* CreateRules() override;
    Node* CreateBigWin(int level, int64_t win) override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "aztec_free_bgm" : "aztec_main_bgm";
    }
    int TakeSpin(int unitBet, int betNum) override;
    float PauseAfterStop() override;
    void RemoveLandingEffects() override;
    void ShowResult() override;
    Vec2 PlaceOfCell(int column, int row) override;

    float ShowStepWin() override;
    float RemoveWinners() override;
    void SkipRemoval() override;
    bool Vanishes(int cell) const override;
    bool PaysAtOnce() override { return !TopReel::IsFree(Result().iSeverState); }

    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    void ShowFreeGameLook(bool on) override;
    float BeginFreeGames() override;
    Job UnfinishedGame() override;
    void ShowSavedMultiple(int multiple) override;
    void GoOnWithGrid() override;

private:
    Aztec_EffectMain& Effects() const;
    Aztec_FrameUILayer& Frame() const;
    void ShowLandedScatters(int reel);
    void ShowNearWin(int reel);
    void ShowScatters(int kind);

    void SetScatterEffectQiDai();
    void Fall();
    void OrderFalls();
    void RaiseMultiple();

    WeakRef<Aztec_BeiShuEffect> m_pBeiShu;
    WeakRef<Aztec_IconTipsLayer> m_pIconTips;
    WeakRef<NearWin> m_pNearWin;
    int m_iMultiple = 0;
    bool m_bNearWin = false;
    bool m_bHasCheered = false;  // in this spin
};

}  // namespace SLOTCOMMON_NS
