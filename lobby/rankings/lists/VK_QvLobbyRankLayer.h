// The small panel in the lobby that shows who leads.
#pragma once

#include <map>
#include <vector>

#include "framework/PZGameLayer.h"
#include "lobby/main/Avatars.h"

struct LobbyRankInfo {
    AvatarFace face;
    int64_t amount = 0;
};

// Shows the first three of each ranking in turn, and opens the rankings when it's tapped. It asks for
// nothing: whoever hears of a list tells it. Its middle is at (0, 0).
class VK_QvLobbyRankLayer : public PZGameLayer {
public:
    // The tags of its lists.
    enum List { kCoins, kCoinBoxes, kSlots, kJackpots, kLists };

    // Null unless it's on stage.
    static VK_QvLobbyRankLayer* sharedLobbyRankLayer();
    // Tells the one on stage, if there is one.
    static void Refresh(int tag);
    // The tab of the rankings for that list.
    static int GetRankShowType(int tag);
    static void GetRankDate(std::vector<LobbyRankInfo>& rows, int tag);

    void onEnter() override;
    // Rows that are there stay for half an hour.
    void CallBackRefreshRand(int tag);
    void RefreshRankData(Node* list, int tag);
    void ShowTypeContent(int tag);
    void OnDown(float);
    void OnBtnInto(Ref* sender);

private:
    void ShowNextList();

    static inline WeakRef<VK_QvLobbyRankLayer> g_pQvLobbyRankLayer;

    RefPtr<Node> m_pContainer;
    RefPtr<Sprite> m_pTitle;
    std::vector<RefPtr<Node>> m_vcTypeNode;
    int m_iShowIndex = 0, m_iShowTag = 0;
    bool m_bMoving = false;
    std::map<int, int> m_mapRefreshTime;  // server seconds, by tag
};
