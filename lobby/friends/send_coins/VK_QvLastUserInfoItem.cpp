#include "lobby/friends/send_coins/VK_QvLastUserInfoItem.h"

#include "common/MoneyText.h"
#include "common/TypedText.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "framework/Text.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/friends/SocialParts.h"
#include "lobby/friends/send_coins/Sending.h"
#include "lobby/friends/send_coins/VK_QvSendMoneyLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/Avatars.h"
#include "platform/ShareTarget.h"

static constexpr Color3B kRowBrown = {204, 92, 1};

VK_QvLastUserInfoItem::VK_QvLastUserInfoItem(const LastUserInfo& receiver, const Size& size, float delay)
    : m_receiver(receiver) {
    setName(FormatText("Receiver%d", int{receiver.iUserId}));
    setContentSize(size);
    setTouchEnabled(true);
    SetDelay(delay);
}

void VK_QvLastUserInfoItem::onEnter() {
    DelayedRow::onEnter();
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create(kEventPlayerOnline, [this](Event* event) { CallBackEvent(*event); }),
        this);
}

void VK_QvLastUserInfoItem::onExit() {
    getEventDispatcher()->removeEventListenersForTarget(this);
    DelayedRow::onExit();
}

void VK_QvLastUserInfoItem::CallBackEvent(const Event& event) {
    const auto* notice = static_cast<const PlayerOnlineNotice*>(event.getUserData());
    if (m_pOnlineLabel && notice && notice->iUserID == m_receiver.iUserId)
        m_pOnlineLabel->setVisible(notice->iOnline > 0);
}

void VK_QvLastUserInfoItem::Build() {
    constexpr int kLastSent = 167, kAgentsLastSent = 172, kOnline = 500;
    const bool hasRemark = VK_QvSendMoneyLayer::CheckCanShowUserRewark(m_receiver);
    if (hasRemark) AddRemark();
    // Heights in it count from its middle.
    Node* row = AddGroup(this, {0, MiddleOf(*this).y + (hasRemark ? 72 : 0)});
    AddStretched(row, "VK_zs_bg.png", getContentSize(), {}, {.anchor = kLeft});
    const auto details = [this] { m_onDetails(m_receiver.iUserId); };
    PutAt(row, CreateEmptyButton(getContentSize(), "BtnReceiverCard", details), {MiddleOf(*this).x, 0});
    AddPlayer(row);
    AddText(row,
            FormatText("%s: %s", LobbyText(HasStoreAgent() ? kAgentsLastSent : kLastSent),
                       Amount(ToInt64(m_receiver.szSendMoney), kShort)),
            {24, kRowBrown, kRegular, kLeft}, {348, 13});
    m_pOnlineLabel = AddText(row, LobbyText(kOnline), {24, kRowBrown}, {431, -18});
    m_pOnlineLabel->setVisible(false);
    AddButtons(row);
    LobbyChat().SendToChatServerPlayerOnlineInfo(m_receiver.iUserId);
}

void VK_QvLastUserInfoItem::AddRemark() {
    Sprite* bar = AddStretched(this, "VK_zs_hzs_bg.png", {804, 74}, {13, 5}, {.anchor = kLowerLeft});
    Label* text =
        AddText(bar, WithFewLines(m_receiver.szRemark), {24, {177, 45, 82}, kSystem}, MiddleOf(*bar));
    text->setDimensions(800, 50);
    text->setAlignment(TextHAlignment::Center, TextVAlignment::Center);
}

void VK_QvLastUserInfoItem::AddPlayer(Node* row) const {
    constexpr int kVouchedFor = 1;
    auto* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(m_receiver.iUserId, {}, m_receiver.iHeadImg, {70, 70});
    PutAt(row, avatar, {62, 0});
    AddFrame(row, "XK_grxx_txk02.png", {62, 0}, {.scale = 0.6f});
    AddLevelBadge(row, m_receiver.iLevel, {33, 69 - MiddleOf(*this).y}, 0.82f, {});
    AddFrame(row, SexIcon(m_receiver.iSex), {130, 18}, {.scale = 0.79f});
    AddCutText(row, m_receiver.szNickName, {24, {220, 49, 93}, kSystem, kLeft}, {152, 20}, 120);
    AddText(row, FormatText("ID:%d", int{m_receiver.iUserId}), {24, kRowBrown, kRegular, kLeft}, {122, -15});
    if (m_receiver.iRemarkType == kVouchedFor && User().iSendAgentState != 0)
        AddFrame(row, "VK_give_icon_prove.png", {320, 0});
}

void VK_QvLastUserInfoItem::AddButtons(Node* row) {
    const float width = getContentSize().width;
    ui::Button* send =
        CreateButton(kGreenButton, "BtnSendCoins", Calls(this, &VK_QvLastUserInfoItem::onBtnSend),
                     {.caption = ButtonText(kCaptionSend), .captionSize = 39, .scale = 0.82f});
    PutAt(row, send, {width - 110, 0});
    if (m_receiver.szContact.Empty()) return;
    PutAt(row,
          CreateButton("VK_zs_hzs_icon.png", "BtnMessenger",
                       Calls(this, &VK_QvLastUserInfoItem::onBtnWhatsApp), {.zoom = 0.02f}),
          {width - 240, 0});
}

void VK_QvLastUserInfoItem::onBtnSend() {
    PlayClick();
    sending::LogStep(m_receiver.iListType != 0 ? sending::kChoseFeatured : sending::kChoseRecent);
    m_onSend(m_receiver.iUserId);
}

void VK_QvLastUserInfoItem::onBtnWhatsApp() {
    PlayClick();
    Platform().GameShare(kTargetMessenger, "0", "0", "0", m_receiver.szContact.Text());
}
