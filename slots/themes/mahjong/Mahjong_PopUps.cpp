/*
 * Describes the look of the three cards of free games and of the rule pages. The cards start from
 * one common set of assets, CardsOfMahjong, and each Style adjusts the result for its own card.
 */
#include "slots/themes/mahjong/Mahjong_PopUps.h"

#include "slots/themes/mahjong/Mahjong_GameLogic.h"

namespace SLOTCOMMON_NS {

// Returned by value, so a Style can change what it gets from it without touching the other cards.
static MahjongCards CardsOfMahjong() {
    return {.sheets = {"mahjong_btn_ui.plist", "mahjong_game_word_ui.plist"},
            .skeleton = "eff_spine_mj1_cftc",
            .winSkeleton = "eff_spine_mj1_js",
            .font = "slots_mj1_free_num.fnt",
            .button = "slots_mj1_btn.png"};
}

Slot_PopUpStyle Mahjong_EffectFreeGameEnter::Style() const {
    return CardsOfMahjong().Enter(m_iSpins, "slots_mj1_free_word.png", "slots_mj1_btn_start.png");
}

Slot_PopUpStyle Mahjong_EffectAddFreeGame::Style() const {
    Slot_PopUpStyle style = CardsOfMahjong().Add(m_iSpins, "slots_mj1_free2_word.png");
    style.sound = "Mahjongx_free_trigger";
    return style;
}

Slot_PopUpStyle Mahjong_EffectFreeGameWin::Style() const {
    Slot_PopUpStyle style = CardsOfMahjong().Win("slots_mj1_end_sj.png", 0.4f);
    // This replaces the whole list, so it must follow Win, and "mahjong_game_word_ui.plist" is not
    // in it.
    style.sheets = {"mahjong_btn_ui.plist"};
    style.pictures = {{"slots_mj1_end_tips.png", "infreegames"},
                      {"slots_mj1_end_title_shadow.png", "bt"},
                      {"slots_mj1_end_title.png", "bt"}};
    style.spins.font = "slots_mj1_lv_num.fnt";
    // The scale depends on the number of spins, so it's worked out for each card.
    style.spins.scale = MahjongCards::ScaleOfCount(m_iSpins);
    style.amount.place = {0, 6};
    style.amount.scale = 0.43f;
    style.counting.tick = "mahjong_score_roll.wav";
    style.counting.hintText = 7;
    return style;
}

// There are five pages, with nodes named by number after "tatel_%d". Adding a page to the scene
// means raising that 5 as well.
Mahjong_RuleUILayer::Mahjong_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Mahjong_TileRules(screen,
                        {.sheets = {"mahjong_btn_ui.plist", "mahjong_rule_ui.plist"},
                         .scene = "rule_layer.csb",
                         .pageView = "PageView_1",
                         .pages = Slot_RulePagesStyle::Numbered(5, {.node = "tatel_%d"}),
                         .dots = {.litNode = "sellect_dian", .first = {-100, -235.87f}},
                         .previous = {"Button_Left"},
                         .next = {"Button_Right"},
                         .close = {.node = "Button_middo", .caption = "slots_mj1_rule_btn_word.png"},
                         .zOrder = 1},
                        Mahjong::kLastSymbol) {}

}  // namespace SLOTCOMMON_NS
