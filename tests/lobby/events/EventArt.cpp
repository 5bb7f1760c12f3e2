#include "tests/lobby/events/EventArt.h"

#include "framework/FormatText.h"
#include "tests/kit/Art.h"

namespace {

constexpr const char* kBagArt = R"(
sheet slot_jbdj_ui.plist
  Slot_bag_bg.png 960x620 "" #4d1a3a
  Slot_bag_bg_s.png 640x920 "" #4d1a3a
  Slot_bag_bg2.png 40x40 "" #36132b
  Slot_bag_title.png 260x50 "My bag" #7c2450
  Slot_bag_btn_close.png 50x50 "X" #3c5a94
  Slot_bag_btn_choose.png 44x44 "" #24101f
  Slot_bag_btn_choose2.png 34x34 "on" #3c9a4e
  Slot_bag_btn_rule.png 30x30 "?" #3c5a94
  Slot_bag_line1.png 2x440 "" #a05a80
  Slot_bag_line2.png 320x2 "" #a05a80
  Slot_bag_btn_use.png 110x40 "Use" #00000000
)";

constexpr const char* kColumnArt = R"(
skeleton slot_jbccicon_Eff_activity
  slot up 30x30 "^" #3c9a4e at 35,35
  play icon 1, shows up
picture VK_ad_testspin.png 700x400 "Do tasks in the lobby, and spin the wheel" #4a3a86
picture vorn_jqyd_%d.png 1..2 700x400 "Tickets become prizes" #4a3a86
)";

constexpr const char* kReliefArt = R"(
sheet VK_kefu_res.plist
  VK_jjj_btn_ad.png 44x36 ">" #c9452e
  VK_jjj_title_ewjjj.png 420x60 "Relief" #b8862b
sheet VK_loading_ui.plist
  VK_jjj_share_fb.png 260x80 "Share" #3c5a94
)";

constexpr const char* kTaskWheelArt = R"(
font VK_testspin_wheel_icon_num.fnt 24 0123456789.KM
font VK_testspin_wheel_btn_spin_num.fnt 30 0123456789
sheet VK_lobby_rwzp_ui.plist
  rwzp_bg.png 1140x640 "" #2a1f4d
  rwzp_disc.png 470x470 "" #b8862b ring
  rwzp_page.png 700x420 "" #4a3a86
  rwzp_box.png 560x70 "" #2a1f4d
  VK_testspin_wheel_icon_bg.png 64x64 "" #4a3a86
  VK_testspin_wheel_icon_spin.png 52x30 "Spin" #4a3a86
  VK_testspin_wheel_jdt_bg.png 250x22 "" #140e28
  VK_testspin_wheel_jdt.png 246x18 "" #3c9a4e
  VK_testspin_wheel_mask.png 100x205 "" #000000b0
  VK_testspin_wheel_choose.png 100x208 "" #ffe03390
  VK_testspin_wheel_btn_spin.png 110x110 ""
sheet VK_lobby_award.plist
  VK_icon_money_coins.png 90x56 "Coins" #b8862b
  VK_icon_money_rss.png 90x56 "Tickets" #2a8ca0
  VK_icon_money_hfcard_RS100.png 90x56 "Credit" #c9452e
  VK_icon_money_ewallet_RS100.png 90x56 "Wallet" #3c9a4e
skeleton vorn_testspin_Eff_lobby
  slot hub 110x110 "|Spin" #c9452e at 0,-15
  slot btn_text 2x2 "" #00000000 at 0,2
  slot done 90x40 "Done" #4a3a86
  play btn_idle 1, shows hub
  play btn_select 1, shows hub
  play btn_spin_d 0.3, shows hub
  play claim 0.5, shows done
  play claim_sg 1
  play award_glow 1
  play btn_spin_u 1
  play wheel_bg_appear 0.3
  play wheel_bg 1
  play win_loop 1
  play win_u_jb 1
  play win_u_jq 1
  play win_u_money 1
  play win_u_money2 1
scene csd/VornHall_TaskWheel_MainNode.csb 0x0
  Image_Bg image picture rwzp_bg.png
  Image_Disc image at 290,-40 picture rwzp_disc.png
  Text_Title text at -300,260 "Do tasks, and spin the wheel until"
  Text_end_time text at -300,215 "?"
  Node_Top_Ani node at 290,235
  Node_WheelNode node at 290,-40
  Button_Close button 50x50 at 535,285 picture VK_jjj_btn_x.png
  Node_LinkBtn node at 60,225
    Image_Tip layout 100x46 at -50,22
      Icon_Coin image 26x26 picture VK_icon_jb.png
      Text_10 text "?"
    Text_Hint text at 0,-35 "Who has invited you?"
scene csd/VornHall_TaskWheel_InviteFriendNode.csb 0x0
  Image_Bg image picture rwzp_page.png
  Button_Close button 50x50 at 315,175 picture VK_jjj_btn_x.png
  Image_InputBg_1 image at 0,60 picture rwzp_box.png
    Text_ID text at 150,35 "?"
    Node_btnPos node at 450,35
  Image_InputBg_2 image at 0,-80 picture rwzp_box.png
    Node_btnPos node at 450,35
scene csd/VornHall_TaskWheel_InputIDNode.csb 0x0
  Image_Bg image picture rwzp_page.png
  Button_Close button 50x50 at 315,175 picture VK_jjj_btn_x.png
  Image_InputBg_1 image at 0,70 picture rwzp_box.png
  Node_BtnPos node at 0,-130
  Node_addMoney node at 0,-30
    Text_d_2 text "?"
)";

constexpr const char* kDigDigArt = R"(
text DigDig.txt
  Text 1
  Text 2
  Text 3
  Ends in
  Text 5
  Text 6
  Text 7
  Text 8
  Text 9
  Dig
  Slot games drop shovels.
  Dig up all treasures.
  Clear six boards for the wheel.
  Each dig costs one shovel.
picture VK_jcwb_bg2.jpg 1280x720 "" #3a2c1a
picture VK_jcwb_bg.jpg 1280x720 "" #2c3a22
picture VK_jcwb_zp_bg.jpg 1280x720 "" #2a1f4d
picture guideMask.png 30x30 ""
font VK_jcwb_zjm_num%d.fnt 1..3 48 0123456789,
font lanterns47_jbp_nf.fnt 30 0123456789,
sheet DigDig_frame_ui.plist
  VK_jcwb_help.png 50x50 "?" #3c5a94
  VK_jcwb_zjm_xbtn.png 50x46 "+" #3c9a4e
  VK_jcwb_icon_s_c%d.png 1..3 30x40 "" #a06a30
  VK_jcwb_icon_m_c%d.png 1..3 90x40 "Shovels" #a06a30
  VK_jcwb_czsl_bj.png 130x40 "" #14200e
  VK_btn_zz.png 218x80 "" #000000a0
  VK_jcwb_icon_ywc_a.png 220x90 "Passed" #c9452e
  VK_jcwb_zjm_bt%d.png 1..3 300x44 "Treasure hunt" #a06a30
  VK_jcwb_wb_grand%d_bgy.png 1..3 520x50 "" #14200e
  VK_jcwb_wb_grand%d_wz.png 1..3 110x36 "Grand" #a06a30
  VK_jcwb_wb_grand%d_bt.png 1..3 90x36 "coins" #a06a30
  VK_jcwb_zjm_jd_t.png 452x14 "" #14200e
  VK_jcwb_zjm_jd_t2.png 8x8 "" #e0b23c
  VK_jcwb_zjm_jd_jbd.png 56x44 "" #14200e
  VK_jcwb_zjm_jd_szd.png 76x30 "" #14200e
  VK_jcwb_right_bj%d.png 1..3 90x90 "" #4a3418
  VK_jcwb_left_box%d.png 1..3 400x370 "" #4a3418
  VK_jcwb_gz_bg.png 551x580 "" #f0e0c0
  VK_jcwb_gz_bt_.png 300x50 "How to dig" #a06a30
  VK_jcwb_zp_1.png 540x540 "" #4a3a86 ring
  VK_jcwb_zp_2.png 410x410 "" #7a4fa3 ring
  VK_jcwb_zp_3.png 250x250 "" #a0622d ring
  VK_jcwb_zp_select_%d.png 1..3 110x56 "" #ffe03350
  VK_jcwb_zp_icon_jt.png 40x40 "v" #3c9a4e
  VK_jcwb_zp_icon_jb.png 22x22 "" #e0b23c
  VK_jcwb_zp_grand.png 90x40 "Grand" #c9452e
sheet slot_top_u_new.plist
  Slot_v_RD_top_bg.png 40x40 "" #25314d
skeleton vorn_jcwb_grand_EFF_activity
  slot wheel 50x50 "" #e0b23c ring
  slot tick 56x44 "ok" #3c9a4e
  play zp_idle 1, shows wheel
  play lq 0.3, shows tick
  play ylq_idle 1, shows tick
  play grand_idle 1
  play cx 0.5
skeleton vorn_jcwb_chan_EFF_activity
  slot shovel 24x60 "" #c8c8c8
  skins tc yc jc
  play chan_1 0.5
  play chan_2 1
skeleton vorn_jcwb_zp_EFF_activity
  slot hub 110x110 "Spin" #c9452e
  play btn_cx 0.3, shows hub
  play btn_idle 1, shows hub
  play btn_zd 1, shows hub
  play zp_bg 1
  play deng_cx 0.3
  play cx 0.3
  play btn_spin_u 1
  play 1to2 0.5
  play 2to3 0.5
skeleton eff_spine_XK_xsyd
  slot hand 50x50 "Tap" #e0b23c at 50,-50
  play xsyd 1
skeleton vorn_collectcoins_EFF_universal
  slot coins 40x40 "" #e0b23c
  play animation 1.5, event weiyi at 0.3
)";

// As large as their cells on the first level, the big ones half of that.
std::string TreasureArt() {
    constexpr struct {
        int shape;
        const char *size, *name;
    } kTreasures[] = {{2, "125x260", "Vase"},  {3, "125x395", "Sword"}, {4, "125x530", "Staff"},
                      {6, "260x395", "Chest"}, {7, "198x198", "Crown"}, {8, "265x265", "Mask"}};
    std::string art = "sheet DigDig_symbol_ui.plist\n";
    for (int tier = 1; tier <= 3; ++tier) {
        art += FormatText(
            "  VK_jcwb_gz_%d_1.jpg 136x136 \"\" #a0784a\n  VK_jcwb_gz_%d_2.jpg 136x136 \"\" #8a6438\n", tier,
            tier);
        for (const auto& [shape, upright, name] : kTreasures) {
            const char* size = shape == 6 && tier == 1 ? "395x260" : upright;
            art += FormatText("  VK_jcwb_2p_icon_%d_%d_1.png %s \"%s\" #d8a020\n", tier, shape, size, name);
            art += FormatText("  VK_jcwb_2p_icon_%d_%d_2.png %s \"?\" #2a1c0c\n", tier, shape, size);
        }
    }
    return art;
}

constexpr const char* kBoxArt = R"(
sheet XKVZ_tjlb.plist
  tjbx_close.png 50x50 "X" #3c5a94
  tjbx_help.png 50x50 "?" #3c5a94
  tjbx_bg.png 920x520 "" #1f3a5c
  tjbx_page.png 800x200 "" #142840
  XK_tjbx_icon_box_gold_01.png 260x260 "Box" #b8862b
  XK_tjbx_icon_board.png 180x200 "" #142840
  XK_tjbx_icon_unlock.png 90x90 "Lock" #4a5a80
  XK_tjbx_icon_random.png 90x90 "?" #4a5a80
  XK_tjbx_state_bg.png 40x40 "" #142840
  XK_tjbx_btn_receive.png 120x40 "Claim" #00000000
sheet VK_lobby_award.plist
  XK_jjj_bg.png 40x40 "" #142840
skeleton eff_spine_XK_tjbx
  slot box 150x130 "Box" #b8862b
  play tong_luo 0.5
  play tong_idle 1
  play tong_kai 1, event baojiang at 0.4
  play jin_luo 0.5
  play jin_idle 1
  play jin_kai 1, event baojiang at 0.4
skeleton vorn_award_EFF_universal
  slot daoju 20x20 "" #00000000
  slot shuzi 20x20 "" #00000000 at 0,-95
  play ani_cx_down 0.5
  play ani_loop_down 1
scene csd/GameSkyFallGiftUINode.csb 0x0
  Image_Bg image picture tjbx_bg.png
  Button_rule button 50x50 at -420,225 picture tjbx_help.png
  Button_close button 50x50 at 420,225 picture tjbx_close.png
  Icon_Di_1 node at -289,-60
  Icon_Di_2 node at 0,-60
  Icon_Di_3 node at 289,-60
scene csd/GameSkyFallGiftRuleNode.csb 0x0
  BG image picture tjbx_page.png
scene csd/GameSkyFallGiftRewardNode.csb 0x0
  BG image at 0,200 picture tjbx_page.png
  Text_1 text at 0,270 "?"
  arrow node at 0,95
)";

constexpr const char* kCardGameArt = R"(
font dummy_szp_jp_num_02.fnt 30 0123456789,
sheet XKVZ_szp.plist
  szp_bg.png 310x330 "" #25314d
  szp_card_tap.png 8x8 "" #00000000
  szp_close.png 36x36 "X" #3c5a94
  szp_help.png 36x36 "?" #3c5a94
  szp_button.png 40x40 "" #3c5a94
  handcard_bg_1.png 112x150 "" #f0f0f0
  handcard_num_bk_%d.png 0..12 30x30 #202020
  handcard_num_red_%d.png 0..12 30x30 #c02020
  dummy_szp_keep.png 70x24 "Keep" #3c9a4e
  dummy_szp_mask.png 270x120 "" #000000a0
  dummy_szp_again.png 160x40 "Try again" #3c5a94
skeleton eff_spine_Dummy_baojiang
  slot shuzi 2x2 "" #00000000
  play pt_xk 0.5
  play pt_xk_idle 1
scene csd/szp_ui1.csb 0x0
  Button_Open button 140x50 picture szp_button.png
  Icon_JP text "Jackpot"
  Fnt_JP text "0"
scene csd/szp_ui2.csb 0x0
  Image_Bg image picture szp_bg.png
  JPFnt text at 0,100 "0"
  Button_Close button 36x36 at 130,140 picture szp_close.png
  Button_Rule button 36x36 at -130,140 picture szp_help.png
  Button_Mini button 36x36 at 85,140 picture szp_button.png
  LayoutCards layout 262x118 at -131,-50
  Button_Card_0 button 80x108 at -87,9 picture szp_card_tap.png
  Button_Card_1 button 80x108 at 1,9 picture szp_card_tap.png
  Button_Card_2 button 80x108 at 87,9 picture szp_card_tap.png
  Button_Left button 36x36 at -110,-80 picture szp_button.png
  Text_CurMoney text at 0,-80 "0"
  Button_Right button 36x36 at 110,-80 picture szp_button.png
  Btn_Bet button 160x46 at 0,-132 picture szp_button.png
    Icon_start text at 80,23 "Bet"
    Icon_give text at 80,23 "Change"
    Icon_stop text at 80,23 "Stop"
    Icon_mask node
scene csd/szp_ui3.csb 0x0
  JPFnt text at 0,50 "0"
  Button_Close button 24x24 at 80,50 picture szp_close.png
  Button_Max button 24x24 at -80,50 picture szp_button.png
  LayoutCards layout 116x52 at -58,-26
  Btn_Bet button 100x30 at 0,-50 picture szp_button.png
scene csd/szp_rule.csb 0x0
  Image_Bg image picture szp_bg.png
  Button_Close button 36x36 at 130,140 picture szp_close.png
  ListView list 260x240 at -130,-140
    Panel layout 260x240
      Text_1 text at 130,200 "?"
      Text_2 text at 130,160 "?"
)";

constexpr const char* kTableIconArt = R"(
font XK_lb_icon_num.fnt 18 0123456789:
sheet com_game_xsrw.plist
  XK_xsrw_icon.png 70x70 "Task" #c0502a
  XK_xsrw_icon_pmgressbar.png 84x84 "" #ffe033 ring
  XK_btn_lv_playnow.png 120x40 "Play" #00000000
  XK_hy_gdts_tiao.png 600x90 "" #7a4fa3
  XK_hy_gdts_tiao_timelimit.png 300x50 "In time" #b8862b
scene csd/GameTimeLimitTaskUINode.csb 0x0
  Image_Bg image picture tjbx_page.png
  Node_Pos_Text node at 0,40
  Node_Pos_Button node at 0,-50
  Button_Close button 40x40 at 370,70 picture tjbx_close.png
skeleton eff_spine_XK_xzrk
  slot pig 80x70 "Bank" #d87aa0
  play man 1
  play weiman 1
  play shou 0.5
)";

}  // namespace

void WriteEventArt(const TempFolder& shipped) {
    for (const char* outline :
         {kBagArt, kColumnArt, kReliefArt, kTaskWheelArt, kDigDigArt, kBoxArt, kCardGameArt, kTableIconArt})
        WriteArt(shipped, outline);
    WriteArt(shipped, TreasureArt());
}
