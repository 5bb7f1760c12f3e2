#include "slots/themes/roma/Roma_RuleUILayer.h"

#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"
#include "slots/themes/roma/Roma_GameLogic.h"

namespace SLOTCOMMON_NS {

Roma_RuleUILayer::Roma_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(screen,
                           {.sheets = {"Roma_bonus_ui.plist", "Roma_buttom_ui.plist", "Roma_word_ui.plist",
                                       "Roma_rule_ui.plist"},
                            .scene = "Romax_Rule.csb",
                            .pageView = "romax_gz_bg_1/PageView_1",
                            .pages = Slot_RulePagesStyle::Numbered(4, {}),
                            .previous = {.node = "romax_gz_bg_1/Button_2"},
                            .next = {.node = "romax_gz_bg_1/Button_3"},
                            .close = {.node = "romax_gz_bg_1/Button_1", .caption = "romax_btn_z3.png"}}) {}

void Roma_RuleUILayer::onCreate() {
    constexpr int kMostLines = 15;  // the page has no room for more
    if (Node* back = Part("romax_gz_bg_1")) {
        m_pPageDot = AddSlotPicture(back, "romax_gz_dian2.png");
        m_pPageDot->setName("page dot");
    }
    Node* page = Part("romax_gz_bg_1/PageView_1/Panel_4");
    for (int line = 0; page && line < std::min(ScreenState::Rule().getRuleCount(), kMostLines); ++line)
        AddPayLine(page, line);
}

// Its number, and a card with the reels in miniature. They stand in columns of three.
void Roma_RuleUILayer::AddPayLine(Node* page, int line) {
    constexpr int kInAColumn = 3;
    const int column = line / kInAColumn, row = line % kInAColumn;
    const Vec2 place(181.89f * column, 278.62f - 98.0f * row);
    Label* number = Slot_BaseGlobal::CreateThaiTTFLabel(std::to_string(line + 1), 20);
    number->setColor({255, 247, 183});
    number->setPosition(place + Vec2(50, 0));
    page->addChild(number);

    Node* card = AddSlotPicture(page, "romax_gz_ta_1.png", place + Vec2(127.34f, 0));
    card->setName("line " + std::to_string(line + 1));
    for (const int cell : std::span(ScreenState::Rule().getConfLineRules(line)).first(Roma::kColumns)) {
        const int reel = cell / Roma::kRows, down = cell % Roma::kRows;
        if (cell >= 0) AddSlotPicture(card, "romax_gz_ta_2.png", {20.0f * reel + 11, 44 - 17.11f * down});
    }
}

void Roma_RuleUILayer::OnPageShown(int page, Node*) {
    if (m_pPageDot) m_pPageDot->setPosition(480 + 45.0f * page, page == 0 ? 81.15f : 81.78f);
}

}  // namespace SLOTCOMMON_NS
