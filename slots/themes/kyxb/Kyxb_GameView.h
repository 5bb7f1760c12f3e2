// The root view of Kyxb, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/kyxb/Kyxb_GameLogic.h"
#include "slots/themes/kyxb/Kyxb_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Kyxb_MsgBox : public Slot_ThemeMsgBox<Kyxb_MsgBox> {};

class Kyxb_GameLoading : public Slot_ThemeLoading {
public:
    Kyxb_GameLoading();
    void onEnter() override;
    void Leave() override;
};

class Kyxb_GameView : public Slot_ThemeView<Kyxb_GameLogic, Kyxb_MsgBox, Kyxb_GameLoading, Kyxb_MainUILayer> {
public:
    explicit Kyxb_GameView(Slot_MoreGameDelegate* delegate);
    // The main screen comes to the front in the middle of the loading screen's farewell.
    void CallBackRemoveLodingLayer() override;
};

}  // namespace SLOTCOMMON_NS
