// Sequences of sprite frames.
#pragma once

#include "engine/actions/Action.h"
#include "engine/draw/SpriteFrame.h"

namespace engine {

// Frames to be shown one after the other, each for `delay` seconds.
class Animation : public Ref {
public:
    // The default delay of 0 makes an Animate of no duration, so set the delay before creating the
    // action.
    explicit Animation(std::vector<RefPtr<SpriteFrame>> frames = {}, float delay = 0, unsigned loops = 1)
        : m_frames(std::move(frames)), m_delay(delay), m_loops(loops) {}
    static Animation* create() { return make<Animation>(); }
    static Animation* createWithSpriteFrames(std::vector<RefPtr<SpriteFrame>> frames, float delay,
                                             unsigned loops = 1) {
        return make<Animation>(std::move(frames), delay, loops);
    }
    // A missing frame is left out.
    void addSpriteFrame(SpriteFrame* frame);
    void addSpriteFrameWithFile(const std::string& file);
    // A reference to the animation's own list; adding a frame may invalidate its iterators.
    const std::vector<RefPtr<SpriteFrame>>& getFrames() const { return m_frames; }
    void setDelayPerUnit(float seconds) { m_delay = seconds; }
    float getDelayPerUnit() const { return m_delay; }
    // The number of passes: 4 frames of 0.1 seconds with 2 loops last 0.8 seconds. An Animate that
    // already exists keeps its duration.
    void setLoops(unsigned loops) { m_loops = loops; }
    unsigned getLoops() const { return m_loops; }
    // Shows the sprite's earlier picture again at the end.
    void setRestoreOriginalFrame(bool restore) { m_restores = restore; }
    bool getRestoreOriginalFrame() const { return m_restores; }

private:
    std::vector<RefPtr<SpriteFrame>> m_frames;
    float m_delay;
    unsigned m_loops;
    bool m_restores = false;
};

// Owns animations by name so that several actions can share them.
class AnimationCache {
public:
    static AnimationCache* getInstance();
    // An animation already under this name is replaced and loses the cache's reference.
    void addAnimation(Animation* animation, const std::string& name) { m_animations[name] = animation; }
    // Does nothing for an unknown name. An Animate that uses the animation holds its own reference
    // and can go on.
    void removeAnimation(const std::string& name) { m_animations.erase(name); }
    // Null if there is none.
    Animation* getAnimation(const std::string& name) const;

private:
    std::map<std::string, RefPtr<Animation>> m_animations;
};

// Shows an animation on a sprite.
class Animate : public ActionInterval {
public:
    explicit Animate(Animation* animation);
    static Animate* create(Animation* animation) { return make<Animate>(animation); }
    Animation* getAnimation() const { return m_animation; }
    void startWithTarget(Node* target) override;
    void update(float part) override;
    void stop() override;
    // The clone shares the animation, so later changes to its frames show in both.
    Animate* clone() const override { return create(m_animation); }
    Animate* reverse() const override;

private:
    RefPtr<Animation> m_animation;
    // Stays null unless the animation restores; stop() takes null as nothing to put back.
    RefPtr<SpriteFrame> m_before;
};

}  // namespace engine
