// Where the parts of Fdll stand: as on any upright screen, but for two.
#pragma once

#include "slots/framework/shared/Slot_PosConf.h"

namespace SLOTCOMMON_NS {

class Fdll_PosConf : public Slot_PosConf {
public:
    static void ResetPositionInfo() {
        Slot_PosConf::ResetPositionInfo();
        g_ptTopUIPos.y = Director::getInstance()->getWinSize().height - 38;
        g_ptFlyGoldPos.y = -475;
    }
};

}  // namespace SLOTCOMMON_NS
