// The shop: coins and diamonds for money, props for diamonds.
#pragma once

#include <array>
#include <vector>

#include "lobby/shop/catalogue/ChargeCatalogue.h"
#include "lobby/shop/purchase/Seller.h"
#include "lobby/shop/window/ShopLayout.h"

class VK_QvBtnShopInfo2;

// Covers the screen with one of three pages. The server chooses whether the coins are tiles, or rows beside a
// carousel of offers. This is the lying form; VK_QvShopLayer2 is the upright one.
class VK_QvShopLayer : public Seller, public ChargeCatalogue {
public:
    enum Page { kCoinPage, kDiamondPage, kExchangePage };
    enum Origin { kFromLobby, kFromGame, kFromScript };

    // If `closeSilent` isn't 0, neither the host nor the scripts hear that it closes.
    VK_QvShopLayer(IGameBaseCallBack* host, PZGameLayer* parent, int closeSilent);
    ~VK_QvShopLayer() override;
    // The newest, or null.
    static VK_QvShopLayer* sharedShopLayer();

    // --- to be set before it enters
    int m_iOpenFrom = kFromLobby;
    int m_iCurPage = -1;
    // If the player has that VIP level when the shop closes, the lobby runs that action.
    int m_iNeedVip = 0, m_iNeedVipEvent = 0;
    // A script that runs the activity of digging hands over its three counts of hammers.
    void SetLuaActInfo(int activityId, const int* hammers);

    // --- VK_QvShopLayer.cpp: opening, closing and buying
    void onEnter() override;
    virtual void ChangeUI(int page);
    void onBtnClose(Ref* sender);
    // No code calls it at present.
    void onBtnGoWeb(Ref* sender);
    void CallBackChargeInfo(const VK_ChargeInfoDef& item);
    // After each purchase, whoever has sold it.
    virtual void CallBackGiftChargeRefreshUI();
    // No code calls it at present.
    static void CallBackOpenShopToLua();
    static void CallBackCloseShopToLua(int notBought);
    // No code calls it at present.
    static void CallBackChargeSucToLua(int64_t coins, int diamonds, int activityCoins);

    // --- Pages.cpp
    // Unfolds that row and folds the others.
    void CallBackClickOneChargeInfo(VK_QvBtnShopInfo2* row);

    // --- Exchange.cpp
    void CallBackBtnChange(const ChangeShopItem& offer);

    static bool IsDigDigOpen();
    const ShopLayout& Layout() const { return ShopLayout::Of(m_iShopType); }

protected:
    // --- Header.cpp
    // Lays out the strip with its amounts, and the tabs.
    virtual void AddHeader();
    void AddBackButton(const Vec2& place);
    void AddVipPanel(const Vec2& place);
    // The last only while purchases bring activity coins.
    void AddAmountPanels(const Vec2& coins, const Vec2& diamonds, const Vec2& activityCoins);
    void AddTab(Node* bar, int page, const Size& size, const Vec2& place);

    // --- Pages.cpp
    // Gives the nodes of the pages their places, the list its size, and the carousel its entrance.
    virtual void PlacePages();

    int m_iShopType = 0;          // 1 upright
    bool m_bShop2 = false;        // the coins are rows
    bool m_bBannerShown = false;  // above them
    WeakRef<Node> m_pTitleNode, m_pSprMoneyBg, m_pSprDiamondBg;
    WeakRef<Node> m_pChargeNode, m_pDiamondNode, m_pChangeNode, m_pGiftNode, m_pActCoinNode;
    WeakRef<ui::ListView> m_pChargeListView;
    std::vector<WeakRef<VK_QvBtnShopInfo2>> m_pBtnShopInfo2;
    WeakRef<ui::PageView> m_pGiftPageView;

private:
    void Listen(const char* event, std::function<void()> handler);
    void OnClicLeftPageBtn(int page);
    // The player is in the lobby or in its list of slot games, so it can open what the shop leads to. Dig-dig
    // and other games in script lie over it.
    bool IsLobbyNear() const;
    // It can, or a slot game has a way of its own.
    bool LeadsToActivities() const;
    // The game that the shop was opened in; 0 in the lobby.
    int HostGame() const;
    void PrepareRequest(LobbyComVacInfo& request) override;
    void ShowPurchase(const PurchaseGain& gain) override;
    void ShowRewards(const PurchaseGain& gain);
    static void CallBackDigDidAddNum(int kind, int64_t count, int64_t coins);

    // --- Header.cpp
    void ShowAmounts(AmountStyle activityStyle);
    void RefreshtVipInfo();
    void onBtnVip(Ref* sender);
    void AddDigButton(const Vec2& place);
    void RefreshDigNum();
    void onBtnDig();

    // --- Pages.cpp
    void AddPages();
    void AddRows();
    std::vector<Node*> AddTiles(Node* page, const Items& items, bool areDiamonds);
    void AddVipHint(const std::vector<Node*>& tiles);
    void AddExchangeList();

    // --- ActivityBanner.cpp
    static bool HasActivityTexts();
    bool OnShowActCoinTitleNew();
    void OnShowActCoinTitle();
    ui::Button* CreateActivityButton();
    void RefreshActIcon();
    void onBtnClickLuaAct(Ref* sender);
    void onBtnAct();

    // --- Carousel.cpp
    void RefreshAllGiftInfo();
    void AddGiftDots(int count);
    void CreateGiftInfo(Node* page, int offer);
    void OnClickGift(int offer);
    void OnDown(float);
    void pageViewEvent(ui::ScrollView::EventType event);

    // --- Exchange.cpp
    void AskToRename(int card, int owned);
    void AskToExchange(const ChangeShopItem& offer);
    void AskForDiamonds(const ChangeShopItem& offer);
    void onChoose(const ChangeShopItem& offer);
    void ShowFrame(const ChangeShopItem& offer, int granted, int secondProp, int secondCount);
    void ShowExchanged(const ChangeShopItem& offer);
    void CallBackGoChangeName();

    const int m_iCloseSilent;
    bool m_bChargeSuc = false;
    int m_iLuaActId = 0;
    int m_iItemAniPlaying = 0;  // 1 while the rows come in

    std::vector<WeakRef<ui::Button>> m_vcTabBtn;
    WeakRef<Label> m_pLabelMoney, m_pLabelActCoin, m_pLabelDiamond;
    WeakRef<Node> m_pVipPanel, m_pBtnDig, m_pBtnActivity, m_pGiftCurDot;
    int m_iGiftPageIndex = 1;  // page 0 is a copy of the last offer
    float m_fGiftDotX = 0;     // of the first
};
