// The props that a player may show off, on four shelves. No screen opens it at present.
#pragma once

#include <array>
#include <vector>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "lobby/shop/items/ItemTable.h"

class VK_QvMallInfoItem;

// What a window that sells props would tell the mall.
class IShowOffCallBack {
public:
    virtual ~IShowOffCallBack() = default;
    virtual void CallBackBuyProp(int propId, int count) {}
    virtual void CallBackAddGem() {}
    virtual void CallBackSendProp(int, int64_t) {}
};

// Each shelf has the props of the kind with its number. The player looks at one, and wears it, takes it off
// or sends it to a friend; nothing is sold yet. Bubbles show newcomers around.
class VK_QvItemMallLayer : public PZGameLayer,
                           public IShowOffCallBack,
                           public IGameBaseCallBack,
                           public ItemTable {
public:
    VK_QvItemMallLayer();
    ~VK_QvItemMallLayer() override;
    // The newest, or null.
    static VK_QvItemMallLayer* shareItemMallLayer();

    // Before it enters. With type 1 it may turn to a worn prop whose time is over. The first shelf is 1 here,
    // and 0 is none; `showPropId` is a prop to point at.
    void initItemMallLayer(int enterType, int enterShelf, int, int showPropId);

    // --- VK_QvItemMallLayer.cpp: the window and its shelves
    void onEnter() override;
    void OnTimer(int id) override;
    void onBtnClose(Ref* sender);
    // The one of that kind that the player wears; 0 is none.
    static int WornProp(int kind);
    static bool IsWorn(const VK_ItemInfo& item) { return item.prop_id == WornProp(item.prop_type); }

    // --- ChosenProp.cpp
    void ShowMallInfoItem(const VK_ItemInfo& item);
    void CallBackBuyProp(int propId, int count) override;
    void CallBackGetPropAward(int prop, int64_t, int, int64_t) override;
    // 0 something was bought, 100 it may have been.
    using IGameBaseCallBack::CallBackCloseShop;
    void CallBackCloseShop(int code, int, int, int);

private:
    static constexpr int kShelves = 4, kColumns = 3, kInView = 6;
    enum Timer { kFreeClaimTimer = 100, kGuideTimer };
    // Those up to 98 are shown once in a player's life.
    enum GuideStep {
        kNoStep = 0,
        kStepGift,
        kStepSend,
        kStepFirstTab,
        kStepWear = 99,
        kStepExpired,
        kStepProp,
    };

    // --- VK_QvItemMallLayer.cpp
    // From the middle of the background.
    Vec2 At(float x, float y) const;
    void AddTopBar();
    void ShowDiamonds();
    void ListItems();
    // True if the window should turn to it by itself.
    bool AddTab(int shelf);
    void AddShelf(int shelf);
    std::vector<VK_QvMallInfoItem*> CellsOf(int shelf) const;
    void onBtnShowProp(int shelf);
    void ShowMallListAni();
    // A prop of that kind that the player could wear in place of none or an expired one; else 0.
    static int SpareProp(int kind);
    static bool HasUntoldExpiry(int kind);

    // --- ChosenProp.cpp
    void AddActionButtons();
    void ShowAwardAmounts();
    void ShowStage();
    void RefreshMallInfoItem();
    void SetBtnUsedAndRemoveState();
    void SetBtnBuyAndFreeGetState();
    void CountDownFreeClaim();
    void onBtnUsed();
    // 1 wears the chosen prop, 0 takes it off.
    void SendUsedProp(int useType);
    void onBtnFreeGet();
    void NextSendRefreshUserInfo();

    // --- MallGuide.cpp
    // The step, or 0 if the player has seen it before.
    int SetNewPlayerTips(int step);
    void GuideOnShelf(int spareProp);
    void ShowScrollHint();
    void CallBackScrollViewEvent(ui::ScrollView::EventType event);

    int m_iEnterType = 0, m_iEnterShelf = 0, m_iShowPropID = 0;
    std::vector<VK_ItemInfo> m_vcMallItemInfo;
    int m_iSelShelf = -1;
    VK_ItemInfo m_SelItemInfo;
    int m_iFreeGetTime = -1;   // seconds until the free claim
    int m_iGuideStep;          // the highest that he has seen
    int m_iNowTips = kNoStep;  // -1: a prop is still to be pointed at
    int m_iScrollTipsShelf = -1;

    WeakRef<Node> m_pBgSprite, m_pAwardNode, m_pShowNode, m_pFreeTimeNode;
    std::array<WeakRef<ui::Button>, kShelves> m_pBtnShelf;
    std::array<WeakRef<Node>, kShelves> m_pShelf;
    WeakRef<ui::Button> m_pBtnBuy, m_pBtnFreeGet, m_pBtnUse, m_pBtnSend, m_pBtnRemove;
    WeakRef<Label> m_pTextLabel, m_pGemLabel, m_pFreeTimeLabel;
};
