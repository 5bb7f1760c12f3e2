// The root view of Qilin, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/qilin/Qilin_GameLogic.h"
#include "slots/themes/qilin/Qilin_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Qilin_MsgBox : public Slot_ThemeMsgBox<Qilin_MsgBox> {};

class Qilin_GameLoading : public Slot_ThemeLoading {
public:
    Qilin_GameLoading();
    void onEnter() override;
    void Leave() override;
};

class Qilin_GameView
    : public Slot_ThemeView<Qilin_GameLogic, Qilin_MsgBox, Qilin_GameLoading, Qilin_MainUILayer> {
public:
    explicit Qilin_GameView(Slot_MoreGameDelegate* delegate);
    void CallBackRemoveLodingLayer() override;
};

}  // namespace SLOTCOMMON_NS
