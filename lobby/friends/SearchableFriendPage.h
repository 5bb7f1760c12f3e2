// What the pages of both kinds of friends have around their lists.
#pragma once

#include "lobby/friends/FriendListPage.h"
#include "lobby/friends/FriendRules.h"

// A title, a line that counts the friends, and a search among them, whose result stands in for the list until
// the player returns.
class SearchableFriendPage : public FriendListPage {
public:
    // Draws the line with the counts anew.
    void RefreshOnlineNum();

protected:
    static constexpr Size kPageSize = {885, 630};

    struct Counts {
        int all = 0, online = 0;
        std::optional<int> most = {};
    };
    virtual Counts Count() const = 0;
    template <class Record>
    static Counts CountsOf(const std::vector<Record>& records) {
        const auto isOnline = [](const Record& record) { return record.iOnlineState > 0; };
        return {static_cast<int>(records.size()), static_cast<int>(std::ranges::count_if(records, isOnline))};
    }
    // Fills the new list with those who match.
    virtual void ShowSearchUserInfo(const std::string& text) = 0;

    // Once: all but the list. False if it was there.
    bool AddContent(const std::string& listFrame);
    void RemoveContent();
    bool ShowsSearchResult() const { return m_pBtnReturn.get() != nullptr; }
    void EndSearch() { Discard(m_pBtnReturn); }

    WeakRef<Node> m_pContentNode;

private:
    void onBtnSearchUser();
    void onBtnReturn();

    WeakRef<Node> m_pCountNode, m_pBtnReturn;
    WeakRef<ui::EditBox> m_pSearchEdit;
};
