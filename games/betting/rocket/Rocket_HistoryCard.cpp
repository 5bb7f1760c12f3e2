#include "games/betting/rocket/Rocket_HistoryCard.h"

#include "games/betting/rocket/Rocket_BetLayer.h"

namespace ns_brrocket {

void Rocket_HistoryCard::onEnter() {
    PZGameLayer::onEnter();
    m_pPanel = AddStretched(this, "rocket_trend_bg_01_new.png", {}, {}, {.z = 10, .anchor = kRight});
    m_pPanel->setPosition(PlaceOfPanel(false) + SideShift());
    m_pPanel->setVisible(false);
    m_pFirstOfDay = AddDayBox(1, 654.6f);
    m_pSecondOfDay = AddDayBox(2, 555);
    m_pGrid = PutScrollView(m_pPanel, {290, 490}, {19, 14});
    m_pGrid->setName("crashGrid");
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
}

Label* Rocket_HistoryCard::AddDayBox(int number, float y) {
    Node* box = AddFrame(m_pPanel, "rocket_trend_bg_02.png", {163, y});
    AddFrame(box, FormatText("rocket_trend_text_0%d.png", number), {MiddleOf(*box).x, 74});
    return AddDigits(box, FormatText("rocket_trend_num_0%d.fnt", number), "", {MiddleOf(*box).x, 36});
}

Vec2 Rocket_HistoryCard::PlaceOfPanel(bool in) const {
    return {2 * ScreenMiddle().x + (in ? 0 : m_pPanel->getContentSize().width + 10), ScreenMiddle().y};
}

void Rocket_HistoryCard::OnBtnShowInfo() {
    PlayTap();
    Slide(!m_pPanel->isVisible());
}

bool Rocket_HistoryCard::IsBeside(const Touch* touch) const {
    return !m_pPanel->getBoundingBox().containsPoint(TouchPoint(this, touch));
}

bool Rocket_HistoryCard::onTouchBegan(Touch* touch, Event*) {
    if (!m_pPanel->isVisible()) return false;
    const bool cashesOut = IsBeside(touch) && Rocket_BetLayer::IsOnCashOut(touch);
    if (cashesOut) Close();
    return !cashesOut;
}

void Rocket_HistoryCard::onTouchEnded(Touch* touch, Event*) {
    if (IsBeside(touch)) Close();
}

void Rocket_HistoryCard::Slide(bool in) {
    FiniteTimeAction* slide = EaseSineOut::create(MoveTo::create(0.2f, PlaceOfPanel(in)));
    m_pPanel->stopAllActions();
    m_pPanel->runAction(in ? Sequence::create(slide) : Sequence::create(slide, Hide::create()));
    if (in) m_pPanel->setVisible(true);
}

// The newest one is at the top left.
void Rocket_HistoryCard::OnRefreshBigHistoryInfo() {
    constexpr const char* kColors[] = {"lan", "lv", "huang", "hong"};  // by class
    constexpr size_t kColumns = 4;
    constexpr Size kCell{72, 38};
    const auto& crashes = Room().GetAllCardType();
    ReClear();
    const size_t rows = (crashes.size() + kColumns - 1) / kColumns;
    m_pGrid->setInnerContainerSize(
        {m_pGrid->getContentSize().width, kCell.height * static_cast<float>(rows)});
    const Vec2 first{40, m_pGrid->getInnerContainerSize().height - 18};
    for (auto crash = crashes.rbegin(); crash != crashes.rend(); ++crash) {
        if (crash->iMultiple == -1) continue;
        const size_t cell = m_pGrid->getChildrenCount();
        const Vec2 place = first + Vec2{static_cast<float>(cell % kColumns) * kCell.width,
                                        static_cast<float>(cell / kColumns) * -kCell.height};
        Node* badge = AddFrame(
            m_pGrid, FormatText("rocket_trend_bg_%s.png", kColors[ClassOf(crash->iMultiple)]), place);
        Label* label = AddText(badge, "", {.size = 20, .font = kSystem}, MiddleOf(*badge));
        SetFitted(label, FormatText("%.2f", crash->iMultiple / 100.0), 62);
    }
}

void Rocket_HistoryCard::OnRefreshDayInfo(int first, int second) {
    SetFitted(m_pFirstOfDay, MultipleText(first), 264);
    SetFitted(m_pSecondOfDay, MultipleText(second), 264);
}

}  // namespace ns_brrocket
