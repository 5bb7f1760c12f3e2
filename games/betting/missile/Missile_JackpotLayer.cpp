#include "games/betting/missile/Missile_JackpotLayer.h"

#include "common/MoneyText.h"

namespace ns_brmissile {

void Missile_JackpotLayer::onEnter() {
    PZGameLayer::onEnter();
    Node* bar = AddFrame(this, "XK_missile_jp_top_bg.png", {0, 326});
    AddFrame(bar, "XK_missile_jp_top_icon_rule.png", {160, 46});
    m_pBtnRule = PutInvisibleButton(bar, "btnJackpot", bar->getContentSize(), MiddleOf(*bar), [this] {
        PlayTap();
        Command(m_pCallBack, kShowJackpotRules);
    });
    m_pBtnRule->setEnabled(false);
    AddFrame(bar, "XK_missile_jp_top_title.png", {245, 47});
    m_pPool = AddDigits(bar, "XK_missile_jp_num.fnt", "0", {473, 48}, {.kerning = -5});
    m_pPool->setName("pool");

    m_pLock = PutAt(bar, Node::create(), {380, 44}, 0, "jackpotLock");
    AddFrame(m_pLock, "XK_missile_jp_top_lock_mask.png");
    AddFrame(m_pLock, "XK_missile_jp_top_lock.png", {-110, -31});
    m_pLockText = PutAt(m_pLock, CreateText("", {20, {123, 125, 208}}), {21, -29}, 0, "pLb");
    m_pLock->setVisible(false);

    m_pStreak = PutAt(bar, Node::create(), {382, 34});
    AddFrame(m_pStreak, "XK_missile_jp_top_limit.png", {-98, -22});
    m_pSegments = PutAt(m_pStreak, Node::create(), {}, 0, "jackpotSegments");
    m_pStreak->setVisible(false);
}

void Missile_JackpotLayer::SetJPMoney(int64_t pool) {
    m_pPool->stopAllActions();
    if (pool <= m_llShown) return ShowPool(pool);
    m_pPool->runAction(Roll(1, m_llShown, pool, [this](int64_t shown) { ShowPool(shown); }));
}

void Missile_JackpotLayer::ShowPool(int64_t pool) {
    m_llShown = pool;
    SetFitted(m_pPool, Money(pool, kGrouped), 308, 5);
}

void Missile_JackpotLayer::RefreshJPProgress() {
    constexpr int kLeastStakeLine = 26;
    const Missile_RoomInfo& room = Room();
    const bool takesPart = room.m_iBetIndex >= room.m_iJpMinBetIndex;
    m_pLock->setVisible(!takesPart);
    m_pStreak->setVisible(takesPart);
    if (takesPart) return ShowSegments(room.MostWins(), room.m_iContinueWinNum);
    m_pLockText->setString(FormatText(MissileText(kLeastStakeLine),
                                      Money(room.GetTotalBetMoney(room.m_iJpMinBetIndex), kGrouped)));
}

void Missile_JackpotLayer::ShowSegments(int count, int lit) {
    constexpr float kWidth = 186, kGap = 2, kLightWidth = 22;
    constexpr int kMostThatFit = 93;
    count = std::min(count, kMostThatFit);
    m_pSegments->removeAllChildren();
    for (int i = 0; i < count; ++i) {
        const float step = (kWidth + kGap) / static_cast<float>(count), width = step - kGap;
        Node* segment = AddStretched(m_pSegments, "XK_missile_jp_top_limit_bg.png", {width, 16},
                                     {step * static_cast<float>(i) - 45, -21}, {.anchor = kLeft});
        if (i >= lit) continue;
        Node* light = AddStretched(segment, "XK_missile_jp_top_limit_bg2.png", {}, MiddleOf(*segment),
                                   {.insets = {7, 7, 5, 5}, .name = "pWin"});
        light->setScaleX(width / kLightWidth);
    }
}

}  // namespace ns_brmissile
