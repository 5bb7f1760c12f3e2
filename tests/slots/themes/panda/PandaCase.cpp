#include "tests/slots/themes/panda/PandaCase.h"

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"
#include "slots/themes/panda/Panda_EffectMain.h"
#include "slots/themes/panda/Panda_MainUILayer.h"
#include "slots/themes/panda/Panda_PopUps.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

namespace {

// The rows are the lines. A spin costs 150 coins, and a prize counts 30 times.
constexpr const char* kPandaRules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 3
ITEM_COUNT = 14
USE_WILDS = 0,0,0,1,1,1,1,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,0,10,20,50
LINE_MODE = 2
RULE_COUNT = 3
LINE_RULES_0 = 0,3,6,9,12
LINE_RULES_1 = 1,4,7,10,13
LINE_RULES_2 = 2,5,8,11,14
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1
BONUS_MODE = 1
BONUS_ID = 2
BONUS_COLS = 1,1,1,1,1
)";

constexpr const char* kPandaOutline = R"(
picture panda_rule_bg.png 1160x580 " " #1d3a2a
picture panda_rule_word%d.png 1..3 900x340 "Rules, page %d" #1d3a2a
picture panda_bonusgame_word.png 900x200 "Coins stay. Fill a machine to win a jackpot." #1d3a2a
font panda_zp_nq_num.fnt 44 0123456789*
font panda_js_num1.fnt 40 0123456789
sheet panda_mianui.plist
  Panda_frame_kuang_bg.png 930x600 " " #14281c
  Panda_frame_kuang_bg2.png 930x600 " " #3c1418
  Panda_frame_icon_98.png 150x150 " " #d09a10
  Panda_frame_icon_99.png 170x150 "DOOR" #6a3a18
  Panda_frame_icon_10000.png 184x162 " " #201008
  Panda_jbp_grand.png 150x30 "GRAND" #d09a10
  Panda_jbp_major.png 150x30 "MAJOR" #7a2a90
  Panda_jbp_minor.png 150x30 "MINOR" #286090
  Panda_jbp_mini.png 150x30 "MINI" #307850
  Panda_jbp_num_bg.png 40x34 " " #101010
  Panda_spin_bg.png 178x250 " " #1d3a2a
  Panda_spin_title_freespin.png 160x32 "FREE SPINS" #1d3a2a
  Panda_spin_title_respin.png 160x32 "RESPINS" #1d3a2a
  Panda_spin_scatter.png 100x100 "SCATTER" #b04a20
  Panda_spin_scatter_jd.png 100x100 " " #000000a0
  Panda_tips.png 50x70 " " #101010
  panda_ty_bg_S.png 608x302 " " #1b2440
  panda_ty_btn_GN.png 200x76 " " #3c9a4e
  panda_ty_btn_VI_qd.png 90x30 "OK" #3c9a4e
  panda_ty_btn_VI.png 200x76 " " #7a2a90
  panda_freespins_btn_start.png 140x40 "START" #7a2a90
  panda_js_freespins.png 300x36 "FREE SPINS" #b04a20
  panda_rule_btn_back.png 240x70 "BACK" #3c9a4e
  panda_rule_btn_jt.png 80x60 "<" #3c9a4e
  panda_rule_title1.png 520x110 " " #8a1c1c
  panda_rule_title2.png 300x60 "RULES" #8a1c1c
  panda_bonusgame_title.png 400x60 "BONUS GAME" #8a1c1c
  panda_bonusgame_3spins.png 260x28 "3 RESPINS" #1d3a2a
sheet panda_zhuanpan.plist
  panda_zp_bg.png 1174x704 " " #1d3a2a
  panda_zp_wqbg.png 540x540 "" #b04a20 ring
  panda_zp_wq_RD.png 2x36 "" #00000000
  panda_zp_wq_BU.png 2x36 "" #00000000
  panda_zp_wq_PN.png 2x36 "" #00000000
  panda_zp_wq_GN.png 2x36 "" #00000000
  panda_zp_nq.png 330x330 "" #286090 ring
  panda_zp_btn.png 110x110 "SPIN" #3c9a4e
)";

using PandaSymbols = std::array<int, Panda::kCells>;  // reel by reel
constexpr PandaSymbols kNothing = {4, 5, 6, /**/ 7, 8, 9, /**/ 10, 11, 12, /**/ 4, 6, 8, /**/ 5, 7, 9};
constexpr PandaSymbols kLine = {4, 3, 6, /**/ 7, 1, 9, /**/ 10, 3, 12, /**/ 4, 6, 8, /**/ 5, 7, 9};
constexpr PandaSymbols kScatters = {0, 5, 6, /**/ 7, 8, 9, /**/ 10, 0, 12, /**/ 4, 6, 8, /**/ 5, 7, 0};

// The index of a coin's multiple. A small one is worth 150 coins, a large one 1,500.
constexpr int kSmall = 1, kLarge = 2, kNoSuchIndex = 1'000;
constexpr int64_t kPool = 50'000, kNewPool = 80'000, kMini = 3'000, kGrand = 300'000;

PandaBaseInfo PandaBase(const BaseInfoBase& bets = UsualBets()) {
    PandaBaseInfo base{.stBase = bets,
                       .iFreeGameStatusGrade = 4,
                       .iOuterValues = {{1, 2, 3, 4}, {1, 5, 6, 7}, {8, 9, 10, 0}},
                       .iInnerValues = {{1, 2, 3}, {1, 2, 3}, {1, 2, 3}},
                       .iCoinMultiples = {0, 1, 10},
                       .llGrandPool = kPool};
    constexpr int64_t kOfThirdBet[] = {kMini, 9'000, 30'000, kGrand};
    for (int jackpot = 0; jackpot < Panda::kGrand; ++jackpot)
        for (int bet = 0; bet < kSlotBetNum; ++bet)
            base.llJackpots[jackpot][bet] = kOfThirdBet[jackpot] / 3 * (bet + 1);
    return base;
}

PandaGrid GridOf(const PandaSymbols& symbols, const PandaSymbols& special = {}) {
    PandaGrid grid{};
    std::ranges::copy(symbols, grid.iIcons);
    std::ranges::copy(special, grid.iSpecial);
    return grid;
}

// Coins on the cells from `first` up to `end`.
PandaGrid Coins(int first, int end, int index, PandaGrid grid = {}) {
    for (int cell = first; cell < end; ++cell) {
        grid.iIcons[cell] = Panda::kCoin;
        grid.iSpecial[cell] = index;
    }
    return grid;
}

// The room books the win with each result.
ThemeStep Result(PandaGameInfoNotice info, const std::vector<PandaGrid>& grids) {
    info.iGridCount = static_cast<int>(grids.size());
    std::ranges::copy(grids, info.grids);
    std::string message = RoomMessage(kSlotGameInfo, info);
    message.resize(PandaGameInfoNotice::kLeastBytes + grids.size() * sizeof(PandaGrid));
    return Asked(kSlotStartReq, info.iGameType, message, info.llWinMoney);
}

ThemeStep FreeSpin(int left, int total, int64_t won, int64_t win, const PandaGrid& last, int wheel = 0) {
    return Result({.iGameType = Panda::kFreeGame,
                   .iWheelLevel = wheel,
                   .iFreeTotal = total,
                   .llFreeWin = won,
                   .iFreeLeft = left,
                   .llWinMoney = win,
                   .iFreeGameAccumNum = wheel > 0 ? 4 : 0},
                  {GridOf(kNothing), GridOf(kNothing), GridOf(kNothing), last});
}

ThemeStep Wheel(int outer, int inner, int total, int left) {
    return Asked(Panda::kWheelReq, ThemeStep::kAnyKind,
                 RoomMessage(Panda::kWheelInfo, FreeGameTurnNotice{{}, outer, inner, total, left}));
}

ThemeStep Respin(int left, const std::vector<PandaGrid>& grids, int64_t win = 0, int jackpot = 0,
                 int64_t jackpotMoney = 0) {
    return Result({.iGameType = Panda::kBonusGame,
                   .iRespinLeft = left,
                   .llWinMoney = win,
                   .iJackpot = jackpot,
                   .llJackpotMoney = jackpotMoney},
                  grids);
}

PandaBaseInfo AtWheel(int level, const BaseInfoBase& bets = UsualBets()) {
    PandaBaseInfo base = PandaBase(bets);
    base.iWheelLevel = level;
    return base;
}

PandaBaseInfo WithSavedCoins(int coins, int index) {
    PandaBaseInfo base = PandaBase();
    base.iRespinLeft = Panda::kRespins;
    std::fill_n(base.iSavedCoins[0], coins, index);
    base.iSavedCoins[1][0] = kNoSuchIndex;
    return base;
}

Sight OpenedOwn(WeakRef<Node> Panda_MainUILayer::*popUp) {
    return Opened(static_cast<WeakRef<Node> Slot_BaseMainUILayer::*>(popUp));
}

std::function<void(ThemePlayer&)> BarShows(int64_t win) {
    return [=](ThemePlayer& player) {
        player.Need(player.Screen().m_pBottomUILayer->GetShowMoney() == win, "the bar has added up the win");
        player.Need(!player.stage.Find("respins") && !player.stage.Find("free_spins"),
                    "the panels have gone");
    };
}

std::vector<ThemeRound> PandaWheels() {
    using Screen = Slot_BaseMainUILayer;
    const ThemeStep trigger = Result({.iWheelLevel = 1}, {GridOf(kScatters)});
    const PandaGrid scatters = GridOf(kScatters, {1, 1, 0, 0, 1});
    return {
        {"wheel",
         {trigger.ComeBack(AtWheel(1)).Tap({"BtnWheel"}),
          Wheel(1, 0, 2, 2)
              .ComeBack(PandaBase(InFreeGames(2, 2, 0)))
              .Show("wheel", "The wheel's two rings set the free games.", Seen("outer_ring"), 1)
              .Show("free_enter", "Two games, once.", Opened(&Screen::m_pFreeGameEnter), 1.5f),
          FreeSpin(1, 2, 300, 300, GridOf(kLine, {0, 1}))
              .ComeBack(PandaBase(InFreeGames(1, 2, 300)))
              .Show("free_spin", "Free games are played on four machines.", ReelsStopped(), 2.6f),
          FreeSpin(0, 2, 600, 300, GridOf(kLine))
              .Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 8.5f)},
         BarShows(600)},
        // The second wheel has a level and a sector that there aren't, and wins nothing.
        {"wheel_in_free_games",
         {trigger, Wheel(0, 0, 1, 1).Tap({"PopUpButton"}),
          FreeSpin(0, 1, 300, 300, scatters, 2).ComeBack(AtWheel(2, InFreeGames(0, 1, 300))),
          Wheel(0, 0, 2, 1).Tap({"PopUpButton"}), FreeSpin(0, 2, 300, 0, scatters, 9), Wheel(7, -1, 2, 0)},
         BarShows(300)}};
}

// One spin wins both features. Each is paid when it's over.
ThemeRound BonusGameAndWheel() {
    constexpr int64_t kSixCoins = 900;
    PandaBaseInfo both = WithSavedCoins(6, kSmall);
    both.iWheelLevel = 1;
    return {
        .name = "bonus_and_wheel",
        .steps = {Result({.iWheelLevel = 1, .iRespinLeft = Panda::kRespins},
                         {Coins(1, 7, kSmall, GridOf(kScatters))})
                      .ComeBack(both)
                      .Tap({"PopUpButton"}),
                  Result({.iGameType = Panda::kBonusGame, .iWheelLevel = 1, .llWinMoney = kSixCoins}, {{}})
                      .ComeBack(AtWheel(1))
                      .Tap({"PopUpButton", "BtnWheel"}),
                  Wheel(0, 0, 1, 1).ComeBack(PandaBase(InFreeGames(1, 1, 0))).Tap({"PopUpButton"}),
                  FreeSpin(0, 1, 300, 300, GridOf(kLine))},
        .check = BarShows(300),
        .isRecorded = false};
}

std::vector<ThemeRound> PandaBonusGames() {
    const auto trigger = [](int index) {
        return Result({.iRespinLeft = Panda::kRespins}, {Coins(0, 6, index, GridOf(kNothing))});
    };
    const PandaGrid full = Coins(0, Panda::kCells, 0);  // these are worth nothing
    const std::string pool = RoomMessage(kSlotJPInfo, PandaJPInfo{{}, 0, kNewPool});
    constexpr int64_t kMiniWin = kMini + 15 * 1'500 + 150, kGrandWin = kGrand + kNewPool + 6 * 150;
    return {{"bonus_small_coins",
             {trigger(kSmall).ComeBack(WithSavedCoins(6, kSmall)).Tap({"PopUpButton"}),
              Respin(3, {{}, {}, Coins(4, 5, kSmall), Coins(0, 1, kNoSuchIndex)}), Respin(0, {{}}, 1'050)},
             BarShows(1'050)},
            {"full_machine",
             {trigger(kLarge).Show("bonus_enter", "Six coins win the bonus game.",
                                   OpenedOwn(&Panda_MainUILayer::m_pBonusGameEnter)),
              Respin(3, {Coins(6, 14, kLarge), {}, {}, {}}).ComeBack(WithSavedCoins(14, kLarge)),
              Respin(3, {Coins(14, 15, kLarge), {}, {}, Coins(7, 8, kSmall)})
                  .Show("full_machine", "A full machine wins the mini jackpot.", Seen("light_mini"), 6.5f),
              Respin(0, {{}, {}, {}, {}}, kMiniWin, Panda::kMini, kMini)
                  .Show("jackpot", "It's paid at the end, with all coins.",
                        OpenedOwn(&Panda_MainUILayer::m_pJackpotWin), 8.5f)},
             BarShows(kMiniWin)},
            {"grand_jackpot",
             {trigger(kSmall).Tap({"PopUpButton"}),
              Respin(3, {full, full, full, full}, kGrandWin, Panda::kGrand, kGrand + kNewPool)
                  .After(pool, RoomServer::kAll)},
             [](ThemePlayer& player) {
                 BarShows(kGrandWin)(player);
                 player.Need(player.stage.TextOf("grand") == "300,000", "the pool begins anew");
                 player.Need(Slot_JackpotInfo::GetJackpot(kSlotPanda) == 1'000'000, "the lobby knows that");
             }}};
}

}  // namespace

const ThemeEntry kPandaCase([] {
    std::vector<ThemeRound> rounds = {
        {"loss", {Result({}, {GridOf(kNothing)})}},
        {"line_win",
         {Result({.llWinMoney = 300}, {GridOf(kLine)}).Show("win", "Two tigers and the panda win.")}}};
    std::ranges::move(PandaWheels(), std::back_inserter(rounds));
    std::ranges::move(PandaBonusGames(), std::back_inserter(rounds));
    rounds.push_back(BonusGameAndWheel());
    return ThemeCase{
        .id = kSlotPanda,
        .name = "Panda",
        .files = {{"panda_game_config.conf", kPandaRules},
                  {"panda.txt", NumberedTexts({{10, "Enough scatters!!@The wheel turns again."}}, 10)}},
        .art = {.backgrounds = {"Panda_bg.jpg"},
                .sheet = "panda_icon.plist",
                .symbols = "Panda_frame_icon_%d.png",
                .captions = {"SCATTER", "WILD", "COIN", "Tiger", "Rooster", "Lotus", "Bamboo", "A", "K", "Q",
                             "J", "10", "9"},
                .width = 166,
                .height = 148,
                .fonts = {"Panda_jbp_num.fnt", "Panda_spin_num.fnt", "Panda_respin_num1.fnt",
                          "Panda_respin_num2.fnt", "panda_zp_wq_num.fnt"},
                .popUps = {make<Panda_EffectFreeGameEnter>(nullptr)->Style(),
                           make<Panda_EffectFreeGameWin>(nullptr, 0, 0)->Style(),
                           make<Panda_EffectBonusWin>(nullptr, Panda::kMini, 0)->Style()},
                .popUpTitles = {"FREE SPINS", "YOU HAVE WON", "JACKPOT"},
                .winFrame = Panda_EffectMain::Style().winFrame,
                .outline = kPandaOutline,
                .captioned = {{"eff_spine_slot_panda_respinjm", 240, 60, {{"loop", "FULL"}}}}},
        .base = Greeting(PandaBase()),
        .rounds = std::move(rounds),
        .recorded = {kSlotGameInfo, Panda::kWheelInfo}};
});

}  // namespace SLOTCOMMON_NS
