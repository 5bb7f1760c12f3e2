/*
 * Shows a small window with a text and a button that opens the fan page in the browser.
 */
#include "lobby/settings/VK_QvServiceLayer.h"

#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"

void VK_QvServiceLayer::onEnter() {
    constexpr int kQuestionsText = 50;
    // Heights are counted up from here: the text stands at -226 + 256 = 30, the button at -226 +
    // 135 = -91.
    constexpr float kLowerEdge = -226;  // of the frame
    PZGameLayer::onEnter();
    AddPlist("VK_kefu_res.plist");
    AddModalMask(this);
    Node* frame = AddLobbyFrame(this, "XK_kf_title.png", kSmallFrame, [this] { CloseWindow(this); });
    AddText(frame, g_szBaseText[kQuestionsText], {26, {174, 252, 255}}, {0, kLowerEdge + 256});
    PutAt(frame, CreateButton("XK_kf_btn_fb.png", "BtnFanPage", onBtnFBFanpage), {0, kLowerEdge + 135});
    PlayWindowSound(true);
    ComMethod::RunViewShowAction(frame, 1);
}

// Static, as it uses nothing of the window; the address is read at the moment of the tap.
void VK_QvServiceLayer::onBtnFBFanpage(Ref*) {
    PlayClick();
    Platform().OpenBrowser(VK_LogicLayer::m_LobbyInfo.strSocialPage1);
}
