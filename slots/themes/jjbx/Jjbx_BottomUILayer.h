// Jjbx's bottom bar. The step-up game shows no win on it.
#pragma once

#include "slots/families/pots/Slot_PotGameBar.h"
#include "slots/themes/jjbx/Jjbx_GameLogic.h"

namespace SLOTCOMMON_NS {

class Jjbx_BottomUILayer : public Slot_PotGameBar {
public:
    explicit Jjbx_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_PotGameBar(
              screen,
              {.spinSound = "jjbx_spin", .stopSound = "jjbx_btn_stop", .sheet = "rivo_bottom_ui.plist"},
              "jjbx_tips.png", &Jjbx_GameLogic::m_baseInfo.iItemUnlockBet[kSymbolTiers - 1]) {}

protected:
    bool KeepsWin() const override {
        return Slot_PotGameBar::KeepsWin() && Jjbx_GameLogic::m_baseInfo.iFreeGameType == Jjbx::kFreeGames;
    }
};

}  // namespace SLOTCOMMON_NS
