#include "lobby/chat/ui/Lobby_ChatLayer.h"

#include "app/Dialogs.h"
#include "app/GameWidgets.h"
#include "common/PZTwoBtn.h"
#include "common/messages/VK_QvLobbyWordTips.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/chat/ui/ChannelViews.h"
#include "lobby/chat/ui/LobbyRequests.h"
#include "lobby/chat/ui/Lobby_FriendChatUI.h"
#include "lobby/chat/ui/Lobby_PrivateChatUI.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/PlayerCards.h"
#include "lobby/main/UsageLog.h"

namespace {

// In the order of the views.
constexpr struct {
    const char *name, *title;
    bool (*isThere)();
} kChatTabs[] = {
    {"TabWorld", "sj", [] { return Lobby_ChatManage::HasWorldChannel(); }},
    {"TabVip", "vip", [] { return LobbyChat().HasVipChannel(); }},
    {"TabUnion", "gh", [] { return HasFlag(UserFlag::kUnions) && User().iUnionID != 0; }},
    {"TabPrivate", "sl", [] { return true; }},
    {"TabBlacklist", "lh", [] { return true; }},
};

constexpr Vec2 kSideViewPlace{11, 82};

// Some notices come without a text, since their kind says it all.
std::string NoticeTextOf(const CM_ChatMsgInfo& notice) {
    constexpr int kFriendHasLeftText = 185, kIsInvitedText = 213;
    if (!notice.m_strContent.empty() || notice.m_iChatType > kChatInvitation) return notice.m_strContent;
    return LobbyText(notice.m_iChatType == kChatFriendLeft ? kFriendHasLeftText : kIsInvitedText);
}

// The player reads why there is none.
std::optional<ChatPerson> FindPartner(int userId) {
    SearchUserInfoRes found;
    const WebMsgResult result = Logic().SendSearchUserInfoReq(userId, found);
    if (!result.Ok()) {
        ShowRefusal(RunningLobby(), WithText(result));
        return std::nullopt;
    }
    return ChatPerson{.m_iUserID = found.iUserID,
                      .m_fNowExp = static_cast<float>(found.iLevel),
                      .m_iShowID = found.iShowID,
                      .m_iVipLevel = VK_LogicLayer::GetVip(found.iTotalCharge),
                      .m_strNickName = found.szNickName.Text(),
                      .m_iShowPropID = found.iHeadFrameId};
}

}  // namespace

Lobby_ChatLayer* Lobby_ChatLayer::shared() {
    return m_pShared && m_pShared->isRunning() ? m_pShared.get() : nullptr;
}

void Lobby_ChatLayer::onEnter() {
    PZGameLayer::onEnter();
    m_pShared = this;
    AddSheets(this,
              {"VK_lb_chat_res.plist", "VK_VIP_res.plist", "VK_chat_word.plist", "comm_msg_box_res.plist",
               "VK_lobby_kuang_commmon.plist", "VK_lb_chat_vip_res.plist", "VK_lb_chat_vip_word.plist",
               "VK_lobby_invite_send.plist", "VK_lobby_invite_send_word.plist"});
    LobbyChat().SyncFriendBlacklist();
    LobbyChat().SyncFriendUserInfo();

    AddModalMask(this);
    m_pBackground = PutAt(this, CreatePicture("VK_chat_bg.png"), ScreenMiddle() + Vec2(0, -28));
    ui::Button* close =
        CreateButton("VK_btn_close.png", "BtnCloseChat", [this] { OnBtnClose(); }, {.zoom = 0.02f});
    PutAt(m_pBackground, close, CornerOf(*m_pBackground) - Vec2(5, 5), 15);
    AddInputRow();
    AddTabs();
    AddViews();
    AddNoticeBar();
    ShowCurView(kWorldView);
    SetTimer(kJoinTimer, 0.1f, 1);
    GoTo(m_start);
}

void Lobby_ChatLayer::onExit() {
    PZGameLayer::onExit();
    NoteRead();
    LobbyChat().unregisterFromTalk(this);
    for (const CM_ChatUserInfo& partner : LobbyChat().m_vcPrivateUser) {
        CM_ChatMsgInfo message{partner};
        message.m_strHeadUrl = RaVuzo_DedeViri::GetLocalUserUrl(partner.m_iUserID);
        message.m_iTime = partner.m_iLastTime;
        LobbyChat().WritePrivateUserInfo(User().iUserID, message);
    }
}

void Lobby_ChatLayer::AddTabs() {
    constexpr float kScale = 0.9f;
    constexpr Size kSize{242, 64};
    Vec2 place{42, 634};
    for (int view = 0; view < kViews; ++view) {
        const auto& tab = kChatTabs[view];
        PZTwoBtn* button =
            PZTwoBtn::Create(kSize, {"VK_chat_tag.png", FormatText("VK_chat_%s_title_2.png", tab.title)},
                             {"VK_chat_tag_xz.png", FormatText("VK_chat_%s_title.png", tab.title)},
                             [this, view](PZTwoBtn*) { OnBtnBtnSelected(view); });
        button->setName(tab.name);
        button->setScale(kScale);
        button->setVisible(tab.isThere());
        m_pBtnTab[view] = PutAt(m_pBackground, button, place, -1);
        if (button->isVisible()) place.x += kSize.width * kScale;
    }
}

void Lobby_ChatLayer::AddViews() {
    constexpr Size kSize{1130, 520};
    m_pChannelView = {Lobby_MassChatUI::create(kSize), Lobby_VipChatUI::create(kSize),
                      Lobby_UnionChatUI::create(kSize)};
    for (MessageList* view : m_pChannelView) PutAt(m_pBackground, view, {18, 104});
    m_pPrivateView = PutAt(m_pBackground, make<Lobby_PrivateChatUI>(), kSideViewPlace);
    m_pFriendView = PutAt(m_pBackground, make<Lobby_FriendChatUI>(), kSideViewPlace, 11);
    m_pFriendView->setName("Lobby_FriendChatUI");
}

void Lobby_ChatLayer::AddNoticeBar() {
    constexpr int kChatStyle = 999;
    if (VK_LogicLayer::m_LobbyInfo.strChatNotice.empty()) return;
    m_pNoticeBar = Windows::Open("GameTopBull", {.id = kChatStyle, .host = this});
    if (!m_pNoticeBar) return;
    PutAt(m_pBackground, m_pNoticeBar.get(), {WidthOf(m_pBackground) / 2, HeightOf(m_pBackground) - 30}, 5);
    SetTimer(kFirstNoticeTimer, 3, 1);
}

void Lobby_ChatLayer::OnTimer(int id) {
    switch (id) {
        case kJoinTimer: return Join();
        case kFirstNoticeTimer: SetTimer(kNoticeTimer, 120); return ShowChatNotice();
        case kNoticeTimer: return ShowChatNotice();
        case kReconnectTimer: return LobbyChat().ConnectIfDown();
    }
}

void Lobby_ChatLayer::Join() {
    constexpr int kReplay = 20;
    Lobby_ChatManage& chat = LobbyChat();
    chat.registerCallBack(this, kReplay);
    chat.registerVipCallBack(this, kReplay);
    chat.registerUnionCallBack(this, kReplay);
    chat.registerPrivateCallBack(this);
    m_bHasJoined = true;
    chat.SendRefreshUserInfo(0);
    chat.ConnectIfDown();
}

void Lobby_ChatLayer::ShowChatNotice() {
    auto* bar = dynamic_cast<INoticeBar*>(m_pNoticeBar.get());
    CommBullMsg notice{};
    notice.szText.Set(VK_LogicLayer::m_LobbyInfo.strChatNotice);
    if (bar && !notice.szText.Empty()) bar->ShowNotice(RecordBytes(notice));
}

void Lobby_ChatLayer::GoTo(const WindowRequest& request) {
    m_start = request;
    if (!isRunning()) return;
    if (request.id < 1) return ShowCurView(request.kind);
    request.amount == 1 ? ShowFriendChatView(request.id) : ShowPrivateChatView(request.id);
}

void Lobby_ChatLayer::ShowCurView(int view) {
    if (view < 0 || view >= kViews || !m_pBtnTab[view]->isVisible())
        view = static_cast<int>(std::ranges::find_if(m_pBtnTab, &Node::isVisible) - m_pBtnTab.begin());
    NoteRead();
    m_iCurView = view;
    if (view == kBlacklistView && !m_pBlacklistView)
        m_pBlacklistView = PutAt(m_pBackground, make<Lobby_BlacklistUI>(), kSideViewPlace);

    Node* const views[kViews] = {m_pChannelView[kWorldView], m_pChannelView[kVipView],
                                 m_pChannelView[kUnionView], m_pPrivateView, m_pBlacklistView};
    for (int each = 0; each < kViews; ++each) {
        if (views[each]) views[each]->setVisible(each == view);
        m_pBtnTab[each]->SetIsSelected(each == view);
    }
    m_pFriendView->setVisible(false);
    if (m_pNoticeBar) m_pNoticeBar->setPositionY(view < kPrivateView ? HeightOf(m_pBackground) - 30 : -30000);
    if (view == kPrivateView) m_pPrivateView->ShowPrivateChatUI();
    if (view != kWorldView) m_pChannelView[kWorldView]->Follow();
    CallBackPlayerInfoOK();

    m_pBtnTab[view]->RemoveExpNode();
    if (LobbyChat().HasUnreadPrivateMsg()) MarkTab(kPrivateView);
}

void Lobby_ChatLayer::MarkTab(int view) {
    Sprite* dot = CreateFrame(kRedDot);
    dot->setName(std::string("Dian") + kChatTabs[view].name);
    m_pBtnTab[view]->AddExpNode(dot, {229, 32});
}

void Lobby_ChatLayer::MarkIfNew(int view, const CM_ChatMsgInfo& message) {
    if (!message.m_bIsRead && !message.m_bMyself) MarkTab(view);
}

void Lobby_ChatLayer::NoteRead() const {
    if (!m_bHasJoined || m_iCurView >= kPrivateView) return;
    Lobby_ChatManage& chat = LobbyChat();
    std::vector<CM_ChatMsgInfo>* const channels[] = {&chat.m_vcWorldMsg, &chat.m_vcVipMsg,
                                                     &chat.m_vcUnionMsg};
    for (CM_ChatMsgInfo& message : *channels[m_iCurView]) message.m_bIsRead = true;
}

void Lobby_ChatLayer::OnBtnBtnSelected(int view) {
    PlayClick();
    ShowCurView(view);
    if (view == kVipView) LogUse(kUseVipChat);
}

// Anywhere else than in his own talk, what is meant for him would go to others.
void Lobby_ChatLayer::ShowPrivateChatView(int userId) {
    const CLGameFriendInfo* known = Lobby_ChatManage::GetGameFriendInfo(userId);
    const std::optional<ChatPerson> partner =
        known ? Lobby_ChatManage::PersonOf(*known) : FindPartner(userId);
    if (!partner) return AddNextFrmaeToDoNew([this](Ref*) { Close(); });  // the lobby may be opening it
    SetPrivateView({*partner});
    ShowCurView(kPrivateView);
}

void Lobby_ChatLayer::ShowFriendChatView(int friendId) {
    if (const CLGameFriendInfo* info = Lobby_ChatManage::GetGameFriendInfo(friendId))
        m_pFriendView->AddUserMassToPrivate({Lobby_ChatManage::PersonOf(*info)});
    ShowCurView(kWorldView);
}

void Lobby_ChatLayer::SetPrivateView(const CM_ChatMsgInfo& sender) {
    m_pPrivateView->AddUserMassToPrivate(sender);
}

void Lobby_ChatLayer::BlockPlayer(const ChatPerson& person, Lobby_BlacklistUI::Group group) {
    constexpr int kNowBlockedText = 183;
    const auto user = CM_BlacklistUserInfo::Of(person);
    const bool isNew = group == Lobby_BlacklistUI::kFriends
                           ? LobbyChat().AddFriendBlacklist(user)
                           : LobbyChat().AddBlacklistUserInfo(User().iUserID, user);
    if (isNew && m_pBlacklistView) m_pBlacklistView->AddBlacklistUser(user, group);
    m_pPrivateView->DeleteTalk(person.m_iUserID);
    VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(
        LobbyText(isNew ? kNowBlockedText : kIsBlockedText), this);
}

void Lobby_ChatLayer::CallbackShowUserDetailInfo(int userId) {
    if (userId >= 1) ShowPlayerCard(this, userId);
}

void Lobby_ChatLayer::CallBackPlayerTalk(const CM_ChatMsgInfo& message) {
    switch (const int kind = message.m_iChatType) {
        case kChatSystem: return m_pChannelView[kWorldView]->OnReceiveNewMessage(message);
        case kChatWorld:
            m_pChannelView[kWorldView]->OnReceiveNewMessage(message);
            return MarkIfNew(kWorldView, message);
        case kChatPrivate: m_pPrivateView->OnReceiveNewMessage(message); return MarkTab(kPrivateView);
        case kChatVip:
        case kChatUnion: {
            const View view = kind == kChatVip ? kVipView : kUnionView;
            m_pChannelView[view]->OnReceiveNewMessage(message);
            return MarkIfNew(view, message);
        }
        default:
            if (kind >= kChatFriendLeft) Toast(NoticeTextOf(message));
    }
}

void Lobby_ChatLayer::CallBackPlayerOnline(int userId, int state, int, int) {
    m_pFriendView->RefreshFriendOnline(userId, state);
}

void Lobby_ChatLayer::Toast(const std::string& text) {
    const Vec2 place = ScreenMiddle() + Vec2(0, -240);
    if (!text.empty()) VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(text, this, 2, place);
}

void Lobby_ChatLayer::OnBtnClose() {
    PlayClick();
    Close();
}

void Lobby_ChatLayer::Close() {
    m_pHost.Call(&IGameBaseCallBack::CallBackCommEvent, kCommonBroadcastBarReturns, 0, 0, 0, 0, 0);
    RemoveSoon(this);
}
