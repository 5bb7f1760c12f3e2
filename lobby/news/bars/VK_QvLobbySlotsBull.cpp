/*
 * Queues announced wins and shows them one after another as banners. A chat message comes in
 * through CallBackSlotsBull and waits in m_vcBroadcasts until ShowBull takes it from the front,
 * builds the banner and starts m_iCountdown. OnTimer counts down, fades and removes the banner and
 * finally asks ShowBull for the next one. While m_pBanner is set, ShowBull starts nothing new. The
 * bar is registered with the chat from construction to destruction, but it queues broadcasts only
 * while it's running.
 */
#include "lobby/news/bars/VK_QvLobbySlotsBull.h"

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pieces/Pieces.h"
#include "lobby/chat/ChatProtocol.h"
#include "lobby/main/BroadcastLogos.h"
#include "lobby/news/popups/VK_PopActLayer.h"

// Weak, so it doesn't keep the bar alive; once the bar is gone, shared() makes another, whose
// constructor enters itself here.
static WeakRef<VK_QvLobbySlotsBull> g_pLobbySlotsBull;

VK_QvLobbySlotsBull::VK_QvLobbySlotsBull() {
    g_pLobbySlotsBull = this;
    LobbyChat().registerSlotsBullCallBack(this);
}

VK_QvLobbySlotsBull::~VK_QvLobbySlotsBull() { LobbyChat().unregisterSlotsBullCallBack(this); }

VK_QvLobbySlotsBull* VK_QvLobbySlotsBull::shared() {
    return g_pLobbySlotsBull ? g_pLobbySlotsBull.get() : make<VK_QvLobbySlotsBull>();
}

VK_QvLobbySlotsBull* VK_QvLobbySlotsBull::OnStage() {
    return g_pLobbySlotsBull && g_pLobbySlotsBull->isRunning() ? g_pLobbySlotsBull.get() : nullptr;
}

void VK_QvLobbySlotsBull::onEnter() {
    constexpr int kCycleTimer = 100;
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_slots_bull.plist", "VK_lobby_slots_bull_word.plist"});
    m_pBanner = nullptr;
    m_iCountdown = 0;
    SetTimer(kCycleTimer, 1);
}

void VK_QvLobbySlotsBull::CallBackSlotsBull(Bytes message) {
    const auto broadcast = ReadRecord<CommBullMsg>(message);
    // The first test must stay first: a message that yields no record has no head to read.
    if (broadcast && broadcast->head.usType == kChatSlotsBull &&
        !VK_LogicLayer::IfShowBanBullGameID(broadcast->iGameID))
        AddSendPropBull(*broadcast);
}

void VK_QvLobbySlotsBull::AddSendPropBull(const CommBullMsg& broadcast) {
    constexpr size_t kMostWaiting = 20;
    const VK_QvLobbyLayer* lobby = RunningLobby();
    // A hidden lobby drops the broadcast, but having no running lobby at all doesn't.
    if (!isRunning() || (lobby && !lobby->isVisible())) return;
    // With twenty waiting, the oldest gives way to the newcomer.
    if (m_vcBroadcasts.size() >= kMostWaiting) m_vcBroadcasts.pop_front();
    m_vcBroadcasts.push_back(broadcast);
    ShowBull();
}

void VK_QvLobbySlotsBull::CallBackActRewardBull(const CM_ActRewarBullInfo& reward) {
    constexpr size_t kMostRewards = 6;
    if (!VK_PopActLayer::m_pPopActInfo || !VK_PopActLayer::IfShowActRewardGongGao()) return;
    // New rewards go in at the front, so the oldest is at the back, the reverse of m_vcBroadcasts.
    if (m_vcRewards.size() >= kMostRewards) m_vcRewards.pop_back();
    m_vcRewards.push_front(reward);
    ShowBull();
    log("CallBackActRewardBull [%d]", static_cast<int>(m_vcRewards.size()));
}

// It's hidden with the lobby, and the game in front may have turned the screen.
void VK_QvLobbySlotsBull::ShowBull() {
    constexpr int kCycleSeconds = 15;
    if (VK_QvLobbyLayer* lobby = RunningLobby(); lobby && !lobby->isVisible())
        return lobby->WhenSeen("broadcast", [bar = WeakRef<VK_QvLobbySlotsBull>(this)] {
            // The bar may be gone by the time the lobby is seen again, hence the weak reference.
            if (bar) bar->ShowBull();
        });
    if (!isRunning() || m_pBanner || m_vcBroadcasts.empty()) return;
    // A copy, because pop_front destroys the element that a reference would point to.
    const CommBullMsg broadcast = m_vcBroadcasts.front();
    m_vcBroadcasts.pop_front();
    m_iCountdown = kCycleSeconds;
    m_pBanner = AddGroup(this, ScreenMiddle() + GameSceneBase::m_ptLOffset);
    Node* logo = broadcast.cRewardType < 0 ? nullptr : CreateSlotsBullGameIcon(broadcast.iGameID);
    // The empty group stays in m_pBanner, so a broadcast without a logo still takes up its full
    // turn of the countdown.
    if (!logo) return;
    // Slides left from 1060 past its goal to 610, then springs back by 30 to rest at 640.
    PutAt(m_pBanner, CreatePanel(broadcast, logo), {1060, 140})
        ->runAction(
            Sequence::create(MoveTo::create(0.18f, Vec2(610, 140)), MoveTo::create(0.03f, Vec2(640, 140))));
    // The group draws nothing itself, so the fade in OnTimer reaches the panel only through this
    // cascade. It is set on the nodes that exist now and so has to follow CreatePanel.
    enableCascadeColorRecursively(m_pBanner, true);
    enableCascadeOpacityRecursively(m_pBanner, true);
}

Node* VK_QvLobbySlotsBull::CreatePanel(const CommBullMsg& broadcast, Node* logo) {
    auto* panel = ui::ImageView::create("VK_djbb_bg.png", ui::TextureResType::Plist);
    panel->setName("Broadcast");
    panel->setScale9Enabled(true);
    panel->setContentSize({317, 104});
    panel->setAnchorPoint(kRight);
    panel->setTouchEnabled(true);
    // Copies the ID, since the broadcast is a local of ShowBull and is gone when the player taps.
    panel->addClickEventListener([winner = int{broadcast.iUserID}](Ref*) {
        if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackShowUserInfoBySlotsBull(winner);
    });
    PutAt(panel, logo, {158, 145}, -1);
    if (Node* glitter = CreateLoopingSkeleton("eff_spine_slot_djbb", "djbb"))
        PutAt(panel, glitter, MiddleOf(*panel));
    AddWinner(panel, broadcast);
    AddWin(panel, broadcast);
    return panel;
}

void VK_QvLobbySlotsBull::AddWinner(Node* panel, const CommBullMsg& broadcast) {
    const Vec2 head(52, 53), plate = head + Vec2(0, -29);
    RaVuzo_DedeViri* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(broadcast.iUserID, broadcast.szHeadUrl.Text(), broadcast.iSex, {78, 78});
    PutAt(panel, avatar, head);
    AddFrame(panel, "VK_djbb_tx.png", head);
    AddFrame(panel, "VK_djbb_tx_bg.png", plate);
    AddCutText(panel, broadcast.szNickName.Text(), {18, {255, 232, 160}, kSystem}, plate, 76);
}

void VK_QvLobbySlotsBull::AddWin(Node* panel, const CommBullMsg& broadcast) {
    constexpr int kFirstTallType = 11;
    // Types from 11 on leave less room below their picture, so the amount is set smaller and
    // lower: size 20 at height 24 instead of size 26 at 34.
    const bool isTall = broadcast.cRewardType >= kFirstTallType;
    PutAt(panel, CreateSlotsBullRewardType(broadcast.cRewardType), {204, isTall ? 62.0f : 70.0f});
    const TextLook look = {isTall ? 20.0f : 26.0f, {255, 246, 107}, kBold};
    Label* amount =
        AddText(panel, Amount(broadcast.llMoney, kGrouped), look, {204, isTall ? 24.0f : 34.0f}, 2);
    ComMethod::SetLabelScaleByMaxWidth(amount, 210);
}

void VK_QvLobbySlotsBull::OnTimer(int) {
    enum { kNext = 1, kGoes = 3, kFades = 4 };
    if (m_iCountdown < 1) return;
    // Takes the value before the decrement. With a start of 15, the 12th tick sees 4 and fades,
    // the 13th sees 3 and removes, the 15th sees 1 and calls ShowBull. The count is already 0 by
    // then, so the 15 that ShowBull may set isn't reduced in the same tick.
    const int second = m_iCountdown--;
    if (second == kFades && m_pBanner) m_pBanner->runAction(FadeOut::create(0.6f));
    if (second == kGoes) RemoveBanner();
    if (second == kNext) ShowBull();
}

void VK_QvLobbySlotsBull::RemoveBanner() {
    removeChild(m_pBanner);
    // Without this ShowBull would take the old banner for one still showing and never start
    // another.
    m_pBanner = nullptr;
}
