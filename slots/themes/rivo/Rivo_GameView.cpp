/*
 * Gives the shared loading screen and root view their Rivo resources; both constructors only fill
 * in a style, and the base classes work from that.
 */
#include "slots/themes/rivo/Rivo_GameView.h"

namespace SLOTCOMMON_NS {

// The sheet slot_wordUI_lanterns47.plist is listed here and again for Rivo_GameView, so a new name
// has to go into both.
Rivo_GameLoading::Rivo_GameLoading()
    : Slot_ThemeLoading({.background = "lanterns47_lod_bg.jpg",
                         .sheets = {"slot_wordUI_lanterns47.plist"},
                         .pictures = {{"slot_loadingLogo_lanterns47.png", {0, 30}},
                                      {"lanterns47_lod_scatter.png", {-400, 80}},
                                      {"rivo_loading_scatterl_word.png", {400, -80}},
                                      {"lanterns47_lod_f.png", {400, 80}},
                                      {"rivo_loading_fu_word.png", {-400, -80}}}}) {}

// The names must match those used where the resources are shown, such as slot_JPEff_lanterns47 in
// Rivo_EffectBonusWin or slot_dragonEff_lanterns47 in AddDragon. The list in .steps goes by
// position and has fifteen entries, of which 0, 1 and 13 are empty. Dropping the first would move
// all the others, the dragon from 11 to 10.
Rivo_GameView::Rivo_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate,
                     {.texts = "lanterns47Word.txt",
                      .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
                      .ahead = {"lanterns47_free_bj.jpg", "lanterns47_fw_bg.jpg", "slot_babyEff_lanterns47",
                                "slot_JPEff_lanterns47", "base_game_youwin_n1.png",
                                "lanterns47_freespins_nf.png", "lanterns47_youwin_n2.png"},
                      .steps = {{},
                                {},
                                {{"eff_spine_slot_rivo_dt_icon", "vorn_collectcoins_EFF_universal"}},
                                {{"slot_freespinsEff_lanterns47"}},
                                {{"eff_spine_slot_rivo_jackpot"}},
                                {{"slot_gongEff_lanterns47"}},
                                {{"slot_batEff_lanterns47"}},
                                {{"slot_JPrewardEff_lanterns47"}},
                                {{"slot_winframeEff_lanterns47"}},
                                {{"slot_5OFAKINDEFF_lanterns47"}},
                                {{"slot_youwonEff_lanterns47"}},
                                {{"slot_dragonEff_lanterns47"}},
                                {{"eff_spine_slot_rivo_fw"}},
                                {},
                                {{"slot_jpdtEff_lanterns47"}}}}) {}

}  // namespace SLOTCOMMON_NS
