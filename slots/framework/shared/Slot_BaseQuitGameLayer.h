// Suggests other slot games to a player who wants to leave.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// Its origin is the middle of the screen. The choice goes to the main screen.
class Slot_BaseQuitGameLayer : public PZGameLayer {
public:
    Slot_BaseQuitGameLayer(Slot_BaseMainUILayer* screen, int gameId);
    void onEnter() override;

private:
    WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    int m_iGameID;
};

}  // namespace SLOTCOMMON_NS
