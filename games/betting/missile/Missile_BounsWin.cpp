#include "games/betting/missile/Missile_BounsWin.h"

#include "common/animation/PlayThenLoop.h"
#include "framework/ModalMask.h"

namespace ns_brmissile {

namespace {
ExSkeletonAnimation* AwardSkeleton() { return CreateSkeleton("vorn_jpaward_EFF_missile"); }
}  // namespace

void Missile_BounsWin::onEnter() {
    PZGameLayer::onEnter();
    const auto onTap = [this] {
        if (m_bCounted) Command(m_pCallBack, kJackpotShown);
    };
    AddModalMask(this, 0, onTap)->runAction(FadeTo::create(0.3f, 128));
    PlayThenLoop(PutAt(this, AwardSkeleton()), TierName(m_iTier), TierName(m_iTier) + "_loop");
    PlaySound("airboom_special_jpaward");
    CountCoins();
    scheduleOnce(&Missile_BounsWin::scheduleAutoGet, 10);
}

void Missile_BounsWin::CountCoins() {
    Label* amount = AddDigits(this, "XK_missile_jp_num2.fnt", "0", {0, -108});
    amount->setName("jackpotCoins");
    amount->setOpacity(0);
    amount->runAction(FadeIn::create(0.5f));
    PlaySound("airboom_special_jpaward");
    const auto show = [amount](int64_t coins) { SetFitted(amount, Money(coins, 1), 759, 2); };
    const auto burst = [this] {
        m_bCounted = true;
        Start(PutAt(this, AwardSkeleton()), "shuzi_bao");
    };
    amount->runAction(Sequence::create(Roll(m_fSeconds, 0, m_llCoins, show), CallFunc::create(burst)));
}

}  // namespace ns_brmissile
