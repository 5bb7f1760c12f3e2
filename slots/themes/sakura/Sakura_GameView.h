// The root view of Sakura, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/sakura/Sakura_GameLogic.h"
#include "slots/themes/sakura/Sakura_MainUILayer.h"

namespace SLOTCOMMON_NS {

// Adds nothing of its own; it passes its own type to the shared template, which gives the theme a
// distinct message box class.
class Sakura_MsgBox : public Slot_ThemeMsgBox<Sakura_MsgBox> {};

class Sakura_GameLoading : public Slot_ThemeLoading {
public:
    Sakura_GameLoading();
    void onEnter() override;
    void Leave() override;

private:
    // Null until onEnter has run. The node tree owns the skeleton, so this reference doesn't keep
    // it alive.
    WeakRef<Node> m_pAniUp;
};

class Sakura_GameView
    : public Slot_ThemeView<Sakura_GameLogic, Sakura_MsgBox, Sakura_GameLoading, Sakura_MainUILayer> {
public:
    explicit Sakura_GameView(Slot_MoreGameDelegate* delegate);
    void CallBackRemoveLodingLayer() override;
};

}  // namespace SLOTCOMMON_NS
