#include "script/casual/BulletSprite.h"

#include "script/casual/CasualObjectPool.h"

// A script may have removed it.
Sprite* BulletSprite::ChildAt(size_t slot) {
    RefPtr<Sprite>& child = m_pChild[slot];
    if (!child || child->getParent() != this) {
        child = Sprite::create();
        addChild(child);
    }
    return child;
}

void BulletSprite::Init(const SpriteFrameManage::Frames& frames, int showNum, float delay, int addX,
                        int addY) {
    const int half = showNum > 1 ? addX / 2 : 0;
    const Vec2 places[] = {Vec2(-half, 0), Vec2(half, 0), Vec2(0, addY)};
    for (size_t slot = 0; slot < std::min<size_t>(showNum, m_pChild.size()); ++slot) {
        Sprite* child = ChildAt(slot);
        child->setSpriteFrame(frames.front());
        child->setPosition(places[slot]);
        child->setVisible(true);
        if (frames.size() > 1)
            child->runAction(
                RepeatForever::create(Animate::create(Animation::createWithSpriteFrames(frames, delay))));
    }
    ResetShape(*this);
    UpdatePosition(0, 0, 0, 1);
}

void BulletSprite::UpdatePosition(float x, float y, float angle, float scale) {
    setPosition(x, y);
    setRotation(angle);
    setScale(scale);
}

void BulletSprite::Reset() {
    for (const RefPtr<Sprite>& child : m_pChild) {
        if (!child) continue;
        child->cleanup();
        child->setVisible(false);
    }
}

void BulletSprite::onEnter() {
    Node::onEnter();
    if (isRunning()) CasualObjectPool::getInstance()->RemoveAddingSprite(this);
}

void BulletSprite::onExit() {
    Node::onExit();
    CasualObjectPool::getInstance()->ReturnBulletSprite(this);
}
