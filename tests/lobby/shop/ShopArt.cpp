#include "tests/lobby/shop/ShopArt.h"

#include "framework/FormatText.h"
#include "tests/kit/Art.h"

namespace {

constexpr const char* kShop = R"(
picture VK_shop_bg_h.jpg 1560x720 "" #3a1630
picture VK_shop2_bg.jpg 1560x720 "" #3a1630
picture VK_shop_bg_s.jpg 720x1560 "" #3a1630
font VK_shop_font.fnt 34 0123456789,
font VK_shop2_bar_num2.fnt 50 0123456789,%
font VK_shop2_bar_num2x.fnt 36 0123456789,.KMB
sheet VK_lobby_shop.plist
  VK_shop_bt.png 60x60 "" #24101f
  VK_shop_s_top_bg.png 60x60 "" #24101f
  VK_shop2_top_bum_bg.png 170x44 "" #4d2440
  VK_shop2_top_vip.png 160x34 "" #d9a23c
  VK_shop_h_tab_bg.png 190x720 "" #2c1226
  VK_shop_h_tab_1.png 186x86 "" #f3c65a
  VK_shop_s_tab_bg.png 720x100 "" #2c1226
  VK_shop_s_tab_1.png 222x70 "" #f3c65a
  VK_shop_icon_coin_0%d.png 1..6 130x90 "Coins" #e0b23c
  VK_shop_icon_zs_%d.png 1..6 130x90 "Gems" #4aa3c9
  VK_shop_hot.png 70x34 "HOT" #d83a3a
  VK_shop_value.png 70x34 "BEST" #2f7d5b
  VK_shop_tips.png 60x60 "" #5a1f45
  VK_shop_hx.png 12x12 "" #ef525e
  VK_shop_dbz.png 360x250 "" #7c2450
  VK_shop_dbz_s.png 320x320 "" #7c2450
  VK_shop_dbl.png 330x58 "" #76d03f
  VK_shop_dbl_s.png 300x66 "" #76d03f
  VK_shop2_bar_bg.png 880x122 "" #b85a78
  VK_shop2_bar_bg_sb.png 700x134 "" #b85a78
  VK_shop2_bar_bg2.png 60x40 "" #ffe9d8
  VK_shop2_bar_icon_bg.png 70x70 "" #5a1f45
  VK_shop2_bar_label.png 70x60 "" #ffe033
  VK_shop2_bar_more.png 26x20 "v" #5a1f45
  VK_shop2_line.png 12x12 "" #da6758
  VK_shop2_btn_1.png 240x76 "" #ffd23c
  VK_shop2_btn_2.png 190x72 "" #5dbb46
  VK_shop2_event_bg.png 880x96 "" #5a1f45
  VK_shop2_event_bg_sb.png 700x112 "" #5a1f45
  VK_shop2_ad_%d.png 1..3 326x576 "" #e8a8c8
  VK_shop2_ad_%d_sb.png 1..3 700x276 "" #e8a8c8
  VK_shop2_ad_4.png 326x576 "Good luck!" #7c2450
  VK_shop2_ad_num.png 100x60 "Bonus" #b929ae
  VK_shop2_ad_bonus.png 100x60 "Bonus" #b929ae
  VK_shop2_ad_line_%d.png 1..2 12x12 "" #a0103f
  VK_shop2_ad_dots_1.png 14x14 "" #806070
  VK_shop2_ad_dots_2.png 14x14 "" #ffe033
sheet slot_dig_ui.plist
  VK_lb_icon_jcwb_slotn_%d.png 1..3 50x50 "Dig" #a0622d
picture shop/tile.png 360x250 "" #7c2450
picture shop/tall_tile.png 320x320 "" #7c2450
picture shop/price.png 300x52 "" #3c9a4e
picture shop/coins.png 130x90 "Coins" #e0b23c
picture shop/tag.png 70x34 "NEW" #3c5a94
picture shop/bonus.png 90x40 "" #d83a3a
picture shop/line.png 12x2 "" #ff5050
picture shop/tick.png 22x22 "v" #3c9a4e
picture shop/box.png 32x32 "" #1b2440
picture shop/dark.png 40x40 "" #000000b0
picture shop/dialog.png 700x420 "" #4e1a38
picture shop/cross.png 46x46 "X" #3c5a94
scene csd/Lobby_Shop_Change_Tip.csb 0x0
  Image_1 image 40x40 at 0,0 picture shop/dark.png
  BG node
    Image_Dialog image 700x420 at 0,0 picture shop/dialog.png
    Node_Tittle node at 0,195
    Node_btn_cancel node at -150,-130
    Node_btn_confirm node at 150,-130
  Node_tip node hidden at 0,-55
    Text_1 text "tip"
    Image_5 image 32x32 picture shop/box.png
      gou sprite at 16,16 picture shop/tick.png
)";

// The file, its picture with its size, and how far down the price lies.
constexpr const char* kTile = R"(
scene csd/%s.csb 0x0
  Image_1 image %s at 0,0 picture shop/%s.png
  Sprite_coin sprite at 0,-10 picture shop/coins.png
  Fnt_money text at 0,80 "0"
  Text_Before text at 0,58 "0"
  Image_line image 12x2 at 0,58 picture shop/line.png
  Sprite_add sprite at -115,10 picture shop/bonus.png
    Text_Add text at 45,20 "0"
  Image_Price image 300x52 at 0,-%d picture shop/price.png
    Text_Price text at 150,26 "0"
  Node_ActCoin node at 40,-50
    Node_pos node at 105,25
    Text_ActCoin text at 65,25 "0"
  Sprite_Hot_flag sprite at 125,35 picture shop/tag.png
)";

constexpr const char* kChooser = R"(
sheet VK_other_cz_ui.plist
  VK_dscz_bg.png 236x72 "" #3c5a94
  VK_topup_btn_2.png 220x60 "Carrier A" #4a6cb0
  VK_topup_btn_3.png 220x60 "Carrier B" #4a6cb0
  VK_topup_btn_4.png 220x60 "Wallet" #4a6cb0
  VK_topup_btn_5.png 220x60 "Bank" #4a6cb0
sheet VK_lobby_shop.plist
  VK_shop_dbjb.png 110x110 "" #e65d20
picture shop/chooser.png 860x460 "" #25314d
picture shop/tall_chooser.png 620x900 "" #25314d
scene csd/VornHallOtherCZNode.csb 0x0
  Image_Frame image 860x460 at 0,0 picture shop/chooser.png
  Text_Sms text at -270,165 "Phone bill"
  Text_Wallet text at 0,165 "Wallets"
  Text_Other text at 270,165 "Others"
  ScrollView_1 scroll 260x340 at -400,-205
  ScrollView_2 scroll 260x340 at -130,-205
  ScrollView_3 scroll 260x340 at 140,-205
  Button_Close button 46x46 at 400,200 picture shop/cross.png
scene csd/LobbyOtherCZVerticalNode.csb 0x0
  Image_Frame image 620x900 at 0,0 picture shop/tall_chooser.png
  ScrollView_1 scroll 550x220 at -275,150
  ScrollView_2 scroll 550x220 at -275,-110
  ScrollView_3 scroll 550x220 at -275,-370
  Button_Close button 46x46 at 280,420 picture shop/cross.png
scene csd/LobbyOtherCZGWGuideNode.csb 0x0
  Image_Frame image 700x420 at 0,0 picture shop/dialog.png
    Text_1 text at 350,320 "1"
    Text_2 text at 350,270 "2"
    Text_3 text at 350,220 "3"
    Node_Button_gw node at 350,90
    Button_Close button 46x46 at 670,390 picture shop/cross.png
)";

constexpr const char* kOffers = R"(
picture VK_sc_bg.png 720x500 "" #7c2450
picture VK_VIPsc_bg.png 1100x500 "|||Coins|||||" #7c2450
font VK_VIPsc_num.fnt 56 0123456789,
font VK_sc_font.fnt 60 0123456789,
font VK_sc_2_font.fnt 36 0123456789,
font VK_sc_zk_font.fnt 44 0123456789
sheet VK_first_charge_word.plist
  VK_vipsc_btn_qh.png 190x50 "Other offer" #3c5a94
  VK_vipsc_wz1.png 300x50 "A VIP frame" #a03468
  VK_vipsc_wz2.png 300x50 "VIP emoji" #a03468
  VK_vipsc_wz3.png 300x50 "A VIP award" #a03468
  VK_sc_zk_line.png 12x12 "" #ff5050
skeleton eff_spine_VK_VIPlibao
  slot frame 2x2 ""
  slot text1 2x2 "" at -340,130
  slot text2 2x2 "" at 0,130
  slot text3 2x2 "" at 340,130
  slot jine 2x2 "" at 0,-10
  slot anniu 2x2 "" at 0,-160
  play cx_d 0.5
  play loop_d 2
  play cx_u 0.5
  play loop_u 2
skeleton eff_spine_VK_sclb
  slot title 420x60 "Your first purchase" #a03468 at 0,190
  slot xianshu 2x2 "" at 0,40
  slot yuanshu 2x2 "" at 0,-50
  slot sign 40x40 "%" #a03468 at 300,110
  slot baifen 2x2 "" at 230,110
  slot G 2x2 "" at 0,-170
  play cx 0.5
  play loop 2
picture shop/choice.png 300x400 "Coins|||||||" #7c2450
sheet VK_lobby_spinskin.plist
  VK_spin_lb_img_1.png 200x200 "Skin" #7a4fa3
  VK_spin_lb_img_2.png 200x200 "Coins" #e0b23c
  VK_shop_icon_spin.png 140x140 "Skin" #7a4fa3
sheet VK_lobby_spinskin_word.plist
  VK_spin_lb_word_%d.png 1..2 140x40 "Yours" #3c5a94
  VK_spin_z_t.png 70x34 "days" #3c5a94
skeleton eff_spine_VK_spinpflb
  slot award1 2x2 "" at -200,60
  slot text1 2x2 "" at -200,-140
  slot award2 2x2 "" at 200,60
  slot text2 2x2 "" at 200,-140
  play cx_d 0.5
  play loop_d 2
skeleton vorn_award_EFF_universal
  slot daoju 2x2 ""
  slot shuzi 2x2 "" at 0,-95
  play ani_cx_down 0.5
  play ani_loop_down 2
skeleton vorn_jcwb_lb_Eff_activity
  slot shuzi_1 2x2 ""
  slot btn_1 2x2 "" at 0,-150
  skins tc yc jc
  play chan_idle 2
skeleton vorn_forttigergift_EFF_fish
  slot title 90x90 "Gun" #4a6cb0
  play cannon_nor 2
  play cannon_wing 2
picture shop/card.png 224x380 "" #2c5a7c
picture shop/look.png 40x40 "?" #3c5a94
picture shop/button.png 180x60 "" #3c9a4e
picture shop/owned.png 180x60 "Yours" #b8862b
)";

std::string ThreeChoices() {
    std::string scene = "scene csd/VornHallThreeToOneLB.csb 0x0\n";
    for (int n = 1; n <= 3; ++n) {
        scene += FormatText(R"(  Node_%d node at %d,0
    Image image 300x400 at 0,0 picture shop/choice.png
    TextMoney_Before text at 0,-20 "0"
    TextMoney_Show text at 0,40 "0"
    Node_Add node at 90,150
    Node_Charge node at 0,-130
)",
                            n, 340 * (n - 2));
    }
    return scene + "  Button_Close button 46x46 at 520,240 picture shop/cross.png\n";
}

std::string CannonPasses() {
    std::string scene = R"(scene csd/VornHallBuyuBatteryGiftLayer.csb 0x0
  Image_Dark image 1560x720 at 0,0 picture shop/dark.png
  Node_6 node
    Image_2 image 180x60 at 0,-270 picture shop/button.png
      Text_1 text at 90,30 "0"
    Image_1 image 860x460 at 0,0 picture shop/chooser.png
      Panel_1 layout 46x46 at 805,405
        Image_X image 46x46 at 23,23 picture shop/cross.png
)";
    for (int card = 0; card < 3; ++card) {
        scene += FormatText(R"(      Image_%d image 224x380 at %d,220 picture shop/card.png
        Text_Days text at 112,300 "%d days"
        Image_9 image 40x40 at 195,350 picture shop/look.png
        Image_12 image 180x60 at 112,50 picture shop/owned.png
        Button_1 button 180x60 at 112,50 picture shop/button.png
          Text_2 text at 90,30 "Buy"
)",
                            card + 3, 170 + 260 * card, std::array{7, 30, 90}[card]);
    }
    return scene + R"(  Node_4 node hidden
    Image_Back image 700x420 at 0,0 picture shop/dialog.png
    Button_6 button 46x46 at 320,180 picture shop/cross.png
    Button_1_0_0 button 180x60 at -220,-160 picture shop/button.png
      Text_2 text at 90,30 "Try"
    Button_1_0 button 180x60 at 220,-160 picture shop/button.png
      Text_2 text at 90,30 "Buy"
  Node_3 node
)";
}

constexpr const char* kVip = R"(
picture shop/medium.png 960x580 "" #4d1a3a
picture vorn_headProp_%d.png 101..105 130x130 "" #c9a24a ring
font VK_vip_font.fnt 20 0123456789,/
scene csd/Lobby_Kuang_Medum.csb 0x0
  Image_Frame image 960x580 at 0,0 picture shop/medium.png
  Node_Tittle node at 0,255
  Button_Close button 46x46 at 445,255 picture shop/cross.png
sheet VK_VIP_layer_res.plist
  VK_vip_title.png 200x44 "VIP" #7c2450
  VK_vip_jdt_bg.png 500x26 "" #24101f
  VK_vip_jdt.png 496x22 "" #d9a23c
  VK_vip_bg.png 850x380 "" #ffe9e0
  VK_vip_bg_2.png 48x48 "" #ffd0c8
  VK_vip_bg_3.png 170x112 "" #ffd0c8
  VK_vip_bg_4.png 170x234 "" #ffd0c8
  VK_vip_btn.png 150x50 "Claimed" #908088
  VK_vip_arrow_2.png 36x60 ">" #7c2450
  vk_vip_dian_bg.png 12x12 "" #806070
  vk_vip_dian.png 12x12 "" #ffe033
  XK_vip_reward_jb.png 100x100 "Coins" #e0b23c
  XK_vip_reward_jb%d.png 2..5 100x100 "Coins" #e0b23c
  XK_vip_reward_emoji.png 100x100 "Smile" #e0b23c
  XK_vip_reward_chat.png 100x80 "Chat" #4aa3c9
skeleton eff_spine_VK_Vip
  slot back 600x260 "" #1b2440
  slot title_zi 2x2 "" at 0,50
  slot xinxi 2x2 "" at 0,-40
  play ani_1 1
skeleton vorn_VIPjf_Eff_VIP
  slot back 560x110 "" #a0144680
  slot user 2x2 "" at -270,0
  slot text 2x2 "" at 30,0
  play VIPjf_d 4
sheet VK_kefu_res.plist
  VK_icon_qd_whatsapp.png 110x110 "Chat 1" #3c9a4e
  VK_icon_qd_telegram.png 110x110 "Chat 2" #4aa3c9
)";

constexpr const char* kBag = R"(
font DJ_sz_num.fnt 36 0123456789.xKMB
sheet VK_package.plist
  VK_tc_medium.png 460x560 "" #4d1a3a
  VK_tc_title_bg.png 200x56 "" #7c2450
  VK_bag_title.png 200x44 "My bag" #7c2450
  VK_bag_bg_prop.png 150x150 "" #7c2450
  VK_bag_bg_prop_num.png 24x24 "" #24101f
  VK_bag_bg_prop_tag_time.png 24x24 "" #3c5a94
  VK_bag_bg_prop_tag_zs.png 26x26 "*" #d83a3a
  VK_bag_bg_prop_details.png 310x440 "" #36132b
  VK_bag_choose.png 156x156 "" #ffe033 ring
  VK_bag_line.png 12x12 "" #a05a80
  VK_bag_line2.png 12x12 "" #a05a80
  VK_bag_bg_num.png 24x24 "" #24101f
  VK_bag_btn_puls.png 56x48 "+" #3c9a4e
  VK_bag_btn_minus.png 56x48 "-" #3c9a4e
  DJk_bq_fs.png 110x50 "FREE" #d83a3a
sheet VK_prop_img_ui.plist
  VK_prop_01.png 100x100 "Pouch" #e0b23c
  prop_gift.png 100x100 "Gift" #d9643c
  prop_frame.png 120x120 "" #ffd23c ring
sheet VK_event_ui.plist
  VK_adlb_error.png 160x160 "Empty" #7c2450
)";

}  // namespace

void WriteShopArt(const TempFolder& shipped) {
    for (const std::string& outline :
         {std::string(kShop), FormatText(kTile, "Lobby_Shop_Item", "360x250", "tile", 92),
          FormatText(kTile, "Lobby_Shop_Item_2", "320x320", "tall_tile", 120), std::string(kChooser),
          std::string(kOffers), ThreeChoices(), CannonPasses(), std::string(kVip), std::string(kBag)})
        WriteArt(shipped, outline);
}

void WriteMallArt(const TempFolder& shipped) {
    std::string captions;
    for (const auto& [shelf, caption] :
         {std::pair{"lw", "Gifts"}, {"txk", "Frames"}, {"txtx", "Effects"}, {"yxzj", "Rides"}})
        for (const char* look : {"wxz", "xz"})
            captions += FormatText("  VZ_deck_yq_%s_%s.png 130x36 \"%s\" #00000000\n", look, shelf, caption);
    WriteArt(shipped, R"(
picture VZ_deck_bg.jpg 1280x720 "" #e8d4b0
font VZ_deck_zs_num.fnt 24 0123456789
font VZ_qd_num.fnt 24 0123456789
font VZ_deck_jb_num.fnt 20 0123456789.KMB
font VZ_deck_icon_time_num.fnt 18 0123456789:
sheet lobby_skin/VZ_PropImg_src.plist
  prop_gift.png 100x100 "Gift" #d9643c
  prop_frame.png 120x120 "" #ffd23c ring
sheet VZ_ShowOff_res.plist
  VZ_deck_title.png 200x50 "Show off" #a0622d
  VZ_qd_close.png 50x50 "X" #a0622d
  VZ_deck_zs_bg.png 34x34 "" #5a3a1f
  VZ_deck_zs_icon.png 34x34 "D" #4aa3c9
  VZ_deck_zs_btn.png 34x34 "+" #3c9a4e
  VZ_deck_yq_wxz_bg.png 165x60 "" #8a6a45
  VZ_deck_yq_xz_bg.png 165x60 "" #d9a23c
  VZ_deck_bg_huojia%d.png 1..2 670x450 "" #6a4a2a
  VZ_deck_bg_huojia2_ganzi.png 620x6 "" #3a2a1a
  VZ_deck_bg_huojia2_icon_bg.png 170x170 "" #a8d0e0
  VZ_deck_bg_huojia2_icon_ts.png 130x28 "" #1a5576
  VZ_deck_bg_huojia1_name.png 150x30 "" #3a2a1a
  VZ_deck_bg_huojia1_jz.png 120x30 "" #3a2a1a
  VZ_deck_icon_using.png 44x26 "on" #3c9a4e
  VZ_deck_icon_click_%d.png 1..3 176x176 "" #ffffff40
  VZ_deck_btn_GN_bg.png 200x70 "" #3c9a4e
  VZ_deck_btn_YL_bg.png 200x70 "" #d9a23c
  VZ_deck_btn_GN_remove.png 150x36 "Take off" #00000000
  VZ_deck_btn_GN_use.png 150x36 "Wear" #00000000
  VZ_deck_btn_GN_send.png 150x36 "Send" #00000000
  VZ_deck_btn_YL_buy.png 150x36 "Buy" #00000000
  VZ_deck_btn_YL_lq.png 150x36 "Claim" #00000000
  VZ_gg_dian.png 14x14 "" #d83a3a
  VZ_deck_ydjt.png 30x110 "^" #3c9a4e
)" + captions);
}
