/*
 * Records clipping as commands in the draw pass, around the commands of what is clipped. When they
 * run, they push entries on `state.target.clips` and pop them again, so a nested clip builds on
 * the entry below it. An upright rectangle becomes a scissor; other shapes are drawn as a stencil,
 * with a level that rises by one for each nested clip. The nodes at the end only choose the shape
 * and hand on their usual visit as the content.
 */
#include "engine/draw/Clipping.h"

#include "engine/draw/RendererState.h"

namespace engine {
namespace {

// The pixels of a rectangle that stays upright on the target; nothing for a turned one.
std::optional<PixelRect> uprightPixels(const Mat4& toTarget, const PixelRect& viewport, const Rect& region) {
    constexpr float kTolerance = 0.05f;
    // From the range -1 to 1 to pixels of the viewport: with x = 0 and a width of 800, a place of
    // 0 gives 400 and a place of 1 gives 800.
    const auto pixel = [&](float x, float y) {
        const Vec3 place = toTarget.transformPoint(Vec3{x, y, 0});
        return Vec2{static_cast<float>(viewport.x) + (place.x + 1) / 2 * static_cast<float>(viewport.width),
                    static_cast<float>(viewport.y) + (place.y + 1) / 2 * static_cast<float>(viewport.height)};
    };
    const Vec2 lowerLeft = pixel(region.getMinX(), region.getMinY()),
               lowerRight = pixel(region.getMaxX(), region.getMinY());
    const Vec2 upperLeft = pixel(region.getMinX(), region.getMaxY()),
               upperRight = pixel(region.getMaxX(), region.getMaxY());
    const auto differ = [](float a, float b) { return std::abs(a - b) > kTolerance; };
    // The sides must be vertical, the lower and upper edges level. A quarter turn fails this too.
    // A half turn or a mirrored rectangle passes, and the min and max below put its edges in
    // order.
    if (differ(lowerLeft.x, upperLeft.x) || differ(lowerRight.x, upperRight.x) ||
        differ(lowerLeft.y, lowerRight.y) || differ(upperLeft.y, upperRight.y)) {
        return std::nullopt;
    }
    // Rounds each edge rather than the width, so that neighbours sharing an edge also share it in
    // pixels: 10.4 to 20.6 becomes 10 to 21, a width of 11. The clamp keeps the edges and their
    // differences within an int.
    const auto edge = [](float at) { return static_cast<int>(std::lround(std::clamp(at, -1e6f, 1e6f))); };
    const int left = edge(std::min(lowerLeft.x, lowerRight.x)),
              right = edge(std::max(lowerLeft.x, lowerRight.x));
    const int bottom = edge(std::min(lowerLeft.y, upperLeft.y)),
              top = edge(std::max(lowerLeft.y, upperLeft.y));
    return PixelRect{left, bottom, right - left, top - bottom};
}

// Collects the content of a clipping, then `end`, and closes the group. Without content nothing of the group
// remains.
void addContent(Renderer& renderer, DrawPass& pass, const std::function<void()>& content,
                std::function<void()> end) {
    const size_t before = pass.current().size();
    renderer.beginGroup(0);
    content();
    renderer.endGroup();
    // The same size means that the content added nothing. Then the commands that set up the clip
    // are dropped too and `end` isn't added, so pushes and pops stay paired.
    if (pass.current().size() == before) {
        pass.current().clear();
    } else {
        pass.addFunction(DrawCommand::Kind::Context, 0, std::move(end));
    }
    renderer.endGroup();
}

}  // namespace

void drawClipped(Renderer* renderer, float order, const std::function<void()>& stencil, bool inverted,
                 float alphaThreshold, const std::function<void()>& content) {
    if (!renderer) return;
    Renderer::State& state = *renderer->m_state;
    // A stencil is one shape: what it clips itself isn't cut once more.
    if (state.target.inStencil || state.openPasses == 0) return content();
    DrawPass& pass = state.pass();
    const auto change = [&](std::function<void()> function) {
        pass.addFunction(DrawCommand::Kind::Context, 0, std::move(function));
    };

    // With an outer level of 0, the shape adds at level 0 and the content is drawn at level 1.
    // Inverted, everything is first raised from 0 to 1, then the shape subtracts at level 1, which
    // leaves level 1 only outside it.
    renderer->beginGroup(order);
    change([&state, inverted, alphaThreshold] {
        // Read when the command runs, not when it is recorded: only then is the last entry the
        // clip around this one.
        Clip clip = state.target.clips.back();
        if (inverted) state.coverWithStencil(Clip::Stencil::Add, clip.level);
        clip.stencil = inverted ? Clip::Stencil::Subtract : Clip::Stencil::Add;
        clip.level += inverted ? 1 : 0;
        clip.alphaThreshold = alphaThreshold;
        state.target.clips.push_back(clip);
        state.applyClip();
    });
    // Set while the stencil's commands are collected, not while they run. The check at the top
    // sees it when something inside the stencil asks to be clipped.
    state.target.inStencil = true;
    renderer->beginGroup(0);
    stencil();
    renderer->endGroup();
    state.target.inStencil = false;
    // Swaps the entry of the shape for one of the content: a copy of the outer clip, one level
    // higher, which keeps the outer scissor.
    change([&state] {
        state.target.clips.pop_back();
        Clip clip = state.target.clips.back();
        ++clip.level;
        state.target.clips.push_back(clip);
        state.applyClip();
    });
    // Takes back the level that this clip added, so that the next clip at the same depth starts
    // from the outer level again.
    addContent(*renderer, pass, content, [&state] {
        state.target.clips.pop_back();
        state.coverWithStencil(Clip::Stencil::Subtract, state.target.clips.back().level + 1);
    });
}

void drawClippedToRect(Renderer* renderer, float order, const Mat4& transform, const Rect& region,
                       const std::function<void()>& content) {
    if (!renderer || region.size.isEmpty()) return;
    Renderer::State& state = *renderer->m_state;
    if (state.openPasses == 0) return content();
    DrawPass& pass = state.pass();
    const auto pixels = uprightPixels(pass.projection * transform, state.target.viewport, region);
    if (!pixels) {
        const auto stencil = [&] {
            const Rect& r = region;
            const Quad quad{{{{r.getMinX(), r.getMinY(), 0}, {}, {}},
                             {{r.getMaxX(), r.getMinY(), 0}, {}, {}},
                             {{r.getMinX(), r.getMaxY(), 0}, {}, {}},
                             {{r.getMaxX(), r.getMaxY(), 0}, {}, {}}}};
            renderer->drawQuads({}, transform, {&quad, 1});
        };
        // Threshold 1 makes the whole quad count as the shape.
        return drawClipped(renderer, order, stencil, false, 1, content);
    }
    const PixelRect seen = pixels->intersection(state.target.viewport);
    // Nothing of the region is on the target, so the content isn't even visited.
    if (seen.width == 0 || seen.height == 0) return;
    renderer->beginGroup(order);
    // The command holds its own copy of `pixels`, as this call is over when it runs.
    pass.addFunction(DrawCommand::Kind::Context, 0, [&state, pixels] {
        Clip clip = state.target.clips.back();
        // Only narrows: an outer scissor from 0 to 100 and a region from 50 to 200 leave 50 to
        // 100.
        clip.scissor = clip.scissor ? clip.scissor->intersection(*pixels) : *pixels;
        state.target.clips.push_back(clip);
        state.applyClip();
    });
    addContent(*renderer, pass, content, [&state] {
        state.target.clips.pop_back();
        state.applyClip();
    });
}

// --- nodes

ClippingNode::~ClippingNode() = default;

void ClippingNode::setStencil(Node* stencil) {
    if (m_stencil == stencil) return;
    // Keeps the old stencil alive until its `onExit` below, since the member has let go of it.
    const RefPtr<Node> old = std::exchange(m_stencil, stencil);
    // A node that isn't running yet passes the event on in its own `onEnter`.
    if (!isRunning()) return;
    if (old) old->onExit();
    if (m_stencil) m_stencil->onEnter();
}

void ClippingNode::onEnter() {
    Node::onEnter();
    // The stencil isn't among the children, so enter, exit and cleanup are each handed to it here.
    if (m_stencil) m_stencil->onEnter();
}

void ClippingNode::onExit() {
    if (m_stencil && m_stencil->isRunning()) m_stencil->onExit();
    Node::onExit();
}

void ClippingNode::cleanup() {
    if (m_stencil) m_stencil->cleanup();
    Node::cleanup();
}

void ClippingNode::visit(Renderer* renderer, const Mat4& parentTransform, uint32_t parentFlags) {
    if (!isVisible()) return;
    const auto content = [&] { Node::visit(renderer, parentTransform, parentFlags); };
    if (!m_stencil) return content();
    // The stencil is visited directly and needs this node's transform multiplied in. The content
    // gets the parent's, as for any visit of a node.
    const Mat4 transform = parentTransform * getNodeToParentTransform();
    drawClipped(
        renderer, getGlobalZOrder(), [&] { m_stencil->visit(renderer, transform, parentFlags); }, m_inverted,
        m_alphaThreshold, content);
}

ClippingRectangleNode* ClippingRectangleNode::create(const Rect& region) {
    auto* node = make<ClippingRectangleNode>();
    node->setClippingRegion(region);
    return node;
}

void ClippingRectangleNode::visit(Renderer* renderer, const Mat4& parentTransform, uint32_t parentFlags) {
    if (!isVisible()) return;
    const auto content = [&] { Node::visit(renderer, parentTransform, parentFlags); };
    if (!m_clips) return content();
    drawClippedToRect(renderer, getGlobalZOrder(), parentTransform * getNodeToParentTransform(), m_region,
                      content);
}

}  // namespace engine
