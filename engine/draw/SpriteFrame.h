// Parts of sprite sheets, and sequences of them.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/actions/Action.h"
#include "engine/draw/Texture.h"

namespace engine {

class SpriteFrame : public Ref {
public:
    // `rect` in pixels of the texture from above; `original` is the size before its empty edges were cut off, and
    // `offset` the way from the original's middle to that of what was left. A rotated one lies on its side.
    SpriteFrame(Texture2D* texture, const Rect& rect, bool rotated, const Vec2& offset, const Size& original)
        : m_texture(texture), m_rect(rect), m_rotated(rotated), m_offset(offset), m_original(original) {}
    static SpriteFrame* create(const std::string& file, const Rect& rect);
    static SpriteFrame* createWithTexture(Texture2D* texture, const Rect& rect);

    Texture2D* getTexture() const { return m_texture; }
    const Rect& getRect() const { return m_rect; }
    bool isRotated() const { return m_rotated; }
    const Vec2& getOffset() const { return m_offset; }
    const Size& getOriginalSize() const { return m_original; }

private:
    RefPtr<Texture2D> m_texture;
    Rect              m_rect;
    bool              m_rotated;
    Vec2              m_offset;
    Size              m_original;
};

class SpriteFrameCache {
public:
    static SpriteFrameCache* getInstance();

    // A sheet's property list; its picture is the one that it names, or has the same name. False if either is
    // missing or damaged.
    bool addSpriteFramesWithFile(const std::string& plist);
    bool addSpriteFramesWithFile(const std::string& plist, Texture2D* texture);
    void addSpriteFrame(SpriteFrame* frame, const std::string& name);
    bool isSpriteFramesWithFileLoaded(const std::string& plist) const;
    // Removes the sheet's own frames; one that another sheet has since put under the same name stays.
    void removeSpriteFramesFromFile(const std::string& plist);
    void removeSpriteFrameByName(const std::string& name);
    void removeUnusedSpriteFrames();
    void removeSpriteFrames();
    // Null (and a line in the log, once for each name) if there is none.
    SpriteFrame* getSpriteFrameByName(const std::string& name) const;
    // The same without a word in the log.
    SpriteFrame* findSpriteFrame(const std::string& name) const;

private:
    struct Sheet {
        std::map<std::string, RefPtr<SpriteFrame>> frames;
    };
    std::map<std::string, RefPtr<SpriteFrame>> m_frames;
    std::map<std::string, Sheet>               m_sheets;  // by plist
};

// Frames to be shown one after the other, each for `delay` seconds.
class Animation : public Ref {
public:
    explicit Animation(std::vector<RefPtr<SpriteFrame>> frames = {}, float delay = 0, unsigned loops = 1)
        : m_frames(std::move(frames)), m_delay(delay), m_loops(loops) {}
    static Animation* create() { return make<Animation>(); }
    static Animation* createWithSpriteFrames(std::vector<RefPtr<SpriteFrame>> frames, float delay, unsigned loops = 1) {
        return make<Animation>(std::move(frames), delay, loops);
    }
    void addSpriteFrame(SpriteFrame* frame) { m_frames.emplace_back(frame); }
    void addSpriteFrameWithFile(const std::string& file);
    const std::vector<RefPtr<SpriteFrame>>& getFrames() const { return m_frames; }
    void setDelayPerUnit(float seconds) { m_delay = seconds; }
    float getDelayPerUnit() const { return m_delay; }
    void setLoops(unsigned loops) { m_loops = loops; }
    unsigned getLoops() const { return m_loops; }
    void setRestoreOriginalFrame(bool restore) { m_restores = restore; }
    bool getRestoreOriginalFrame() const { return m_restores; }

private:
    std::vector<RefPtr<SpriteFrame>> m_frames;
    float                            m_delay;
    unsigned                         m_loops;
    bool                             m_restores = false;
};

class AnimationCache {
public:
    static AnimationCache* getInstance();
    void addAnimation(Animation* animation, const std::string& name) { m_animations[name] = animation; }
    void removeAnimation(const std::string& name) { m_animations.erase(name); }
    Animation* getAnimation(const std::string& name) const;

private:
    std::map<std::string, RefPtr<Animation>> m_animations;
};

// Shows an animation on a sprite.
class Animate : public ActionInterval {
public:
    explicit Animate(Animation* animation);
    static Animate* create(Animation* animation) { return make<Animate>(animation); }
    void startWithTarget(Node* target) override;
    void update(float part) override;
    void stop() override;
    Animate* clone() const override { return create(m_animation); }
    Animate* reverse() const override;

private:
    RefPtr<Animation>   m_animation;
    RefPtr<SpriteFrame> m_before;
};

}  // namespace engine
