// The bottom bar of Fdll.
#pragma once

#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

// Sets the spin sound and tip size for the vertical bar and draws the theme's own tip itself.
class Fdll_BottomUILayer : public Slot_BaseVerticalBottomUILayer {
public:
    static Fdll_BottomUILayer* create(Slot_BaseMainUILayer* screen) {
        return make<Fdll_BottomUILayer>(screen);
    }
    explicit Fdll_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseVerticalBottomUILayer(screen, {.spinSound = "game_spin", .tipSize = 28}) {}

    // Only kThemeTip is handled here, and it needs no prize line; other kinds go to the base class
    // with theirs.
    void setSpinTips(int kind, const Slot_BasePrizeLine* line) override {
        constexpr int kThemeText = 31;
        if (kind != kThemeTip) return Slot_BaseVerticalBottomUILayer::setSpinTips(kind, line);
        // The old tip goes first, or the texts would pile up on the same node.
        m_pSpinTipsNode->removeAllChildren();
        m_pSpinTipsNode->addChild(
            Label::createWithSystemFont(Slot_BaseText::g_szGameText[kThemeText], "Arial", 24), 0, kTip);
    }
};

}  // namespace SLOTCOMMON_NS
