// Where the player chooses between the two versions of Zezo.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

class Slot_ZezoChooseLayer : public PZGameLayer {
public:
    enum Mode { kChooser = 0, kCover = 1 };  // a cover hides the game while the other version comes
    // The screen may be null.
    Slot_ZezoChooseLayer(Slot_BaseMainUILayer* screen, int mode);
    void onEnter() override;

private:
    WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    int m_iMode;
};

}  // namespace SLOTCOMMON_NS
