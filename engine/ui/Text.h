// Texts that can be touched and laid out.
#pragma once

#include "engine/text/Label.h"
#include "engine/ui/Widget.h"

namespace engine::ui {

// A widget around a label. Given a size, it wraps the text in that.
class TextWidget : public Widget {
public:
    void setString(const std::string& text);
    const std::string& getString() const { return m_label->getString(); }
    // The label itself.
    Label* getVirtualRenderer() const { return m_label; }
    Size getVirtualRendererSize() const override { return m_label->getContentSize(); }
    void ignoreContentAdaptWithSize(bool ignore) override;

protected:
    TextWidget();
    void copySpecialProperties(const Widget& model) override;
    void onSizeChanged() override;
    RefPtr<Label> m_label;
    Size m_area;  // the label's box while the widget follows the label
};

class Text : public TextWidget {
public:
    static Text* create() { return make<Text>(); }
    static Text* create(const std::string& text, const std::string& font, float fontSize);
    // A font file or a font of the system.
    void setFontName(const std::string& font);
    const std::string& getFontName() const { return m_label->getTTFConfig().fontFile; }
    void setFontSize(float size);
    float getFontSize() const { return m_label->getTTFConfig().fontSize; }
    void setTextColor(const Color4B& color) { m_label->setTextColor(color); }
    const Color4B& getTextColor() const { return m_label->getTextColor(); }
    // A fixed box; 0 leaves that side to the text.
    void setTextAreaSize(const Size& size);
    void setTextHorizontalAlignment(TextHAlignment alignment) { m_label->setHorizontalAlignment(alignment); }
    void setTextVerticalAlignment(TextVAlignment alignment) { m_label->setVerticalAlignment(alignment); }
    void enableOutline(const Color4B& color, int size = 1);
    void enableShadow(const Color4B& color = Color4B::BLACK, const Size& offset = {2, -2});

protected:
    Widget* createCloneInstance() const override { return create(); }
};

class TextBMFont : public TextWidget {
public:
    static TextBMFont* create() { return make<TextBMFont>(); }
    static TextBMFont* create(const std::string& text, const std::string& fontFile);
    void setFntFile(const std::string& fontFile);

protected:
    Widget* createCloneInstance() const override { return create(); }
};

// Letters from one picture of equal cells.
class TextAtlas : public TextWidget {
public:
    static TextAtlas* create() { return make<TextAtlas>(); }
    static TextAtlas* create(const std::string& text, const std::string& charMapFile, int cellWidth,
                             int cellHeight, const std::string& firstCharacter);
    void setProperty(const std::string& text, const std::string& charMapFile, int cellWidth, int cellHeight,
                     const std::string& firstCharacter);

protected:
    Widget* createCloneInstance() const override { return create(); }
};

}  // namespace engine::ui
