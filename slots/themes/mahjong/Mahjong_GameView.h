// The root view of Mahjong, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/mahjong/Mahjong_GameLogic.h"
#include "slots/themes/mahjong/Mahjong_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Mahjong_MsgBox : public Slot_ThemeMsgBox<Mahjong_MsgBox> {};

class Mahjong_GameLoading : public Slot_ThemeLoading {
public:
    Mahjong_GameLoading();
};

class Mahjong_GameView
    : public Slot_ThemeView<Mahjong_GameLogic, Mahjong_MsgBox, Mahjong_GameLoading, Mahjong_MainUILayer> {
public:
    explicit Mahjong_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
