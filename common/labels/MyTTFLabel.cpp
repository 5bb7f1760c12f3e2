/*
 * Lets the base class colour the letters, then overwrites the two lower corners of each glyph's
 * quad with the end colour, and the graphics hardware blends between them. This has to be repeated
 * at each colour update, because the base class writes all four corners.
 */
#include "common/labels/MyTTFLabel.h"

MyTTFLabel* MyTTFLabel::createWithTTF(const std::string& text, const std::string& fontFile, float fontSize,
                                      const Size& dimensions, TextHAlignment horizontal,
                                      TextVAlignment vertical) {
    auto* label = make<MyTTFLabel>(horizontal, vertical);
    label->setDimensions(dimensions.width, dimensions.height);
    label->setTTFConfig({fontFile, fontSize});
    label->setString(text);
    return label;
}

void MyTTFLabel::setGradientColorEnd(const Color4B& color) {
    m_endColor = color;
    updateColor();
}

void MyTTFLabel::setGradientOutLineColorBegin(const Color4B& color) {
    setEffectTopColor(color == Color4B::BLACK ? std::nullopt : std::optional(color));
}

void MyTTFLabel::updateColor() {
    Label::updateColor();
    if (m_endColor == Color4B::BLACK) return;
    Color4F end(m_endColor);
    end.a *= static_cast<float>(getDisplayedOpacity()) / 255;
    // Where colours are premultiplied, the end colour must be too, or half-transparent text would
    // be too bright at its bottom.
    if (isOpacityModifyRGB()) end = {end.r * end.a, end.g * end.a, end.b * end.a, end.a};
    for (Quad& quad : getGlyphQuads()) quad.corners[0].color = quad.corners[1].color = end;
}
