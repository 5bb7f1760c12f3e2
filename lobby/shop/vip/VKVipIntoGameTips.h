// The banner that tells of a VIP who has entered the game.
#pragma once

#include "app/GameWidgets.h"
#include "framework/PZGameLayer.h"

// It comes three seconds after the notice and goes five seconds later, at its own pace however fast the game
// runs. The lobby's logic knows that there is one, and allows no other meanwhile.
class VKVipIntoGameTips : public PZGameLayer, public INoticeBar {
public:
    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;

    void ShowNotice(Bytes message) override;
    void ShowTips(const VipPlayerIntoGameNotice& notice);

private:
    void DelayShowTips();
    Node* CreateAvatar(int level) const;
    Node* CreateTexts(int level) const;
    void KeepPace();

    VipPlayerIntoGameNotice m_pPlayerIntoGameInfo{};
    WeakRef<SkeletonAnimation> m_pAniDown, m_pAniUp;
    double m_dStartTime = 0;  // steady seconds: of the notice, then of the drawing
};
