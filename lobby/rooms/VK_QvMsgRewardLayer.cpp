#include "lobby/rooms/VK_QvMsgRewardLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/main/VK_QvLobbyLayer.h"

VK_QvMsgRewardLayer::VK_QvMsgRewardLayer(VK_QvLobbyLayer* lobby, int kind) : m_pLobby(lobby), m_iKind(kind) {}

void VK_QvMsgRewardLayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("comm_msg_box_res.plist");
    AddModalMask(this);
    Node* notice = AddGroup(this, ScreenMiddle());
    PutAt(notice, Sprite::create("VK_wyzh_bg.png"), {-20, -19});
    PutAt(notice, Sprite::create(m_iKind == 0 ? "VK_wyzh_bt.png" : "VK_dxzh_bt.png"), {0, 236});
    PutAt(notice, CreateDialogButton(ButtonColor::Yellow, kCaptionCollect, [this] { onBtnClose(); }),
          {0, -246});
    PlayWindowSound(true);
    ComMethod::RunViewShowAction(notice, 1);
}

void VK_QvMsgRewardLayer::onBtnClose() {
    PlayWindowSound(false);
    if (m_pLobby) m_pLobby->ClickShortMsgOpenMail(nullptr);
    removeFromParent();
}
