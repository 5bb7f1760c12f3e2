#include "tests/games/holdem/HoldemArt.h"

#include <map>

#include "framework/FormatText.h"
#include "tests/games/table/TableArt.h"
#include "tests/kit/Art.h"

namespace {

constexpr const char* kHoldemOutline = R"(
picture VK_jjdz_game_bg.jpg 1280x720 "" #174a3c
sheet bonus_texas_game.plist
  VK_jjdz_game_head_bg1.png 110x110 "" #00000030
  VK_jjdz_game_head_bg2.png 110x110 "Sit" #2f9d5b
  VK_jjdz_game_head_frame.png 4x4 "" #00000000
  VK_jjdz_game_head_mask.png 116x72 "" #000000
  VK_jjdz_game_coin_bg.png 60x32 "" #10182c
  bonusdz_game_info_chips.png 20x20 "" #e0b63c
  VK_jjdz_game_handcard_bg1.png 320x54 "" #10182cd0
  VK_jjdz_game_handcard_bg2.png 150x12 "" #ffd040
  bonusdz_game__ui_poker_bg.png 60x60 "" #ffffff
  bonusdz_game_table_icon_time_out.png 90x30 "Offline" #555555
  VK_jjdz_game_icon_tc.png 60x28 "Leaves" #3c5a94
  VK_jjdz_game_icon_hz.png 60x28 "Moves" #3c5a94
  VK_jjdz_game_icon_ql.png 60x28 "Rises" #3c5a94
  VK_jjdz_game_tag_watch.png 96x28 "Sits out" #555555
  VK_jjdz_game_tag_check.png 96x28 "Check" #2f9d5b
  VK_jjdz_game_tag_fold.png 96x28 "Fold" #b03a30
  VK_jjdz_game_tips_bg.png 60x60 "" #10182ca0
  bonusdz_game_tips_bottom1.png 98x50 "" #25314d
  VK_jjdz_game_icon_wifi%d.png 1..3 30x24 "" #4fc36a
  bonusdz_game_icon_wifi_bottom.png 80x32 "" #10182c
  VK_jjdz_game_btn1.png 240x62 "" #2f7d5b
  VK_jjdz_game_btn3.png 240x62 "" #b8862b
  VK_jjdz_game_btn_grey.png 240x62 "" #444444
  VK_jjdz_game_btn_watch.png 150x72 "" #3c5a94
  VK_jjdz_game_btn_bonus.png 96x70 "Pays" #7a4fa3
  bonusdz_game_chips_bottome.png 60x26 "" #10182c
  bonusdz_selfinfo_bg_croupier.png 480x240 "" #25314d
  VK_jjdz_game_bet_text_ks.png 420x70 "Place your bets" #b8862b
  VK_jjdz_game_bet_text_tz.png 420x70 "No more bets" #b8862b
sheet bonus_texas_bonus.plist
  bonusdz_game_bottom2.png 60x60 "" #1b2440
  bonusdz_game_rule_bottom.png 60x60 "" #1b2440
  bonusdz_game_bonus_close.png 46x46 "X" #3c5a94
  bonusdz_game_bonus_title_bg.png 280x60 "" #25314d
  bonusdz_game_bonus_title.png 220x40 "Bonus" #25314d
  bonusdz_game_rule_title.png 220x40 "Rules" #25314d
  bonusdz_game_bonus_bottom.png 60x50 "" #10182c
  bonusdz_game_bonus_bottom2.png 60x60 "" #10182c
  bonusdz_game_bonus_qv.png 18x18 "" #e0b63c
  VK_jjdz_game_chips_bottome.png 30x4 "" #3c5a94
  VK_jjdz_rule_text%d.png 1..3 440x400 "Page %d" #25314d
sheet bonus_texas_game_guide.plist
  VK_jjdz_yd_btn.png 120x70 "" #25314d
  VK_jjdz_yd_frame.png 90x90 "" #25314d
  VK_jjdz_yd_pic.png 120x150 "Dealer" #7a4fa3
  VK_jjdz_yd_mask.png 100x64 "" #ffffff
  VK_jjdz_game_icon_arrow.png 70x44 "Tap" #d83a3a
font bonusdz_game_l_chips%d_num.fnt 1..5 30 0123456789.KM
font bonusdz_game_l_chips6_num.fnt 16 0123456789.KM
font bonusdz_common_text1.fnt 40 x0123456789
font bonusdz_common_text%d.fnt 4..5 40 +-0123456789.KM
skeleton vorn_heguan_EFF_jjdz
  slot body 120x110 "Dealer" #7a4fa3 at 0,70
  play loop 2
  play zy 0.37
  play fw 0.9
  play fp 0.7
skeleton vorn_tips1_EFF_jjdz
  slot xk_boxing_tips1_txet 440x80 "" #10182c
  play eff_spine_xk_boxing_tips1 1.5
skeleton vorn_djs_EFF_jjdz
  slot ring 150x150 "" #ffd040 ring
  play djs 15
  play xiaoshi 0.2
text shader/oval_circle.vsh
  attribute vec4 a_position;
  attribute vec4 a_color;
  uniform mat4 u_mvp;
  varying vec4 v_color;
  void main() {
  gl_Position = u_mvp * a_position;
  v_color = a_color;
  }
text shader/oval_circle.fsh
  precision mediump float;
  varying vec4 v_color;
  uniform vec2 point;
  uniform float length, height, blurryLength;
  void main() {
  float away = distance(vec2(0.0), (gl_FragCoord.xy - point) / vec2(length, height)) * length;
  gl_FragColor = v_color * smoothstep(0.75 * length - blurryLength, 0.75 * length, away);
  }
)";

std::string CardsAndChips() {
    constexpr const char* kRanks[] = {"A", "2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K"};
    constexpr const char *kSuits[] = {"D", "C", "H", "S"}, *kInks[] = {"20242c", "b03a30"};
    constexpr const char* kChips[] = {"3c5a94", "b03a30", "7a4fa3", "c76a1f", "20242c", "b8862b"};
    std::string outline = R"(sheet bonus_texas_card.plist
  bonusdz_card_bg.png 100x145 "" #f4efe0
  bonusdz_card_back.png 100x145 "" #c9a25a
  bonusdz_card_back1.png 34x48 "" #c9a25a
  bonusdz_card_bg_shado.png 100x145 "" #00000090
  bonusdz_card_bg_light.png 108x153 "" #ffd04040
  bonusdz_card_j.png 60x70 "Jack" #3c5a94
  bonusdz_card_q.png 60x70 "Queen" #3c5a94
  bonusdz_card_k.png 60x70 "King" #3c5a94)";
    for (int rank = 1; rank <= 13; ++rank) {
        for (const int red : {0, 1})
            outline += FormatText("\n  bonusdz_card_num_%d_%d.png 46x50 \"%s\" #%s", rank, red,
                                  kRanks[rank - 1], kInks[red]);
    }
    for (int suit = 0; suit < 4; ++suit) {
        for (const char* sign : {"%d_0.png 30x28", "b_%d_0.png 80x80"}) {
            outline += FormatText("\n  bonusdz_card_type_%s \"%s\" #%s", FormatText(sign, suit), kSuits[suit],
                                  kInks[1 - suit % 2]);
        }
    }
    outline += "\nsheet bonus_texas_chip.plist";
    for (int chip = 1; chip <= 6; ++chip) {
        for (const char* form : {"l_chips%d.png 116x72", "s_chips%d.png 50x34"})
            outline += FormatText("\n  bonusdz_game_%s \"\" #%s", FormatText(form, chip), kChips[chip - 1]);
    }
    return outline;
}

// A banner above the table's cards with the rate beside its word, and a small plate for the seat.
void WriteSettlement(const TempFolder& shipped) {
    const std::string name = "vorn_settlement_EFF_jjdz";
    WriteArt(shipped, "skeleton " + name + R"(
  slot banner 420x70 "Bonus" #7a4fa3
  slot plate 100x46 "" #7a4fa3)");
    const auto clip = [](const char* clipName, const char* shown) {
        return FormatText(
            R"({"name": "settlement_%s", "duration": 0.5, "slots": {"%s": {"attachment": [[0, "%s"]]}}})",
            clipName, shown, shown);
    };
    shipped.Write(name + ".skel", R"({
  "bones": [{"name": "root"}, {"name": "top", "parent": "root", "at": [0, 60]},
            {"name": "rate", "parent": "top", "at": [150, 0]}],
  "slots": [{"name": "banner", "bone": "top"}, {"name": "plate"}, {"name": "bonusdz_number", "bone": "rate"},
            {"name": "bonusdz_number1", "bone": "rate"}, {"name": "bonusdz_number3", "bone": "rate"},
            {"name": "bonusdz_number2"}, {"name": "bonusdz_number4"}],
  "animations": [{"name": "settlement_jb", "duration": 0.5}, )" +
                                      clip("bcx", "banner") + "," + clip("bxh", "banner") + "," +
                                      clip("scx", "plate") + "," + clip("sxh", "plate") + "]}");
}

const std::map<int, std::string> kHoldemTexts = {
    {2, "Check"},
    {3, "Choose your stake."},
    {4, "It's your turn."},
    {6, "Hand"},
    {7, "Pays"},
    {8, "The bonus is paid even if the dealer's hand is better."},
    {9, "Welcome! Here you play against me,!@not against the others."},
    {10, "Your stake lies on this spot. You win it if your hand beats mine."},
    {11, "The same stake goes on the bonus spot. It pays by this table."},
    {12, "You may raise once in a round. The raise lies here."},
    {13, "Let's play a hand. It costs nothing."},
    {15, "Before the flop you may check, or raise three or four stakes."},
    {16, "On the flop you may check, or raise two stakes."},
    {17, "Now it's raise or fold. With three eights, raise!"},
    {18, "You have won! Once more?"},
    {19, "Once more"},
    {20, "To the table"},
    {24, "Tap to go on"},
    {25, "Your hand is weak. Check."},
    {26, "x raise"},
    {27, "Fold"},
    {38, "The next round is about to begin."},
    {42, "Skip"},
    {43, "Sit out"},
};

const std::vector<CaptionedAnimation> kHandNames = {
    {"High card", 1.8f, "high_card"},
    {"One pair", 1.8f, "one_pair"},
    {"Two pairs", 1.8f, "two_pair"},
    {"Three alike", 3, "three_of_a_kind"},
    {"Straight", 3, "straight"},
    {"Flush", 3, "flush"},
    {"Full house", 3, "full_house"},
    {"Four alike", 3, "full_of_a_kind"},
    {"Straight flush", 3, "straight_flush"},
    {"Royal flush", 3, "royal_flush"},
};

void WriteHoldemTexts(const TempFolder& shipped) {
    constexpr int kGame = 13, kLines = 43, kFirstHandLine = 28;
    std::vector<std::string> lines(kLines, "-");
    for (const auto& [line, text] : kHoldemTexts) lines[line - 1] = text;
    for (size_t hand = 0; hand < kHandNames.size(); ++hand)
        lines[kFirstHandLine - 1 + hand] = kHandNames[hand].caption;
    WriteGameTexts(shipped, kGame, lines);
}

// Each is called by its number; from 9 to 26 they are voices.
void WriteSoundTable(const TempFolder& shipped) {
    std::string table = "[sound_name]\n";
    for (int key = 1; key <= 27; ++key)
        table += FormatText(key >= 9 && key <= 26 ? "index%d=holdem/%%s_%d_%%d\n" : "index%d=holdem/%d\n",
                            key, key);
    shipped.Write("bonusdz_sound.conf", table);
}

}  // namespace

void WriteStrengthTable(const TempFolder& shipped) {
    std::string table =
        "[different_color_cardTypeValueCof]\ncount=4\nindex1=AK\t1_13\t64\nindex3=77\t7_7\t66\nindex4=38\t3_"
        "8\t33\n"
        "[same_color_cardTypeValueCof]\ncount=2\nindex1=AKs\t1_13_s\t67\nindex2=23s\t2_3_s\n"
        "[cardTypeValueCof]\ncount=5\n";
    for (int row = 1; row <= 5; ++row) {
        const bool isDraws = row % 2 == 0;
        table += FormatText("index%d=row", row);
        for (int field = 1; field <= (isDraws ? 15 : 10); ++field)
            table += FormatText("\t%d", isDraws ? field + (row - 2) * 10 : 10 * field + (row + 1) / 2);
        table += "\n";
    }
    shipped.Write("bonusdz_cardTypeValue.conf", table);
}

void WriteHoldemArt(const TempFolder& shipped) {
    WriteArt(shipped, kHoldemOutline + CardsAndChips());
    WriteSettlement(shipped);
    WriteCaptionedSkeleton(shipped, "vorn_handtips_EFF_jjdz", "260x44", kHandNames);
    WriteCaptionedSkeleton(shipped, "vorn_winner_EFF_jjdz", "120x40",
                           {{"Winner", 1, "winner"}, {"", 1.2f, "jinbi1"}});
    WriteHoldemTexts(shipped);
    WriteSoundTable(shipped);
    WriteStrengthTable(shipped);
    shipped.Write("bonusdz_game_info.conf", "[Game_Info]\ncheck_count=3\nlevel_limit=0\n");
}
