// The root view of Xrzm, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/xrzm/Xrzm_GameLogic.h"
#include "slots/themes/xrzm/Xrzm_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Xrzm_MsgBox : public Slot_ThemeMsgBox<Xrzm_MsgBox> {};

class Xrzm_GameLoading : public Slot_ThemeLoading {
public:
    Xrzm_GameLoading();
    void onEnter() override;
};

class Xrzm_GameView : public Slot_ThemeView<Xrzm_GameLogic, Xrzm_MsgBox, Xrzm_GameLoading, Xrzm_MainUILayer> {
public:
    explicit Xrzm_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
