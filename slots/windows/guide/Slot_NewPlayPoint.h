// The guide through a new player's first spin.
#pragma once

#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

// Five tips, each of which darkens the screen but for one spot and waits for a tap. After the second one the
// screen makes a spin, and asks for the next step when that is over.
class Slot_NewPlayPoint : public ISlotNewPlayerGuide {
public:
    enum Step { kBetTip, kSpinTip, kSpin, kSymbolsTip, kWinTip, kRulesTip, kEnd };
    Slot_NewPlayPoint(Slot_BaseMainUILayer* screen, int gameId) : m_pMainUILayer(screen), m_iGameId(gameId) {}

    void SetPoints(const Vec2& bet, const Vec2& spin) override;
    void onEnter() override;
    // Any other number than a Step leaves it empty.
    void ShowGuideByIndex(int step) override;
    void onBtnNextGuide(Ref*) { ShowGuideByIndex(m_iGuideIndex + 1); }

private:
    struct Tip;
    Tip TipOf(int step) const;
    void ShowTip(const Tip& tip);
    void AddVeil(const Tip& tip);
    void AddBubble(const Tip& tip);
    void AddFooter();
    void AddBlinkingSymbols();

    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    const int m_iGameId;
    int m_iGuideIndex = kBetTip;
    Vec2 m_ptFirst, m_ptSecond;
};

}  // namespace SLOTCOMMON_NS
