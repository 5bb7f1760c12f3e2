#include "tests/slots/themes/fdll/FdllArtOutline.h"

#include "framework/FormatText.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kPictures = R"(
picture fdll_main_frame.png 360x440 " " #8a1c1c60
picture fdll_free_frame.png 360x440 " " #e0b04060
picture fdll_free_tips_frame.png 320x340 " " #5a2a78
picture fdll_frame_L.png 340x1040 " " #5a1c1c
picture fdll_rule_page_%d.png 1..5 600x640 "Rules, page %d" #2a1c44
sheet fdll_icon_ui.plist
  fdll_icon_101.png 76x76 "LU" #2858b0
  fdll_icon_102.png 76x76 "SHOU" #28884c
  fdll_icon_103.png 76x76 "FU" #d02828
  fdll_icon_%d.png 201..206 76x76 "JP" #e0a020
sheet fdll_roller_ui.plist
  fdll_main_frame_bg.png 130x378 " " #1c1430
  fdll_free_frame_bg.png 130x378 " " #4a1c28
  fdll_main_left_fram.png 200x76 " " #28884c
  fdll_main_left_zi.png 90x26 "SPINS" #28884c
  fdll_main_middle_fram.png 200x76 " " #d02828
  fdll_main_middle_zi.png 170x30 "JACKPOTS" #d02828
  fdll_main_right_fram.png 200x76 " " #2858b0
  fdll_main_right_icon.png 150x56 "9 10 J Q K A" #2858b0
  fdll_free_tips_x.png 64x64 "X" #d02828
  fdll_free_pic.png 660x80 "FREE GAMES" #b04a20
sheet fdll_mes_box_ui.plist
  fdll_frame_S.png 288x364 " " #5a1c1c
  fdll_btn_S_GN.png 230x78 " " #3c9a4e
  fdll_btn_S_GN_confirm.png 90x30 "OK" #3c9a4e
  fdll_btn_S_GN_start.png 120x36 "START" #3c9a4e
  fdll_btn_L.png 280x80 " " #3c9a4e
  fdll_btn_L_back.png 230x36 "BACK TO GAME" #3c9a4e
  fdll_fgwin_zi_1.png 50x36 "IN" #00000000
  fdll_fgwin_zi_2.png 230x36 "FREE GAMES" #00000000
sheet fdll_rule_ui.plist
  fdll_rule_title.png 240x50 "RULES" #5a1c1c
  fdll_rule_subtitle_%d.png 1..5 240x40 "Chapter %d" #5a1c1c
  fdll_rule_spot.png 16x16 " " #303030
  fdll_rule_spot2.png 16x16 " " #ffd040
  fdll_rule_btn_jt.png 70x70 "<" #3c9a4e
font fdll_main_JP_num.fnt 50 0123456789,
font fdll_main_left_num.fnt 60 0123456789
font fdll_fgwin_num.fnt 80 0123456789,
font fdll_freespin_num.fnt 90 0123456789
picture god0.png 120x160 "LU" #2858b0
picture god1.png 120x160 "SHOU" #28884c
picture god2.png 120x160 "FU" #d02828
)";

constexpr const char* kSkeletons = R"(
skeleton eff_spine_slot_Vivevedi_qc
  slot nothing 2x2 " " #00000000
  play into 1, event qc at 0.5
skeleton eff_spine_slot_Vivevedi_hc
  slot nothing 2x2 " " #00000000
  play into 1.5
skeleton eff_spine_slot_Vivevedi_zc
  slot nothing 2x2 " " #00000000
  play show 1, event lu at 0.1, event shou at 0.2, event fu at 0.3, event wfb at 0.6
skeleton eff_spine_slot_Vivevedi_icon_bonus
  slot bag 76x76 "BAG" #e0a020
  play cx 0.4
  play fx 0.8
skeleton eff_spine_slot_Vivevedi_mfxj
  slot nothing 2x2 " " #00000000
  play into_1_lu 1.5, event zz at 0.1, event sx at 0.4, event mfcs at 1
  play into_2_fushou 1.5, event zz at 0.1, event sx at 0.4, event mfcs at 1
skeleton eff_spine_slot_Vivevedi_fs
  slot plate 560x330 " " #b04a20 at 0,-90
  slot words 400x60 "FREE GAMES" #b04a20 at 0,-100
  slot mfcs 2x2 " " #00000000 at 0,0
  slot anniu 2x2 " " #00000000 at 0,-195
  play cx 0.6, event juese_1 at 0.2, event juese_2 at 0.4
  play loop 1
skeleton eff_spine_slot_Vivevedi_fszc
  slot nothing 2x2 " " #00000000
  play yun_qian 3, event 1 at 1.5, event 2 at 1.7, event 3 at 1.9, event UI at 2, event cj at 2.2
  play eff_qiu_fu 1.5, event luodian at 1.2
  play eff_qiu_lu 1.5, event luodian at 1.2
  play eff_b 0.6
skeleton eff_spine_slot_Vivevedi_yw
  slot title 560x110 "YOU WON" #5a2a78 at 0,140
  slot fengshu 2x2 " " #00000000 at 0,20
  slot cishu 2x2 " " #00000000 at 0,-80
  play cx_1 0.5
  play cx_loop 1
skeleton eff_spine_slot_Vivevedi_jackpotjs
  slot title 560x110 "JACKPOT" #e0a020 at 0,-50
  slot sz 2x2 " " #00000000 at 0,-170
  play MINI 0.5
  play MINI_loop 1
skeleton eff_spine_slot_Vivevedi_icon_201
  slot icon 76x76 "JP" #e0a020
)";

std::string JackpotArt() {
    struct Level {
        const char *name, *caption, *color;
    };
    constexpr Level kLevels[] = {{"mini", "MINI", "28884c"},   {"minor", "MINOR", "2858b0"},
                                 {"major", "MAJOR", "7030c0"}, {"maxi", "MAXI", "b04a20"},
                                 {"ultra", "ULTRA", "c0306a"}, {"grand", "GRAND", "a01818"}};
    std::string outline;
    for (int clip = 0; clip < 12; ++clip)
        outline += FormatText("  play number%d %s\n", clip, clip < 6 ? "0.1" : "1");
    outline += "sheet fdll_frame_ui.plist\n";
    for (int level = 0; level < 6; ++level) {
        const auto& [name, caption, color] = kLevels[level];
        outline += FormatText("  fdll_main_%s_di.png %dx%d \" \" #%s\n", name, level < 4 ? 100 : 150,
                              level < 4 ? 34 : 46, color);
        outline += FormatText("  fdll_main_%s.png 90x20 \"%s\" #%s\n", name, caption, color);
        outline += FormatText("  fdll_free_%s_di.png %dx24 \" \" #202020\n", name,
                              48 + 20 * std::max(level - 1, 0) + 8 * (level / 4));
        outline += FormatText("  fdll_free_%s_qiu.png 16x16 \" \" #ffd040\n", name);
    }
    return outline;
}

// A flat figure that sways, with the chest bones of all three gods.
std::string God(const char* file, int number) {
    return FormatText(R"(text %s
  {"bones": [{"name": "hip"}, {"name": "fudailuGame_rigging:Chest_M", "parent": "hip", "at": [0, 110, 0]},
  {"name": "fudaiChest_M", "parent": "hip", "at": [0, 110, 0]},
  {"name": "fudaifuGame_rigging:Chest_M", "parent": "hip", "at": [0, 110, 0]}],
  "meshes": [{"texture": "god%d.png", "triangles": [0, 1, 2, 0, 2, 3],
  "vertices": [[-45, 55, 0, 0, 1], [45, 55, 0, 1, 1], [35, 175, 0, 1, 0], [-35, 175, 0, 0, 0]]}],
  "animation": {"hip": {"rotation": [[0, 0, 0, -2], [300, 0, 0, 2], [600, 0, 0, -2]]}}}
)",
                      file, number);
}

}  // namespace

ThemeArt FdllArtOutline() {
    return {.backgrounds = {"fdll_mg_bg.jpg", "fdll_free_bg_1.jpg", "fdll_free_bg_2.jpg"},
            .sheet = "fdll_icon_ui.plist",
            .symbols = "fdll_icon_%d.png",
            .captions = {"", "WILD", "Dragon", "Ingot", "Peach", "Fan", "A", "K", "Q", "J", "10", "9", "?"},
            .width = 116,
            .height = 112,
            .winFrame = {.skeleton = "eff_spine_slot_Vivevedi_lxk", .win = {.loop = 0}},
            .outline = std::string(kPictures) + kSkeletons + JackpotArt() + God("Lushen.c3b", 0) +
                       God("Shoushen.c3b", 1) + God("Fushen.c3b", 2) + God("Fushen_JP.c3b", 2)};
}

}  // namespace SLOTCOMMON_NS
