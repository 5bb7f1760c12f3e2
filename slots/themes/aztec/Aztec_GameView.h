// The root view of Aztec, and its loading screen.
#pragma once

#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/aztec/Aztec_GameLogic.h"
#include "slots/themes/aztec/Aztec_MainUILayer.h"
#include "slots/themes/aztec/Aztec_MsgBox.h"

namespace SLOTCOMMON_NS {

class Aztec_GameLoading : public Slot_ThemeLoading {
public:
    Aztec_GameLoading();
};

class Aztec_GameView
    : public Slot_ThemeView<Aztec_GameLogic, Aztec_MsgBox, Aztec_GameLoading, Aztec_MainUILayer> {
public:
    explicit Aztec_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
