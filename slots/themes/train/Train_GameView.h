// The root view of Train, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/train/Train_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Train_MsgBox : public Slot_ThemeMsgBox<Train_MsgBox> {};

class Train_GameLoading : public Slot_ThemeLoading {
public:
    Train_GameLoading();
    void Leave() override;
};

class Train_GameView
    : public Slot_ThemeView<Train_GameLogic, Train_MsgBox, Train_GameLoading, Train_MainUILayer> {
public:
    explicit Train_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
