// The root view of Fdll.
#pragma once

#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/fdll/Fdll_GameLoading.h"
#include "slots/themes/fdll/Fdll_GameLogic.h"
#include "slots/themes/fdll/Fdll_MainUILayer.h"
#include "slots/themes/fdll/Fdll_MsgBox.h"

namespace SLOTCOMMON_NS {

class Fdll_GameView : public Slot_ThemeView<Fdll_GameLogic, Fdll_MsgBox, Fdll_GameLoading, Fdll_MainUILayer> {
public:
    explicit Fdll_GameView(Slot_MoreGameDelegate* delegate);
    // With the camera for the background and the gods.
    void SetUpLayout() override;
};

}  // namespace SLOTCOMMON_NS
