// A prop in its cell, as the bag and other windows show it.
#pragma once

#include "framework/WeakListener.h"
#include "lobby/logic/records/Shop.h"

// The window that holds cells.
class IItemCallBackInterface {
public:
    virtual ~IItemCallBackInterface() = default;
    virtual void CallBackClickItem(VK_ItemInfo& item) {}
    virtual int64_t CallBackGetPropNum(int propId) { return 0; }
};

// Its middle is its position. A prop without a picture, and so an empty record, shows only the background and
// can't be tapped. The frames are in "VK_package.plist", which its window loads.
class VK_PackageItem : public ui::Widget {
public:
    static VK_PackageItem* create() { return make<VK_PackageItem>(); }
    // Only to be looked at: without a button, a count or a time.
    static VK_PackageItem* createPreview(const VK_ItemInfo& item, float scale = 1);

    void onEnter() override;
    // Its count anew.
    void ShowMyPropInfo();
    // The frame around the chosen one.
    void SetShowLight(bool on);
    void OnBtnShow(Ref* sender);

    // --- to be set before it enters
    VK_ItemInfo m_ItemInfo;
    bool m_bFreeSpin = false;  // it shows its game and its bet
    float m_fScale = 1;        // of all but the count and the tags beside it
    bool m_bShowBtn = true, m_bShowNum = true, m_bShowTime = true;
    int m_iNumFromCallBack = 0;  // 0: the count is the player's
    int m_iShowBet = 0;          // above 0: free spins without an end have a tag with their bet
    WeakListener<IItemCallBackInterface> m_pCallBack;

private:
    // False without one.
    bool AddPicture();
    Node* AddBadge();
    void AddTags();
    void AddFreeSpinTags();
    void OnTimeChange(float);

    WeakRef<Node> m_pContent, m_pLight;
    WeakRef<Label> m_pNumLabel, m_pTimeLabel;
};
