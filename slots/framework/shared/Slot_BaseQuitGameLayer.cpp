#include "slots/framework/shared/Slot_BaseQuitGameLayer.h"

#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

Slot_BaseQuitGameLayer::Slot_BaseQuitGameLayer(Slot_BaseMainUILayer* screen, int gameId)
    : m_pMainUILayer(screen), m_iGameID(gameId) {}

void Slot_BaseQuitGameLayer::onEnter() { PZGameLayer::onEnter(); }

}  // namespace SLOTCOMMON_NS
