// The root view of Jnnf, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/jnnf/Jnnf_GameLogic.h"
#include "slots/themes/jnnf/Jnnf_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Jnnf_MsgBox : public Slot_ThemeMsgBox<Jnnf_MsgBox> {
public:
    Jnnf_MsgBox();
};

class Jnnf_GameLoading : public Slot_ThemeLoading {
public:
    Jnnf_GameLoading();
    void onEnter() override;
};

class Jnnf_GameView : public Slot_ThemeView<Jnnf_GameLogic, Jnnf_MsgBox, Jnnf_GameLoading, Jnnf_MainUILayer> {
public:
    explicit Jnnf_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
