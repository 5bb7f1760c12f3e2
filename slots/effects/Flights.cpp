/*
 * Flies coins over the game and tells the main screen, by the flight's id, when the first and the
 * last have arrived, so that it can go on. Callers give the start and id with init, or
 * initFlagInfo, before the flight begins, since the actions are built from these fields. The
 * screen is held weakly and the callbacks are skipped once it's gone. The heap and the activity
 * coin start by themselves on entering the stage, while single coins wait for BornGold and the
 * scheduled update.
 */
#include "slots/effects/Flights.h"

#include "app/GameSceneBase.h"
#include "common/animation/AniPlayerFlyCoin.h"
#include "common/hooks/ItemHooks.h"
#include "common/pieces/Pictures.h"
#include "framework/FormatText.h"
#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kCoinsSound = "game_sha_money_1";
constexpr int kCoinAppears = 989;  // the tag of that action

bool IsTopBarLowered() { return GameSceneBase::m_ptBOffset.y > 0; }

// For x = 40 the bounds are -40 and 39.
Vec2 RandomOffset(int x, int y) { return Vec2(Random::between(-x, x - 1), Random::between(-y, y - 1)); }

}  // namespace

// --- the heap of coins

Slot_BaseEffectFlyGoldNew::Slot_BaseEffectFlyGoldNew(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

void Slot_BaseEffectFlyGoldNew::init(int id, const Vec2& start, int type) {
    m_iFlyId = id;
    m_ptStart = start;
    m_iFlyType = type;
}

// The whole heap moves as one node: firstFlyEnd comes 0.4 seconds after it sets off,
// scheduleAllFlyEnd another 0.7 seconds later. The actions belong to the child, so they end if
// this layer is removed before.
void Slot_BaseEffectFlyGoldNew::onEnter() {
    constexpr float kMoving = 0.4f, kLanding = 0.7f;
    PZGameLayer::onEnter();
    auto* coins = make<Slot_BaseAniCollectJinbi>("vorn_collectcoins_EFF_universal", m_iFlyType);
    addChild(coins);
    const auto setOff = [this, coins] {
        coins->runAction(
            Sequence::create(MoveTo::create(kMoving, Target()), CallFunc::create([this] { firstFlyEnd(); }),
                             DelayTime::create(kLanding), CallFunc::create([this] { scheduleAllFlyEnd(); })));
    };
    coins->StartStages({{"weiyi", setOff}});
    Slot_BaseSound::PlayEffectSound(kCoinsSound);
}

// Measured from the middle of the window. Upright and 1280 high, the heap goes to y = 640 - 720 =
// -80, or to -140 under a lowered top bar; in a wide window of 1600 it goes to x = 640 - 800 =
// -160. With any other type the target is the middle itself.
Vec2 Slot_BaseEffectFlyGoldNew::Target() const {
    const Size window = Director::getInstance()->getWinSize();
    if (m_iFlyType == kUpright) return {0, window.height / 2 - (IsTopBarLowered() ? 780 : 720)};
    return m_iFlyType == kWide ? Vec2(640 - window.width / 2, 0) : Vec2();
}

void Slot_BaseEffectFlyGoldNew::firstFlyEnd() {
    if (m_pMainUILayer) m_pMainUILayer->CallBackFirstFlyEnd(m_iFlyId);
}

void Slot_BaseEffectFlyGoldNew::scheduleAllFlyEnd() {
    if (m_pMainUILayer) m_pMainUILayer->CallBackAllFlyEnd(m_iFlyId);
}

// --- single coins

Slot_BaseEffectFlyGold::Slot_BaseEffectFlyGold(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

void Slot_BaseEffectFlyGold::init(int id, int count, const Vec2& start, const Vec2& end) {
    m_iFlyId = id;
    m_iGoldCount = count;
    m_ptStart = start;
    m_ptEnd = end;
}

// Does nothing until m_pGoldNode is set. Call it once for each coin: the coins born before set the
// delay, so the fifth one shows after 0.04 seconds. A scale of exactly 1 stands for the usual 0.3.
void Slot_BaseEffectFlyGold::BornGold(float scale) {
    if (!m_pGoldNode) return;
    const auto frameName = [](int number) { return FormatText("aniFlyCoin%02d.png", number); };
    Animation* turn = Animation::createWithSpriteFrames({}, 0.1f);
    for (const int number : {2, 3, 4, 5, 6, 1})
        turn->addSpriteFrame(SpriteFrameCache::getInstance()->findSpriteFrame(frameName(number)));

    Sprite* coin = CreateFrame(frameName(1), scale == 1 ? 0.3f : scale);
    coin->setPosition(m_ptStart + RandomOffset(40, 40));
    coin->setVisible(false);
    if (!turn->getFrames().empty()) coin->runAction(RepeatForever::create(Animate::create(turn)));
    // The jump ends where it began, so the coin only hops up by 50 and falls back.
    Action* appear = Sequence::create(DelayTime::create(m_vcGold.size() * 0.01f), Show::create(),
                                      JumpTo::create(0.15f, coin->getPosition(), 50, 1));
    // By this tag fly stops the hop, as two actions that both set the position would disturb each
    // other.
    appear->setTag(kCoinAppears);
    coin->runAction(appear);
    m_pGoldNode->addChild(coin);
    m_vcGold.emplace_back(coin);
}

Vec2 Slot_BaseEffectFlyGold::RandPos() { return m_ptStart + RandomOffset(80, 40); }

// Runs for a single frame, as it unschedules itself first. The count is cut to the coins that were
// really born; with none, both ends are reported at once, so the screen still hears them.
void Slot_BaseEffectFlyGold::update(float) {
    unscheduleUpdate();
    m_iGoldCount = std::clamp(m_iGoldCount, 0, static_cast<int>(m_vcGold.size()));
    m_vcGold.resize(m_iGoldCount);
    if (m_vcGold.empty()) {
        firstFlyEnd();
        return allFlyEnd();
    }
    // The coin born last goes first. The count must fall only after the call, because fly reads
    // from it which coin this is.
    for (; m_iGoldCount > 0; --m_iGoldCount) fly(m_vcGold[m_iGoldCount - 1]);
}

// Expects m_iGoldCount to include this coin. With three coins it is 3, 2, 1, which makes launched
// 0, 1, 2 and the delays 0, 0.015 and 0.03 seconds. A lone coin is first and last at once: it
// reports both ends, and makes no sound.
void Slot_BaseEffectFlyGold::fly(Sprite* coin) {
    constexpr float kGap = 0.015f, kSeconds = 1, kEaseRate = 3.75f;
    const int launched = static_cast<int>(m_vcGold.size()) - m_iGoldCount;
    const bool isFirst = launched == 0, isLast = m_iGoldCount == 1;
    coin->stopActionByTag(kCoinAppears);
    if (isFirst && !isLast) playSound();
    const auto arrive = [this, isFirst, isLast] {
        // The screen may drop this layer in the first callback; the reference keeps it until the
        // second is done.
        const RefPtr<Node> alive(this);
        if (isFirst) firstFlyEnd();
        if (isLast) allFlyEnd();
    };
    auto* curve = BezierTo::create(kSeconds, {RandPos(), m_ptEnd, m_ptEnd});
    // The ease raises the time to the power of 3.75: after half a second only about 7 percent of
    // the curve is behind the coin, and it rushes in at the end.
    coin->runAction(Sequence::create(DelayTime::create(launched * kGap), EaseIn::create(curve, kEaseRate),
                                     CallFunc::create(arrive), RemoveSelf::create()));
}

void Slot_BaseEffectFlyGold::playSound() { Slot_BaseSound::PlayEffectSound(kCoinsSound); }

void Slot_BaseEffectFlyGold::firstFlyEnd() {
    if (m_pMainUILayer) m_pMainUILayer->CallBackFirstFlyEnd(m_iFlyId);
}

void Slot_BaseEffectFlyGold::allFlyEnd() {
    if (m_pMainUILayer) m_pMainUILayer->CallBackAllFlyEnd(m_iFlyId);
}

// --- an activity coin

Slot_BaseEffectFlyFlag::Slot_BaseEffectFlyFlag(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

void Slot_BaseEffectFlyFlag::initFlagInfo(const Vec2& start, const Vec2&) {
    const float height = Director::getInstance()->getWinSize().height;
    m_ptStart = start;
    // Upright and 1280 high, that is (332, 1245), or y = 1190 under a lowered top bar; wide and
    // 720 high, (368, 684).
    m_ptEnd = ScreenState::IsUpright() ? Vec2(332, height - (IsTopBarLowered() ? 90 : 35))
                                       : Vec2(368, height / 2 + 324);
}

void Slot_BaseEffectFlyFlag::onEnter() {
    constexpr Vec2 kOnCell{60, -50};
    PZGameLayer::onEnter();
    Sprite* flag = AddFrame(this, VK_LogicLayer::GetActIconSprName(kActivityCoinInGame), m_ptStart + kOnCell,
                            {.scale = 0.8f});
    // The coin appears 50 below the start and sinks to 100 below it with the usual path, straight
    // down, since x keeps the same offset. The curve then has to begin at this very point, or the
    // coin would jump.
    const Vec2 low = m_ptStart + Vec2(kOnCell.x, -m_path.drop);
    flag->runAction(
        Sequence::create(Spawn::create(MoveTo::create(m_path.dropSeconds, low),
                                       ScaleTo::create(m_path.dropSeconds, m_path.scale)),
                         BezierTo::create(m_path.flySeconds, createBezierConf(low, m_ptEnd, m_ptStart.x > 0)),
                         CallFunc::create([this] {
                             // The callback may already take this layer off the stage, so the
                             // reference keeps it valid for the removal that follows.
                             const RefPtr<Node> alive(this);
                             CallBackFlyFlagEnd();
                             removeFromParent();
                         })));
}

BezierConfig Slot_BaseEffectFlyFlag::createBezierConf(const Vec2& from, const Vec2& to, bool bendLeft) {
    return AniPlayerFlyCoin::createBezierConf(from, to, bendLeft);
}

void Slot_BaseEffectFlyFlag::CallBackFlyFlagEnd() {
    if (m_pMainUILayer) m_pMainUILayer->CallBackFlyFlagEnd();
}

}  // namespace SLOTCOMMON_NS
