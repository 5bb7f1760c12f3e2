// Nodes that draw or clip: lines and polygons, stencils, progress, particles, streaks, render textures.
#pragma once

#include <functional>

#include "engine/actions/Action.h"
#include "engine/draw/Sprite.h"

namespace engine {

// Lines, circles and polygons in its own points. They stay until `clear`.
class DrawNode : public Node {
public:
    static DrawNode* create() { return make<DrawNode>(); }
    void drawDot(const Vec2& center, float radius, const Color4F& color);
    void drawSegment(const Vec2& from, const Vec2& to, float radius, const Color4F& color);
    void drawLine(const Vec2& from, const Vec2& to, const Color4F& color) { drawSegment(from, to, 0.5f, color); }
    void drawRect(const Vec2& corner, const Vec2& opposite, const Color4F& color);
    void drawSolidRect(const Vec2& corner, const Vec2& opposite, const Color4F& color);
    void drawCircle(const Vec2& center, float radius, int segments, const Color4F& color);
    void drawSolidCircle(const Vec2& center, float radius, int segments, const Color4F& color);
    void drawTriangle(const Vec2& a, const Vec2& b, const Vec2& c, const Color4F& color);
    // Convex; with a border of the given width around it.
    void drawPolygon(std::span<const Vec2> points, const Color4F& fill, float borderWidth = 0,
                     const Color4F& border = {});
    void clear();
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

private:
    std::vector<Vertex>   m_vertices;
    std::vector<uint16_t> m_indices;
};

// Shows its children only where the stencil node draws (or, inverted, where it doesn't).
class ClippingNode : public Node {
public:
    explicit ClippingNode(Node* stencil = nullptr) { setStencil(stencil); }
    ~ClippingNode() override;
    static ClippingNode* create(Node* stencil = nullptr) { return make<ClippingNode>(stencil); }
    void setStencil(Node* stencil);
    Node* getStencil() const { return m_stencil; }
    // From 0 to 1: fainter parts of the stencil don't count. 1 takes the shape as a whole.
    void setAlphaThreshold(float threshold) { m_alphaThreshold = threshold; }
    float getAlphaThreshold() const { return m_alphaThreshold; }
    void setInverted(bool inverted) { m_inverted = inverted; }
    bool isInverted() const { return m_inverted; }
    void onEnter() override;
    void onExit() override;
    void cleanup() override;
    void visit(Renderer* renderer, const Mat4& parentTransform, uint32_t parentFlags) override;

private:
    RefPtr<Node> m_stencil;
    float        m_alphaThreshold = 1;
    bool         m_inverted = false;
};

// Shows its children only within a rectangle of its own points, also when turned, scaled or nested.
class ClippingRectangleNode : public Node {
public:
    static ClippingRectangleNode* create(const Rect& region = {});
    void setClippingRegion(const Rect& region) { m_region = region; }
    const Rect& getClippingRegion() const { return m_region; }
    void setClippingEnabled(bool enabled) { m_clips = enabled; }
    bool isClippingEnabled() const { return m_clips; }
    void visit(Renderer* renderer, const Mat4& parentTransform, uint32_t parentFlags) override;

private:
    Rect m_region;
    bool m_clips = true;
};

// Draws `content` only where `stencil` draws. Clipping nodes, layouts and scroll views all use it; nested calls
// narrow what the outer ones let through.
void drawClipped(Renderer* renderer, float order, const std::function<void()>& stencil, bool inverted,
                 float alphaThreshold, const std::function<void()>& content);
void drawClippedToRect(Renderer* renderer, float order, const Mat4& transform, const Rect& region,
                       const std::function<void()>& content);

// A picture of which only a part is seen.
class ProgressTimer : public Node {
public:
    enum class Type { Radial, Bar };
    explicit ProgressTimer(Sprite* sprite);
    static ProgressTimer* create(Sprite* sprite) { return make<ProgressTimer>(sprite); }
    void setType(Type type) { m_type = type; }
    Type getType() const { return m_type; }
    // From 0 to 100.
    void setPercentage(float percentage);
    float getPercentage() const { return m_percentage; }
    // Radial: the other way round.
    void setReverseDirection(bool reverse) { m_reverse = reverse; }
    // Parts of the size, from the lower left corner. Bar: where it grows from.
    void setMidpoint(const Vec2& midpoint) { m_midpoint = midpoint; }
    // Bar: how much the width and the height follow the percentage.
    void setBarChangeRate(const Vec2& rate) { m_barChangeRate = rate; }
    void setSprite(Sprite* sprite);
    Sprite* getSprite() const { return m_sprite; }
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

protected:
    void updateColor() override;

private:
    RefPtr<Sprite> m_sprite;
    Type           m_type = Type::Radial;
    float          m_percentage = 0;
    bool           m_reverse = false;
    Vec2           m_midpoint{0.5f, 0.5f}, m_barChangeRate{1, 1};
};

class ProgressFromTo : public ActionInterval {
public:
    ProgressFromTo(float duration, float from, float to) : ActionInterval(duration), m_from(from), m_to(to) {}
    static ProgressFromTo* create(float duration, float from, float to) { return make<ProgressFromTo>(duration, from, to); }
    void update(float part) override;
    ProgressFromTo* clone() const override { return create(getDuration(), m_from, m_to); }
    ProgressFromTo* reverse() const override { return create(getDuration(), m_to, m_from); }

protected:
    float m_from, m_to;
};

class ProgressTo : public ProgressFromTo {
public:
    ProgressTo(float duration, float to) : ProgressFromTo(duration, 0, to) {}
    static ProgressTo* create(float duration, float to) { return make<ProgressTo>(duration, to); }
    void startWithTarget(Node* target) override;
    ProgressTo* clone() const override { return create(getDuration(), m_to); }
};

// From a property list. Ends by itself when its duration is over and the last particle is gone.
class ParticleSystem : public Node {
public:
    enum class PositionType { Free, Relative, Grouped };
    ParticleSystem();
    ~ParticleSystem() override;
    // A missing or damaged file is logged once and gives a system without particles.
    static ParticleSystem* create(const std::string& plist);
    // Also while particles live: they go.
    bool initWithFile(const std::string& plist);
    void setAutoRemoveOnFinish(bool remove) { m_removesItself = remove; }
    void setPositionType(PositionType type) { m_positionType = type; }
    void setDuration(float seconds);
    void setEmissionRate(float perSecond);
    void setTotalParticles(int most);
    void setTexture(Texture2D* texture);
    void setBlendFunc(const BlendFunc& blend);
    size_t getParticleCount() const;
    bool isActive() const;
    void stopSystem();
    void resetSystem();
    void onEnter() override;
    void update(float seconds) override;
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

private:
    struct Emitter;
    std::unique_ptr<Emitter> m_emitter;
    PositionType             m_positionType = PositionType::Free;
    bool                     m_removesItself = false;
};
using ParticleSystemQuad = ParticleSystem;

// A band that follows the node and fades.
class MotionStreak : public Node {
public:
    MotionStreak(float fadeSeconds, float minimumStep, float width, const Color3B& color, Texture2D* texture);
    static MotionStreak* create(float fadeSeconds, float minimumStep, float width, const Color3B& color,
                                const std::string& file);
    void reset() { m_points.clear(); }
    void onEnter() override;
    void update(float seconds) override;
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

private:
    struct Point {
        Vec2  place;
        float age;
    };
    float              m_fadeSeconds, m_minimumStep, m_width;
    RefPtr<Texture2D>  m_texture;
    std::vector<Point> m_points;
};

// A picture that nodes are drawn into. Without a graphics context it stays empty.
class RenderTexture : public Node {
public:
    RenderTexture(int width, int height);
    static RenderTexture* create(int width, int height) { return make<RenderTexture>(width, height); }
    // Nodes visited between the two are drawn into it when the frame is drawn; at once outside of a frame.
    void begin();
    void beginWithClear(const Color4F& color);
    void end();
    void clear(const Color4F& color);
    Sprite* getSprite() const { return m_sprite; }
    // The callback always comes, on the main thread.
    void saveToFile(const std::string& path, std::function<void(RenderTexture*, bool saved, const std::string& path)> done);
    std::optional<Image> newImage();

private:
    int            m_width, m_height;
    RefPtr<Sprite> m_sprite;
};

}  // namespace engine
