/*
 * Shows a banner for a VIP player who enters the game. ShowNotice reads the message and ShowTips
 * starts a timer of one second; OnTimer first waits, then has DelayShowTips build the banner, and
 * later removes the layer. Whether m_pAniDown is set tells these two phases apart. The shared
 * m_bVipTipShowing stays true from the notice until the layer exits.
 */
#include "lobby/shop/vip/VKVipIntoGameTips.h"

#include "app/BaseGlobal.h"
#include "common/ComMethod.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/vip/VipLevels.h"

namespace {

constexpr int kBannerTimer = 100;

Label* AddBannerText(Node* parent, const std::string& text, TextFont font) {
    Label* label = AddText(parent, text, {30, {255, 251, 235}, font, kLeft, Color3B{223, 0, 63}, 1}, {});
    label->setRotation3D({4, 0, 0});
    return label;
}

}  // namespace

void VKVipIntoGameTips::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("VK_VIP_res.plist");
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create("CHANGE_SPEEN_BTN", [this](Event*) { KeepPace(); }), this);
}

void VKVipIntoGameTips::onExit() {
    PZGameLayer::onExit();
    // Cleared here rather than in OnTimer, so that it's also cleared when the layer is taken away
    // before its time.
    Logic().m_bVipTipShowing = false;
    getEventDispatcher()->removeEventListenersForTarget(this);
}

void VKVipIntoGameTips::ShowNotice(Bytes message) {
    const auto notice = ReadRecord<VipPlayerIntoGameNotice>(message);
    // A message that can't be read leaves nothing to show, so the layer goes at once.
    notice ? ShowTips(*notice) : RemoveSoon(this);
}

void VKVipIntoGameTips::ShowTips(const VipPlayerIntoGameNotice& notice) {
    m_pPlayerIntoGameInfo = notice;
    Logic().m_bVipTipShowing = true;
    m_dStartTime = Clock::steadySeconds();
    SetTimer(kBannerTimer, 1);
}

void VKVipIntoGameTips::OnTimer(int id) {
    // Half a tick less than three and five, so that a tick on time isn't taken for an early one.
    constexpr double kWaits = 2.5, kStays = 4.5;
    // Time is read from the steady clock instead of counting ticks, so ticks that come faster
    // don't shorten the wait. With ticks on time, those at 1 and 2 seconds are passed over and the
    // third one acts.
    if (id != kBannerTimer || Clock::steadySeconds() - m_dStartTime < (m_pAniDown ? kStays : kWaits)) return;
    if (m_pAniDown) return RemoveSoon(this);
    // The clock starts anew, so the stay is counted from when the banner appears.
    m_dStartTime = Clock::steadySeconds();
    DelayShowTips();
}

void VKVipIntoGameTips::DelayShowTips() {
    const Size window = Director::getInstance()->getWinSize();
    const bool isUpright = window.width < window.height;
    const auto add = [&](const char* animation) {
        // The place is measured from the middle of the upper edge: a window of 720 x 1280 gives
        // (360, 1140), and one of 1280 x 720 gives (685, 638).
        const Vec2 place =
            Vec2{window.width / 2, window.height} + (isUpright ? Vec2{0, -140} : Vec2{45, -82});
        ExSkeletonAnimation* skeleton = AddSkeleton(this, "vorn_VIPjf_Eff_VIP", {animation}, place);
        skeleton->setScale(isUpright ? 0.7f : 1);
        return skeleton;
    };
    ExSkeletonAnimation* below = add("VIPjf_d");
    m_pAniDown = below;
    m_pAniUp = add("VIPjf_u");
    // A negative total is taken as 0 before the level is looked up.
    const int level = VK_LogicLayer::GetVip(std::max(m_pPlayerIntoGameInfo.iTotalInfullNum, 0));
    AttachToSlot(below, "user", CreateAvatar(level));
    AttachToSlot(below, "text", CreateTexts(level));
    KeepPace();
    // An update by 0 seconds sets the first pose without moving on, so that the avatar and the
    // texts are in their slots from the start.
    below->update(0);
    // Sent last, when all the new nodes are in place for the cameras.
    getEventDispatcher()->dispatchCustomEvent("REFRESH_CAMERA_MASK");
}

Node* VKVipIntoGameTips::CreateAvatar(int level) const {
    constexpr int kPlainFrame = 8;
    const VipPlayerIntoGameNotice& player = m_pPlayerIntoGameInfo;
    const int frame = RaVuzo_DedeViri::GetUserIconKuanType(level, kPlainFrame);
    RaVuzo_DedeViri* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(player.iUserID, player.szHeadUrl.Text(), player.iHeadID, {104, 104}, frame,
                         frame == kPlainFrame ? 22 : 35, {}, player.iHeadPropID);
    avatar->setCascadeOpacityEnabled(true);
    return avatar;
}

Node* VKVipIntoGameTips::CreateTexts(int level) const {
    constexpr int kLevelText = 184, kHasEnteredText = 185;
    Node* texts = Node::create();
    texts->setPosition(-35, 0);
    texts->setCascadeOpacityEnabled(true);
    Sprite* icon = AddFrame(texts, VipLevels::IconOf(level), {}, {.scale = 0.8f});
    // The name is looked up with one less than the level, but the icon with the level itself:
    // level 3 takes name 2 and icon 3.
    Label* title =
        AddBannerText(texts, FormatText(ActivityText(kLevelText), VipLevels::GetVipName(level - 1)), kBold);
    Label* name = AddBannerText(texts, m_pPlayerIntoGameInfo.szNickName.Text(), kSystem);
    // The name must be cut before the row is placed, because the placing goes by the widths of its
    // parts.
    BaseGlobal::CutTTFWidth(name, 160);
    ComMethod::BePlacedInTheMid2({icon, title, name}, {30, 19});
    AddBannerText(texts, ActivityText(kHasEnteredText), kBold)->setPosition(-173, -17);
    return texts;
}

void VKVipIntoGameTips::KeepPace() {
    const float speed = Director::getInstance()->getTimeScale();
    // Cancels the director's time scale: at speed 2 the skeletons run at 0.5 and so look as they
    // do at 1. At speed 0 they are left alone, as there's nothing to divide by. Before the banner
    // is built both references are empty and are passed over.
    for (const WeakRef<SkeletonAnimation>& skeleton : {m_pAniDown, m_pAniUp})
        if (skeleton && speed > 0) skeleton->setTimeScale(1 / speed);
}
