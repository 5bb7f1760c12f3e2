// Placeholder art for the missile game.
#include "framework/Text.h"
#include "games/betting/missile/Missile_Table.h"
#include "tests/games/betting/missile/MissileHouse.h"
#include "tests/games/table/TableArt.h"

namespace {

constexpr const char* kMissileOutline = R"(
sheet vk_missile_ui.plist
  XK_missile_worktop_bg.png 1316x132 "" #1b1838
  XK_missile_worktop_bg_bar.png 458x12 "" #4fd0ff
  XK_missile_radar.png 126x70 "" #2c2860
  XK_missile_radar_icon_boom.png 26x26 "" #e05a3a ring
  XK_missile_bet_num_bg.png 60x60 "" #0e0c22
  XK_missile_bet_btn_1.png 56x56 "-" #3c5a94
  XK_missile_bet_btn_2.png 56x56 "+" #3c5a94
  XK_missile_bet_btn_max.png 100x56 "Max" #3c5a94
  XK_missile_btn_get.png 170x76 "Collect" #2f9d5b
  XK_missile_btn_auto_mask.png 182x70 "" #000000a0
  XK_missile_wait_tips.png 760x70 "" #10182cd0
  XK_missile_top_coin_bg.png 190x42 "" #10182c
  XK_missile_top_coin_add.png 40x40 "+" #2f9d5b
  XK_missile_set.png 76x56 "Menu" #3c5a94
  XK_missile_wifi_%d.png 1..3 30x24 "" #4fc36a
  XK_missile_set_bg.png 62x212 "" #10182c
  XK_missile_set_rule.png 60x52 "Rules" #3c5a94
  XK_missile_set_sound_1.png 60x52 "Loud" #3c5a94
  XK_missile_set_sound_2.png 60x52 "Mute" #3c5a94
  XK_missile_set_back.png 60x52 "Leave" #3c5a94
  XK_missile_rank_bg.png 276x432 "" #1b1838
  XK_missile_rank_player.png 270x40 "" #3c3480
  XK_missile_record_bg.png 212x400 "" #1b1838
  XK_missile_record_btn.png 170x44 "Hits by area" #3c5a94
  XK_missile_record_line.png 20x2 "" #3c3480
  XK_missile_record_x.png 24x24 "X" #d83a3a
  XK_missile_record_tips_bg.png 520x340 "" #262050
  XK_missile_record_tips_bg2.png 500x58 "" #1b1838
  XK_missile_record_tips_bar.png 28x20 "" #d83a3a
  XK_missile_record_tips_close.png 36x36 "X" #b03a30
  XK_missile_jp_top_bg.png 760x70 "" #1b1838
  XK_missile_jp_top_icon_rule.png 30x30 "?" #3c5a94
  XK_missile_jp_top_title.png 120x34 "Jackpot" #7a4fa3
  XK_missile_jp_top_lock.png 16x20 "" #a8b0c0
  XK_missile_jp_top_limit.png 90x20 "Streak" #1b1838
  XK_missile_jp_top_limit_bg.png 22x16 "" #3c3480
  XK_missile_jp_top_limit_bg2.png 22x16 "" #ffd040
sheet vk_missile_other.plist
  XK_missile_calculator.png 452x470 "" #262050
  XK_missile_calculator_levels.png 110x40 "Wins" #262050
  XK_missile_calculator_%d.png 0..9 90x70 "%d" #3c5a94
  XK_missile_calculator_del.png 90x150 "Del" #3c5a94
  XK_missile_calculator_yes.png 390x72 "" #f4e0b0
  XK_missile_calculator_closr.png 48x48 "X" #b03a30
  XK_missile_rule_%d.png 1..4 280x150 "Picture %d" #262050
  XK_missile_rule_close.png 48x48 "X" #b03a30
  XK_missile_popup_bg.png 810x440 "" #b8a8e8
  XK_missile_popup_bg_table.png 774x68 "" #262050
  XK_missile_popup_close.png 48x48 "X" #b03a30
sheet vk_missile_word.plist
  XK_missile_bomb_word.png 340x60 "missiles are coming" #b03a30
  VK_missile_victory_title.png 360x80 "Survived!" #b8862b
font XK_missile_bomb_num.fnt 90 0123456789
font XK_missile_jp_num.fnt 36 0123456789,.
font XK_missile_jp_num2.fnt 80 0123456789,.
scene Missile_rule.csb 0x0
  bg image 810x440
    ListView_1 list 774x360 at 18,14
      Panel_1 layout 774x80
        Text_1 text at 387,58 ""
        Text_2 text at 387,24 ""
)";

constexpr const char* kMainSkeleton = R"(skeleton vorn_main_EFF_missile
  slot boom_num 2x2 "" #00000000 at 0,60
  slot boom_text 2x2 "" #00000000 at 0,-40
  slot title 2x2 "" #00000000 at 0,110
  slot settle_text 2x2 "" #00000000 at 0,30
  slot settle_num 2x2 "" #00000000 at 0,-40
  slot page 520x300 "" #f4e6d0 at 0,40
  slot blast 150x110 "BOOM" #e05a3a
  slot dud 110x60 "Dud" #707888
  slot plane 260x60 "Aircraft" #707888 at 0,200
  slot scan 110x40 "Scanning" #2c2860 at 0,-239
  slot autoOff 182x70 "" #2c2860
  slot autoOn 182x70 "" #d8c8ff
  slot coins 110x36 "Coins" #b8862b
  slot rowHit 270x40 "" #e05a3a90
  play boom_warring 2
  play settle 2, event num_reduce at 0.8, event out at 1.8, shows page
  play settle_u 2
  play boom 1.5, shows blast
  play boom_un 1.5, shows dud
  play aircraft 1.7, shows plane
  play boom_warring_scan 1, shows scan
  play btn_auto_idle 1, shows autoOff
  play btn_auto_loop 1, shows autoOn
  play btn_prize_idle 1
  play btn_prize_collect 1.5, shows coins
  play txk_coin 1, shows coins
  play record_coin 1, shows coins
  play record_boom 1, shows rowHit
  play record_new 1
)";

// Its origin lies below the middle of the background.
std::string MainSkeletonOutline() {
    std::string outline = kMainSkeleton;
    for (int area = 1; area <= ns_brmissile::kAreas; ++area) {
        const Vec2 at = ns_brmissile::MISSILE_AREA_POS[area - 1] - Vec2{1189, 592};
        const auto add = [&](const char* animation, const char* caption, const char* color) {
            const std::string name = FormatText(animation, area);
            outline += FormatText("  slot %s 235x210 \"%s\" %s at %.0f,%.0f\n  play %s 1, shows %s\n", name,
                                  FormatText(caption, area), color, at.x, at.y, name, name);
        };
        add("num_idle%d", "%d", "#4f8d7a70");
        add("select%d", "", "#ffd040");
        add("select%d_flicker", "Safe", "#2f9d5b90");
    }
    return outline;
}

std::string PickSkeletonOutlines() {
    std::string pick =
        "skeleton vorn_jp_EFF_missile\n  slot hat 140x110 \"?\" #7a4fa3\n  slot star 44x44 \"\" #ffd040 "
        "ring\n"
        "  play jp_cx 1.6\n  play dizuo_idle 1\n  play maozi_loop 1, shows hat\n  play maozi_loop2 1, shows "
        "hat\n"
        "  play star_fly 1.4, event fly at 1, event fly_end at 1.4, shows star\n";
    std::string award = "skeleton vorn_jpaward_EFF_missile\n  play shuzi_bao 1\n";
    constexpr int kBannerY[] = {-183, -48, 94, 248};
    for (int tier = ns_brmissile::kMini; tier <= ns_brmissile::kGrand; ++tier) {
        std::string lines = FormatText(
            "  slot @Found 140x110 \"@\" #b8862b\n  slot @Name 200x36 \"@\" #3c5a94 at -445,%d\n"
            "  play star_@_open 0.5, shows @Found\n  play star_@_loop 1, shows @Found\n"
            "  play ban_@_idle 1, shows @Name\n  play ban_@_zj 1, shows @Name\n",
            kBannerY[tier - 1] + 25);
        std::string awardLines =
            "  slot @ 520x150 \"@ jackpot\" #b8862b at 0,50\n  play @ 1, shows @\n  play @_loop 1, shows @\n";
        for (std::string* text : {&lines, &awardLines}) ReplaceStr(*text, "@", ns_brmissile::TierName(tier));
        pick += lines;
        award += awardLines;
    }
    return pick + award;
}

// With the six areas on it, a little lighter than the rest.
void WriteBackground(const TempFolder& shipped) {
    constexpr int kHalfWidth = 120, kHalfHeight = 107;
    Image field = Image::blank(2378, 1236);
    const auto fill = [&field](int left, int top, int width, int height, const Color4B& color) {
        const std::vector<Color4B> row(width, color);
        for (int y = top; y < top + height; ++y)
            std::memcpy(&field.pixels[4 * (y * field.width + left)], row.data(), 4 * row.size());
    };
    fill(0, 0, field.width, field.height, {31, 61, 58, 255});
    for (const Vec2& area : ns_brmissile::MISSILE_AREA_POS) {
        fill(static_cast<int>(area.x) - kHalfWidth, field.height - static_cast<int>(area.y) - kHalfHeight,
             2 * kHalfWidth, 2 * kHalfHeight, {46, 88, 80, 255});
    }
    field.save(shipped.Write("VK_missile_bg.jpg", {}));
}

}  // namespace

void WriteMissileArt(const TempFolder& shipped) {
    WriteBackground(shipped);
    for (const std::string& outline :
         {std::string(kMissileOutline), MainSkeletonOutline(), PickSkeletonOutlines()})
        WriteArt(shipped, outline);
    const std::map<int, const char*> texts = {{6, "Please wait for the next round"},
                                              {7, "Bets of %s"},
                                              {10, "Bets begin at level %d."},
                                              {17, "Winnings"},
                                              {18, "Streak"},
                                              {19, "Auto"},
                                              {20, "%d wins"},
                                              {21, "Your area wasn't hit"},
                                              {22, "Choose an area"},
                                              {23, "Survive, and win"},
                                              {24, "Be hit, and lose"},
                                              {25, "Collect in time"},
                                              {26, "From a bet of %s"},
                                              {27, "Jackpots"},
                                              {28, "Bets from %s take part."},
                                              {29, "Fill the streak to win one."},
                                              {30, "Tier"},
                                              {31, "Bet"},
                                              {32, "%s pool"},
                                              {33, "Hits in the last %d rounds"},
                                              {34, "Start"},
                                              {35, "Collects after so many wins"},
                                              {36, "Player"},
                                              {37, "Times"},
                                              {38, "Win"},
                                              {39, "Bet on an area first"},
                                              {40, "Collect your winnings first"},
                                              {41, "%d x bet"},
                                              {42, "Betting is closed"}};
    std::vector<std::string> lines(texts.rbegin()->first, "-");
    for (const auto& [line, text] : texts) lines[line - 1] = text;
    WriteGameTexts(shipped, ns_bgame_qv_game::kMissileGame, lines);
}
