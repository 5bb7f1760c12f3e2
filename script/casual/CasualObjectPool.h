// Fish, bullets and sparks come and go many times a second, so they are used again.
#pragma once

#include "script/casual/BulletSprite.h"
#include "script/casual/CasualNode.h"
#include "script/casual/CasualSprite.h"
#include "script/casual/NSprite.h"
#include "script/casual/PoolList.h"

// The nodes say themselves when they come on stage, and belong to the pool again when they leave it. What
// can't be shown, for lack of a picture or a copy, is null.
class CasualObjectPool {
public:
    static CasualObjectPool* getInstance();
    // Makes so many free ones ahead of their use.
    void InitPoolCacheSize(int sprites, int bullets);

    CasualSprite* GetCasualSprite(int fishType, int trackId, bool withShadow, int aniSpeed, uint32_t trackPos,
                                  uint32_t lifeFrame);
    CasualNode* GetCasualNode(int trackId, uint32_t trackPos, uint32_t lifeFrame);
    BulletSprite* GetBulletSprite(const SpriteFrameManage::Frames& frames, int showNum, float delay, int addX,
                                  int addY);
    NSprite* GetFreeSprite(SpriteFrame* frame);
    NSprite* GetFreeSprite(const std::string& file);
    NSprite* GetFreeSpriteFrameName(const std::string& name);

    void RemoveAddingSprite(CasualSprite* fish) { m_sprites.Entered(fish); }
    void RemoveAddingSprite(CasualNode* fish) { m_nodes.Entered(fish); }
    void RemoveAddingSprite(BulletSprite* bullet) { m_bullets.Entered(bullet); }
    void RemoveAddingSprite(NSprite* sprite) { m_plainSprites.Entered(sprite); }
    void ReturnCasualSprite(CasualSprite* fish) { m_sprites.Return(fish); }
    void ReturnCasualNode(CasualNode* fish) { m_nodes.Return(fish); }
    void ReturnBulletSprite(BulletSprite* bullet);
    void ReturnNSprite(NSprite* sprite) { m_plainSprites.Return(sprite); }

    // The half step of all fish on stage.
    void HalfUpdate();
    // Lets go of all. Those on stage stay there, without half steps.
    void ReleaseAll();

private:
    PoolList<CasualSprite> m_sprites;
    PoolList<CasualNode> m_nodes;
    PoolList<BulletSprite> m_bullets;
    PoolList<NSprite> m_plainSprites;
};
