/*
 * Carries out the commands that a pass has collected. Closing a pass sorts its first list and
 * walks it, going down into groups. Triangles are copied into one shared staging area, where
 * neighbours with equal keys join into a batch, and `flush` uploads and draws them. Whatever
 * changes the context, the clip or the target needs a flush before it, or triangles staged earlier
 * would be drawn under the new settings. The last entry of `target.clips` decides how stencil,
 * scissor and colour mask are set.
 */
#include "engine/draw/RendererState.h"

#include <GLES2/gl2.h>

#include "engine/draw/Texture.h"

namespace engine {
namespace {

constexpr size_t kMostStaged = 65536;  // indices have 16 bits

// Commands of equal order must keep the order they were added in, so the sort has to be stable.
void sortByOrder(std::vector<DrawCommand>& commands) {
    const auto before = [](const DrawCommand& a, const DrawCommand& b) { return a.order < b.order; };
    if (!std::is_sorted(commands.begin(), commands.end(), before)) {
        std::stable_sort(commands.begin(), commands.end(), before);
    }
}

// Straight colours would leave holes in the target's own alpha: that is added as if they were multiplied.
void applyBlend(const BlendFunc& blend) {
    // Half opaque over an opaque target, with GL_ONE_MINUS_SRC_ALPHA as `dst`: GL_SRC_ALPHA would
    // leave an alpha of 0.5 * 0.5 + 0.5 = 0.75, GL_ONE gives 0.5 + 0.5 = 1.
    glBlendFuncSeparate(blend.src, blend.dst, blend.src == GL_SRC_ALPHA ? GL_ONE : blend.src, blend.dst);
}

}  // namespace

PixelRect PixelRect::intersection(const PixelRect& other) const {
    const int left = std::max(x, other.x), right = std::min(x + width, other.x + other.width);
    const int bottom = std::max(y, other.y), top = std::min(y + height, other.y + other.height);
    // Rectangles that lie apart give a size of zero, not a negative one, which glScissor would
    // refuse: x from 0 to 10 and from 20 to 30 gives left 20, right 10, width 0.
    return {left, bottom, std::max(0, right - left), std::max(0, top - bottom)};
}

// --- passes

void Renderer::State::closePass(bool draws) {
    // The pass stays open until its last batch is drawn, as `drawBatch` takes the projection from
    // `pass()`.
    if (draws) {
        drawList(pass(), 0);
        flush();
    }
    pass().clear();
    --openPasses;
}

// A group is sorted within its own list, so its commands don't mix with those around it; as a
// whole it stands where the order of its own command puts it.
void Renderer::State::drawList(DrawPass& from, uint32_t number) {
    sortByOrder(from.lists[number]);
    for (const DrawCommand& command : from.lists[number]) {
        switch (command.kind) {
            case DrawCommand::Kind::Triangles: stage(from, command); break;
            case DrawCommand::Kind::Custom:
                flush();
                runCustom(from.functions[command.number]);
                break;
            case DrawCommand::Kind::Context:
                // No `restoreContext` follows, unlike after a custom function: changes to clip and
                // target last for the commands that come next.
                flush();
                from.functions[command.number]();
                break;
            case DrawCommand::Kind::Group: drawList(from, command.number); break;
            case DrawCommand::Kind::DepthGroup: drawInDepth(from, command.number); break;
        }
    }
}

void Renderer::State::drawInDepth(DrawPass& from, uint32_t number) {
    // Triangles staged so far don't belong to the group and must be drawn before the depth test
    // changes. The second flush does the same for the group's own.
    flush();
    const bool wasInDepth = std::exchange(target.inDepth, true);
    glClear(GL_DEPTH_BUFFER_BIT);
    restoreContext();
    drawList(from, number);
    flush();
    target.inDepth = wasInDepth;
    restoreContext();
}

void Renderer::State::runCustom(const std::function<void()>& function) {
    // Commands that the function gives to the renderer land in a pass of their own, so the list
    // that `drawList` is walking doesn't grow under its loop. They are drawn once the context is
    // restored.
    openPass(pass().camera, pass().projection);
    function();
    restoreContext();
    closePass(true);
}

// --- triangles

void Renderer::State::stage(const DrawPass& from, const DrawCommand& command) {
    // With 65530 vertices staged, ten more would need indices up to 65539, which wrap around in 16
    // bits. Drawing first lets the count start at 0 again.
    if (staged.size() + command.vertexCount > kMostStaged) flush();
    // Must be taken before the vertices are added: after 4 staged vertices, a command's indices 0,
    // 1, 2 become 4, 5, 6.
    const auto shift = static_cast<uint16_t>(staged.size());
    const auto vertices = from.vertices.begin() + command.firstVertex;
    const auto indices = from.indices.begin() + command.firstIndex;
    staged.insert(staged.end(), vertices, vertices + command.vertexCount);
    // Only the last batch may be joined. Going into an earlier one with the same key would draw
    // these triangles beneath whatever lies between.
    if (batches.empty() || !(batches.back().key == command.key)) {
        batches.push_back({command.key, static_cast<uint32_t>(stagedIndices.size()), 0});
    }
    for (uint32_t i = 0; i < command.indexCount; ++i) {
        stagedIndices.push_back(static_cast<uint16_t>(indices[i] + shift));
    }
    batches.back().indexCount += command.indexCount;
}

// The offsets refer to the buffer bound to GL_ARRAY_BUFFER at the time of the call, so bind that
// first.
void Renderer::State::pointAttributes() {
    const auto at = [](size_t offset) { return reinterpret_cast<const void*>(offset); };
    glEnableVertexAttribArray(kPositionAttribute);
    glEnableVertexAttribArray(kColorAttribute);
    glEnableVertexAttribArray(kTextureAttribute);
    glVertexAttribPointer(kPositionAttribute, 3, GL_FLOAT, GL_FALSE, sizeof(PackedVertex),
                          at(offsetof(PackedVertex, position)));
    glVertexAttribPointer(kColorAttribute, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(PackedVertex),
                          at(offsetof(PackedVertex, color)));
    glVertexAttribPointer(kTextureAttribute, 2, GL_FLOAT, GL_FALSE, sizeof(PackedVertex),
                          at(offsetof(PackedVertex, texture)));
}

void Renderer::State::flush() {
    if (batches.empty()) return;
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(staged.size() * sizeof(PackedVertex)),
                 staged.data(), GL_STREAM_DRAW);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(stagedIndices.size() * sizeof(uint16_t)),
                 stagedIndices.data(), GL_STREAM_DRAW);
    pointAttributes();
    // Null at the start of each flush, since a function run in between may have put another
    // program in place.
    const ProgramState* applied = nullptr;
    for (const Batch& batch : batches) drawBatch(batch, applied);
    drawnBatches += static_cast<unsigned>(batches.size());
    staged.clear();
    stagedIndices.clear();
    batches.clear();
}

void Renderer::State::drawBatch(const Batch& batch, const ProgramState*& applied) {
    const Clip& clip = target.clips.back();
    // While a stencil is written with a threshold below 1, the alpha test program replaces the
    // batch's own state. Batches without a texture get the white one, so that the same program
    // serves them.
    const bool testsAlpha = clip.stencil != Clip::Stencil::Test && clip.alphaThreshold < 1;
    Texture2D* texture = batch.key.texture;
    if (!texture && testsAlpha) texture = white;
    ProgramState* state = batch.key.state;
    if (testsAlpha) {
        state = ProgramState::builtIn(BuiltInProgram::AlphaTest);
        state->setUniformFloat("u_alpha_value", clip.alphaThreshold);
    } else if (!state) {
        state = ProgramState::builtIn(texture ? BuiltInProgram::PositionTextureColor
                                              : BuiltInProgram::PositionColor);
    }
    if (texture) texture->bind();
    // The threshold can't change within a flush, so a state that is still applied needs no second
    // `apply`. If `apply` fails, only this batch is left out.
    if (state != applied && !state->apply(Mat4(), pass().projection)) return;
    applied = state;
    applyBlend(batch.key.blend);
    glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(batch.indexCount), GL_UNSIGNED_SHORT,
                   reinterpret_cast<const void*>(batch.firstIndex * sizeof(uint16_t)));
}

// --- the context

void Renderer::State::restoreContext() {
    glBindFramebuffer(GL_FRAMEBUFFER, target.framebuffer);
    glViewport(target.viewport.x, target.viewport.y, target.viewport.width, target.viewport.height);
    glActiveTexture(GL_TEXTURE0);
    glEnable(GL_BLEND);
    target.inDepth ? glEnable(GL_DEPTH_TEST) : glDisable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glDepthMask(GL_TRUE);
    glDisable(GL_CULL_FACE);
    glStencilMask(0xff);
    // An array that a custom function left enabled would still be read by the next draw call. GLES
    // 2 guarantees at least eight attributes, so these numbers exist.
    for (unsigned other = kTextureAttribute + 1; other < 8; ++other) glDisableVertexAttribArray(other);
    applyClip();
}

void Renderer::State::applyClip() {
    const Clip& clip = target.clips.back();
    const bool shows = clip.stencil == Clip::Stencil::Test;
    glColorMask(shows, shows, shows, shows);
    if (shows && clip.level == 0) {
        glDisable(GL_STENCIL_TEST);
    } else {
        glEnable(GL_STENCIL_TEST);
        // Add at level 1 turns a 1 into a 2. A second triangle over the same pixel no longer finds
        // a 1 and changes nothing, so overlapping shapes count once.
        glStencilFunc(GL_EQUAL, clip.level, 0xff);
        glStencilOp(GL_KEEP, GL_KEEP,
                    shows                                ? GL_KEEP
                    : clip.stencil == Clip::Stencil::Add ? GL_INCR
                                                         : GL_DECR);
    }
    if (!clip.scissor) return glDisable(GL_SCISSOR_TEST);
    glEnable(GL_SCISSOR_TEST);
    glScissor(clip.scissor->x, clip.scissor->y, clip.scissor->width, clip.scissor->height);
}

void Renderer::State::coverWithStencil(Clip::Stencil change, int level) {
    // Starting from a copy of the current clip keeps its scissor. The corners at -1 and 1 span the
    // whole viewport, and their colour doesn't matter, as `applyClip` masks colour out for Add and
    // Subtract.
    Clip cover = target.clips.back();
    cover.stencil = change;
    cover.level = level;
    cover.alphaThreshold = 1;
    target.clips.push_back(cover);
    applyClip();
    const PackedVertex corners[] = {
        {{-1, -1, 0}, 0, {}}, {{1, -1, 0}, 0, {}}, {{-1, 1, 0}, 0, {}}, {{1, 1, 0}, 0, {}}};
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
    glBufferData(GL_ARRAY_BUFFER, sizeof corners, corners, GL_STREAM_DRAW);
    pointAttributes();
    if (ProgramState::builtIn(BuiltInProgram::PositionColor)->apply(Mat4(), Mat4())) {
        glDrawArrays(GL_TRIANGLE_STRIP, 0, 4);
    }
    target.clips.pop_back();
    applyClip();
}

void Renderer::State::clear(const std::optional<Color4F>& color) {
    if (color) glClearColor(color->r, color->g, color->b, color->a);
    glClearStencil(0);
    // glClear heeds the scissor and the write masks, so the clip applied last limits what is
    // cleared.
    glClear(GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT | (color ? GL_COLOR_BUFFER_BIT : 0));
}

void Renderer::State::resizeTarget(int newWidth, int newHeight) {
    // Comes before the size check, so that the first call makes the buffers whatever size it's
    // given.
    if (!vertexBuffer) {
        glGenBuffers(1, &vertexBuffer);
        glGenBuffers(1, &indexBuffer);
        white = make<Texture2D>(Image{1, 1, {255, 255, 255, 255}});
    }
    if (width == newWidth && height == newHeight) return;
    width = newWidth;
    height = newHeight;
    // Where the platform owns the context, only the size is noted. Otherwise a new picture needs a
    // new framebuffer, whose handle then becomes the screen.
    if (!context) return;
    screenPicture = make<Texture2D>(Image{width, height, {}});
    screenBuffer = std::make_unique<Framebuffer>(screenPicture);
    screen = screenBuffer->getHandle();
}

}  // namespace engine
