#include "slots/themes/csfff/Csfff_EffectBat.h"

#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/themes/csfff/Csfff_GameLogic.h"

namespace SLOTCOMMON_NS {

Csfff_EffectBat::Csfff_EffectBat(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

void Csfff_EffectBat::onEnter() {
    PZGameLayer::onEnter();
    for (int column = 0; column < Csfff::kColumns; ++column)
        m_pBat[column] = AddSkeleton(this, Csfff::Skeleton("bf"), {}, {Csfff::kCellSize * (column - 2), -24});
    playBatEffect(kHidden);
}

void Csfff_EffectBat::playBatEffect(Type type, const std::vector<int>& columns) {
    constexpr float kWildsLandEarly = 0.5f;
    m_type = type;
    float seconds = 0;
    for (const int column : columns) {
        m_pBat[column]->setVisible(type != kHidden);
        if (type != kHidden) seconds = PlayMotion(m_pBat[column].get(), {int{type}});
    }
    if (type == kHidden) return unschedule(&Csfff_EffectBat::stopBatEffect);
    scheduleOnce(&Csfff_EffectBat::stopBatEffect,
                 std::max(seconds - (type == kWild ? kWildsLandEarly : 0), 0.0f));
}

void Csfff_EffectBat::stopBatEffect(float) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackBatEffectEnd(m_type);
}

}  // namespace SLOTCOMMON_NS
