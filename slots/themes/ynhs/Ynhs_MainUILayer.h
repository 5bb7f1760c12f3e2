// The main screen of Ynhs.
#pragma once

#include <deque>

#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/themes/ynhs/Ynhs_GameLogic.h"

namespace SLOTCOMMON_NS {

class NearWin;
class Ynhs_BackGround;
class Ynhs_BottomUILayer;
class Ynhs_EffectMain;
class Ynhs_FrameUILayer;
class Ynhs_IconEffectMain;
class Ynhs_RollerLayer;

// A bonus game comes before the free spins that are left, and is paid by itself, also in the middle of them.
class Ynhs_MainUILayer : public Slot_BaseMainUILayer {
public:
    // --- Ynhs_MainUILayer.cpp: the screen, the spin and its wins
    void onCreate() override;
    void DoReplayGameStart() override;
    void SetUIState(Ynhs::UIState state);
    // Back to the looks and the symbols of the last paid spin.
    void ResumeGameResult();

    void doStartGame(int unitBet, int betNum) override;
    void startRoll() override;
    // Reels and cells report alike.
    void CallBackRollReBound(int index) override;
    void CallBackRollReStop(int index) override;
    void CallBackAllRollStop() override;
    void doRemoveItemEffect(float) override;
    void doShowAllLineEffect(float) override;
    void CallBackEndBigWin() override;
    void doCheckNextDothing(float) override;
    void doShowOneLineEffect(float) override;

    // --- FreeGames.cpp
    void ChangeFreeSpin();
    void CallBackGetFreeGameMoney() override;
    void CallBackFirstFlyEnd(int flight) override;
    void CallBackAllFlyEnd(int flight) override;

    // --- BonusGame.cpp, in the order of its steps
    void doEnterBonusGame(float) override;
    void ShowChangeFrameEffect();
    void StartFrameShake();
    void CallBackEnterBonusGame() override;
    void OnBtnContinueBonusGame(Ref*) override;
    // Counts the next coin that has landed.
    void CalBonusResult(float);
    void RemoveLockFrame(int row);
    // Its coins are counted too.
    void OpenRow(int row);
    void CallBackCloseJackpot();
    // Back to the reels of the game that it has interrupted.
    void LeaveBoard();
    void CallBackGetBonusGameMoney() override;

    WeakRef<Ynhs_IconEffectMain> m_pIconEffect;
    WeakRef<Node> m_pJackpotEffect;

protected:
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override;
    Vec2 PlaceOfCell(int column, int row) override;
    bool HasUnfinishedBonusGame() override { return RespinsLeft() > 0; }
    int TakeSpin(int unitBet, int betNum) override;
    Slot_RespinBoard* BoardInPlay() override;
    void GiveResult() override;
    void RemoveLandingEffects() override {}
    void ShowResult() override { scheduleOnce(&Slot_BaseMainUILayer::doShowAllLineEffect, 0.5f); }

    void ShowFreeGameLook(bool on) override;
    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;

    bool HasWonBonusGame() override { return RespinsLeft() > 0 || IsOnBoard(); }
    bool BonusGoesFirst() const override { return true; }

private:
    static constexpr float kRumbleSeconds = 4;

    Ynhs_EffectMain& Effects() const;
    Ynhs_FrameUILayer& Frame() const;
    Ynhs_BottomUILayer& Bar() const;
    bool IsOnBoard() const { return m_state == Ynhs::kBonusState; }
    static int RespinsLeft() { return Ynhs_GameLogic::m_baseInfo.iRespinLeft; }
    void CheckBonusReBound(int column);
    void CallBackPlayScatter(int column);
    void ClearWins();
    void StopSoundsIfQuick();

    void ShowShakeBeforeBonus();
    // Automatic spins that last until a feature end here.
    static void EndSpinsUntilFeature();
    void FlyCoins(Flight flight, int64_t coins);

    void doShowEnterBonusGame(float);
    void CallBackShowBonusRoller();
    void ShowBoard(int lockRows, bool fade);
    void ShowRespins(int count);
    void StartBonusRoller(float);
    void CallBackBonusReBound(int cell);
    void EndRespin();
    void doShowBonusGameResult();
    // The next coin is collected, and those after it wait so many seconds each.
    void ShowBonusByOrder(float delay);
    void doShowJackpot(int worth);
    void doShowBonusGameResultEffect();
    void EndBonusGame();

    WeakRef<Node> m_pRootNode;  // what the volcano shakes
    WeakRef<Ynhs_BackGround> m_pBackGround;
    WeakRef<Ynhs_RollerLayer> m_pRollerLayer;
    WeakRef<NearWin> m_pNearWin;
    Ynhs::UIState m_state = Ynhs::kBaseState;
    bool m_bBonusInFreeGames = false;
    std::deque<int> m_vcNewCoinCells;    // that are still to be counted
    std::deque<int> m_vcCoinsToCollect;  // cells too
};

}  // namespace SLOTCOMMON_NS
