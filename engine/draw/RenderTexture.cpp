/*
 * Draws nodes into a texture by giving the renderer another target for a while. `begin` puts the
 * old target aside and opens a pass that collects commands; only `end` binds a framebuffer on the
 * texture, closes the pass and puts the old target back. Different textures can nest, but the
 * inner one must end first, because passes are a stack.
 */
#include "engine/draw/RenderTexture.h"

#include "engine/core/Background.h"
#include "engine/core/Log.h"
#include "engine/draw/RendererState.h"

namespace engine {

// The renderer's earlier target waits here.
struct RenderTexture::Drawing {
    Renderer::State& state;
    DrawTarget before;
    std::optional<Color4F> clearColor;
};

RenderTexture::RenderTexture(int width, int height)
    : m_width(std::max(width, 1)), m_height(std::max(height, 1)) {
    m_sprite = Sprite::createWithTexture(make<Texture2D>(Image{m_width, m_height, {}}));
    m_sprite->setFlippedY(true);
    addChild(m_sprite);
}

RenderTexture::~RenderTexture() {
    // An open drawing would leave the renderer with this target and an extra pass.
    if (m_drawing) end();
}

void RenderTexture::begin() {
    constexpr float kDepth = 1024;
    Renderer* renderer = Renderer::getInstance();
    // A second `begin` on the same texture is ignored, so the next `end` finishes the first one.
    if (!renderer || m_drawing) return;
    Renderer::State& state = *renderer->m_state;
    DrawTarget target;
    target.viewport = {0, 0, m_width, m_height};
    m_drawing.reset(new Drawing{state, std::exchange(state.target, target), {}});
    // One unit is one pixel. Without a camera, nodes of every camera mask are seen.
    state.openPass(nullptr, Mat4::orthographic(0, static_cast<float>(m_width), 0,
                                               static_cast<float>(m_height), -kDepth, kDepth));
}

void RenderTexture::beginWithClear(const Color4F& color) {
    begin();
    if (m_drawing) m_drawing->clearColor = color;
}

void RenderTexture::end() {
    if (!m_drawing) return;
    const std::unique_ptr<Drawing> drawing = std::move(m_drawing);
    Renderer::State& state = drawing->state;
    {
        const Framebuffer buffer(m_sprite->getTexture());
        state.target.framebuffer = buffer.getHandle();
        state.restoreContext();
        state.clear(drawing->clearColor);
        state.closePass(buffer.isComplete());
    }
    m_sprite->getTexture()->m_drawnInto = true;
    state.target = drawing->before;
    state.restoreContext();
}

void RenderTexture::clear(const Color4F& color) {
    beginWithClear(color);
    end();
}

void RenderTexture::render(Node* node, const Mat4& parentTransform) {
    if (!node || !Renderer::getInstance()) return;
    begin();
    node->visit(Renderer::getInstance(), parentTransform, 0);
    end();
}

std::optional<Image> RenderTexture::newImage() {
    // Between `begin` and `end` the new commands are not in the texture yet.
    if (!Renderer::getInstance() || m_drawing) return std::nullopt;
    std::optional<Image> image;
    {
        const Framebuffer buffer(m_sprite->getTexture());
        if (buffer.isComplete()) image = Framebuffer::read(m_width, m_height);
    }
    Renderer::getInstance()->m_state->restoreContext();
    return image;
}

void RenderTexture::saveToFile(const std::string& path, SaveCallback done) {
    const auto saved = std::make_shared<bool>(false);
    // The pixels are read here, while the lambda is made; only the saving is left to the
    // background. `saved` carries the result to the callback, and `self` keeps this object alive
    // until then.
    Background::run([saved, path, image = newImage()] { *saved = image && image->save(path); },
                    [self = RefPtr<RenderTexture>(this), saved, path, done = std::move(done)] {
                        if (done) done(self, *saved, path);
                    });
}

}  // namespace engine
