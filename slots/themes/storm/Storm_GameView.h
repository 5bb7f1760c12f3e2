// The root view of Storm, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/storm/Storm_GameLogic.h"
#include "slots/themes/storm/Storm_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Storm_MsgBox : public Slot_ThemeMsgBox<Storm_MsgBox> {};

class Storm_GameLoading : public Slot_ThemeLoading {
public:
    Storm_GameLoading();
    void onEnter() override;
    void Leave() override;
};

class Storm_GameView
    : public Slot_ThemeView<Storm_GameLogic, Storm_MsgBox, Storm_GameLoading, Storm_MainUILayer> {
public:
    explicit Storm_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
