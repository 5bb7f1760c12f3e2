// The root view of Tgrc, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/tgrc/Tgrc_GameLogic.h"
#include "slots/themes/tgrc/Tgrc_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Tgrc_MsgBox : public Slot_ThemeMsgBox<Tgrc_MsgBox> {};

class Tgrc_GameLoading : public Slot_ThemeLoading {
public:
    Tgrc_GameLoading();
    void onEnter() override;
    void Leave() override;
};

class Tgrc_GameView : public Slot_ThemeView<Tgrc_GameLogic, Tgrc_MsgBox, Tgrc_GameLoading, Tgrc_MainUILayer> {
public:
    explicit Tgrc_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
