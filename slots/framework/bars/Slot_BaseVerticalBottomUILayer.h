// The bottom bar of upright slots. What it does otherwise than the usual one stands beside that, in
// BarParts.cpp, BarLooks.cpp, BarBets.cpp and BarTips.cpp.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

class Slot_BaseVerticalBottomUILayer : public Slot_BaseBottomUILayer {
public:
    static Slot_BaseVerticalBottomUILayer* create(Slot_BaseMainUILayer* screen,
                                                  const BarHabits& habits = {.tipSize = 28}) {
        return make<Slot_BaseVerticalBottomUILayer>(screen, habits);
    }
    explicit Slot_BaseVerticalBottomUILayer(Slot_BaseMainUILayer* screen,
                                            const BarHabits& habits = {.tipSize = 28})
        : Slot_BaseBottomUILayer(screen, habits) {}

    void onEnter() override;
    void setSpinStyle() override;
    // Whatever size the tip has begun with, it goes on with the usual one.
    void changeSpinTips() override;
    void setBetIndex(int index) override;
    bool judgeBetLimit() override;
    void ChangeTotalBetSp(int on) override;
    void ShowBottomBetKuangAni(int flag) override;

protected:
    const BarLook& LookOf(bool skin) const override;
    void PutSkinOn(Slot_SpinStyleInfo& style) const override;

    WeakRef<Sprite> m_pTotalBetTitle, m_pMaxBetTitle, m_pBgLeft, m_pBgRight;
    WeakRef<Node> m_pTotalFrame, m_pMaxFrame;
};

}  // namespace SLOTCOMMON_NS
