// What all tabs of the rankings have: a frame, a list, buttons for pages and the player's own bar.
#pragma once

#include <functional>
#include <initializer_list>
#include <vector>

#include "framework/PZGameLayer.h"
#include "lobby/logic/WebMessage.h"
#include "lobby/rankings/lists/RankingRow.h"

class VK_QvRankingLayer;

// A child of the window, which is the listener of its requests and hands it the replies.
class RankTab : public PZGameLayer {
public:
    explicit RankTab(VK_QvRankingLayer* window) : m_pWindow(window) {}

    // A reply of the tab's type is in the records.
    virtual void TakeReply() = 0;

    // The player may have changed his name or his face, or spent coins.
    void RefreshOwnPlayer();

    void CallBackClickUserInfo(int userId);
    void OnBtnShowMyInfo(Ref* sender);
    void OnClicPageBtn(Ref* button);
    int Page() const { return m_iPage; }

protected:
    // Heights of the frame and the list, and how far the list's lower edge lies below the screen's middle.
    struct Shape {
        float frame, list, listBottom;
    };
    static constexpr Shape kWithBar = {562, 470, 207}, kWithPagesAndBar = {523, 430, 207},
                           kWithPages = {523, 507, 284};
    void AddFrameAndList(const Shape& shape);
    enum PageText { kTodayText = 282, kThisWeekText = 283, kAllTimeText = 284 };
    // Lobby texts. Pages count from 1.
    void AddPages(std::initializer_list<int> captions);
    virtual void TurnToPage(int page) {}

    // `show` runs at once if the records are fresh.
    void Ask(std::function<WebMsgResult()> send, std::function<void()> show);
    // Only one request of a type is under way, so the reply may be to an earlier one. Then it asks once more.
    void ShowIfAnswered(bool isAnswer);

    void EmptyList();
    void EmptyListAndWait();
    // The index decides how late it's built.
    void AddRow(RankingRow* row, int index);
    void AddPlayerRow(const GoldRankingInfo& info, RankColumns::Currency currency, int index);
    // At its top, or with a note that it's empty.
    void FinishList();

    void RemoveOwnBar();
    // In place of the old one.
    RankColumns AddOwnBar();
    // Below 0: beyond that place.
    static void AddOwnRank(const RankColumns& bar, int rank);
    struct OwnPlace {
        int rank;
        int64_t amount;
        RankColumns::Currency currency;
    };
    void ShowOwnPlayerBar(OwnPlace place);
    // Shows the bar anew, if it's there.
    virtual void ShowOwnPlayer() {}

    VK_QvRankingLayer* const m_pWindow;
    RefPtr<ui::ListView> m_pList;
    RefPtr<Label> m_pNote;
    int m_iPage = 1;

private:
    void MarkPage(int page);
    void Send();

    std::vector<RefPtr<ui::Button>> m_vcPageButtons;
    std::vector<RefPtr<Node>> m_vcPageMarks;
    WeakRef<Node> m_pOwnBar;
    std::function<WebMsgResult()> m_send;
    std::function<void()> m_show;
    bool m_bMayAskAgain = false;
};
