#include "slots/themes/rivo2/Rivo2_GameView.h"

#include "framework/RunLater.h"

namespace SLOTCOMMON_NS {

Rivo2_GameLoading::Rivo2_GameLoading()
    : Slot_ThemeLoading({.background = "slot_dfdcg_loading_bj.jpg",
                         .sheets = {"vk_slot_rivo2_load_ui.plist"},
                         .skeleton = "slot_loading_Eff_dfdcg",
                         .animation = "idle",
                         .pictures = {{"slot_dfdcg_loading_wz_z.png", {-494, -28}},
                                      {"slot_dfdcg_loading_wz_y.png", {494, -28}},
                                      {"slot_dfdcg_loading_logo_0.png", {0, -55}}}}) {}

void Rivo2_GameLoading::Leave() {
    FadeAway(Content(), 0.2f);
    RunLater(this, 0.1f, [this] { SetProgressVisible(false); });
    FadeAway(Background(), 0.3f, 0.6f);
    if (Skeleton()) Skeleton()->setAnimation(0, "transition", false);
    LeaveAfter(1.23f);
}

Rivo2_GameView::Rivo2_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(
          delegate,
          {.folder = "rivo2",
           .searched = {"music", "ani"},
           .texts = "rivo2.txt",
           .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
           .ahead = {"slot_dfdcg_fx_dj_bj.jpg", "slot_dfdcg_fx_gj_bj.jpg", "base_game_youwin_n1.png"},
           .steps = {
               {{"eff_spine_jnnf_lxk", "vorn_collectcoins_EFF_universal"}},
               {{"eff_spine_spin_bao", "slot_wild_Eff_dfdcg"}},
               {{"slot_BBGcointw_Eff_dfdcg", "slot_transition_Eff_dfdcg"}},
               {{"slot_settlement_Eff_dfdcg"}, {"slot_BBGcointwlizi_Eff_dfdcg.png"}},
               {{"slot_BGbase_Eff_dfdcg", "slot_scatter_Eff_dfdcg"}},
               {{"slot_bowl_Eff_dfdcg", "slot_respin_gearS_Eff_dfdcg"}},
               {{"slot_bowlFX_Eff_dfdcg", "slot_respin_gear_Eff_dfdcg"}},
               {{"slot_respin_frameS_Eff_dfdcg"}},
               {{"slot_respin_frameR_Eff_dfdcg"}, {"slot_cointwlizi_Eff_dfdcg.png"}},
               {{"slot_frame_Eff_dfdcg", "slot_respin_frameB_Eff_dfdcg"}, {"slot_cointwpic_Eff_dfdcg.png"}},
               {{"slot_frameeFX_Eff_dfdcg", "slot_re_glow_Eff_dfdcg"}},
               {{"slot_FrontG_Eff_dfdcg", "slot_nearwin_Eff_dfdcg"}},
               {{"slot_jpchi_Eff_dfdcg", "slot_loading_Eff_dfdcg"}},
               {{"slot_jpcoin_Eff_dfdcg", "slot_JPsettU_Eff_dfdcg", "slot_cointw_Eff_dfdcg"}},
               {{"slot_JPsettD_Eff_dfdcg"},
                {"slot_JPsettD_Eff_dfdcg2.png", "slot_JPsettD_Eff_dfdcg3.png"}}}}) {}

}  // namespace SLOTCOMMON_NS
