#include "lobby/shop/window/VK_QvBtnShopInfo.h"

#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/hooks/ItemHooks.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/shop/window/ItemFacts.h"
#include "lobby/shop/window/VK_QvShopLayer.h"

VK_QvBtnShopInfo::VK_QvBtnShopInfo(VK_QvShopLayer* shop, const VK_ChargeInfoDef& item, int index,
                                   bool isDiamond)
    : m_pShopLayer(shop),
      m_pChargeInfo(item),
      m_pRootNode(ComMethod::CreateMyCSNode(shop->Layout().tile.file)) {
    setName(FormatText("Item%d", item.iID));
    addChild(m_pRootNode);
    AddSkeleton(m_pRootNode, "eff_spine_VK_shangcheng", {{}, index > 2 ? "guang456" : "guang123"}, {}, 100);
    OnClick(m_pRootNode, "Image_1", [this] { m_pShopLayer->CallBackChargeInfo(m_pChargeInfo); });
    if (Node* picture = m_pRootNode->find("Sprite_coin")) {
        ChangePicture(picture, FormatText(isDiamond ? "VK_shop_icon_zs_%d.png" : "VK_shop_icon_coin_0%d.png",
                                          index + 1));
        if (isDiamond) picture->setScale(1);
    }
    SetText(m_pRootNode, "Text_Price", ShopPriceText(item));
    if (Node* panel = m_pRootNode->find("Node_ActCoin")) ShowExtras(panel);
    SetShown(m_pRootNode, "Sprite_Hot_flag", item.iPopularityTag >= 1);
    if (const std::string tag = PopularityTag(item); !tag.empty())
        SetPicture(m_pRootNode, "Sprite_Hot_flag", tag);
    ShowGetCoinInfo(isDiamond);
}

void VK_QvBtnShopInfo::ShowExtras(Node* panel) {
    constexpr int kExtraText = 112;
    const bool hasCoins = ChargeCatalogue::CheckShopShowActCoin();
    panel->setVisible(hasCoins || BringsHammers(m_pChargeInfo));
    if (!panel->isVisible()) return;
    const int count = hasCoins ? m_pChargeInfo.iGetActiCoin : m_pChargeInfo.iAddDigCoin;
    SetText(panel, "Text_ActCoin", FormatText(g_szBaseText[kExtraText], count));
    Node* icon = hasCoins ? CreateFrame(VK_LogicLayer::GetActIconSprName(kActivityCoinInWindow), 0.2f)
                          : CreateHammerIcon(m_pChargeInfo);
    PutInto(panel, "Node_pos", icon);
    if (hasCoins) return;
    if (icon) icon->setPosition(-72, 7);
    if (Node* text = panel->find("Text_ActCoin")) text->setPosition(76, 30);
}

void VK_QvBtnShopInfo::ShowGetCoinInfo(bool isDiamond) {
    const ShopLayout::Tile& look = m_pShopLayer->Layout().tile;
    const ChannelBonus bonus(m_pChargeInfo);
    const bool hasBonus = bonus.most >= 1 && !isDiamond;
    SetText(m_pRootNode, "Fnt_money", Amount(hasBonus ? bonus.mostCoins : bonus.plainCoins, kGrouped));
    if (Node* amount = m_pRootNode->find("Fnt_money"))
        amount->setPositionY(hasBonus ? look.raisedAmountY : look.amountY);
    for (const char* part : {"Text_Before", "Image_line", "Sprite_add"})
        SetShown(m_pRootNode, part, hasBonus);
    if (!hasBonus) return;

    SetText(m_pRootNode, "Text_Before", Amount(bonus.plainCoins, kGrouped));
    Node* before = m_pRootNode->find("Text_Before");
    Node* line = m_pRootNode->find("Image_line");
    if (before && line) line->setContentSize({before->getContentSize().width + 30, 2});
    SetText(m_pRootNode, "Text_Add", bonus.Text());
    if (Node* percent = m_pRootNode->find("Text_Add")) percent->setScale(bonus.IsRange() ? 0.72f : 1);
}
