// The art of the bottom bars, with and without a skin.
#pragma once

constexpr const char* kBarArt = R"(
sheet gamebase_bottom_u.plist
  slot_main_bg.png 1400x100 " "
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
  slot_main_btn_bet2_mf.png 80x22 "FREE"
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
  slot_main_tips.png 120x60 " "
  slot_tips_btn_gb.png 30x30 "x"
  slot_tips_btn_sb_gb.png 30x30 "x"
sheet gamebase_bottom_skin_1_u.plist
  slot_main_bg_hf.png 1400x110 " "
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
sheet gamevertical_bot_u.plist
  slot_vertical_bott_bg.png 360x200 " "
  slot_vertical_bott_di_1.png 60x30 " "
  slot_vertical_bott_di_2.png 60x30 " "
  slot_vertical_bott_bg_menu.png 60x60 " "
  slot_vertical_bott_pic_line.png 200x2 " "
  slot_vertical_bott_pic_spot.png 14x14 "o"
  slot_vertical_bott_bg_freespin.png 136x80 " "
  slot_vertical_bott_btn_sub.png 60x60 "-"
  slot_vertical_bott_btn_sub_gray.png 60x60 "-"
  slot_vertical_bott_btn_add.png 60x60 "+"
  slot_vertical_bott_btn_add_gray.png 60x60 "+"
  slot_vertical_bott_btn_max.png 130x76 "MAX"
  slot_vertical_bott_btn_max_gray.png 130x76 "MAX"
  slot_vertical_bott_btn_spin.png 266x92 " "
  slot_vertical_bott_btn_spin_red.png 266x92 " "
  slot_vertical_bott_btn_spin_gray.png 266x92 " "
sheet slot_vertical_bot_skin1_u.plist
  slot_vertical_bott_bg_hf.png 360x200 " "
  slot_vertical_bott_di_hf.png 232x60 " "
  slot_vertical_bott_btn_max_bg.png 139x84 " "
  slot_vertical_bott_btn_max_hf.png 130x76 "MAX"
  slot_vertical_bott_btn_max_gray_hf.png 130x76 "MAX"
  slot_vertical_bott_bg_freespin_hf.png 136x80 " "
  slot_vertical_bott_btn_sub_hf.png 60x60 "-"
  slot_vertical_bott_btn_sub_gray_hf.png 60x60 "-"
  slot_vertical_bott_btn_add_hf.png 60x60 "+"
  slot_vertical_bott_btn_add_gray_hf.png 60x60 "+"
font gamemain_score_n.fnt 28 0123456789,.KMB
font gamevertical_bot_n.fnt 36 0123456789,.KMB
font gamemain_bet2_btn_mf_n.fnt 20 0123456789/
font gamemain_RD_btn_stop_n.fnt 24 0123456789
font gamemain_RD_btn_stop_n_hf.fnt 24 0123456789
skeleton slot_btnEff_lanterns47
  slots glow
  play btn 1.0
skeleton slot_spinskin_EFF_universal
  slots flame
  play idle 1.0
  play zd_loop_u 1.0
  play zd_loop_d 1.0
  play danji 0.3
)";
