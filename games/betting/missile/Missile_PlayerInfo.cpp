#include "games/betting/missile/Missile_PlayerInfo.h"

#include "common/pictures/RaVuzo_DedeViri.h"
#include "lobby/logic/Shorthands.h"

namespace ns_brmissile {

void Missile_PlayerInfo::initPlayerInfo(bool own, const B_PlayerNode& player) {
    m_bOwn = own;
    m_player = player;
}

void Missile_PlayerInfo::onEnter() {
    constexpr int kPlainFrame = 11;
    PZGameLayer::onEnter();
    const int prop = Logic().JudgePropTime(m_player.m_iInfo7) >= 1 ? m_player.m_iInfo7 : 0;
    const int frame = RaVuzo_DedeViri::GetUserIconKuanType(m_player.m_cVipType, kPlainFrame);
    RaVuzo_DedeViri* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(m_player.m_iUserID, m_player.m_szHeadImg, m_player.m_iInfo5, {76, 76}, frame,
                         frame == kPlainFrame ? 14 : 24, "", prop, 28);
    m_pAvatar = PutAt(this, avatar);
    if (!m_bOwn) setScale(0.8f);
}

void Missile_PlayerInfo::ShowCoinAni() {
    constexpr float kFadeSeconds = 0.5f;
    AddSkeleton(this, kMainSkeleton, {"txk_coin"}, {}, 1);
    setLocalZOrder(10);
    ComMethod::enableCascadeOpacityRecursively(m_pAvatar);
    m_pAvatar->runAction(
        Sequence::create(DelayTime::create(kLeaveSeconds - kFadeSeconds), FadeOut::create(kFadeSeconds)));
    RemoveAfter(this, kLeaveSeconds);
    setCameraMask(kTableCamera);
}

}  // namespace ns_brmissile
