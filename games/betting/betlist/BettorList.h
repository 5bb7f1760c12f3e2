// Who has bet in this round, as a ranking whose rows slide to their places.
#pragma once

#include <vector>

#include "games/betting/BettingParts.h"

namespace ns_bgame_qv_game {

struct Bettor {
    int iUserID = 0;
    std::string szNickName;
    int64_t llBet = 0, llWin = 0;
    int iMultiple = 0;  // in hundredths, once he has cashed out
    int iCharge = 0;    // his VIP level follows from it
};

// The middle of a row's texts, which hang below its position.
inline constexpr float kRowTextY = -21.58f;
// The name, "pNick", with the VIP icon before it.
void AddBettorName(Node* row, const Bettor& bettor, float iconX);

// Keeps the rows of a scroll view, which the game makes and fills.
class BettorList {
public:
    struct Shape {
        float rowHeight;
        size_t gateRow;        // where rows enter and leave
        size_t slidingRows;    // those behind them aren't seen moving
        size_t scrollingRows;  // fewer don't scroll
    };
    struct Row {
        Bettor bettor;
        RefPtr<Node> node;
    };
    using RowMaker = std::function<Node*(const Bettor& bettor)>;

    BettorList(ui::ScrollView* view, const Shape& shape, RowMaker makeRow);

    // In the order of their ranks. Who is listed already keeps his row.
    void Slide(const std::vector<Bettor>& bettors);
    void Rebuild(const std::vector<Bettor>& bettors);
    // Without the rows of those who were forgotten.
    void CloseRanks();
    void Clear();
    // Locking goes back to the top.
    void SetScrolling(bool scrolls);

    // Null if he isn't listed.
    Row* Find(int userId);
    // His row stays where it is, for its last animation.
    void Forget(int userId);
    const std::vector<Row>& Rows() const { return m_rows; }

private:
    Vec2 PlaceOf(size_t rank) const;
    Vec2 Gate() const;
    Node* AddRow(const Bettor& bettor, size_t rank);
    // Takes his row out of the list, or makes one, and sends it to its place.
    Node* SlideIn(const Bettor& bettor, size_t rank);

    const RefPtr<ui::ScrollView> m_pView;
    const Shape m_shape;
    const RowMaker m_makeRow;
    std::vector<Row> m_rows;
};

}  // namespace ns_bgame_qv_game
