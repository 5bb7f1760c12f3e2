// Coins for money, as a row.
#pragma once

#include <string>
#include <vector>

#include "lobby/shop/catalogue/VK_ChargeInfoDef.h"
#include "lobby/shop/window/ShopLayout.h"

class VK_QvShopLayer;

// It lies in the shop, which hears of taps. If the item brings activity coins or hammers, a tap on the bar
// unfolds what they are for; else it buys, like one on the button.
class VK_QvBtnShopInfo2 : public ui::Layout {
public:
    // `index` is the item's in the catalogue.
    VK_QvBtnShopInfo2(VK_QvShopLayer* shop, const VK_ChargeInfoDef& item, int index);

    void OnOpenDetailInfo(bool open);
    // All that it shows, which may move while the row stays.
    Node* Content() const { return m_pContent; }

private:
    struct Extra;

    void AddCoins();
    std::vector<Extra> Extras() const;
    void AddExtraIcon(const Extra& extra, float x);
    void AddDetails(const std::vector<Extra>& extras);
    void AddDescription(const std::string& text, float y);
    void SetHeight(float height);
    void OnBtnOpenDetal();
    void OnBtnCharge();

    VK_QvShopLayer* const m_pShopLayer;
    const ShopLayout::Row& m_look;
    const VK_ChargeInfoDef m_pChargeInfo;
    const int m_iIndex;  // 1 to 6
    Node *m_pContent, *m_pBarBg, *m_pDetailBg = nullptr;
    float m_fOpenHeight;
    bool m_bOpen = false;
};
