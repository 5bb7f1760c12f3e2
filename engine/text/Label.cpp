/*
 * Keeps a text with its font, style and effects, and draws it from back to front: shadow, outline
 * or glow, letters. Setters that affect measures run `setContentDirty`, which lays the text out at
 * once, so that the content size is up to date, and marks the quads as stale. These are rebuilt at
 * the next `draw` or `getGlyphQuads`. Colours of text and effects are applied while drawing, to a
 * copy of each layer, so changing them needs no rebuild. The displayed colour and opacity lie in
 * the letters' own quads and reach the outline from there.
 */
#include "engine/text/Label.h"

#include "engine/scene/Director.h"
#include "engine/text/Font.h"
#include "engine/text/GlyphLayer.h"
#include "engine/text/Utf8.h"

namespace engine {

namespace {

constexpr int kMostOutline = 50;

struct Shadow {
    Color4B color;
    Vec2 offset;
    int blur = 0;
};

// Takes the new value; false if it is the old one.
template <class Value>
bool change(Value& field, const Value& value) {
    if (field == value) return false;
    field = value;
    return true;
}

Color4F times(const Color4F& a, const Color4F& b) { return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a}; }

// Where a label was drawn last. Its first draw in a frame counts: it may also show in a texture.
class Whereabouts {
public:
    // Whether it lies where it lay in the frame before. Another size shifts its corner by itself, and tells
    // nothing.
    bool isAtRest(const Vec2& corner, const Size& size) {
        const auto frame = static_cast<int64_t>(Director::getInstance()->getTotalFrames());
        // A second draw in the same frame gets the first one's answer and leaves what is
        // remembered alone.
        if (frame == m_frame) return !m_moves;
        // After a gap there is nothing to compare with, so the label counts as at rest. The first
        // draw comes here too, as -2 is never the frame before.
        if (frame != m_frame + 1) {
            m_moves = false;
        } else if (size == m_size) {
            // Drawn at x 5 in frame 10 and at x 6 in frame 11, it moves; still at 6 in frame 12,
            // it rests again.
            m_moves = corner != m_corner;
        }
        m_frame = frame;
        m_corner = corner;
        m_size = size;
        return !m_moves;
    }

private:
    int64_t m_frame = -2;
    Vec2 m_corner;
    Size m_size;
    bool m_moves = false;
};

// Sharp letters stand on whole pixels, as long as the label is neither turned nor stretched.
Mat4 onWholePixels(Mat4 transform, const Font& font) {
    float* m = transform.m;
    // These four entries hold turn and scale, 12 and 13 the shift. With 2 pixels for each point, a
    // shift of 10.3 becomes 10.5.
    if (!font.hasLooks() || m[0] != 1 || m[1] != 0 || m[4] != 0 || m[5] != 1) return transform;
    for (const int shift : {12, 13}) m[shift] = std::round(m[shift] * font.getScale()) / font.getScale();
    return transform;
}

}  // namespace

// `clone` copies all of this with one assignment. `layout` and the three layers are derived from
// the other fields, and `setContentDirty` and `buildQuads` make them anew.
struct Label::State {
    std::string text;
    std::u32string characters;
    RefPtr<Font> font;
    TTFConfig config;
    std::string fontFile;
    bool system = false;
    TextStyle style;
    TextLayout layout;
    bool clamps = false;

    Color4B textColor = Color4B::WHITE;
    LabelEffect effect = LabelEffect::None;
    Color4B effectColor;
    int effectSize = 0;
    std::optional<Color4B> effectTop;
    std::optional<Shadow> shadow;

    Whereabouts whereabouts;
    bool quadsDirty = true;
    GlyphLayer letters, behind, blurred;  // `behind` is the outline or glow, `blurred` a shadow
    BlendFunc blend = BlendFunc::ALPHA_PREMULTIPLIED;
    bool modifiesRGB = true;

    Color4F factor(const Color4B& color) const {
        const Color4F factor(color);
        // Premultiplied, as the default blending expects: red 1 at alpha 0.5 gives 0.5. The
        // product of two such colours is premultiplied again, so `times` can join them.
        return modifiesRGB ? Color4F{factor.r * factor.a, factor.g * factor.a, factor.b * factor.a, factor.a}
                           : factor;
    }
    GlyphLook effectLook() const {
        if (effect != LabelEffect::Glow) return {effectSize, 0};
        // The glow grows with the font: a line height of 42 gives a size of 3 and a blur of 6.
        // Small fonts get at least 1.
        const int size = std::max(1, int(font->getLineHeight() / 14));
        return {size, 2 * size};
    }
    // Gives the layer the letters' corner colours, times those of its own.
    void colour(GlyphLayer& layer, const Color4F& top, const Color4F& bottom) const {
        for (size_t i = 0; i < layer.quads.size(); ++i) {
            for (int corner = 0; corner < 4; ++corner) {
                const Color4F& own = corner < 2 ? bottom : top;
                // Needs `letters` built from the same layout, since it is read by the layer's
                // index. Colours that a caller set through `getGlyphQuads` thereby reach the
                // outline as well.
                layer.quads[i].corners[corner].color = times(letters.quads[i].corners[corner].color, own);
            }
        }
    }
    void shade(GlyphLayer& layer, uint8_t opacity) const {
        // Unlike `colour`, this takes only the opacity from the label, so tinted letters keep a
        // shadow in its own colour.
        const Color4F color = times(factor(shadow->color), factor({255, 255, 255, opacity}));
        for (Quad& quad : layer.quads) {
            for (Vertex& vertex : quad.corners) {
                vertex.color = color;
                vertex.position = vertex.position + Vec3{shadow->offset.x, shadow->offset.y, 0};
            }
        }
    }
};

// --- making

Label::Label(TextHAlignment horizontal, TextVAlignment vertical) : m_state(std::make_unique<State>()) {
    setAnchorPoint({0.5f, 0.5f});
    m_state->style.horizontal = horizontal;
    m_state->style.vertical = vertical;
    // There must be a font from the start, since layout and line height use it without a check for
    // null.
    m_state->font = Font::trueType({}, m_state->config.fontSize);
}

Label::~Label() = default;

Label* Label::create() { return make<Label>(); }

Label* Label::createWithTTF(const std::string& text, const std::string& fontFile, float fontSize,
                            const Size& dimensions, TextHAlignment horizontal, TextVAlignment vertical) {
    auto* label = make<Label>(horizontal, vertical);
    label->m_state->style.box = dimensions;
    label->setTTFConfig({fontFile, fontSize});
    label->setString(text);
    return label;
}

Label* Label::createWithTTF(const TTFConfig& config, const std::string& text) {
    auto* label = make<Label>();
    label->setTTFConfig(config);
    label->setString(text);
    return label;
}

Label* Label::createWithSystemFont(const std::string& text, const std::string& fontName, float fontSize,
                                   const Size& dimensions, TextHAlignment horizontal,
                                   TextVAlignment vertical) {
    auto* label = make<Label>(horizontal, vertical);
    label->m_state->style.box = dimensions;
    label->m_state->config.fontSize = fontSize;
    label->setSystemFontName(fontName);
    label->setString(text);
    return label;
}

Label* Label::createWithBMFont(const std::string& fontFile, const std::string& text,
                               TextHAlignment horizontal, int maxLineWidth) {
    auto* label = make<Label>(horizontal);
    label->m_state->style.maxLineWidth = float(maxLineWidth);
    label->setBMFontFilePath(fontFile);
    label->setString(text);
    return label;
}

Label* Label::createWithCharMap(const std::string& file, int cellWidth, int cellHeight, int firstCharacter) {
    auto* label = make<Label>();
    label->setCharMap(file, cellWidth, cellHeight, firstCharacter);
    return label;
}

// --- fonts

bool Label::setTTFConfig(const TTFConfig& config) {
    bool found = false;
    m_state->config = config;
    m_state->fontFile = config.fontFile;
    m_state->system = false;
    m_state->font = Font::trueType(config.fontFile, config.fontSize, &found);
    // The effect's colour stays as it was. An `outlineSize` of 0 leaves a present effect alone.
    if (config.outlineSize > 0) setEffect(LabelEffect::Outline, m_state->effectColor, config.outlineSize);
    setContentDirty();
    return found;
}

const TTFConfig& Label::getTTFConfig() const { return m_state->config; }

const std::string& Label::getFontFile() const { return m_state->fontFile; }

bool Label::setBMFontFilePath(const std::string& fontFile) {
    bool found = false;
    m_state->system = false;
    m_state->fontFile = fontFile;
    m_state->font = Font::bitmap(fontFile, &found);
    setContentDirty();
    return found;
}

void Label::setCharMap(const std::string& file, int cellWidth, int cellHeight, int firstCharacter) {
    m_state->system = false;
    m_state->fontFile = file;
    m_state->font = Font::charMap(file, cellWidth, cellHeight, char32_t(firstCharacter));
    setContentDirty();
}

void Label::setSystemFontName(const std::string& name) {
    // Kept here so that `setSystemFontSize` can look the same name up again; `getFontFile` gives
    // an empty string for system fonts.
    m_state->config.fontFile = name;
    m_state->fontFile.clear();
    m_state->system = true;
    m_state->font = Font::system(name, m_state->config.fontSize);
    setContentDirty();
}

void Label::setSystemFontSize(float size) {
    m_state->config.fontSize = size;
    setSystemFontName(m_state->config.fontFile);
}

bool Label::usesSystemFont() const { return m_state->system; }

// The copy shares the font with the original, and lays its text out anew to set its own content
// size. What the base class keeps isn't copied here.
Label* Label::clone() const {
    auto* copy = make<Label>();
    *copy->m_state = *m_state;
    copy->updateShaderProgram();
    copy->setContentDirty();
    return copy;
}

// --- text and its place

void Label::setString(const std::string& text) {
    // An unchanged text returns before any decoding or layout, so setting it in every frame costs
    // one comparison.
    if (!change(m_state->text, text)) return;
    m_state->characters = decodeUtf8(text);
    setContentDirty();
}

const std::string& Label::getString() const { return m_state->text; }
size_t Label::getStringLength() const { return m_state->characters.size(); }
int Label::getStringNumLines() const { return m_state->layout.lines; }

void Label::setContentDirty() {
    // A font without looks draws no outline, so it gets no room for one. The border must be set
    // before the layout, which is given `style`.
    const bool outlined = m_state->effect == LabelEffect::Outline && m_state->font->hasLooks();
    m_state->style.border = outlined ? float(m_state->effectSize) : 0;
    m_state->layout = layOutText(m_state->characters, *m_state->font, m_state->style);
    m_state->quadsDirty = true;
    setContentSize(m_state->layout.size);
}

void Label::setDimensions(float width, float height) {
    if (change(m_state->style.box, Size{width, height})) setContentDirty();
}

const Size& Label::getDimensions() const { return m_state->style.box; }

void Label::setMaxLineWidth(float width) {
    if (change(m_state->style.maxLineWidth, width)) setContentDirty();
}

void Label::setAlignment(TextHAlignment horizontal, TextVAlignment vertical) {
    setHorizontalAlignment(horizontal);
    setVerticalAlignment(vertical);
}

void Label::setHorizontalAlignment(TextHAlignment alignment) {
    if (change(m_state->style.horizontal, alignment)) setContentDirty();
}

void Label::setVerticalAlignment(TextVAlignment alignment) {
    if (change(m_state->style.vertical, alignment)) setContentDirty();
}

void Label::setLineBreakWithoutSpace(bool anywhere) {
    if (change(m_state->style.breaksAnywhere, anywhere)) setContentDirty();
}

void Label::setOverflow(Overflow overflow) {
    // Clamping leaves the layout alone and cuts the quads in `buildQuads`; shrinking is left to
    // the layout. Other values turn both off.
    m_state->clamps = overflow == Overflow::Clamp;
    m_state->style.shrinks = overflow == Overflow::Shrink;
    setContentDirty();
}

void Label::setLineHeight(float height) {
    if (change(m_state->style.lineHeight, height)) setContentDirty();
}

float Label::getLineHeight() const {
    // A height of 0 or less means the font's own.
    return m_state->style.lineHeight > 0 ? m_state->style.lineHeight : m_state->font->getLineHeight();
}

void Label::setLineSpacing(float points) {
    if (change(m_state->style.lineSpacing, points)) setContentDirty();
}

void Label::setAdditionalKerning(float points) {
    if (change(m_state->style.kerning, points)) setContentDirty();
}

// --- look

void Label::setTextColor(const Color4B& color) { m_state->textColor = color; }
const Color4B& Label::getTextColor() const { return m_state->textColor; }

void Label::setEffect(LabelEffect effect, const Color4B& color, int size) {
    m_state->effect = effect;
    m_state->effectColor = color;
    m_state->effectSize = size;
    updateShaderProgram();
    setContentDirty();
}

void Label::enableOutline(const Color4B& color, int size) {
    const bool visible = size > 0;
    // Zero or less removes the present effect, a glow included. Larger sizes stop at 50.
    setEffect(visible ? LabelEffect::Outline : LabelEffect::None, color, std::clamp(size, 0, kMostOutline));
}

// The size 0 isn't used: `effectLook` takes a glow's size from the font.
void Label::enableGlow(const Color4B& color) { setEffect(LabelEffect::Glow, color, 0); }

void Label::enableShadow(const Color4B& color, const Size& offset, int blurRadius) {
    m_state->shadow = Shadow{color, {offset.width, offset.height}, std::clamp(blurRadius, 0, kMostOutline)};
    // The layout stays, as a shadow takes no room; only the blurred layer may need building.
    m_state->quadsDirty = true;
}

void Label::disableEffect() {
    m_state->shadow.reset();
    setEffect(LabelEffect::None, m_state->effectColor, 0);
}

void Label::disableEffect(LabelEffect effect) {
    if (effect == LabelEffect::Shadow) {
        // `draw` looks at `shadow` first, so a blurred layer that's left over isn't shown.
        m_state->shadow.reset();
    } else if (effect == m_state->effect) {
        setEffect(LabelEffect::None, m_state->effectColor, 0);
    }
}

LabelEffect Label::getEffect() const { return m_state->effect; }
const Color4B& Label::getEffectColor() const { return m_state->effectColor; }
// Without a value the effect has one colour; with one it runs from `effectColor` at the bottom of
// each glyph's quad to this at its top.
void Label::setEffectTopColor(const std::optional<Color4B>& color) { m_state->effectTop = color; }

void Label::setBlendFunc(const BlendFunc& blend) { m_state->blend = blend; }
const BlendFunc& Label::getBlendFunc() const { return m_state->blend; }

void Label::setOpacityModifyRGB(bool modify) {
    m_state->modifiesRGB = modify;
    // The letters' quads hold a factor that is already worked out; the other colours are worked
    // out at each draw.
    updateColor();
}

bool Label::isOpacityModifyRGB() const { return m_state->modifiesRGB; }

// --- drawing

void Label::updateColor() {
    if (m_state->quadsDirty) return;  // they are coloured when they are built
    const Color4F color = m_state->factor(Color4B(getDisplayedColor(), getDisplayedOpacity()));
    for (Quad& quad : m_state->letters.quads) {
        for (Vertex& vertex : quad.corners) vertex.color = color;
    }
}

// A caller may change these quads, and `draw` uses the changes. Changed colours last until the
// next `updateColor`, changed places until the next build.
std::vector<Quad>& Label::getGlyphQuads() {
    if (m_state->quadsDirty) buildQuads();
    return m_state->letters.quads;
}

void Label::buildQuads() {
    State& state = *m_state;
    const bool hasEffect = state.effect != LabelEffect::None && state.font->hasLooks();
    const bool hasBlur = state.shadow && state.shadow->blur > 0 && state.font->hasLooks();
    const auto build = [&](GlyphLayer& layer, bool wanted, const GlyphLook& look) {
        // An unwanted layer must be emptied too, or its old quads would still be drawn.
        layer = {};
        if (wanted) layer.build(state.layout, *state.font, look);
        if (state.clamps) layer.clip(state.layout.size);
    };
    build(state.letters, true, {});
    build(state.behind, hasEffect, state.effectLook());
    // Grown by the outline's size, so that one blurred layer stands for letters and outline
    // together.
    build(state.blurred, hasBlur, {state.effectSize, hasBlur ? state.shadow->blur : 0});
    // Must come before `updateColor`, which does nothing while the quads are stale and would leave
    // the new ones uncoloured.
    state.quadsDirty = false;
    updateColor();
}

void Label::draw(Renderer* renderer, const Mat4& transform, uint32_t) {
    if (!renderer || m_state->characters.empty() || getDisplayedOpacity() == 0) return;
    getGlyphQuads();
    // One that moves would jerk on whole pixels.
    const bool isAtRest = m_state->whereabouts.isAtRest({transform.m[12], transform.m[13]}, getContentSize());
    const State& state = *m_state;
    const DrawOptions options{getGlobalZOrder(), state.blend, nullptr, getProgramState()};
    const Mat4 place = isAtRest ? onWholePixels(transform, *state.font) : transform;
    static GlyphLayer painted;  // keeps its room from label to label
    const auto drawLayer = [&](const GlyphLayer& layer, const auto& paint) {
        // `shade` and `colour` change the quads, so they work on this copy; the layers keep their
        // places and colours for the next frame.
        painted = layer;
        paint(painted);
        painted.draw(*renderer, options, place);
    };

    if (state.shadow) {
        const auto paint = [&](GlyphLayer& layer) { state.shade(layer, getDisplayedOpacity()); };
        const bool blurred = !state.blurred.quads.empty();
        // Without blur the shadow is the sharp layers drawn once more, shifted: the outline first,
        // then the letters. A glow casts none of its own.
        if (!blurred && state.effect == LabelEffect::Outline) drawLayer(state.behind, paint);
        drawLayer(blurred ? state.blurred : state.letters, paint);
    }
    const Color4F bottom = state.factor(state.effectColor), text = state.factor(state.textColor);
    const Color4F top = state.effectTop ? state.factor(*state.effectTop) : bottom;
    // An empty layer draws nothing, so this needs no check for an effect.
    drawLayer(state.behind, [&](GlyphLayer& layer) { state.colour(layer, top, bottom); });
    drawLayer(state.letters, [&](GlyphLayer& layer) { state.colour(layer, text, text); });
}

}  // namespace engine
