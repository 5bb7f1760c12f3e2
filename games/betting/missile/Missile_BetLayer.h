// The worktop at the bottom of the missile game.
#pragma once

#include "games/betting/betlist/CountingCoins.h"
#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

// The stake and its buttons, the countdown, the radar with the round's bombs, the player's streak and
// winnings, and the buttons to collect and to play automatically.
class Missile_BetLayer : public PZGameLayer {
public:
    enum Buttons { kLevelButtons = 1, kCollectButton = 2 };

    void initCallBack(BIGameCallBack* view) { m_pCallBack = view; }
    void onEnter() override;

    // For the room, too.
    void setBetIndex(int index);
    // Shows whether auto mode is on, and at which streak it collects.
    void SetAutoBet();
    // Auto mode can begin. It can always end.
    void setAutoBtnEnable(bool mayBegin);
    void SetBtnEnable(bool enabled, Buttons buttons);
    // The radar scans between two rounds; then it shows the bombs, and the countdown starts.
    void ShowWaitBoomAni();
    void ShowBoomNumAni(int bombs);
    void UpdateWinMoney(int64_t amount) { m_pWinLabel->Show(amount); }
    void RaiseWinMoneyTo(int64_t amount) { m_pWinLabel->RunTo(amount); }
    // While winnings ride they can be collected, unless the missiles fly, and the stake can't change.
    void SetContinueWinNum(int streak);

private:
    void AddFrame();
    void AddCountdown();
    void AddStake();
    void AddWinnings();
    void AddAutoButton();
    void StartLeftTime();
    void SetBarsTo(float part);

    void OnBtnStep(bool up);
    void OnBtnMax();
    void OnBtnGet();
    void OnBtnAuto();
    // With its sound; false if it comes too soon after the last one.
    bool TakeClick();

    ViewRef m_pCallBack;
    RefPtr<Node> m_pWorktop, m_pBoomIcon, m_pAutoMask;
    RefPtr<ui::Layout> m_pBarRight, m_pBarLeft;
    RefPtr<Label> m_pBoomNumLabel, m_pBetLabel, m_pStreakLabel, m_pAutoNumLabel;
    RefPtr<CountingCoins> m_pWinLabel;
    RefPtr<ui::Button> m_pBtnSub, m_pBtnAdd, m_pBtnMax, m_pBtnGet, m_pBtnAuto;
    RefPtr<ExSkeletonAnimation> m_pAutoAni;
    ClickGuard m_guard;
    bool m_bMayBegin = true;  // auto mode can
};

}  // namespace ns_brmissile
