#include "tests/lobby/news/NewsArt.h"

// Who has the art has the windows.
#include "lobby/news/bars/GameTopBull.h"
#include "lobby/news/events/VKEventLayer.h"
#include "lobby/news/popups/VK_PopActLayer.h"
#include "lobby/news/wheel/VK_QvLobbyWheelSignInLayer.h"
#include "tests/kit/Art.h"
#include "tests/lobby/rules/RuleArt.h"

void WriteNewsArt(const TempFolder& shipped) {
    WriteRuleArt(shipped);  // the list of bulletins has the same frame and tabs
    WriteArt(shipped, R"(
sheet VK_lobby_rule_and_bull.plist
  VK_gg_title.png 220x40 "News"
  VK_gg_lihat.png 150x56 "Details" #3c9a4e
  VK_gg_btn_r.png 240x80 "" #3c2a4a
  VK_gg_btn_y.png 240x80 "" #e0b23c
sheet comm_msg_box_res.plist
  comm_msg_btn_h.png 218x80 "" #a0622d
sheet lobby_com_btn_word_res.plist
  VZ_lb_btn_lv_confirm.png 100x36 "Go" #3c9a4e
  VZ_lb_btn_h_cancel.png 100x36 "Later" #a0622d

sheet VK_lobby_bulletin.plist
  ad_ground.png 900x600 "" #25314d
  ad_title_d.png 760x170 "" #7a4fa3
picture ad_stage.png 760x230 "" #1b2440
picture news/button.png 240x80 "" #3c9a4e
scene csd/VornHallBulletinlLayer.csb 0x0
  Node_ani_d node
  Node_ani_m node
  Node_ani_u node
  Node_Content node
    Image_close image 46x46 at 420,270 picture lobby/close.png
    Button_confirm button 240x80 at 0,-240 picture news/button.png
      Text_btn text at 120,40 "-"
    Node_title node
    Node_title_2 node
    Text_title_3 text "-"
    Text_title_4 text "-"
    Node_title_5 node
    Text_title_5 text ""
skeleton vorn_ad_EFF_countdown
  slot ground 2x2 "" #00000000
  slot title_d 2x2 "" #00000000 at 0,180
  slot stage 2x2 "" #00000000 at 0,-50
  slot close 2x2 "" #00000000 at 420,270
  slot title 2x2 "" #00000000 at 0,215
  slot title2 2x2 "" #00000000 at 0,135
  slot text 2x2 "" #00000000 at 0,40
  slot time 2x2 "" #00000000 at 0,-55
  slot text2 2x2 "" #00000000 at 0,-145
  slot btn 2x2 "" #00000000 at 0,-240
  play cx_d 0.3
  play idle_d 2
  play cx_m 0.3
  play idle_m 2

sheet VK_event_ui.plist
  VK_adlb_bg.png 520x260 "" #25314d
  VK_adlb_title.png 200x50 "Events" #7a4fa3
  VK_adlb_tab1.png 196x84 "" #3c2a4a
  VK_adlb_tab2.png 196x84 "" #e0b23c
  VK_adlb_error.png 160x160 "?" #3c2a4a

picture VK_spin_bg.png 1100x560 "" #1b2440 hole 480 at 818,280
font VK_spin_num.fnt 24 0123456789.KMB
font VK_spin_choose_num.fnt 34 0123456789.KMB
font VK_spin_btn_spin_num.fnt 44 0123456789
font VK_spin_checkin_num.fnt 34 x0123456789
font VK_spin_checkin_PU_num.fnt 22 1234567
font VK_spin_checkin_R_num.fnt 22 1234567
sheet VK_lobby_wheelSign.plist
  VK_spin_roulette.png 490x490 "" #7a4fa3 disc
  VK_spin_title.png 360x50 "Daily sign-in" #7a4fa3
  VK_spin_pointer.png 150x170 ""
  VK_spin_btn_spin.png 140x150 "" #e0b23c
  VK_spin_btn_spin_word.png 70x30 "SPIN" #a0622d
  VK_spin_checkin_R_bg.png 110x162 "" #25314d
  VK_spin_checkin_PU_bg.png 110x162 "" #3c2a4a
  VK_spin_checkin_PU_b_bg.png 222x162 "" #a0622d
  VK_spin_checkin_PU_word.png 44x24 "Day" #00000000
  VK_spin_checkin_R_word.png 44x24 "Day" #00000000
  VK_spin_checkin_bg_mask.png 110x162 "" #00000080
  VK_spin_checkin_bg_b_mask.png 222x162 "" #00000080
  VK_spin_checkin_complete.png 70x36 "Done" #2f7d5b
skeleton eff_spine_VK_spin_zpqd
  slot anniu_zi 2x2 "" #00000000
  play anniu_cx 0.3
  play anniu_dle 2
  play anniu_dianji 0.3
  play anniu_zhuan 1

sheet vorn_com_game_bull_res.plist
  com_dummy_game_gb_bg.png 60x48 "" #000000b0
  com_dummy_game_gb.png 30x30 "!" #b8862b
)");
}
