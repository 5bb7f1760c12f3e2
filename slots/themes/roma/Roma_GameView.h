// The root view of Roma, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/roma/Roma_GameLogic.h"
#include "slots/themes/roma/Roma_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Roma_MsgBox : public Slot_ThemeMsgBox<Roma_MsgBox> {};

class Roma_GameLoading : public Slot_ThemeLoading {
public:
    Roma_GameLoading();
    void onEnter() override;
};

class Roma_GameView : public Slot_ThemeView<Roma_GameLogic, Roma_MsgBox, Roma_GameLoading, Roma_MainUILayer> {
public:
    explicit Roma_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
