// A picture in the tree.
#pragma once

#include <array>

#include "engine/draw/Animation.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/SpriteFrame.h"
#include "engine/scene/Node.h"

namespace engine {

// Has the size of its picture until it's stretched; another picture brings its own size. Without a picture it
// is an empty node of size (0, 0), or, once it has a texture rectangle, a plain one in its colour.
class Sprite : public Node, public BlendProtocol {
public:
    Sprite();
    // Factories log a missing picture once and give an empty sprite.
    static Sprite* create();
    static Sprite* create(const std::string& file);
    static Sprite* create(const std::string& file, const Rect& rect);
    static Sprite* createWithTexture(Texture2D* texture);
    static Sprite* createWithTexture(Texture2D* texture, const Rect& rect);
    static Sprite* createWithSpriteFrame(SpriteFrame* frame);
    static Sprite* createWithSpriteFrameName(const std::string& name);

    // False if there is no such picture. All of them end in the last one.
    virtual bool initWithFile(const std::string& file);
    virtual bool initWithSpriteFrameName(const std::string& name);
    virtual bool initWithSpriteFrame(SpriteFrame* frame);
    bool initWithTexture(Texture2D* texture);
    virtual bool initWithTexture(Texture2D* texture, const Rect& rect, bool rotated = false);

    // Points from the picture's upper left corner. The size follows.
    void setTextureRect(const Rect& rect);
    const Rect& getTextureRect() const { return m_rect; }
    // A missing file or frame leaves the picture as it is.
    virtual void setTexture(const std::string& file);
    // The same part of another texture; all of it if the sprite was empty.
    virtual void setTexture(Texture2D* texture);
    Texture2D* getTexture() const { return m_texture; }
    virtual void setSpriteFrame(SpriteFrame* frame);
    virtual void setSpriteFrame(const std::string& name);
    // Also for a picture that isn't from a sheet; null for an empty sprite.
    SpriteFrame* getSpriteFrame() const;

    // Content sizes other than the picture's own then stretch it.
    void setStretchEnabled(bool enabled);
    bool isStretchEnabled() const { return m_stretches; }
    void setFlippedX(bool flipped);
    void setFlippedY(bool flipped);
    bool isFlippedX() const { return m_flippedX; }
    bool isFlippedY() const { return m_flippedY; }
    // The part in the middle that stretches, in points from the upper left corner; the edges keep their size.
    // Clamped to the picture. An empty one is the middle third.
    void setCenterRect(const Rect& capInsets);
    // It stretches as a whole again.
    const Rect& getCenterRect() const { return m_center; }
    void removeCenterRect();
    void setGray(bool gray) { m_gray = gray; }
    bool isGray() const { return m_gray; }
    // What it's drawn with; null for the usual program.
    ProgramState* getLook() const;
    // Until one is set, it's the one that fits the texture.
    void setBlendFunc(const BlendFunc& blend) override;
    const BlendFunc& getBlendFunc() const override { return m_blend; }
    void setOpacityModifyRGB(bool modify) override;
    bool isOpacityModifyRGB() const override { return m_modifiesRGB; }

    void setContentSize(const Size& size) override;
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

    // What it draws, in its own points: one quad, or up to nine with a centre rectangle. Empty for an empty
    // sprite.
    const std::vector<Quad>& getQuads() const;

protected:
    void updateColor() override { m_quadsDirty = true; }

private:
    // Where the edges of the picture's parts lie along one axis: in the picture and in the node.
    struct Cuts {
        std::array<float, 4> picture, node;
        size_t count = 0;
    };
    void showTexture(Texture2D* texture);
    void showPart(const Rect& rect, bool rotated, const Vec2& offset, const Size& original);
    Cuts cutsAlong(float length, float stretched, float from, float to, float centerFrom,
                   float centerTo) const;
    Vertex vertexAt(const Vec2& inPicture, const Vec2& inNode, const Color4F& color) const;
    Color4F quadColor() const;
    void buildQuads() const;

    RefPtr<Texture2D> m_texture;
    mutable RefPtr<SpriteFrame> m_frame;
    Rect m_rect;
    Vec2 m_offset;    // of a trimmed frame
    Size m_original;  // its size before trimming
    bool m_rotated = false, m_flippedX = false, m_flippedY = false;
    bool m_stretches = true, m_gray = false, m_modifiesRGB = true, m_ownBlend = false;
    bool m_hasCenter = false;
    Rect m_center;
    BlendFunc m_blend = BlendFunc::ALPHA_PREMULTIPLIED;
    mutable std::vector<Quad> m_quads;
    mutable bool m_quadsDirty = true;
};

// A nine-slice from the start: the factories take the cap insets.
class Scale9Sprite : public Sprite {
public:
    static Scale9Sprite* create() { return create({}, Rect()); }
    static Scale9Sprite* create(const std::string& file, const Rect& capInsets = {});
    static Scale9Sprite* createWithSpriteFrameName(const std::string& name, const Rect& capInsets = {});
    static Scale9Sprite* createWithSpriteFrame(SpriteFrame* frame, const Rect& capInsets = {});
    void setCapInsets(const Rect& capInsets) { setCenterRect(capInsets); }
    void setPreferredSize(const Size& size) { setContentSize(size); }
};

// Holds sprites of one texture. The renderer batches anyway; it exists for code that asks for its texture.
class SpriteBatchNode : public Node {
public:
    explicit SpriteBatchNode(Texture2D* texture = nullptr) : m_texture(texture) {}
    static SpriteBatchNode* create(const std::string& file);
    static SpriteBatchNode* createWithTexture(Texture2D* texture) { return make<SpriteBatchNode>(texture); }
    Texture2D* getTexture() const { return m_texture; }

private:
    RefPtr<Texture2D> m_texture;
};

}  // namespace engine
