// The strip below the reels of Ace and Ace2.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/effects/TimedCount.h"
#include "slots/effects/TipStrip.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/themes/ace/Ace_Style.h"

namespace SLOTCOMMON_NS {

// Tips scroll through it until a spin wins; then it shows the win of each step. Its frame grows grander twice
// as that rises.
class Ace_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    Ace_FrameUILayer(Slot_BaseMainUILayer* screen, const Ace_Style& style)
        : Slot_BaseFrameUILayer(screen), m_ace(style) {}

    void onEnter() override;
    void update(float seconds) override;

    void beginTipsWord();
    // A spin begins.
    void SetTipsWordAppear();
    void SetWinMoney(int64_t amount);
    // Counts up by so much, in a second.
    void AddWinMoney(int64_t amount);

    int FrameLevel() const { return m_iFrameLevel; }

private:
    void AddTips();
    void HideTips();
    void ShowAmount(int64_t amount);
    void changeFrame();
    void SetFrameLevel(int level);
    // An animation that both layers have.
    void PlayOnBoth(const std::string& animation, const Clip& then = {});

    const Ace_Style& m_ace;
    WeakRef<ExSkeletonAnimation> m_pFrameAniDown, m_pFrameAniUp;
    WeakRef<Sprite> m_pFrameBg;
    WeakRef<Label> m_pWinLabel;
    WeakRef<TipStrip> m_pTips;
    TimedCount m_count;
    int64_t m_llShowMoney = 0;
    int m_iFrameLevel = 0;
};

}  // namespace SLOTCOMMON_NS
