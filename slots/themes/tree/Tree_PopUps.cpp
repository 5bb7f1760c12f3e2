#include "slots/themes/tree/Tree_PopUps.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/tree/Tree_Icon.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kTriggerSkeleton = "slot_trigger_Eff_mtree",
                     *kSettlementSkeleton = "slot_settlement_Eff_mtree";

void AddTreeParts(Slot_PopUpStyle& style, const char* text, const char* caption) {
    style.pictures = {{text, "text"}};
    style.button = {.picture = "slot_mtree_btn.png",
                    .caption = caption,
                    .slot = "btn",
                    .place = {0, -5},
                    .whileCounting = Slot_PopUpStyle::Button::kHidden};
    style.sound = "moneytree_frame_appear";
}

}  // namespace

Slot_PopUpStyle Tree_EffectFreeGameEnter::Style() const {
    Slot_PopUpStyle style = StyleOn(kTriggerSkeleton);
    AddTreeParts(style, "slot_mtree_jrfr_wz.png", "slot_mtree_btn_wz1.png");
    return style;
}

void Tree_EffectFreeGameEnter::Decorate() {
    RemoveAfter(AddSkeleton(this, kTriggerSkeleton, {"trigger_appear_top"}), 1.03f);
}

Slot_PopUpStyle Tree_EffectFreeGameWin::Style() const {
    Slot_PopUpStyle style = StyleOn(kSettlementSkeleton);
    AddTreeParts(style, "slot_mtree_js_wz.png", "slot_mtree_btn_wz2.png");
    style.amount = {.font = "slot_mtree_js_num.fnt", .slot = "sum", .place = {0, 15}, .maxWidth = 800};
    style.counting = {.tick = "moneytree_score_roll.wav"};
    return style;
}

void Tree_EffectFreeGameWin::Decorate() { FlashSkeleton(this, kSettlementSkeleton, "settlement_appear_top"); }

Tree_RuleUILayer::Tree_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen, {.sheets = {"moneytree_rule_ui.plist"},
                   .scene = "tree_rule_node.csb",
                   .pageView = "PageView_1",
                   .pages = Slot_RulePagesStyle::Numbered(6, {{{"slot_mtree_gz_fbt%d.png", {0, 210}}}}),
                   .dots = {.lit = "slot_mtree_gz_qh2.png", .first = {-125, -215}},
                   .previous = {.picture = "slot_mtree_gz_btn2.png", .place = {-258, -281}},
                   .next = {.picture = "slot_mtree_gz_btn2.png", .place = {258, -281}, .mirrored = true},
                   .close = {.picture = "slot_mtree_gz_btn.png",
                             .place = {0, -281},
                             .caption = "slot_mtree_gz_btn_wz.png"},
                   .silentArrows = true}) {}

void Tree_RuleUILayer::onCreate() {
    if (Node* coin = Part("PageView_1/Panel_4/mid_sp")) {
        Label* multiple = Tree::CreateMulLabel(8);
        multiple->setPosition(coin->getPosition());
        coin->getParent()->addChild(multiple);
    }
    if (Node* page = Part("PageView_1/Panel_6")) AddSlotPicture(page, "slot_mtree_gz_pt6.png", {507.5f, 206});
}

}  // namespace SLOTCOMMON_NS
