#include "lobby/union/VK_QvUnionMianLayer.h"

#include "framework/ModalMask.h"
#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/PlayerCards.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/union/members/VK_QvUnionBaseLayer.h"
#include "lobby/union/store/VK_QvUnionStoreLayer.h"
#include "lobby/union/tasks/VK_QvUnionTaskLayer.h"

using namespace unions;

static constexpr float kTabColumnX = -473;

void VK_QvUnionMianLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "VK_lobby_kuang_commmon.plist", "VK_lobby_send_money.plist",
                     "VK_lb_player_info.plist", "VK_package.plist", "VK_lobby_union.plist",
                     "VK_lobby_union_word.plist", "VK_prop_img_ui.plist", "VK_VIP_layer_res.plist"});
    AddModalMask(this);
    PlayWindowSound(true);
    Node* frame = AddLobbyFrame(this, "VK_gh_title_Bantuan.png", kBigFrame, [this] { onBtnClose(); });
    AddFrame(frame, "VK_gh_L_bg.png", MiddleOf(*frame) + Vec2(kTabColumnX, -4));
    for (const Tab tab : {kMembers, kTasks, kStore}) AddTab(frame, tab);
    CheckBtnUnionXHD();
    OnClicLeftUnionBtn(kMembers);
}

void VK_QvUnionMianLayer::AddTab(Node* frame, Tab tab) {
    constexpr int kMembersCaption = 31;
    constexpr const char* kNames[] = {"TabMembers", "TabTasks", "TabStore"};
    const auto addCaption = [tab](Node* face, const Color3B& color) {
        AddText(face, ButtonText(kMembersCaption + tab), {28, color, kBold}, MiddleOf(*face) - Vec2(15, 0));
    };
    ui::Button* button = CreateButton("VK_gh_tab_1.png", kNames[tab],
                                      WithClick([this, tab] { OnClicLeftUnionBtn(tab); }), {.zoom = 0});
    button->ignoreContentAdaptWithSize(false);
    button->setContentSize({241, 86});
    m_pTabButtons[tab] = PutAt(frame, button, MiddleOf(*frame) + Vec2(kTabColumnX, 174 - 89 * tab));
    addCaption(button, {255, 127, 133});
    m_pTabOverlays[tab] = AddFrame(button, "VK_gh_tab_2.png", MiddleOf(*button));
    addCaption(m_pTabOverlays[tab], {191, 22, 63});
}

void VK_QvUnionMianLayer::onBtnClose() { CloseWindow(this); }

void VK_QvUnionMianLayer::OnClicLeftUnionBtn(Tab pressed) {
    for (int tab = 0; tab < kTabCount; ++tab) {
        m_pTabButtons[tab]->setEnabled(tab != pressed);
        m_pTabOverlays[tab]->setVisible(tab == pressed);
    }
    ChangeUI(pressed);
}

void VK_QvUnionMianLayer::ChangeUI(Tab tab) {
    Discard(m_pPage);
    LogInUnion(kTurnsToTab, tab + 1);
    m_pPage = CreatePage(tab);
    if (m_pPage) addChild(m_pPage.get(), 1, tab);
}

Node* VK_QvUnionMianLayer::CreatePage(Tab tab) {
    switch (tab) {
        case kMembers: return make<VK_QvUnionBaseLayer>(this);
        case kTasks: return make<VK_QvUnionTaskLayer>(this);
        case kStore: return make<VK_QvUnionStoreLayer>(this);
        default: return nullptr;
    }
}

void VK_QvUnionMianLayer::CheckBtnUnionXHD() {
    constexpr int kDotTag = 9999;
    ui::Button* button = m_pTabButtons[kTasks];
    if (Node* dot = button->getChildByTag(kDotTag)) dot->removeFromParent();
    if (Logic().CheckUnionHaveTaskFinish()) AddFrame(button, kRedDot, {188, 64}, {.z = 100})->setTag(kDotTag);
}

void VK_QvUnionMianLayer::CallBackGotoChat(int userId) {
    constexpr int kUnionChat = -4;
    const bool isOther = userId >= 1 && userId != User().iUserID;
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->ShowLobbyChatLayer(isOther ? userId : kUnionChat);
    removeFromParent();
}

void VK_QvUnionMianLayer::CallBackShowUserDetail(int userId) {
    if (userId < 1) return;
    if (userId != User().iUserID) return ShowPlayerCard(this, userId, "SlotsBull_UserDetails");
    if (Node* profile = Windows::Open(windows::kMyDetails, {.host = m_pHost.get()}))
        addChild(profile, kWindowOrder);
}
