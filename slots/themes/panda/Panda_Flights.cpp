#include "slots/themes/panda/Panda_Flights.h"

#include "common/pieces/Skeletons.h"
#include "slots/effects/TrailFlight.h"

namespace SLOTCOMMON_NS {

static float BearingOf(const Vec2& start, const Vec2& target) {
    return std::atan2(start.x - target.x, start.y - target.y) * 180 / 3.14f;
}

Panda_EffectBonus::Panda_EffectBonus(const Vec2& start, const Vec2& target, std::function<void()> onArrival) {
    ExSkeletonAnimation* coin = AddSkeleton(this, Panda::kAwardAni, {.loop = Panda::kAwardFlies}, start);
    coin->setRotation(BearingOf(start, target));
    const auto land = [coin] {
        coin->setRotation(0);
        PlayMotion(coin, {Panda::kAwardLands});
    };
    coin->runAction(Sequence::create(
        MoveTo::create(FlightSeconds(start, target, 0.0011f, 0.33f, 0.66f), target), CallFunc::create(land),
        DelayTime::create(0.2f), CallFunc::create(std::move(onArrival)), DelayTime::create(0.3f),
        CallFunc::create([this] { removeFromParent(); })));
}

Panda_EffectEffectFlyGold::Panda_EffectEffectFlyGold(const Vec2& start, const Vec2& target)
    : Slot_BaseEffectFlyGold(nullptr) {
    init(1, 10, start, target);
}

void Panda_EffectEffectFlyGold::onEnter() {
    constexpr float kLongestFlight = 1;
    Slot_BaseEffectFlyGold::onEnter();
    m_pGoldNode = Node::create();
    addChild(m_pGoldNode.get());
    for (int coin = 0; coin < m_iGoldCount; ++coin) BornGold(1);
    scheduleOnce(&Slot_BaseEffectFlyGold::scheduleBeginUpdate, 0.03f);
    RemoveAfter(this, kLongestFlight);
}

void Panda_EffectEffectFlyGold::scheduleBeginUpdate(float) {
    for (int number = m_iGoldCount - 1; number >= 0; --number) CoinFly(m_vcGold[number], number);
}

void Panda_EffectEffectFlyGold::CoinFly(Sprite* coin, int number) {
    const auto around = [](int most) { return static_cast<float>(Random::between(-most, most - 1)); };
    const Vec2 start = m_ptStart + Vec2(around(10), around(10)), end = m_ptEnd + Vec2(around(15), around(15));
    const float seconds = FlightSeconds(start, end, 0.0009f, 0.27f, 0.54f);
    coin->setPosition(start);
    coin->setRotation(around(30) + BearingOf(start, end));
    coin->setVisible(false);
    coin->runAction(Sequence::create(
        DelayTime::create((number - 1) * (number - 1) * 0.0025f + 0.03f), Show::create(),
        Spawn::create(MoveTo::create(seconds, end), ScaleTo::create(seconds, 0.3f)), RemoveSelf::create()));
}

}  // namespace SLOTCOMMON_NS
