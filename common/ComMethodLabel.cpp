/*
 * Creates text labels and puts captions or pictures on buttons. Labels and text widgets share the
 * brown and green looks through Style, and the button methods give each sprite that LooksOf finds
 * a node of its own, since a node can have only one parent. Other labels take their look from a
 * configured line, split and checked by ConfiguredLook. A line or font number that doesn't fit
 * gives null, so callers have to check the result.
 */
#include "common/ComMethod.h"
#include "common/labels/CutToWidth.h"
#include "common/labels/MyTTFLabel.h"
#include "framework/Text.h"

namespace {

constexpr const char* kCaptionFont = "arialbd.ttf";

struct CaptionLook {
    Color4B text, outline;
};
// Style uses the enum's value as the index, so the rows have to stay in the enum's order.
const CaptionLook kCaptionLooks[] = {
    {{168, 44, 11, 255}, {244, 189, 35, 255}},  // kCaptionBrown
    {{33, 109, 18, 255}, {118, 208, 63, 255}},  // kCaptionGreen
};

// For labels and for text widgets.
template <class TextNode>
TextNode* Style(TextNode* caption, ComMethodBtnTYPE style) {
    // Any other style keeps the caption's default look. The test also keeps the index below inside
    // the table.
    if (style != kCaptionBrown && style != kCaptionGreen) return caption;
    caption->setTextColor(kCaptionLooks[style].text);
    caption->enableOutline(kCaptionLooks[style].outline, 2);
    return caption;
}

// N comes from the list that the caller writes out, so a list can grow without a change to the
// range check. A number outside 0 to N - 1 gives null.
template <size_t N>
MyTTFLabel* CreateGradientLabel(const std::string& text, float fontSize, const char* const (&fonts)[N],
                                int font) {
    if (font < 0 || font >= static_cast<int>(N)) return nullptr;
    return MyTTFLabel::createWithTTF(text, fonts[font], fontSize);
}

// The looks of a button that there are.
std::vector<Sprite*> LooksOf(const ui::Button* button) {
    std::vector<Sprite*> looks;
    if (!button) return looks;
    for (Sprite* look : button->GetBtnSpritePointer()) {
        if (look) looks.push_back(look);
    }
    return looks;
}

void AddCaption(Sprite* look, Node* caption) {
    caption->setPosition(look->getContentSize().width / 2, look->getContentSize().height / 2);
    look->addChild(caption);
}

// Returns the holder that an earlier call left on the look, or makes one, so that the pictures of
// a look hang below a single node.
Node* ImageHolder(Sprite* look) {
    if (Node* holder = look->getChildByTag(ComMethod::kBtnImageTag)) return holder;
    Node* holder = Node::create();
    // Both levels have to pass colour and opacity on, the look to the holder and the holder to its
    // pictures. If one didn't, a tint or fade would stop there.
    for (Node* node : {static_cast<Node*>(look), holder}) {
        node->setCascadeColorEnabled(true);
        node->setCascadeOpacityEnabled(true);
    }
    look->addChild(holder, 0, ComMethod::kBtnImageTag);
    return holder;
}

// "r,g,b,a"; nothing if it has more or fewer parts.
std::optional<Color4B> ReadColor(const std::string& text) {
    const std::vector<std::string> parts = CutString(text, ",");
    if (parts.size() != 4) return {};
    // The cast keeps only the low eight bits, so 256 becomes 0 and not 255.
    const auto part = [&](int index) { return static_cast<uint8_t>(ToInt(parts[index])); };
    return Color4B{part(0), part(1), part(2), part(3)};
}

// The look of a label as a line of a text table describes it.
struct ConfiguredLook {
    std::string text;
    int outlineWidth;
    std::optional<Color4B> color, outline, gradientEnd, outlineBegin;

    static std::optional<ConfiguredLook> Read(const std::string& line) {
        const std::vector<std::string> fields = CutString(line, "|");
        // The fields are text, outline width, colour, outline, gradient end and outline begin. A
        // "|" inside the text would make a seventh field and so reject the whole line.
        if (fields.size() != 6) return {};
        return ConfiguredLook{fields[0],
                              ToInt(fields[1]),
                              ReadColor(fields[2]),
                              ReadColor(fields[3]),
                              ReadColor(fields[4]),
                              ReadColor(fields[5])};
    }
    void ApplyTo(Label* label) const {
        label->setString(text);
        // A colour that couldn't be read leaves the label's own. The alpha of this one is dropped,
        // while the outline is passed on with its alpha.
        if (color) label->setColor({color->r, color->g, color->b});
        if (outline) label->enableOutline(*outline, outlineWidth);
    }
};

}  // namespace

Label* ComMethod::CreateLocalDefaultTTFLabel(const std::string& text, float fontSize, int font) {
    constexpr const char* kFonts[] = {"arial.ttf", kCaptionFont, "ERASDEMI.TTF", "KanitMedium.ttf",
                                      "ariblk.ttf"};
    if (font == 0) return Label::createWithSystemFont(text, "Arial", fontSize);
    // Numbers from 1 on count through kFonts, hence the - 1 below: 2 picks kFonts[1], which is
    // kCaptionFont.
    if (font < 0 || font > static_cast<int>(std::size(kFonts))) return nullptr;
    return Label::createWithTTF(text, kFonts[font - 1], fontSize);
}

Label* ComMethod::CreateThaiDefaultTTFLabel(const std::string& text, float fontSize, TextHAlignment alignment,
                                            bool useSystemFont, float lineSpacing) {
    if (useSystemFont) return Label::createWithSystemFont(text, "Arial", fontSize, {}, alignment);
    Label* label = Label::createWithTTF(text, "arial.ttf", fontSize, {}, alignment);
    label->setLineSpacing(lineSpacing);
    return label;
}

Label* ComMethod::CreateThaiBigTTFOutLineLabel(const std::string& text, float fontSize,
                                               TextHAlignment alignment) {
    return Label::createWithTTF(text, "ERASDEMI.TTF", fontSize, {}, alignment);
}

MyTTFLabel* ComMethod::CreateThaiBigChangebTTFLabel(const std::string& text, float fontSize,
                                                    TextHAlignment alignment) {
    return MyTTFLabel::createWithTTF(text, "KanitMedium.ttf", fontSize, {}, alignment);
}

Label* ComMethod::CreateButtonTTF(const std::string& text, float fontSize, ComMethodBtnTYPE style) {
    Label* caption = Label::createWithTTF(text, kCaptionFont, fontSize);
    caption->setAdditionalKerning(-1);
    return Style(caption, style);
}

ui::Text* ComMethod::CreateButtonText(const std::string& text, float fontSize, ComMethodBtnTYPE style) {
    return Style(ui::Text::create(text, kCaptionFont, fontSize), style);
}

MyTTFLabel* ComMethod::CreateButtonOutLineTTF(const std::string& text, float fontSize, int font) {
    return CreateGradientLabel(text, fontSize, {"Ednammool.ttf", "Regular.ttf", "ariblk.ttf"}, font);
}

MyTTFLabel* ComMethod::CreateThaiMyTTFOutLineLabelByConf(const std::string& line, float fontSize, int font) {
    const auto look = ConfiguredLook::Read(line);
    if (!look) return nullptr;
    MyTTFLabel* label =
        CreateGradientLabel("", fontSize, {"Ednammool.ttf", "Regular.ttf", "KanitMedium.ttf"}, font);
    if (!label) return nullptr;
    look->ApplyTo(label);
    // ApplyTo takes a plain Label, so the two gradient colours are set here, where the type is
    // known.
    if (look->gradientEnd) label->setGradientColorEnd(*look->gradientEnd);
    if (look->outlineBegin) label->setGradientOutLineColorBegin(*look->outlineBegin);
    return label;
}

Label* ComMethod::CreateThaiBigTTFOutLineLabelByConf(const std::string& line, float fontSize) {
    const auto look = ConfiguredLook::Read(line);
    if (!look) return nullptr;
    Label* label = Label::createWithTTF("", "Ednammool.ttf", fontSize);
    look->ApplyTo(label);
    return label;
}

void ComMethod::AddBtnExtraTTF(ui::Button* button, const std::string& text, float fontSize,
                               ComMethodBtnTYPE style) {
    for (Sprite* look : LooksOf(button)) {
        // Lets the caption fade together with the look.
        look->setCascadeOpacityEnabled(true);
        AddCaption(look, CreateButtonTTF(text, fontSize, style));
    }
}

void ComMethod::AddBtnExtraText(ui::Button* button, const std::string& text, float fontSize,
                                ComMethodBtnTYPE style) {
    for (Sprite* look : LooksOf(button)) AddCaption(look, CreateButtonText(text, fontSize, style));
}

void ComMethod::AddBtnExtraImage(ui::Button* button, const std::string& image, const Vec2& position,
                                 bool isFrame, float scale) {
    for (Sprite* look : LooksOf(button)) {
        Sprite* picture = isFrame ? Sprite::createWithSpriteFrameName(image) : Sprite::create(image);
        picture->setScale(scale);
        picture->setPosition(position);
        // A second call adds its picture to the same holder and leaves the first one there.
        ImageHolder(look)->addChild(picture, 0, kBtnImageTag);
    }
}

void ComMethod::CutTTFWidth(ui::TextWidget* text, float maxWidth) { CutToWidth(text, maxWidth); }

void ComMethod::SetLabelScaleByMaxWidth(Node* node, float maxWidth, float margin, float defaultScale) {
    if (!node) return;
    const float width = node->getContentSize().width - margin;
    // A limit of 0 or less means no limit. With a content width of 220, a margin of 20 and a
    // default scale of 1, a limit of 100 gives 100 / 200 = 0.5. A width of 0 counts as fitting, so
    // the division isn't reached with it.
    const bool fits = maxWidth <= 0 || width * defaultScale <= maxWidth;
    node->setScale(fits ? defaultScale : maxWidth / width);
}
