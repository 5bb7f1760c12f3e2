// The root view of Rivo2, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/rivo2/Rivo2_GameLogic.h"
#include "slots/themes/rivo2/Rivo2_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Rivo2_MsgBox : public Slot_ThemeMsgBox<Rivo2_MsgBox> {
public:
    Rivo2_MsgBox() : Slot_ThemeMsgBox(Slot_MsgBoxStyle{}) {}
};

class Rivo2_GameLoading : public Slot_ThemeLoading {
public:
    Rivo2_GameLoading();
    void Leave() override;
};

class Rivo2_GameView
    : public Slot_ThemeView<Rivo2_GameLogic, Rivo2_MsgBox, Rivo2_GameLoading, Rivo2_MainUILayer> {
public:
    explicit Rivo2_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
