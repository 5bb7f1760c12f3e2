// The drop-down with which the player narrows the jackpots to one game.
#pragma once

#include "framework/PZGameLayer.h"

class VK_RankSlotJPLayer;

// Its middle is at (0, 0). Game 0 is all games.
class VK_RankGameList : public PZGameLayer {
public:
    // The tab that it lies on and tells of a choice.
    void InitJpLayer(VK_RankSlotJPLayer* owner) { m_pOwner = owner; }
    int GameId() const { return m_iGameId; }

    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event* event) override;
    void OnShowGameID(int gameId);
    void RefreshCurNode();
    void OnBtnShowList(Ref* sender);
    void OnHideList() { m_pPanel->setVisible(false); }
    void OnBtnSelectItem(Ref* row);

private:
    ui::Widget* CreateRow(int gameId);

    RefPtr<Node> m_pCurrent, m_pPanel;
    RefPtr<ui::ListView> m_pList;
    VK_RankSlotJPLayer* m_pOwner = nullptr;
    int m_iGameId = 0;
};
