// Labels.
#include "engine/script/bindings/EngineBindings.h"
#include "engine/text/Label.h"

namespace engine {

// Offers Label to scripts as a kind of Node, with its ways of making text, its fonts, its effects
// and its layout. It is one chain on the given module: functions that make a label come first,
// then calls on a label, then the alignment constants. Values after a function fill its last
// parameters when a script leaves them out.
void offerTexts(ScriptModule& module) {
    // Named once because it is both the value that the create calls fall back on and the script
    // constant LEFT, so the two can't drift apart.
    constexpr auto kLeft = TextHAlignment::Left;
    // Shared in the same way by the create calls, setAlignment and the constant TOP.
    constexpr auto kTop = TextVAlignment::Top;
    // The two createWithTTF forms differ in their first argument, a TTFConfig or a string. With
    // the second, createWithTTF(a, b, 24) runs with Size(), Left and Top added. enableOutline
    // falls back on -1 here, while the one on the Text widget uses 1.
    module.type<Label, Node>("Label")
        .function("create", Label::create)
        .function("createWithTTF", pick<Label*(const TTFConfig&, const std::string&)>(Label::createWithTTF))
        .function("createWithTTF",
                  pick<Label*(const std::string&, const std::string&, float, const Size&, TextHAlignment,
                              TextVAlignment)>(Label::createWithTTF),
                  Size(), kLeft, kTop)
        .function("createWithSystemFont", Label::createWithSystemFont, Size(), kLeft, kTop)
        .function("createWithBMFont", Label::createWithBMFont, kLeft, 0)
        .function("createWithCharMap", Label::createWithCharMap)
        .method("setTTFConfig", &Label::setTTFConfig)
        .method("getTTFConfig", &Label::getTTFConfig)
        .method("setBMFontFilePath", &Label::setBMFontFilePath)
        .method("setSystemFontName", &Label::setSystemFontName)
        .method("setSystemFontSize", &Label::setSystemFontSize)
        .method("setString", &Label::setString)
        .method("getString", &Label::getString)
        .method("getStringLength", &Label::getStringLength)
        .method("getStringNumLines", &Label::getStringNumLines)
        .method("setTextColor", &Label::setTextColor)
        .method("getTextColor", &Label::getTextColor)
        .method("enableOutline", &Label::enableOutline, -1)
        .method("enableGlow", &Label::enableGlow)
        .method("enableShadow", &Label::enableShadow, Color4B::BLACK, Size{2, -2}, 0)
        .method("disableEffect", pick<void()>(&Label::disableEffect))
        .method("disableEffect", pick<void(LabelEffect)>(&Label::disableEffect))
        .method("setDimensions", &Label::setDimensions)
        .method("getDimensions", &Label::getDimensions)
        .method("setWidth", &Label::setWidth)
        .method("setHeight", &Label::setHeight)
        .method("setMaxLineWidth", &Label::setMaxLineWidth)
        .method("setAlignment", &Label::setAlignment, kTop)
        .method("setHorizontalAlignment", &Label::setHorizontalAlignment)
        .method("setVerticalAlignment", &Label::setVerticalAlignment)
        .method("setLineBreakWithoutSpace", &Label::setLineBreakWithoutSpace)
        .method("setOverflow", &Label::setOverflow)
        .method("setLineHeight", &Label::setLineHeight)
        .method("getLineHeight", &Label::getLineHeight)
        .method("setLineSpacing", &Label::setLineSpacing)
        .method("setAdditionalKerning", &Label::setAdditionalKerning)
        .constant("LEFT", kLeft)
        .constant("CENTER", TextHAlignment::Center)
        .constant("RIGHT", TextHAlignment::Right)
        .constant("TOP", kTop)
        .constant("BOTTOM", TextVAlignment::Bottom);
}

}  // namespace engine
