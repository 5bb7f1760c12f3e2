#include "tests/lobby/settings/SettingsArt.h"

#include "framework/FormatText.h"
#include "lobby/settings/VK_QvSetLayer.h"  // who has the art has the windows
#include "tests/kit/Art.h"

namespace {

constexpr const char* kSettings = R"(
sheet VK_lobby_set.plist
  VK_set_title.png 220x40 "Settings"
  VK_set_bg_1_1.png 140x46 "" #e0b23c
  VK_set_bg_1.png 140x46 "" #b9a9a9
  set_knob.png 44x42 "" #ffffff
  VK_set_bg_5.png 60x60 "" #1b2440
  VK_set_jt.png 16x24 ">" #1b2440
  VK_set_key.png 36x36 "" #b8862b
  VK_set_phone.png 36x36 "" #2f7d5b
  VK_set_fans.png 36x36 "" #3c5a94
  VK_set_website.png 36x36 "" #4aa3c9
  VK_set_hzh.png 36x36 "" #7a4fa3
  VK_set_update.png 36x36 "" #a0622d
  VK_txt_website.png 150x26 "game.example" #1b2440
  VK_set_btn_delete.png 140x50 "Delete account" #3c5a94
  VK_set_clear.png 140x50 "Free storage" #3c5a94
  set_option.png 520x64 "" #1b2440
  set_chosen.png 520x64 "" #e0b23c30
  set_tick.png 30x30 "" #3c9a4e
  set_help.png 46x46 "?" #3c5a94
sheet VK_VIP_layer_res.plist
  VK_vip_jdt_bg.png 500x32 "" #1b2440
  VK_vip_jdt.png 496x28 "" #3c9a4e
sheet VK_kefu_res.plist
  XK_kf_title.png 260x40 "Customer service"
  XK_kf_btn_fb.png 218x80 "Fan page" #3c5a94
sheet VK_lobby_kuang_commmon.plist
  VK_dh_title.png 260x40 "Redeem a code"
sheet VK_select_game_word.plist
  VK_yd_title.png 400x60 "What will you play?" #a0622d
  VK_yd_%d.png 11..13 260x380 "Table game" #2f7d5b
  VK_yd_%d.png 80..81 260x380 "Slot game" #7a4fa3
  VK_yd_zsqb.png 260x380 "Lucky Seven" #7a4fa3
sheet VK_lobby_shop.plist
  VK_shop_dbjb.png 110x110 "" #e65d20
picture lobby/settings.png 920x600 "" #25314d
picture lobby/shade.png 1560x720 "" #000000b0
scene csd/Lobby_Set_Layer.csb 0x0
  Image_Frame image 920x600 at 0,0 picture lobby/settings.png
  Node_Tittle node at 0,260
  Button_Close button 46x46 at 425,265 picture lobby/close.png
  Caption_Name text at -380,168 "Name"
  Caption_ID text at -380,104 "ID"
  Text_Name text at -240,168 "name"
  Text_ID text at -240,104 "0"
  Text_Music text at 130,168 "music"
  Text_Sound text at 130,104 "sound"
  Btn_Music image 140x46 at 275,168 picture VK_set_bg_1.png
  Btn_Sound image 140x46 at 275,104 picture VK_set_bg_1.png
  Text_Music_ON_OFF text "ON"
  Text_Sound_ON_OFF text "ON"
  Btn_Music_Mask image 44x42 picture set_knob.png
  Btn_Sound_Mask image 44x42 picture set_knob.png
  Node_LoginOut node at 0,-245
scene csd/Lobby_Set_Frame_Pip.csb 0x0
  Image_Shade image 1560x720 at 0,0 picture lobby/shade.png
  Image_Frame image 736x540 at 0,0 picture lobby/frame_high.png
  Button_Close button 46x46 at 335,235 picture lobby/close.png
  Image_btn_help image 46x46 at -335,235 picture set_help.png
  Text_11 text at 0,190 "question")";

constexpr const char* kOption = R"(
  Image_%d image 520x64 at 0,%d picture set_option.png
    Image_Mask image 520x64 at 260,32 picture set_chosen.png
    Text_1 text at 260,32 "answer"
    Icon_gou image 30x30 at 485,32 picture set_tick.png)";

}  // namespace

void WriteSettingsArt(const TempFolder& shipped) {
    std::string outline = kSettings;
    for (int option = 1; option <= 4; ++option) outline += FormatText(kOption, option, 180 - 85 * option);
    WriteArt(shipped, outline + "\n");
}
