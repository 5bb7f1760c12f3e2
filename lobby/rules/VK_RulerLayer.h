// The rules of the table games.
#pragma once

#include <vector>

#include "framework/PZGameLayer.h"

// A tab for each game that has rules, and beside the tabs the page of the chosen one. Without such a game it
// closes at once.
class VK_RulerLayer : public PZGameLayer {
public:
    static VK_RulerLayer* create() { return make<VK_RulerLayer>(); }
    // Before it comes on stage. Else it begins with the first tab, which is the game that was played last.
    void setFirstShowGameID(int gameId) { m_iFirstShowGameID = gameId; }

    void onEnter() override;
    void onExit() override;
    void onTouchEnded(Touch* touch, Event* event) override;
    void CloseWindow();

private:
    struct Tab {
        int game;
        RefPtr<ui::Widget> row;
        RefPtr<Node> normal, selected;
        RefPtr<Node> page = nullptr;  // until it's first shown
    };
    void AddTabs(const std::vector<int>& games);
    void ShowGame(int gameId);

    int m_iFirstShowGameID = -1;
    WeakRef<Node> m_pFrame;
    WeakRef<ui::ListView> m_pTabList;
    std::vector<Tab> m_vcTabs;
};
