#include "lobby/friends/VK_QvFriendLayer.h"

#include "common/MoneyText.h"
#include "framework/ModalMask.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/friends/VK_QvAddFriendLayer.h"
#include "lobby/friends/VK_QvFBFriendPageLayer.h"
#include "lobby/friends/VK_QvFDSearchUserPageLayer.h"
#include "lobby/friends/VK_QvFriendApplyPageLayer.h"
#include "lobby/friends/VK_QvFriendGiftPageLayer.h"
#include "lobby/friends/VK_QvFriendSysHelpPageLayer.h"
#include "lobby/friends/VK_QvFriendSysLogPageLayer.h"
#include "lobby/friends/VK_QvFriendUserDetails.h"
#include "lobby/friends/VK_QvGameFriendPageLayer.h"
#include "lobby/main/CommonEvent.h"
#include "lobby/main/RunningLobby.h"

using namespace social;

namespace {

constexpr int kPageOrder = 10;

// Makes the page if there is none yet; true if there was.
template <class Page, class... Arguments>
bool BringUp(WeakRef<Page>& page, Node* parent, const Vec2& place, Arguments... arguments) {
    const bool wasThere = page.get() != nullptr;
    if (!wasThere) {
        page = make<Page>(arguments...);
        PutAt(parent, page.get(), place, kPageOrder);
    }
    page->SetShown(true);
    return wasThere;
}

}  // namespace

VK_QvFriendLayer::VK_QvFriendLayer(IGameBaseCallBack* host, int closeParam)
    : m_pCallBack(host), m_iCloseParam(closeParam) {
    s_shared = this;
}

void VK_QvFriendLayer::onEnter() {
    PZGameLayer::onEnter();
    LobbyChat().registerCallBack(this);
    AddSheets(this, {"comm_msg_box_res.plist", "comm_msg_box_word.plist", "XKVZ_friend_word.plist",
                     "XKVZ_friend_res.plist", "VK_loading_word.plist", "VK_lobby_kuang_commmon.plist",
                     "VK_lb_player_info.plist"});
    AddModalMask(this);
    m_pBgSprite = PutAt(this, Sprite::create("XK_friend_bg.jpg"), ScreenMiddle());
    AddHeader();
    AddTabs();
    ShowCurView(kGameFriends);
    ComMethod::RunViewShowAction(m_pBgSprite, 1);
}

void VK_QvFriendLayer::onExit() {
    PZGameLayer::onExit();
    LobbyChat().unregisterCallBack(this);
    if (s_shared.get() == this) s_shared = nullptr;
}

void VK_QvFriendLayer::AddHeader() {
    AddFrame(m_pBgSprite, "XK_friend_title.png", {322, 687}, {.z = 1});
    Sprite* box = AddStretched(m_pBgSprite, "XK_friend_jb_bg.png", {188, 36}, {1281.74f, 687});
    AddFrame(box, "XK_grxx_icon_jb.png", {7, 21});
    m_pMoneyLabel = AddText(box, {}, {24, {255, 213, 113}}, MiddleOf(*box) - Vec2(10, 0));
    m_pMoneyLabel->setName("FriendsCoins");
    RefreshMoney();
    PutAt(m_pBgSprite,
          CreateButton("XK_friend_btn_back.png", "BtnCloseFriends",
                       Calls(this, &VK_QvFriendLayer::onBtnClose), {.zoom = 0.08f}),
          {176, 695});
}

void VK_QvFriendLayer::RefreshMoney() {
    m_pMoneyLabel->setString(Amount(User().iMoney, kShort));
    ComMethod::SetLabelScaleByMaxWidth(m_pMoneyLabel, 136);
}

void VK_QvFriendLayer::AddTabs() {
    constexpr std::pair<const char*, const char*> kTabs[] = {
        {"TabGameFriends", "yxhy"}, {"TabSocialFriends", "wdhy"}, {"TabGifts", "gift"}};
    for (int view = 0; const auto& [name, caption] : kTabs) {
        PZTwoBtn* tab = PZTwoBtn::Create(
            {254, 80}, {"XK_friend_btn_wxz.png", FormatText("XK_friend_btn_wxz_%s.png", caption)},
            {"XK_friend_btn_xz.png", FormatText("XK_friend_btn_xz_%s.png", caption)},
            [this, view](PZTwoBtn*) {
                PlayClick();
                ShowCurView(view);
            });
        tab->setName(name);
        m_pTabBtn[view] = PutAt(m_pBgSprite, tab, {194.87f, 548.81f - 80.f * view}, 1);
        ++view;
    }
}

void VK_QvFriendLayer::onBtnClose() {
    PlayClick();
    TellClosed(m_pCallBack.get());
    m_pCallBack.Call(&IGameBaseCallBack::CallBackCommEvent, kCommonFriendsHaveClosed, m_iCloseParam, 0, 0, 0,
                     0);
    removeFromParent();
}

void VK_QvFriendLayer::ShowCurView(int view) {
    m_iCurView = view;
    Discard(m_pSearchPage);
    const std::initializer_list<FriendListPage*> pages = {m_pGameFriendPage.get(), m_pFBFriendPage.get(),
                                                          m_pGiftPage.get(),       m_pApplyPage.get(),
                                                          m_pSysLogPage.get(),     m_pHelpPage.get()};
    for (FriendListPage* page : pages)
        if (page) page->SetShown(false);
    ShowPage(view);
    for (int tab = 0; PZTwoBtn * button : m_pTabBtn) {
        button->SetIsSelected(tab++ == view);
        if (button->IsSelected()) button->RemoveExpNode();
    }
    SetBtnHongDian();
}

void VK_QvFriendLayer::ShowPage(int view) {
    constexpr Vec2 kPlace = {480, 25};
    switch (view) {
        case kGameFriends:
            if (BringUp(m_pGameFriendPage, m_pBgSprite, kPlace)) m_pGameFriendPage->AskAgain();
            break;
        case kSocialFriends: BringUp(m_pFBFriendPage, m_pBgSprite, kPlace, m_pCallBack.get()); break;
        case kGifts:
            if (BringUp(m_pGiftPage, m_pBgSprite, kPlace)) m_pGiftPage->RefreshShowFriendList();
            break;
        case kApplications: BringUp(m_pApplyPage, this, ScreenMiddle()); break;
        case kSystemLog: BringUp(m_pSysLogPage, m_pBgSprite, kPlace); break;
        case kHelp: BringUp(m_pHelpPage, m_pBgSprite, kPlace); break;
    }
}

void VK_QvFriendLayer::SetBtnHongDian() {
    const auto giftWaits = [](const CLGameFriendInfo& info) { return info.iGetFlag == kGiftWaits; };
    if (std::ranges::any_of(Logic().m_vcGameFriendInfo, giftWaits)) ShowTabDot(kGifts);
    const bool somebodyAsks =
        Logic().m_GameFriendSumInfo.iFDApplyNum >= 1 || !Logic().m_vcGameFDApplyUserInfo.empty();
    if (somebodyAsks) ShowTabDot(kGameFriends);
    if (m_pGameFriendPage) m_pGameFriendPage->ShowApplyDot(somebodyAsks);
}

void VK_QvFriendLayer::ShowNewFriends() {
    if (m_pGiftPage) m_pGiftPage->RefreshShowFriendList();
    SetBtnHongDian();
}

void VK_QvFriendLayer::ShowTabDot(View tab) {
    if (tab == m_iCurView) return;
    Sprite* dot = CreateFrame(kRedDot);
    dot->setName("TabDot");
    m_pTabBtn[tab]->AddExpNode(dot, {232, 55});
}

void VK_QvFriendLayer::ShowUserDetails(int kind, int userId) {
    if (kind != kGameFriendCard) return;
    if (userId == kSampleFriendId) return Say(this, LobbyText(kSampleRefuses));
    const CLGameFriendInfo* info = FindRecord(Logic().m_vcGameFriendInfo, userId);
    if (!info) return;
    auto* card = make<VK_QvFriendUserDetails>();
    card->initFriendUserDetails(*info, VK_QvFriendUserDetails::kOfFriendsWindow);
    addChild(card, kWindowOrder);
}

void VK_QvFriendLayer::ShowOtherLayer(int code, int userId) {
    constexpr int kSampleTakesNoCoins = 300, kChatsBlacklist = -2;
    VK_QvLobbyLayer* lobby = RunningLobby();
    switch (code) {
        case kSearchPage:
            BringUp(m_pSearchPage, this, ScreenMiddle(), userId);
            if (m_pApplyPage) m_pApplyPage->SetShown(false);
            return;
        case kSendCoins:
            if (userId == kSampleFriendId || !lobby) Logic().m_SendMoneyToUser = {};
            if (userId == kSampleFriendId) return Say(this, LobbyText(kSampleTakesNoCoins));
            if (lobby) lobby->OnBtnSendMoney(nullptr);
            return removeFromParent();
        case kPrivateChat:
        case kBlacklist:
            if (lobby) lobby->ShowLobbyChatLayer(code == kBlacklist ? kChatsBlacklist : userId);
            return removeFromParent();
    }
}

void VK_QvFriendLayer::ShowAddFriendLayer(const CLFBFriendInfo& info) {
    if (!MayAddFriend(this)) return;
    auto* window = make<VK_QvAddFriendLayer>();
    window->initInfo(info, VK_QvAddFriendLayer::kOfFriendsWindow);
    PutAt(this, window, ScreenMiddle(), kWindowOrder);
}
