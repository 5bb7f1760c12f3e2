/*
 * Sets up the invitation layer and switches between its tabs. onEnter registers for server
 * messages, takes the keys over from the lobby, loads the art and fills the panels, and then opens
 * the first tab. From there onBtnTab shows one panel at a time and starts what that tab needs on
 * opening. onBtnClose gives the keys back to the lobby, and onExit ends the registration.
 */
#include "lobby/gifts/invite/VK_QvInviteACTLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/ShareKind.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/gifts/referrer/Invitations.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/RunningLobby.h"
#include "platform/ShareTarget.h"

void VK_QvInviteACTLayer::onEnter() {
    constexpr int kFriendsEarnAwardText = 406;
    PZGameLayer::onEnter();
    Logic().setWebMsgInterface(this);
    setKeypadEnabled(true);
    // Otherwise the lobby would react to the Back key as well while this layer is open. onBtnClose
    // adds its listener again.
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->removeKeyboardLis();
    AddSheets(this, {"VK_lobby_room.plist", "XKVZ_lobby_yqhd.plist", "XKVZ_lobby_yqhd2.plist",
                     "XKVZ_lobby_yqact_word.plist", "comm_msg_box_res.plist"});
    AddModalMask(this, 0);

    // Any touch takes the tip away, and goes on to what it's meant for.
    m_pTopLayer = AddGroup(this, {}, 100);
    auto* touches = EventListenerTouchOneByOne::create();
    touches->onTouchBegan = [this](Touch*, Event*) {
        m_pTopLayer->removeAllChildren();
        // True claims the touch, but a listener doesn't swallow touches unless told to, so the
        // buttons below still get this one.
        return true;
    };
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(touches, m_pTopLayer);

    m_pBackground = FindPart(AddScene(this, "csd/LobbyInviteActNode.csb"), "XK_invite2_common_bg_1");
    // The layer is still being entered, so its removal waits a frame. Nothing below can work
    // without the art.
    if (!m_pBackground) return AddNextFrmaeToDoNew([this](Ref*) { onBtnClose(); });
    OnClick(m_pBackground, "Button_close", [this] { onBtnClose(); });
    AddTabs();
    for (const Tab tab : {kInviteTab, kHistoryTab}) FillShareButtons(Panel(tab));
    SetText(FindPart(Panel(kInviteTab), "Image_13_0"), "Text_9",
            FormatText(LobbyText(kFriendsEarnAwardText), VK_LogicLayer::m_LobbyInfo.iInviteValue));
    AddHistory();
    FillRules();
    FillReferrerTab();
    onBtnTab(kInviteTab);
    ComMethod::DoPopAni(m_pBackground, 0.75f, true);
}

void VK_QvInviteACTLayer::onExit() {
    PZGameLayer::onExit();
    Logic().RemoveWebMsgInterface(this);
}

Node* VK_QvInviteACTLayer::Panel(Tab tab) const {
    // The art counts from 1: kReferrerTab is 3 and its panel is Panel_4.
    return FindPart(m_pBackground, FormatText("Panel_%d", tab + 1));
}

void VK_QvInviteACTLayer::AddTabs() {
    constexpr int kFirstTag = 1000;
    for (int tab = 0; tab < kTabs; ++tab) {
        const Node* light = FindPart(m_pBackground, FormatText("Image_%d", tab + 1));
        if (!light) continue;
        ui::Button* button = CreateEmptyButton(light->getContentSize(), FormatText("pBtnTab%d", tab + 1),
                                               [this, tab] { onBtnTab(static_cast<Tab>(tab)); });
        button->setTag(kFirstTag + tab);
        button->setEnabled(tab != kReferrerTab || HasReferrerTab());
        // The button lies beside the picture and not in it. RefreshTabState hides the pictures of
        // the tabs that aren't open, and a child would vanish along with them.
        PutAt(light->getParent(), button, light->getPosition());
    }
}

void VK_QvInviteACTLayer::FillShareButtons(Node* panel) {
    static constexpr InvitationChannel kFacebook = {kTargetSocial, "fb_share", 11, true, kShareInvitation},
                                       kLine = {kTargetLine, "Line_share", 11, true, kShareLine};
    OnClick(panel, "Button_copy", WithClick([this] { ShareInvitation(kFacebook, m_pHost); }));
    OnClick(panel, "Button_line", [this] { ShareInvitation(kLine, m_pHost); });
    OnClick(panel, "Image_36", WithClick([this] { CopyInvitation(this); }));
    SetText(panel, "Text_id_2", std::to_string(User().iUserID));
}

void VK_QvInviteACTLayer::onBtnTab(Tab tab) {
    RefreshTabState(tab);
    if (tab == kReferrerTab) return User().iSpreaderID < 1 ? ShowNewPlayerTips() : ShowReferrer();
    // The flag is exchanged only when the tab is the history, so other tabs don't use it up. The
    // first visit sends the request and later ones send none.
    if (tab != kHistoryTab || !std::exchange(m_bFirstHistory, false)) return;
    log("fitst into send req");
    Logic().SendGetUserInviteHistoryInfo(1, this);
}

void VK_QvInviteACTLayer::RefreshTabState(Tab tab) {
    for (int other = 0; other < kTabs; ++other) {
        for (const char* part : {"Image_%d", "Panel_%d"})
            SetShown(m_pBackground, FormatText(part, other + 1), other == tab);
    }
    if (HasReferrerTab()) return;
    // After the loop, because that would show Image_4 and Panel_4 if this tab were asked for.
    for (const char* part : {"Image_4", "Panel_4", "Text_tap4"}) SetShown(m_pBackground, part, false);
}

void VK_QvInviteACTLayer::onBtnClose() {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) {
        lobby->CallBackLobbyEvent(kActionNext);
        lobby->addKeyboardLis();
        lobby->CheckInviteXHD(false);
    }
    // This comes last, since the layer may be destroyed by it.
    removeFromParent();
}
