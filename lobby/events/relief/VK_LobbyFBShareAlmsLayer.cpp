#include "lobby/events/relief/VK_LobbyFBShareAlmsLayer.h"

#include "app/Dialogs.h"
#include "common/ShareKind.h"
#include "common/messages/LineStack.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"

void VK_LobbyFBShareAlmsLayer::onEnter() {
    constexpr int kOfferText = 293;
    PZGameLayer::onEnter();
    PlayWindowSound(true);
    AddModalMask(this);
    AddPlist("VK_loading_ui.plist");
    Node* frame =
        AddLobbyFrame(this, "VK_ts_title.png", kSmallFrame, WithClick([this] { removeFromParent(); }));
    float y = 105;
    for (const std::string& line : CutString(LobbyText(kOfferText), kLineEnd))
        AddText(frame, line, {28, {248, 119, 117}}, {0, std::exchange(y, y - 40)});
    PutAt(frame, CreateButton("VK_jjj_share_fb.png", "BtnShare", WithClick([this] { OnBtnShare(); })),
          {0, -90});
}

void VK_LobbyFBShareAlmsLayer::OnBtnShare() {
    const RefPtr<Node> keep = this;
    m_pCallBack.Call(&IGameBaseCallBack::CallBackShare, kShareForRelief, std::string());
    removeFromParent();
}
