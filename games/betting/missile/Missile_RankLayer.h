// The board of this round's bettors, left of the table.
#pragma once

#include "games/betting/betlist/BettorList.h"
#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

// Who collects or is hit gets an animation on his row, and leaves the list a second later.
class Missile_RankLayer : public PZGameLayer {
public:
    void onEnter() override;

    void CleanRankHisTory();
    void SetRankHisToryScroll(bool enable) { m_list->SetScrolling(enable); }
    // The first slides the rows to their places, the second puts them there.
    void OnBetRefreshRankHisTory(const Missile_OneSecondBetMsg& list);
    void OnBetRefreshRankHisToryLogin(const Missile_OneSecondBetMsg& list);
    void ShowGetMoneyAni(int userId);
    void ShowBoomAni(const Missile_GameResultMsg& result);

private:
    static Node* CreateOneHistoryNode(const Bettor& bettor);

    RefPtr<Node> m_pBoard;
    std::optional<BettorList> m_list;
    int m_iPendingCollects = 0;  // shown while betting is open; new lists would wipe them out
};

}  // namespace ns_brmissile
