#include "games/betting/missile/Missile_BounsWin.h"

#include "common/MoneyText.h"
#include "framework/ModalMask.h"

namespace ns_brmissile {

namespace {
constexpr char kAwardSkeleton[] = "vorn_jpaward_EFF_missile";
}

void Missile_BounsWin::onEnter() {
    PZGameLayer::onEnter();
    const auto onTap = [this] {
        if (m_bCounted) Command(m_pCallBack, kJackpotShown);
    };
    AddModalMask(this, 0, onTap)->runAction(FadeTo::create(0.3f, 128));
    AddSkeleton(this, kAwardSkeleton, {TierName(m_iTier), TierName(m_iTier) + "_loop"});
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
    const auto show = [amount](int64_t coins) { SetFitted(amount, Money(coins, kGrouped), 759, 2); };
    const auto burst = [this] {
        m_bCounted = true;
        AddSkeleton(this, kAwardSkeleton, {"shuzi_bao"});
    };
    amount->runAction(Sequence::create(Roll(m_fSeconds, 0, m_llCoins, show), CallFunc::create(burst)));
}

}  // namespace ns_brmissile
