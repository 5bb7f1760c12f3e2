// The root view of Pearl, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/pearl/Pearl_GameLogic.h"
#include "slots/themes/pearl/Pearl_MainUILayer.h"
#include "slots/themes/pearl/Pearl_Style.h"

namespace SLOTCOMMON_NS {

using Pearl_RuleUILayer = Slot_BaseRuleUILayer;

// Differs from the shared message box in its looks alone, which come from PearlStyle().
class Pearl_MsgBox : public Slot_ThemeMsgBox<Pearl_MsgBox> {
public:
    Pearl_MsgBox() : Slot_ThemeMsgBox(PearlStyle().MessageBox()) {}
};

class Pearl_GameLoading : public Slot_ThemeLoading {
public:
    Pearl_GameLoading();
    void onEnter() override;
};

// Ties the theme together: the base is given the logic, message box, loading screen and main
// screen as types, so another class for one of these has to be named here.
class Pearl_GameView
    : public Slot_ThemeView<Pearl_GameLogic, Pearl_MsgBox, Pearl_GameLoading, Pearl_MainUILayer> {
public:
    explicit Pearl_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
