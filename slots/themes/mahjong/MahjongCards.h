// What the pop-ups and the rules of both games of mahjong tiles have in common.
#pragma once

#include "slots/effects/Slot_PopUpStyle.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

// Their motions, slots and times. A game adds its pictures, and what else is its own.
struct MahjongCards {
    std::vector<std::string> sheets;
    std::string skeleton, winSkeleton;
    std::string font, button;

    Slot_PopUpStyle Enter(int spins, const std::string& title, const std::string& caption) const;
    Slot_PopUpStyle Add(int spins, const std::string& title) const;
    // The screen changes so many seconds after it begins to leave.
    Slot_PopUpStyle Win(const std::string& caption, float changeAt) const;
    static float ScaleOfCount(int spins) { return spins > 9 ? 0.8f : 1; }
};

// The first page has what five, four and three tiles pay at the present bet.
class Mahjong_TileRules : public Slot_BaseRuleUILayer {
public:
    Mahjong_TileRules(Slot_BaseMainUILayer* screen, Slot_RulePagesStyle style, int lastSymbol)
        : Slot_BaseRuleUILayer(screen, std::move(style)), m_iLastSymbol(lastSymbol) {}

protected:
    void onCreate() override;

private:
    const int m_iLastSymbol;
};

}  // namespace SLOTCOMMON_NS
