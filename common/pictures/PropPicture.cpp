#include "common/pictures/PropPicture.h"

#include "common/animation/SpineCache.h"

Sprite* CreatePropPicture(const PropLook& look) {
    if (look.picture.empty()) return Sprite::create();
    return look.isPictureFile ? Sprite::create(look.picture)
                              : Sprite::createWithSpriteFrameName(look.picture);
}

SkeletonAnimation* CreatePropSkeleton(const PropLook& look, float scale) {
    SkeletonAnimation* skeleton = SpineCache::GetInstance()->getSpine(look.skeleton);
    if (!skeleton || !skeleton->setAnimation(0, look.animation, look.loop.empty())) return nullptr;
    if (!look.loop.empty()) skeleton->addAnimation(0, look.loop, true);
    skeleton->update(0);
    skeleton->setScale(scale);
    skeleton->setPosition(-360 * scale, -210 * scale);
    skeleton->setCascadeColorEnabled(true);
    skeleton->setCascadeOpacityEnabled(true);
    return skeleton;
}
