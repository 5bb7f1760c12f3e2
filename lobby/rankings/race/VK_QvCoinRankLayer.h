// The window of the race for coins.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "framework/PZGameLayer.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"

// Tab 0 is the player's own group, which the lobby has fetched; tabs 1 to 5 are the levels, which it asks
// for. The first three of a tab stand on a podium, the others in a list above the player's own row.
class VK_QvCoinRankLayer : public PZGameLayer, public IWebMsgInterface {
public:
    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;

    void onBtnSelfRank(Ref* sender) { ChooseTab(kOwnGroup, sender); }
    void onBtnLevelRank(Ref* sender);
    void onBtnRule(Ref* sender);
    void onBtnClose(Ref* sender);
    void SendGameRankData(int tab);
    void RefreshViewList(int tab);
    void ShowMyRankInfo(int tab);
    // Places count from 1.
    void RefreshHeadInfo(int place, const InCoinRankInfoDef& row, bool isLevelTab);

    // --- RaceRewards.cpp
    void onBtnAward(Ref* sender);
    // Style 0 is small and 1 large; others have no amount. Background 0 is none.
    static Node* CreateRewardNode(int type, int64_t amount, int style, int background);
    // A row of them around (0, 0), for "type#amount|type#amount".
    static Node* CreateRewardNodes(const std::string& rewards, float spacing, int style, int background);

private:
    static constexpr int kOwnGroup = 0, kPodiumPlaces = 3;

    void AddStage();
    void ConnectLeftSide(Node* side);
    void ConnectRightSide(Node* side);
    void ConnectList();
    void ConnectPodium();
    void StartCountDown();
    void ShowTimeLeft();
    void ZoomIn();
    void ChooseTab(int tab, Ref* sender);
    void MarkTab(int tab);
    void AskForLevel();

    RefPtr<Node> m_pScene;
    RefPtr<ui::ListView> m_pList;
    std::vector<RefPtr<ui::Widget>> m_vcLevelTabs;
    struct PodiumPlace {
        RefPtr<Node> player, nobody;
    };
    std::array<PodiumPlace, kPodiumPlaces> m_podium;
    int m_iTab = kOwnGroup;
    // Only one request of a type is under way, so the reply may be to an earlier one, for another level.
    bool m_bMayAskAgain = false;
};
