#include "common/pictures/PropPicture.h"

#include "common/animation/SpineCache.h"
#include "common/pieces/Skeletons.h"

Sprite* CreatePropPicture(const PropLook& look) {
    if (look.picture.empty()) return Sprite::create();
    return look.isPictureFile ? Sprite::create(look.picture)
                              : Sprite::createWithSpriteFrameName(look.picture);
}

SkeletonAnimation* CreatePropSkeleton(const PropLook& look, float scale) {
    SkeletonAnimation* skeleton = SpineCache::GetInstance()->getSpine(look.skeleton);
    if (!skeleton || !skeleton->findAnimation(look.animation)) return nullptr;
    PlayMotion(skeleton, {look.animation, look.loop.empty() ? look.animation : look.loop});
    skeleton->setScale(scale);
    skeleton->setPosition(-360 * scale, -210 * scale);
    skeleton->setCascadeColorEnabled(true);
    skeleton->setCascadeOpacityEnabled(true);
    return skeleton;
}
