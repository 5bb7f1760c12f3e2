// The root view of Tree, its loading screen and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/tree/Tree_GameLogic.h"
#include "slots/themes/tree/Tree_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Tree_MsgBox : public Slot_ThemeMsgBox<Tree_MsgBox> {};

class Tree_GameLoading : public Slot_ThemeLoading {
public:
    Tree_GameLoading();
    void onEnter() override;
    void Leave() override;

private:
    Label* AddHint(int text, const Vec2& place);
};

class Tree_GameView : public Slot_ThemeView<Tree_GameLogic, Tree_MsgBox, Tree_GameLoading, Tree_MainUILayer> {
public:
    explicit Tree_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
