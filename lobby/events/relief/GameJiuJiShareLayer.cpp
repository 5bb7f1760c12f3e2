#include "lobby/events/relief/GameJiuJiShareLayer.h"

#include "common/ShareKind.h"
#include "common/pieces/Pieces.h"
#include "lobby/events/relief/VK_LobbyFBShareAlmsLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"

void GameJiuJiShareLayer::BuildOffer() {
    AddOffer(CreateButton(kYellowButton, "BtnShare", WithClick([this] { OnBtnShare(); }),
                          {.caption = ButtonText(kCaptionShare)}));
    for (const float x : {-150.0f, 150.0f}) RefreshAward(x);
}

void GameJiuJiShareLayer::OnBtnShare() {
    constexpr int kForRelief = 8;
    Finish([this] {
        m_pCallBack.Call(&IGameBaseCallBack::CallBackShare, kShareForRelief, std::string());
        LogUse(kUseShare, kForRelief);
    });
}
