/*
 * Shows the rules as centred text over a mask, with a cross that removes the layer.
 */
#include "lobby/gifts/cards/VK_FeatureGiftPackagesRuleLayer.h"

#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/gifts/cards/CardParts.h"

void VK_FeatureGiftPackagesRuleLayer::onEnter() {
    constexpr int kRulesText = 149;
    PZGameLayer::onEnter();
    // The opener shrinks this layer to 0.58 in upright games. Dividing by that makes up for it: 3
    // / 0.58 is about 5.17, and 5.17 * 0.58 is 3 again.
    AddModalMask(this)->setScale(3 / kUprightCardScale);
    AddFrame(this, "VK_featurecard_xsyd_bt.png", {0, 270});
    AddFrame(this, "VK_featurecard_xsyd_pt.png", {0, 30});
    std::string text = ActivityText(kRulesText);
    ReplaceStr(text, "!@", "\n");
    Label* rules = AddText(this, text, {.size = 22, .color = {209, 164, 106}}, {0, -250});
    rules->setHorizontalAlignment(TextHAlignment::Center);
    PutAt(this, CreateButton(kCardCross, "pBtnCloseRule", WithClick([this] { removeFromParent(); })),
          {500, 251});
}
