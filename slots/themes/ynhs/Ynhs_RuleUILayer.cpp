#include "slots/themes/ynhs/Ynhs_RuleUILayer.h"

#include <algorithm>

#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/ynhs/Ynhs_GameLogic.h"

namespace SLOTCOMMON_NS {

using namespace Ynhs;

Ynhs_RuleUILayer::Ynhs_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen,
          {.background = {{"ynhs_frame_L.png"}, {"ynhs_rule_title.png", {2, 418}}},
           .pages = {{{{"ynhs_rule_page1.png", {0, 69}}, {"ynhs_rule_page1_zi.png", {0, -288}}}},
                     {{{"ynhs_rule_page2.png", {0, 0}}}},
                     {{{"ynhs_rule_page3_title.png", {0, 340}}}}},
           .dots = {.unlit = "ynhs_rule_spot.png",
                    .lit = "ynhs_rule_spot2.png",
                    .first = {-44, -379},
                    .step = 40,
                    .litShift = {0, 1}},
           .previous = {.picture = "ynhs_rule_btn_arrow.png", .place = {-206, -448}},
           .next = {.picture = "ynhs_rule_btn_arrow.png", .place = {206, -448}, .mirrored = true},
           .close = {.picture = "ynhs_btn_GN.png", .place = {0, -449}, .caption = "ynhs_btn_GN_back.png"}}) {}

void Ynhs_RuleUILayer::OnPageShown(int page, Node* content) {
    constexpr int kLinesPage = 2;
    if (page != kLinesPage) return;
    Node* background = CreateSlotStretched("ynhs_rule_page3_bg.png", {501, 670}, {});
    background->setPosition(0, -13);
    content->addChild(background, -1);
    Node* table = CreatePayTable();
    table->setPosition(-200, 287);
    content->addChild(table, 0, "pay_lines");
}

// A diagram for each line, with its number below.
Node* Ynhs_RuleUILayer::CreatePayTable() {
    constexpr int kInARow = 5, kMostLines = 50;
    const Slot_BaseGameRule& rule = ScreenState::Rule();
    Node* table = Node::create();
    for (int line = 0; line < std::min(rule.getRuleCount(), kMostLines); ++line) {
        const Vec2 place(line % kInARow * 100, line / kInARow * -66);
        Sprite* diagram = AddSlotPicture(table, "ynhs_rule_page3_1.png", place);
        for (const int cell : std::span(rule.getConfLineRules(line)).first(kColumns)) {
            if (cell < 0) continue;
            const Vec2 corner(2 + 16 * (cell / kReelRows), 12 * (kReelRows - cell % kReelRows));
            AddSlotPicture(diagram, "ynhs_rule_page3_2.png", corner)->setAnchorPoint({0, 1});
        }
        Label* number = Label::createWithSystemFont(std::to_string(line + 1), "Arial", 14);
        number->setColor({141, 75, 91});
        number->setPosition(place + Vec2(0, -32));
        table->addChild(number);
    }
    return table;
}

}  // namespace SLOTCOMMON_NS
