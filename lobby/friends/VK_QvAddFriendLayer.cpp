#include "lobby/friends/VK_QvAddFriendLayer.h"

#include "common/TypedText.h"
#include "framework/ModalMask.h"
#include "lobby/friends/FriendCell.h"
#include "lobby/friends/FriendRules.h"
#include "lobby/friends/VK_QvFriendLayer.h"
#include "lobby/main/TextFields.h"

using namespace social;

static std::string UsualApplication() { return FormatText(LobbyText(kTextLetsBeFriends), User().szNickName); }

void VK_QvAddFriendLayer::initInfo(const CLFBFriendInfo& info, int mode) {
    m_FriendInfo = info;
    m_iMode = mode;
}

void VK_QvAddFriendLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"XKVZ_friend_res.plist", "comm_msg_box_res.plist", "comm_msg_box_word.plist",
                     "VK_lb_player_info.plist"});
    if (m_iMode == kOfFriendsWindow) AddModalMask(this);
    Sprite* panel = AddStretched(this, "VK_tc_3.png", {540, 340}, {});
    PutAt(panel,
          CreateButton("comm_msg_close.png", "BtnCloseApplication",
                       Calls(this, &VK_QvAddFriendLayer::OnBtnClose), {.zoom = 0.08f}),
          {506.67f, 306.27f}, 10);
    AddPlayer(panel);
    AddMessage(panel);
    PutAt(panel,
          CreateButton("XK_btn_lv.png", "BtnSendApplication", Calls(this, &VK_QvAddFriendLayer::onBtnOK),
                       {.icon = "XK_btn_lv_fs.png", .scale = 0.8f}),
          {270, 52.14f});
}

void VK_QvAddFriendLayer::AddPlayer(Node* panel) const {
    const FriendCell::Player player = FriendCell::Player::Of(m_FriendInfo);
    AddFrame(panel, "XK_friend_sq_txd.png", {121.07f, 257.08f});
    PutAt(panel, MakeAvatar(player.face, {.size = 90, .plainMargin = 22, .vipMargin = 30}),
          {120.04f, 262.89f});
    const auto addLine = [panel](const char* icon, const std::string& text, float y) {
        AddFrame(panel, icon, {224.38f, y});
        Sprite* box = AddStretched(panel, "XK_grxx_bg02.png", {210, 50}, {254.38f, y}, {.anchor = kLeft});
        AddCutText(box, text, {28, {183, 114, 59}, kSystem}, MiddleOf(*box), 190);
    };
    addLine(SexMark(player.sex), player.name, 281.59f);
    addLine("XK_friend_sq_id.png", std::to_string(m_FriendInfo.iUserID), 227.59f);
}

void VK_QvAddFriendLayer::AddMessage(Node* panel) {
    constexpr int kSaySomething = 251;
    AddText(panel, LobbyText(kSaySomething), {20, {174, 252, 255}, kRegular, kLeft}, {45.26f, 177});
    Sprite* box = AddStretched(panel, "XK_friend_sq_bg.png", {476, 72}, {270, 126});
    m_pTextField = CreateTextField(UsualApplication(), {.area = {470, 64},
                                                        .fontSize = 22,
                                                        .hintColor = {74, 141, 204, 200},
                                                        .textColor = {230, 230, 230, 250},
                                                        .mostCharacters = 64,
                                                        .wraps = true});
    m_pTextField->setName("ApplicationText");
    PutAt(box, m_pTextField, MiddleOf(*box) + Vec2(4, -4));
}

void VK_QvAddFriendLayer::onBtnOK() {
    constexpr int kSent = 253, kMostCharacters = 255;
    PlayClick();
    if (!NeedNetwork(this)) return;
    const int userId = m_FriendInfo.iUserID;
    const std::string text = BeginningUnlessBlank(m_pTextField->getString(), kMostCharacters);
    Logic().SendApplyGameFriend(userId, text.empty() ? UsualApplication() : text);
    Say(this, LobbyText(kSent), Calls(this, &VK_QvAddFriendLayer::OnBtnClose));
    VK_QvFriendLayer* window = VK_QvFriendLayer::sharedFriendLayer();
    if (window && m_iMode == kOfFriendsWindow) window->AddFriendSendSucc(userId);
    if (m_CallBackInfo1) m_CallBackInfo1(userId);
}
