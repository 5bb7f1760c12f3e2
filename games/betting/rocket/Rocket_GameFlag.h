// The rank board of the rocket game, and the strip of the last crashes.
#pragma once

#include "games/betting/betlist/BettorList.h"
#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

// The board has two pages: this round's bettors and how they fare, and the day's best cash-outs. A tap on the
// strip opens the whole history.
class Rocket_GameFlag : public PZGameLayer {
public:
    void InitSmallHistory(BIGameCallBack* view) { m_pCallBack = view; }
    void onEnter() override;

    void CleanRankHisTory() { m_bettors->Clear(); }
    // In a flight the bettors' page scrolls, and may show wins in place of bets.
    void SetRankHisToryScroll(bool flight, bool showWin);
    // The first slides the rows to their places, the second puts them there.
    void OnBetRefreshRankHisTory(const Rocket_OneSecondBetMsg& list);
    void OnBetRefreshRankHisToryLogin(const Rocket_OneSecondBetMsg& list);
    // A bettor has cashed out.
    void OnGamingRefreshRankHisTory(int userId, int multiple, int64_t win);
    // Those who haven't turn red.
    void OnGameEndRefreshRankHisTory();
    void OnRefreshRankHarian(const Rocket_RankPlayerMsg& rank);

    // The strip: anew from the room; a new crash left of it; and the slide that brings that in.
    void OnRefreshSmallHisTory();
    void OnAddOneReslut(int multiple) { AddCrash(multiple, -1); }
    void OnShowMoveAni();

private:
    enum PageIndex { kBettorsPage, kDayPage, kPages };
    struct Page {
        RefPtr<ui::Button> tab;
        RefPtr<Node> content;
        RefPtr<ui::ScrollView> rows;
    };

    void AddStrip();
    void AddPage(Node* board, PageIndex index, const std::string& tabName, float tabX);
    void ShowPage(PageIndex index);
    // Place 0 is the newest, on the left.
    void AddCrash(int multiple, int place);

    ViewRef m_pCallBack;
    std::array<Page, kPages> m_pages;
    std::optional<BettorList> m_bettors;
    RefPtr<Node> m_pStrip;
    std::deque<RefPtr<Node>> m_dqCrashes;  // oldest first
};

}  // namespace ns_brrocket
