#include "slots/themes/bandito/Bandito_GameView.h"

namespace SLOTCOMMON_NS {

Bandito_GameLoading::Bandito_GameLoading()
    : Slot_ThemeLoading({.background = "slot_xm_l_bj.jpg",
                         .sheets = {"vk_slot_bandito_load_ui.plist", "vk_slot_bandito_load_word.plist"},
                         .skeleton = "slot_role_Eff_xm",
                         .animation = "loading_idle",
                         .pictures = {{"Viradi.png", {-25.6f, -108}},
                                      {"slot_xm_l_2.png", {-473, -50}},
                                      {"slot_xm_l_wz2.png", {-460, -180}},
                                      {"slot_xm_l_1.png", {460, 79}},
                                      {"slot_xm_l_wz1.png", {460, -200}}}}) {}

// The scene lies between the background and the character.
void Bandito_GameLoading::onEnter() {
    Slot_ThemeLoading::onEnter();
    Background()->setName("pBj");
    Background()->setLocalZOrder(-2);
    AddSkeleton(this, "slot_scene_Eff_xm", {.loop = "base_bg"}, Background()->getPosition(), -1);
}

void Bandito_GameLoading::Leave() {
    Background()->setVisible(false);
    if (Skeleton()) Skeleton()->setVisible(false);
    FadeAway(Content(), 0.2f);
    LeaveAfter(0.5f);
}

Bandito_GameView::Bandito_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(
          delegate,
          {.folder = "bandito",
           .searched = {"music", "ani"},
           .texts = "banditoWord.txt",
           .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
           .ahead = {"slot_xm_respin_num.png", "slot_xm_respin_2_num.png"},
           .steps = {{{"vorn_collectcoins_EFF_universal", "slot_feedback_Eff_xm", "slot_nearwin_Eff_xm"},
                      {"bandito_frame_ui.png", "bandito_game_word.png", "bandito_rule_ui.png",
                       "bandito_sprite_ui.png", "bandito_tip_ui.png"}},
                     {{"slot_pop_Eff_xm", "slot_transition_Eff_xm"}},
                     {{"slot_popFX_Eff_xm", "slot_wheel_Eff_xm"}},
                     {{"slot_preheat_Eff_xm"}},
                     {{"slot_role_Eff_xm"}},
                     {{"slot_S_gold_Eff_xm"}},
                     {{"slot_S_low_Eff_xm"}},
                     {{"slot_S_scatter_Eff_xm"}},
                     {{"slot_S_wild_Eff_xm"}},
                     {{"slot_S_win_Eff_xm"}},
                     {{"slot_S2_Eff_xm"}},
                     {{"slot_S3_Eff_xm"}},
                     {{"slot_S4_Eff_xm"}},
                     {{"slot_S5_Eff_xm"}},
                     {{"slot_scene_Eff_xm"}}}}) {}

}  // namespace SLOTCOMMON_NS
