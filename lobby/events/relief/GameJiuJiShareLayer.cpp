#include "lobby/events/relief/GameJiuJiShareLayer.h"

#include "common/ShareKind.h"
#include "common/pieces/Pieces.h"
#include "lobby/events/relief/VK_LobbyFBShareAlmsLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"

void GameJiuJiShareLayer::BuildOffer() {
    constexpr int kShare = 11;
    AddOffer(CreateButton(kYellowButton, "BtnShare", WithClick([this] { OnBtnShare(); }),
                          {.caption = ButtonText(kShare)}));
    for (const float x : {-150.0f, 150.0f}) RefreshAward(x);
}

void GameJiuJiShareLayer::OnBtnShare() {
    Finish([this] {
        m_pCallBack.Call(&IGameBaseCallBack::CallBackShare, kShareForRelief, std::string());
        LogUse(13, 8);
    });
}
