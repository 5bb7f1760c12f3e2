#include "common/PointingHand.h"

Sprite* PointAt(Sprite* hand, const Vec2& place, const Vec2& sway, float scale, float seconds) {
    constexpr float kBreath = 1.05f;
    const auto move = [=](const Vec2& way) { return EaseSineInOut::create(MoveBy::create(seconds, way)); };
    hand->setPosition(place);
    hand->setScale(scale);
    hand->runAction(RepeatForever::create(
        Sequence::create(ScaleTo::create(seconds, scale), ScaleTo::create(seconds, scale * kBreath))));
    hand->runAction(RepeatForever::create(Sequence::create(move(sway), move(-sway))));
    return hand;
}

void Bob(Node* hint, const Vec2& way) {
    constexpr float kSeconds = 0.4f;
    hint->runAction(RepeatForever::create(
        Sequence::create(MoveBy::create(kSeconds, way), MoveBy::create(kSeconds, -way))));
}
