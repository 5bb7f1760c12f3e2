#include "lobby/friends/VK_QvFBFriendPageLayer.h"

#include "app/GameScene.h"
#include "common/BaseText.h"
#include "common/ISceneCallBack.h"
#include "common/ShareKind.h"
#include "lobby/friends/VK_QvFBFriendInfoItem.h"
#include "lobby/friends/VK_QvFriendRefreshItem.h"
#include "login/LoginAwardBadge.h"

using namespace social;

struct VK_QvFBFriendPageLayer::ShareWay {
    const char *picture, *name, *captionName;
    int caption;
    Color3B color;
    ShareKind kind;
    bool clicks;
};

enum ShareWayText { kMessengerText = 241, kNetworkText = 242 };
const VK_QvFBFriendPageLayer::ShareWay VK_QvFBFriendPageLayer::kByNetwork = {
    "XK_btn_share_fb_WT.png", "BtnShareFB", "fb_text", kNetworkText, {24, 119, 242}, kShareInvitation, true};
const VK_QvFBFriendPageLayer::ShareWay VK_QvFBFriendPageLayer::kByMessenger = {
    "XK_btn_share_line.png", "BtnShareLine", "line_text", kMessengerText, {255, 255, 255}, kShareLine, false};

void VK_QvFBFriendPageLayer::onEnter() {
    PZGameLayer::onEnter();
    AddRoot(kPageSize);
    AddSheets(this, {"XKVZ_lobby_yqhd.plist", "VK_loading_word.plist"});
    if (User().iLoginAward[kLacksSocialLogin] == 1) return ShowLoginInvitation();
    if (Logic().m_vcFBFriendInfo.empty()) ShowNotice(g_szBaseText[kLineWait], kPaleBlue);
    ShowAfterRequest(Logic().SendGetFBFriendInfo(Logic().m_iFBFriendLastID, this));
}

void VK_QvFBFriendPageLayer::ShowNotice(const std::string& text, const Color3B& color) {
    ShowPicture("XK_friend_pic_03.png", MiddleOf(*m_pRootNode.get()) + Vec2(0, 110), text, {24, color}, -40);
}

void VK_QvFBFriendPageLayer::ShowLoginInvitation() {
    constexpr int kLogInFirst = 247;
    AddPlist("VK_loading_ui.plist");
    ShowNotice(LobbyText(kLogInFirst));
    ui::Button* login = CreateButton("VK_loading_btn_fb.png", "BtnSocialLogin", [] {
        PlayClick();
        if (GameScene* scene = GameScene::Current()) scene->QuitLobbyView(kSignInWithFacebook);
    });
    AddLoginAwardBadge(login, VK_LogicLayer::m_LobbyInfo.iFBSwitch, 3);
    AddToPicture(login, {0, -130});
}

// What comes during a search is listed when the player returns from it.
void VK_QvFBFriendPageLayer::CallBackHandleWebMsg(int, int, const std::string&) {
    if (ShowsSearchResult()) return;
    if (m_iShowCount != 0) return AddNewFBFriend();
    RefreshShowFriendList();
}

void VK_QvFBFriendPageLayer::RefreshShowFriendList() {
    constexpr int kNobodyPlays = 246;
    EndSearch();
    if (!Logic().m_vcFBFriendInfo.empty()) return ShowFriendList();
    ShowNotice(LobbyText(kNobodyPlays));
    AddToPicture(CreateShareButton(kByNetwork, 40, 1), {-130, -130});
    AddToPicture(CreateShareButton(kByMessenger, 40, 1), {130, -130});
}

void VK_QvFBFriendPageLayer::ShowFriendList() {
    std::vector<CLFBFriendInfo>& friends = Logic().m_vcFBFriendInfo;
    if (friends.empty()) return;
    RemovePicture();
    AddShareButtons();
    if (!AddContent("XK_friend_di.png")) RefreshOnlineNum();
    for (CLFBFriendInfo& info : friends)
        if (Logic().FindGameFriend(info.iUserID) >= 0) info.iGameFriendState = kGameFriend;
    NewList();
    AddCells<VK_QvFBFriendInfoItem>(friends);
    m_iShowCount = friends.size();
    AddMoreButton(kCellSize, kSlotSize, RowDelay(friends.size() - 1, kRowsAtOnce));
}

void VK_QvFBFriendPageLayer::AddNewFBFriend() {
    constexpr Size kCell = {806, 94}, kSlot = {806, 100};
    const std::vector<CLFBFriendInfo>& friends = Logic().m_vcFBFriendInfo;
    const int rowsBefore = static_cast<int>(m_pListView->getItems().size());
    if (m_pListView->getItems().back()->getChildByTag(kMoreTag)) m_pListView->removeLastItem();
    for (; m_iShowCount < friends.size(); ++m_iShowCount)
        AddCell<VK_QvFBFriendInfoItem>(friends[m_iShowCount], 0, kCell, kSlot);
    AddMoreButton(kCell, kSlot, 0);
    RefreshOnlineNum();
    if (rowsBefore >= kRowsAtOnce) m_pListView->jumpToItem(rowsBefore - 1, {0, 0}, {0, 0});
}

void VK_QvFBFriendPageLayer::AddMoreButton(const Size& size, const Size& slot, float delay) {
    if (Logic().m_iFBFriendHaveMore <= 0) return;
    auto* more = make<VK_QvFriendRefreshItem>();
    more->InitInfo(size, delay);
    AddInSlot(more, slot, kMoreTag);
}

void VK_QvFBFriendPageLayer::ShowSearchUserInfo(const std::string& text) {
    Discard(m_pShareNode);
    AddCells<VK_QvFBFriendInfoItem>(SearchFriends(Logic().m_vcFBFriendInfo, text));
}

ui::Button* VK_QvFBFriendPageLayer::CreateShareButton(const ShareWay& way, float captionSize,
                                                      float captionScale) {
    ui::Button* button = CreateButton(way.picture, way.name, [this, way] {
        if (way.clicks) PlayClick();
        m_pCallBack.Call(&IGameBaseCallBack::CallBackShare, way.kind, std::string());
    });
    PutOnLooks(button, way.captionName, [&](Sprite*) {
        Label* caption = CreateText(LobbyText(way.caption), {captionSize, way.color});
        caption->setScale(captionScale);
        caption->setPosition(141, 40);
        return caption;
    });
    return button;
}

void VK_QvFBFriendPageLayer::AddShareButtons() {
    constexpr int kInviteMore = 240;
    Discard(m_pShareNode);
    Node* row = AddGroup(m_pRootNode.get(), {805, 42.82f});
    m_pShareNode = row;
    PutAt(row, CreateShareButton(kByMessenger, 24, 1.55f))->setScale(0.55f);
    PutAt(row, CreateShareButton(kByNetwork, 24, 1.55f), {-135, 0})->setScale(0.55f);
    AddText(row, LobbyText(kInviteMore), {28, {183, 239, 255}, kRegular, kRight}, {-215, 0})
        ->setName("shareLb");
}
