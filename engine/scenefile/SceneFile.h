// Screens made with the scene editor: a tree of named widgets and the timelines that move them.
#pragma once

#include <string>

#include "engine/actions/Action.h"

namespace engine {

// Plays the frames of a scene file on the tree that was made from it. Sixty frames a second at speed 1.
class Timeline : public Action {
public:
    struct Track;
    Timeline();
    ~Timeline() override;

    // Named part of the frames; `play` looks it up, false if there is none.
    bool play(const std::string& animation, bool loop);
    void gotoFrameAndPlay(int from, bool loop) { gotoFrameAndPlay(from, getDurationFrames(), loop); }
    void gotoFrameAndPlay(int from, int to, bool loop);
    void gotoFrameAndPause(int frame);
    void pause() { m_playing = false; }
    void resume() { m_playing = true; }
    bool isPlaying() const { return m_playing; }
    int getCurrentFrame() const;
    int getDurationFrames() const;
    void setTimeSpeed(float speed) { m_speed = speed; }
    void setLastFrameCallFunc(std::function<void()> callback) { m_onLastFrame = std::move(callback); }
    void setFrameEventCallFunc(std::function<void(const std::string& event)> callback) { m_onEvent = std::move(callback); }

    void startWithTarget(Node* target) override;
    void step(float seconds) override;
    void update(float) override {}
    bool isDone() const override { return false; }
    Timeline* clone() const override;

private:
    friend class SceneFile;
    void showFrame(double frame);
    std::shared_ptr<const Track>            m_track;
    double                                  m_frame = 0, m_from = 0, m_to = 0;
    float                                   m_speed = 1;
    bool                                    m_playing = false, m_loops = false;
    std::function<void()>                   m_onLastFrame;
    std::function<void(const std::string&)> m_onEvent;
};

class SceneFile {
public:
    // A new tree from the file. A missing or damaged one is logged once and gives an empty node.
    static Node* createNode(const std::string& file);
    // Whether the file is there and can be read.
    static bool exists(const std::string& file);
    // The file's timeline, to be run on its tree; an empty one if it has none.
    static Timeline* createTimeline(const std::string& file);
};

}  // namespace engine
