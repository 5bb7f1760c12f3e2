// Roma's main screen.
#pragma once

#include "slots/families/cascade/Slot_CascadeMainUILayer.h"

namespace SLOTCOMMON_NS {

class Roma_BonusGameLayer;
class Roma_EffectMain;
class Roma_FrameUILayer;
class Roma_LianxiaoJindu;

// Each fall of a chain brings a gem, and four of them free games. A grid that opens the arena shows its win
// after that.
class Roma_MainUILayer : public Slot_CascadeMainUILayer {
public:
    Roma_MainUILayer();

    // --- Roma_MainUILayer.cpp: the screen, the spin and its chain
    void onCreate() override;
    void stopRoll() override;
    void doShowActCoinEffect(float) override;
    void doShowAllLineEffect(float) override;
    void doDownEffect(float) override;
    void CallBackLanBsFlyEnd();
    void doCheckPopEffect(float) override;

    // --- Features.cpp: free games, the arena, and resuming them
    void doEnterFreeGame(float) override;
    void CallBackGetFreeGameMoney() override;
    void CallBackExitScreenShot() override { FlyGold(kFreeGameCoins); }
    static constexpr int kArenaCoins = 2;  // a flight that pays the arena's total by itself
    void CallBackFirstFlyEnd(int flight) override;

    void CallBackBonusEnter();
    // Asks for a turn of the arena.
    void DelaySendToServer(float);
    void CallBackBonusInfoNotice() override;
    void CallBackBonusWinLayer();
    void CallBackGetBonusGameMoney() override;

    void NextFrameCheckFreeGame(Ref*) override;
    void OnBtnContinueBonusGame(Ref*) override;

    WeakRef<Roma_BonusGameLayer> m_pBonusGameLayer;

protected:
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "romax_freegame" : "romax_maingame";
    }
    Vec2 PlaceOfCell(int column, int row) override;
    int TakeSpin(int unitBet, int betNum) override;

    CascadeStep StepOfResult() const override;
    bool IsKnownCode(int code) override;
    float ShowStepWin() override;
    SlotCells WinningCells() const override;
    float RemoveWinners() override;

    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    void ShowFreeGameLook(bool on) override;
    int64_t TakeFreeGameWin() override;

    Job UnfinishedGame() override;
    const std::string& PromptText(int number) override;
    void ResumeFreeGames() override;
    void ResumeChain() override;
    int64_t ResumedWin(bool inFreeGames) override;
    int64_t HeldBackWin() override;

private:
    Roma_EffectMain& Effects() const;
    Roma_FrameUILayer& Frame() const;
    int Gems() const { return Step().index; }
    bool IsFast() const { return m_iFastAutoTips == 1; }
    // In the middle of the window, and in place of the one before it.
    template <class Window>
    void Replace(WeakRef<Window>& window, std::type_identity_t<Window>* next, int z = 0) {
        Close(window);
        window = next;
        AddInMiddle(next, z);
    }

    // The veil goes, and the gem of this fall comes.
    void RemoveEffectColor(float);
    void AddCollector();
    void ShowBonusSymbols();
    void CreateEnterBonusEffect(float);
    void OpenArena(bool isResumed);
    static bool CheckBonusContinue();

    WeakRef<Sprite> m_pBgSprite;
    WeakRef<Node> m_pCombo, m_pLanZSFly, m_pLanZSCX, m_pBonusEnter;
    WeakRef<Roma_LianxiaoJindu> m_pLianxiaoJindu;
    std::string m_strOffer;  // to go on with what he has left
};

}  // namespace SLOTCOMMON_NS
