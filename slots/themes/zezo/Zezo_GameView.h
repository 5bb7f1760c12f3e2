// The root views of Zezo and Zaza2, their loading screens and their message boxes.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/zezo/Zaza2_MainUILayer.h"
#include "slots/themes/zezo/Zezo_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Zezo_MsgBox : public Slot_ThemeMsgBox<Zezo_MsgBox> {};
class Zaza2_MsgBox : public Slot_ThemeMsgBox<Zaza2_MsgBox> {};

// Both take the place of the chooser, if the player comes from the other version.
class Zezo_GameLoading : public Slot_ThemeLoading {
public:
    Zezo_GameLoading();
    void onEnter() override;
    void Leave() override;
};

class Zaza2_GameLoading : public Slot_ThemeLoading {
public:
    Zaza2_GameLoading();
    void onEnter() override;
    void Leave() override;
};

class Zezo_GameView : public Slot_ThemeView<Zezo_GameLogic, Zezo_MsgBox, Zezo_GameLoading, Zezo_MainUILayer> {
public:
    explicit Zezo_GameView(Slot_MoreGameDelegate* delegate);
};

class Zaza2_GameView
    : public Slot_ThemeView<Zaza2_GameLogic, Zaza2_MsgBox, Zaza2_GameLoading, Zaza2_MainUILayer> {
public:
    explicit Zaza2_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
