// Jnnf's main screen.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/families/threepots/ThreePotsUILayer.h"

namespace SLOTCOMMON_NS {

class Jnnf_EffectMain;
class Jnnf_FrameUILayer;
class Jnnf_OxBoard;
class Jnnf_Oxen;

// In the ox game a board of single cells takes the place of the reels. It's over when the respins run out,
// the board is full or its jackpot is won.
class Jnnf_MainUILayer : public ThreePotsUILayer {
public:
    Jnnf_MainUILayer() : ThreePotsUILayer("jnnf", true) {}

    // --- Jnnf_MainUILayer.cpp: the screen and the spin
    void onCreate() override;
    void NextFramePlayEnterEffect(Ref*) override;
    void CallBackUserLoginOK() override;
    void OnBtnContinueBonusGame(Ref*) override;
    void doAllAniEffectEnd(float) override;
    // For a developer's experiments, from the test panel.
    virtual void CallBackButtonTest(int) {}

    // --- OxGame.cpp
    void doEnterFreeGame(float) override;
    void FreeGameEnterTipExit();
    void OnBtnContinueFreeGame(Ref*) override;
    void resetRoll() override;
    void startRoll() override;
    void CallBackRollReStop(int index) override;
    void CallBackGetFreeGameMoney() override;
    void CallBackAllFlyEnd(int flight) override;

protected:
    void ShowResult() override;
    Vec2 PlaceOfCell(int column, int row) override;
    std::string MusicName(bool oxGame) const override { return oxGame ? "jnnf_fn_bgm" : "jnnf_main_bgm"; }
    Node* CreateRules() override;
    Node* CreatePick() override;
    Node* CreateJackpotCard(int bonusType, int64_t coins) override;
    int HistoryKindOf(int bonusType) const override;
    Job UnfinishedGame() override;

    void ShowFreeGameLook(bool on) override;
    void ShowResumedFreeGame() override;
    Slot_RespinBoard* BoardInPlay() override;
    int TakeSpin(int unitBet, int betNum) override;
    void GiveResult() override;
    bool EndsFreeGames() const override { return m_pBoard || IsFreeSpin(); }
    Node* CreateFreeGameWin(int spins, int64_t win) override;

private:
    Jnnf_EffectMain& Effects() const;
    Jnnf_FrameUILayer& Frame() const;

    // The frame and the looks first, and then the board.
    void CallBackFuNiuGameEnter(int size, bool isNew);
    void replaceGameRoller(int size);
    void addFreeGameEnterTip(int size);
    void CallBackFuNiuGameExit();
    static bool IsSecondChance(int size);
    void StartCells(int respinsLeft);
    void CallBackFreeGameAniEnd();

    WeakRef<ExSkeletonAnimation> m_pBgAni;
    WeakRef<Node> m_pReels;
    // While an ox game runs.
    WeakRef<Jnnf_Oxen> m_pOxen;
    WeakRef<Jnnf_OxBoard> m_pBoard;
};

}  // namespace SLOTCOMMON_NS
