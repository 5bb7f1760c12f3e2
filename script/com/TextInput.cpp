#include "script/com/TextInput.h"

namespace common_ns {

TextInput::TextInput(const std::string& placeholder, const Size& size, const std::string& font,
                     float fontSize)
    : EditBox(size) {
    setPlaceHolder(placeholder);
    setFont(font, std::trunc(fontSize));
    setFontColor(Color4B::BLACK);
    setInputFlag(InputFlag::Sensitive);
    setInputMode(InputMode::SingleLine);
    setDelegate(this);
}

bool TextInput::PassesFilter(std::string_view text) const {
    if (m_iInputLimit == kNoLimit) return true;
    const auto allows = [this](int bits) { return (m_iInputLimit & bits) != 0; };
    const auto fits = [&](char c, size_t place) {
        if (c >= '0' && c <= '9') return allows(kDigits | kSigned | kDecimal);
        if (c == '+' || c == '-') return allows(kSigned | kDecimal) && place == 0;
        if (c == '.') return allows(kDecimal) && place == text.find('.');
        const bool isLetter = (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z');
        return isLetter && allows(kLetters) && !allows(kDecimal);
    };
    for (size_t place = 0; place < text.size(); ++place) {
        if (!fits(text[place], place)) return false;
    }
    return true;
}

void TextInput::editBoxTextChanged(ui::EditBox*, const std::string& text) {
    const RefPtr<TextInput> alive = this;
    const Check check = m_funcTextChanged;
    if (PassesFilter(text) && (!check || check(this, text)))
        m_strLastText = text;
    else
        setText(m_strLastText);
}

// The program may have set another text since the last time.
void TextInput::editBoxEditingDidBegin(ui::EditBox*) {
    m_bEditting = true;
    m_strLastText = getText();
    Tell(m_funcEditDidBegin);
}

void TextInput::editBoxEditingDidEnd(ui::EditBox*) {
    m_bEditting = false;
    Tell(m_funcEditDidEnd);
}

void TextInput::Tell(Callback callback) {
    const RefPtr<TextInput> alive = this;
    if (callback) callback(this);
}

}  // namespace common_ns
