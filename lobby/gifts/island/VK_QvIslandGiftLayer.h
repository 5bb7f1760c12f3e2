// The map of islands whose gifts are claimed one after the other.
#pragma once

#include <vector>

#include "lobby/gifts/island/IslandNode.h"
#include "lobby/logic/models/VK_QvIslandModel.h"
#include "lobby/shop/offers/VK_QvFristChargeLayer.h"

// An island costs pearls, which games drop, or is bought. A boat lies at the next one, and the map can't be
// dragged beyond it. Behind all of them waits the award that the title shows.
class VK_QvIslandGiftLayer : public VK_QvFristChargeLayer, public IGameBaseCallBack {
public:
    // The kind of award that is the one for all islands.
    static constexpr int kLastAward = 9999;

    VK_QvIslandGiftLayer(IGameBaseCallBack* host, PZGameLayer* parent);

    // The item of the catalogue that buys an island; null if there is none.
    static const VK_ChargeInfoDef* GetGiftItemShopInfo(const std::string& chargeId);

    // Places on the map.
    static Vec2 GetItemPos(int index);
    static Vec2 GetLastItemPos(int islands);
    static Vec2 GetBoatPos(const Vec2& island, bool isLast);
    static BezierConfig createBezierConf(const Vec2& start, const Vec2& end, bool bendsLeft);

    void onEnter() override;
    void OnTimer(int id) override;
    void CallBackVacSuccessToDo(int64_t coins) override;
    // The player has seen what he has claimed.
    void CallBackGetAward(int kind, int64_t) override;
    void CallBackYunDaoCommon(int, int) override;

private:
    static constexpr float kApart = 360;

    static VK_QvIslandModel& Model() { return *VK_QvIslandModel::getInstance(); }
    static int IslandCount() { return static_cast<int>(Model().m_vcIslandInfo.size()); }
    static bool IsBought(const OneIslandInfo& island) { return island.szChargeID.Text().size() >= 5; }

    // --- VK_QvIslandGiftLayer.cpp: what lies around the map
    void AddTitle();
    void AddCounters();
    void ShowProgress();
    void RefreshPearNum();
    void ShowLastItemCompeleAni();
    void onBtnClose();

    // --- IslandPages.cpp
    void onBtnRule();
    void ShowPearNotEnathTips(bool isLocked);

    // --- IslandMap.cpp
    void AddMap();
    IslandNode* CreateItemNode(const OneIslandInfo& island);
    IslandNode* CreateLastItemNode();
    // The last one from the number of islands on.
    IslandNode* IslandAt(int index) const;
    Vec2 MooringAt(int index) const;
    void SetScrollLimit(float limit);
    void CallBackScrollViewEvent();
    void SailOn();
    void AdvanceMap();

    // --- IslandClaims.cpp
    void onBtnNormalReward(int islandId);
    void onBtnLastReward();
    void Claim(int islandId, bool isLast);
    void LeaveClaimed(bool isLast);
    void ShowClaimed(const std::vector<OneIslandAwardInfoDef>& awards, bool isLast);
    void PrepareRequest(LobbyComVacInfo& request) override;

    bool m_bBusy = false;      // a claim is being shown on the map
    float m_fScrollLimit = 0;  // how far the map may be dragged to the left

    RefPtr<Node> m_pRoot, m_pTitle, m_pTitleAwards, m_pBoat;
    RefPtr<ExSkeletonAnimation> m_pTitleAni, m_pBoatAni;
    RefPtr<Label> m_pProgressLabel, m_pPearlLabel, m_pTimeLabel;
    RefPtr<ui::ScrollView> m_pScrollView;
    std::vector<RefPtr<IslandNode>> m_vcIsland;  // with the last one
};
