#include "common/PointingHand.h"

Sprite* PointAt(Sprite* hand, const Vec2& place, const Vec2& sway) {
    constexpr float kSeconds = 0.8f, kScale = 0.8f, kLargeScale = 0.84f;
    const auto move = [](const Vec2& way) { return EaseSineInOut::create(MoveBy::create(kSeconds, way)); };
    hand->setPosition(place);
    hand->setScale(kScale);
    hand->runAction(RepeatForever::create(
        Sequence::create(ScaleTo::create(kSeconds, kScale), ScaleTo::create(kSeconds, kLargeScale))));
    hand->runAction(RepeatForever::create(Sequence::create(move(sway), move(-sway))));
    return hand;
}
