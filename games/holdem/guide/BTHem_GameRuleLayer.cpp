#include "games/holdem/guide/BTHem_GameRuleLayer.h"

namespace ns_bouns_them_qv_game {

namespace {

constexpr Size kRulePanel{452, 720};

}  // namespace

void BTHem_GameRuleLayer::onEnter() {
    constexpr int kPages = 3;
    SlidePanel::onEnter();
    AddPanel("bonusdz_game_rule_bottom.png", kRulePanel, "bonusdz_game_rule_title.png", 5);
    LeftAligned(m_pPanel.get())->setPosition(Director::getInstance()->getWinSize().width, 360);
    m_pCloseBtn->setFlippedX(true);
    m_pCloseBtn->setAnchorPoint({0, 1});  // it's mirrored in its place, which is the panel's left corner

    ui::ListView* list = AddVerticalList(m_pPanel, {kRulePanel.width, 640}, {5, 10});
    list->setName("rulePages");
    for (int number = 1; number <= kPages; ++number) {
        ui::Widget* page = ui::Widget::create();
        Sprite* picture =
            AddFrame(page, FormatText("VK_jjdz_rule_text%d.png", number), {}, {.anchor = kLowerLeft});
        page->setContentSize(picture->getContentSize());
        list->pushBackCustomItem(page);
    }
}

void BTHem_GameRuleLayer::ShowRuleAni(bool show) {
    const Size window = Director::getInstance()->getWinSize();
    const Vec2 outside{window.width, window.height / 2}, inside = outside - Vec2{kRulePanel.width, 0};
    Slide(show, show ? outside : inside, show ? inside : outside);
}

}  // namespace ns_bouns_them_qv_game
