/*
 * Builds the loading screen of this theme and lists the resources of its root view. There is
 * hardly any logic here: the constructors hand descriptions to the framework's base classes, and
 * only the loading screen adds something of its own when it enters.
 */
#include "slots/themes/roma/Roma_GameView.h"

namespace SLOTCOMMON_NS {

Roma_GameLoading::Roma_GameLoading()
    : Slot_ThemeLoading(
          {.background = "slot_loadingBg_Roma.png", .pictures = {{"slot_loadingIcon_Roma.png"}}}) {}

// Its animation plays once, between the background and the title.
void Roma_GameLoading::onEnter() {
    Slot_ThemeLoading::onEnter();
    // The background goes to -2 and the animation to -1, so both stay below whatever has the
    // default order of 0. With equal orders the animation, which is added last, would cover the
    // rest.
    Background()->setLocalZOrder(-2);
    AddSkeleton(this, "slot_loadingEff_Roma", {0}, Background()->getPosition(), -1);
}

// A new skeleton or picture of the theme has to be named in one of these lists to be loaded along
// with the others. A step may hold skeletons, pictures or both: the arena's has three skeletons
// and two more pictures.
Roma_GameView::Roma_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(
          delegate,
          {.folder = "romax",
           .searched = {"sound"},
           .texts = "romaWorld.txt",
           .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
           .ahead = {"RomaX_freegame_bg.jpg", "RomaX_bonusgame_bg.jpg", "Roma_bonus_ui.png",
                     "RomaX_js_font.png", "romax_combo_font.png", "romax_bg_font.png"},
           .steps = {
               {{"eff_spine_XK_RomaX_1X1", "eff_spine_XK_RomaX_combo", "vorn_collectcoins_EFF_universal"}},
               {{"eff_spine_XK_RomaX_lanbs"}},
               {{"eff_spine_XK_RomaX_0", "eff_spine_XK_RomaX_1"}},
               {{"eff_spine_XK_RomaX_2", "eff_spine_XK_RomaX_3"}},
               {{"eff_spine_XK_RomaX_4", "eff_spine_XK_RomaX_5"}},
               {{"eff_spine_XK_RomaX_6", "eff_spine_XK_RomaX_7", "eff_spine_XK_RomaX_8"}},
               {.pictures = {"eff_spine_XK_RomaX_bonus.png", "eff_spine_XK_RomaX_bonus4.png",
                             "eff_spine_XK_RomaX_bonus2.png", "eff_spine_XK_RomaX_bonus3.png"}},
               {{"eff_spine_XK_RomaX_freegame_jinma", "eff_spine_XK_RomaX_freechufa",
                 "eff_spine_XK_RomaX_freejs"}},
               {{"eff_spine_XK_RomaX_nvwushi", "eff_spine_XK_RomaX_shizi", "eff_spine_XK_RomaX_bonusgame"},
                {"eff_spine_XK_RomaX_nvwushi2.png", "eff_spine_XK_RomaX_shizi2.png"}},
               {{"eff_spine_XK_RomaX_bj_chuanglian"}}}}) {}

}  // namespace SLOTCOMMON_NS
