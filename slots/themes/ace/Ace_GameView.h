// The root view of Ace, and its message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/ace/Ace_GameLoading.h"
#include "slots/themes/ace/Ace_GameLogic.h"
#include "slots/themes/ace/Ace_MainUILayer.h"

namespace SLOTCOMMON_NS {

// Those of Ace or Ace2, with the sounds that greet the player.
Slot_ThemeFiles AceFiles(const Ace_Style& style, std::vector<std::string> sounds);

class Ace_MsgBox : public Slot_ThemeMsgBox<Ace_MsgBox> {
public:
    Ace_MsgBox() : Slot_ThemeMsgBox({.upright = true}) {}
};

class Ace_GameView : public Slot_ThemeView<Ace_GameLogic, Ace_MsgBox, Ace_GameLoading, Ace_MainUILayer> {
public:
    explicit Ace_GameView(Slot_MoreGameDelegate* delegate)
        : Slot_ThemeView(delegate, AceFiles(AceStyle(), {"game_loading"})) {}
};

}  // namespace SLOTCOMMON_NS
