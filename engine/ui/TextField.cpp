/*
 * Adds a filter, events and font settings to the editing that InputWidget does. A text from the
 * keyboard is put to accepts, and onTyped turns the change into an event.
 */
#include "engine/ui/TextField.h"

namespace engine::ui {

TextField* TextField::create(const std::string& placeHolder, const std::string& font, float fontSize) {
    TextField* field = create();
    // Set directly, so that setFontName passes on the name and the size together.
    field->m_fontSize = fontSize;
    field->setFontName(font);
    field->setPlaceHolder(placeHolder);
    return field;
}

void TextField::setFontName(const std::string& font) {
    m_fontName = font;
    setFonts(font, m_fontSize);
}

void TextField::setFontSize(float size) {
    m_fontSize = size;
    setFonts(m_fontName, size);
}

bool TextField::accepts(const std::string& next) {
    // The keyboard tells the whole text; what was there before isn't asked about again.
    const auto [old, added] = std::mismatch(text().begin(), text().end(), next.begin(), next.end());
    const InsertFilter filter = m_filter;
    // From "ab" to "abcd" the filter is asked about "cd"; from "abc" to "ab" nothing is left after
    // the common start, so it isn't asked.
    return !filter || added == next.end() || filter(this, std::string(added, next.end()));
}

void TextField::emit(EventType type) {
    const EditCallback callback = m_onEdit;
    if (callback) callback(this, type);
}

void TextField::onTyped(const std::string& before) {
    // Only the lengths in bytes are compared: a replacement of equal length counts as inserted, a
    // shorter one as deleted.
    emit(text().size() < before.size() ? EventType::DeleteBackward : EventType::InsertText);
}

void TextField::copySpecialProperties(const Widget& model) {
    const auto& other = static_cast<const TextField&>(model);
    InputWidget::copySpecialProperties(model);
    m_fontName = other.m_fontName;
    m_fontSize = other.m_fontSize;
    m_onEdit = other.m_onEdit;
    m_filter = other.m_filter;
}

}  // namespace engine::ui
