#include "games/qiuqiu/QiuQiu_HeGuanAni.h"

#include "framework/RunLater.h"
#include "games/qiuqiu/QiuQiuTable.h"
#include "games/table/TableParts.h"

namespace ns_qiuqiu_qv_game {

namespace {

enum DealerTrack { kEyesTrack, kHandsTrack };
enum DealerAnimation { kDealerDeals, kDealerBlinks };

void PlayOnTrack(SkeletonAnimation* dealer, DealerTrack track, DealerAnimation animation) {
    if (const SkeletonClip* clip = Clip(animation).In(dealer)) dealer->setAnimation(track, clip->name, false);
}

}  // namespace

void QiuQiu_HeGuanAni::onEnter() {
    Node::onEnter();
    m_pHeGuanSpine = AddSkeleton(this, "viz_game_heguan", {});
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

void QiuQiu_HeGuanAni::PlayBlinkEyes() { PlayOnTrack(m_pHeGuanSpine, kEyesTrack, kDealerBlinks); }

void QiuQiu_HeGuanAni::PlayBeginDealAni() {
    if (!m_pHeGuanSpine || std::exchange(m_bDealing, true)) return;
    PlayOnTrack(m_pHeGuanSpine, kHandsTrack, kDealerDeals);
}

void QiuQiu_HeGuanAni::CallBackTrackEnd(const TrackEntry& entry) {
    if (entry.trackIndex == kHandsTrack) {
        m_bDealing = false;
    } else {
        RunLater(this, static_cast<float>(Random::between(3, 4)), [this] { PlayBlinkEyes(); });
    }
}

}  // namespace ns_qiuqiu_qv_game
