// The root view of LuckyNeko, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/luckyneko/LuckyNeko_GameLogic.h"
#include "slots/themes/luckyneko/LuckyNeko_MainUILayer.h"

namespace SLOTCOMMON_NS {

// Passes itself to its base, which thereby knows the concrete type; it adds nothing of its own.
class LuckyNeko_MsgBox : public Slot_ThemeMsgBox<LuckyNeko_MsgBox> {};

class LuckyNeko_GameLoading : public Slot_ThemeLoading {
public:
    LuckyNeko_GameLoading();
    void onEnter() override;
};

// The template arguments tie the theme together: its logic, message box, loading screen and main
// screen. Replacing one of them means changing this list.
class LuckyNeko_GameView : public Slot_ThemeView<LuckyNeko_GameLogic, LuckyNeko_MsgBox, LuckyNeko_GameLoading,
                                                 LuckyNeko_MainUILayer> {
public:
    explicit LuckyNeko_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
