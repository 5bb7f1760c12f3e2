#include "tests/slots/themes/bandito/BanditoCase.h"

#include "framework/FormatText.h"
#include "slots/themes/bandito/Bandito_EffectMain.h"
#include "slots/themes/bandito/Bandito_GameLogic.h"
#include "slots/themes/bandito/Bandito_PopUps.h"
#include "tests/slots/themes/CascadeRounds.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kBanditoRules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 4
ITEM_COUNT = 11
USE_WILDS = 0,0,1,1,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,0,2,4,8
ITEM_PRIZES_4 = 0,0,2,4,8
LINE_MODE = 1
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1
)";

constexpr const char* kBanditoOutline = R"(
sheet bandito_frame_ui.plist
  slot_xm_game_db_2.png 804x554 " " #2a1a10
  slot_xm_game_db_4.png 330x330 " " #a87828 ring
  VK_slot_dezav_symbol_0_1.png 138x124 " " #ffd020
  VK_slot_dezav_symbol_%d_0.png 0..10 110x120 " " #6a5a48
sheet bandito_tip_ui.plist
  slot_xm_respin_fg.png 420x60 "FREE SPINS" #b04a20
  slot_xm_respin_wz.png 520x40 "The wheel keeps its multiplier" #5a2a78
  slot_xm_respin_zfg.png 420x60 "MORE FREE SPINS" #b04a20
  slot_xm_xm_js_bt.png 520x46 "WON IN THESE FREE SPINS" #b04a20
  slot_xm_js_btn.png 240x70 " " #3c9a4e
  slot_xm_js_btn_wz.png 140x40 "START" #3c9a4e
  slot_xm_js_btn_wz_2.png 180x40 "COLLECT" #3c9a4e
sheet vk_slot_bandito_res/bandito_rule_ui.plist
  slot_xm_rule_btn_fy.png 16x16 " " #707070
  slot_xm_rule_btn_fy1.png 16x16 " " #ffd020
  slot_xm_rule_btn_1.png 70x60 ">" #a87828
  slot_xm_rule_btn.png 200x60 " " #3c9a4e
  slot_xm_rule_bg.png 120x36 "BACK" #3c9a4e
scene bandito_rule.csb 0x0
  Panel_1 node
    Text text "Equal symbols from the left win, and go"
  Panel_2 node
    Text text "Each fall turns the wheel"
  Panel_3 node
    Text text "Three scatters win free spins"
skeleton slot_role_Eff_xm
  slot Bandito 150x340 at -520,-60
  play loading_transition 1.2, event ui at 0.3, event wheel at 0.8
  play idle 2
picture slot_role_Eff_xm.png 152x342 "Bandito" #5a6a78
skeleton slot_nearwin_Eff_xm
  slot left 6x504 at -70,7
  slot right 6x504 at 64,7
picture slot_wheel_Eff_xm.png 2x2
text slot_wheel_Eff_xm.atlas
  slot_wheel_Eff_xm.png
  0 0 1 1 nothing
text slot_wheel_Eff_xm.skel
)";

// It really turns, and brings the next label to the right.
std::string WheelSkeleton() {
    std::string bones = R"({"name":"hub"})", slots = R"({"name":"wheel"})";
    std::string plays =
        R"({"name":"idle1","duration":0.1},{"name":"back","duration":0.6,"events":[[0.3,"back"]]})";
    for (int n = 1; n <= 6; ++n) {
        const int angle = 60 * (n - 1);
        bones += FormatText(R"(,{"name":"spoke%d","parent":"hub","rotation":%d})", n, angle);
        bones += FormatText(R"(,{"name":"end%d","parent":"spoke%d","at":[116,0]})", n, n);
        slots += FormatText(R"(,{"name":"num%d","bone":"end%d"})", n, n);
        plays += FormatText(R"(,{"name":"%dto%d","bones":{"hub":{"rotation":[[0,%d],[0.4,%d]]}}})", n,
                            n % 6 + 1, -angle, -angle - 60);
    }
    return FormatText(R"(  {"bones":[%s],"slots":[%s],"animations":[%s]})", bones, slots, plays) +
           "\nfont slot_xm_game_num.fnt 72 0123456789,x\n";
}

BanditoGameInfoNotice BanditoResult(const CascadeState& state) {
    BanditoGameInfoNotice result{.resultType = state.gameType,
                                 .freeTotal = state.freeTotal,
                                 .freeLeft = state.freeLeft,
                                 .freeWin = state.freeWin,
                                 .stepIndex = state.index,
                                 .stepWin = state.win,
                                 .spinWin = state.spinWin,
                                 .maxWin = state.maxWin,
                                 .freeWinCredit = state.freeWin};
    std::ranges::copy(state.grid, result.grid);
    return result;
}

std::string BanditoGreeting(const CascadeState& state) {
    BanditoBaseInfoNotice base{.stBase = state.Bets(),
                               .stepIndex = state.index,
                               .stepWin = state.win,
                               .spinWin = state.spinWin,
                               .maxWinMultiple = CascadeGame::kMaxMultiple,
                               .roleWinRatio = 1,
                               .lastMultiple = state.multiple,
                               .lastBetCost = state.freeWin};
    std::ranges::copy(state.grid, base.lastGrid);
    return Greeting(base);
}

CascadeGame BanditoGame() {
    return {
        .grids = {{{40, 30, 60,      70, /**/ 80, 90, 31,       100, /**/ 50, 20,
                    30, 80, /**/ 60, 70, 90,      20, /**/ 100, 50,  60,      90},
                   {90, 40, 60,      70, /**/ 80, 90, 10,       100, /**/ 40, 50,
                    20, 80, /**/ 60, 70, 90,      20, /**/ 100, 50,  60,      90},
                   {20, 90, 60,      70, /**/ 50, 80, 90,       100, /**/ 70, 50,
                    20, 80, /**/ 60, 70, 90,      20, /**/ 100, 50,  60,      90}}},
        .newCells = {0, 4, 8},
        .idleCell = 19,
        .multipleOf = [](bool isFree, int index,
                         int earlierFalls) { return 1 + index + (isFree ? earlierFalls : 0); },
        .result = [](const CascadeState& state) { return RoomMessage(kSlotGameInfo, BanditoResult(state)); },
        .greeting = BanditoGreeting,
        .chainLine = "After the fall the wild wins; the wheel's x2 flies to the score.",
        .freeGameLine = "Three scatters have fallen, and win free spins.",
        .chainSight = Seen("flying multiple"),
        .chainSeconds = 0.58f};
}

}  // namespace

const ThemeEntry kBanditoCase([] {
    const CascadeGame game = BanditoGame();
    std::vector<ThemeRound> rounds = CascadeRounds(game);
    rounds[2].steps[0] =
        rounds[2].steps[0].Show("near_win", "Two scatters: the board comes closer.", Seen("nearwin"), 1.5f);
    BanditoGameInfoNotice warning = BanditoResult({.grid = game.grids[2]});
    warning.prizeWarning = 1;
    rounds.push_back({"prize warning", {Paid(warning)}, NeedWholeBoard});
    // Its art gets the events that the pop-up waits for by itself.
    Slot_PopUpStyle added = make<Bandito_EffectAddFreeGame>(nullptr, 0)->Style();
    added.dimmer = {.inEvent = "increase", .outEvent = "out"};
    return ThemeCase{
        .id = kSlotBandito,
        .name = "Bandito",
        .files = {{"slot_gameConfig_bandito.conf", kBanditoRules}, {"banditoWord.txt", NumberedTexts({}, 9)}},
        .art = {.backgrounds = {"slot_xm_freegame_bj.jpg", "slot_xm_basegame_bj.jpg"},
                .sheet = "bandito_sprite_ui.plist",
                .symbols = "VK_slot_dezav_symbol_%d.png",
                .captions = {"SCATTER", "WILD", "Mask", "Gun", "Hat", "Flask", "A", "K", "Q", "J", "10"},
                .width = 120,
                .height = 108,
                .popUps = {make<Bandito_EffectFreeGameEnter>(nullptr)->Style(), added,
                           make<Bandito_EffectFreeGameWin>(nullptr, 0, 0, 0)->Style()},
                .winFrame = Bandito_EffectMain::Style().winFrame,
                .symbolLooks = Bandito_EffectMain::Style().symbols,
                .outline =
                    kBanditoOutline + WheelSkeleton() + GoldFrameOutline("slot_S_gold_Eff_xm", 138, 124)},
        .base = BanditoGreeting({}),
        .rounds = std::move(rounds)};
});

}  // namespace SLOTCOMMON_NS
