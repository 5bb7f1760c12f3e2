// A reel of Zezo or Zaza2.
#pragma once

#include "slots/families/multipliers/Slot_MultiplierRoller.h"
#include "slots/themes/zezo/Zezo_Icon.h"

namespace SLOTCOMMON_NS {

class Zezo_Roller : public Slot_MultiplierRoller {
public:
    Zezo_Roller(Slot_BaseMainUILayer* screen, const ZezoStyle& style)
        : Slot_MultiplierRoller(screen, style.reel, style.drop), m_version(style) {
        m_bLandsAtRest = true;
    }

protected:
    Slot_BaseIcon* NewIcon() override { return make<Zezo_Icon>(this, m_version); }
    int getItemRandId() override {
        return std::min(Slot_MultiplierRoller::getItemRandId(), m_version.highestFiller);
    }
    void OnSymbolLanded(int place, bool first) override {
        Slot_MultiplierRoller::OnSymbolLanded(place, first);
        PlayDropSound(place);
    }

private:
    const ZezoStyle& m_version;
};

}  // namespace SLOTCOMMON_NS
