#include "games/betting/betlist/BettorList.h"

#include "games/betting/BettingMessages.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace ns_bgame_qv_game {

namespace {
constexpr float kSlideSeconds = 0.3f;
constexpr int kFirstRowOrder = 120, kLeavingRowOrder = 20;
}  // namespace

void AddBettorName(Node* row, const Bettor& bettor, float iconX) {
    AddCutText(row, bettor.szNickName, {.size = 22, .font = kSystem, .anchor = kLeft}, {30, kRowTextY}, 75)
        ->setName("pNick");
    const int vip = VK_LogicLayer::GetVip(std::max(bettor.iCharge, 0));
    if (vip < 1) return;
    const float y = vip == 4 || vip == 5 ? -20 : -18;
    AddFrame(row, FormatText("XK_vip_level_icon%d.png", vip), {iconX, y},
             {.scale = 0.6f, .name = "pVipIcon"});
}

BettorList::BettorList(ui::ScrollView* view, const Shape& shape, RowMaker makeRow)
    : m_pView(view), m_shape(shape), m_makeRow(std::move(makeRow)) {
    view->setInnerContainerSize({330, PlaceOf(0).y});
    view->jumpToTop();
}

Vec2 BettorList::PlaceOf(size_t rank) const {
    return {0, m_shape.rowHeight * (kMostBettors - static_cast<float>(rank))};
}

Vec2 BettorList::Gate() const { return PlaceOf(m_shape.gateRow); }

Node* BettorList::AddRow(const Bettor& bettor, size_t rank) {
    Node* row = m_makeRow(bettor);
    row->setTag(bettor.iUserID);
    return PutAt(m_pView.get(), row, PlaceOf(rank), kFirstRowOrder - static_cast<int>(rank));
}

void BettorList::Slide(const std::vector<Bettor>& bettors) {
    // A row that is still on its way starts from where it should be.
    for (size_t rank = 0; rank < m_rows.size(); ++rank) {
        m_rows[rank].node->stopAllActions();
        m_rows[rank].node->setPosition(PlaceOf(rank));
    }
    std::vector<Row> rows;
    for (const Bettor& bettor : bettors) {
        rows.push_back({bettor, SlideIn(bettor, rows.size())});
    }
    int order = kLeavingRowOrder - static_cast<int>(rows.size());
    for (const Row& dropped : std::exchange(m_rows, std::move(rows))) {
        dropped.node->setLocalZOrder(order--);
        dropped.node->runAction(
            Sequence::create(MoveTo::create(kSlideSeconds, Gate()), RemoveSelf::create()));
    }
}

Node* BettorList::SlideIn(const Bettor& bettor, size_t rank) {
    const bool isSeen = rank < m_shape.slidingRows;
    const Row* listed = Find(bettor.iUserID);
    Node* row = listed ? listed->node.get() : AddRow(bettor, rank);
    if (!listed && !isSeen) return row;
    listed ? Forget(bettor.iUserID) : row->setPosition(Gate());
    row->setLocalZOrder(kFirstRowOrder - static_cast<int>(rank));
    row->runAction(Sequence::create(MoveTo::create(kSlideSeconds, isSeen ? PlaceOf(rank) : Gate()),
                                    Place::create(PlaceOf(rank))));
    return row;
}

void BettorList::Rebuild(const std::vector<Bettor>& bettors) {
    m_pView->removeAllChildren();
    m_rows.clear();
    for (const Bettor& bettor : bettors) m_rows.push_back({bettor, AddRow(bettor, m_rows.size())});
}

void BettorList::CloseRanks() {
    std::vector<Bettor> bettors;
    for (const Row& row : m_rows) bettors.push_back(row.bettor);
    Rebuild(bettors);
}

void BettorList::Clear() {
    Rebuild({});
    SetScrolling(false);
}

void BettorList::SetScrolling(bool scrolls) {
    if (!scrolls) m_pView->jumpToTop();
    if (!scrolls || m_rows.size() >= m_shape.scrollingRows) m_pView->setTouchEnabled(scrolls);
}

BettorList::Row* BettorList::Find(int userId) {
    const auto row = std::ranges::find(m_rows, userId, [](const Row& each) { return each.bettor.iUserID; });
    return row == m_rows.end() ? nullptr : &*row;
}

void BettorList::Forget(int userId) {
    if (const Row* row = Find(userId)) m_rows.erase(m_rows.begin() + (row - m_rows.data()));
}

}  // namespace ns_bgame_qv_game
