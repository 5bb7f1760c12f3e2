// The small widgets: pictures, texts, check box, slider, loading bar.
#pragma once

#include <array>

#include "engine/draw/Sprite.h"
#include "engine/text/Label.h"
#include "engine/ui/Widget.h"

namespace engine::ui {

class ImageView : public Widget {
public:
    ImageView();
    static ImageView* create() { return make<ImageView>(); }
    static ImageView* create(const std::string& name, TextureResType type = TextureResType::Local);
    void loadTexture(const std::string& name, TextureResType type = TextureResType::Local);
    void setScale9Enabled(bool enabled);
    void setCapInsets(const Rect& capInsets);
    // Points from the upper left corner.
    void setTextureRect(const Rect& rect);
    Sprite* getSprite() const { return m_sprite; }
    Size getVirtualRendererSize() const override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onSizeChanged() override;

private:
    RefPtr<Scale9Sprite> m_sprite;
    bool                 m_scale9 = false;
};

// Widgets around a label; `getVirtualRenderer` is the label itself.
class TextWidget : public Widget {
public:
    void setString(const std::string& text);
    const std::string& getString() const { return m_label->getString(); }
    Label* getVirtualRenderer() const { return m_label; }
    Size getVirtualRendererSize() const override { return m_label->getContentSize(); }

protected:
    TextWidget();
    void copySpecialProperties(const Widget& model) override;
    void onSizeChanged() override;
    RefPtr<Label> m_label;
};

class Text : public TextWidget {
public:
    static Text* create() { return make<Text>(); }
    static Text* create(const std::string& text, const std::string& font, float fontSize);
    void setFontName(const std::string& font);
    const std::string& getFontName() const { return m_fontName; }
    void setFontSize(float size);
    float getFontSize() const { return m_fontSize; }
    void setTextColor(const Color4B& color) { m_label->setTextColor(color); }
    const Color4B& getTextColor() const { return m_label->getTextColor(); }
    // A fixed box; (0, 0) fits the text.
    void setTextAreaSize(const Size& size);
    void setTextHorizontalAlignment(TextHAlignment alignment) { m_label->setHorizontalAlignment(alignment); }
    void setTextVerticalAlignment(TextVAlignment alignment) { m_label->setVerticalAlignment(alignment); }
    void enableOutline(const Color4B& color, int size = 1) { m_label->enableOutline(color, size); }
    void enableShadow(const Color4B& color = Color4B::BLACK, const Size& offset = {2, -2}) {
        m_label->enableShadow(color, offset);
    }

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;

private:
    void applyFont();
    std::string m_fontName;
    float       m_fontSize = 12;
};

class TextBMFont : public TextWidget {
public:
    static TextBMFont* create() { return make<TextBMFont>(); }
    static TextBMFont* create(const std::string& text, const std::string& fontFile);
    void setFntFile(const std::string& fontFile);

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;

private:
    std::string m_fontFile;
};

class TextAtlas : public TextWidget {
public:
    static TextAtlas* create() { return make<TextAtlas>(); }
    static TextAtlas* create(const std::string& text, const std::string& charMapFile, int cellWidth, int cellHeight,
                             const std::string& firstCharacter);
    void setProperty(const std::string& text, const std::string& charMapFile, int cellWidth, int cellHeight,
                     const std::string& firstCharacter);

protected:
    Widget* createCloneInstance() const override { return create(); }
};

class CheckBox : public Widget {
public:
    using SelectCallback = std::function<void(Ref* box, bool selected)>;
    CheckBox();
    static CheckBox* create() { return make<CheckBox>(); }
    static CheckBox* create(const std::string& background, const std::string& cross,
                            TextureResType type = TextureResType::Local);
    void loadTextures(const std::string& background, const std::string& backgroundPressed, const std::string& cross,
                      const std::string& backgroundDisabled, const std::string& crossDisabled,
                      TextureResType type = TextureResType::Local);
    // Doesn't call the listener.
    void setSelected(bool selected);
    bool isSelected() const { return m_selected; }
    void addEventListener(SelectCallback callback) { m_onSelect = std::move(callback); }
    void onTouchEnded(Touch* touch, Event* event) override;
    Size getVirtualRendererSize() const override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onPressStateChanged() override;
    void onSizeChanged() override;

private:
    enum Part { kBackground, kBackgroundPressed, kCross, kBackgroundDisabled, kCrossDisabled, kParts };
    std::array<RefPtr<Sprite>, kParts> m_pictures;
    bool                               m_selected = false;
    SelectCallback                     m_onSelect;
};

class LoadingBar : public Widget {
public:
    enum class Direction { Left, Right };  // from where it fills
    LoadingBar();
    static LoadingBar* create() { return make<LoadingBar>(); }
    static LoadingBar* create(const std::string& name, TextureResType type = TextureResType::Local, float percent = 0);
    void loadTexture(const std::string& name, TextureResType type = TextureResType::Local);
    // From 0 to 100.
    void setPercent(float percent);
    float getPercent() const { return m_percent; }
    void setDirection(Direction direction);
    void setScale9Enabled(bool enabled);
    void setCapInsets(const Rect& capInsets);
    Size getVirtualRendererSize() const override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onSizeChanged() override;

private:
    RefPtr<Scale9Sprite> m_bar;
    Direction            m_direction = Direction::Left;
    float                m_percent = 0;
    bool                 m_scale9 = false;
};

class Slider : public Widget {
public:
    enum class EventType { PercentageChanged, SlideBallDown, SlideBallUp, SlideBallCancel };
    using SlideCallback = std::function<void(Ref* slider, EventType type)>;
    Slider();
    static Slider* create() { return make<Slider>(); }
    void loadBarTexture(const std::string& name, TextureResType type = TextureResType::Local);
    void loadProgressBarTexture(const std::string& name, TextureResType type = TextureResType::Local);
    void loadSlidBallTextures(const std::string& normal, const std::string& pressed = {},
                              const std::string& disabled = {}, TextureResType type = TextureResType::Local);
    void setScale9Enabled(bool enabled);
    void setMaxPercent(int most) { m_most = most; }
    int getMaxPercent() const { return m_most; }
    // Doesn't call the listener.
    void setPercent(int percent);
    int getPercent() const { return m_percent; }
    void addEventListener(SlideCallback callback) { m_onSlide = std::move(callback); }
    bool onTouchBegan(Touch* touch, Event* event) override;
    void onTouchMoved(Touch* touch, Event* event) override;
    void onTouchEnded(Touch* touch, Event* event) override;
    void onTouchCancelled(Touch* touch, Event* event) override;
    bool hitTest(const Vec2& world) const override;
    Size getVirtualRendererSize() const override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onPressStateChanged() override;
    void onSizeChanged() override;

private:
    void slideTo(const Vec2& world);
    RefPtr<Scale9Sprite>          m_bar, m_progress;
    std::array<RefPtr<Sprite>, 3> m_ball;
    int                           m_percent = 0, m_most = 100;
    SlideCallback                 m_onSlide;
};

}  // namespace engine::ui
