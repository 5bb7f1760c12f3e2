// The root view of Mahjong2, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/mahjong2/Mahjong2_GameLogic.h"
#include "slots/themes/mahjong2/Mahjong2_MainUILayer.h"

namespace SLOTCOMMON_NS {

// Joins Mahjong2's logic, message box, loading screen and main screen into one view through
// template arguments. The message box adds nothing of its own; being a separate type, it gives the
// template a class that belongs to this game.
class Mahjong2_MsgBox : public Slot_ThemeMsgBox<Mahjong2_MsgBox> {};

class Mahjong2_GameLoading : public Slot_ThemeLoading {
public:
    Mahjong2_GameLoading();
    void onEnter() override;
};

class Mahjong2_GameView
    : public Slot_ThemeView<Mahjong2_GameLogic, Mahjong2_MsgBox, Mahjong2_GameLoading, Mahjong2_MainUILayer> {
public:
    explicit Mahjong2_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
