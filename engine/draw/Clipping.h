// Shows things only within a shape.
#pragma once

#include <functional>

#include "engine/draw/Renderer.h"
#include "engine/scene/Node.h"

namespace engine {

// Draws `content` only where `stencil` draws. Clipping nodes, layouts and scroll views all use it; nested
// calls narrow what the outer ones let through. `alphaThreshold`: see ClippingNode.
void drawClipped(Renderer* renderer, float order, const std::function<void()>& stencil, bool inverted,
                 float alphaThreshold, const std::function<void()>& content);
// `region` in the points that `transform` leads from.
void drawClippedToRect(Renderer* renderer, float order, const Mat4& transform, const Rect& region,
                       const std::function<void()>& content);

// Shows its children only where the stencil node draws (or, inverted, where it doesn't).
class ClippingNode : public Node {
public:
    explicit ClippingNode(Node* stencil = nullptr) { setStencil(stencil); }
    ~ClippingNode() override;
    static ClippingNode* create(Node* stencil = nullptr) { return make<ClippingNode>(stencil); }
    // Placed in this node's points, but not one of its children. Without one nothing is clipped.
    void setStencil(Node* stencil);
    Node* getStencil() const { return m_stencil; }
    // From 0 to 1: parts of the stencil that aren't above it don't count. 1 takes the shape as a whole.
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
    float m_alphaThreshold = 1;
    bool m_inverted = false;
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

}  // namespace engine
