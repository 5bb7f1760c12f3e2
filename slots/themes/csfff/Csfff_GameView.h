// The root view of Csfff, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/csfff/Csfff_GameLogic.h"
#include "slots/themes/csfff/Csfff_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Csfff_MsgBox : public Slot_ThemeMsgBox<Csfff_MsgBox> {
public:
    Csfff_MsgBox();
};

class Csfff_GameLoading : public Slot_ThemeLoading {
public:
    Csfff_GameLoading();
};

class Csfff_GameView
    : public Slot_ThemeView<Csfff_GameLogic, Csfff_MsgBox, Csfff_GameLoading, Csfff_MainUILayer> {
public:
    explicit Csfff_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
