// Coins or diamonds for money, as a tile.
#pragma once

#include "lobby/shop/catalogue/VK_ChargeInfoDef.h"

class VK_QvShopLayer;

// It lies in the shop, which hears of a tap. Its middle is its position.
class VK_QvBtnShopInfo : public ui::Widget {
public:
    // `index` is its place on the page, from 0.
    VK_QvBtnShopInfo(VK_QvShopLayer* shop, const VK_ChargeInfoDef& item, int index, bool isDiamond);

private:
    // Activity coins or hammers.
    void ShowExtras(Node* panel);
    void ShowGetCoinInfo(bool isDiamond);

    VK_QvShopLayer* const m_pShopLayer;
    const VK_ChargeInfoDef m_pChargeInfo;
    Node* m_pRootNode;
};
