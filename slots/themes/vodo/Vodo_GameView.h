// The root view of Vodo, an upright game, and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/vodo/Vodo_GameLoading.h"
#include "slots/themes/vodo/Vodo_GameLogic.h"
#include "slots/themes/vodo/Vodo_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Vodo_MsgBox : public Slot_ThemeMsgBox<Vodo_MsgBox> {
public:
    Vodo_MsgBox();
};

class Vodo_GameView : public Slot_ThemeView<Vodo_GameLogic, Vodo_MsgBox, Vodo_GameLoading, Vodo_MainUILayer> {
public:
    explicit Vodo_GameView(Slot_MoreGameDelegate* delegate);
    void SetUpLayout() override;

private:
    // On a taller window the reels rise a little, and what is above them more.
    static void AutoAdjustSlotPT();
};

}  // namespace SLOTCOMMON_NS
