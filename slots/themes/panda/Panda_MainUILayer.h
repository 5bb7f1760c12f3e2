// Panda's main screen.
#pragma once

#include "slots/families/lines/Slot_LineGameUILayer.h"
#include "slots/themes/panda/PandaProtocol.h"

namespace SLOTCOMMON_NS {

class NearWin;
class Panda_EffectMain;
class Panda_EffectZCSpin;
class Panda_FrameUILayer;
class Panda_RandomLayer;
class Panda_RollerLayer;

// Scatters lead to the wheel and its free games, coins to the bonus game. Both are played on four machines;
// what the reels' reports mean goes by the machines that are shown.
class Panda_MainUILayer : public Slot_LineGameUILayer {
public:
    Panda_MainUILayer() : Slot_LineGameUILayer({}) { m_bChecksBetLock = false; }

    // --- Panda_MainUILayer.cpp: the screen, the spin and its wins
    void onCreate() override;
    void CallBackUserLoginOK() override;
    void NextFrameCheckFreeGame(Ref*) override;
    void DoReplayGameStart() override;
    void resetRoll() override;
    void doRemoveItemEffect(float) override;
    void CallBackRollReBound(int reel) override;
    void CallBackRollReStop(int reel) override;
    void doShowActCoinEffect(float) override;
    void doShowAllLineEffect(float) override;
    void doShowOneLineEffect(float) override;
    void CallBackEndBigWin() override;
    // The pop-up of a new level has gone. No code calls it at present.
    void CallBackLevelClose();
    void doAllAniEffectEnd(float) override;
    void doCheckPopEffect(float) override;
    void CallBackAllFlyEnd(int flight) override;
    void CallBackTestButton(int button);

    // --- FreeGames.cpp: the wheel, and the games that it wins
    void CallBackDelatOpenZP();
    void CallBackStartRandomGame();
    void CallBackSelectFreeGameNotice() override;
    void CallBackRandomTableEnd();
    // The wheel gives way to the first free games.
    void CallBackShowRandomTableNumber();
    void OnBtnContinueRandomTable(Ref*);
    void doEnterFreeGame(float) override;
    void doShowEnterFreeGame(float) override;
    void doShowAddFreeGame(float) override;
    void CallBackEnterFreeGame() override;
    // A scatter has set off for the panel, or has arrived.
    void CallBackFreeAddNumberAni(bool hasArrived);
    void CallBackGetFreeGameMoney() override;
    void OnBtnContinueFreeGame(Ref*) override;

    // --- BonusGame.cpp: respins for coins, and the jackpots of full machines
    void doEnterBonusGame(float) override;
    void CallBackEnterBonusGame() override;
    void CallBackJPInfoNotice() override;
    void CallBackGetJPGameEnd();
    void CallBackBonusFlyAniEnd(int multiple);
    void CallBackShowBonusAwardAni() { doCheckPopEffect(0); }
    void CallBackGetBonusGameMoney() override { CallBackExitScreenShot(); }
    void CallBackFirstFlyEnd(int flight) override;
    void OnBtnContinueBonusGame(Ref*) override { CallBackBonusGameLogic(true); }

    WeakRef<Panda_RollerLayer> m_pRollerLayer;
    WeakRef<Panda_RandomLayer> m_pRandomTable;
    WeakRef<Node> m_pBonusGameEnter, m_pJackpotWin;

protected:
    Node* CreateRules() override;
    std::string MusicName(bool) const override;
    int TakeSpin(int unitBet, int betNum) override;
    Slot_RespinBoard* BoardInPlay() override;
    void GiveResult() override;
    void RemoveLandingEffects() override;
    void ShowResult() override;
    // Without it, that is the look of the base game after any feature.
    void ShowFreeGameLook(bool on) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    Job UnfinishedGame() override;
    bool HasUnfinishedBonusGame() override;

private:
    Panda_EffectMain& Effects() const;
    Panda_FrameUILayer& Frame() const;
    int Mode() const;
    void ShowMode(int mode);
    void EmptyBar();
    bool MayWinByScatters(int column) const;
    bool MayWinByCoins(int column) const;
    void ShowLandedScatters(int column);
    void ShowTrigger(int symbol, float seconds);

    void doShowCrossAniToRandom(float);
    void doOpenRandomTableGame(float);
    void ShowFreeSpins();
    // Those of a column: that have landed openly, or behind doors. Answers whether there are any.
    bool CollectScatters(int machine, int column, bool behindDoors);
    void doFreeAllRollEnd(float);
    void doShowScatterAni(float);
    void ShowFreeGameWins();
    void ResumeFreeGames();

    // The coins that are there stay.
    void doShowBonusRollerResult();
    void CallBackBonusGameLogic(bool quiet);
    void LockCoins(int machine, int column);
    bool LightLastOpenCell(int machine, int column);
    void OnCoinReelRebound(int machine, int column);
    void OnCoinReelStop(int machine, int column);
    void ShowIfFull(int machine);
    void doBonusAllRollEnd(float);
    void EndRespin();
    void CallBackGetJPGame();
    void doShowBonusGameResult(float);
    void doContinueEnterBonusGame();

    WeakRef<Sprite> m_pReelsBackground;
    WeakRef<Panda_EffectZCSpin> m_pZCSpin;
    WeakRef<NearWin> m_pNearWin;
};

}  // namespace SLOTCOMMON_NS
