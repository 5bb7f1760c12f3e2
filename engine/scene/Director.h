// Drives the frames and holds what there is one of.
#pragma once

#include <memory>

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

    // Shown from the next frame on; the scene before it leaves with clean-up.
    void runWithScene(Scene* scene) { replaceScene(scene); }
    void replaceScene(Scene* scene);
    Scene* getRunningScene() const { return m_scene; }

    // One frame of the given length: actions, updates, timers, functions from other threads, drawing, deferred
    // removals, the autorelease pool, the purge of resources.
    void step(float seconds);
    // The same with the time since the last call; at most a tenth of a second.
    void mainLoop();
    // After a blocking call: the next `mainLoop` takes one normal frame.
    void forgetElapsedTime() { m_lastFrame = -1; }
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
    Director();
    void showNextScene();
    void drawScene();

    std::unique_ptr<Scheduler>       m_scheduler;
    std::unique_ptr<ActionManager>   m_actions;
    std::unique_ptr<EventDispatcher> m_events;
    RefPtr<Window>                   m_window;
    RefPtr<Scene>                    m_scene, m_nextScene;
    double                           m_lastFrame = -1;
    float                            m_interval = 1 / 60.0f;
    float                            m_timeScale = 1;
    float                            m_contentScale = 1;
    unsigned                         m_frames = 0;
    bool                             m_paused = false;
};

}  // namespace engine
