// Xrzm's main screen.
#pragma once

#include "slots/families/orbs/Slot_OrbMainUILayer.h"

namespace SLOTCOMMON_NS {

class Xrzm_EffectMain;

// A character stands beside the board, and greets multipliers and scatters. Free games have a scene of their
// own.
class Xrzm_MainUILayer : public Slot_OrbMainUILayer {
public:
    Xrzm_MainUILayer();

    void onCreate() override;
    void CallBackCommBullNotice() override {}  // the banner stays away here
    enum Reaction { kIdle = 1, kMultiplierComes = 2, kScattersWin = 3 };
    void playXrzmEffect(Reaction reaction);

    using Slot_OrbMainUILayer::CallBackRollReBound;
    void CallBackRollReBound(int column, int row) override;
    void CallBackAllRollStop() override;
    void doDownEffect(float) override;
    void doShowEnterFreeGame(float) override;

protected:
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "xrzm_free_bgm" : "xrzm_main_bgm";
    }
    void ShowFreeGameLook(bool on) override;
    Vec2 PlaceOfCell(int column, int row) override;

    float DelayResult() override;
    void ShowResult() override;
    void OnRefillAtRest(int cell) override { ShowLanding(cell); }

    void FlyFreeMultiple(int multiple) override;
    void CreateBonusFly(int cell, int value, Slot_MultiplierFrame::Turn turn) override;
    int64_t FreeSpinGain() override;
    int64_t ChainWin() override;
    Node* CreateBigWin(int level, int64_t win) override;

    float ShowScatterPay(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;

private:
    Xrzm_EffectMain& Effects() const;
    // The character plays that animation of the present scene, and then its idle cycle from that turn on.
    void PlayRenWu(const std::string& clip, float seconds, int nextTurn);
    void SetRenWuIdle(int turn);
    void ShowLanding(int cell);
    // It changes its size on the way.
    void FlyValue(Label* label, const Vec2& from, ActionInterval* scaling, int value,
                  Slot_MultiplierFrame::Turn turn);

    WeakRef<Sprite> m_pBgSprite;
    WeakRef<ExSkeletonAnimation> m_pRenWu;
};

}  // namespace SLOTCOMMON_NS
