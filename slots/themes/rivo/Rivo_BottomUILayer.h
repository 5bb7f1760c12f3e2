// Rivo's bottom bar, which tells the total bet in words and what each line pays.
#pragma once

#include "slots/families/pots/Slot_PotGameBar.h"

namespace SLOTCOMMON_NS {

class Rivo_BottomUILayer : public Slot_PotGameBar {
public:
    explicit Rivo_BottomUILayer(Slot_BaseMainUILayer* screen);
    void onEnter() override;
    void setBetIndex(int index) override;

private:
    WeakRef<Label> m_pBetLine;
};

}  // namespace SLOTCOMMON_NS
