#include "common/TextFields.h"

ui::TextField* CreateTextField(const std::string& hint, const FieldLook& look) {
    auto* field = ui::TextField::create(hint, "Arial", look.fontSize);
    field->setTextColor(look.textColor);
    field->setPlaceHolderColor(look.hintColor);
    field->setCursorEnabled(true);
    field->setMaxLength(look.mostCharacters);
    field->ignoreContentAdaptWithSize(false);
    field->setContentSize(look.area);
    return field;
}
