/*
 * Turns what nodes draw into commands, and runs a frame from clearing to captures. Each camera or
 * texture has a pass of its own on a stack, holding shared vertex and index buffers and lists of
 * commands, one list for each open group. Vertices are transformed as they are added, so
 * neighbours with different transforms can still share a command. Calls that draw do nothing while
 * no pass is open. At most one renderer exists, and replacing it makes textures and programs
 * forget their handles.
 */
#include "engine/draw/Renderer.h"

#include <GLES2/gl2.h>

#include "engine/core/Log.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Capture.h"
#include "engine/draw/Framebuffer.h"
#include "engine/draw/RendererState.h"
#include "engine/scene/Application.h"
#include "engine/scene/Director.h"

namespace engine {
namespace {

// The holder is never deleted, so no renderer is destroyed by static cleanup when the process
// exits.
std::unique_ptr<Renderer>& instance() {
    static auto* renderer = new std::unique_ptr<Renderer>;
    return *renderer;
}

// Vertices of one command are numbered with 16 bits.
constexpr size_t kMostVertices = 65536;

// Red is in the lowest byte. (1, 0.5, 0, 1) becomes 0xFF0080FF, as 0.5 * 255 + 0.5 gives 128.
uint32_t packed(const Color4F& color) {
    const auto byte = [](float part) {
        return static_cast<uint32_t>(std::clamp(part, 0.0f, 1.0f) * 255 + 0.5f);
    };
    return byte(color.r) | byte(color.g) << 8 | byte(color.b) << 16 | byte(color.a) << 24;
}

// Model transforms have no perspective; that is the projection's.
PackedVertex transformed(const Vertex& vertex, const Mat4& transform) {
    // The matrix is stored by columns, so 12 to 14 are the translation.
    const float* m = transform.m;
    const Vec3& p = vertex.position;
    return {{m[0] * p.x + m[4] * p.y + m[8] * p.z + m[12], m[1] * p.x + m[5] * p.y + m[9] * p.z + m[13],
             m[2] * p.x + m[6] * p.y + m[10] * p.z + m[14]},
            packed(vertex.color),
            vertex.texture};
}

}  // namespace

// --- collecting

uint32_t DrawPass::openList() {
    // Lists from earlier use are taken again, to keep their memory. The result is an index because
    // growing `lists` can move its elements.
    if (listCount == lists.size()) lists.emplace_back();
    open.push_back(static_cast<uint32_t>(listCount++));
    return open.back();
}

DrawCommand& DrawPass::add(DrawCommand::Kind kind, float order) {
    DrawCommand& command = current().emplace_back();
    command.kind = kind;
    command.order = order;
    return command;
}

void DrawPass::addFunction(DrawCommand::Kind kind, float order, std::function<void()> function) {
    add(kind, order).number = static_cast<uint32_t>(functions.size());
    functions.push_back(std::move(function));
}

// Gives the command that the next vertices belong to: the last one if options and order match,
// otherwise a new one. The caller must then append the vertices and indices and raise the counts
// itself.
DrawCommand& DrawPass::triangles(const DrawOptions& options, size_t vertexCount) {
    auto& commands = current();
    if (!commands.empty()) {
        DrawCommand& last = commands.back();
        // A command's vertices must lie in one piece. With 65532 in it, one more quad makes 65536
        // and still fits; the quad after that starts a new command.
        const bool follows = last.firstVertex + last.vertexCount == vertices.size() &&
                             last.vertexCount + vertexCount <= kMostVertices;
        if (follows && last.kind == DrawCommand::Kind::Triangles && last.order == options.order &&
            last.key.matches(options)) {
            return last;
        }
    }
    DrawCommand& command = add(DrawCommand::Kind::Triangles, options.order);
    command.key = {options.blend, options.texture, options.state};
    command.firstVertex = static_cast<uint32_t>(vertices.size());
    command.firstIndex = static_cast<uint32_t>(indices.size());
    return command;
}

void DrawPass::clear() {
    vertices.clear();
    indices.clear();
    functions.clear();
    open.clear();
    // Emptied but not removed, so the next use needs no new memory. Lists past `listCount` are
    // empty already.
    for (size_t i = 0; i < listCount; ++i) lists[i].clear();
    listCount = 0;
}

DrawPass& Renderer::State::openPass(const Camera* camera, const Mat4& projection) {
    // Passes are held by pointer, so a reference to an outer pass stays good when a nested one
    // makes the vector grow.
    if (openPasses == passes.size()) passes.push_back(std::make_unique<DrawPass>());
    DrawPass& opened = *passes[openPasses++];
    opened.camera = camera;
    opened.projection = projection;
    // The pass's own list, which stays open below all groups.
    opened.openList();
    return opened;
}

void Renderer::drawQuads(const DrawOptions& options, const Mat4& transform, std::span<const Quad> quads) {
    constexpr size_t kMostQuads = kMostVertices / 4;
    if (m_state->openPasses == 0) return;
    DrawPass& pass = m_state->pass();
    // 20000 quads go out as 16384 and 3616, since each quad takes four of the 65536 numbers.
    for (; !quads.empty(); quads = quads.subspan(std::min(quads.size(), kMostQuads))) {
        const auto part = quads.first(std::min(quads.size(), kMostQuads));
        DrawCommand& command = pass.triangles(options, part.size() * 4);
        for (const Quad& quad : part) {
            // Indices count from the command's first vertex, not the buffer's. The second quad of
            // a command gets 4, 5, 6, 6, 5, 7.
            const uint32_t first = command.vertexCount;
            for (const Vertex& corner : quad.corners) pass.vertices.push_back(transformed(corner, transform));
            for (const uint32_t corner : {0, 1, 2, 2, 1, 3}) {
                pass.indices.push_back(static_cast<uint16_t>(first + corner));
            }
            command.vertexCount += 4;
            command.indexCount += 6;
        }
    }
}

void Renderer::drawTriangles(const DrawOptions& options, const Mat4& transform,
                             std::span<const Vertex> vertices, std::span<const uint16_t> indices) {
    // Too many vertices are dropped, not split as quads are, because a triangle may join any three
    // of them.
    if (m_state->openPasses == 0 || vertices.empty() || vertices.size() > kMostVertices) return;
    DrawPass& pass = m_state->pass();
    DrawCommand& command = pass.triangles(options, vertices.size());
    const uint32_t first = command.vertexCount;
    for (const Vertex& vertex : vertices) pass.vertices.push_back(transformed(vertex, transform));
    for (const uint16_t index : indices) pass.indices.push_back(static_cast<uint16_t>(first + index));
    command.vertexCount += static_cast<uint32_t>(vertices.size());
    command.indexCount += static_cast<uint32_t>(indices.size());
}

void Renderer::drawCustom(float order, std::function<void()> command) {
    if (m_state->openPasses == 0) return;
    m_state->pass().addFunction(DrawCommand::Kind::Custom, order, std::move(command));
}

void Renderer::beginGroup(float order, bool inDepth) {
    if (m_state->openPasses == 0) return;
    DrawPass& pass = m_state->pass();
    // The parent is noted before the new list opens, and the command is added to it afterwards by
    // index, because `openList` changes the current list and may move them all.
    const size_t parent = pass.open.back();
    const uint32_t list = pass.openList();
    DrawCommand& command = pass.lists[parent].emplace_back();
    command.kind = inDepth ? DrawCommand::Kind::DepthGroup : DrawCommand::Kind::Group;
    command.order = order;
    command.number = list;
}

void Renderer::endGroup() {
    // With fewer than two lists open there is no group to end, and the pass's own list must stay.
    if (m_state->openPasses == 0 || m_state->pass().open.size() < 2) return;
    DrawPass& pass = m_state->pass();
    const bool isEmpty = pass.current().empty();
    pass.open.pop_back();
    // Nothing could be added to the parent while the group was open, so its last command is this
    // group's.
    if (isEmpty) pass.current().pop_back();
}

// --- frames

Renderer::Renderer() : m_state(std::make_unique<State>()) {}

Renderer::~Renderer() {
    // Runs before `m_state` is destroyed, so an offscreen context still exists here.
    Texture2D::forgetAllHandles();
    Program::forgetAllHandles();
}

Renderer* Renderer::getInstance() { return instance().get(); }

bool Renderer::createOffscreen(int width, int height) {
    // The old renderer goes first, so after a failure there is none at all.
    destroy();
    std::unique_ptr<OffscreenContext> context = OffscreenContext::create();
    if (!context) return false;
    instance().reset(new Renderer);
    getInstance()->m_state->context = std::move(context);
    getInstance()->m_state->resizeTarget(width, height);
    return true;
}

void Renderer::adoptCurrentContext(int width, int height) {
    destroy();
    instance().reset(new Renderer);
    State& state = *getInstance()->m_state;
    // The platform's screen need not be framebuffer 0. Whatever is bound at this call is taken for
    // it.
    GLint framebuffer = 0;
    glGetIntegerv(GL_FRAMEBUFFER_BINDING, &framebuffer);
    state.screen = static_cast<unsigned>(framebuffer);
    state.resizeTarget(width, height);
}

void Renderer::destroy() {
    instance().reset();
    // Captures still waiting are answered without a renderer, as no frame of this one will come.
    answerCaptures(nullptr);
}

void Renderer::recreate() {
    const State& old = *getInstance()->m_state;
    // Copied first, because both calls below destroy the state that `old` refers to. There must be
    // a renderer when this is called.
    const int width = old.width, height = old.height;
    const bool isOffscreen = old.context != nullptr;
    if (isOffscreen) {
        createOffscreen(width, height);
    } else {
        adoptCurrentContext(width, height);
    }
}

void Application::rendererRecreated() {
    if (Renderer::getInstance()) Renderer::recreate();
    // Sent after the renderer is replaced, so listeners already find the new one.
    Director::getInstance()->getEventDispatcher()->dispatchCustomEvent(kEventRendererRecreated);
}

void Renderer::drawScene(Scene& scene) {
    State& state = *m_state;
    const Window* window = Director::getInstance()->getWindow();
    const Size frame = window->getFrameSize();
    state.resizeTarget(static_cast<int>(frame.width), static_cast<int>(frame.height));
    state.target.framebuffer = state.screen;
    // First the whole frame is cleared to black, then the viewport shrinks to the picture, which
    // leaves black borders around it.
    state.target.viewport = {0, 0, state.width, state.height};
    state.drawnBatches = 0;
    state.restoreContext();
    state.clear(Color4F(0, 0, 0, 1));
    const Rect picture = window->getViewport();
    state.target.viewport = {static_cast<int>(std::lround(picture.getMinX())),
                             static_cast<int>(std::lround(picture.getMinY())),
                             static_cast<int>(std::lround(picture.size.width)),
                             static_cast<int>(std::lround(picture.size.height))};
    state.restoreContext();
    for (const Camera* camera : scene.getCameras()) {
        // Vertices are already in world space, so the pass needs only view and projection. The
        // scene is visited again for each camera, and `sees` tells which nodes take part.
        state.openPass(camera, camera->getProjectionMatrix() * camera->getViewMatrix());
        scene.visit(this, Mat4(), 0);
        state.closePass(true);
    }
    // Kept apart from the running count, so `getDrawnBatches` gives a finished frame's number even
    // while the next is drawn.
    state.lastBatches = state.drawnBatches;
    answerCaptures(this);
}

bool Renderer::sees(unsigned short cameraMask) const {
    // Without a camera, or while a stencil is drawn, every mask is seen. Otherwise one common bit
    // is enough: flag 2 sees mask 3 but not mask 1.
    const Camera* camera = m_state->target.inStencil ? nullptr : getCamera();
    return !camera || (camera->getCameraFlag() & cameraMask) != 0;
}

const Camera* Renderer::getCamera() const {
    return m_state->openPasses > 0 ? m_state->pass().camera : nullptr;
}

const Mat4& Renderer::getProjection() const {
    // Static, because the function returns a reference.
    static const Mat4 identity;
    return m_state->openPasses > 0 ? m_state->pass().projection : identity;
}

unsigned Renderer::getDrawnBatches() const { return m_state->lastBatches; }

std::vector<uint8_t> Renderer::readPixels(int& width, int& height) const {
    width = m_state->width;
    height = m_state->height;
    // Another framebuffer may be bound at this moment, such as a texture's.
    glBindFramebuffer(GL_FRAMEBUFFER, m_state->screen);
    std::vector<uint8_t> pixels = Framebuffer::read(width, height).pixels;
    // Nothing shines through a screen.
    for (size_t alpha = 3; alpha < pixels.size(); alpha += 4) pixels[alpha] = 255;
    return pixels;
}

bool Node::isSeenBy(const Renderer* renderer) const { return renderer && renderer->sees(m_cameraMask); }

}  // namespace engine
