// The page of the store: the props that the members share, beside those of the player's bag. A tap on one
// moves an amount of it to the other side. The leader says who may do that, and sees who has.
#pragma once

#include <vector>

#include "lobby/shop/items/VK_PackageItem.h"
#include "lobby/union/UnionPage.h"
#include "lobby/union/store/StoreAmount.h"

class VK_QvUnionStoreLayer : public UnionPage, public IItemCallBackInterface, public ui::EditBoxDelegate {
public:
    using UnionPage::UnionPage;
    void onEnter() override;
    void CallBackClickItem(VK_ItemInfo& item) override;
    // The store's count.
    int64_t CallBackGetPropNum(int propId) override { return GetStorePropInfo(propId).iPropNum; }

    // --- Transfer.cpp
    void OnTimer(int id) override;
    void editBoxEditingDidBegin(ui::EditBox* box) override { box->setText({}); }
    void editBoxTextChanged(ui::EditBox* box, const std::string& text) override;
    void editBoxReturn(ui::EditBox*) override {}

private:
    // Where a prop lies, and so where it comes from.
    enum Side { kBag, kStore };

    // Without an id if the store has none.
    static PropInfo GetStorePropInfo(int propId);
    static PropInfo PropOn(Side side, int propId);
    static std::vector<VK_ItemInfo> ItemsOn(Side side);
    void NextFrameRefreshUI();
    void RefreshGrids();
    void RefreshGrid(Side side);
    Node* CreateCell(Side side, const VK_ItemInfo& item);

    // --- Transfer.cpp: the frame that moves a prop
    void onShowFrameCunQuItem(Side from, const VK_ItemInfo& item);
    void AddAmountEntry(Node* frame);
    void AddTransferButton(Node* frame);
    void ShowQuota(Node* frame);
    // Whether it counts against the player's deposits of the day.
    bool HasQuota() const { return m_iFrom == kBag && m_iPropID == kPropCoinBox; }
    void UpdateString(int64_t wish);
    void CloseTransfer();
    void ConfirmTransfer();
    void NextFrameCunQuStoreItemReq();
    void onBtnConfirmRefreshStore();
    void onBtnUpdateVip();

    // --- StoreKeeping.cpp: for the leader
    void onBtnStoreSet();
    void NextFrameSetStore(int mayStore, int mayTake);
    void onBtnHistore();
    void onShowFrameHistory();

    RefPtr<ui::ScrollView> m_pGrids[2];  // by side

    WeakRef<Node> m_pTransfer;
    Side m_iFrom = kBag;
    int m_iPropID = 0, m_iAmount = 0;
    StoreAmount m_Amounts;
    int m_iSecondsToReset = 0;  // when last looked at

    int m_iEditedMayStore = 0, m_iEditedMayTake = 0;
};
