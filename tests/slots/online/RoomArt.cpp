// What the 777 room is drawn with in pictures.
#include "slots/online/vu777/machine/PayRows.h"
#include "tests/kit/Paint.h"
#include "tests/slots/online/TableRoom.h"

namespace SLOTONLINE_NS {

namespace {

constexpr const char* kLoading = R"(
picture crazy7_lod_b.jpg 1280x720 "777 ROOM" #3a1020
sheet crazy7_lod_u.plist
  cz777_loading_pro2.png 290x66 " " #14060c
  cz777_loading_f_%d.png 1..5 52x52 " " #f0c040
  cz777_loading_icon_%d.png 1..4 42x42 "-" #504060
  cz777_loading_icon_%d.png 5..8 42x42 "7" #c02030
  cz777_loading_word6.png 110x26 "Loading" #3a1020
font gamebase_loading_zi.fnt 24 0123456789%
)";

constexpr const char* kMachine = R"(
picture cz777_lobby_slot.png 1020x680 " " #7a1424
picture cz777_lobby_slot1.png 720x284 " " #efe6d2
picture cz777_lobby_slot1_1.png 720x284 " " #8fc2ff
font cz777_lobby_number4.fnt 24 0123456789,
font cz777_lobby_number5.fnt 24 .
sheet cz777_sprite_ui.plist
  cz777_icon_1.png 190x96 "777" #c81e2e
  cz777_icon_2.png 160x96 "77" #d8621e
  cz777_icon_3.png 120x96 "7" #8a2ec0
  cz777_icon_4.png 190x96 "BAR BAR" #2a8a44
  cz777_icon_5.png 160x96 "BAR" #2456b8
  cz777_feature_1.png 160x100 "x10" #a07010
  cz777_feature_2.png 160x100 "x5" #a07010
  cz777_feature_3.png 160x100 "x2" #a07010
  cz777_feature_4.png 160x100 "S" #207878
  cz777_feature_5.png 160x100 "SS" #207878
  cz777_feature_6.png 180x100 "RESPIN" #2456b8
sheet cz777_lobby_ui.plist
  cz777_lobby_slot2.png 210x244 " " #f4d890
  cz777_lobby_slot2_1.png 210x244 " " #ffe040
  cz777_lobby_number_frame1.png 164x28 " " #08080c
  cz777_lobby_number_frame2.png 150x28 " " #08080c
  cz777_lobby_line.png 96x26 "" #ffd02050
  cz777_lobby_line2.png 96x26 "" #00000018
  cz777_lobby_arrow.png 26x26 ">" #f0c040
  cz777_btn_L.png 240x76 " " #c89018
  cz777_btn_L_word.png 110x30 "OK" #c89018
  cz777_youwin_word.png 178x56 "" #2456b8
sheet cz777_top_ui.plist
  cz777_lobby_goldbg.png 350x66 " " #2a0a12
  cz777_lobby_goldbg2.png 120x50 " " #2a0a12
  cz777_lobby_btn.png 44x44 "+" #3c9a4e
  cz777_btn_setting.png 60x60 "=" #7a1424
  cz777_btn_sound1.png 70x70 "Sound" #7a1424
  cz777_btn_sound2.png 70x70 "Mute" #7a1424
  cz777_btn_quit.png 70x70 "Quit" #7a1424
)";

constexpr const char* kSeats = R"(
sheet cz777_lobby_ui.plist
  cz777_lobby_head1.png 80x80 "free" #2a1a30
  cz777_lobby_head.png 94x94 "" #f0c04018
  cz777_lobby_headbg.png 116x76 "" #14060c60
  cz777_lobby_information_bg1.png 430x160 " " #30142c
  cz777_lobby_information_bg2.png 470x330 " " #30142c
  cz777_lobby_information_bg4.png 60x36 " " #14060c
  cz777_lobby_information_f1.png 68x68 "" #000000a0
  cz777_lobby_information_f2.png 68x68 " " #5a2850
  cz777_lobby_information_f3.png 68x68 "" #ffffff30
  cz777_lobby_information_vip.png 30x16 "VIP" #a07010
sheet com_vorn_game_userinfo_res.plist
  Com_grxx_dj_icon_1.png 60x44 "slipper" #5a2850
  Com_grxx_dj_icon_2.png 60x44 "beer" #5a2850
  Com_grxx_dj_icon_3.png 60x44 "durian" #5a2850
  Com_grxx_dj_icon_4.png 60x44 "egg" #5a2850
  Com_grxx_dj_icon_5.png 60x44 "kiss" #5a2850
  Com_grxx_dj_icon_6.png 60x44 "money" #5a2850
  Com_grxx_dj_icon_vip%d.png 1..6 44x44 "*" #5a2850
  Com_grxx_game_man.png 34x34 "M" #2456b8
  Com_grxx_game_female.png 34x34 "F" #c8307a
  VK_plcommon_info_level.png 34x28 " " #2456b8
font vorn_grxx_exp_num.fnt 20 0123456789
skeleton eff_spine_crazy777_bigwintx
  slot face 76x76 at 0,0
  play tier4 1.5, event liwu at 1.0
  play tier1 1.5, event liwu at 1.0
  play tier2 1.5, event liwu at 1.0
  play extra 1.0, event liwu at 0.5
  play tier3 1.5, event liwu at 1.0
)";

constexpr const char* kWindows = R"(
picture frame_crazy7_s.png 608x302 " " #30142c
picture cz777_frame_L.png 1000x600 " " #30142c
picture cz777_rule_1.png 860x340 "Any three symbols on the line win." #14060c
picture cz777_rule_2.png 860x340 "The fourth reel multiplies or respins." #14060c
sheet crazy7_btn_ui.plist
  cz777_btn_yellow.png 200x76 " " #c89018
  cz777_btn_yellow_word.png 90x30 "OK" #c89018
  cz777_btn_blue.png 200x76 " " #2456b8
  cz777_btn_blue_word.png 110x30 "CANCEL" #2456b8
sheet cz777_rule_ui.plist
  cz777_rule_word.png 160x44 "RULES" #30142c
  cz777_rule_2_title.png 300x36 "FEATURES" #14060c
  cz777_rule_spot.png 16x16 "" #5a2850
  cz777_rule_spot2.png 16x16 "" #f0c040
  cz777_rule_arrow.png 60x60 "<" #5a2850
font cz777_youwin_number.fnt 72 0123456789,
font cz777_youwin_number2.fnt 40 0123456789
)";

std::vector<SkeletonArt> Skeletons() {
    const std::string sevens = R"(620x260 "777" #c81e2e)", result = R"(620x150 "RESPINS" #2456b8)";
    const std::string sticks = R"(70x70 "GIFT" #e040a0)", lucky = R"(70x70 "LUCKY" #3c9a4e)";
    const std::string row = R"(176x34 "" #ffd02060)";
    return {
        {"eff_spine_cz777_777bj",
         {{"cx_down", sevens}, {"cx_up", ""}, {"loop", sevens}},
         {{"shuzi", {0, -180}}}},
        {"eff_spine_cz777_bj",
         {{"cx_down", result}, {"cx_up", ""}, {"loop", result}, {"boom", ""}},
         {{"wenzi", {0, 110}}, {"shuzi", {0, -125}}, {"btn", {0, -220}}}},
        {"eff_spine_cz777_respin", {{"animation", R"(620x260 "RESPIN" #2456b8)"}}},
        {"eff_spine_cz777_liwu",
         {{"fly", lucky}, {"land", lucky}, {"sticks_fly", sticks}, {"sticks_land", sticks}}},
        {"eff_spine_crazy777_zjktx", {{"row", row}, {"row_loop", row}, {"wide", row}, {"wide_loop", row}}},
    };
}

}  // namespace

void WritePayCaptions(const TempFolder& shipped) {
    constexpr const char* kCaptions[kPayRows] = {"3 x 777", "3 x 77",   "3 x 7",     "3 x BAR BAR", "3 x BAR",
                                                 "any 7s",  "any BARs", "any three", "S",           "SS"};
    constexpr Vec2 kUpperLeft{-495, 290};  // of the picture, in the machine
    Image table = Image::blank(960, 170);
    for (int row = 0; row < kPayRows; ++row) {
        std::vector<Area> areas{{.width = row < kRowOfS ? 120 : 40,
                                 .height = 28,
                                 .caption = kCaptions[row],
                                 .color = Color4B(42, 10, 18, 255)}};
        const Image caption = PaintAreas(areas);
        const int x = static_cast<int>(kPayRowPlaces[row].x - kUpperLeft.x) - 84 - caption.width;
        const int y = static_cast<int>(kUpperLeft.y - kPayRowPlaces[row].y) - 14;
        for (int line = 0; line < caption.height; ++line)
            std::copy_n(&caption.pixels[4 * line * caption.width], 4 * caption.width,
                        &table.pixels[4 * ((y + line) * table.width + x)]);
    }
    table.save(shipped.Write("cz777_lobby_0.png", {}));
}

ThemeArt RoomArt() {
    return {.backgrounds = {"cz777_lobby_bg.jpg"},
            .skeletons = Skeletons(),
            .outline = std::string(kLoading) + kMachine + kSeats + kWindows};
}

}  // namespace SLOTONLINE_NS
