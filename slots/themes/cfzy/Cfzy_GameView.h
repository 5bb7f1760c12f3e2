// The root view of Cfzy, its loading screen, its message box and its rules.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"
#include "slots/framework/view/Slot_ThemeLoading.h"
#include "slots/framework/view/Slot_ThemeView.h"
#include "slots/themes/cfzy/Cfzy_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Cfzy_MsgBox : public Slot_ThemeMsgBox<Cfzy_MsgBox> {
public:
    // A question that doesn't count down has buttons of its own.
    void ShowMessage(const std::string& text, Slot_BaseMsgBoxType type, PZGameLayer* screen,
                     const Job& confirm = {}, const Job& cancel = {}, int seconds = 10,
                     bool cancelsAtEnd = true, bool actsAtEnd = true) override;
};

class Cfzy_GameLoading : public Slot_ThemeLoading {
public:
    Cfzy_GameLoading();
};

class Cfzy_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Cfzy_RuleUILayer(Slot_BaseMainUILayer* screen);
};

class Cfzy_GameView : public Slot_ThemeView<Cfzy_GameLogic, Cfzy_MsgBox, Cfzy_GameLoading, Cfzy_MainUILayer> {
public:
    explicit Cfzy_GameView(Slot_MoreGameDelegate* delegate);
};

}  // namespace SLOTCOMMON_NS
