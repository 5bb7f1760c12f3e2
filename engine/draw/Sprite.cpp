/*
 * Turns a part of a texture into quads for the renderer. The ways to create or change a sprite
 * lead to `showTexture`, which picks the blending, and `showPart`, which sets the rectangle, the
 * trimming and the size. Changes that affect vertices only mark the quads as dirty; `getQuads`
 * rebuilds them when `draw` or another caller next asks. Rectangles are in points and counted from
 * the picture's upper left corner, while the node's own points start at the lower left, so heights
 * are turned over on the way.
 */
#include "engine/draw/Sprite.h"

#include "engine/draw/Program.h"
#include "engine/draw/TextureCache.h"
#include "engine/scene/Director.h"

namespace engine {
namespace {

// Frames measure in pixels, sprites in points: at a scale factor of 2, a frame 64 pixels wide
// becomes 32 points.
Rect toPoints(const Rect& pixels) {
    const float scale = Director::getInstance()->getContentScaleFactor();
    return {pixels.origin / scale, pixels.size * (1 / scale)};
}

Rect wholeOf(const Texture2D* texture) { return texture ? Rect(Vec2(), texture->getContentSize()) : Rect(); }

}  // namespace

Sprite::Sprite() { setAnchorPoint({0.5f, 0.5f}); }

Sprite* Sprite::create() { return make<Sprite>(); }

// The result of the init is dropped here and in the other factories: without a texture the caller
// gets an empty sprite, not null.
Sprite* Sprite::create(const std::string& file) {
    auto* sprite = create();
    sprite->initWithFile(file);
    return sprite;
}

Sprite* Sprite::create(const std::string& file, const Rect& rect) {
    return createWithTexture(TextureCache::getInstance()->addImage(file), rect);
}

Sprite* Sprite::createWithTexture(Texture2D* texture) { return createWithTexture(texture, wholeOf(texture)); }

Sprite* Sprite::createWithTexture(Texture2D* texture, const Rect& rect) {
    auto* sprite = create();
    sprite->initWithTexture(texture, rect);
    return sprite;
}

Sprite* Sprite::createWithSpriteFrame(SpriteFrame* frame) {
    auto* sprite = create();
    sprite->initWithSpriteFrame(frame);
    return sprite;
}

Sprite* Sprite::createWithSpriteFrameName(const std::string& name) {
    return createWithSpriteFrame(SpriteFrameCache::getInstance()->getSpriteFrameByName(name));
}

bool Sprite::initWithFile(const std::string& file) {
    return initWithTexture(TextureCache::getInstance()->addImage(file));
}

bool Sprite::initWithSpriteFrameName(const std::string& name) {
    return initWithSpriteFrame(SpriteFrameCache::getInstance()->getSpriteFrameByName(name));
}

bool Sprite::initWithSpriteFrame(SpriteFrame* frame) {
    // This first shows the trimmed rectangle alone; `setSpriteFrame` then adds the frame's offset
    // and untrimmed size.
    if (!frame || !initWithTexture(frame->getTexture(), toPoints(frame->getRect()), frame->isRotated()))
        return false;
    setSpriteFrame(frame);
    return true;
}

bool Sprite::initWithTexture(Texture2D* texture) { return initWithTexture(texture, wholeOf(texture)); }

bool Sprite::initWithTexture(Texture2D* texture, const Rect& rect, bool rotated) {
    if (!texture) return false;
    showTexture(texture);
    showPart(rect, rotated, Vec2(), rect.size);
    return true;
}

// --- which picture

void Sprite::showTexture(Texture2D* texture) {
    m_texture = texture;
    m_quadsDirty = true;
    // A blend function set by hand survives a change of texture. Otherwise blending and
    // `m_modifiesRGB` are chosen together, because `quadColor` must multiply by alpha exactly when
    // the blending expects it.
    if (m_ownBlend) return;
    m_modifiesRGB = !texture || texture->hasAlpha();
    m_blend = m_modifiesRGB ? BlendFunc::ALPHA_PREMULTIPLIED : BlendFunc::ALPHA_NON_PREMULTIPLIED;
}

void Sprite::showPart(const Rect& rect, bool rotated, const Vec2& offset, const Size& original) {
    // Must be worked out before `m_original` changes. A sprite with a center rect, stretched from
    // 30x30 to 100x30, stays 100x30 when its picture changes; one still at its original size takes
    // the new size.
    const bool keepsSize = m_hasCenter && !m_original.isEmpty() && getContentSize() != m_original;
    // The remembered frame describes the old part. `setSpriteFrame` therefore stores its frame
    // only after this call.
    m_frame = nullptr;
    m_rect = rect;
    m_rotated = rotated;
    m_offset = offset;
    m_original = original;
    m_quadsDirty = true;
    if (!keepsSize) setContentSize(original);
}

void Sprite::setTextureRect(const Rect& rect) { showPart(rect, false, Vec2(), rect.size); }

void Sprite::setTexture(const std::string& file) {
    Texture2D* texture = TextureCache::getInstance()->addImage(file);
    if (!texture) return;
    setTexture(texture);
    // Needed because `setTexture` keeps the old rectangle when one texture replaces another.
    setTextureRect(wholeOf(texture));
}

void Sprite::setTexture(Texture2D* texture) {
    // Has to be read before `showTexture` overwrites the texture. Null as the new texture leaves
    // an empty rectangle, so no quads are built.
    const bool wasEmpty = !m_texture;
    showTexture(texture);
    m_frame = nullptr;
    if (wasEmpty || !texture) setTextureRect(wholeOf(texture));
}

void Sprite::setSpriteFrame(SpriteFrame* frame) {
    if (!frame) return;
    // `showPart` lets go of `m_frame`, which may hold the last reference to this very frame.
    const RefPtr<SpriteFrame> alive = frame;
    if (frame->getTexture() != m_texture) showTexture(frame->getTexture());
    const float scale = Director::getInstance()->getContentScaleFactor();
    showPart(toPoints(frame->getRect()), frame->isRotated(), frame->getOffset() / scale,
             frame->getOriginalSize() * (1 / scale));
    m_frame = frame;
}

void Sprite::setSpriteFrame(const std::string& name) {
    setSpriteFrame(SpriteFrameCache::getInstance()->getSpriteFrameByName(name));
}

SpriteFrame* Sprite::getSpriteFrame() const {
    // After a plain texture or rectangle was set there is no frame, so one is made from the
    // current part, converted back to pixels, and kept until the picture changes. Without a
    // texture the result is null.
    if (m_frame || !m_texture) return m_frame;
    const float scale = Director::getInstance()->getContentScaleFactor();
    m_frame = make<SpriteFrame>(m_texture, Rect{m_rect.origin * scale, m_rect.size * scale}, m_rotated,
                                m_offset * scale, m_original * scale);
    return m_frame;
}

// --- how it looks

void Sprite::setStretchEnabled(bool enabled) {
    m_stretches = enabled;
    m_quadsDirty = true;
}

void Sprite::setFlippedX(bool flipped) {
    m_flippedX = flipped;
    m_quadsDirty = true;
}

void Sprite::setFlippedY(bool flipped) {
    m_flippedY = flipped;
    m_quadsDirty = true;
}

void Sprite::setCenterRect(const Rect& capInsets) {
    m_hasCenter = true;
    m_center = capInsets;
    m_quadsDirty = true;
}

void Sprite::removeCenterRect() {
    m_hasCenter = false;
    m_quadsDirty = true;
}

ProgramState* Sprite::getLook() const {
    // A program state set on the node wins over gray.
    return !getProgramState() && m_gray ? ProgramState::builtIn(BuiltInProgram::Gray) : getProgramState();
}

void Sprite::setBlendFunc(const BlendFunc& blend) {
    m_blend = blend;
    // From here on `showTexture` leaves the blending alone, and `m_modifiesRGB` with it.
    m_ownBlend = true;
}

void Sprite::setOpacityModifyRGB(bool modify) {
    // The next `showTexture` chooses this anew unless `setBlendFunc` was called.
    m_modifiesRGB = modify;
    m_quadsDirty = true;
}

void Sprite::setContentSize(const Size& size) {
    Node::setContentSize(size);
    m_quadsDirty = true;
}

// --- what it draws

Color4F Sprite::quadColor() const {
    // Pure red at half opacity gives (0.5, 0, 0, 0.5) when multiplied and (1, 0, 0, 0.5) when not.
    Color4F color(Color4B(getDisplayedColor(), getDisplayedOpacity()));
    const float share = m_modifiesRGB ? color.a : 1;
    return {color.r * share, color.g * share, color.b * share, color.a};
}

// Finds, along one axis, where the picture is cut and where each cut lies in the node. `from` and
// `to` bound the part left after trimming. Length 30 with a center from 10 to 20, stretched to
// 100, puts the cuts 0, 10, 20, 30 at 0, 10, 90, 100: the edges keep their size and the center
// takes the rest.
Sprite::Cuts Sprite::cutsAlong(float length, float stretched, float from, float to, float centerFrom,
                               float centerTo) const {
    if (!m_hasCenter) return {{from, to}, {from * stretched / length, to * stretched / length}, 2};
    const float edges = centerFrom + length - centerTo;
    // When even the edges don't fit, they shrink together and the center vanishes: at 10 instead
    // of 100 the factor is 10 / 20 = 0.5, and the cuts lie at 0, 5, 5, 10.
    const float shrink = edges > stretched ? stretched / edges : 1;
    const auto place = [&](float at) {
        if (at <= centerFrom) return at * shrink;
        if (at >= centerTo) return stretched - (length - at) * shrink;
        // Reached only strictly between the center's ends, so the divisor isn't zero. It serves
        // pictures trimmed into their center: a part that begins at 12 is placed at 10 + 2 / 10 *
        // 80 = 26.
        return centerFrom * shrink +
               (at - centerFrom) / (centerTo - centerFrom) * (stretched - edges * shrink);
    };
    Cuts cuts;
    for (const float at : {from, centerFrom, centerTo, to}) {
        // Drops cuts in the trimmed margin and repeated ones, such as a center that begins at 0
        // together with the part, which would give quads of no width.
        if (at < from || at > to || (cuts.count > 0 && at <= cuts.picture[cuts.count - 1])) continue;
        cuts.picture[cuts.count] = at;
        cuts.node[cuts.count++] = place(at);
    }
    return cuts;
}

// `inPicture` is counted from the untrimmed picture's upper left corner, `inNode` from the lower left one.
Vertex Sprite::vertexAt(const Vec2& inPicture, const Vec2& inNode, const Color4F& color) const {
    const Size size = getContentSize();
    // Flipping mirrors only the place; the texture coordinates stay with their corner.
    const Vec2 place{m_flippedX ? size.width - inNode.x : inNode.x,
                     m_flippedY ? size.height - inNode.y : inNode.y};
    // A rectangle set without a texture still gives quads, in plain colour.
    if (!m_texture) return {{place.x, place.y, 0}, color, {}};
    // Offsets go from center to center with y upwards, hence the minus. An original of 100 with a
    // part of 60 and an offset of 5 begins at 20 + 5 = 25 across, but at 20 - 5 = 15 down.
    const Vec2 trimmed{(m_original.width - m_rect.size.width) / 2 + m_offset.x,
                       (m_original.height - m_rect.size.height) / 2 - m_offset.y};
    const Vec2 part = inPicture - trimmed;
    // A rotated part lies in the texture turned clockwise, while `m_rect` keeps its upright size.
    // With 60x40, the upper left corner (0, 0) is found at (40, 0) and the lower right (60, 40) at
    // (0, 60).
    const Vec2 inTexture = m_rotated ? Vec2{m_rect.size.height - part.y, part.x} : part;
    const Size texture = m_texture->getContentSize();
    return {
        {place.x, place.y, 0},
        color,
        {(m_rect.origin.x + inTexture.x) / texture.width, (m_rect.origin.y + inTexture.y) / texture.height}};
}

void Sprite::buildQuads() const {
    m_quads.clear();
    m_quadsDirty = false;
    // `cutsAlong` divides by the original's length, so an empty one must not get that far.
    if (m_original.isEmpty() || m_rect.size.isEmpty()) return;
    const Size size = m_stretches ? getContentSize() : m_original;
    const Size third = m_original * (1 / 3.0f);
    // An empty center rect stands for the middle third; it matters only while `m_hasCenter` is
    // set.
    const Rect wanted = m_center.size.isEmpty() ? Rect(Vec2{third.width, third.height}, third) : m_center;
    const auto clampedX = [&](float x) { return std::clamp(x, 0.0f, m_original.width); };
    const auto clampedY = [&](float y) { return std::clamp(y, 0.0f, m_original.height); };
    const float left = (m_original.width - m_rect.size.width) / 2 + m_offset.x;
    const float top = (m_original.height - m_rect.size.height) / 2 - m_offset.y;
    const Cuts columns = cutsAlong(m_original.width, size.width, left, left + m_rect.size.width,
                                   clampedX(wanted.getMinX()), clampedX(wanted.getMaxX()));
    const Cuts rows = cutsAlong(m_original.height, size.height, top, top + m_rect.size.height,
                                clampedY(wanted.getMinY()), clampedY(wanted.getMaxY()));
    const Color4F color = quadColor();
    const auto corner = [&](size_t column, size_t row) {
        return vertexAt({columns.picture[column], rows.picture[row]},
                        {columns.node[column], size.height - rows.node[row]}, color);
    };
    // Four cuts each way give nine quads, two each way give one. Rows run downwards, so `row + 1`
    // is the lower edge, and the corners go lower left, lower right, upper left, upper right.
    for (size_t row = 0; row + 1 < rows.count; ++row) {
        for (size_t column = 0; column + 1 < columns.count; ++column) {
            m_quads.push_back({{corner(column, row + 1), corner(column + 1, row + 1), corner(column, row),
                                corner(column + 1, row)}});
        }
    }
}

const std::vector<Quad>& Sprite::getQuads() const {
    if (m_quadsDirty) buildQuads();
    return m_quads;
}

void Sprite::draw(Renderer* renderer, const Mat4& transform, uint32_t) {
    // Blending and program state are read at each draw and aren't part of the quads, so changing
    // them needs no rebuild.
    renderer->drawQuads(
        {.order = getGlobalZOrder(), .blend = m_blend, .texture = m_texture, .state = getLook()}, transform,
        getQuads());
}

Scale9Sprite* Scale9Sprite::create(const std::string& file, const Rect& capInsets) {
    auto* sprite = make<Scale9Sprite>();
    // An empty name gives a sprite without a picture, which can be given one later.
    if (!file.empty()) sprite->initWithFile(file);
    sprite->setCapInsets(capInsets);
    return sprite;
}

Scale9Sprite* Scale9Sprite::createWithSpriteFrame(SpriteFrame* frame, const Rect& capInsets) {
    auto* sprite = make<Scale9Sprite>();
    sprite->initWithSpriteFrame(frame);
    sprite->setCapInsets(capInsets);
    return sprite;
}

Scale9Sprite* Scale9Sprite::createWithSpriteFrameName(const std::string& name, const Rect& capInsets) {
    return createWithSpriteFrame(SpriteFrameCache::getInstance()->getSpriteFrameByName(name), capInsets);
}

SpriteBatchNode* SpriteBatchNode::create(const std::string& file) {
    return createWithTexture(TextureCache::getInstance()->addImage(file));
}

}  // namespace engine
