// What Bingo is drawn with in pictures.
#include "framework/FormatText.h"
#include "slots/themes/bingo/BingoArt.h"
#include "slots/themes/bingo/Bingo_PopUps.h"
#include "tests/slots/themes/bingo/BingoCase.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kBingoOutline = R"(
picture slot_bingo_loading_bg.jpg 720x1280 "BINGO" #3a2a5c
picture bingo_card.png 540x406 " " #141c34
picture bingo_reels.png 540x406 " " #100c1c
picture bingo_track.png 620x70 " " #2c5038
picture bingo_wheel.png 600x600 " " #c08820 ring
picture bingo_wheel_back.png 640x640 " " #2a1c44
picture bingo_hub.png 420x420 " " #7a2c50 ring
picture bingo_rules.png 620x800 " " #2a1c44
picture bingo_left.png 70x70 "<" #3c9a4e
picture bingo_right.png 70x70 ">" #3c9a4e
picture bingo_close.png 70x70 "X" #b03a3a
picture bingo_mini.png 110x44 "MINI" #28884c
picture bingo_minor.png 110x44 "MINOR" #2858b0
picture bingo_major.png 110x44 "MAJOR" #7a3cb0
picture bingo_mega.png 110x44 "MEGA" #c06020
picture bingo_grand.png 130x54 "GRAND" #d02828
font slot_bingo_frame_font_d.fnt 26 0123456789,.KMB
font slot_bingo_font_a.fnt 80 0123456789,
sheet slot_bingo_ui.plist
  dezoverora_icon_13.png 96x72 " " #1c78b8
  dezoverora_wheelicon_di2.png 96x72 " " #c08820
  dezoverora_frame_jpname1.png 84x22 "MINI" #28884c
  dezoverora_frame_jpname2.png 84x22 "MINOR" #2858b0
  dezoverora_frame_jpname3.png 84x22 "MAJOR" #7a3cb0
  dezoverora_frame_jpname4.png 84x22 "MEGA" #c06020
  dezoverora_frame_jpname5.png 84x22 "GRAND" #d02828
  dezoverora_frame_add.png 20x20 "+" #1c78b8
  dezoverora_frame_mbball.png 16x16 "" #f0d040
  dezoverora_heidi.png 40x40 " " #000000b0
  dezoverora_wheel_zhizhen.png 40x60 "V" #d02828
  bingo_tw%d.png 1..2 160x14 " " #806020
  slot_vertical_bott_word_averagebet.png 160x24 "AVERAGE BET"
  slot_base_bott_word_fast_2.png 80x28 "FAST"
sheet slot_bingo_word.plist
  dezoverora_menu_logo%d.png 1..4 300x44 "BINGO" #b04a20
  dezoverora_menu_logo4_2.png 300x44 "BINGO" #b04a20
  dezoverora_menu_ywzi.png 260x40 "YOU WON" #5a2a78
  dezoverora_menu_inzi.png 60x40 "IN" #5a2a78
  dezoverora_menu_exzi.png 120x40 "EXTRA" #5a2a78
  dezoverora_menu_fgzi.png 260x40 "FREE GAMES" #5a2a78
  dezoverora_menu_btnstart.png 240x76 "START" #3c9a4e
  dezoverora_menu_btncollect.png 240x76 "COLLECT" #3c9a4e
sheet slot_bingo_tips.plist
  dezoverora_tips_bg.png 600x310 " " #2a1c44
  dezoverora_tips_btn_yes.png 200x76 "OK" #3c9a4e
skeleton eff_spine_dezoverora_icon_jsk
  slot shuzi 2x2 at 0,-342
  play jsk_cx 1.0, event hei_danru at 0.2
  play jsk_zj_d 0.5
  play jsk_js_up 1.0, event qingpan at 0.5
  play jsk_xs_d 1.0, event hei_danchu at 0.5
  play jsk_zj_u 0.5
scene slot_bingo_frame.csb 0x0
  main node
    reels image 540x406 at 3,-346 picture bingo_reels.png
    bingo node
      topBg image 540x406 at 0,64 picture bingo_card.png
      bounsBg node at -310,200
        path image 620x70 at 310,110 picture bingo_track.png
      no_bounsBg node
scene slot_bingo_jackpot.csb 0x0
  main node
    top node
      grand_bg node at -250,490
        name image 130x54 at 110,38 picture bingo_grand.png
      mega_bg node at -310,435
        name image 110x44 at 55,30 picture bingo_mega.png
      major_bg node at 20,435
        name image 110x44 at 55,30 picture bingo_major.png
      minor_bg node at -310,380
        name image 110x44 at 55,30 picture bingo_minor.png
      mini_bg node at 20,380
        name image 110x44 at 55,30 picture bingo_mini.png
    turn node
      back image 640x640 picture bingo_wheel_back.png
      bg node
        rim image 600x600 picture bingo_wheel.png
        hub image 420x420 picture bingo_hub.png
        level0 image 110x44 at 0,240 picture bingo_grand.png
        level2 image 110x44 at 228,74 picture bingo_mini.png
        level4 image 110x44 at 141,-194 picture bingo_minor.png
        level6 image 110x44 at -141,-194 picture bingo_major.png
        level8 image 110x44 at -228,74 picture bingo_mega.png
)";

constexpr const char* kRulesOutline = R"(scene stot_bingo_rule.csb 0x0
  bg node
    back image 620x800 picture bingo_rules.png
    PageView pages 600x600 at -300,-250
      Panel_1 layout 600x600
        Title text at 300,300 "Diamonds fill your card"
      Panel_2 layout 600x600
%s      Panel_3 layout 600x600
      Panel_4 layout 600x600
      Panel_5 layout 600x600
    BtnLeft button 70x70 at -200,-330 picture bingo_left.png
    BtnClose button 70x70 at 0,-330 picture bingo_close.png
    BtnRight button 70x70 at 200,-330 picture bingo_right.png
)";

std::string Outline() {
    std::string outline = kBingoOutline, prizes;
    for (int i = 0; i < 5; ++i) outline += FormatText("        lable%d node turned %d\n", i, 36 + 72 * i);
    for (int i = 0; i < 4; ++i) {
        prizes += FormatText("        Image_%d node at %d,%d\n", i, 150 + 300 * (i % 2), 500 - 250 * (i / 2));
        for (int line = 0; line < 3; ++line)
            prizes += FormatText("          Text_%d text at 0,%d \"?\"\n", line, -40 * line);
    }
    return outline + FormatText(kRulesOutline, prizes);
}

// Each animation shows its picture, or nothing.
SkeletonArt Numbered(const std::string& name, const std::vector<std::string>& pictures) {
    SkeletonArt art{name};
    for (const std::string& picture : pictures)
        art.plays.emplace_back(std::to_string(art.plays.size()), picture);
    return art;
}

std::vector<SkeletonArt> Skeletons() {
    using namespace Bingo;
    const std::string blue = R"(96x72 " " #1c78b8)", gold = R"(96x72 " " #d09010)",
                      grey = R"(96x72 " " #485068)";
    const std::string centre = R"(96x72 "Wheel" #d09010)", adds = R"(460x110 "MORE DIAMONDS" #b04a20)";
    const std::string cover = R"(800x1500 " " #5a2a78)", shine = R"(100x76 " " #ffe00050)";
    const std::string row = R"(520x76 " " #ffe00050)", column = R"(100x396 " " #ffe00050)";
    const std::string bear = R"(56x44 "Bear" #8a5a2c)";
    return {Numbered(kDiamondSkeleton, {gold, blue, "", grey, blue, blue, "", gold}),
            Numbered(kLightSkeleton, {shine, column, "", "", row, shine, column}),
            Numbered(kHeroSkeleton, {"", cover, R"(96x72 "Hero" #d09010)", cover, ""}),
            Numbered(kBannerSkeleton, {R"(460x130 "BINGO!" #d02828)", adds, adds, ""}),
            Numbered(kCentreSkeleton, {centre, centre, "", centre}),
            Numbered(kTrackSkeleton, {"", R"(620x70 "Bet more for the bonus" #404040)", bear, bear}),
            Numbered(kWheelSkeleton, {R"(170x80 "SPIN" #3c9a4e)", "", "", "", "", ""})};
}

}  // namespace

ThemeArt BingoStandIns() {
    return {.backgrounds = {"slot_bingo_bg.jpg", "slot_bingo_freegame_bg.jpg", "slot_bingo_sp_bg.jpg"},
            .sheet = "slot_icon_ui.plist",
            .symbols = Bingo::kSymbolPictures,
            .captions = {"SCATTER", "WILD", "Wheel", "Hero", "Bear", "Owl", "Fox", "Hare", "A", "K", "Q", "J",
                         "10"},
            .width = 96,
            .height = 72,
            .fonts = {"slot_bingo_jp_font_d.fnt", "slot_bingo_wheel_font_d.fnt"},
            .popUps = {make<Bingo_EffectFreeGameEnter>(nullptr)->Style(),
                       make<Bingo_EffectFreeGameWin>(nullptr, 0, 0, 0)->Style(),
                       make<Bingo_EffectAddFreeGame>(nullptr, 0)->Style()},
            .skeletons = Skeletons(),
            .outline = Outline()};
}

}  // namespace SLOTCOMMON_NS
