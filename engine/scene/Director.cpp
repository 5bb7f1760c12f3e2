#include "engine/scene/Director.h"

#include <algorithm>

#include "engine/actions/Action.h"
#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Capture.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/TextureCache.h"
#include "engine/files/UserDefault.h"
#include "engine/scene/Hooks.h"

namespace engine {

Director* Director::getInstance() {
    static Director* instance = new Director;  // outlives every static object that holds nodes
    return instance;
}

Director::Director()
    : m_scheduler(std::make_unique<Scheduler>()),
      m_actions(std::make_unique<ActionManager>()),
      m_events(std::make_unique<EventDispatcher>()) {}

void Director::runWithScene(Scene* scene) {
    m_sceneChanges.clear();
    changeScene({SceneChange::Restart, scene});
}

void Director::replaceScene(Scene* scene) {
    const bool oneWaits = !m_sceneChanges.empty() && m_sceneChanges.back().scene;
    if (oneWaits && scene)
        m_sceneChanges.back().scene = scene;
    else
        changeScene({SceneChange::Replace, scene});
}

void Director::changeScene(SceneChange change) {
    if (!change.scene && change.kind != SceneChange::Pop) return;
    m_sceneChanges.push_back(std::move(change));
    if (!m_scene) showNextScene();
}

void Director::showNextScene() {
    for (const SceneChange& change : std::exchange(m_sceneChanges, {})) showScene(change);
}

void Director::showScene(const SceneChange& change) {
    const RefPtr<Scene> old = m_scene;  // lives until the next one has entered
    switch (change.kind) {
        case SceneChange::Pop:
            if (!m_covered.empty()) endUppermostScene();
            return;
        case SceneChange::Push:
            if (change.scene->isRunning()) return;
            break;
        case SceneChange::Restart:
            while (!m_covered.empty()) endUppermostScene();
            [[fallthrough]];
        case SceneChange::Replace:
            if (m_scene) endUppermostScene();
            break;
    }
    if (m_scene == change.scene) return;  // it has come to light
    if (m_scene) m_covered.push_back(m_scene);
    m_scene = change.scene;
    change.scene->enter();
}

void Director::endUppermostScene() {
    const RefPtr<Scene> old = m_scene;
    old->exit();
    old->cleanup();
    m_scene = getSceneBelow();
    if (m_scene) m_covered.pop_back();
}

void Director::step(float seconds) {
    const float time = m_paused ? 0 : seconds * m_timeScale;
    m_frameSeconds = seconds;
    m_hasWaited = false;
    showNextScene();
    m_scheduler->beginFrame();
    if (!m_paused) {
        m_actions->update(time);
        m_scheduler->runUpdates(time);
        m_scheduler->runTimers(time);
    }
    m_scheduler->runPostedFunctions();
    ++m_frames;  // what only draws, afterwards, shows the same frame
    drawScene();
    if (Hooks* hooks = Hooks::installed()) hooks->removeDeferredChildren();
    AutoreleasePool::drain();
    if (Hooks* hooks = Hooks::installed()) hooks->purgeUnusedResources();
    UserDefault::getInstance()->flush();
}

void Director::mainLoop() {
    constexpr double kLongestFrame = 0.1, kStandstill = 0.5;
    const double now = Clock::steadySeconds();
    const bool goesOn = m_lastFrame >= 0;
    if (goesOn && m_nextFrame - now > m_interval / 4) return drawScene();
    m_nextFrame = goesOn ? std::max(m_nextFrame + m_interval, now) : now + m_interval;
    const double passed = goesOn ? now - m_lastFrame : m_interval;
    m_lastFrame = now;
    const double length = std::min(passed, kLongestFrame);
    m_lostSeconds = static_cast<float>(passed - length);
    step(static_cast<float>(length));
    m_lostSeconds = 0;
    if (Clock::steadySeconds() - now > kStandstill) m_hasWaited = true;
}

void Director::resume() {
    m_paused = false;
    forgetElapsedTime();
}

void Director::drawScene() {
    Renderer* renderer = getRenderer();
    if (!renderer || !m_scene || !m_window) return;
    if (renderer->drawsEveryFrame() || isCaptureWaiting()) renderer->drawScene(*m_scene);
}

Size Director::getWinSize() const { return m_window ? m_window->getDesignResolutionSize() : Size(); }
Size Director::getVisibleSize() const { return m_window ? m_window->getVisibleSize() : Size(); }
Vec2 Director::getVisibleOrigin() const { return m_window ? m_window->getVisibleOrigin() : Vec2(); }
TextureCache* Director::getTextureCache() const { return TextureCache::getInstance(); }
Renderer* Director::getRenderer() const { return Renderer::getInstance(); }

}  // namespace engine
