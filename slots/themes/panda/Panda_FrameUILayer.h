// What surrounds Panda's reels: four jackpots, the panel of free games and that of respins.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

class JackpotPlates;

// It only draws; the screen says when.
class Panda_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;

    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event*) override;
    void onTouchEnded(Touch* touch, Event*) override;

    // --- the jackpots
    void setBonusValue(int betIndex) override;
    void setBonusGrand(int64_t pool) override;
    void ResetBonusGrand();
    void stopCollectBonusEffect(float);
    // The light on the jackpot that so many full machines win; and no light.
    void SetJPGetAniByIndex(int fullMachines);
    void SetBonusExit() { SetJPGetAniByIndex(0); }

    // --- the panels. A number below 0 hides one, which then begins anew.
    void setBonusTimesNumber(int respins, bool quiet);
    void setFreeAccumNumber(int left, int total);
    // The scatters that have been collected for another wheel.
    static constexpr int kOneMore = -1;
    void SetFreeAccumPerNumber(int count);
    void setFreeTitleSprShow(bool visible);
    bool getFreeTitleSprShow() const { return m_pScatter->isVisible(); }
    enum AccumAni { kCollect = 0, kComplete = 1, kHandOver = 2 };
    void ShowFreeAccumAni(AccumAni kind);
    void ShowFreeGameTips();

    // A moment later the screen enters the bonus game.
    void playEnterBonusEffect() override { scheduleOnce(&Panda_FrameUILayer::stopEnterBonusEffect, 0.1f); }

private:
    void stopEnterBonusEffect(float);
    void AddJackpots();
    void AddFreePanel();
    void AddRespinPanel();
    void CallBackAccunAniEnd();
    void CallFuncFirstShow();

    WeakRef<JackpotPlates> m_pPlates;
    WeakRef<Node> m_pLight;
    int m_iLitJackpot = 0;
    int64_t m_llWonPool = 0;  // until the plate shows the next one

    WeakRef<Node> m_pFreePanel, m_pScatter, m_pRespinPanel;
    WeakRef<ProgressTimer> m_pProgress;
    WeakRef<Label> m_pFreeLabel, m_pRespinLabel;
    WeakRef<ExSkeletonAnimation> m_pAccumAni, m_pResetAni;
    int m_iCollected = 0, m_iLastRespins = 3;
    bool m_bComplete = false;  // the scatter answers taps
};

}  // namespace SLOTCOMMON_NS
