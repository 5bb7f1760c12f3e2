// The root view of Fmyc, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/fmyc/Fmyc_GameLogic.h"
#include "slots/themes/fmyc/Fmyc_MainUILayer.h"

namespace SLOTCOMMON_NS {

// Passes itself to its base as the template argument, so that the base can name the final type.
class Fmyc_MsgBox : public Slot_ThemeMsgBox<Fmyc_MsgBox> {
public:
    Fmyc_MsgBox();
};

class Fmyc_GameLoading : public Slot_ThemeLoading {
public:
    Fmyc_GameLoading();
    void Leave() override { FadeAway(this, 0.5f); }
};

// The template arguments tie the theme together: its logic, message box, loading screen and main
// screen, in the order that the base expects.
class Fmyc_GameView : public Slot_ThemeView<Fmyc_GameLogic, Fmyc_MsgBox, Fmyc_GameLoading, Fmyc_MainUILayer> {
public:
    explicit Fmyc_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
