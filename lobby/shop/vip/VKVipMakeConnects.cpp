#include "lobby/shop/vip/VKVipMakeConnects.h"

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"
#include "platform/ShareTarget.h"

namespace {

constexpr int kWrote = 1, kClosed = 2;

}  // namespace

void VKVipMakeConnects::onEnter() {
    constexpr int kDearText = 158, kAdviserWaitsText = 159, kVipText = 160;
    constexpr TextLook kPlain = {26, {255, 107, 113}, kBold}, kStrong = {26, {255, 214, 89}, kBold};
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_kefu_res.plist", "comm_msg_box_res.plist", "VK_lobby_kuang_commmon.plist"});
    AddModalMask(this, 180);
    Node* panel = AddStretched(this, "VK_tc_3.png", {680, 410}, ScreenMiddle());
    AddText(panel, ActivityText(kDearText), kPlain, {344, 361});
    AddText(panel, ActivityText(kVipText), kStrong, {441, 361});
    AddText(panel, ActivityText(kAdviserWaitsText), kPlain, {339, 326});
    AddMessenger(panel, 187, "VK_icon_qd_whatsapp.png", "BtnLine", &VKVipMakeConnects::onBtnLine);
    AddMessenger(panel, 494, "VK_icon_qd_telegram.png", "BtnTelegram", &VKVipMakeConnects::onBtnTelegram);

    ui::Button* close =
        CreateButton("VK_btn_close.png", "BtnClose", [this] { onBtnClose(); }, {.zoom = 0.08f});
    PutAt(panel, close, {668, 392}, 10);
    const int delay = VK_LogicLayer::m_LobbyInfo.iVipConnectsValue;
    if (delay < 1) return;
    close->setVisible(false);
    close->runAction(Sequence::create(DelayTime::create(static_cast<float>(delay)), Show::create()));
}

void VKVipMakeConnects::AddMessenger(Node* panel, float x, const char* icon, const char* name,
                                     void (VKVipMakeConnects::*open)()) {
    constexpr int kWriteText = 157;
    Node* box = AddStretched(panel, "VK_tc_bg.png", {262, 260}, {x, 157});
    AddFrame(box, icon, {130, 174});
    PutAt(
        box,
        CreateButton(kGreenButton, name, WithClick([=, this] { (this->*open)(); }),
                     {.caption = ActivityText(kWriteText), .captionSize = 30, .scale = 0.8f, .zoom = 0.08f}),
        {130, 58}, 10);
}

void VKVipMakeConnects::onBtnLine() {
    Platform().GameShare(kTargetMessenger, {}, {}, {}, VK_LogicLayer::m_LobbyInfo.strVipLine);
    LogLobbyUse(kUseVipContact, kWrote, 0, 1);
}

void VKVipMakeConnects::onBtnTelegram() {
    LogLobbyUse(kUseVipContact, kWrote);
    Platform().OpenBrowser(VK_LogicLayer::m_LobbyInfo.strVipTelegram);
}

void VKVipMakeConnects::onBtnClose() {
    PlayClick();
    removeFromParent();
    RunLobbyAction(kActionNext);
    LogLobbyUse(kUseVipContact, kClosed);
}
