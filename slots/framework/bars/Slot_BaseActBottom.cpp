#include "slots/framework/bars/Slot_BaseActBottom.h"

namespace SLOTCOMMON_NS {

Slot_BaseActBottom::Slot_BaseActBottom(int activityId, const std::array<int, 2>* limits)
    : m_iActID(activityId) {
    if (limits) m_iActLimit = *limits;
    g_pGameActBottom = this;
}

Slot_BaseActBottom::~Slot_BaseActBottom() {
    if (g_pGameActBottom == this) g_pGameActBottom = nullptr;
}

void Slot_BaseActBottom::onEnter() { PZGameLayer::onEnter(); }
void Slot_BaseActBottom::update(float) {}
void Slot_BaseActBottom::ChangeActIndex(int) {}
void Slot_BaseActBottom::setActNodeVisiable(bool) {}

}  // namespace SLOTCOMMON_NS
