// Texts on the screen.
#pragma once

#include <memory>
#include <optional>

#include "engine/draw/Renderer.h"
#include "engine/scene/Node.h"
#include "engine/text/TextLayout.h"

namespace engine {

enum class LabelEffect { None, Outline, Shadow, Glow };

struct TTFConfig {
    std::string fontFile;
    float fontSize = 12;
    int outlineSize = 0;
};

// Its content size is right as soon as the text is set, also without a graphics context. A missing font is
// logged once and replaced by the built-in one. Bytes that are no UTF-8 show as replacement signs.
class Label : public Node, public BlendProtocol {
public:
    explicit Label(TextHAlignment horizontal = TextHAlignment::Left,
                   TextVAlignment vertical = TextVAlignment::Top);
    ~Label() override;
    static Label* create();
    static Label* createWithTTF(const std::string& text, const std::string& fontFile, float fontSize,
                                const Size& dimensions = {}, TextHAlignment horizontal = TextHAlignment::Left,
                                TextVAlignment vertical = TextVAlignment::Top);
    static Label* createWithTTF(const TTFConfig& config, const std::string& text);
    static Label* createWithSystemFont(const std::string& text, const std::string& fontName, float fontSize,
                                       const Size& dimensions = {},
                                       TextHAlignment horizontal = TextHAlignment::Left,
                                       TextVAlignment vertical = TextVAlignment::Top);
    static Label* createWithBMFont(const std::string& fontFile, const std::string& text,
                                   TextHAlignment horizontal = TextHAlignment::Left, int maxLineWidth = 0);
    // Equal cells in one picture, the first for `firstCharacter`.
    static Label* createWithCharMap(const std::string& file, int cellWidth, int cellHeight,
                                    int firstCharacter);
    // These report whether the font was there; the label is usable either way.
    bool setTTFConfig(const TTFConfig& config);
    const TTFConfig& getTTFConfig() const;
    bool setBMFontFilePath(const std::string& fontFile);
    // Empty for a font of the system.
    const std::string& getFontFile() const;
    void setCharMap(const std::string& file, int cellWidth, int cellHeight, int firstCharacter);
    void setSystemFontName(const std::string& name);
    void setSystemFontSize(float size);

    // A plain label with the same text and look, at the origin.
    Label* clone() const;

    virtual void setString(const std::string& text);
    const std::string& getString() const;
    size_t getStringLength() const;  // characters, not bytes
    int getStringNumLines() const;

    // The colour of the letters. `setColor` tints the whole label, its outline too.
    void setTextColor(const Color4B& color);
    const Color4B& getTextColor() const;
    // Outline and glow replace each other; pictured letters have neither. The outline adds to the content
    // size.
    void enableOutline(const Color4B& color, int size);
    void enableGlow(const Color4B& color);
    void enableShadow(const Color4B& color = Color4B::BLACK, const Size& offset = {2, -2},
                      int blurRadius = 0);
    void disableEffect();
    void disableEffect(LabelEffect effect);

    // A fixed box; 0 leaves that side to the text. Lines wrap at its width: between words, and inside a word
    // that is wider than a whole line.
    void setDimensions(float width, float height);
    const Size& getDimensions() const;
    void setWidth(float width) { setDimensions(width, getDimensions().height); }
    void setHeight(float height) { setDimensions(getDimensions().width, height); }
    // Wraps without a fixed box.
    void setMaxLineWidth(float width);
    void setAlignment(TextHAlignment horizontal, TextVAlignment vertical = TextVAlignment::Top);
    void setHorizontalAlignment(TextHAlignment alignment);
    void setVerticalAlignment(TextVAlignment alignment);
    // Wraps inside words as well as between them.
    void setLineBreakWithoutSpace(bool anywhere);
    // Makes a text that doesn't fit its box smaller, or cuts it off at the edges.
    enum class Overflow { None, Clamp, Shrink };
    void setOverflow(Overflow overflow);
    void setLineHeight(float height);
    float getLineHeight() const;
    void setLineSpacing(float points);
    void setAdditionalKerning(float points);

    void setBlendFunc(const BlendFunc& blend) override;
    const BlendFunc& getBlendFunc() const override;
    void setOpacityModifyRGB(bool modify) override;
    bool isOpacityModifyRGB() const override;
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

protected:
    // Gives each glyph's corners the displayed colour; the colour of the text or of an effect is multiplied
    // in when they are drawn. Subclasses call the base and then colour the quads as they like.
    void updateColor() override;
    // One quad for each visible glyph, in the text's order.
    std::vector<Quad>& getGlyphQuads();
    // Shades the outline or glow of each glyph, from this colour at its top to the effect's own at its
    // bottom.
    void setEffectTopColor(const std::optional<Color4B>& color);
    // The effect has changed. Any program for sprites draws labels too; a subclass may set one here. The
    // glyphs' textures are white, multiplied by alpha.
    virtual void updateShaderProgram() {}
    // Outline or glow.
    LabelEffect getEffect() const;
    const Color4B& getEffectColor() const;
    bool usesSystemFont() const;
    // Lays the text out again.
    void setContentDirty();

private:
    struct State;
    void setEffect(LabelEffect effect, const Color4B& color, int size);
    void buildQuads();

    std::unique_ptr<State> m_state;
};

}  // namespace engine
