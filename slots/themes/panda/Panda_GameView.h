// The root view of Panda, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/panda/Panda_GameLogic.h"
#include "slots/themes/panda/Panda_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Panda_MsgBox : public Slot_ThemeMsgBox<Panda_MsgBox> {
public:
    Panda_MsgBox();
};

class Panda_GameLoading : public Slot_ThemeLoading {
public:
    Panda_GameLoading();
};

class Panda_GameView
    : public Slot_ThemeView<Panda_GameLogic, Panda_MsgBox, Panda_GameLoading, Panda_MainUILayer> {
public:
    explicit Panda_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
