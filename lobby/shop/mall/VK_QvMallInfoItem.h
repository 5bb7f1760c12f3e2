// A prop on a shelf of the mall.
#pragma once

#include "common/PropId.h"
#include "lobby/logic/records/Shop.h"

class VK_QvItemMallLayer;

// With its name, its price and what the player has of it. Its middle is its position, its tag the prop.
class VK_QvMallInfoItem : public ui::Widget {
public:
    static VK_QvMallInfoItem* create() { return make<VK_QvMallInfoItem>(); }
    // Before it enters.
    void initInfo(const VK_ItemInfo& item, VK_QvItemMallLayer* mall);

    void onEnter() override;
    void ShowMyPropInfo();
    void SetShowLight(bool on);
    void ShowAppearAni(float delay);

private:
    bool IsGift() const { return m_ItemInfo.prop_type == kPropOrdinary; }
    void AddGift(Sprite* picture);
    void AddWearable(Sprite* picture);
    void AddPrice(Node* plate, const Vec2& place);
    void ShowDaysLeft();

    VK_ItemInfo m_ItemInfo;
    WeakRef<VK_QvItemMallLayer> m_pMallLayer;
    WeakRef<Node> m_pContent, m_pLight;
    WeakRef<Node> m_pOwned;  // what ShowMyPropInfo shows
};
