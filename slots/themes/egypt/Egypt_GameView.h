// The root view of Egypt, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/egypt/Egypt_GameLogic.h"
#include "slots/themes/egypt/Egypt_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Egypt_MsgBox : public Slot_ThemeMsgBox<Egypt_MsgBox> {};

class Egypt_GameLoading : public Slot_ThemeLoading {
public:
    Egypt_GameLoading();
    void Leave() override;
};

class Egypt_GameView
    : public Slot_ThemeView<Egypt_GameLogic, Egypt_MsgBox, Egypt_GameLoading, Egypt_MainUILayer> {
public:
    explicit Egypt_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
