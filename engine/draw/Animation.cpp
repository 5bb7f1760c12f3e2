/*
 * Plays a list of sprite frames as a timed action and keeps animations by name. Animate fixes its
 * duration from the animation when it is constructed; update() then turns the elapsed part into a
 * frame number and changes the sprite only when the frame differs. The earlier picture is
 * remembered at the start and put back by stop() if the animation asks for it.
 */
#include "engine/draw/Animation.h"

#include "engine/draw/Sprite.h"
#include "engine/draw/TextureCache.h"

namespace engine {

void Animation::addSpriteFrame(SpriteFrame* frame) {
    if (frame) m_frames.emplace_back(frame);
}

void Animation::addSpriteFrameWithFile(const std::string& file) {
    // The whole texture becomes one frame. Without a texture nothing is added, and the sequence is
    // shorter by one.
    if (Texture2D* texture = TextureCache::getInstance()->addImage(file)) {
        addSpriteFrame(SpriteFrame::createWithTexture(texture, {Vec2(), texture->getContentSize()}));
    }
}

AnimationCache* AnimationCache::getInstance() {
    static auto* instance = new AnimationCache;
    return instance;
}

Animation* AnimationCache::getAnimation(const std::string& name) const {
    const auto found = m_animations.find(name);
    return found != m_animations.end() ? found->second.get() : nullptr;
}

// Null is replaced by an empty animation, so the other methods needn't check: the duration is 0
// and update() returns early.
Animate::Animate(Animation* animation) : m_animation(animation ? animation : Animation::create()) {
    const float once = m_animation->getDelayPerUnit() * static_cast<float>(m_animation->getFrames().size());
    setDuration(once * static_cast<float>(m_animation->getLoops()));
}

void Animate::startWithTarget(Node* target) {
    ActionInterval::startWithTarget(target);
    const auto* sprite = dynamic_cast<Sprite*>(target);
    if (sprite && m_animation->getRestoreOriginalFrame()) m_before = sprite->getSpriteFrame();
}

void Animate::update(float part) {
    const auto& frames = m_animation->getFrames();
    auto* sprite = dynamic_cast<Sprite*>(getTarget());
    if (!sprite || frames.empty()) return;
    constexpr double kRounding = 1e-4;  // a frame's own beginning belongs to it
    const double shown = static_cast<double>(frames.size()) * m_animation->getLoops();
    // With 4 frames and 2 loops, part 0.5 gives index 4, the first frame of the second pass. Part
    // 1 gives 8, which the clamp lowers to 7, the last frame.
    const double index = std::clamp(std::floor(part * shown + kRounding), 0.0, std::max(shown - 1, 0.0));
    SpriteFrame* frame = frames[static_cast<uint64_t>(index) % frames.size()];
    if (sprite->getSpriteFrame() != frame) sprite->setSpriteFrame(frame);
}

void Animate::stop() {
    auto* sprite = dynamic_cast<Sprite*>(getTarget());
    if (sprite && m_before) sprite->setSpriteFrame(m_before);
    ActionInterval::stop();
}

Animate* Animate::reverse() const {
    // A copy, because the animation may be shared with clones and the cache, which must keep their
    // order.
    auto frames = m_animation->getFrames();
    std::reverse(frames.begin(), frames.end());
    auto* back = Animation::createWithSpriteFrames(std::move(frames), m_animation->getDelayPerUnit(),
                                                   m_animation->getLoops());
    back->setRestoreOriginalFrame(m_animation->getRestoreOriginalFrame());
    return create(back);
}

}  // namespace engine
