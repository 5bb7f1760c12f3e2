// The root view of Ynhs, an upright game, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/ynhs/Ynhs_MainUILayer.h"
#include "slots/themes/ynhs/Ynhs_PosConf.h"

namespace SLOTCOMMON_NS {

class Ynhs_MsgBox : public Slot_ThemeMsgBox<Ynhs_MsgBox> {
public:
    Ynhs_MsgBox();
};

class Ynhs_GameLoading : public Slot_ThemeLoading {
public:
    Ynhs_GameLoading();
};

class Ynhs_GameView : public Slot_ThemeView<Ynhs_GameLogic, Ynhs_MsgBox, Ynhs_GameLoading, Ynhs_MainUILayer> {
public:
    explicit Ynhs_GameView(Slot_MoreGameDelegate* delegate);

    void SetUpLayout() override { Ynhs_PosConf::ResetPositionInfo(); }
};

}  // namespace SLOTCOMMON_NS
