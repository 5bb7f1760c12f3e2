/*
 * Describes how Mahjong2's free-game pop-ups and its rule pages look. Each Style() takes the art
 * shared by the three pop-ups from one helper, has it make a style for entering, adding or
 * winning, and then corrects places, scales and sounds for its own card. The rule layer has no
 * logic of its own here: its constructor hands the layout and the last symbol to the base class.
 */
#include "slots/themes/mahjong2/Mahjong2_PopUps.h"

#include "slots/themes/mahjong2/Mahjong2_GameLogic.h"

namespace SLOTCOMMON_NS {

// Returns a new value at each call, so what one pop-up changes in its style can't reach the
// others.
static MahjongCards CardsOfMahjong2() {
    return {.sheets = {"Mahjong2_btn_ui.plist", "Mahjong2_game_word_ui.plist"},
            .skeleton = "eff_spine_mj2_cftc",
            .winSkeleton = "eff_spine_mj2_js",
            .font = "Slot_mj2_free_num.fnt",
            .button = "slot_mj2_jrfree_bnt.png"};
}

Slot_PopUpStyle Mahjong2_EffectFreeGameEnter::Style() const {
    Slot_PopUpStyle style =
        CardsOfMahjong2().Enter(m_iSpins, "slot_mj2_jrfree_z.png", "slot_mj2_jrfree_bnt_z.png");
    style.spins.place = {-1, -12};
    return style;
}

Slot_PopUpStyle Mahjong2_EffectAddFreeGame::Style() const {
    Slot_PopUpStyle style = CardsOfMahjong2().Add(m_iSpins, "slot_mj2_zcjrfree_z.png");
    style.spins.place = {-1, -2};
    style.spins.scale = 0.8f;
    return style;
}

Slot_PopUpStyle Mahjong2_EffectFreeGameWin::Style() const {
    // Win() fills in the shared parts first; the assignments below then replace single fields, so
    // they have to come after it.
    Slot_PopUpStyle style = CardsOfMahjong2().Win("slot_mj2_jrfree_bnt_z2.png", 0.2f);
    style.pictures = {{"slot_mj2_js_z.png", "infreegames"}, {"slot_mj2_js_bt_z.png", "bt"}};
    style.spins.scale = 0.5f;
    style.amount.scale = 0.58f;
    style.counting.tick = "Mahjong2_score_roll.wav";
    return style;
}

Mahjong2_RuleUILayer::Mahjong2_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Mahjong_TileRules(screen,
                        {.sheets = {"mahjong2_rule_ui.plist"},
                         .scene = "rule_node.csb",
                         .pageView = "PageView_1",
                         .pages = Slot_RulePagesStyle::Numbered(4, {.node = "rule_bj/tatel_%d"}, 0),
                         .dots = {.litNode = "huangdian", .first = {519, 106.14f}},
                         .previous = {"rule_bj/Button_2"},
                         .next = {"rule_bj/Button_2_0"},
                         .close = {"rule_bj/Button_1"},
                         .zOrder = 1},
                        Mahjong2::kLastSymbol) {}

}  // namespace SLOTCOMMON_NS
