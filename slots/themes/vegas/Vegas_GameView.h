// The root view of Vegas, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/vegas/Vegas_GameLogic.h"
#include "slots/themes/vegas/Vegas_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Vegas_MsgBox : public Slot_ThemeMsgBox<Vegas_MsgBox> {
public:
    Vegas_MsgBox();
};

class Vegas_GameLoading : public Slot_ThemeLoading {
public:
    Vegas_GameLoading();
};

class Vegas_GameView
    : public Slot_ThemeView<Vegas_GameLogic, Vegas_MsgBox, Vegas_GameLoading, Vegas_MainUILayer> {
public:
    explicit Vegas_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
