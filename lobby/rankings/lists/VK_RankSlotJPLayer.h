// The tab of everybody's jackpots, in all games or in one.
#pragma once

#include "lobby/rankings/lists/JackpotTab.h"
#include "lobby/rankings/lists/VK_RankGameList.h"

// A hand points at the replays until the player has asked for one.
class VK_RankSlotJPLayer : public JackpotTab {
public:
    using JackpotTab::JackpotTab;

    void onEnter() override;
    void TakeReply() override;
    // Game 0 is all of them.
    void SendGameRankData(int page, int gameId);
    void RefreshViewList(int page, int gameId);
    // The same page for another game.
    void OnClickShowGameIDRank(int gameId) { ShowList(m_iPage, gameId); }
    void OnBtnTouchView(Ref* list, ui::TouchEventType type);
    void SelectedItemEvent(Ref* list, ui::ListView::ListEvent type);

private:
    void TurnToPage(int page) override { ShowList(page, m_pChooser->GameId()); }
    void NoteReplay(const SlotJakpotRankingInfo& row, bool isScriptGame) override;
    void ShowList(int page, int gameId);
    void ShowGuide();
    void RemoveGuide();

    RefPtr<VK_RankGameList> m_pChooser;
    int m_iGameId = 0;
};
