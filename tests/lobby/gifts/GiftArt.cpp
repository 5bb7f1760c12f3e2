#include "tests/lobby/gifts/GiftArt.h"

#include "engine/files/FileUtils.h"
#include "framework/Text.h"
#include "tests/kit/Art.h"

namespace {

constexpr const char* kIconArt = R"(
sheet VK_lobby_ui.plist
  YD_dt_icon_%d.png 0..3 34x34 "T" #c9452e
sheet VK_prop_img_ui.plist
  YD_zp_icon.png 110x120 "Talisman" #c9452e
picture guideMask.png 30x30 ""
skeleton vorn_guide_EFF_universal
  slot hand 50x50 "Tap" #e0b23c at 70,-60
  play xsyd 1
)";

constexpr const char* kCardArt = R"(
font VK_fedatuercard_frame_num.fnt 30 0123456789,M
sheet VK_feature_gift_ui.plist
  VK_featurecard_bg_jb.png 1160x600 "" #2a1f4d
  VK_featurecard_bg_%d.png 1..3 310x440 "" #4a3a86
  VK_featurecard_bt.png 440x50 "" #2a1f4d
  VK_featurecard_btn_xq%d.png 1..3 36x36 "i" #3c5a94
  VK_featurecard_icon_jb.png 32x32 "" #e0b23c
  VK_featurecard_btn_g.png 240x64 "" #3c9a4e
  VK_featurecard_btn_g_zz.png 240x64 "" #00000070
  VK_featurecard_btn_r.png 90x36 "" #3c5a94
  VK_featurecard_btn_x.png 50x50 "X" #3c5a94
  VK_featurecard_xsyd_bt.png 440x60 "How it works" #4a3a86
  VK_featurecard_xsyd_pt.png 860x400 "Buy, open the bag, play" #2a1f4d
skeleton vorn_featurecard_Eff_activity
  slot frame_bg 2x2 "" #00000000
  slot frame_1 2x2 "" #00000000 at -350,-20
  slot frame_2 2x2 "" #00000000 at 0,-20
  slot frame_3 2x2 "" #00000000 at 350,-20
  slot title 2x2 "" #00000000 at 0,270
  slot icon_1 2x2 "" #00000000 at -350,80
  slot icon_2 2x2 "" #00000000 at 0,80
  slot icon_3 2x2 "" #00000000 at 350,80
  slot num_1 2x2 "" #00000000 at -350,-35
  slot num_2 2x2 "" #00000000 at 0,-35
  slot num_3 2x2 "" #00000000 at 350,-35
  slot i_1 2x2 "" #00000000 at -225,170
  slot i_2 2x2 "" #00000000 at 125,170
  slot i_3 2x2 "" #00000000 at 475,170
  slot sum_1 2x2 "" #00000000 at -350,-85
  slot sum_2 2x2 "" #00000000 at 0,-85
  slot sum_3 2x2 "" #00000000 at 350,-85
  slot btn_1 2x2 "" #00000000 at -350,-150
  slot btn_2 2x2 "" #00000000 at 0,-150
  slot btn_3 2x2 "" #00000000 at 350,-150
  slot text_1 2x2 "" #00000000 at -350,-210
  slot text_2 2x2 "" #00000000 at 0,-210
  slot text_3 2x2 "" #00000000 at 350,-210
  slot text_4 2x2 "" #00000000 at 0,-272
  slot tips_1_text 2x2 "" #00000000 at -470,170
  slot tips_2_text 2x2 "" #00000000 at -120,170
  slot tips_3_text 2x2 "" #00000000 at 230,170
  play cx_u 0.5
)";

constexpr const char* kTurntableArt = R"(
font VK_ffzp_num.fnt 44 0123456789
sheet VK_pay_turntable.plist
  VK_ffzp_img1_1.png 450x450 "" #3c5a94 ring
  VK_ffzp_img2_1.png 450x450 "" #7a4fa3 ring
  VK_ffzp_img3_1.png 450x450 "" #c9452e ring
  VK_ffzp_close.png 50x50 "X" #3c5a94
  VK_ffzp_jd_bg.png 330x46 "" #1b2440
  VK_ffzp_jd_light1.png 90x22 "" #4a5a80
  VK_ffzp_jd_light2.png 90x22 "" #e0b23c
  VK_ffzp_time_bg.png 330x32 "" #1b2440
  VK_ffzp_bx_tips.png 220x96 "" #1b2440
  VK_ffzp_spin_number_1.png 60x40 "1x" #2f7d5b
  VK_ffzp_tips_vip2.png 62x56 "" #1b2440
  VK_ffzp_tips_vip3.png 62x56 "" #1b2440
  VK_lb_gg_bg.png 40x36 "" #1b2440
skeleton eff_spine_VK_ffzp
  slot back 440x440 "" #1b2440 at 0,10
  slot zp 2x2 "" #00000000 at 0,10
  slot hub 150x130 "" #2f7d5b at 0,10
  slot pointer 14x30 "" #e0b23c at 0,238
  slot box 70x70 "Gift" #c9452e at 193,-236
  slot bt_shuzi 2x2 "" #00000000 at 0,272
  slot xbq 2x2 "" #00000000 at -240,200
  slot anniu_xinxi 2x2 "" #00000000 at 0,10
  play 1cx_d 0.5, shows back
  play 1to2_d 0.5, shows back
  play 1deng_idle 1
  play btn_spin_u 0.5
  play jinbi_f 1
  play btn_idle 1, shows hub
  play btn_zd 1, shows hub
  play 1cx_t 0.5
  play 1to2_t 0.8
  play 2to3_t 0.8
  play 1zj 1
  play 2zj 1
  play 3zj 1
  play lihe 2, event btn_spin_d at 1, shows box
)";

constexpr const char* kTalismanArt = R"(
font YD_jr_num.fnt 30 0123456789(/)x
font YD_num.fnt 32 0123456789,
sheet VK_lobby_ydxt_ui.plist
  YD_icon_0.png 190x230 "Carp" #c9452e
  YD_icon_1.png 190x230 "Dragon" #b8862b
  YD_icon_2.png 190x230 "Tiger" #a0622d
  YD_icon_3.png 190x230 "Crane" #2f7d5b
  YD_btn_cloese.png 50x50 "X" #3c5a94
  YD_cq_fx.png 110x60 "Share" #3c5a94
  YD_qr_bt.png 500x260 "Draw a lucky talisman" #7a2848
  YD_qr_mf.png 300x40 "Today's first draw is free" #7a2848
  YD_jr_1.png 150x36 "Draws left" #7a2848
  YD_qr_xh.png 80x36 "Costs" #7a2848
  YD_cq_wy.png 574x370 "" #7a2848
  YD_cq_bt.png 400x60 "Congratulations" #7a2848
  YD_thcg_bt.png 400x60 "Replaced" #7a2848
  YD_xq_bt.png 400x60 "Your talisman" #7a2848
  YD_cq_dj_1.png 160x40 "Luck: good" #4e1830
  YD_cq_dj_2.png 160x40 "Luck: great" #4e1830
  YD_cq_dj_3.png 160x40 "Luck: best" #4e1830
  YD_xk_wy.png 874x200 "" #7a2848
  YD_xk_bt.png 400x60 "Take the new one?" #7a2848
  YD_xk_bt_2.png 80x30 "Games" #7a2848
  YD_xk_x.png 80x36 "New" #3c9a4e
  YD_xk_z.png 400x30 "Only one can be yours" #7a2848
  YD_xq_tips.png 40x40 "?" #3c5a94
  YD_xq_qh.png 150x40 "Draw anew" #3c9a4e
  YD_xqy_wy.png 620x400 "" #7a2848
  YD_xqy_wz.png 500x100 "A talisman brings luck in three games." #7a2848
  YD_lb_tc_1.png 520x100 "The new one is worse. Take it?" #25314d
picture gifts/panel.png 20x20 "" #25314d
picture gifts/close.png 46x46 "X" #3c5a94
picture gifts/late.png 520x100 "The day is nearly over. Draw now?" #25314d
scene csd/VornHallYunDaoTip.csb 0x0
  Frame_Tip node
    Image_bg image 640x340 at 0,0 picture gifts/panel.png
    YD_cxcq_cq_2 image 520x100 at 0,50 picture gifts/late.png
    Button_Close button 46x46 at 295,145 picture gifts/close.png
    Node_Left node at -140,-100
    Node_Right node at 140,-100
skeleton vorn_YD_Eff_activity
  slot title 2x2 "" #00000000 at 0,130
  slot zi 2x2 "" #00000000 at 0,-40
  slot shuzi 2x2 "" #00000000 at 0,-90
  slot btn 2x2 "" #00000000 at 0,-170
  slot time 2x2 "" #00000000 at 0,-245
  slot banzi 2x2 "" #00000000 at 150,-10
  slot title_2 2x2 "" #00000000 at 0,260
  slot icon 2x2 "" #00000000 at -280,110
  slot icon_1 2x2 "" #00000000 at 280,110
  slot text 2x2 "" #00000000 at -280,245
  slot title_3 2x2 "" #00000000 at 0,290
  slot banzi_2 2x2 "" #00000000 at 0,-165
  slot btn_lv 2x2 "" #00000000 at 150,-300
  slot btn_h 2x2 "" #00000000 at -150,-300
  play ex_to_congrats_m 0.5
  play ex_to_replace_m 0.5
  play replace_go_u 0.5
)";

constexpr const char* kLuckyGiftArt = R"(
font YD_lb_bt_num.fnt 48 0123456789%!
font YD_lb_bt_2_num.fnt 48 0123456789%!
font YD_lb_tc_num.fnt 44 0123456789,
font YD_lb_jt_num.fnt 26 0123456789,
font YD_lb_num.fnt 34 0123456789,
font YD_lb_btn_num.fnt 30 0123456789,!
font YD_lb_xz_num.fnt 28 0123456789(/):
picture YD_lb_bt_di_1.png 800x560 "" #6b3a1d
picture YD_lb_bt_di_2.png 800x560 "" #3d1f5c
picture YD_lb_jt_wy.png 1040x680 "" #2a1f4d
sheet VK_lobby_ydxtlb_ui.plist
  YD_lb_btn_fh.png 70x50 "<" #3c5a94
  YD_lb_xxt.png 60x620 "" #1b2440
  YD_lb_xx_btn.png 246x64 "" #7a4fa3
  YD_lb_pt_d.png 110x30 "Normal" #1b2440
  YD_lb_gj_d.png 130x30 "Advanced" #1b2440
  YD_lb_bt_l.png 110x30 "Normal" #7a4fa3
  YD_lb_gj_l.png 130x30 "Advanced" #7a4fa3
  YD_lb_pt_fenshu_di.png 500x130 "" #1b1030
  YD_lb_tc_bt.png 400x60 "Lucky gift" #7a4fa3
  YD_lb_icon.png 40x40 "" #e0b23c
  YD_icon_jb.png 34x34 "" #e0b23c
  YD_lb_btn.png 218x70 "" #b8862b
  YD_lb_btn2.png 218x70 "" #3c9a4e
  YD_lb_gm.png 120x36 "Go on" #3c9a4e
  YD_lb_btn_sj.png 140x36 "By chance" #3c9a4e
  YD_lb_btn_xz.png 140x36 "Choose" #b8862b
  YD_lb_tc_2.png 520x100 "You haven't chosen everything." #25314d
  YD_lb_jt_hd.png 16x16 "" #d83a3a
  YD_lb_jt_%d.png 1..4 250x40 "" #4a3a86
  YD_lb_jt_bt.png 300x44 "Your talisman and its games" #2a1f4d
  YD_lb_jt_max.png 70x26 "MAX" #c9452e
  YD_lb_jt_sz.png 220x100 "" #c9452e
  YD_lb_xz_wy.png 760x640 "" #25314d
  YD_lb_xz.png 260x40 "Choose a talisman" #25314d
  YD_lb_xz_2.png 260x40 "Choose three games" #25314d
  YD_lb_xz_dk.png 126x126 "" #1b2440
  YD_lb_xz_btn.png 36x36 "OK" #3c9a4e
skeleton vorn_YD_lb_Eff_activity
  slot di 2x2 "" #00000000
  slot fenshu_di 2x2 "" #00000000 at 0,40
  slot title 2x2 "" #00000000 at 0,230
  slot title_shuzi 2x2 "" #00000000 at 0,155
  slot shuzi_1 2x2 "" #00000000 at 0,80
  slot shuzi_2 2x2 "" #00000000 at 0,20
  slot time 2x2 "" #00000000 at 0,-60
  slot zi_1 2x2 "" #00000000 at -130,-105
  slot zi_2 2x2 "" #00000000 at -130,-135
  slot btn2 2x2 "" #00000000 at 0,-215
  play pt_cx_u 0.5
skeleton vorn_YD_lb_dz_Eff_activity
  slot diban 2x2 "" #00000000
  slot icon_pt_1 2x2 "" #00000000 at -260,62
  slot rk_icon 2x2 "" #00000000
  slot title_2 2x2 "" #00000000 at -260,280
  slot MAX 2x2 "" #00000000 at 210,298
  slot btn 2x2 "" #00000000 at 210,-280
  slot tips 2x2 "" #00000000 at 440,-270
  play start 0.5
)";

constexpr const char* kIslandArt = R"(
font HDXB_jd_num.fnt 26 0123456789x/
font HDXB_xd_num.fnt 38x36 0123456789.KMBXz #1b2440
font DJ_sz_num.fnt 40 0123456789.KMx
picture HDXB_zy_bj.png 1280x470 "" #2c6f9e
sheet VK_lobby_hdxb_ui.plist
  HDXB_zy_bt.png 360x50 "Treasure islands" #1b2440
  HDXB_jd_wy.png 130x32 "" #1b2440
  HDXB_zy_btn.png 196x52 "" #3c9a4e
  HDXB_zy_icon.png 36x36 "" #f0e8f5 ring
  HDXB_zy_icon_d.png 140x50 "" #1b2440
  HDXB_zy_hx.png 90x8 "" #cfe6f5
  HDXB_zy_djs.png 220x46 "" #1b2440
  HDXB_zy_djs_1.png 26x26 "" #ffffff ring
  HDXB_zy_btn_gz.png 44x44 "?" #3c5a94
  HDXB_zy_btn_gb.png 50x50 "X" #3c5a94
  HDXB_zy_ywc.png 160x50 "Done" #3c9a4e
  HDXB_tc_d.png 520x280 "" #25314d
  HDXB_tc_wz.png 400x60 "Play to find more pearls." #25314d
  HDXB_tc_wz_1.png 400x60 "This island is still locked." #25314d
  HDXB_rule_bt.png 400x60 "Rules" #25314d
  HDXB_rule_gz_y.png 400x300 "Games drop pearls" #25314d
  HDXB_rule_gz_z.png 400x300 "Pearls open islands" #25314d
  DJk_bq_bb.png 170x190 "" #4a3a86
  DJk_bq_bet_d.png 90x30 "" #1b2440
sheet VK_package.plist
  VK_bag_bg_prop_tag_time.png 30x30 "" #c9452e
skeleton vorn_zjm_EFF_HDXB
  slot grand_jl 2x2 "" #00000000 at 0,20
  slot done 2x2 "" #00000000
  slot island 220x90 "" #d9c27a at 0,-30
  slot boat 80x36 "Boat" #7a4a22
  slot flag 90x36 "Done" #3c9a4e at 0,-20
  slot lock 24x30 "" #1b2440
  slot pearl 30x30 "" #f0e8f5 ring
  play xd_idle 1, shows island
  play dd_idle 1, shows island
  play chuan_idle 1, shows boat
  play chuan 1, shows boat
  play flag_idle 1, shows flag
  play lock_cl 1, shows lock
  play icon_idle 1, shows pearl
  play lock_op 1
  play btn_sg 1
  play xd_js 1
  play dd_js 1
  play xd_idle_u 1
  play dd_idle_u 1
  play grand_idle 1
  play grand_idle_u 1
  play complete_idle_d 1
  play complete_idle_u 1
skeleton vorn_rule_EFF_HDXB
  slot title 2x2 "" #00000000 at 0,220
  slot gz1 2x2 "" #00000000 at -210,0
  slot gz2 2x2 "" #00000000 at 210,0
  slot close 2x2 "" #00000000 at 400,220
  play cx 0.3
)";

// The chat has the same caption for another button.
void NameDrawButton(const TempFolder& shipped) {
    for (const char* table : {"base_btn_text_1.conf", "base_btn_text_2.conf"}) {
        std::string captions = engine::FileUtils::getInstance()->getStringFromFile(shipped.Path() + table);
        ReplaceStr(captions, "Add friend", "Draw");
        shipped.Write(table, captions);
    }
}

}  // namespace

void WriteGiftArt(const TempFolder& shipped) {
    NameDrawButton(shipped);
    for (const char* outline : {kIconArt, kCardArt, kTurntableArt, kTalismanArt, kLuckyGiftArt, kIslandArt})
        WriteArt(shipped, outline);
}
