// The root view of Thor, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/thor/Thor_GameLogic.h"
#include "slots/themes/thor/Thor_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Thor_MsgBox : public Slot_ThemeMsgBox<Thor_MsgBox> {};

class Thor_GameLoading : public Slot_ThemeLoading {
public:
    Thor_GameLoading();
    void onEnter() override;
};

class Thor_GameView : public Slot_ThemeView<Thor_GameLogic, Thor_MsgBox, Thor_GameLoading, Thor_MainUILayer> {
public:
    explicit Thor_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
