#include "games/betting/missile/Missile_BounsLayer.h"

#include "framework/ModalMask.h"

namespace ns_brmissile {

namespace {

constexpr int kStarsToWin = 3;
constexpr float kStarWaits = 1, kStarFlies = 0.4f;

constexpr char kPickSkeleton[] = "vorn_jp_EFF_missile";

// Each hat waits for a time of its own before it stirs.
void KeepStirring(ExSkeletonAnimation* hat) {
    constexpr float kBeat = 1.33f;
    const auto play = [hat](const char* animation) {
        return CallFunc::create([=] { PlayMotion(hat, {.loop = animation}); });
    };
    const float wait = kBeat * static_cast<float>(Random::between(1, 8));
    hat->runAction(RepeatForever::create(Sequence::create(play("maozi_loop"), DelayTime::create(wait),
                                                          play("maozi_loop2"), DelayTime::create(kBeat))));
}

void CallBackSpineEvent(Node* star, const std::string& event) {
    constexpr const char* kTrail = "particleSystem";
    if (event == "fly")
        PutAt(star, ParticleSystem::create("vorn_flylizi_EFF_missile.plist"), {}, -2, kTrail)
            ->setDuration(20);
    if (event == "fly_end") star->removeChildByName(kTrail);
}

}  // namespace

std::deque<int> Missile_BounsLayer::createBonusResult(int tier) {
    std::deque<int> stars;
    for (int each = kMini; each <= kGrand; ++each)
        stars.insert(stars.end(), each == tier ? kStarsToWin : kStarsToWin - 1, each);
    const auto count = static_cast<int>(stars.size());
    for (int i = 0; i <= count / 2; ++i) std::swap(stars[i], stars[Random::between(0, count - 1)]);
    while (stars.back() != tier) stars.pop_back();
    return stars;
}

void Missile_BounsLayer::onEnter() {
    PZGameLayer::onEnter();
    AddModalMask(this, 0)->runAction(FadeTo::create(0.4f, 180));
    m_pEffects = PutAt(this, Node::create(), {}, 1);
    AddSkeleton(m_pEffects, kPickSkeleton, {"jp_cx"})->addAnimation(0, "dizuo_idle", false);
    PlaySound("airboom_special_jfjp");
    RunLater(this, 1.6f, [this] {
        AddBanners();
        showBonus();
    });
}

void Missile_BounsLayer::AddBanners() {
    for (int tier = kMini; tier <= kGrand; ++tier) {
        const std::string idle = "ban_" + TierName(tier) + "_idle";
        m_pBanners[tier - kMini] =
            AddSkeleton(m_pEffects, kPickSkeleton, tier == kGrand ? Motion{.loop = idle} : Motion{idle});
    }
}

void Missile_BounsLayer::showBonus() {
    constexpr float kRows[] = {250, 93, -61, -234};
    constexpr float kColumns[2][3] = {{-148, 113, 370}, {-5, 245, 519}};  // of every other row
    for (int hat = 0; hat < 12; ++hat) {
        const int row = hat / 3;
        const Vec2 place{kColumns[row % 2][hat % 3], kRows[row]};
        m_vcHats.push_back({AddSkeleton(this, kPickSkeleton, {}, place),
                            PutInvisibleButton(this, FormatText("hat%d", hat), {150, 122}, place,
                                               [this, hat] { OnBtnClick(hat); })});
        KeepStirring(m_vcHats.back().skeleton);
    }
}

void Missile_BounsLayer::OnBtnClick(int hat) {
    if (m_dqStars.empty()) return;
    const int tier = m_dqStars.front();
    m_dqStars.pop_front();
    const auto& [skeleton, button] = m_vcHats[hat];
    button->setEnabled(false);
    skeleton->stopAllActions();
    PlayMotion(skeleton, {"star_" + TierName(tier) + "_open", "star_" + TierName(tier) + "_loop"});
    PlaySound("airboom_special_jping");
    ThrowStar(tier, button->getPosition());
    if (m_dqStars.empty()) RunLater(this, kStarWaits + kStarFlies, [this, tier] { ShowTierWon(tier); });
}

void Missile_BounsLayer::ThrowStar(int tier, const Vec2& from) {
    constexpr Vec2 kFirstPlaces[kTiers] = {{-502, -203}, {-505, -68}, {-505, 74}, {-510, 228}};
    const auto before = static_cast<float>(m_iShownStars[tier - kMini]++);
    const Vec2 target = kFirstPlaces[tier - kMini] + Vec2{before * (tier == kGrand ? 61.5f : 56.5f), 0};
    ExSkeletonAnimation* star = AddSkeleton(m_pEffects, kPickSkeleton, {}, from);
    star->setEventListener(
        [star](TrackEntry*, const std::string& event) { CallBackSpineEvent(star, event); });
    PlayMotion(star, {"star_fly"});
    star->runAction(Sequence::create(DelayTime::create(kStarWaits),
                                     CallFunc::create([] { PlaySound("airboom_symbol_fly"); }),
                                     EaseSineOut::create(MoveTo::create(kStarFlies, target))));
}

void Missile_BounsLayer::ShowTierWon(int tier) {
    for (const Hat& hat : m_vcHats) hat.button->setEnabled(false);
    ExSkeletonAnimation* banner = m_pBanners[tier - kMini];
    const std::string won = "ban_" + TierName(tier) + "_zj";
    PlayMotion(banner, {tier == kGrand ? "ban_grand_zj_cx" : "", won});
    RunLater(this, 2, [this] { Command(m_pCallBack, kSendClaim); });
}

}  // namespace ns_brmissile
