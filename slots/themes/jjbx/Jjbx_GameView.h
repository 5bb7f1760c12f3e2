// The root view of Jjbx, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/jjbx/Jjbx_GameLogic.h"
#include "slots/themes/jjbx/Jjbx_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Jjbx_MsgBox : public Slot_ThemeMsgBox<Jjbx_MsgBox> {
public:
    Jjbx_MsgBox();
};

class Jjbx_GameLoading : public Slot_ThemeLoading {
public:
    Jjbx_GameLoading();
};

class Jjbx_GameView : public Slot_ThemeView<Jjbx_GameLogic, Jjbx_MsgBox, Jjbx_GameLoading, Jjbx_MainUILayer> {
public:
    explicit Jjbx_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
