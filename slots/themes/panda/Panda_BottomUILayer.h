// Panda's bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/themes/panda/Panda_GameLogic.h"

namespace SLOTCOMMON_NS {

// Automatic spins aren't counted during free games and respins.
class Panda_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Panda_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.sheet = "rivo_bottom_ui.plist"}) {}

protected:
    int AutoSpinsToShow() const override {
        const BaseInfoBase& base = Local().m_baseInfo;
        const bool inFreeGames = base.iFreeTotal > 0 && base.iFreeLeft != base.iFreeTotal;
        const bool inRespins =
            base.iGameType == Panda::kBonusGame && Panda_GameLogic::m_baseInfo.iRespinLeft > 0;
        return inFreeGames || inRespins ? 0 : Local().m_iAutoSpinNum;
    }
};

}  // namespace SLOTCOMMON_NS
