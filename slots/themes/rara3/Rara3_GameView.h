// The root view of Rara3, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/rara3/Rara3_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Rara3_MsgBox : public Slot_ThemeMsgBox<Rara3_MsgBox> {};

class Rara3_GameLoading : public Slot_ThemeLoading {
public:
    Rara3_GameLoading();
    void Leave() override;
};

class Rara3_GameView
    : public Slot_ThemeView<Rara3_GameLogic, Rara3_MsgBox, Rara3_GameLoading, Rara3_MainUILayer> {
public:
    explicit Rara3_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
