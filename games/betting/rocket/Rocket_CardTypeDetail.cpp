#include "games/betting/rocket/Rocket_CardTypeDetail.h"

#include "framework/ModalMask.h"

namespace ns_brrocket {

namespace {

Vec2 PlaceOfDot(int page) { return {392 + 29 * static_cast<float>(page), 48}; }

void AddRulePages(Node* frame) {
    constexpr int kRulePages = 4;
    ui::PageView* pages = PutAt(frame, ui::PageView::create(), {63, 64}, 0, "rulePages");
    pages->setContentSize({745, 390});
    for (int i = 0; i < kRulePages; ++i) {
        ui::Layout* page = ui::Layout::create();
        AddFrame(page, FormatText("rocket_rule_0%d_new.png", i + 1), {}, {.anchor = {}});
        pages->addPage(page);
        AddFrame(frame, "rocket_rule_page02.png", PlaceOfDot(i));
    }
    Node* marker = AddFrame(frame, "rocket_rule_page01.png", PlaceOfDot(0), {.name = "ruleMarker"});
    pages->addEventListener(
        [pages, marker](Ref*) { marker->setPosition(PlaceOfDot(pages->getCurrentPageIndex())); });
}

}  // namespace

void Rocket_CardTypeDetail::onEnter() {
    PZGameLayer::onEnter();
    AddModalMask(this, 180);
    m_pRoot = PutAt(this, Node::create(), ScreenMiddle());
    Node* frame = AddFrame(m_pRoot, "rocket_rule_bg.png", {0, 23});
    AddRulePages(frame);
    PutCloseRule(this, frame, "rocket_btn_close.png", {843, 524});
}

}  // namespace ns_brrocket
