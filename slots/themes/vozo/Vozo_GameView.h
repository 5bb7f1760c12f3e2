// The root view of Vozo, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/vozo/Vozo_GameLogic.h"
#include "slots/themes/vozo/Vozo_MainUILayer.h"
#include "slots/themes/vozo/Vozo_Style.h"

namespace SLOTCOMMON_NS {

using Vozo_RuleUILayer = Slot_BaseRuleUILayer;

// It passes itself to its base as the template argument. Its look comes from VozoStyle(), which
// builds itself on first use, so a box needs no earlier setup.
class Vozo_MsgBox : public Slot_ThemeMsgBox<Vozo_MsgBox> {
public:
    Vozo_MsgBox() : Slot_ThemeMsgBox(VozoStyle().MessageBox()) {}
};

class Vozo_GameLoading : public Slot_ThemeLoading {
public:
    Vozo_GameLoading();
};

// The template arguments bind the theme's logic, message box, loading screen and main screen, so a
// part is exchanged here.
class Vozo_GameView : public Slot_ThemeView<Vozo_GameLogic, Vozo_MsgBox, Vozo_GameLoading, Vozo_MainUILayer> {
public:
    explicit Vozo_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
