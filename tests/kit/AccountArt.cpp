#include "tests/kit/AccountArt.h"

#include "tests/kit/Art.h"

void WriteAccountArt(const TempFolder& shipped) {
    WriteArt(shipped, R"(
sheet VK_lobby_kuang_commmon.plist
  XK_btn_close.png 46x46 "X" #3c5a94
  VK_btn_close.png 46x46 "X"
  VK_tc_bg.png 70x70 ""
sheet VK_lobby_send_money.plist
  VK_zs_search_bg.png 52x52 ""
  VK_zs_icon.png 40x40 "?"
sheet VK_lobby_safe_word.plist
  VK_id_bg.png 44x44 ""
  VK_sjbd_title.png 220x40 "Bind your phone"
  VK_sjxg_title.png 220x40 "Change your phone"
  VK_mmsz_title.png 220x40 "Second password"
sheet VK_IDlogin_res.plist
  VK_ID_title.png 220x40 "Log in"
  VK_sjbd_arrow.png 30x20 "v"
  VK_sjbd_bg.png 40x40 ""
  VK_sjbd_bg_1.png 40x40 ""
  VK_sjbd_bg_2.png 40x40 ""
  VK_sjbd_close.png 30x30 "X"
  VK_btn_visible.png 46x26 "hide"
  VK_btn_invisible.png 46x26 "show"
  VK_loading_wjmm.png 110x22 "Forgotten?"
sheet VK_lobby_rule_and_bull.plist
  VK_gg_line.png 110x4 ""
picture lobby/frame.png 736x452 ""
picture lobby/frame_high.png 736x540 ""
picture lobby/close.png 46x46 "X"
scene csd/Lobby_Kuang_Small.csb 0x0
  Image_Frame image 736x452 at 0,0 picture lobby/frame.png
  Node_Tittle node at 0,190
  Button_Close button 46x46 at 335,190 picture lobby/close.png
scene csd/Lobby_Kuang_Small_2.csb 0x0
  Image_Frame image 736x540 at 0,0 picture lobby/frame_high.png
  Node_Tittle node at 0,235
  Button_Close button 46x46 at 335,235 picture lobby/close.png
)");
}
