// A bonus game in which the player picks cards.
#pragma once

#include <vector>

#include "slots/effects/Slot_BaseBonusIcon.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// Whichever card he picks shows the next prize of a list that the theme has made from the server's result.
// Twelve plain cards, until a theme has its own.
class Slot_BaseBonusGameLayer : public PZGameLayer {
public:
    explicit Slot_BaseBonusGameLayer(Slot_BaseMainUILayer* screen);
    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event*) override;

    virtual void StartRotation() {}
    // The last card has turned. A theme lets the winners blink, and schedules the end.
    virtual void CallBackRotationEnd() {}
    virtual void scheduleRotationEnd(float);
    // Fills m_vcResult.
    virtual void createBonusResult() {}

protected:
    // All that is seen; the cards go into m_pBonusIcon.
    virtual void CreateBoard();
    virtual void PlayPickSound();
    // Nothing happens if it has been picked, or if no prize is left.
    void Pick(Slot_BaseBonusIcon* icon);

    std::vector<int> m_vcResult;                            // the next one first
    std::vector<WeakRef<Slot_BaseBonusIcon>> m_pBonusIcon;  // those that are null are skipped
    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
};

}  // namespace SLOTCOMMON_NS
