// Aztec's message box.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"

namespace SLOTCOMMON_NS {

// Kinds for which it has no panel look like the framework's.
class Aztec_MsgBox : public Slot_ThemeMsgBox<Aztec_MsgBox> {
public:
    // Two more questions. The text of the second one is a price, which it shows among pictures.
    static constexpr auto kAskNoTitle = Slot_BaseMsgBoxType{7}, kAskPrice = Slot_BaseMsgBoxType{8};

    void ShowMessage(const std::string& text, Slot_BaseMsgBoxType type, PZGameLayer* screen,
                     const Job& confirm = {}, const Job& cancel = {}, int seconds = 10,
                     bool cancelsAtEnd = true, bool actsAtEnd = true) override;

private:
    static Slot_MsgBoxStyle StyleOf(Slot_BaseMsgBoxType type);
    void ShowPlate();
    void ShowPrice(int64_t coins);
};

}  // namespace SLOTCOMMON_NS
