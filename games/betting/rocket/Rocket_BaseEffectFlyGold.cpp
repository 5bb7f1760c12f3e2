/*
 * Runs the shower in two stages on timers. onEnter makes the hidden coins, each with a delay by
 * how many came before it; when the hops are over, fly sends them off from the back of m_vcCoins,
 * and the last one to arrive ends the layer through allFlyEnd.
 */
#include "games/betting/rocket/Rocket_BaseEffectFlyGold.h"

namespace ns_brrocket {

namespace {

constexpr float kBirthGap = 0.01f, kHopSeconds = 0.15f;
constexpr int kHopTag = 989;

std::string CoinFrame(int number) { return FormatText("aniFlyCoin%02d.png", number); }

void KeepSpinning(Sprite* coin) {
    std::vector<RefPtr<SpriteFrame>> frames;
    // The coin already shows frame 1, so the turn goes on with 2. Frames that can't be found are
    // left out.
    for (const int number : {2, 3, 4, 5, 6, 1})
        if (SpriteFrame* frame = SpriteFrameCache::getInstance()->getSpriteFrameByName(CoinFrame(number)))
            frames.push_back(frame);
    if (!frames.empty())
        coin->runAction(
            RepeatForever::create(Animate::create(Animation::createWithSpriteFrames(frames, 0.1f))));
}

}  // namespace

void Rocket_BaseEffectFlyGold::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("vornPlayerFlyCoin.plist");
    for (int i = 0; i < m_iCoins; ++i) BornGold();
    // With 20 coins the last hop starts at 0.19 and ends at 0.34 seconds, so 0.35 waits for all.
    RunLater(this, static_cast<float>(m_iCoins) * kBirthGap + kHopSeconds, [this] {
        for (size_t before = 0; before < m_vcCoins.size(); ++before) fly(m_vcCoins.rbegin()[before], before);
    });
}

Vec2 Rocket_BaseEffectFlyGold::RandPos(int x, int y) const {
    return m_ptStart + Vec2{static_cast<float>(Random::between(-x, x - 1)),
                            static_cast<float>(Random::between(-y, y - 1))};
}

void Rocket_BaseEffectFlyGold::BornGold() {
    Sprite* coin = AddFrame(this, CoinFrame(1), m_ptStart);
    coin->setScale(0.3f);
    coin->setVisible(false);
    KeepSpinning(coin);
    coin->runAction(Sequence::create(DelayTime::create(static_cast<float>(m_vcCoins.size()) * kBirthGap),
                                     Show::create(), JumpTo::create(kHopSeconds, RandPos(40, 40), 50, 1)))
        ->setTag(kHopTag);
    m_vcCoins.push_back(coin);
}

void Rocket_BaseEffectFlyGold::fly(Node* coin, size_t coinsBefore) {
    const bool isLast = coinsBefore + 1 == m_vcCoins.size();
    if (coinsBefore == 0 && !isLast) PlaySound("game_sha_money_1");
    // A hop that's still running would set the coin's place along with the flight.
    coin->stopActionByTag(kHopTag);
    coin->runAction(Sequence::create(
        DelayTime::create(static_cast<float>(coinsBefore) * 0.015f),
        EaseIn::create(BezierTo::create(1, {RandPos(80, 40), m_ptEnd, m_ptEnd}), 3.75f),
        CallFunc::create([this, coin, isLast] { isLast ? allFlyEnd() : coin->removeFromParent(); })));
}

void Rocket_BaseEffectFlyGold::allFlyEnd() {
    // Leaving the parent may destroy this layer, so the view is copied first.
    const ViewRef view = m_pView;
    removeFromParent();
    Command(view, kCoinsArrived);
}

}  // namespace ns_brrocket
