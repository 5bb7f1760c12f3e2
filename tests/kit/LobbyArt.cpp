#include "tests/kit/LobbyArt.h"

#include <string>

#include "tests/kit/Art.h"

// A picture with its caption for each game.
static std::string GamePictures() {
    constexpr std::pair<int, const char*> kGames[] = {
        {10, "Dominoes"}, {11, "Betting"},  {12, "QiuQiu"},      {13, "Hold'em"},
        {80, "Fruits"},   {81, "Treasure"}, {87, "Lucky Seven"}, {-3, "Mini games"}};
    std::string pictures;
    for (const auto& [id, name] : kGames) {
        const std::string number = std::to_string(id);
        pictures += "  VK_lb_room_" + number + "_bg.png 212x216 \"\"\n";
        pictures += "  VK_lb_room_" + number + ".png 150x110 \"" + number + "\"\n";
        pictures += "  VZ_lb_room_" + number + "_zi.png 190x36 \"" + name + "\"\n";
    }
    return pictures;
}

void WriteLobbyArt(const TempFolder& shipped) {
    WriteArt(shipped, R"(
picture VK_lb_bg.jpg 1560x720 ""
picture VK_lb_bg2.jpg 1560x720 ""
picture vorn_loading_vz2.jpg 1280x12 ""
picture vorn_webview_ad_top_bar.png 60x60 ""
picture vorn_webview_btn_other_0.png 60x50 "X"
picture webView_icon_loading.png 60x60 ""
font vorn_loading_num1.fnt 30 0123456789%
font vorn_grxx_exp_num.fnt 26 0123456789
font VK_lb_icon_store_num.fnt 26 0123456789+%
font VK_dt_rk_num.fnt 22 0123456789:
sheet VK_loading_ui.plist
  XK_loading_vz3.png 60x12 ""
sheet VK_lb_player_info.plist
  VK_lb_infor.png 440x104 ""
  VK_lb_infor_kuang.png 100x100 ""
  XK_grxx_icon_exp.png 44x44 ""
  VK_icon_jb.png 70x70 ""
  VK_icon_jq.png 70x70 ""
  VK_lb_jb_btn.png 30x30 "+"
  VK_lb_rp_btn.png 30x30 "+"
  VK_lb_dian.png 20x20 ""
  VK_lb_dian_b.png 30x30 ""
sheet VK_VIP_res.plist
  XK_vip_level_icon0.png 60x40 "VIP 0"
  XK_vip_level_icon1.png 60x40 "VIP 1"
  XK_vip_level_icon2.png 60x40 "VIP 2"
  XK_vip_level_icon3.png 60x40 "VIP 3"
  XK_vip_level_icon4.png 60x40 "VIP 4"
  XK_vip_level_icon5.png 60x40 "VIP 5"
sheet VZ_comm_kuang_res.plist
  VK_lb_bottom_bg.png 1560x104 ""
  VK_lb_bottom_line.png 4x60 ""
  VK_lb_bottom_icon_bag.png 84x84 "Bag"
  VK_lb_bottom_icon_vip.png 84x84 "VIP"
  VK_lb_bottom_icon_gh.png 84x84 "Guild"
  VK_lb_bottom_icon_share.png 84x84 "Share"
  VK_lb_bottom_icon_inbox.png 84x84 "Mail"
  VK_lb_bottom_icon_reward.png 84x84 "Prizes"
  VK_lb_bottom_btn_start.png 240x90 "Play"
  VK_lb_room_back.png 50x90 "<"
  VK_lb_icon3_more.png 64x64 "Menu"
  VK_lb_icon3_more_bg.png 40x40 ""
  VK_lb_icon3_kf.png 48x48 "Help"
  VK_lb_icon3_set.png 48x48 "Set"
  VK_lb_icon3_help.png 48x48 "Rules"
  VK_lb_icon3_dhm.png 48x48 "Code"
  VK_lb_icon3_gonggao.png 48x48 "News"
  VK_lb_icon2_send.png 80x70 "Send"
  VK_lb_icon2_sign_in.png 80x70 "Daily"
  VK_lb_icon2_gift.png 80x70 "Relief"
  VK_lb_icon2_fb.png 80x70 "Social"
  VK_lb_icon2_hzs.png 80x70 "Partner"
  VK_lb_icon_unkonw.png 96x86 "Activity"
  VK_lb_icon_missile.png 96x86 "Missile"
  VK_lb_icon_testspin.png 96x86 "Wheel"
  VK_lb_icon_jcwb_1.png 96x86 "Dig"
  VK_lb_icon_jcwb_3.png 80x20 "Dig"
  VK_lb_icon_hdxb.png 96x86 "Island"
  VK_lb_icon_jbccs_1_1.png 96x86 "Race"
  VK_lb_icon_jbccs_2_1.png 96x86 "Race 2"
skeleton eff_spine_VK_lb_bottom_icon_event
  slot icon 84x84 "Events"
  play loop 2
skeleton eff_spine_VK_lb_bottom_icon_shop
  slot icon 84x84 "Shop"
  play loop 2
skeleton eff_spine_VK_lb_icon2_reward
  slot beilv 70x60
  play loop 2
)");
    WriteArt(shipped, "sheet VK_lobby_room.plist\n" + GamePictures());
}
