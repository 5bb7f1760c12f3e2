// The root view of Mmkf, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/mmkf/Mmkf_GameLogic.h"
#include "slots/themes/mmkf/Mmkf_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Mmkf_MsgBox : public Slot_ThemeMsgBox<Mmkf_MsgBox> {
public:
    Mmkf_MsgBox();
};

class Mmkf_GameLoading : public Slot_ThemeLoading {
public:
    Mmkf_GameLoading()
        : Slot_ThemeLoading(
              {.background = "slot_loadingBG_kafe.jpg", .sheets = {"slot_baseWordUI_cafe.plist"}}) {}
    void onEnter() override;
};

class Mmkf_GameView : public Slot_ThemeView<Mmkf_GameLogic, Mmkf_MsgBox, Mmkf_GameLoading, Mmkf_MainUILayer> {
public:
    explicit Mmkf_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
