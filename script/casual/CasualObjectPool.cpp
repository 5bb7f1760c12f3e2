/*
 * Hands out nodes from four PoolLists and takes them back, so that used ones serve again. A getter
 * checks its picture first, then takes a node and sets it up anew, since a used one still has its
 * last user's state. Fish and plain sprites report from onEnter and come back from onExit.
 * HalfUpdate reaches only fish that have reported.
 */
#include "script/casual/CasualObjectPool.h"

CasualObjectPool* CasualObjectPool::getInstance() {
    static auto* instance = new CasualObjectPool;
    return instance;
}

void CasualObjectPool::InitPoolCacheSize(int sprites, int bullets) {
    m_sprites.Reserve(sprites);
    m_bullets.Reserve(bullets);
}

CasualSprite* CasualObjectPool::GetCasualSprite(int fishType, int trackId, bool withShadow, int aniSpeed,
                                                uint32_t trackPos, uint32_t lifeFrame) {
    const auto frames = SpriteFrameManage::getInstance()->GetFFrames(fishType);
    // Leaves before Take, so that no sprite is marked as handed out for a fish that can't be
    // shown.
    if (frames->empty()) return nullptr;
    const auto take = [&](bool isShadow) {
        CasualSprite* sprite = m_sprites.Take();
        sprite->InitF(trackId, isShadow, aniSpeed, trackPos, lifeFrame, frames);
        return sprite;
    };
    CasualSprite* fish = take(false);
    // The shadow is a second pooled sprite with the same track, position and frames, and it needs
    // its own Update calls to keep up with the fish.
    if (withShadow) fish->SetShadow(take(true));
    return fish;
}

CasualNode* CasualObjectPool::GetCasualNode(int trackId, uint32_t trackPos, uint32_t lifeFrame) {
    CasualNode* fish = m_nodes.Take();
    fish->InitNode(trackId, trackPos, lifeFrame);
    return fish;
}

BulletSprite* CasualObjectPool::GetBulletSprite(const SpriteFrameManage::Frames& frames, int showNum,
                                                float delay, int addX, int addY) {
    if (showNum < 1 || frames.empty()) return nullptr;
    BulletSprite* bullet = m_bullets.Take();
    bullet->Init(frames, showNum, delay, addX, addY);
    return bullet;
}

NSprite* CasualObjectPool::GetFreeSprite(SpriteFrame* frame) {
    if (!frame) return nullptr;
    NSprite* sprite = m_plainSprites.Take();
    sprite->setSpriteFrame(frame);
    sprite->Init();
    return sprite;
}

NSprite* CasualObjectPool::GetFreeSprite(const std::string& file) {
    Texture2D* picture = TextureCache::getInstance()->addImage(file);
    if (!picture) return nullptr;
    NSprite* sprite = m_plainSprites.Take();
    sprite->initWithTexture(picture);
    sprite->Init();
    return sprite;
}

NSprite* CasualObjectPool::GetFreeSpriteFrameName(const std::string& name) {
    // An unknown name gives a null frame, which GetFreeSprite answers with null.
    return GetFreeSprite(SpriteFrameCache::getInstance()->getSpriteFrameByName(name));
}

void CasualObjectPool::ReturnBulletSprite(BulletSprite* bullet) {
    bullet->Reset();
    m_bullets.Return(bullet);
}

void CasualObjectPool::HalfUpdate() {
    // A half step only moves and turns the fish; taking one off the stage in here would change the
    // list under the loop.
    for (const auto& fish : m_sprites.Active()) fish->HalfUpdatePosition();
    for (const auto& fish : m_nodes.Active()) fish->HalfUpdatePosition();
}

void CasualObjectPool::ReleaseAll() {
    log("=== CasualObjectPool::ReleaseAll() ===");
    m_sprites.ReleaseAll();
    m_bullets.ReleaseAll();
    m_plainSprites.ReleaseAll();
    m_nodes.ReleaseAll();
}
