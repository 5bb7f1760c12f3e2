#include "lobby/events/relief/GameJiuJiAdmLayer.h"

#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/messages/VK_QvLobbyTipsNode.h"
#include "common/pieces/Pieces.h"
#include "lobby/events/EventParts.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"

using namespace events;

namespace {

constexpr RewardedAdFlow::LogEntries kReliefAdLog = {.state = kUseReliefAd,
                                                     .requested = 7,
                                                     .failed = 1,
                                                     .showing = 2,
                                                     .watched = 3,
                                                     .loadFailed = 4,
                                                     .notLoaded = 5,
                                                     .other = 6};

}  // namespace

GameJiuJiAdmLayer::GameJiuJiAdmLayer(int gameId) : m_ad(this, kReliefAdLog, [this] { Earn(); }) {
    m_ad.m_iGameID = gameId;
}

void GameJiuJiAdmLayer::BuildOffer() {
    constexpr int kGivenText = 133, kOfferText = 134;
    Platform().SetGameGoogleAdMobDeleget(this);
    AddOffer(CreateAdButton());
    if (Node* bubble =
            VK_QvLobbyTipsNode::CreateTipsNode(g_szBaseText[kOfferText], {.fontSize = 24, .arrow = 10000}))
        PutAt(this, bubble, kOfferPlace + Vec2(0, -50), 10);
    Label* given = CreateTipsText(FormatText(g_szBaseText[kGivenText], Amount(m_llAmount, kShort)));
    AddTips(-142, {given->getContentSize().width + 50, 46}, given);
    RefreshAward(0);
}

ui::Button* GameJiuJiAdmLayer::CreateAdButton() {
    constexpr int kWatch = 48;
    ui::Button* button = CreateButton(kYellowButton, "BtnAd", [this] { OnBtnAdm(); });
    for (Sprite* look : button->GetBtnSpritePointer()) {
        if (!look) continue;
        PutAt(look, ComMethod::CreateButtonTTF(ButtonText(kWatch), 30, kCaptionBrown),
              MiddleOf(*look) + Vec2(25, 0));
    }
    ComMethod::AddBtnExtraImage(button, "VK_jjj_btn_ad.png", {42, 40}, true);
    return button;
}

void GameJiuJiAdmLayer::OnBtnAdm() {
    if (m_ad.IsLoading()) return;
    PlayEffect("button");
    m_ad.Request(g_szBaseText[kLineWait]);
}
