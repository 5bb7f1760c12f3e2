// A choice of games, in place of the quick start.
#pragma once

#include <vector>

#include "framework/PZGameLayer.h"

// Shows the configured games, four at a time, and enters the first one by itself if the player does nothing
// for ten seconds. There is only one.
class VK_SelectGameLayer : public PZGameLayer {
public:
    VK_SelectGameLayer() { SetNeedDiableOtherTouch(true); }
    // A new one if there is none.
    static VK_SelectGameLayer* sharedSelectGameLayer();
    // Reads the games anew; it takes two for a choice.
    static bool IfShowSelectGameLayer();

    void onEnter() override;
    void OnTimer(int id) override;

private:
    static void ReadFastGameData();
    // The next page.
    void SetShowIntoGame();
    void EnterGame(int gameId);

    static inline std::vector<int> m_vcShowFastGameID;
    std::vector<int> m_vcUsableGameID;  // those of them that have a picture
    size_t m_iNextPageStart = 0;
    WeakRef<Node> m_pPage;
};
