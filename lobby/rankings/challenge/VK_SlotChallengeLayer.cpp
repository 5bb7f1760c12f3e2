#include "lobby/rankings/challenge/VK_SlotChallengeLayer.h"

#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "lobby/rankings/challenge/ChallengeParts.h"

using namespace rankings;

void VK_SlotChallengeLayer::onEnter() {
    constexpr int kPictures = 3, kFirstText = 96;
    constexpr TextLook kRule = {26, {253, 225, 215}, kBold, {0.5f, 1}, Color3B(207, 37, 89)};
    PZGameLayer::onEnter();
    AddModalMask(this);
    const auto close = [this](Ref* sender) { onBtnClose(sender); };
    PutAt(this, CreateButton("VK_challenge_btn_close.png", "btnCloseRules", close), {560, 290});
    AddFrame(this, "VK_challenge_rule_title.png", {0, 260});
    for (int i = 0; i < kPictures; ++i) {
        const float x = 390.0f * (i - 1);
        AddFrame(this, FormatText("VK_challenge_rule_pic_%d.png", i + 1), {x, 40});
        AddCentredText(this, LinesOf(kFirstText + i), kRule, {x, -130})->setLineHeight(30);
    }
}

void VK_SlotChallengeLayer::onBtnClose(Ref* sender) {
    ClickIf(sender);
    removeFromParent();
}
