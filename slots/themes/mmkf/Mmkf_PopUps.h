// What covers Mmkf's screen: the result of free games, the cat that follows it, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

class Mmkf_MainUILayer;

// A touch cuts the count short, but not in its first three or its last two seconds. It reports PlayCatAni.
class Mmkf_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;
    bool onTouchBegan(Touch* touch, Event* event) override;
    void OnClickGet(Ref* sender) override;

protected:
    void Decorate() override;
    void OnCounted() override;
    SkeletonStages LeaveStages() override;
    void Report() override;
};

// Covers the screen while that changes back to the cafe, and then has it pay the free games.
class Mmkf_EffectCat : public PZGameLayer {
public:
    explicit Mmkf_EffectCat(Mmkf_MainUILayer* screen);
    void onEnter() override;

private:
    void Jump();
    void ChangeScene();
    void CallBackGetFreeGameMoney();

    const WeakRef<Mmkf_MainUILayer> m_pMainUILayer;
    WeakRef<Node> m_pDimmer;
    WeakRef<ExSkeletonAnimation> m_pCat;
};

// Shows nothing; a frame after it has come, the player is in.
class Mmkf_EffectEnter : public PZGameLayer {
public:
    explicit Mmkf_EffectEnter(Slot_BaseMainUILayer* screen);
    void onEnter() override;

private:
    void scheduleEnter(float);

    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
};

class Mmkf_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Mmkf_RuleUILayer(Slot_BaseMainUILayer* screen);

protected:
    void OnPageShown(int page, Node* content) override;
};

}  // namespace SLOTCOMMON_NS
