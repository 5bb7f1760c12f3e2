#include "games/qiuqiu/QiuQiu_HeGuanAni.h"

#include "framework/RunLater.h"
#include "games/qiuqiu/QiuQiuTable.h"
#include "games/table/TableParts.h"

namespace ns_qiuqiu_qv_game {

namespace {

enum DealerTrack { kEyesTrack, kHandsTrack };
enum DealerAnimation { kDealerDeals, kDealerBlinks };

}  // namespace

void QiuQiu_HeGuanAni::onEnter() {
    Node::onEnter();
    m_pHeGuanSpine = PutSkeleton(this, "viz_game_heguan");
    m_pHeGuanSpine->setCompleteListener([this](const TrackEntry* entry) { CallBackTrackEnd(*entry); });
    PlayBlinkEyes();
    m_pHeGuanSpine->update(0);
}

void QiuQiu_HeGuanAni::onExit() {
    Node::onExit();
    stopAllActions();
    Drop(m_pHeGuanSpine);
    m_bDealing = false;
}

void QiuQiu_HeGuanAni::PlayBlinkEyes() {
    m_pHeGuanSpine->setAnimation(kEyesTrack, AnimationName(m_pHeGuanSpine, kDealerBlinks), false);
}

void QiuQiu_HeGuanAni::PlayBeginDealAni() {
    if (!m_pHeGuanSpine || std::exchange(m_bDealing, true)) return;
    m_pHeGuanSpine->setAnimation(kHandsTrack, AnimationName(m_pHeGuanSpine, kDealerDeals), false);
}

void QiuQiu_HeGuanAni::CallBackTrackEnd(const TrackEntry& entry) {
    if (entry.trackIndex == kHandsTrack) {
        m_bDealing = false;
    } else {
        RunLater(this, static_cast<float>(Random::between(3, 4)), [this] { PlayBlinkEyes(); });
    }
}

}  // namespace ns_qiuqiu_qv_game
