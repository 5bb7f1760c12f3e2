// Tgrc's main screen.
#pragma once

#include <array>

#include "slots/families/multipliers/Slot_MultiplierMainUILayer.h"

namespace SLOTCOMMON_NS {

class Tgrc_EffectMain;

// Bonus candies multiply only in free games, which have a scene of their own. A paid spin is paid at its end,
// also if it has won them. A character looks on.
class Tgrc_MainUILayer : public Slot_MultiplierMainUILayer {
public:
    Tgrc_MainUILayer();

    // --- Tgrc_MainUILayer.cpp: the screen, and the reels up to their stop
    void onCreate() override;
    void CallBackUserLoginOK() override;
    enum Reaction { kEnters, kIdle, kBonusCandy, kTeaser, kFreeGamesOver, kFreeGamesBegin };
    void playTgrcEffect(Reaction reaction);

    void resetRoll() override;
    using Slot_MultiplierMainUILayer::CallBackRollReBound;
    void CallBackRollReBound(int column, int row) override;
    void CallBackAllRollStop() override;

    // --- Chain.cpp: wins, falls and bonus candies
    void doAllAniEffectEnd(float) override { ShowWinsAfterScatters("game_line_win"); }
    void doDownEffect(float) override;
    void CallBackFallBound(int column, int place) override;
    void CallBackChangeIconBonusSp(int cell);
    void CallBackBonusFlyEnd() override;

    // --- FreeGames.cpp
    void DoReplayGameStart() override;
    void doShowEnterFreeGame(float) override;
    // Their first card has gone: the scene changes.
    void CallBackZhuanChang();
    void CallBackGetFreeGameMoney() override;

protected:
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "tgrc_free_bgm" : "tgrc_main_bgm";
    }
    float DelayResult() override;
    float PauseAfterStop() override { return 0.05f; }
    Vec2 PlaceOfCell(int column, int row) override;

    CascadeStep StepOfResult() const override;
    std::span<const int32_t> Values() const override;
    float ShowStepWin() override;
    float RemoveWinners() override;
    void BeforePaying() override;
    void CreateBonusFly(int cell, int value, Slot_MultiplierFrame::Turn turn) override;
    bool PaysAtOnce() override { return !InFreeGames(); }
    int64_t ChainWin() override;

    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    void ShowFreeGameLook(bool on) override;
    int64_t HeldBackWin() override;

private:
    Tgrc_EffectMain& Effects() const;
    void AddBoard();
    void ShowTeaser();
    void ShowLanding(int cell);
    void ShowExtraWin();
    void FlyValue(int cell, int value, Slot_MultiplierFrame::Turn turn);
    void doShowZcEffect(float);

    WeakRef<Sprite> m_pBgImage, m_pFrameImage;
    std::array<WeakRef<Sprite>, MultiplierBoard::kColumns - 1> m_pLineSprites;
    WeakRef<ExSkeletonAnimation> m_pBgAni, m_pRenAni, m_pRenYyAni;
    WeakRef<Node> m_pEffectNode;
    int m_iScatterLandCount = 0;  // in this spin
};

}  // namespace SLOTCOMMON_NS
