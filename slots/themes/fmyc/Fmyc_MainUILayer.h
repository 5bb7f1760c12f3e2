// Fmyc's main screen.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/families/threepots/ThreePotsUILayer.h"

namespace SLOTCOMMON_NS {

class Fmyc_EffectMain;
class Fmyc_FrameUILayer;
class Fmyc_GameLogic;
class Fmyc_Roller;

// The wilds of the present bet climb with each paid spin. Free games have wilds of their own, and their
// scatters may bring more spins.
class Fmyc_MainUILayer : public ThreePotsUILayer {
public:
    Fmyc_MainUILayer() : ThreePotsUILayer("fmyc", false) {}

    // --- Fmyc_MainUILayer.cpp: the screen, the wilds and the spin
    void onCreate() override;
    void NextFramePlayEnterEffect(Ref*) override;
    void CallBackUserLoginOK() override;
    void DoReplayGameStart() override;
    void CallBackUpdateFrame() override;
    // The room has told the wilds of a bet.
    void CallBackJPInfoNotice() override;
    void startRoll() override;
    void CallBackRollReBound(int column) override;
    void CallBackAllRollStop() override;
    void doShowAllLineEffect(float) override;

    // --- FreeGames.cpp
    void doEnterFreeGame(float) override;
    void FreeGameEnterTipExit();
    void OnBtnContinueFreeGame(Ref*) override;
    void OnBtnContinueBonusGame(Ref*) override;
    // A comet carries them from the cell to the counter.
    void addSpinEff(int column, int row, int spins);
    void CallBackGetFreeGameMoney() override;
    void CallBackAllFlyEnd(int flight) override;

protected:
    int TakeSpin(int unitBet, int betNum) override;
    void GiveResult() override;
    void AfterWins() override;
    Vec2 PlaceOfCell(int column, int row) override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "fmyc_free_bgm" : "fmyc_main_bgm";
    }
    Node* CreateRules() override;
    Node* CreatePick() override;
    Node* CreateJackpotCard(int bonusType, int64_t coins) override;
    int HistoryKindOf(int bonusType) const override;

    void ShowFreeGameLook(bool on) override;
    void ShowResumedFreeGame() override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;

private:
    static Fmyc_GameLogic& Own();
    Fmyc_EffectMain& Effects() const;
    Fmyc_FrameUILayer& Frame() const;
    std::vector<Fmyc_Roller*> Reels() const;
    SkeletonStages EntranceStages();

    // Those of the present bet: from its note, or from the room.
    void FetchWilds();
    void setWildResult();
    void RemoveWilds();
    void LetWildsClimb();

    void addFreeGameEnterTip();
    void replaceGameRoller(bool inFreeGames);
    // The bar shows what they have won, in place of a tip.
    void SetFreeGameRoller();
    void addSpinEffEnd(int spins);
    void ShowSpinsLeft();

    WeakRef<ExSkeletonAnimation> m_pBgAni, m_pEnterAniJz, m_pEnterAniUp;
    bool m_bFollowsBets = false;  // from the login on, but not in a replay
    int m_iSpinsInFlight = 0;     // that the room has counted, and the counter not yet
};

}  // namespace SLOTCOMMON_NS
