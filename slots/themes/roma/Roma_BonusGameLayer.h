// Roma's arena, where a warrior fights a lion.
#pragma once

#include <array>

#include "common/pieces/Skeletons.h"
#include "framework/PZGameLayer.h"
#include "slots/effects/TimedCount.h"
#include "slots/themes/roma/Roma_GameLogic.h"

namespace SLOTCOMMON_NS {

class Roma_MainUILayer;

// In each turn the player picks one of three coins, or a countdown does. The coin only tells where the flip
// is shown: the room decides all. When no life is left it calls CallBackBonusWinLayer, and is removed. It
// stands in the middle of the window; its coins are named "ArenaCoin1" to "ArenaCoin3".
class Roma_BonusGameLayer : public PZGameLayer {
public:
    enum EnterType { kNewGame = 0, kResumed = 1 };
    Roma_BonusGameLayer(Roma_MainUILayer* screen, int lives, EnterType how);

    // --- Roma_BonusGameLayer.cpp: the arena, and the pick
    void onEnter() override;
    void OnClickGet(int coin);

    // --- Fight.cpp: the turn
    // Its outcome has come.
    void CallBackFanYingBi();
    void update(float seconds) override;

private:
    static constexpr int kCoins = 3;
    static constexpr float kCoinUpY = -183, kCoinDownY = -243, kCoinSlide = 0.5f;
    static constexpr Vec2 kWarrior{-301, -395}, kLion{400, -340}, kHealthBar{-565, 243.5f};
    static constexpr const char *kCoinSkeleton = "eff_spine_XK_RomaX_bonusgame",
                                *kWarriorSkeleton = "eff_spine_XK_RomaX_nvwushi",
                                *kLionSkeleton = "eff_spine_XK_RomaX_shizi";

    void CreateNvWuShenByType();
    void AddCoins();
    void AddCountdown();
    void AddBottomBar();
    void ShowLives(int lives);
    void ShowTotal(int64_t total, float width);

    void AwaitPick(int seconds);
    void CountDown(float);
    void Pick(int coin);
    void HideCountdown();

    void FanZhuanNextAct();
    void Defend();
    void Strike();
    void LinoAttackEffect(float);
    void LionAttacks(std::function<void()> onStrike);
    void LoseLife();
    void ShowTurnWin();
    void TurnToNormal(float);
    void DelayCallBackBonusWin(float);
    void SlideCoins(float y, uint8_t opacity);
    void Flash(const char* skeleton, int animation, const Vec2& place, float seconds);

    const WeakRef<Roma_MainUILayer> m_pMainUI;
    const int m_iLivesAtEntry;
    const EnterType m_iEnterType;

    std::array<WeakRef<ui::Button>, kCoins> m_pYingbiBtn;
    WeakRef<ExSkeletonAnimation> m_pNvWuShen, m_pShiZi;
    WeakRef<Sprite> m_pLivesDigit;
    WeakRef<Node> m_pCountdown, m_pHighlights;
    WeakRef<Label> m_pCountdownLabel, m_pTurnWinLabel, m_pTotalWinLabel;

    enum Phase { kPicks, kAsks, kFights };
    Phase m_phase = kFights;
    int m_iChosenCoin = 0;
    int m_iCountdown = 0;                       // seconds
    alignas(8) Roma_BonusGameInfo m_turn = {};  // that is being shown
    TimedCount m_count;
    int64_t m_lShownTotal = 0;
};

}  // namespace SLOTCOMMON_NS
