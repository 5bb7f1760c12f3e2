#include "lobby/rankings/race/VK_QvCoinRankRuleLayer.h"

#include "app/Dialogs.h"
#include "common/VipLevel.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/race/RaceParts.h"

using namespace rankings;

void VK_QvCoinRankRuleLayer::onEnter() {
    constexpr int kVipsCountMoreText = 642, kVipLevelText = 643;
    PZGameLayer::onEnter();
    AddModalMask(this, 0);
    Node* scene = AddScene(this, "csd/Lobby_CoinRank_RuleNode.csb", 10);
    ConnectCross(scene, [this] { onBtnClose(this); });
    m_pPages = PartOf<ui::PageView>(scene, "PageView_1");
    m_pPages->addEventListener([this](Ref* pages) { pageViewEvent(pages); });

    const Node* bonuses = PartOf(m_pPages, "Panel_1_0");
    WritePart(bonuses, "Text_1", LobbyText(kVipsCountMoreText));
    WritePart(bonuses, "Text_Lv", LobbyText(kVipLevelText));
    WritePart(bonuses, "Text_extra", LobbyText(kBonusText));
    for (int vip = 0; vip <= kHighestVip; ++vip)
        WritePart(bonuses, FormatText("Text_vip_%d", vip), VipBonusText(vip));

    m_pBtnLeft = ConnectPart(scene, "Button_L", [this] { m_pPages->scrollToPage(0); });
    m_pBtnRight = ConnectPart(scene, "Button_R", [this] { m_pPages->scrollToPage(1); });
    RefreshLRBtns();
}

void VK_QvCoinRankRuleLayer::RefreshLRBtns() {
    const bool isFirst = m_pPages->getCurrentPageIndex() <= 0;
    m_pBtnLeft->setVisible(!isFirst);
    m_pBtnRight->setVisible(isFirst);
}

void VK_QvCoinRankRuleLayer::onBtnClose(Ref* sender) {
    ClickIf(sender);
    removeFromParent();
}
