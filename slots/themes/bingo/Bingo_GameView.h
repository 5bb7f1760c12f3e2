// The root view of Bingo, an upright game, with its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_InfoBarLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/bingo/Bingo_GameLogic.h"
#include "slots/themes/bingo/Bingo_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Bingo_MsgBox : public Slot_ThemeMsgBox<Bingo_MsgBox> {
public:
    Bingo_MsgBox();
};

class Bingo_GameLoading : public Slot_InfoBarLoading {
public:
    void onEnter() override;
};

class Bingo_GameView
    : public Slot_ThemeView<Bingo_GameLogic, Bingo_MsgBox, Bingo_GameLoading, Bingo_MainUILayer> {
public:
    explicit Bingo_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
