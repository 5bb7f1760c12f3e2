#include "lobby/main/TextFields.h"

namespace {

class LobbyTextField : public ui::TextField {
public:
    explicit LobbyTextField(bool wraps) { setWrapped(wraps); }
};

}  // namespace

ui::TextField* CreateTextField(const std::string& hint, const FieldLook& look) {
    ui::TextField* field = make<LobbyTextField>(look.wraps);
    field->setFontName("Arial");
    field->setFontSize(look.fontSize);
    field->setPlaceHolder(hint);
    field->setTextColor(look.textColor);
    field->setPlaceHolderColor(look.hintColor);
    field->setCursorEnabled(true);
    field->setMaxLength(look.mostCharacters);
    field->setMaxBytes(look.mostBytes);
    field->ignoreContentAdaptWithSize(false);
    field->setContentSize(look.area);
    return field;
}
