// The root view of Rivo, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/rivo/Rivo_GameLogic.h"
#include "slots/themes/rivo/Rivo_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Rivo_MsgBox : public Slot_ThemeMsgBox<Rivo_MsgBox> {
public:
    Rivo_MsgBox() : Slot_ThemeMsgBox(Slot_MsgBoxStyle{}) {}
};

class Rivo_GameLoading : public Slot_ThemeLoading {
public:
    Rivo_GameLoading();
};

class Rivo_GameView : public Slot_ThemeView<Rivo_GameLogic, Rivo_MsgBox, Rivo_GameLoading, Rivo_MainUILayer> {
public:
    explicit Rivo_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
