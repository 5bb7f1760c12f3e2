// The bottom bar of games in which higher bets bring better symbols.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

// It says so to a player who can well afford more.
class Slot_PotGameBar : public Slot_BaseBottomUILayer {
public:
    void setBetTips(int betIndex) override;

protected:
    // From `bestBet` on the symbols get no better.
    Slot_PotGameBar(Slot_BaseMainUILayer* screen, BarHabits habits, std::string tipPicture,
                    const int32_t* bestBet);

private:
    const std::string m_strTipPicture;
    const int32_t* const m_pBestBet;
};

// With the label in it.
Node* CreateTipBubble(const std::string& picture, float width, Label* label);

}  // namespace SLOTCOMMON_NS
