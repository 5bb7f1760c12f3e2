/*
 * Keeps a widget and the label in it at matching sizes, in one of two directions. While the widget
 * ignores a given size, it follows the label, and a new text or font calls adaptSize; otherwise
 * onSizeChanged makes the label wrap within the widget. In both cases the label sits in the
 * middle.
 */
#include "engine/ui/Text.h"

#include "engine/ui/Fonts.h"

namespace engine::ui {

TextWidget::TextWidget() : m_label(Label::create()) { addPart(m_label); }

void TextWidget::setString(const std::string& text) {
    if (text == getString()) return;
    m_label->setString(text);
    adaptSize();
}

void TextWidget::ignoreContentAdaptWithSize(bool ignore) {
    // The label may still have the box of the widget's fixed size. It gets m_area back before the
    // base call, so that it has its new box if it's measured there.
    if (ignore) m_label->setDimensions(m_area.width, m_area.height);
    Widget::ignoreContentAdaptWithSize(ignore);
}

void TextWidget::onSizeChanged() {
    const Size size = getContentSize();
    // Not while the widget follows the label: the measured size would become a fixed box and later
    // texts would wrap in it.
    if (!isIgnoreContentAdaptWithSize()) m_label->setDimensions(size.width, size.height);
    m_label->setPosition(size.width / 2, size.height / 2);
}

void TextWidget::copySpecialProperties(const Widget& model) {
    const auto& other = static_cast<const TextWidget&>(model);
    m_area = other.m_area;
    m_label->removeFromParent();
    m_label = other.m_label->clone();
    addPart(m_label);
}

Text* Text::create(const std::string& text, const std::string& font, float fontSize) {
    Text* widget = create();
    // Font first, so that setString measures the text in it.
    showFont(*widget->m_label, font, fontSize);
    widget->setString(text);
    return widget;
}

void Text::setFontName(const std::string& font) {
    showFont(*m_label, font, getFontSize());
    adaptSize();
}

void Text::setFontSize(float size) {
    showFont(*m_label, getFontName(), size);
    adaptSize();
}

void Text::setTextAreaSize(const Size& size) {
    m_area = size;
    // Hands the new area to the label as its box, and the widget then follows that.
    ignoreContentAdaptWithSize(true);
}

void Text::enableOutline(const Color4B& color, int size) {
    m_label->enableOutline(color, size);
    adaptSize();
}

void Text::enableShadow(const Color4B& color, const Size& offset) { m_label->enableShadow(color, offset); }

TextBMFont* TextBMFont::create(const std::string& text, const std::string& fontFile) {
    TextBMFont* widget = create();
    widget->setFntFile(fontFile);
    widget->setString(text);
    return widget;
}

void TextBMFont::setFntFile(const std::string& fontFile) {
    m_label->setBMFontFilePath(fontFile);
    adaptSize();
}

TextAtlas* TextAtlas::create(const std::string& text, const std::string& charMapFile, int cellWidth,
                             int cellHeight, const std::string& firstCharacter) {
    TextAtlas* widget = create();
    widget->setProperty(text, charMapFile, cellWidth, cellHeight, firstCharacter);
    return widget;
}

void TextAtlas::setProperty(const std::string& text, const std::string& charMapFile, int cellWidth,
                            int cellHeight, const std::string& firstCharacter) {
    // Only the first char counts, and an empty string means '0', which puts '3' in the fourth
    // cell.
    m_label->setCharMap(charMapFile, cellWidth, cellHeight, firstCharacter.empty() ? '0' : firstCharacter[0]);
    // Goes past the widget's setString, which would return early on an unchanged text although the
    // cells may have a new size.
    m_label->setString(text);
    adaptSize();
}

}  // namespace engine::ui
