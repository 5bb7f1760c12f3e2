#include "tests/lobby/rankings/RankingArt.h"

#include <string>

#include "framework/FormatText.h"
#include "tests/kit/Art.h"
#include "tests/lobby/rankings/card/CardArt.h"

namespace {

constexpr char kLists[] = R"(
picture vorn_headProp_102.png 120x120 "" #e0b23c ring
sheet VK_game_icon_ui.plist
  VK_game_icon_44.png 220x200 "Plinko" #a0622d
  VK_game_icon_46.png 220x200 "Dice" #a0622d
  VK_game_icon_49.png 220x200 "Cases" #a0622d
sheet VK_prop_img_ui.plist
  VK_prop_01.png 100x100 "" #c86a28
  VK_icon_hf_bj.png 170x170 "" #2f9d5b
sheet VK_rank_res.plist
  VK_rank_title.png 220x50 "Rankings" #a0284c
  VK_rank_tab_1.png 208x74 "" #ffd9b0
  VK_rank_tab_2.png 208x74 "" #7a2848
  VK_rank_yq_bg.png 200x44 "" #5a1c34
  VK_rank_yq_xz.png 200x44 "" #d8486c
  VK_rank_xx_bg.png 904x88 "" #ffe6d8
  VK_rank_xx_bg3.png 912x86 "" #8c2848
  VK_rank_xx_%d.png 1..4 190x86 "" #ffcfb4
  XK_phb_jp_gold.png 150x200 "1" #d8a020
  XK_phb_jp_silver.png 150x200 "2" #909aa8
  XK_phb_jp_copper.png 150x200 "3" #b0683c
  VK_lb_rank_gh_icon_ghjf.png 44x44 "P" #d8a020
  VK_lb_rank_gh_iconrs.png 40x36 "M" #d8486c
  VK_lb_rank_gh_iconrs2.png 40x36 "M" #d8486c
  VK_rank_bf.png 64x56 "Play" #3c9a4e
  VK_rank_xzyx_bg.png 318x46 "" #5a1c34
  VK_rank_xzyx_xl_btn.png 44x40 "v" #d8486c
  VK_rank_xzyx_xl_bg.png 40x40 "" #40122a
  VK_rank_xzyx_xl_xz.png 310x54 "" #a0284c
sheet VK_lobby_union.plist
  VK_gh_L_bg.png 250x540 "" #3a0e20
skeleton vorn_guide_EFF_universal
  slot hand 70x70 "^" #3c78c8 at 30,-60
  play xsyd 1
)";

constexpr char kReplays[] = R"(
sheet vk_CGame_Rank_Ui.plist
  VK_rank_hf_bg.png 40x40 "" #ffe6d8
  VK_rank_hf_line.png 2x80 "" #d8a090
  VK_rank_hf_plinko_bet.png 40x40 "" #ffffff
sheet vk_dice_ui.plist
  VK_dice_jn_d.png 780x60 "" #40122a
  VK_dice_jnt_1.png 740x20 "" #d83a3a
  VK_dice_jnt_2.png 740x20 "" #3c9a4e
  VK_dice_btn_hd.png 36x44 "" #3c78c8
skeleton vorn_main_EFF_dice
  slot dice_num 110x70 "" #f0f0f0
  play dice_green 0.5
sheet VK_cases_UI.plist
  VK_cases_gem_lv.png 30x11 "" #ffffff
sheet gamebase_replay_u.plist
  VK_rank_grxx_bg.png 260x66 " " #000000b0
skeleton eff_spine_XK_cases_box
  slot box 150x130 "" #6a4424
  slot bet 2x2 "" #6a4424 at 0,15
  slot gem_lv 2x2 "" #6a4424 at 0,-25
)";

constexpr char kRacePictures[] = R"(
picture JBCCS_bg.png 1560x720 "" #2a1850
font JBCCS_rank_num.fnt 30 0123456789-
font JBCCS_reward_num.fnt 18 0123456789.,KMB
font JBCCS_js_reward_num.fnt 28 0123456789.,KMB
font JBCCS_js_rank_num.fnt 40 0123456789+
font JBCCS_jp_num.fnt 60 0123456789,
font JBCCS_jp_reward_num.fnt 32 0123456789+
sheet VK_prop_img_ui.plist
  prop_race_frame.png 160x160 "" #e0b23c ring
sheet VK_kefu_res.plist
  VK_fx_btn_fb.png 130x110 "Facebook" #3c5a94
sheet VK_lobby_coin_rank.plist
  JBCCS_icon_level_%d.png 1..5 90x90 "L%d" #3c78c8
  JBCCS_icon_up.png 18x18 "^" #3c9a4e
  JBCCS_icon_down.png 18x18 "v" #d83a3a
  JBCCS_icon_rank%d.png 1..3 48x48 "%d" #b8862b
  JBCCS_rank_noone_%d.png 1..3 90x90 "Free" #44306c
  JBCCS_rank_1.png 798x66 "" #e8d8ff
  JBCCS_point_bg_pu.png 220x38 "" #7a4fa3
  JBCCS_point_bg_y.png 220x38 "" #b8862b
  JBCCS_rank_vip_bg.png 70x24 "" #ffe680
  JBCCS_rank_icon_bg%d.png 1..4 56x56 "" #5a3c94
  JBCCS_frame_line.png 6x6 "" #8a6cc0
  JBCCS_jp_head.png 104x104 "" #e0b23c ring
  JBCCS_jp_champion1.png 620x110 "" #44306c
sheet VK_lobby_coin_rank_word.plist
  JBCCS_title.png 300x44 "Race for coins" #7a4fa3
  JBCCS_mylevel_text%d.png 1..5 150x30 "Your level: %d" #44306c
  JBCCS_ranktag_2_text%d.png 1..5 130x44 "Level %d" #44306c
  JBCCS_ranktag_choose_2_text%d.png 1..5 130x44 "Level %d" #b8862b
  JBCCS_ranktag_choose_1_text1.png 160x50 "My group" #44306c
  JBCCS_ranktag_choose_1_text2.png 160x50 "My group" #b8862b
  JBCCS_levelup_title_1.png 360x56 "Well done" #b8862b
  JBCCS_levelup_title_2.png 360x56 "A level down" #606060
  JBCCS_js_title.png 360x56 "Your result" #7a4fa3
  JBCCS_jp_word2.png 260x40 "Prize pool" #7a4fa3
picture race/dark.png 20x20 "" #000000c0
picture race/panel.png 20x20 "" #3a2468
picture race/own.png 20x20 "" #c8843c
picture race/button.png 20x20 "" #7a4fa3
picture race/mark.png 150x52 "" #e0b23c
picture race/title.png 160x50 "" #44306c
skeleton eff_spine_VK_jbcc_phb
  slot title 2x2 "" #00000000 at 0,330
  slot jqjs_di 2x2 "" #00000000 at 0,110
  slot text 2x2 "" #00000000 at 0,210
  slot jqjs_num 2x2 "" #00000000 at 0,110
  slot jqjs_jiangli 2x2 "" #00000000
  play appear_d 0.5
  play loop_d 2
  play appear_u 0.5
  play loop_u 2
  play jqjs_appear_d 0.5
  play jqjs_loop 2
  play jqjs_appear_u 0.5
  play jqjs_jiangli 1
skeleton slot_jbccyxn_Eff_activity
  slot xinxi 114x70 "" #e0b23c60
  play cx_d 0.2
  play loop_d 1
  play xs_d 0.5
  play cx_u 0.2
  play loop_u 1
  play xs_u 1.4
skeleton eff_spine_VK_jbcc_js
  slot title 2x2 "" #00000000 at 0,270
  slot js_level 2x2 "" #00000000 at 0,180
  slot btn_z 2x2 "" #00000000 at -150,-270
  slot btn_y 2x2 "" #00000000 at 150,-270
  play js_up_d 2, event title_change at 1.5
  play js_down_d 2, event title_change at 1.5
  play js_keep_d 2, event title_change at 1.5
  play js_level_loop 2
)";

constexpr char kRaceWindow[] = R"(
scene csd/Lobby_CoinRank_RootNode.csb 0x0
  Button_Rule button 64x50 at -590,320 picture race/button.png "Rules"
  Button_Close button 50x50 at 590,320 picture race/button.png "X"
  BG_L node at -530,0
    Image_Text_Self image 160x50 at 0,200
    Sprite_tittleShow sprite at 0,200 picture race/title.png
    Sprite_Select sprite picture race/mark.png
    Image_Level_5 image 130x44 at 0,120
    Image_Level_4 image 130x44 at 0,60
    Image_Level_3 image 130x44 at 0,0
    Image_Level_2 image 130x44 at 0,-60
    Image_Level_1 image 130x44 at 0,-120
  BG_R node at 530,0
    Node_Self_Icon node at 0,170
    Node_Self_Text node at 0,100
    Button_Reward button 150x50 at 0,20 picture race/button.png "Rewards"
    Node_Time node at 0,-70
      Text_Time_bre text at 0,15
      Text_Time text at 0,-15
      Text_Time_Over text
  Text_1 text at -357,8
  Text_2 text at -200,8
  Text_3 text at 33,8
  Text_4 text at 213,8
  Text_5 text at 324,8
  ListView_1 list 798x270 at -399,-280
  Text_NoRank text at 0,-130
  Image_Own image 798x70 at 0,-320 picture race/own.png
  Node_SelfInfo node at -399,-356
)";

constexpr char kPodiumPlace[] = R"(  Node_head_%d node at %d,%d
    Text_Name text at 0,-70
    Text_Reward text at 0,-98
    Node_vipAdd node at 95,30
    Node_State node at -85,0
    Node_RewardList node at 0,-142
)";

constexpr char kRaceScenes[] = R"(
scene csd/Lobby_CoinRank_RewardNode.csb 0x0
  Image_Dark image 1920x1080 picture race/dark.png
  Image_1 image 900x520 picture race/panel.png
    Text_1_0 text at 75,470
    Text_Level5 text at 198,470 "Level 5"
    Text_Level4 text at 346,470 "Level 4"
    Text_Level3 text at 494,470 "Level 3"
    Text_Level2 text at 642,470 "Level 2"
    Text_Level1 text at 790,470 "Level 1"
  Button_Close button 50x50 at 450,260 picture race/button.png "X"
  ListView_1 list 840x420 at -420,-240
    Panel_Item layout 840x70
      Text_RankNum text at 45,35
scene csd/Lobby_CoinRank_JieSuanNode.csb 0x0
  Node_BaseInfo node
    Image_Panel image 560x340 at 0,-40 picture race/panel.png
    Caption_1 text at -120,90 "Coins won"
    Text_1 text at 120,90
    Caption_2 text at -120,50 "Games"
    Text_2 text at 120,50
    Caption_3 text at -120,10 "Best win"
    Text_3 text at 120,10
  Node_Reward node
    Caption text at 0,-60 "Your reward"
    Node_Pos node at 0,-140
scene csd/Lobby_CoinRank_HeadFrame.csb 0x0
  Image_Dark image 1920x1080 picture race/dark.png
  Image_Panel image 640x400 picture race/panel.png
  Text_1 text at 0,140
  Text_2 text hidden at 0,150
  Text_3 text hidden at 0,115
  Node_L node at -120,10
  Node_M node at 0,10
  Node_R node at 120,10
  Node_Btn_L node at -120,-130
  Node_Btn_M node at 0,-130
  Node_Btn_R node at 120,-130
scene csd/Lobby_CoinRank_ResultNode.csb 0x0
  Button_Close button 50x50 at 590,320 picture race/button.png "X"
  Panel_List layout 1040x140 at -520,-230
  Node_jp_reward node at 440,-60
scene csd/Lobby_CoinRank_GamePanelNode.csb 0x0
  Panel_1 layout 158x310 at -79,-155
    Image_RightBtn image 24x122 at 129,155 picture race/button.png
      Image_Back image 116x304 at -59,56 picture race/panel.png
      Image_LeftBtn image 24x122 at -129,61 picture race/button.png
      Text_Discribe text at -59,56
      Node_Ani node at -59,53
      Image_vip image 116x90 at -59,255 picture race/button.png
        Image_vip_Icon image 52x36 at 58,69
        Text_Zi text at 58,38
        Text_Add text at 58,14
      Image_Cell image 110x68 picture race/panel.png
        Image_BG image 110x66 at 55,34 picture race/own.png
        Image_Level_iCon image 30x30 at 24,48
        Image_icon_up image 18x18 at 40,40
        Fnt_Number text at 78,48
        Text_Score text at 55,16
scene csd/Lobby_CoinRank_RuleNode.csb 0x0
  Image_Dark image 1920x1080 picture race/dark.png
  Image_Panel image 900x520 picture race/panel.png
  Button_Close button 50x50 at 450,260 picture race/button.png "X"
  Button_L button 44x70 at -450,0 picture race/button.png "<"
  Button_R button 44x70 at 450,0 picture race/button.png ">"
  PageView_1 pages 800x480 at -400,-240 horizontal
    Panel_1 layout 800x480
      Text_Rules text at 400,240 "Win coins in any game. The best of each group rise a level."
    Panel_1_0 layout 800x480
      Text_1 text at 400,440
      Text_Lv text at 280,380
      Text_extra text at 520,380
)";

constexpr char kChallenge[] = R"(
font VK_challenge_home_jp_num.fnt 64 0123456789,x
sheet VK_challenge_ui.plist
  VK_challenge_bg.png 475x660 "" #3a1650
  VK_challenge_home_bg.png 900x540 "" #2a0e3c
  VK_challenge_home_bg_info.png 40x40 "" #46205e
  VK_challenge_end_bg_rank.png 40x40 "" #46205e
  VK_challenge_bg_pic_%d.png 1..2 50x70 "" #b8862b
  VK_challenge_tag_bg.png 120x260 "" #3a1650
  VK_challenge_tag_btn_bg.png 112x112 "" #b8862b
  VK_challenge_tag_btn_home.png 90x90 "" #7a4fa3
  VK_challenge_tag_btn_rank.png 90x90 "" #7a4fa3
  VK_challenge_btn_rule.png 50x50 "?" #7a4fa3
  VK_challenge_btn_close.png 50x50 "X" #7a4fa3
  VK_challenge_btn_join_bg.png 280x90 "" #3c9a4e
  VK_challenge_rank_bg_%d.png 1..4 845x84 "" #ffe6d8
  VK_challenge_rank_bg_5.png 845x84 "" #ffd98c
  VK_challenge_rank_icon_1.5.png 56x56 "1" #d8a020
  VK_challenge_rank_icon_1.g.png 56x56 "2" #909aa8
  VK_challenge_rank_icon_1.png 56x56 "3" #b0683c
  VK_challenge_rank_coin_bg.png 160x40 "" #7a4fa3
  VK_challenge_rule_pic_%d.png 1..3 320x280 "Step %d" #7a4fa3
sheet VK_challenge_word.plist
  VK_challenge_title.png 360x50 "Slot challenge" #7a4fa3
  VK_challenge_rule_title.png 300x50 "How it works" #7a4fa3
  VK_challenge_tag_home.png 84x24 "Home" #2a0e3c
  VK_challenge_tag_rank.png 84x24 "Ranks" #2a0e3c
  VK_challenge_btn_join_text.png 160x34 "Sign up" #3c9a4e
  VK_challenge_btn_join_text2.png 200x44 "Play now" #3c9a4e
  VK_challenge_home_pic_jackpot.png 260x56 "JACKPOT" #b8862b
  VK_challenge_end_pic_bastbet.png 260x44 "Your best" #b8862b
skeleton vorn_challenge_EFF_activity
  slot text 2x2 "" #00000000 at 0,190
  play rank_idle 2
  play home_cx 0.5
  play home_idle 2
  play home_cx_u 0.5
  play home_idle_u 2
  play end_cx 0.5
  play end_idle 2
  play end_cx_u 0.5
  play end_idle_u 2
)";

}  // namespace

void WriteRankingArt(const TempFolder& shipped) {
    std::string replays = kReplays, window = kRaceWindow, scenes = kRaceScenes;
    for (int kind = 1; kind <= 7; ++kind) replays += FormatText("  play open_%d 0.5\n", kind);
    window += FormatText(kPodiumPlace, 1, 0, 235) + FormatText(kPodiumPlace, 2, -270, 205) +
              FormatText(kPodiumPlace, 3, 270, 205);
    for (int vip = 0; vip <= 5; ++vip) {
        const int y = 330 - 50 * vip;
        scenes += FormatText("      Text_Level_%d text at 280,%d \"%d\"\n      Text_vip_%d text at 520,%d\n",
                             vip, y, vip, vip, y);
    }
    WriteCardArt(shipped);
    WriteArt(shipped, kLists + replays + kRacePictures + window + scenes + kChallenge);
}
