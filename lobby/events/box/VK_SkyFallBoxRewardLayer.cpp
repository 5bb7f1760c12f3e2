/*
 * Plays the claimed box's fall and opening over a mask, and lets an event inside the animation
 * start the reward's burst. Number and icon hang in slots of the burst's skeleton, so they move
 * with it.
 */
#include "lobby/events/box/VK_SkyFallBoxRewardLayer.h"

#include "app/Dialogs.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/events/EventParts.h"
#include "lobby/events/box/SkyFallBox.h"
#include "lobby/logic/Shorthands.h"

using namespace events;
using namespace sky_fall;

void VK_SkyFallBoxRewardLayer::onEnter() {
    PZGameLayer::onEnter();
    AddModalMask(this, 150);
    PlayEffect("get_box_award");
    ExSkeletonAnimation* box =
        AddSkeleton(this, kBoxSkeleton, {BoxAnimation(m_iType, "luo")}, ScreenMiddle(), 1);
    // Queued on the same track, so the opening waits for the fall to end instead of replacing it.
    box->addAnimation(0, BoxAnimation(m_iType, "kai"), false);
    box->setEventListener([this](TrackEntry*, const std::string& event) {
        if (event == "baojiang") ShowBurst();
    });
}

void VK_SkyFallBoxRewardLayer::ShowBurst() {
    constexpr int kByMailText = 470;
    log("bapjiang");
    ExSkeletonAnimation* burst = CreateSkeleton("vorn_award_EFF_universal", {"ani_cx_down", "ani_loop_down"});
    // Track 1 plays alongside track 0; the loop is queued behind the one-time part and then
    // repeats.
    burst->setAnimation(1, "ani_cx_up", false);
    burst->addAnimation(1, "ani_loop_up", true);
    AttachToSlot(burst, "shuzi", Comm_AniAwardMoney::CreateRewardNum(m_iKind, m_llAmount));
    AttachToSlot(burst, "daoju", Comm_AniAwardMoney::CreateRewardIcon(m_iKind, m_llAmount));
    PutAt(this, burst, ScreenMiddle(), 2);
    if (IsSpecialReward(m_iKind)) AddAwardNote(this, LobbyText(kByMailText), -142);
}
