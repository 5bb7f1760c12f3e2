#include "lobby/friends/send_coins/VK_QvInviteSendLayer.h"

#include "common/MoneyText.h"
#include "common/ShareKind.h"
#include "common/labels/MyTTFLabel.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "framework/ModalMask.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/friends/SocialParts.h"
#include "lobby/friends/send_coins/Sending.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/RunningLobby.h"

using namespace social;

namespace {

constexpr char kLastBannerKey[] = "today_lobby_show_invite_send_money_%d";
constexpr int kBannerTimer = 100;
constexpr int kRestingOrder = 9;

}  // namespace

void VK_QvInviteSendLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_kuang_commmon.plist", "VK_lobby_invite_send.plist",
                     "VK_lobby_invite_send_word.plist"});
}

void VK_QvInviteSendLayer::onExit() {
    IsShowBull = false;
    if (s_shared.get() == this) s_shared = nullptr;
    PZGameLayer::onExit();
}

// --- the banner

bool VK_QvInviteSendLayer::CanShow() {
    const InviteSettings settings = InviteSettings::Read();
    const int last = UserDefault::getInstance()->getIntegerForKey(ForUser(kLastBannerKey));
    return !HasFlag(UserFlag::kHasSentCoins) && !settings.inviters.empty() &&
           PlayersLevel().level >= settings.leastLevel && VK_LogicLayer::GetVip() >= settings.leastVip &&
           User().iMoney >= settings.leastCoins && VK_LogicLayer::GetServerTime() - last >= settings.interval;
}

void VK_QvInviteSendLayer::ShowInviteBull() {
    constexpr int kSeconds = 10;
    m_iCountdown = kSeconds;
    if (m_pBanner || m_pPopUp) return;
    UserDefault::getInstance()->setIntegerForKey(ForUser(kLastBannerKey), VK_LogicLayer::GetServerTime());
    UserDefault::getInstance()->flush();
    m_inviter = InviteSettings::Read().GetOneInfoOfRand();
    m_player = {};
    if (!m_inviter || !Logic().SendSearchUserInfoReq(m_inviter->userId, m_player).Ok()) return;
    if (m_player.iUserID < 1) return;
    AddChatMessage();
    AddBanner();
}

void VK_QvInviteSendLayer::AddChatMessage() const {
    CM_ChatMsgInfo message{{.m_iUserID = m_player.iUserID,
                            .m_fNowExp = static_cast<float>(m_player.iLevel),
                            .m_iShowID = m_player.iShowID,
                            .m_iVipLevel = VK_LogicLayer::GetVip(std::max(int{m_player.iTotalCharge}, 0)),
                            .m_strNickName = m_player.szNickName.Text(),
                            .m_strHeadUrl = m_player.szImgUrl.Text(),
                            .m_iShowPropID = m_player.iHeadFrameId}};
    message.m_strContent = m_inviter->contact;
    message.m_iChatType = kChatInvitation;

    std::vector<CM_ChatUserInfo>& partners = LobbyChat().m_vcPrivateUser;
    CM_ChatUserInfo* partner = FindChatUser(partners, message.m_iUserID);
    if (!partner) partner = &partners.emplace_back();
    static_cast<ChatPerson&>(*partner) = message;
    partner->m_iLastTime = message.m_iTime;
    partner->m_vcMsgInfo.push_back(message);
    ++partner->m_iNewMsgNum;
}

void VK_QvInviteSendLayer::AddBanner() {
    IsShowBull = true;
    Sprite* banner = AddFrame(this, "XK_give_invite_tips_bg.png",
                              ScreenMiddle() + Vec2(899, 226) + GameSceneBase::m_ptLOffset);
    m_pBanner = banner;
    AddText(banner, LobbyText(kTextSendWithMe), {24, {183, 239, 255}, kRegular, kRight}, {355, 44.4f});
    ui::Button* view = CreateButton("XK_give_invite_btn_bg.png", "BtnViewInvitation",
                                    Calls(this, &VK_QvInviteSendLayer::ShowInviteInfo));
    m_pBtnView = PutAt(banner, view, {428, 45});
    PutOnLooks(view, "text", [](Sprite*) {
        Sprite* caption = CreateFrame("XK_give_invite_btn_view.png");
        caption->setPosition(57, 32);
        return caption;
    });
    ShowCountdown();
    banner->runAction(MoveBy::create(1, Vec2{-506, 0}));
    SetTimer(kBannerTimer, 1);
}

void VK_QvInviteSendLayer::ShowCountdown() {
    PutOnLooks(m_pBtnView.get(), "Time", [this](Sprite*) {
        Label* seconds = CreateText(Amount(m_iCountdown, kDigits), {18, {201, 100, 56}});
        seconds->setPosition(112, 32);
        return seconds;
    });
    ComMethod::enableCascadeOpacityRecursively(m_pBanner.get());
}

void VK_QvInviteSendLayer::OnTimer(int) {
    if (--m_iCountdown <= 0) return RemoveBanner();
    ShowCountdown();
    m_pBanner->setOpacity(255);  // a second call may have saved it from fading
    if (m_iCountdown == 1) m_pBanner->runAction(FadeOut::create(0.6f));
}

void VK_QvInviteSendLayer::RemoveBanner() {
    Discard(m_pBanner);
    KillTimer(kBannerTimer);
    IsShowBull = false;
}

// --- the pop-up

void VK_QvInviteSendLayer::ShowInviteOf(int userId) {
    if (userId != m_player.iUserID) {
        if (!Logic().SendSearchUserInfoReq(userId, m_player).Ok()) return;
        m_inviter.reset();
    }
    if (!m_inviter) m_inviter = InviteSettings::Read().GetOneInfoByUserID(userId);
    ShowInviteInfo();
}

void VK_QvInviteSendLayer::ShowInviteInfo() {
    if (m_player.iUserID == 0) return;
    RemoveBanner();
    if (CM_ChatUserInfo* partner = FindChatUser(LobbyChat().m_vcPrivateUser, m_player.iUserID))
        partner->m_iNewMsgNum = 0;
    if (m_pPopUp || !m_inviter) return;

    m_pMask = AddModalMask(this);
    m_pMask->setName("pLayerColor");
    setLocalZOrder(kWindowOrder);
    Sprite* popUp = AddStretched(this, "VK_tc_3.png", {704, 436}, ScreenMiddle() + Vec2(1.26f, 1), {.z = 1});
    m_pPopUp = popUp;
    AddStretched(popUp, "XK_tc_bg.png", {634, 168}, {352, 218});
    AddInviter(popUp);
    AddButtons(popUp);
}

void VK_QvInviteSendLayer::AddInviter(Node* popUp) const {
    enum { kSendingsText = 531, kSuccessText = 532, kPartnerText = 533, kContactText = 534 };
    AddFrame(popUp, "XK_give_invite_icon_rz.png", {223.5f, 340});
    AddFrame(popUp, "XK_grxx_avatar_box_default2.png", {87.7f, 357}, {.scale = 0.7f, .z = 2});
    auto* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(m_player.iUserID, m_player.szImgUrl.Text(), m_player.iShowID, {75, 75});
    PutAt(popUp, avatar, {87.7f, 357});

    constexpr Color3B kBlue = {121, 203, 255}, kPale = {183, 239, 255}, kGold = {255, 218, 89};
    const std::tuple<std::string, Color3B, Vec2> lines[] = {
        {m_player.szNickName.Text(), kBlue, {143, 376}},
        {LobbyText(kSendingsText), kBlue, {403, 371}},
        {LobbyText(kSuccessText), kBlue, {403, 339}},
        {Amount(m_inviter->Count(), kDigits), kGold, {568, 371}},
        {m_inviter->PercentText(), kGold, {568, 339}},
        {LobbyText(kPartnerText), kPale, {78, 250}},
        {LobbyText(kContactText), kPale, {78, 204}},
        {"@" + m_inviter->contact, kGold, {270, 204}},
    };
    for (const auto& [text, color, place] : lines) AddText(popUp, text, {26, color, kRegular, kLeft}, place);
}

void VK_QvInviteSendLayer::AddButtons(Node* popUp) {
    enum { kWriteText = 535, kLaterText = 536 };
    struct Choice {
        const char *picture, *name;
        void (VK_QvInviteSendLayer::*click)();
        float x;
        int caption;
        Color3B outline, gradientEnd;
    };
    constexpr Choice kChoices[] = {
        {"XK_btn_lv.png",
         "BtnCancelInvitation",
         &VK_QvInviteSendLayer::onBtnCancel,
         200,
         kLaterText,
         {91, 152, 25},
         {217, 255, 135}},
        {"XK_btn_h.png",
         "BtnContact",
         &VK_QvInviteSendLayer::onBtnShare,
         506,
         kWriteText,
         {217, 124, 36},
         {255, 247, 122}},
    };
    for (const Choice& choice : kChoices) {
        ui::Button* button = CreateButton(choice.picture, choice.name, Calls(this, choice.click));
        PutOnLooks(PutAt(popUp, button, {choice.x, 73}), "text", [&](Sprite* look) {
            MyTTFLabel* caption = ComMethod::CreateButtonOutLineTTF(LobbyText(choice.caption), 30, 0);
            caption->enableOutline(Color4B(choice.outline), 2);
            caption->setTextColor(Color4B::WHITE);
            caption->setGradientColorEnd(Color4B(choice.gradientEnd));
            caption->setPosition(MiddleOf(*look));
            return caption;
        });
    }
}

void VK_QvInviteSendLayer::onBtnCancel() {
    PlayClick();
    Discard(m_pPopUp);
    Discard(m_pMask);
    setLocalZOrder(kRestingOrder);
}

void VK_QvInviteSendLayer::onBtnShare() {
    constexpr int kMessengerOpens = 537, kSeconds = 2;
    PlayClick();
    Platform().CopyTextToSysClipBoard(m_inviter->contact);
    const auto onShareLine = [contact = m_inviter->contact](Ref*) {
        if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackShare(kShareContact, contact);
    };
    GameSceneBase::ShowMsgBox(0, FormatText(LobbyText(kMessengerOpens), kSeconds), kMsgStrip, this, {},
                              onShareLine, kSeconds);
}
