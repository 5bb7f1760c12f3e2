// The transition that leads to Panda's wheel.
#pragma once

#include "slots/themes/panda/Panda_RandomLayer.h"

namespace SLOTCOMMON_NS {

// One skeleton, which is hidden between its shows. Its position is the middle of the window.
class Panda_EffectZCSpin : public Node {
public:
    explicit Panda_EffectZCSpin(Panda_MainUILayer* screen);

    // They cover the screen, and have it open the wheel.
    void DoNormalTOFreeCrossAni() { Cross(Panda::kNormalZhuan); }
    void DoFreeTOFreeCrossAni() { Cross(Panda::kFreeZhuan); }
    // It goes without a word.
    void Cancel();

    // --- shows that the screen doesn't use
    // A light for a collected scatter; after the last one it keeps turning.
    void DoFreeShowScatterAni(bool isLast);
    void DoFreeShowScatterZhuanAni();
    void DoShowRandomTableEndAni();
    void CallBackRandomTableEnd();

    // Plays an animation once, seen or not, and answers its seconds.
    float GameCrossAni(Panda::WheelClip clip);
    void SetAniVisable(bool visible) { m_pAni->setVisible(visible); }
    void SetAniPosFree() { m_pAni->setPosition(-10, -3); }
    void SetAniPosNormal() { m_pAni->setPosition({}); }

private:
    void Cross(Panda::WheelClip clip);
    // In place of what it has been showing.
    float Show(Panda::WheelClip clip);
    void CallBackFreeGameCrossEnd();

    const WeakRef<Panda_MainUILayer> m_pMainUILayer;
    const RefPtr<ExSkeletonAnimation> m_pAni;
};

}  // namespace SLOTCOMMON_NS
