#include "common/pieces/Texts.h"

#include "common/ComMethod.h"
#include "common/labels/CutToWidth.h"

Label* CreateText(const std::string& text, const TextLook& look) {
    Label* label = ComMethod::CreateLocalDefaultTTFLabel(text, look.size, look.font);
    label->setTextColor(Color4B(look.color));
    label->setAnchorPoint(look.anchor);
    if (look.outline) label->enableOutline(Color4B(*look.outline), look.outlineWidth);
    return label;
}

Label* AddText(Node* parent, const std::string& text, const TextLook& look, const Vec2& place, int z) {
    return PutAt(parent, CreateText(text, look), place, z);
}

Label* AddCutText(Node* parent, std::string_view text, const TextLook& look, const Vec2& place, float width) {
    Label* label = AddText(parent, std::string(text), look, place);
    CutToWidth(label, width);
    return label;
}

Label* CreateDigits(const std::string& font, const std::string& text, const DigitsLook& look) {
    Label* label = Label::createWithBMFont(font, text);
    label->setScale(look.scale);
    label->setAdditionalKerning(look.kerning);
    label->setAnchorPoint(look.anchor);
    return label;
}

Label* AddDigits(Node* parent, const std::string& font, const std::string& text, const Vec2& place,
                 const DigitsLook& look) {
    return PutAt(parent, CreateDigits(font, text, look), place, look.z);
}
