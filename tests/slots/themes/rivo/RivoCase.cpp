#include "tests/slots/themes/rivo/RivoCase.h"

#include "framework/FormatText.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"
#include "slots/themes/rivo/Rivo_GameLogic.h"
#include "slots/themes/rivo/Rivo_PopUps.h"
#include "tests/slots/themes/PotGameCase.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kRivoOutline = R"(
picture lanterns47_lod_bg.jpg 1280x720 "RIVO" #5c2a34
picture lanterns47_fw_bg.jpg 1280x720 " " #6a1c1c
picture lanterns47_tc_bg_M.png 440x440 " " #4a1420
picture lanterns47_tc_bg_L.png 560x620 " " #4a1420
picture slot_rule%d_lanterns47.png 1..3 900x380 "Page %d of the rules" #2a1c44
sheet lanterns47_frame_u.plist
  lanterns47_bg_frame_bg.png 880x450 " " #1c1430
  lanterns47_bg_frame.png 1020x600 " " #00000000
  lanterns47_fw_bg.png 210x210 "?" #c89020
  bg_line.png 4x420 " " #e0b040
  bg_hong.png 320x44 " " #8a1c1c
  bg_lan.png 290x44 " " #1c3c8a
  bg_zi.png 320x44 " " #5a1c8a
  bg_lv.png 320x44 " " #1c6a3a
  rivo_jbp_grand.png 100x30 "GRAND" #8a1c1c
  rivo_jbp_major.png 100x30 "MAJOR" #5a1c8a
  rivo_jbp_minor.png 100x30 "MINOR" #1c3c8a
  rivo_jbp_mini.png 80x30 "MINI" #1c6a3a
  rivo_goldpays.png 110x40 "GOLD PAYS" #a07818
  rivo_gold_title.png 360x50 "GOLD SYMBOLS" #a07818
  rivo_gold_word.png 640x44 "Higher bets bring better symbols" #4a1420
  rivo_youwin_infreesoins.png 160x40 "FREE SPINS" #5a2a78
  rivo_btn_L_GN.png 260x76 " " #3c9a4e
  rivo_btn_L_GN_back.png 200x36 "BACK TO GAME" #3c9a4e
  rivo_rule_btn_left.png 70x70 "<" #a07818
  rivo_rule_btn_right.png 70x70 ">" #a07818
  rivo_rule_point1.png 20x20 " " #606060
  rivo_rule_point2.png 20x20 " " #ffd040
)";

constexpr const char* kRivoSymbols[] = {"SCATTER", "WILD", "Bird", "Ship", "Turtle", "Ingot",
                                        "Coins",   "Fish", "Fan",  "Drum", "Tea",    "A",
                                        "K",       "Q",    "J",    "10",   "9"};

// In the list of golden symbols, and in the bar's line about a win.
std::string SmallRivoSymbols() {
    std::string outline = "sheet lanterns47_frame_u.plist\n";
    for (int symbol = 0; symbol < std::ssize(kRivoSymbols); ++symbol) {
        outline += FormatText("  rivo_icon_%d_m.png 80x46 \"%s\"\n", symbol, kRivoSymbols[symbol]);
        outline += FormatText("  rivo_icon_%d_mini.png 60x26 \"%s\"\n", symbol, kRivoSymbols[symbol]);
    }
    return outline;
}

// Four animations for each jackpot.
CaptionedSkeleton RivoTiles() {
    CaptionedSkeleton tiles{"slot_babyEff_lanterns47", 210, 210, {}};
    for (const std::string level : {"GRAND", "MINOR", "MINI", "MAJOR"})
        for (const char* what : {"turn", "idle", "near", "win"})
            tiles.animations.push_back({level + what, what == std::string("win") ? level + "!" : level});
    return tiles;
}

constexpr int64_t kRivoPool = 50'000;

RivoBaseInfo RivoBase(const BaseInfoBase& bets = UsualBets(), int jackpot = 0) {
    auto base = PotGameBase<RivoBaseInfo>(bets);
    base.iPotStage[0] = 5;
    base.iPotStage[1] = 10;
    base.iBonusType = jackpot;
    base.llGrandPool = kRivoPool;
    return base;
}

constexpr SeenGrid kRivoNothing = {5, 7, 8, 9, 12, /**/ 6, 13, 14, 15, 16, /**/ 11, 12, 5, 7, 8};
constexpr SeenGrid kRivoWin = {5, 7, 6, 9, 12, /**/ 6, 1, 14, 15, 16, /**/ 13, 12, 5, 7, 8};
constexpr SeenGrid kRivoWild = {5, 7, 8, 9, 12, /**/ 6, 13, 14, 1, 16, /**/ 11, 12, 5, 7, 8};
constexpr SeenGrid kRivoScatters = {0, 7, 8, 9, 12, /**/ 6, 0, 14, 15, 16, /**/ 11, 12, 5, 0, 8};

struct RivoSpin {
    SeenGrid grid = kRivoNothing;
    int64_t win = 0;
    int type = 0, left = 0, total = 0;
    int64_t won = 0;
    int jackpot = 0;
};

RivoGameInfo RivoResult(const RivoSpin& spin) {
    alignas(8) RivoGameInfo result{};
    PutByColumns(spin.grid, result.iIcons);
    result.llWinMoney = spin.win;
    result.iGameType = spin.type;
    result.iFreeLeft = spin.left;
    result.iFreeTotal = spin.total;
    result.llFreeWin = spin.won;
    result.iBonusType = spin.jackpot;
    result.llGrandPool = kRivoPool;
    return result;
}

// The answer knows nothing of the jackpot, nor of free games.
ThemeStep RivoClaim(int64_t coins) {
    RivoGameInfo answer = RivoResult({.type = 2});
    answer.llGrandPool = 0;
    return Spun(2, answer, coins);
}

// The guide's spin is only shown; the next one is paid again.
void SpinWithTheGuideFirst(ThemePlayer& player) {
    Slot_BaseMainUILayer& screen = player.Screen();
    const int64_t coins = Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney;
    screen.CallBackNewPlayerStartGame();
    player.Await([] { return SlotHouse::IsIdle(); }, "the guided spin ends");
    player.Need(screen.m_pBottomUILayer->GetShowMoney() == 5'000'000, "its win is shown");
    player.Need(Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney == coins && player.house.Requests().empty(),
                "it costs and pays nothing");
    player.house.TapSpin();
}

std::vector<ThemeRound> RivoRounds() {
    using Screen = Slot_BaseMainUILayer;
    return {
        {"loss", {Paid(RivoResult({}))}},
        {"line win",
         {Paid(RivoResult({kRivoWin, 300}), 300)
              .Show("win", "A wild completes three symbols.", ReelsStopped(), 1.3f)}},
        {.name = "a new player's first spin",
         .steps = {Paid(RivoResult({kRivoWin, 300}), 300)},
         .begin = SpinWithTheGuideFirst,
         .isRecorded = false},
        {"free games, with added ones",
         {Paid(RivoResult({kRivoScatters, 0, 0, 1, 1}))
              .ComeBack(RivoBase(InFreeGames(1, 1, 0)))
              .Show("free_games", "Three scatters win free games.", Opened(&Screen::m_pFreeGameEnter), 0.3f),
          Free(RivoResult({kRivoScatters, 450, 1, 1, 2, 450}), 450)
              .ComeBack(RivoBase(InFreeGames(1, 2, 450))),
          Free(RivoResult({kRivoWin, 300, 1, 0, 2, 750}), 300)
              .Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 8.5f)},
         NeedMaxBetButton},
        {"a MINOR",
         {Paid(RivoResult({.grid = kRivoWild, .jackpot = 2}))
              .Tap(BonusCards())
              .ComeBack(RivoBase(UsualBets(), 2))
              .Show("pick", "The pot has burst; three equal tiles win their jackpot.", LastCardTurned(),
                    1.2f),
          RivoClaim(6000).Show("jackpot", "The MINOR is paid.", Opened(&Screen::m_pBonusWin), 8.5f)}},
        {"a GRAND that the bet hasn't unlocked",
         {Paid(RivoResult({.jackpot = 4})).Tap(BonusCards()), RivoClaim(12'000 + kRivoPool)},
         [](ThemePlayer& player) {
             NeedText("grand", "12,000")(player);
             player.Need(Slot_JackpotInfo::GetJackpot(kSlotRivo) == 40'000,
                         "the lobby knows of the new pool");
         }},
        {.name = "a MINI in free games",
         .steps = {Paid(RivoResult({kRivoNothing, 0, 0, 2, 2})),
                   Free(RivoResult({kRivoWin, 300, 1, 1, 2, 300, 1}), 300)
                       .Tap(BonusCards())
                       .ComeBack(RivoBase(InFreeGames(1, 2, 300), 1)),
                   RivoClaim(3000), Free(RivoResult({kRivoNothing, 0, 1, 0, 2, 300}))},
         .isRecorded = false},
    };
}

}  // namespace

const ThemeEntry kRivoCase([] {
    return ThemeCase{
        .id = kSlotRivo,
        .name = "Rivo",
        .files = {{"slot_lanterns47_cf.conf", kWaysRules}, {"lanterns47Word.txt", PotGameTexts()}},
        .art = {.backgrounds = {"lanterns47_bg_1.jpg", "lanterns47_free_bj.jpg"},
                .sheet = "lanterns47_icon_u.plist",
                .symbols = "rivo_icon_%d.png",
                .captions = {std::begin(kRivoSymbols), std::end(kRivoSymbols)},
                .width = 156,
                .height = 126,
                .fonts = {"lanterns47_youwin_n2.fnt"},
                .popUps = {make<Rivo_EffectFreeGameEnter>(nullptr)->Style(),
                           make<Rivo_EffectFreeGameWin>(nullptr, 0, 0, 0)->Style(),
                           make<Rivo_EffectBonusWin>(nullptr, 2, 0, 0)->Style()},
                .popUpTitles = {"FREE SPINS", "YOU HAVE WON", "JACKPOT"},
                .winFrame = {.skeleton = "slot_winframeEff_lanterns47", .win = {.loop = 1}},
                .outline = kRivoOutline + SmallRivoSymbols(),
                .captioned = {RivoTiles()}},
        .base = Greeting(RivoBase()),
        .rounds = RivoRounds()};
});

}  // namespace SLOTCOMMON_NS
