#include "games/betting/missile/Missile_HistoryCard.h"

#include "common/MoneyText.h"

namespace ns_brmissile {

namespace {

constexpr float kChartStep = 78;

ui::Widget* RoundRow(const MissileGameHistory& outcomes) {
    ui::Layout* row = ui::Layout::create();
    row->setContentSize({200, 36});
    AddStretched(row, "XK_missile_record_line.png", {200, 2}, {}, {.anchor = kLeft});
    for (int area = 0; area < kAreas; ++area)
        if (outcomes[area] == kHit)
            AddFrame(row, "XK_missile_record_x.png", {15 + 34 * static_cast<float>(area), 18});
    return row;
}

}  // namespace

void Missile_HistoryCard::onEnter() {
    PZGameLayer::onEnter();
    Node* panel = AddStretched(this, "XK_missile_record_bg.png", {}, Vec2{535, 35} + SideShift());
    m_pRounds = AddVerticalList(panel, {200, 325}, {6.5f, 66});
    m_pRounds->setName("rounds");
    PutButton(panel, "btnTotals", "XK_missile_record_btn.png", "", {MiddleOf(*panel).x, 31},
              [this] { ShowTotals(!m_pTotals->isVisible()); });
    AddTotals();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
}

// The chart lies over areas and "collect". The button that has opened it lies behind it, and still closes it.
bool Missile_HistoryCard::onTouchBegan(Touch* touch, Event*) {
    return m_pTotals->isVisible() && m_pTotals->getBoundingBox().containsPoint(TouchPoint(this, touch));
}

void Missile_HistoryCard::AddTotals() {
    constexpr int kTitleLine = 33;
    m_pTotals = AddFrame(this, "XK_missile_record_tips_bg.png", {364, -183});
    m_pTotals->setVisible(false);
    m_pChart = PutAt(m_pTotals, Node::create(), {}, 0, "pTotalNode");
    PutButton(m_pTotals, "btnCloseTotals", "XK_missile_record_tips_close.png", "", {501, 323},
              [this] { ShowTotals(false); });
    AddText(m_pTotals, FormatText(MissileText(kTitleLine), kKeptRounds), {24, {177, 169, 255}, kMedium},
            {MiddleOf(*m_pTotals).x, 309});
    Node* strip = AddFrame(m_pTotals, "XK_missile_record_tips_bg2.png", {260, 40});
    for (int area = 0; area < kAreas; ++area)
        PutAt(strip, CreateText(Money(area + 1, kDigits), {40, {133, 105, 237}, kMedium}),
              {55 + kChartStep * static_cast<float>(area), 29}, 0, "pLb");
}

void Missile_HistoryCard::ShowTotals(bool show) {
    PlayTap();
    m_pTotals->setVisible(show);
    OnRefreshTotalHistoryInfo();
}

void Missile_HistoryCard::OnRefreshBigHistoryInfo() {
    constexpr size_t kMostRows = 15;
    const auto& rounds = Room().GetAllCardType();
    m_pRounds->removeAllItems();
    for (size_t back = 1; back <= std::min(rounds.size(), kMostRows); ++back)
        m_pRounds->pushBackCustomItem(RoundRow(rounds[rounds.size() - back]));
    OnRefreshTotalHistoryInfo();
}

void Missile_HistoryCard::OnRefreshTotalHistoryInfo() {
    if (!m_pTotals->isVisible()) return;
    m_pChart->removeAllChildren();
    float x = 65;
    for (const int hits : Room().GetHistoryInfo()) {
        const auto height = static_cast<float>(hits == 0 ? 0 : std::min(20 + 6 * hits, 200));
        if (hits > 0)
            AddStretched(m_pChart, "XK_missile_record_tips_bar.png", {28, height}, {x - 15, 63},
                         {.anchor = {}});
        AddText(m_pChart, Money(hits, kDigits), {30, {255, 248, 255}, kMedium}, {x, height + 78});
        x += kChartStep;
    }
}

}  // namespace ns_brmissile
