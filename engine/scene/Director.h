// Drives the frames and holds what there is one of.
#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Layer.h"
#include "engine/scene/Scheduler.h"
#include "engine/scene/Window.h"

namespace engine {

class ActionManager;
class Renderer;
class TextureCache;

class Director {
public:
    static Director* getInstance();

    // Scenes lie on each other, and change with the next frame. One that goes leaves with clean-up; one that
    // is covered goes on running, but isn't drawn and hears neither touches nor keys. In place of all.
    void runWithScene(Scene* scene);
    // In place of the uppermost.
    void replaceScene(Scene* scene);
    void pushScene(Scene* scene) { changeScene({SceneChange::Push, scene}); }
    // The last one stays.
    void popScene() { changeScene({SceneChange::Pop, nullptr}); }
    Scene* getRunningScene() const { return m_scene; }
    // The one that `popScene` would show; null if there is none.
    Scene* getSceneBelow() const { return m_covered.empty() ? nullptr : m_covered.back().get(); }

    // One frame of the given length: actions, updates, timers, functions from other threads, drawing,
    // deferred removals, the autorelease pool, the purge of resources.
    void step(float seconds);
    // For whoever draws as often as the screen does: a frame with the time since the last one, at most a
    // tenth of a second. A call that comes well before the next frame is due only draws.
    void mainLoop();
    // After a blocking call: the next `mainLoop` is one normal frame. Touches that come before it were made
    // while everything stood still, and reach nobody.
    void forgetElapsedTime() {
        m_lastFrame = -1;
        m_hasWaited = true;
    }
    bool hasWaited() const { return m_hasWaited; }
    // The present frame in real seconds, whatever the time scale, and what `mainLoop` has cut off it.
    float getFrameSeconds() const { return m_frameSeconds; }
    float getLostSeconds() const { return m_lostSeconds; }
    void setAnimationInterval(float seconds) { m_interval = seconds; }
    float getAnimationInterval() const { return m_interval; }
    unsigned getTotalFrames() const { return m_frames; }

    // Faster or slower for everything; 1 is normal.
    void setTimeScale(float scale) { m_timeScale = scale; }
    float getTimeScale() const { return m_timeScale; }
    // Time stands still; touches still arrive and frames are still drawn.
    void pause() { m_paused = true; }
    void resume();
    bool isPaused() const { return m_paused; }

    void setWindow(Window* window) { m_window = window; }
    Window* getWindow() const { return m_window; }
    // The design size, (0, 0) without a window.
    Size getWinSize() const;
    Size getVisibleSize() const;
    Vec2 getVisibleOrigin() const;
    // Pixels of a picture to one point.
    void setContentScaleFactor(float factor) { m_contentScale = factor; }
    float getContentScaleFactor() const { return m_contentScale; }

    Scheduler* getScheduler() const { return m_scheduler.get(); }
    ActionManager* getActionManager() const { return m_actions.get(); }
    EventDispatcher* getEventDispatcher() const { return m_events.get(); }
    TextureCache* getTextureCache() const;
    // Null until there is a graphics context.
    Renderer* getRenderer() const;

private:
    struct SceneChange {
        enum Kind { Restart, Replace, Push, Pop } kind;
        RefPtr<Scene> scene;
    };
    Director();
    void changeScene(SceneChange change);
    void showNextScene();
    void showScene(const SceneChange& change);
    void endUppermostScene();
    void drawScene();

    std::unique_ptr<Scheduler> m_scheduler;
    std::unique_ptr<ActionManager> m_actions;
    std::unique_ptr<EventDispatcher> m_events;
    RefPtr<Window> m_window;
    RefPtr<Scene> m_scene;
    std::vector<RefPtr<Scene>> m_covered;
    std::vector<SceneChange> m_sceneChanges;
    double m_lastFrame = -1, m_nextFrame = 0;
    float m_frameSeconds = 0, m_lostSeconds = 0;
    float m_interval = 1 / 60.0f;
    float m_timeScale = 1;
    float m_contentScale = 1;
    unsigned m_frames = 0;
    bool m_paused = false, m_hasWaited = false;
};

}  // namespace engine
