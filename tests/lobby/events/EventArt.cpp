#include "tests/lobby/events/EventArt.h"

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
  VK_icon_jb.png 70x70 "" #e0b23c
)";

constexpr const char* kColumnArt = R"(
sheet gamecommon_act_u.plist
  slot_icon_bg.png 100x204 " " #101830d0
  slot_icon_bg_more.png 40x22 "^" #3c5a94
  VK_lb_icon_jbccs_%d_1.png 1..5 100x100 "Race" #b8862b
  VK_lb_icon_testspin.png 100x100 "Wheel" #3c9a4e
skeleton slot_jbccicon_Eff_activity
  slot up 30x30 "^" #3c9a4e at 35,35
  play icon 1, shows up
picture VK_ad_testspin.png 700x400 "Do tasks in the lobby, and spin the wheel" #4a3a86
picture vorn_jqyd_%d.png 1..2 700x400 "Tickets become prizes" #4a3a86
)";

constexpr const char* kReliefArt = R"(
sheet VK_kefu_res.plist
  VK_jjj_btn_x.png 50x50 "X" #3c5a94
  VK_jjj_btn_ad.png 44x36 ">" #c9452e
  VK_jjj_title_ewjjj.png 420x60 "Relief" #b8862b
sheet VK_loading_ui.plist
  VK_jjj_share_fb.png 260x80 "Share" #3c5a94
)";

}  // namespace

void WriteEventArt(const TempFolder& shipped) {
    for (const char* outline : {kBagArt, kColumnArt, kReliefArt}) WriteArt(shipped, outline);
}
