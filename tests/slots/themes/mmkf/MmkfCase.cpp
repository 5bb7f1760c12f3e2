#include "tests/slots/themes/mmkf/MmkfCase.h"

#include "framework/FormatText.h"
#include "slots/themes/mmkf/Mmkf_EffectFreeGameEnter.h"
#include "slots/themes/mmkf/Mmkf_PopUps.h"
#include "tests/slots/themes/LineGames.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kMmkfOutline = R"(
picture slot_frameS_cafe.png 608x302 " " #f4e4c8
picture mmkf_frame_L.png 1100x660 " " #8a5a2c
picture mmkf_rule_page%d.png 1..3 900x400 "Rules, page %d" #5a3a1c
font mmkf_frame_lamp_num.fnt 48 0123456789
font mmkf_fgwin_zi_num.fnt 36 0123456789
sheet slot_baseWordUI_cafe.plist
  mmkf_loading_left_word.png 300x80 "Wilds add up" #8a5a2c
  mmkf_loading_right_word.png 300x80 "Spin for free games" #8a5a2c
sheet mmkf_lobby_ui.plist
  mmkf_frame_bg.png 170x474 " " #1c1430
  mmkf_free_frame_bg.png 170x474 " " #3c1420
  mmkf_free_frame_light.png 534x545 " " #7a4020
  mmkf_frame_title0%d.png 1..3 560x44 "The wilds on a line add up" #8a5a2c
  mmkf_frame_lamp.png 460x120 " " #8a5a2c
  mmkf_frame_lamp_text.png 260x50 "FREE GAMES" #8a5a2c
  mmkf_btn_M_GN.png 240x84 " " #3c9a4e
  mmkf_btn_M_GN_start.png 140x40 "START" #3c9a4e
  mmkf_btn_GN.png 320x84 " " #3c9a4e
  mmkf_btn_GN_back.png 260x40 "BACK TO GAME" #3c9a4e
  mmkf_fgwin_zi_in.png 60x50 "IN" #5a2a78
  mmkf_fgwin_zi.png 250x50 "FREE GAMES" #5a2a78
  mmkf_Symbol_%d_blur.png 0..12 150x146 " " #60608080
  mmkf_btn_S_GN.png 200x76 " " #3c9a4e
  mmkf_btn_S_GN_confirm.png 90x30 "OK" #3c9a4e
sheet mmkf_rule_ui.plist
  mmkf_rule_title.png 300x50 "RULES" #8a5a2c
  mmkf_rule_page3_title.png 300x30 "Lines" #8a5a2c
  mmkf_rule_btn_jt.png 80x60 "<" #3c9a4e
  mmkf_rule_spot.png 16x16 " " #ffe000
  mmkf_rule_spot2.png 16x16 " " #404040
skeleton eff_spine_mmkf_zc
  play zc_fs 2.0, event qd_1 at 0.2, event zc at 0.5, event zp at 0.8, event rc at 1.1, event qd at 1.7
  play zp_loop 1.0
  play zc_yw 1.0, event zc1 at 0.5
)";

// The wild shows its multiplier; the balls share their pictures and carry their numbers side by side.
void WriteMmkfSkeletons(ThemeCase& theme) {
    theme.art.outline += R"(picture wild2.png 150x146 "WILD x2" #c08020
picture wild3.png 150x146 "WILD x3" #c05020
picture ball.png 420x110 " " #2858b0
)";
    theme.files["eff_spine_mmkf_Symbol_1.atlas"] = "wild2.png\n0 0 150 146 2x\n\nwild3.png\n0 0 150 146 3x\n";
    theme.files["eff_spine_mmkf_Symbol_1.json"] = R"({"slots": [{"name": "face", "attachment": "face"}],
        "skins": {"2x": {"face": {"face": {"region": "2x"}}}, "3x": {"face": {"face": {"region": "3x"}}}},
        "animations": [{"name": "Smart", "duration": 0.5}, {"name": "pay", "duration": 1}]})";
    theme.files["eff_spine_mmkf_free.atlas"] = "ball.png\n0 0 420 110 ball\n";
    for (int ball = 1; ball <= 3; ++ball) {
        std::string bones = FormatText(R"({"name": "ball", "at": [0, %d]})", 240 - 125 * ball);
        std::string slots = R"({"name": "ball", "bone": "ball", "attachment": "ball"})";
        for (int face = 0; face <= ball; ++face) {
            const std::string name = FormatText("%d_qiu_shuzi%d", ball, (ball == 1 ? 3 : ball + 3) - face);
            bones += FormatText(R"(, {"name": "%s", "parent": "ball", "at": [%d, 0]})", name,
                                100 * face - 50 * ball);
            slots += FormatText(R"(, {"name": "%s", "bone": "%s"})", name, name);
        }
        theme.files[FormatText("eff_spine_mmkf_free%d.json", ball)] =
            FormatText(R"({"bones": [%s], "slots": [%s], "animations": [{"name": "cx", "duration": 0.5},
                {"name": "zhuandong", "duration": 1}, {"name": "stop", "duration": 0.5}]})",
                       bones, slots);
    }
}

// The skeleton's second animation plays in front of the pop-up, so it must hide nothing.
Slot_PopUpStyle WithClearFront(Slot_PopUpStyle style) {
    Slot_PopUpStyle::Layer main = style.layers.front();
    main.isMain = true;
    style.layers = {{main.skeleton, main.appear, "cx_up"}, main};
    return style;
}

constexpr ThreeRows kMmkfWilds = {6, 5, 8, 10, 12, /**/ 3, 1, 1, 11, 7, /**/ 10, 12, 6, 5, 9};
constexpr ThreeRows kMmkfScatters = {0, 5, 8, 10, 12, /**/ 6, 9, 0, 11, 7, /**/ 10, 12, 6, 5, 0};
// Of the wilds in these rows.
constexpr ThreeRows kMmkfMultiples = {0, 0, 0, 0, 0, /**/ 0, 2, 3, 0, 0, /**/ 0, 0, 0, 0, 0};

template <class Record>
Record WithTurntable(Record record, const ThreeRows& rows) {
    constexpr int kValues[Mmkf::kTurntableValues] = {1, 2, 0, 1, 1, 2, 1, 1, 1};
    alignas(8) Record aligned = record;
    PutRows(aligned.iIcons, rows);
    PutRows(aligned.iWildMultiples, kMmkfMultiples);
    std::ranges::copy(kValues, aligned.iTurntable);
    return aligned;
}

MmkfGameInfo MmkfResult(const ThreeRows& rows, int64_t win = 0, int awarded = 0) {
    return WithTurntable(MmkfGameInfo{.iFreeTotal = awarded, .iFreeLeft = awarded, .llWinMoney = win}, rows);
}

MmkfBaseInfo MmkfLeftWith(const ThreeRows& rows, int left, int64_t won) {
    return WithTurntable(MmkfBaseInfo{.stBase = InFreeGames(left, 10, won)}, rows);
}

// The fourth one wins, and its wild stays to the end.
std::vector<ThemeStep> TenFreeGames() {
    using Screen = Slot_BaseMainUILayer;
    constexpr ThreeRows kStayingWild = {6, 5, 8, 10, 12, /**/ 7, 1, 9, 11, 7, /**/ 10, 12, 6, 5, 9};
    std::vector<ThemeStep> steps = {Paid(MmkfResult(kMmkfScatters, 0, 10))
                                        .ComeBack(MmkfLeftWith(kMmkfScatters, 10, 0))
                                        .Show("turntable",
                                              "The numbers on three balls add up to the free games.",
                                              Seen("turntable_total"), 8)
                                        .Show("free_games", "They are ten.", Seen("PopUpSpins"))};
    for (int left = 9; left > 6; --left)
        steps.push_back(Free(InFreeSpin(MmkfResult(kRowsOfNothing), left, 10, 0)));
    steps.push_back(Free(InFreeSpin(MmkfResult(kRowsOfOneLine, 600), 6, 10, 600), 600)
                        .ComeBack(MmkfLeftWith(kRowsOfOneLine, 6, 600)));
    for (int left = 5; left >= 0; --left)
        steps.push_back(Free(InFreeSpin(MmkfResult(kStayingWild), left, 10, 600)));
    steps[5] = steps[5].Show(
        "free_spin", "In free games a wild stays while the reels turn.",
        [](const Stage&, Screen&) { return true; }, 0.5f);
    steps.back() =
        steps.back().Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 8.5f);
    return steps;
}

std::vector<ThemeRound> MmkfRounds() {
    return {{"loss", {Paid(MmkfResult(kRowsOfNothing))}},
            {"line win", {Paid(MmkfResult(kRowsOfOneLine, 600), 600)}},
            {"two wilds",
             {Paid(MmkfResult(kMmkfWilds, 1500), 1500)
                  .Show("win", "Wilds of 2 and 3 make the line pay five times.", ReelsStopped(), 1.3f)}},
            {"free games", TenFreeGames(), [](ThemePlayer& player) {
                 player.Need(player.stage.Find("eff_spine_mmkf_basebg_dwon"), "the cafe is back");
             }}};
}

}  // namespace

const ThemeEntry kMmkfCase([] {
    ThemeCase theme{
        .id = kSlotMmkf,
        .name = "Mmkf",
        .files = {{"slot_gameConfig_kafe.conf", ThreeRowRules(13)}, {"cafeWord.txt", "Mmkf\n"}},
        .art =
            {.backgrounds = {"mmkf_bg.jpg", "mmkf_free_bg.jpg"},
             .sheet = "mmkf_sprite_ui.plist",
             .symbols = "mmkf_Symbol_%d.png",
             .captions = {"SCATTER", "WILD", "Tabby", "Ginger", "Siamese", "Persian", "Cake", "A", "K", "Q",
                          "J", "10", "9"},
             .width = 150,
             .height = 146,
             .popUps = {WithClearFront(make<Mmkf_FreeGamesCard>(nullptr, 0, nullptr)->Style()),
                        WithClearFront(make<Mmkf_EffectFreeGameWin>(nullptr, 0, 0, 0)->Style())},
             .popUpTitles = {"FREE GAMES"},
             .symbolLooks = {{.symbol = 3, .skeleton = "eff_spine_mmkf_Symbol_3", .win = {0}},
                             {.symbol = 0, .skeleton = "eff_spine_mmkf_Symbol_0", .land = {0}, .win = {1}}},
             .outline = kMmkfOutline},
        .base = Greeting(MmkfBaseInfo{.stBase = UsualBets()}),
        .rounds = MmkfRounds()};
    WriteMmkfSkeletons(theme);
    return theme;
});

}  // namespace SLOTCOMMON_NS
