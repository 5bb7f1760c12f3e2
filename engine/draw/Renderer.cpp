#include "engine/draw/Renderer.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Program.h"
#include "engine/draw/TextureCache.h"
#include "engine/scene/Application.h"
#include "engine/scene/Director.h"

namespace engine {

struct Renderer::State {};
Renderer::~Renderer() = default;
Renderer* Renderer::getInstance() { return nullptr; }
void Renderer::drawQuads(const DrawOptions&, const Mat4&, std::span<const Quad>) {}
void Renderer::drawScene(Scene&) {}
bool Node::isSeenBy(const Renderer*) const { return true; }
TextureCache* TextureCache::getInstance() {
    static TextureCache instance;
    return &instance;
}
Texture2D::~Texture2D() = default;
Program::~Program() = default;
void Application::rendererRecreated() {}
void Camera::onEnter() { Node::onEnter(); }
void Camera::onExit() { Node::onExit(); }
Mat4 Camera::getNodeToParentTransform() const { return Node::getNodeToParentTransform(); }

}  // namespace engine
