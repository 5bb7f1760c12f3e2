#include "tests/kit/LobbyArt.h"

#include <string>

#include "tests/kit/Art.h"

// A card for each game: its kind and its name.
static std::string GamePictures() {
    constexpr const char *kTable = "\"Table game\" #2f7d5b", *kSlot = "\"Slot game\" #7a4fa3",
                         *kList = "\"More games\" #a0622d";
    struct Game {
        int id;
        const char *name, *kind;
    };
    constexpr Game kGames[] = {
        {10, "Zuzadu", kTable}, {11, "Zuzadu bet", kTable}, {12, "QiuQiu", kTable}, {13, "Hold'em", kTable},
        {80, "Rivo", kSlot},    {81, "Csfff", kSlot},       {82, "Vozo", kSlot},    {85, "Ace", kSlot},
        {87, "Zezo", kSlot},    {-3, "Mini games", kList},  {-2, "Slots", kList},
    };
    std::string pictures;
    for (const Game& game : kGames) {
        const std::string number = std::to_string(game.id);
        pictures += "  VK_lb_room_" + number + "_bg.png 212x216 \"\" #25314d\n";
        pictures += "  VK_lb_room_" + number + ".png 180x120 " + game.kind + "\n";
        pictures += "  VZ_lb_room_" + number + "_zi.png 190x36 \"" + game.name + "\" #25314d\n";
    }
    return pictures;
}

void WriteLobbyArt(const TempFolder& shipped) {
    WriteArt(shipped, R"(
picture VK_lb_bg.jpg 1560x720 "" #56749c
picture VK_lb_bg2.jpg 1560x720 "" #56749c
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
  VK_lb_infor.png 392x104 "" #1b2440
  VK_lb_infor_kuang.png 100x100 "" #c9a24a50
  XK_grxx_icon_exp.png 44x44 "" #2f7d5b
  VK_lb_jb_btn.png 30x30 "+" #2f7d5b
  VK_lb_rp_btn.png 30x30 "+" #2f7d5b
sheet VK_VIP_res.plist
  XK_vip_level_icon0.png 52x36 "VIP 0" #b8862b
  XK_vip_level_icon1.png 52x36 "VIP 1" #b8862b
  XK_vip_level_icon2.png 52x36 "VIP 2" #b8862b
  XK_vip_level_icon3.png 52x36 "VIP 3" #b8862b
  XK_vip_level_icon4.png 52x36 "VIP 4" #b8862b
  XK_vip_level_icon5.png 52x36 "VIP 5" #b8862b
sheet VK_lobby_ui.plist
  VK_lb_icon_jbccs_%d_1.png 1..5 96x86 "Race" #a0622d
  VK_shop_btn_fh.png 64x56 "<" #3c5a94
  VK_shop_titl.png 360x56 "" #3c2a4a
  VK_shop_titl_2.png 360x50 "" #3c2a4a
  XK_djlb_btn_close.png 50x50 "X" #3c5a94
  VK_lb_bottom_bg.png 1560x104 "" #16203a
  VK_lb_bottom_line.png 4x60 "" #4a5a80
  VK_lb_bottom_icon_bag.png 84x84 "My bag" #3c5a94
  VK_lb_bottom_icon_vip.png 84x84 "My VIP" #3c5a94
  VK_lb_bottom_icon_gh.png 84x84 "Union" #3c5a94
  VK_lb_bottom_icon_share.png 84x84 "Share" #3c5a94
  VK_lb_bottom_icon_inbox.png 84x84 "Inbox" #3c5a94
  VK_lb_bottom_icon_reward.png 84x84 "Prizes" #3c5a94
  VK_lb_bottom_btn_start.png 240x90 "Play" #3c9a4e
  VK_lb_bottom_icon_shop_end.png 76x40 "Store" #3c5a94
  VK_lb_room_back.png 50x90 "<" #3c5a94
  VK_lb_icon3_more.png 64x64 "Menu" #3c5a94
  VK_lb_icon3_more_bg.png 40x40 "" #1b244060
  VK_lb_icon3_kf.png 48x48 "Help" #3c5a94
  VK_lb_icon3_set.png 48x48 "Setup" #3c5a94
  VK_lb_icon3_help.png 48x48 "Rules" #3c5a94
  VK_lb_icon3_dhm.png 48x48 "Code" #3c5a94
  VK_lb_icon3_gonggao.png 48x48 "News" #3c5a94
  VK_lb_icon2_send.png 80x70 "Send" #b8862b
  VK_lb_icon2_sign_in.png 80x70 "Daily" #b8862b
  VK_lb_icon2_gift.png 80x70 "Relief" #b8862b
  VK_lb_icon2_fb.png 80x70 "Social" #b8862b
  VK_lb_icon2_hzs.png 80x70 "Partner" #b8862b
  VK_lb_icon_unkonw.png 96x86 "Activity" #a0622d
  VK_lb_icon_missile.png 96x86 "Missile" #a0622d
  VK_lb_icon_testspin.png 96x86 "Wheel" #a0622d
  VK_lb_icon_jcwb_1.png 96x86 "Dig" #a0622d
  VK_lb_icon_jcwb_3.png 80x20 "Dig"
  VK_lb_icon_hdxb.png 96x86 "Island" #a0622d
  VK_lb_icon_spin.png 96x86 "Skins" #a0622d
  VK_lb_icon_challenge.png 96x86 "Contest" #a0622d
  VK_lb_icon_featurecard.png 96x86 "Cards" #a0622d
  VK_lb_icon_ydlb.png 96x86 "Lucky" #a0622d
  VK_lb_chat.png 52x50 "Chat" #3c5a94
  VK_lb_rank_bg.png 122x365 "" #1b2440
  VK_lb_rank_bg2.png 114x357 "" #25314d
  VK_lb_rank_z1.png 110x30 "Slots" #3c5a94
  VK_lb_rank_z2.png 110x30 "Jackpots" #3c5a94
  VK_lb_rank_z3.png 110x30 "Coins" #3c5a94
  VK_lb_rank_z4.png 110x30 "Boxes" #3c5a94
  VK_lb_rank_crown_%d.png 1..3 30x26 "%d" #b8862b
  VK_lb_rank_num_bg.png 108x24 "" #10162a
  VK_icon_jb.png 70x70 "" #e0b23c
  VK_icon_jq.png 70x70 "" #4aa3c9
  VK_icon_hdb.png 110x110 "Act" #d9643c
  VK_lb_dian.png 14x14 "" #d83a3a
  VK_lb_dian_b.png 30x30 "" #d83a3a
sheet VK_game_icon_ui.plist
  VK_rk_icon_weizhi.png 200x200 "Slot" #4a5a80
  VK_game_icon_80.png 200x200 "Rivo" #7a4fa3
  VK_game_icon_81.png 200x200 "Csfff" #2f7d5b
  VK_game_icon_82.png 200x200 "Vozo" #b8862b
  VK_game_icon_87.png 200x200 "Zezo" #3c5a94
sheet gamecommon_act_u.plist
  slot_icon_bg.png 100x204 " " #101830d0
  slot_icon_bg_more.png 40x22 "^" #3c5a94
sheet VK_lobby_slots_bull.plist
  VK_djbb_bg.png 90x90 "" #3c2a4a
  VK_djbb_tx_bg.png 80x22 "" #000000b0
  VK_djbb_img_1.png 170x34 "BIG WIN" #b8862b
  Slot_grand_logo_80.png 160x70 "Rivo" #7a4fa3
sheet VK_lobby_tittle_word.plist
  VK_rank_ts.png 200x40 "Replay" #a0284c
  VK_ts_title.png 160x40 "Diamonds"
  VK_yd_qh.png 190x50 "Others" #3c5a94
picture lobby/prompt.png 700x420 "" #25314d
picture lobby/prompt_close.png 46x46 "X" #3c5a94
picture lobby/prompt_button.png 218x80 "" #3c9a4e
scene csd/VornHallFBDianZanNode.csb 0x0
  Image_Frame image 700x420 at 0,0 picture lobby/prompt.png
  Node_Tittle node at 0,170
  Button_Close button 46x46 at 315,175 picture lobby/prompt_close.png
  Node_Text node at 0,60
  Btn_Zan button 218x80 hidden at 0,-130 picture lobby/prompt_button.png
    Text_5 text at 109,40 "Like"
  Btn_Zan_G button 218x80 hidden at 0,-130 picture lobby/prompt_button.png
    Text_5 text at 109,40 ""
scene csd/VornHallChatVipChargeNode.csb 0x0
  BG image 700x420 at 0,0 picture lobby/prompt.png
    Node_Tittle node at 350,380
    Button_Close button 46x46 at 665,385 picture lobby/prompt_close.png
    Node_1 node at 350,280
    Node_btn_quxiao node at 210,80
    Node_btn_chongzhi node at 490,80
skeleton eff_spine_VK_lb_bottom_icon_event
  slot icon 84x84 "Events" #3c5a94 at 0,-13
  play loop 2
skeleton eff_spine_VK_lb_bottom_icon_shop
  slot icon 84x84 "" #3c5a94 at 0,-13
  slot text 76x40 "" #3c5a94 at 0,-13
  play loop 2
skeleton eff_spine_VK_lb_icon2_reward
  slot back 80x70 "" #b8862b
  slot title 80x30 "Offer" #b8862b at 0,9
  slot beilv 80x26 "" #b8862b at 0,-18
  play loop 2
)");
    WriteArt(shipped, "sheet VK_lobby_room.plist\n" + GamePictures());
}
