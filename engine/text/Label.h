// Texts on the screen.
#pragma once

#include <memory>

#include "engine/draw/Program.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Node.h"

namespace engine {

enum class TextHAlignment { Left, Center, Right };
enum class TextVAlignment { Top, Center, Bottom };
enum class LabelEffect { None, Outline, Shadow, Glow };

struct TTFConfig {
    std::string fontFile;
    float       fontSize = 12;
    bool        distanceField = false;
    int         outlineSize = 0;
};

// Its content size is right as soon as the text is set, also without a graphics context. A missing font is
// logged once and replaced by the built-in one.
class Label : public Node {
public:
    explicit Label(TextHAlignment horizontal = TextHAlignment::Left, TextVAlignment vertical = TextVAlignment::Top);
    ~Label() override;
    static Label* create();
    static Label* createWithTTF(const std::string& text, const std::string& fontFile, float fontSize,
                                const Size& dimensions = {}, TextHAlignment horizontal = TextHAlignment::Left,
                                TextVAlignment vertical = TextVAlignment::Top);
    static Label* createWithTTF(const TTFConfig& config, const std::string& text);
    static Label* createWithSystemFont(const std::string& text, const std::string& fontName, float fontSize,
                                       const Size& dimensions = {}, TextHAlignment horizontal = TextHAlignment::Left,
                                       TextVAlignment vertical = TextVAlignment::Top);
    static Label* createWithBMFont(const std::string& fontFile, const std::string& text,
                                   TextHAlignment horizontal = TextHAlignment::Left, int maxLineWidth = 0);
    // Equal cells in one picture, the first for `firstCharacter`.
    static Label* createWithCharMap(const std::string& file, int cellWidth, int cellHeight, int firstCharacter);
    // These report whether the font was there; the label is usable either way.
    bool setTTFConfig(const TTFConfig& config);
    const TTFConfig& getTTFConfig() const;
    bool setBMFontFilePath(const std::string& fontFile);
    void setSystemFontName(const std::string& name);
    void setSystemFontSize(float size);

    virtual void setString(const std::string& text);
    const std::string& getString() const;
    size_t getStringLength() const;  // characters, not bytes
    int getStringNumLines() const;

    // The colour of the letters. `setColor` tints the whole label.
    void setTextColor(const Color4B& color);
    const Color4B& getTextColor() const;
    void enableOutline(const Color4B& color, int size);
    void enableShadow(const Color4B& color = Color4B::BLACK, const Size& offset = {2, -2}, int blurRadius = 0);
    void enableGlow(const Color4B& color);
    void disableEffect();
    void disableEffect(LabelEffect effect);

    // A fixed box; 0 leaves that side to the text. Lines wrap at its width.
    void setDimensions(float width, float height);
    const Size& getDimensions() const;
    void setWidth(float width) { setDimensions(width, getDimensions().height); }
    void setHeight(float height) { setDimensions(getDimensions().width, height); }
    void setMaxLineWidth(float width);
    void setAlignment(TextHAlignment horizontal, TextVAlignment vertical = TextVAlignment::Top);
    void setHorizontalAlignment(TextHAlignment alignment);
    void setVerticalAlignment(TextVAlignment alignment);
    // Between words; otherwise anywhere.
    void setLineBreakWithoutSpace(bool anywhere);
    // Makes a text that doesn't fit its box smaller, or cuts it.
    enum class Overflow { None, Clamp, Shrink };
    void setOverflow(Overflow overflow);
    void setLineHeight(float height);
    float getLineHeight() const;
    void setLineSpacing(float points);
    void setAdditionalKerning(float points);
    // One letter as a node of its own, to be moved or coloured; null for spaces and beyond the end.
    Node* getLetter(int index);

    void setBlendFunc(const BlendFunc& blend);
    void setOpacityModifyRGB(bool modify) override;
    bool isOpacityModifyRGB() const override;
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

protected:
    // Subclasses colour the glyphs: one quad a glyph, in the text's order, all vertices in the displayed colour.
    void updateColor() override;
    std::vector<Quad>& getGlyphQuads();
    // Chooses the program for the current effect; a subclass may set another with `setProgramState`.
    virtual void updateShaderProgram();
    LabelEffect getEffect() const;
    const Color4F& getEffectColor() const;
    bool usesSystemFont() const;
    // The text must be laid out again.
    void setContentDirty();

private:
    struct State;
    std::unique_ptr<State> m_state;
};

}  // namespace engine
