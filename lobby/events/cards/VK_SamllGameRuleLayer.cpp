/*
 * Shows what each hand pays, one line for each multiple in VK_QvSmallGameLayer::m_SmallGameConf,
 * which is read once on entering.
 */
#include "lobby/events/cards/VK_SamllGameRuleLayer.h"

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/events/EventParts.h"
#include "lobby/events/cards/VK_QvSmallGameLayer.h"

using namespace events;

void VK_SamllGameRuleLayer::onEnter() {
    PZGameLayer::onEnter();
    HearTouches(this);
    Node* root = AddScene(this, "csd/szp_rule.csb");
    root->setPositionY(root->getPositionY() + 45);
    ConnectCross(root, WithClick([this] { removeFromParent(); }));

    const auto* list = FindPart<ui::ListView>(root, "ListView");
    int line = 0;
    for (const int multiple : VK_QvSmallGameLayer::m_SmallGameConf.iMultiples) {
        const bool isJackpot = ++line == 1 && multiple < 1;
        SetText(list ? list->getItem(0) : nullptr, FormatText("Text_%d", line),
                isJackpot ? "JACKPOT" : FormatText("x%d", multiple));
    }
}
