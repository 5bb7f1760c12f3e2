#include "tests/kit/LoginArt.h"

#include "tests/kit/Art.h"

void WriteLoginArt(const TempFolder& shipped) {
    WriteArt(shipped, R"(
picture VK_loading_bg.jpg 1280x720 ""
sheet VK_loading_ui.plist
  VK_loading_logo.png 460x150 "The Game Hall"
  VK_loading_logo3.png 460x150 "The Game Hall"
  VK_loading_btn_fb.png 440x66 "Facebook login"
  VK_loading_btn_guest.png 440x66 "Play as a guest"
  VK_loading_btn_id.png 88x60 "Account"
  VK_loading_btn_kf.png 88x60 "Help"
  VK_loading_btn_jb.png 84x84 ""
  VK_loading_tips_1.png 300x40 "Log in with your account here"
  VK_loading_ok_bg.png 34x34 ""
  VK_loading_ok.png 24x24 "X"
sheet VK_loading_word.plist
  VK_loading_yszc_tips.png 200x32 "Please agree to the terms"
  VK_loading_yszc_01.png 200x28 "I agree to the"
  VK_loading_yszc_02.png 200x28 "Terms of service"
  VK_loading_yszc_03.png 90x28 "and the"
  VK_loading_yszc_04.png 170x28 "Privacy policy"
  VK_gx_title.png 260x40 "New version"
sheet comm_msg_box_word.plist
  VK_word.png 10x10 ""
sheet VK_update.plist
  VK_loading_jdt_bg.png 460x26 ""
  VK_loading_jdt.png 456x22 ""
font vorn_loading_num.fnt 30 +0123456789.,KMB
)");
}
