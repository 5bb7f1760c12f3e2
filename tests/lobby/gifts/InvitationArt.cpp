#include "tests/kit/Art.h"
#include "tests/lobby/gifts/GiftArt.h"

namespace {

constexpr const char* kShareArt = R"(
picture share/panel.png 20x20 "" #25314d
picture share/box.png 20x20 "" #1b2440
picture share/light.png 20x20 "" #b8862b
picture share/button.png 20x20 "" #3c9a4e
picture share/close.png 46x46 "X" #3c5a94
picture VZ_djfx_bg.jpg 900x500 "" #25314d
font VK_reward_font.fnt 30 0123456789.KM
font JVVZ_zjfx_num.fnt 40 0123456789
font VZ_dj_czk_num.fnt 30 0123456789,
sheet VK_lobby_kuang_commmon.plist
  VK_fx_title.png 200x40 "Share and win" #25314d
  VK_fx_2_title.png 200x40 "Share" #25314d
  VK_fx_btn_w.png 130x110 "WhatsApp" #2f7d5b
  VK_fx_btn_fx.png 130x110 "Other" #a0622d
  JVVZ_zjfx_bg2.png 560x460 "" #25314d
  JVVZ_zjfx_numbg.png 400x60 "" #1b2440
  JVVZ_lb_btn_big_YL.png 218x70 "Share" #b8862b
  JVVZ_zjfx_btn_close.png 46x46 "X" #3c5a94
sheet VZ_djfx_res.plist
  VZ_lb_btn_lv_big.png 218x70 "Share" #3c9a4e
  VZ_zjfx_btn_close.png 46x46 "X" #3c5a94
  VZ_zjfx_wordbg.png 210x20 "" #1b2440
  VZ_zjfx_jb.png 200x140 "Coins" #e0b23c
  VZ_dj_czk.png 240x140 "" #7a4fa3
sheet VK_kefu_res.plist
  VK_fx_btn_fb.png 130x110 "Facebook" #3c5a94
scene csd/Lobby_Share_Smal.csb 0x0
  Image_bg image 640x360 at 0,0 picture share/panel.png
  Node_Tittle node at 0,145
  Button_Close button 46x46 at 295,155 picture share/close.png
  Text_1 text at 0,70 ""
  Btn_share_1 button 120x110 at -180,-60 picture share/box.png
  Btn_share_2 button 120x110 at 0,-60 picture share/box.png
  Btn_share_3 button 120x110 at 180,-60 picture share/box.png
scene csd/Lobby_Share_Mid.csb 0x0
  Image_bg image 640x520 at 0,0 picture share/panel.png
  Node_Tittle node at 0,225
  Button_Close button 46x46 at 295,235 picture share/close.png
  Text_1 text at 0,165 ""
  Node_Reward node at 0,90
  Text_2 text at 0,-50 ""
  Btn_share_1 button 120x110 at -180,-160 picture share/box.png
  Btn_share_2 button 120x110 at 0,-160 picture share/box.png
  Btn_share_3 button 120x110 at 180,-160 picture share/box.png
)";

constexpr const char* kInviteArt = R"(
scene csd/LobbyInviteActNode.csb 0x0
  XK_invite2_common_bg_1 image 1100x600 at 0,0 picture share/panel.png
    Button_close button 46x46 at 1070,570 picture share/close.png
    Image_1 image 220x80 at 130,500 picture share/light.png
    Image_2 image 220x80 at 130,400 picture share/light.png
    Image_3 image 220x80 at 130,300 picture share/light.png
    Image_4 image 220x80 at 130,200 picture share/light.png
    Text_tap1 text at 130,500 "Invite"
    Text_tap2 text at 130,400 "History"
    Text_tap3 text at 130,300 "Rules"
    Text_tap4 text at 130,200 "Invited by"
    Panel_1 layout 800x560 at 260,20
      Image_13_0 image 700x200 at 400,380 picture share/box.png
        Text_9 text at 350,100 ""
      Image_36 image 220x60 at 140,50 picture share/box.png
      Text_id_2 text at 140,50 ""
      Button_copy button 200x60 at 400,50 picture share/button.png "Facebook"
      Button_line button 200x60 at 640,50 picture share/button.png "LINE"
    Panel_2 layout 800x560 at 260,20
      Text_money_2 text at 400,510 ""
      Text_wait text at 400,300 "Nobody yet"
      Node_13 node at 8,110
    Panel_3 layout 800x560 at 260,20
      Button_rule button 200x60 at 280,500 picture share/button.png "Words"
      Button_video button 200x60 at 520,500 picture share/button.png "Video"
      Node_1 node at 400,300
        Text_rule_1 text at 0,60 ""
        Text_rule_2 text at 0,0 ""
      Node_2 node at 400,250
        Button_video button 200x120 at 0,0 picture share/button.png "Start video"
    Panel_4 layout 800x560 at 260,20
      Node_1 node at 400,300
        Image_47 image 400x70 at 0,60 picture share/box.png
        Button_ok button 200x70 at 0,-140 picture share/button.png "OK"
      Node_2 node at 400,300
        Node_head node at 0,80
        Image_52 image 300x60 at 0,-40 picture share/box.png
          Text_65 text at 150,30 ""
      Node_3 node at 400,300
        Text_info text at 0,0 ""
scene csd/LobbyInviteActCell.csb 0x0
  Text_date text at -310,0 ""
  Text_name text at -150,0 ""
  Text_id text at -20,0 ""
  Text_state_no_ok text at 280,0 "Playing"
  Text_state_ok text at 280,0 "Claimed"
  Image_hf image 40x40 at 120,0 picture share/light.png
  Image_xko image 40x40 at 120,0 picture share/button.png
  Button_LQ button 140x56 at 280,0 picture share/button.png "Claim"
scene csd/LobbyInviteActLqNode.csb 0x0
  XK_tc_00_1 image 600x300 at 0,0 picture share/box.png
    Button_close button 46x46 at 575,275 picture share/close.png
    Button_3 button 200x70 at 160,100 picture share/button.png "First award"
    Button_3_0 button 200x70 at 440,100 picture share/button.png "Second award"
)";

constexpr const char* kReferralArt = R"(
font XK_invite_entrance_num.fnt 40 0123456789.KM
sheet XKVZ_lobby_yqyl.plist
  XK_invite_rule_title_method.png 240x44 "How it works" #25314d
  XK_invite_rule_title_task.png 240x44 "Tasks" #25314d
text spreader_task_1.conf
  [Task_ID_1]
  task_name = Play ten games
  [Task_ID_2]
  task_name = Short
text spreader_task_2.conf
  [Task_ID_1]
  task_name = Play ten games
  [Task_ID_2]
  task_name = Short
scene csd/LobbySpreaderMainNode.csb 0x0
  Image_1 image 1000x560 at 0,0 picture share/panel.png
    Button_1 button 46x46 at 970,530 picture share/close.png
    Text_info_1 text at 500,500 ""
    Text_info_2 text at 500,460 ""
    Text_code text at 250,380 ""
    Button_7 button 140x56 at 250,310 picture share/button.png "Copy"
    Text_player_num text at 500,380 ""
    Text_all_rp_num text at 500,330 ""
    BitmapFontLabel_3 text at 750,380 ""
    Button_LQ button 140x56 at 750,310 picture share/button.png "Collect"
    Button_Message button 160x56 at 300,200 picture share/button.png "Messenger"
    Button_Systorm button 160x56 at 500,200 picture share/button.png "Other"
    Button_Fb button 160x56 at 700,200 picture share/button.png "Facebook"
    Button_Rule button 140x56 at 110,70 picture share/box.png "Rules"
    Button_Task button 140x56 at 270,70 picture share/box.png "Tasks"
    Button_History button 140x56 at 430,70 picture share/box.png "Details"
    Button_DH button 140x56 at 590,70 picture share/box.png "Prizes"
    Button_VK button 220x90 at 850,70 picture share/light.png
      BitmapFontLabel_1 text at 110,45 ""
scene csd/LobbySpreaderHelpNode.csb 0x0
  XK_invite_rule_bg_1 image 1200x620 at 0,0 picture share/panel.png
  Image_2 image 240x44 at 0,270 picture share/panel.png
  Button_close button 46x46 at 570,280 picture share/close.png
  PageView_1 pages 1096x480 at -548,-240 horizontal
  Image_Index_bg_1 image 16x16 at -20,-280 picture share/box.png
  Image_Index_bg_2 image 16x16 at 20,-280 picture share/box.png
  Image_Index_1 image 16x16 at -20,-280 picture share/light.png
  Node_1 node at -575,0
  Node_1_0 node at 575,0
scene csd/PanelNode1.csb 0x0
  Text_1 text at 548,400 ""
scene csd/PanelNode2.csb 0x0
  Text_8 text at 548,440 ""
  ListView_1 list 660x380 at 218,20
scene csd/LobbySpreaderItermNode.csb 0x0
  Text_1 text at -150,0 ""
  Text_1_0 text at 250,0 ""
scene csd/LobbySpreaderInviteCodeNode.csb 0x0
  Image_1 image 640x360 at 0,0 picture share/box.png
    Button_1 button 46x46 at 615,335 picture share/close.png
    Node_1_0 node at 320,280
    Image_11 image 380x56 at 320,190 picture share/panel.png
    Button_5 button 200x70 at 320,70 picture share/button.png "OK"
scene csd/LobbySpreaderFBLoginNode.csb 0x0
  Image_1 image 640x360 at 0,0 picture share/box.png
    Button_1 button 46x46 at 615,335 picture share/close.png
    Text_title text at 320,260 ""
    Button_5 button 200x70 at 320,70 picture share/button.png "Log in"
scene csd/LobbySpreaderShareNode.csb 0x0
  Image_1 image 640x360 at 0,0 picture share/box.png
    Button_1 button 46x46 at 615,335 picture share/close.png
    Text_title text at 320,260 ""
    Button_fb button 160x56 at 130,90 picture share/button.png "Facebook"
    Button_mess button 160x56 at 320,90 picture share/button.png "Messenger"
    Button_sys button 160x56 at 510,90 picture share/button.png "Other"
)";

}  // namespace

void WriteInvitationArt(const TempFolder& shipped) {
    for (const char* outline : {kShareArt, kInviteArt, kReferralArt}) WriteArt(shipped, outline);
}
