#include "tests/kit/SlotArt.h"

#include "tests/kit/Art.h"

namespace {

constexpr const char* kBottomBars = R"(
sheet gamebase_bottom_u.plist
  slot_main_bg.png 1560x100 " " #16203a
  slot_main_btn_gz.png 70x70 "?"
  slot_main_btn_gz_2.png 70x70 "?"
  slot_main_btn_sub.png 60x60 "-"
  slot_main_btn_sub_2.png 60x60 "-"
  slot_main_btn_add.png 60x60 "+"
  slot_main_btn_add_2.png 60x60 "+"
  slot_main_word_total.png 120x22 "TOTAL BET"
  slot_main_word_win.png 60x22 "WIN"
  slot_main_btn_bet_bg.png 124x80 " "
  slot_main_btn_bet2_bg.png 124x80 " "
  slot_main_btn_bet_max.png 80x24 "MAX"
  slot_main_btn_bet2_max.png 80x24 "MAX"
  slot_main_btn_bet_dian.png 14x14 "o"
  slot_main_btn_bet2_mf.png 60x16 "FREE"
  slot_main_cishu_bg.png 220x250 " "
  slot_main_cishu_ct.png 60x58 " "
  slot_main_cishu_xz.png 60x58 " "
  slot_main_btn_di.png 250x100 " "
  slot_main_btn_GN_bg.png 238x90 " "
  slot_main_btn_GN_spin.png 90x34 "SPIN"
  slot_main_btn_GY_spin.png 90x34 "SPIN"
  slot_main_btn_GN_auto.png 60x16 "auto"
  slot_main_btn_RD_bg.png 238x90 " "
  slot_main_btn_GY.png 238x90 " "
  slot_main_btn_RD_stop.png 90x34 "STOP"
  slot_main_btn_GY_stop.png 90x34 "STOP"
  slot_main_btn_RD_stop_wqd.png 40x20 "oo"
  slot_main_tips.png 120x74 " " #1b2440
  slot_tips_btn_gb.png 30x30 "x"
  slot_tips_btn_sb_gb.png 30x30 "x"
sheet gamebase_bottom_skin_1_u.plist
  slot_main_bg_hf.png 1560x122 " "
  slot_main_btn_gz_hf.png 70x70 "?"
  slot_main_btn_gz_2_hf.png 70x70 "?"
  slot_main_btn_sub_hf.png 60x60 "-"
  slot_main_btn_sub_2_hf.png 60x60 "-"
  slot_main_btn_add_hf.png 60x60 "+"
  slot_main_btn_add_2_hf.png 60x60 "+"
  slot_main_btn_bet_bg_hf.png 124x80 " "
  slot_main_btn_bet2_bg_hf.png 124x80 " "
sheet basegame_word_skin1_u.plist
  slot_main_btn_zb_BL_bg_hf1.png 254x110 " "
  slot_main_btn_zb_BL_bg_hf2.png 254x110 " "
  slot_main_btn_zb_BL_bg_hf3.png 254x110 " "
  slot_main_btn_zb_RD_bg_hf2.png 254x110 " "
  slot_main_btn_GN_auto_hf.png 60x16 "auto"
  slot_main_btn_GN_spin_hf.png 90x34 "SPIN"
  slot_main_btn_RD_stop_hf.png 90x34 "STOP"
sheet aztec_bottom_ui.plist
  aztec.png 10x10
sheet gamebase_word_u.plist
  slot_vertical_bott_word_totalbet.png 120x20 "TOTAL BET"
  slot_vertical_bott_word_maxbet.png 120x20 "MAX BET"
  slot_vertical_bott_word_win.png 60x22 "WIN"
  slot_vertical_bott_word_spin.png 90x34 "SPIN"
  slot_vertical_bott_word_stop.png 90x34 "STOP"
  slot_vertical_bott_word_stop_gray.png 90x34 "STOP"
  slot_vertical_bott_word_unless_2.png 40x20 "oo"
  slot_main_cishu_wqd.png 40x20 "oo"
  tb_wz_djs3.png 120x20 "TURBO BET"
sheet gamebase_betlimit_u_w.plist
  Slot_limit_bg.png 342x110 " "
  Slot_limit_title.png 280x30 "NEW HIGHEST BET"
  Slot_limit_BET.png 60x30 "BET"
sheet gamevertical_bot_u.plist
  slot_vertical_bott_bg.png 360x200 " "
  slot_vertical_bott_di_1.png 60x30 " "
  slot_vertical_bott_di_2.png 60x30 " "
  slot_vertical_bott_bg_menu.png 60x60 " "
  slot_vertical_bott_pic_line.png 200x2 " "
  slot_vertical_bott_pic_spot.png 14x14 "o"
  slot_vertical_bott_bg_freespin.png 136x80 "SPINS LEFT| "
  slot_vertical_bott_btn_sub.png 100x28 "-" #25314d
  slot_vertical_bott_btn_sub_gray.png 100x28 "-" #25314d
  slot_vertical_bott_btn_add.png 100x28 "+" #25314d
  slot_vertical_bott_btn_add_gray.png 100x28 "+" #25314d
  slot_vertical_bott_btn_max.png 130x76 "MAX"
  slot_vertical_bott_btn_max_gray.png 130x76 "MAX"
  slot_vertical_bott_btn_spin.png 266x92 " "
  slot_vertical_bott_btn_spin_red.png 266x92 " "
  slot_vertical_bott_btn_spin_gray.png 266x92 " "
sheet slot_vertical_bot_skin1_u.plist
  slot_vertical_bott_bg_hf.png 360x200 " "
  slot_vertical_bott_di_hf.png 232x60 " "
  slot_vertical_bott_btn_max_bg.png 150x104 " "
  slot_vertical_bott_btn_max_hf.png 130x76 "MAX"
  slot_vertical_bott_btn_max_gray_hf.png 130x76 "MAX"
  slot_vertical_bott_bg_freespin_hf.png 136x80 "SPINS LEFT| "
  slot_vertical_bott_btn_sub_hf.png 60x60 "-"
  slot_vertical_bott_btn_sub_gray_hf.png 60x60 "-"
  slot_vertical_bott_btn_add_hf.png 60x60 "+"
  slot_vertical_bott_btn_add_gray_hf.png 60x60 "+"
sheet slot_dig_ui.plist
  VK_jcwb_bet_jd1.png 230x30 " " #402818
  VK_jcwb_bet_jd2.png 200x20 " " #e0a020
  VK_jcwb_bet_jd3.png 230x30 " " #00000000
sheet DigDig_frame_ui.plist
  VK_slot_dig_icon_b_c%d.png 1..3 60x60 "dig" #a06a30
font gamemain_score_n.fnt 28 0123456789,.KMB
font gamevertical_bot_n.fnt 36 0123456789,.KMB
font gamemain_bet2_btn_mf_n.fnt 20 0123456789/
font gamemain_RD_btn_stop_n.fnt 24 0123456789
font gamemain_RD_btn_stop_n_hf.fnt 24 0123456789
font gamemain_cs_n.fnt 30 0123456789
font gamebase_menuspintimes_f.fnt 30 0123456789
font game_limit_BET_n.fnt 30 0123456789,.KMB
skeleton slot_bettips_EFF_universal
  slots up
  play bettishi 1.0
skeleton vorn_buyfeature_bag_EFF_porp
  slots flash
  play x_xs 0.8, event change at 0.4
  play y_xs 0.8, event change at 0.4
skeleton slot_btnEff_lanterns47
  slot glow 230x4 at 0,-44
  play btn 1.0
skeleton slot_spinskin_EFF_universal
  slots flame
  play idle 1.0
  play zd_loop_u 1.0
  play zd_loop_d 1.0
  play danji 0.3
)";

constexpr const char* kTopBar = R"(
font lanterns47_jbp_nf.fnt 18x32 0123456789,.KB
  M 24x32
sheet slot_top_u_new.plist
  Slot_v_RD_top_bg.png 60x48 " "
  Slot_v_RD_top_btn_add.png 50x50 "+"
  Slot_v_RD_top_btn_more.png 60x50 "menu"
  Slot_v_RD_top_btn_more_frame.png 68x60 " "
  Slot_v_RD_top_btn_quit.png 50x50
  Slot_v_RD_top_btn_sound_on.png 50x50
  Slot_v_RD_top_btn_sound_off.png 50x50
  Slot_v_RD_top_btn_rule.png 50x50
  rivo_tips.png 150x74 " " #301010
sheet gamebase_coin_u.plist
  slot_hdb_coin.png 40x40
sheet slot_jbdj_word_ui.plist
  DJk_wz_bb.png 60x20 "props"
sheet VK_prop_img_ui.plist
  DJk_icon_bb.png 90x90 "bag"
sheet slot_net_test_ui.plist
  slot_game_wifi_1.png 30x24 "net" #3c9a4e
  slot_game_wifi_2.png 30x24 "net" #b8862b
  slot_game_wifi_3.png 30x24 "net" #d83a3a
  slot_game_wifi_num_bg.png 74x26
)";

constexpr const char* kSpeedButton = R"(
sheet game_top_add_speed.plist
  slot_top_btn_fast1.png 70x70 "" #3c5a94
  Slot_top_btn_fast.png 50x24 "faster" #3c5a94
  solt_js_s.png 24x30 "lock"
sheet gamebase_bottom_u.plist
  Slot_grand_btn_1.png 160x60 ""
  Slot_grand_btn_1_sj.png 100x30 "buy"
font gametop_btn_fast_n.fnt 20 *0123456789 #25314d
picture guideMask.png 30x30 ""
skeleton slot_accelerator_EFF_universal
  slot glow 70x4 "" #e0b23c at 0,35
  play x1 1
  play x2 1
skeleton vorn_guide_EFF_universal
  slot hand 40x40 "^" #00000000 at 0,-70
  play xsyd 1
)";

constexpr const char* kQuestions = R"(
sheet gamebase_coin_u.plist
  VK_icon_jb_slot.png 80x80 "" #e0b23c ring
sheet gamebase_box_msg_u.plist
  Slot_lobby_ty_S.png 598x332 " "
  Slot_btn_M_GN.png 200x76 " "
  Slot_btn_M_RD.png 200x76 " "
  Slot_btn_close.png 50x50 "x"
sheet basegame_msg_box_word.plist
  Slot_btn_M_GN_confirm.png 90x30 "OK"
  Slot_btn_M_GN_start.png 120x34 "START" #3c9a4e
  Slot_btn_M_GN_recharge.png 150x34 "RECHARGE" #3c9a4e
  Slot_btn_M_RD_back.png 120x34 "BACK" #b03a3a
  Slot_limit_tk_word.png 400x44 "UNLOCK HIGHER BETS" #a02850
  Slot_limit_or.png 60x34 "or" #a02850
  Slot_limit_tk_icon_bg.png 186x190 " " #1c1430
  Slot_limit_tk_icon_LV.png 180x130 " " #00000000
  Slot_limit_tk_icon_LV_word.png 70x26 "Level" #1c1430
  Slot_limit_tk_icon_yin.png 70x70 "" #c0c8d0 ring
  Slot_limit_tk_icon_yin_word.png 130x26 "Silver VIP" #1c1430
  slot_base_share_btn.png 260x80 "SHARE"
font game_tk_limit_LV_n2.fnt 48 0123456789
font game_tk_limit_LV_n.fnt 24 0123456789
)";

constexpr const char* kSymbols = R"(
picture slot_test_bg.png 1280x720 " " #3a2a5c
sheet bs_slot_quit_ui.plist
  slot_tc_bg.png 690x450 " "
  slot_vk_tc_bt_wz.png 240x44 "LEAVE?"
  slot_vk_tc_btn_qx.png 120x40 "CANCEL"
  slot_vk_tc_btn_wz.png 120x40 "LEAVE"
sheet gamebase_share_u.plist
  slot_base_share_arrow.png 40x50 ">"
  slot_base_share_FB.png 300x60 "Play with me"
  slot_base_share_app_google.png 160x50 "the game"
  Slot_record_ncbg.png 230x60 " "
skeleton slot_bigwin_EFF_universal
  slot win 400x200
  play big 0.5
  play big_loop 0.5
  play mega 0.5
font base_game_eff_win_n.fnt 70 0123456789,
sheet slot_test_ui.plist
  slot_symbol_0.png 130x130 "STAR"
  slot_symbol_1.png 130x130 "WILD"
  slot_symbol_2.png 130x130 "CROWN"
  slot_symbol_3.png 130x130 "BELL"
  slot_symbol_4.png 130x130 "BAR"
  slot_symbol_5.png 130x130 "7"
  slot_symbol_6.png 130x130 "A"
  slot_symbol_7.png 130x130 "K"
  slot_symbol_8.png 130x130 "Q"
  slot_symbol_9.png 130x130 "J"
)";

}  // namespace

void WriteSlotQuestionArt(const TempFolder& shipped) { WriteArt(shipped, kQuestions); }

void WriteSlotArt(const TempFolder& shipped) {
    WriteSlotQuestionArt(shipped);
    for (const char* outline : {kBottomBars, kTopBar, kSpeedButton, kSymbols}) WriteArt(shipped, outline);
}
