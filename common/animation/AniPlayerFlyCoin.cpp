#include "common/animation/AniPlayerFlyCoin.h"

#include <algorithm>

#include "common/animation/EaseInOutInOut.h"
#include "common/animation/SpineCache.h"
#include "framework/FormatText.h"

namespace {

const std::string kEffect = "vorn_viz_EFF_winner";
constexpr int kCoinPictures = 6;
constexpr float kScoreSeconds = 1.5f;
const Vec2 kScoreRise{0, 76};
constexpr float kGap = 0.11f;  // seconds between two coins

// Seconds from the first landing to the news of the last, which never comes while a coin is in the air.
float LastLanding(int count) {
    const auto coins = static_cast<float>(count);
    return (coins - 1) * std::max(0.5f / coins, kGap);
}

}  // namespace

void AniPlayerFlyCoin::setInfo(const Vec2& start, const Vec2& end, bool bendLeft, int coins,
                               const std::string& score, bool burst, bool winner) {
    m_ptStart = start;
    m_ptEnd = end;
    m_bBendLeft = bendLeft;
    m_iCoinCount = coins;
    if (!score.empty()) m_strScore = score;
    m_bBurst = burst;
    m_bWinner = winner;
}

void AniPlayerFlyCoin::setOneCoinFlyTime(float flySeconds, float startDelay) {
    m_fFlyTime = flySeconds;
    m_fStartDelay = startDelay;
}

void AniPlayerFlyCoin::setCallBackInfo(int id, IGameBaseCallBack* callBack) {
    m_iCallBackID = id;
    m_pCallBack = callBack;
}

void AniPlayerFlyCoin::Tell(Stage stage) {
    m_pCallBack.Call(&IGameBaseCallBack::CallBackGameAni, m_iCallBackID, stage);
}

void AniPlayerFlyCoin::onEnter() {
    constexpr float kShortestFlight = 0.1f;
    PZGameLayer::onEnter();
    AddPlist("vornPlayerFlyCoin.plist");
    if (m_fFlyTime < kShortestFlight) m_fFlyTime = 1;
    if (m_iCoinCount < 1) {
        scheduleAllOver(0);
        return;
    }
    for (int i = 0; i < m_iCoinCount; ++i) AddCoin(i);
    const float landed = m_fFlyTime + m_fStartDelay;
    scheduleOnce(&AniPlayerFlyCoin::CallBackPlaySound, m_fStartDelay + 0.3f);
    scheduleOnce(&AniPlayerFlyCoin::scheduleFirstFlyOver, landed);
    scheduleOnce(&AniPlayerFlyCoin::scheduleLastFlyOver, landed + LastLanding(m_iCoinCount));
}

void AniPlayerFlyCoin::onExit() {
    PZGameLayer::onExit();
    m_pCallBack = nullptr;
}

Animation* AniPlayerFlyCoin::SpinAnimation() const {
    constexpr int kFrames = kCoinPictures + 1;  // it ends on the picture that it began with
    const int first = Random::between(0, kCoinPictures - 1);
    Animation* animation = Animation::create();
    for (int k = 0; k < kFrames; ++k) {
        const std::string name = FormatText("aniFlyCoin%02d.png", (first + k) % kCoinPictures + 1);
        if (SpriteFrame* frame = SpriteFrameCache::getInstance()->getSpriteFrameByName(name)) {
            animation->addSpriteFrame(frame);
        }
    }
    animation->setDelayPerUnit(m_fFlyTime / kFrames);
    return animation;
}

void AniPlayerFlyCoin::AddCoin(int index) {
    constexpr float kScale = 0.32f, kVisiblePart = 0.99f;
    Sprite* coin = Sprite::create();
    coin->setVisible(false);
    coin->setPosition(m_ptStart);
    coin->setScale(kScale);
    auto* flight = BezierTo::create(m_fFlyTime, createBezierConf(m_ptStart, m_ptEnd, m_bBendLeft));
    auto* fade = Sequence::create(DelayTime::create(m_fFlyTime * kVisiblePart),
                                  FadeOut::create(m_fFlyTime * (1 - kVisiblePart)));
    auto* fly = Spawn::create(Animate::create(SpinAnimation()), EaseInOutInOut::create(flight), fade);
    coin->runAction(Sequence::create(DelayTime::create(m_fStartDelay),
                                     DelayTime::create(static_cast<float>(index) * kGap), Show::create(), fly,
                                     RemoveSelf::create()));
    addChild(coin);
}

BezierConfig AniPlayerFlyCoin::createBezierConf(const Vec2& start, const Vec2& end, bool bendLeft) {
    const Vec2 along = (end - start) / 16;
    const Vec2 aside = bendLeft ? Vec2{-along.y, along.x} : Vec2{along.y, -along.x};
    return {start + along * 5.0f + aside * 2.6f, end - along * 5.2f + aside * 2.0f, end};
}

float AniPlayerFlyCoin::ShowEffect(const std::string& animation, int order, float delay) {
    SpineCache* cache = SpineCache::GetInstance();
    SkeletonAnimation* effect = cache->getSpine(kEffect, kEffect + ".json");
    if (!effect) return 0;
    effect->setPosition(m_ptEnd);
    addChild(effect, order);
    effect->addAnimation(0, animation, false, delay);
    const float duration = cache->getSpineAniDuration(effect, animation);
    return duration > 0 ? delay + duration : 0;
}

void AniPlayerFlyCoin::ShowScore() {
    Label* score = Label::createWithBMFont("vorn_result_jf_add.fnt", m_strScore);
    score->setPosition(m_ptEnd + Vec2{0, -36});
    addChild(score, 4);
    if (m_bWinner) {
        score->setVisible(false);
        score->runAction(Sequence::create(DelayTime::create(0.45f), Show::create(),
                                          EaseSineOut::create(MoveBy::create(0.6f, kScoreRise)),
                                          FadeOut::create(0.45f)));
    } else {
        score->setOpacity(0);
        score->runAction(Sequence::create(FadeIn::create(0.15f),
                                          EaseSineOut::create(MoveBy::create(1.2f, kScoreRise)),
                                          FadeOut::create(0.15f)));
    }
}

float AniPlayerFlyCoin::ShowEffects() {
    float seconds = 0;
    if (m_bBurst) seconds = ShowEffect("baodian", 1, 0);
    if (m_bWinner) seconds = std::max(seconds, ShowEffect("winner", 3, m_bBurst ? 0.2f : 0));
    if (m_strScore.empty()) return seconds;
    ShowScore();
    return kScoreSeconds;
}

void AniPlayerFlyCoin::CallBackPlaySound(float) { Tell(kPlaySound); }

void AniPlayerFlyCoin::scheduleFirstFlyOver(float) {
    Tell(kFirstLanded);
    if (!isRunning()) return;
    // The show lasts until the last coin has landed, however short its effects are.
    const float lastLands = LastLanding(m_iCoinCount);
    const float seconds = ShowEffects();
    const bool hasMore = m_bBurst || m_bWinner || !m_strScore.empty();
    if (hasMore) scheduleOnce(&AniPlayerFlyCoin::scheduleAllOver, std::max(seconds, lastLands + 0.02f));
}

void AniPlayerFlyCoin::scheduleLastFlyOver(float) {
    Tell(kLastLanded);
    if (!m_bBurst && !m_bWinner && m_strScore.empty()) scheduleAllOver(0);
}

void AniPlayerFlyCoin::scheduleAllOver(float) {
    Tell(kOver);
    removeFromParent();
}
