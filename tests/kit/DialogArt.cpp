#include "tests/kit/DialogArt.h"

#include "common/LobbyTexts.h"
#include "tests/kit/Art.h"

void WriteDialogArt(const TempFolder& shipped) {
    WriteArt(shipped, R"(
sheet comm_msg_box_res.plist
  VK_jjj_btn_x.png 50x50 "X" #3c5a94
  XK_btn_lv.png 218x72 "" #3c9a4e
  comm_msg_btn_lv.png 218x80 "" #3c9a4e
  VK_tc_3.png 540x340 "" #25314d
  VK_ts_bg.png 70x70 ""
  VK_btn_y.png 218x80 "" #e0b23c
  VK_btn_g.png 218x80 "" #7ad06a
  comm_msg_close.png 46x46 "X"
  XK_tc_djs.png 50x50
sheet VK_lobby_award.plist
  VK_qd_prop_diamond.png 90x70 "Gems" #4aa3c9
  VK_spin_icon_roulette_01.png 64x50 "Coins" #b8862b
  VK_spin_icon_roulette_%d.png 5..7 120x100 "Prop" #2f7d5b
  VK_tybj_bg.png 700x160 "" #7a4fa3
  VK_tybj_bt.png 420x60 "Your reward" #b8862b
  VK_tybj_bt_jjj.png 420x60
  VK_tybj_tips.png 134x32 "" #25314d
  VK_tybj_days.png 60x40 "days"
  VK_tybj_jt.png 80x50
  XK_hy_gdts_jb.png 130x130 "Coins" #b8862b
  XK_hy_gdts_jq.png 130x130 "Tickets" #2a8ca0
  VK_lc_shop_icon_star_big.png 110x110
  XK_icon_unknown.png 110x110 "?"
sheet VK_lobby_ui.plist
  VK_ty_bubble.png 46x46 "" #1b2440
  VK_ty_bubble_jt.png 20x12 "" #1b2440
  JVVZ_lb_tips_bg.png 30x30
  VZ_lb_shou.png 60x60
  VK_icon_jb_s.png 40x40 "" #e0b23c ring
  VK_icon_jq_s.png 40x40 "" #4aa3c9 ring
sheet vornPlayerFlyCoin.plist
  aniFlyCoin0%d.png 1..6 100x100 "" #e8b830 ring
picture vorn_headProp_mask.png 96x96 "" #000000a0
picture vorn_lb_shou.png 36x36 "^" #00000000
font WY_tybj_font.fnt 44 0123456789.,KMB
skeleton eff_spine_VK_baojiang
  slot daoju 20x20 "" #00000000
  slot shuzi 20x20 "" #00000000 at 0,-95
  play cx_down 0.5
  play loop_down 2
  play cx_up 0.5
  play loop_up 2
skeleton vorn_levelup_EFF_universal
  slot dengji 20x20 at 0,60
  slot jinbishu 20x20 at 0,-60
  play down_cx 0.5
  play down_loop 2
  play up_cx 0.5
)");
    std::string captions;
    for (int i = 1; i < 60; ++i) captions += "Button " + std::to_string(i) + "\n";
    VK_QvGameBtnText::g_szGameBtnText.Load(shipped.Write("captions.conf", captions));
}
