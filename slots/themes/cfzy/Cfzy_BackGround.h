// What lies behind Cfzy's reels.
#pragma once

#include "framework/PZGameLayer.h"
#include "slots/themes/cfzy/Cfzy_GameLogic.h"

namespace SLOTCOMMON_NS {

// The backdrop, the back of the board, and in both features a scene that moves.
class Cfzy_BackGround : public PZGameLayer {
public:
    void ShowSceneEffect(Cfzy::BoardState board);
};

}  // namespace SLOTCOMMON_NS
