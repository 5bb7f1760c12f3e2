// Vegas's bottom bar.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTCOMMON_NS {

class Vegas_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Vegas_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.spinSound = "vegas2_btn_spin"}) {}

protected:
    int AutoSpinsToShow() const override {
        return Local().m_baseInfo.iFreeLeft > 0 ? 0 : Local().m_iAutoSpinNum;
    }
};

}  // namespace SLOTCOMMON_NS
