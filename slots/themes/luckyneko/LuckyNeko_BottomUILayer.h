// LuckyNeko's bottom bar.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

class TipStrip;

// Above it lies a marquee with tips, which gives way to the win of each step.
class LuckyNeko_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    using Slot_BaseBottomUILayer::Slot_BaseBottomUILayer;
    void onEnter() override;

    // The step's win before it's multiplied.
    void SetWinMoneyKuang(int64_t amount);
    // The step's win with its multiplier, or 0, on the background of a level from 0 to 2. Answers the seconds
    // that this takes. Without a win the tips come back.
    float SetBetNum(int multiple, int64_t amount, int level);

protected:
    void ShowNewSpin() override;

private:
    void AddMarquee();
    void DelaytimeVisisable(float);
    void ShowMarqueeAmount(int64_t amount, bool visible);
    void AddWinAnimations(int multiple, int64_t amount, bool isNewLevel);
    void RemoveWinAnimations();
    void EffectSuccess(float);

    WeakRef<TipStrip> m_pTips;
    WeakRef<ui::TextWidget> m_pMarqueeAmount;
    WeakRef<Node> m_pMarqueeBg;
    WeakRef<Node> m_pEffectNode, m_pIdle, m_pWinAnimations;
    int m_iMarqueeLevel = 0;
};

}  // namespace SLOTCOMMON_NS
