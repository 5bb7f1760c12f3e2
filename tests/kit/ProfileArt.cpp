#include "tests/kit/ProfileArt.h"

#include "tests/kit/Art.h"

namespace {

constexpr char kPictures[] = R"(
sheet VK_lb_player_info_2.plist
  VK_grxx_rate_g.png 170x170 "" #3c9a4e ring
  VK_grxx_rate_y.png 170x170 "" #e0b23c ring
  VK_grxx_txk_add.png 90x90 "+"
  VK_grxx_txk_nothing.png 58x58 "None"
  VK_grxx_txk_mask.png 80x24
sheet VK_prop_img_ui.plist
  DJk_icon_bb.png 90x90 "bag"
  VK_icon_money_zs_s.png 34x34 "D" #4aa3c9
  VK_icon_name_yn.png 110x110 "Name card"
  VK_icon_profile_yn.png 110x110 "Picture card"
  prop_frame_gold.png 130x130 "Frame"
sheet VK_lobby_ydxt_ui.plist
  YD_xk_g.png 60x60
sheet VK_lb_player_info.plist
  VK_grxx_title.png 200x40 "Your profile"
  XK_grxx_btn_fy.png 36x56 ">" #b8862b
  XK_grxx_icon_nan.png 28x28 "M"
  XK_grxx_icon_nv.png 28x28 "W"
  XK_grxx_icon_vip_01.png 60x40 "VIP 0"
  XK_grxx_icon_vip_02.png 60x40 "VIP 1"
  XK_grxx_icon_vip_03.png 60x40 "VIP 2"
  XK_grxx_icon_vip_04.png 60x40 "VIP 3"
  XK_grxx_icon_vip_05.png 60x40 "VIP 4"
  XK_grxx_icon_vip_06.png 60x40 "VIP 5"
font YD_lb_djs_num.fnt 40 0123456789x
font profile/num.fnt 24 0123456789,./KMB
picture profile/dark.png 40x40
picture profile/panel.png 20x20
picture profile/tab.png 20x20
picture profile/tab_open.png 20x20
picture profile/box.png 20x20
picture profile/remark.png 20x20
picture profile/row.png 20x20
picture profile/dialog.png 20x20
picture profile/edit.png 20x20
picture profile/copy.png 20x20
picture profile/name.png 20x20
picture profile/button.png 30x30
picture profile/close.png 46x46 "X"
picture profile/coin.png 32x32 "C"
picture profile/ticket.png 32x32 "T"
picture profile/diamond.png 32x32 "D"
picture profile/woman.png 20x20
picture profile/man.png 20x20
picture profile/mark.png 24x24
picture profile/lock.png 24x30 "lock"
picture profile/level.png 20x20
picture profile/talisman.png 40x40
picture profile/add.png 60x60 "+"
picture profile/track.png 170x170 "" #00000050 ring
picture vorn_headProp_bk.png 96x96
picture vorn_headProp_100.png 120x120
picture vorn_headProp_101.png 120x120
picture vorn_headProp_103.png 120x120
)";

constexpr char kWindow[] = R"(
scene csd/VornHallMyDetailLayer.csb 0x0
  Image_40 image 40x40 at 0,0 picture profile/dark.png
  Image_Panel image 1120x620 at 0,0 picture profile/panel.png
  Node_Tittle node at 0,310
  Node_Content node
    Button_1 button 46x46 at 545,300 picture profile/close.png
    Image_head_btn image 130x130 at -420,185
    Node_head node at -420,185
    Button_revise button 54x28 at -320,235 picture profile/edit.png "Edit"
    Image_sex image 28x28 at -525,85
    Text_name text at -415,85 "name"
    Button_changname button 54x28 at -300,85 picture profile/name.png "Name"
    Text_id text at -420,45 "id"
    Button_copy button 54x28 at -300,45 picture profile/copy.png "Copy"
    Image_coin image 32x32 at -525,-10 picture profile/coin.png
    Text_money bitmaptext at -405,-10 font profile/num.fnt "0"
    Image_ticket image 32x32 at -525,-60 picture profile/ticket.png
    Text_lottry text at -405,-60 "0"
    Image_diamond image 32x32 at -525,-110 picture profile/diamond.png
    Text_zs text at -405,-110 "0"
    Image_bg_act_coin image 200x40 at -405,-165 picture profile/box.png
    Image_act_icon image 32x32 at -525,-165
    Text_act_coin text at -405,-165 "0"
    Node_top_button node at 130,250
      Image_Closed_1 image 280x46 at -150,0 picture profile/tab.png
      Image_Closed_2 image 280x46 at 150,0 picture profile/tab.png
      Text_total_info text at -150,0 "1"
      Text_game_info text at 150,0 "2"
      Node_1 node
        Image_total_info image 280x46 at -150,0 picture profile/tab_open.png
        Text_total_info text at -150,0 "1"
      Node_2 node
        Image_game_info image 280x46 at 150,0 picture profile/tab_open.png
        Text_game_info text at 150,0 "2"
    Node_right_total_info node at 130,0
      Image_Level_Track image 170x170 at -190,92 picture profile/track.png
      Panel_1 layout 200x104 at -290,40
      Image_lev_bg image 64x44 at -190,110 picture profile/level.png
        Text_lev text at 32,22 "0"
      Text_level text at -190,60 "0%"
      Text_Level_Caption text at -190,-20 "Level"
      Image_Vip_Track image 170x170 at 40,92 picture profile/track.png
      Panel_2 layout 200x104 at -60,40
      Image_vip_bg image 60x40 at 40,110
      Text_vip bitmaptext at 40,60 font profile/num.fnt "0/0"
      Text_VIP_0 text at 40,-20 "VIP"
      Image_YD image 130x130 at 240,92 picture profile/talisman.png
      Image_Btn_Add image 60x60 at 240,92 picture profile/add.png
      Image_BtnDetail image 24x24 at 300,150 picture profile/mark.png
      Image_Remark image 560x110 at 0,-170 picture profile/remark.png
      Text_1 text at 0,-170 "remark"
    Node_right_game_info node at 130,0
      ListView list 600x460 at -300,-250
      Test_Tips_No text at 0,0 "none"
)";

constexpr char kEditPage[] = R"(
    Node_right_revise node at 130,0
      Image_33 image 24x24 at -300,240 picture profile/mark.png
      Text_12_0_0 text at -230,240 "heads"
      Button_male button 90x34 at 90,240 picture profile/man.png "Man"
      Button_male_2 button 30x30 at 155,240 picture profile/button.png
      Image_male image 24x24 at 155,240 picture profile/mark.png
      Button_famale button 90x34 at 235,240 picture profile/woman.png "Woman"
      Button_famale_2 button 30x30 at 300,240 picture profile/button.png
      Image_famale image 24x24 at 300,240 picture profile/mark.png
      Image_head_bg image 620x110 at 0,160 picture profile/row.png
      ListView_1 list 600x100 at -300,110 horizontal
      Image_33_0 image 24x24 at -300,82 picture profile/mark.png
      Text_12_0_0_0 text at -230,82 "frames"
      Image_head_kuang_bg image 620x110 at 0,10 picture profile/row.png
      ListView_2 list 600x100 at -300,-40 horizontal
      Image_33_0_0 image 24x24 at -300,-70 picture profile/mark.png
      Text_12_0_0_0_0 text at -230,-70 "remark"
      Image_remake_bg image 560x110 at 0,-148 picture profile/remark.png
      Node_cancel node at -130,-250
      Node_save node at 130,-250
)";

constexpr char kOthers[] = R"(
scene csd/VornHallMyDetailGameInfoNode.csb 0x0
  Panel_1 layout 600x110
    Image_Row image 600x100 at 300,55 picture profile/row.png
    Text_game_name text at 110,55 "game"
    Text_game_num_title text at 270,78 "played"
    Text_game_num text at 270,34 "0"
    Text_game_win_title text at 390,78 "won"
    Text_game_win text at 390,34 "0"
    Text_game_money_title text at 510,78 "coins"
    Text_game_money text at 510,34 "0"
scene csd/VornHallMyDetailHeadKuangNode.csb 0x0
  Panel_1 layout 100x100
    Image_head_kuang button 84x84 at 50,50
    Image_1 image 90x90 at 50,50
    Image_lock image 24x30 at 50,50 picture profile/lock.png
    Image_select image 24x24 at 84,18 picture profile/mark.png
scene csd/VornHallMyDetailKuangOverTimeNode.csb 0x0
  Image_bg image 700x420 at 0,0 picture profile/dialog.png
    Text_1 text at 350,330 "over"
    Node_head node at 350,210
    Node_Btn node at 350,70
scene csd/VornHallMyDetailChangeHeadTip.csb 0x0
  Image_Mask image 40x40 at 0,0 picture profile/dark.png
  Image_Dialog image 700x420 at 0,0 picture profile/dialog.png
  Button_Close button 46x46 at 335,195 picture profile/close.png
  Node_Icon node at 0,110
  Text_1 text at 0,20 "message"
  Node_Text_2 node at 0,-30
    Text_1 text "You have "
    Text_2 text "0"
    Text_3 text " of them."
  Text_btn_tip text at 0,-80 "hint"
  Node_btn_l node at -130,-145
  Node_btn_r node at 130,-145
scene csd/Lobby_Shop_Change_Tip.csb 0x0
  Image_1 image 40x40 at 0,0 picture profile/dark.png
  BG node
    Image_Dialog image 700x420 at 0,0 picture profile/dialog.png
    Node_Tittle node at 0,195
    Node_btn_cancel node at -150,-130
    Node_btn_confirm node at 150,-130
scene csd/VornHallMyDetailChangeNick.csb 0x0
  Image_mask image 40x40 at 0,0 picture profile/dark.png
  Image_Dialog image 700x420 at 0,0 picture profile/dialog.png
  Node_Tittle node at 0,180
  Button_Close button 46x46 at 335,195 picture profile/close.png
  Image_InputBg_1 image 560x110 at 0,30 picture profile/remark.png
  Node_Btn node at 0,-120
)";

}  // namespace

void WriteProfileArt(const TempFolder& shipped) {
    std::string outline = kPictures;
    for (const char* part : {kWindow, kEditPage, kOthers}) outline += part + 1;  // they go on where it ends
    WriteArt(shipped, outline);
}
