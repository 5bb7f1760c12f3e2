// The root view of Bandito, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/bandito/Bandito_GameLogic.h"
#include "slots/themes/bandito/Bandito_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Bandito_MsgBox : public Slot_ThemeMsgBox<Bandito_MsgBox> {};

class Bandito_GameLoading : public Slot_ThemeLoading {
public:
    Bandito_GameLoading();
    void onEnter() override;
    void Leave() override;
};

class Bandito_GameView
    : public Slot_ThemeView<Bandito_GameLogic, Bandito_MsgBox, Bandito_GameLoading, Bandito_MainUILayer> {
public:
    explicit Bandito_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
