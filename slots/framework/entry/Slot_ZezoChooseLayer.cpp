#include "slots/framework/entry/Slot_ZezoChooseLayer.h"

#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

Slot_ZezoChooseLayer::Slot_ZezoChooseLayer(Slot_BaseMainUILayer* screen, int mode)
    : m_pMainUILayer(screen), m_iMode(mode) {}

void Slot_ZezoChooseLayer::onEnter() { PZGameLayer::onEnter(); }

}  // namespace SLOTCOMMON_NS
