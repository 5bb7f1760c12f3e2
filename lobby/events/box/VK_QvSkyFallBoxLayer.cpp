/*
 * Keeps the three boxes and drives what the table shows of them. A notice passes through TakeBox,
 * which stores opening times as server seconds; after that the icon's timer and the cards work out
 * each state from the clock. A tap on the icon opens the window, and a claim made on a card comes
 * back to GetBoxReward, goes to the server and ends in TakeReward, which empties the place, shows
 * the reward and tells the host. m_bBusy spans that whole way, while m_bFalling stops the icon
 * from opening the window during a fall.
 */
#include "lobby/events/box/VK_QvSkyFallBoxLayer.h"

#include "app/Dialogs.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"
#include "lobby/events/EventParts.h"
#include "lobby/events/box/VK_SkyFallBoxRewardLayer.h"
#include "lobby/events/box/VK_SkyFallBoxUI.h"
#include "lobby/logic/Shorthands.h"

using namespace events;
using namespace sky_fall;

namespace {

constexpr const char* kBoxButton = "BoxBtn";

// Places count from 0 to 2 here and in the notices; the claim request counts from 1.
bool IsPlace(int place) { return place >= 0 && place < kPlaces; }

}  // namespace

void VK_QvSkyFallBoxLayer::onEnter() {
    constexpr int kIconTimer = 100;
    PZGameLayer::onEnter();
    AddSheets(this, {"XKVZ_tjlb.plist", "XKVZ_tjlb_word.plist", "VK_lobby_award.plist"});
    // Runs from the start, though OnTimer does nothing until there is an icon.
    SetTimer(kIconTimer, 1);
}

// --- notices

void VK_QvSkyFallBoxLayer::TakeBox(int place, UserTJBXActOneBoxInfo box) {
    // StateOf compares with the server's clock, so the wait becomes a moment: 600 seconds at
    // server time 1000000 is stored as 1000600.
    box.iOpenTime = AddAmount<int>(box.iOpenTime, VK_LogicLayer::GetServerTime());
    m_boxes[place] = box;
}

void VK_QvSkyFallBoxLayer::OnSetBoxData(const GetTJBXUserInfoNotice& notice) {
    m_iUnlockVip = notice.iUnlockVip;
    for (int place = 0; place < kPlaces; ++place) TakeBox(place, notice.boxes[place]);
    log("OnSetBoxData");
    // Another status leaves an icon that is already up alone.
    if (notice.iStatus == 0) ShowBoxIcon(true);
    if (m_pBoxUI) m_pBoxUI->RefreshBoxUI();
}

void VK_QvSkyFallBoxLayer::HandleGetOneBox(const CreateOneTJBXInfoNotice& notice) {
    constexpr int kNoRoomText = 465;
    log("HandleGetOneBox");
    if (notice.iResult != 0) {
        ShowTimedTip(this, Tip("GetBoxFailTips", kNoRoomText, 265));
    } else if (IsPlace(notice.iIndex)) {
        TakeBox(notice.iIndex, notice.box);
        // A card is built for one box, so an open window would go on showing the old one. Closing
        // it makes the next opening build new cards.
        ShowBoxUI(false);
        ShowCreateOneBoxAni(notice.box.iType);
    }
}

void VK_QvSkyFallBoxLayer::ShowCreateOneBoxAni(int type) {
    constexpr int kWaitsHereText = 469;
    m_bFalling = true;
    const std::string fall = BoxAnimation(type, "luo");
    ExSkeletonAnimation* box = AddSkeleton(this, kBoxSkeleton, {fall}, ScreenMiddle(), 1);
    PlayEffect("get_item");
    const auto arrive = [this] {
        m_bFalling = false;
        TipOnce(ForUser("TJBX_GetBox_Tips_%d"), this, Tip("GetOneBoxTips", kWaitsHereText, 300));
    };
    // After the fall the box rests 0.8 seconds, shrinks into the icon in 0.5 and fades in 0.3. So
    // m_bFalling is cleared 1.6 seconds after the fall ends, just before the box removes itself.
    box->runAction(
        Sequence::create(DelayTime::create(SecondsOf(box, fall) + 0.8f),
                         Spawn::create(MoveTo::create(0.5f, m_ptIcon), ScaleTo::create(0.5f, 0.38f)),
                         FadeOut::create(0.3f), CallFunc::create(arrive), RemoveSelf::create()));
}

// --- the icon

TimedTip VK_QvSkyFallBoxLayer::Tip(const char* name, int text, int arrow) const {
    return {.name = name,
            .text = LobbyText(text),
            .look = {.color = kTipBlue, .side = m_iTipsSide, .arrow = arrow},
            .place = m_ptIcon + Vec2(0, m_iTipsSide == kArrowBottom ? 40.0f : -50.0f)};
}

void VK_QvSkyFallBoxLayer::ShowBoxIcon(bool show) {
    constexpr int kBoxesFallText = 466;
    if (!show) return removeChild(std::exchange(m_pIcon, nullptr).get());
    if (m_pIcon) return;
    m_pIcon = AddGroup(this, m_ptIcon);
    // A new icon stands still. Were this left true from an earlier icon, OnTimer would see no
    // change and never start the hopping.
    m_bCanClaim = false;
    ui::Button* button = CreateButton("XK_tjbx_icon_box_gold_01.png", kBoxButton,
                                      [this] { onBtnOpenBoxLayer(); }, {.scale = 0.3f, .zoom = 0.08f});
    button->setSwallowTouches(false);
    m_pIcon->addChild(button);
    TipOnce(ForUser("TJBX_Icon_Tips_%d"), this, Tip("NewIconTips", kBoxesFallText, 280));
}

void VK_QvSkyFallBoxLayer::onBtnOpenBoxLayer() {
    if (m_bFalling) return;
    PlayClick();
    ShowBoxUI(true);
}

void VK_QvSkyFallBoxLayer::OnTimer(int) {
    if (!m_pIcon) return;
    const bool canClaim = std::ranges::find(m_boxes, BoxState::Claimable, StateOf) != m_boxes.end();
    // Goes on only when the answer has changed; otherwise each tick would restart the hop and
    // repeat the tip.
    if (std::exchange(m_bCanClaim, canClaim) == canClaim) return;
    SetBoxAni();
    if (canClaim) ShowBoxCanOpenTips(0);
}

void VK_QvSkyFallBoxLayer::ShowBoxCanOpenTips(int wording) {
    constexpr int kCanBeOpenedText = 525;
    // The wording is an offset from the first text, so 0 picks text 525.
    TimedTip tip = Tip("BoxOpenTipsNode", kCanBeOpenedText + wording, 265);
    tip.seconds = 4;
    ShowTimedTip(this, tip);
}

void VK_QvSkyFallBoxLayer::SetBoxAni() {
    constexpr const char* kClaimLabel = "CanGetRewardTips";
    constexpr int kOpenItText = 462;
    Node* button = m_pIcon->child(kBoxButton);
    button->stopAllActions();
    // The stopped hop may have left the button partly raised, and the moves are relative, so the
    // next hop would start from there.
    button->setPosition({});
    m_pIcon->removeChildByName(kClaimLabel);
    if (!m_bCanClaim) return;
    FiniteTimeAction* hop =
        Sequence::create(MoveBy::create(0.2f, Vec2(0, 4)), MoveBy::create(0.3f, Vec2(0, -4)));
    // Three hops of 0.5 seconds and a pause of 1 make a round of 2.5 seconds.
    button->runAction(RepeatForever::create(Sequence::create(Repeat::create(hop, 3), DelayTime::create(1))));
    AddText(m_pIcon.get(), LobbyText(kOpenItText),
            {20, Color3B::WHITE, kRegular, kMiddle, Color3B{29, 85, 201}}, {0, -30}, 2)
        ->setName(kClaimLabel);
}

void VK_QvSkyFallBoxLayer::ShowBoxUI(bool show) {
    constexpr int kUsualOrder = 100, kOverColumn = 102;
    // Asking for what is already so changes nothing, so there is never a second window.
    if (show == (m_pBoxUI != nullptr)) return;
    setLocalZOrder(show ? kOverColumn : kUsualOrder);
    if (!show) return removeChild(std::exchange(m_pBoxUI, nullptr).get());
    m_pBoxUI = make<VK_SkyFallBoxUI>(this);
    addChild(m_pBoxUI.get(), 0, "VK_SkyFallBoxUI");
}

// --- claiming

void VK_QvSkyFallBoxLayer::GetBoxReward(int place) {
    if (!IsPlace(place)) return;
    const auto now = static_cast<int64_t>(Clock::steadySeconds());
    // Lets one call through per clock second: calls at 10.2 and 10.9 both count as 10, and the
    // second is dropped. The time is stored even if a later check refuses the claim.
    if (std::exchange(m_llLastClick, now) == now) return;
    const BoxState state = StateOf(m_boxes[place]);
    // An expired box still goes to the server, so a claim made at the last moment isn't dropped
    // here.
    if (m_bBusy || state == BoxState::Empty || state == BoxState::Counting) return;
    // Cleared by the failure handler below, or after success by ShowBoxRewardLayer once the reward
    // has been up for 4 seconds.
    m_bBusy = true;
    // Both lambdas copy the pointer, so the numbers the request fills in are the ones TakeReward
    // gets.
    const auto reward = std::make_shared<std::pair<int, int64_t>>();
    RunBlocking(
        this, [=] { return Logic().SendTJBXGetBoxRewardReq(place + 1, reward->first, reward->second); },
        [=, this] { TakeReward(place, reward->first, reward->second); },
        [this](const RequestResult&) {
            m_bBusy = false;
            return false;
        });
}

void VK_QvSkyFallBoxLayer::TakeReward(int place, int kind, int64_t amount) {
    // Empties the place and keeps the type for the animation. It must come before OnRefreshOneBox,
    // which builds the new card from what is stored here.
    const int type = std::exchange(m_boxes[place], {}).iType;
    ShowBoxRewardLayer(type, kind, amount);
    log("NextFrameGetBoxReward [%d][%d][%lld]", type, kind, static_cast<long long>(amount));
    if (m_pBoxUI) m_pBoxUI->OnRefreshOneBox(place);
    m_pCallBack.Call(&IGameBaseCallBack::CallBackUpGetTJBXReward, kind, amount);
}

void VK_QvSkyFallBoxLayer::ShowBoxRewardLayer(int type, int kind, int64_t amount) {
    // A reward layer that is still up goes first, so two never overlap.
    removeChild(m_pRewardLayer.get());
    m_pRewardLayer = make<VK_SkyFallBoxRewardLayer>(type, kind, amount);
    addChild(m_pRewardLayer.get(), 10, "VK_SkyFallBoxRewardLayer");
    RunLater(m_pRewardLayer.get(), 4, [this] {
        removeChild(m_pRewardLayer.get());
        m_bBusy = false;
    });
}
