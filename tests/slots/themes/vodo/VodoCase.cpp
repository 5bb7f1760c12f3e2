#include "tests/slots/themes/vodo/VodoCase.h"

#include "framework/FormatText.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"
#include "slots/themes/vodo/Vodo_MainUILayer.h"
#include "slots/themes/vodo/Vodo_PopUps.h"
#include "slots/themes/vodo/Vodo_RandomTable.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

namespace {

// The three whole rows are the lines. The player's spin costs 150 coins, and a prize counts 30 times.
constexpr const char* kVodoRules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 4
ITEM_COUNT = 13
GRID_DISABLES = 1,0,0,0,1,0,0,0,0,0,0,0,1,0,0,0,1,0,0,0
GRID_DISABLES_FREE = 1,0,0,0,1,0,0,0,0,0,0,0,1,0,0,0,1,0,0,0
USE_WILDS = 0,0,1,1,1,1,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,0,10,20,50
ITEM_PRIZES_4 = 0,0,5,10,20
LINE_MODE = 2
RULE_COUNT = 3
LINE_RULES_0 = 1,5,9,13,17
LINE_RULES_1 = 2,6,10,14,18
LINE_RULES_2 = 3,7,11,15,19
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1
)";

constexpr const char* kVodoOutline = R"(
picture vodo_rule.png 680x800 "Three of a kind from the left win" #2a1c44
picture slot_loadingBG_zudiza.jpg 720x1280 "VODO" #3a2a5c
text bsaegame_msg.conf
  [slot_coution_info]
  lod_res_tip = Loading
sheet slot_frame_ui.plist
  vodo_frame_bg_base.png 136x620 " " #1c1430
  vodo_frame_bg_free.png 136x620 " " #5c1c28
  vodo_frame_fengge.png 4x234 " " #e0b040
  vodo_frame_jp_bg.png 130x88 " " #8a1c1c
  vodo_frame_jp_grand.png 150x34 "GRAND" #e0a020
  icon_kuang.png 18x18 " " #ffffff60
sheet slot_jp_ui.plist
  vodo_jp_rollbg0.png 60x277 "G" #d02828
  vodo_jp_rollbg1.png 42x194 " " #2858b0
  vodo_jp_rollbg2.png 42x194 " " #28884c
  vodo_jp_rollbg1_1.png 44x44 "X" #2858b0
  vodo_jp_win1.png 42x194 " " #ffff0070
  vodo_jp_win2.png 42x194 " " #ffff0070
sheet slot_jp_num.plist
  jp%d.png 0..9 44x56 "%d" #28884c
  jpK.png 44x56 "K" #28884c
sheet slot_fgenter.plist
  vodo_fgenter_bg.png 600x420 "FREE GAMES" #b04a20
  vodo_fgwin_zi1.png 400x70 "YOU WON" #5a2a78
  vodo_fgwin_zi2.png 400x50 "IN FREE GAMES" #5a2a78
  vodo_btn_M_bg.png 240x84 " " #3c9a4e
  vodo_btn_L_bg.png 320x84 " " #3c9a4e
  vodo_btn_M_spin.png 140x40 "SPIN" #3c9a4e
  vodo_btn_M_collect.png 180x40 "COLLECT" #3c9a4e
  vodo_btn_L_backgame.png 260x40 "BACK TO GAME" #3c9a4e
sheet slot_msgBox_zudiza.plist
  vodo_xtk_bg.png 600x162 " " #2a1c44
  vodo_btn_GN.png 200x76 " " #3c9a4e
  vodo_btn_GN_qd.png 90x30 "OK" #3c9a4e
  msgbox_exit.png 44x44 "X" #b03a3a
)";

constexpr int kMultiplierEntry = 3, kCoinEntry = 12;
constexpr int64_t kPool = 50'000, kNewPool = 80'000;

// Entry 0 is the GRAND, 1 to 8 multiply by 2 to 9, and the others pay from 1 to 9 prices of a spin.
VodoBaseInfo VodoBase(const BaseInfoBase& bets = UsualBets()) {
    VodoBaseInfo base{};
    base.stBase = bets;
    for (int entry = 1; entry < Vodo::kWheelEntries; ++entry) {
        base.iWheelKind[entry] = entry <= 8 ? Vodo::kMultiplier : Vodo::kCoinPrize;
        base.iWheelValue[entry] = entry <= 8 ? entry + 1 : entry - 8;
    }
    for (int level = 0; level < Vodo::kWheelLevels; ++level) base.iWheelBoost[level] = level + 1;
    base.llGrandPool = kPool;
    for (int bet = 0; bet < kSlotBetNum; ++bet) base.llGrandBase[bet] = (bet + 1) * 10'000;
    return base;
}

// The top cell, and the three rows below it.
using VodoGrid = std::array<int, 16>;
constexpr VodoGrid kNothing = {7, /**/ 3, 5, 8, 10, 12, /**/ 6, 9, 4, 11, 7, /**/ 10, 12, 6, 5, 9};
constexpr VodoGrid kOneLine = {7, /**/ 6, 5, 8, 10, 12, /**/ 3, 1, 3, 11, 7, /**/ 10, 12, 6, 5, 9};
constexpr VodoGrid kTwoLines = {7, /**/ 4, 4, 4, 10, 12, /**/ 3, 3, 1, 3, 3, /**/ 10, 12, 6, 5, 9};
constexpr VodoGrid kScatters = {7, /**/ 0, 5, 8, 10, 12, /**/ 6, 0, 4, 11, 7, /**/ 10, 12, 6, 0, 9};

VodoGameInfo VodoResult(const VodoGrid& grid, int64_t win = 0) {
    VodoGameInfo result{};
    for (int cell = 0; cell < 20; ++cell)
        result.iIcons[cell] = cell % 4 == 0 ? grid[0] : grid[1 + (cell % 4 - 1) * 5 + cell / 4];
    result.iWildMultiple = 1;
    result.llWinMoney = win;
    result.iWheelIndex = 1;
    return result;
}

VodoGameInfo WithWheel(VodoGameInfo result, int entry, int64_t grand = 0) {
    result.iIcons[Vodo::kWheelCell] = kWildSymbol;
    result.iWheelIndex = entry;
    result.llGrandMoney = grand;
    return result;
}

VodoGameInfo Awarded(VodoGameInfo result, int spins) {
    result.iFreeLeft = result.iFreeTotal = spins;
    return result;
}

VodoGameInfo FreeResult(VodoGameInfo result, int left, int total, int64_t won, int level = 0) {
    result.iGameType = 1;
    result.iFreeLeft = left;
    result.iFreeTotal = total;
    result.llFreeWin = won;
    result.iWheelLevel = level;
    return result;
}

// The cell that stands upright shows this.
std::function<void(ThemePlayer&)> WheelShows(int kind, int64_t value) {
    return [=](ThemePlayer& player) {
        const Slot_TurnItem* cell = player.Screen<Vodo_MainUILayer>().m_pRandomTable->TopCell();
        player.Need(cell && cell->kind == kind && cell->value == value, "the wheel has the prize on top");
        const Vec2 way =
            cell->frame->convertToWorldSpaceAR({0, 100}) - cell->frame->convertToWorldSpaceAR({});
        player.Need(std::abs(way.x) < 1 && way.y > 0, "that cell stands upright");
    };
}

Sight WheelStopped() {
    return [](const Stage&, Slot_BaseMainUILayer& screen) {
        return screen.GetMainUiType() == Slot_BaseMainUILayer::kSpinStopped &&
               !static_cast<Vodo_MainUILayer&>(screen).m_pRandomTable->IsTurning();
    };
}

std::vector<ThemeRound> VodoWins() {
    using Screen = Slot_BaseMainUILayer;
    const std::string pool =
        RoomMessage(kSlotJPInfo, VodoJPInfo{.head = {}, .iUnused = 0, .llGrandPool = kNewPool});
    constexpr int64_t kGrand = kNewPool + 30'000;
    return {
        {"loss", {Paid(VodoResult(kNothing))}},
        {"line win",
         {Paid(VodoResult(kOneLine, 300), 300)
              .Show("win", "Two lanterns and a wild win.", ReelsStopped(), 1.3f)}},
        {"big win",
         {Paid(VodoResult(kTwoLines, 1650), 1650)
              .Show("big_win", "Two lines pay eleven times the bet.", Opened(&Screen::m_pBigWin), 6)}},
        {"wheel on a multiplier",
         {Paid(WithWheel(VodoResult(kOneLine, 1200), kMultiplierEntry), 1200)
              .Show("wheel", "The wild on top has turned the wheel: the line counts four times.",
                    WheelStopped(), 1.3f)},
         WheelShows(Vodo::kMultiplier, 4)},
        {"wheel on coins",
         {Paid(WithWheel(VodoResult(kNothing, 600), kCoinEntry), 600)},
         WheelShows(Vodo::kCoinPrize, 600)},
        {"GRAND",
         {Paid(WithWheel(VodoResult(kNothing), 0, kGrand), kGrand)
              .After(pool, RoomServer::kAll)
              .Show("grand", "The wheel has stopped on the GRAND.", Opened(&Screen::m_pBonusWin), 8.5f)},
         [](ThemePlayer& player) {
             player.Need(player.stage.TextOf("grand") == "30,000", "the pool begins anew");
             player.Need(Slot_JackpotInfo::GetJackpot(kSlotVodo) == 100'000, "the lobby knows that");
         }},
    };
}

std::vector<ThemeRound> VodoFreeGames() {
    using Screen = Slot_BaseMainUILayer;
    return {
        {"free games",
         {Paid(Awarded(VodoResult(kScatters), 2))
              .ComeBack(VodoBase(InFreeGames(2, 2, 0)))
              .Show("free_games", "Three scatters win free games.", Opened(&Screen::m_pFreeGameEnter)),
          Free(FreeResult(VodoResult(kOneLine, 600), 1, 2, 600, 1), 600)
              .ComeBack(VodoBase(InFreeGames(1, 2, 600)))
              .Show("free_spin", "Each free spin turns the wheel, whose prizes grow.", WheelStopped(), 1.3f),
          Free(FreeResult(VodoResult(kOneLine, 900), 0, 2, 1500, 2), 900)
              .Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 6.5f)},
         WheelShows(Vodo::kMultiplier, 2)},
        {"free games added, without scatters at first and with a GRAND at last",
         {Paid(Awarded(VodoResult(kNothing), 1)).Tap({"PopUpButton"}),
          Free(FreeResult(VodoResult(kScatters), 1, 2, 0)),
          Free(FreeResult(WithWheel(VodoResult(kNothing), 0, 30'000), 0, 2, 0), 30'000)}},
    };
}

}  // namespace

const ThemeEntry kVodoCase([] {
    std::vector<ThemeRound> rounds = VodoWins();
    std::ranges::move(VodoFreeGames(), std::back_inserter(rounds));
    const std::map<int, std::string> texts = {{31, "A wild on top turns the wheel"},
                                              {32, "Good luck!"},
                                              {33, "Here we go!"},
                                              {34, "Fingers crossed!"},
                                              {35, "Go for the GRAND!"}};
    return ThemeCase{
        .id = kSlotVodo,
        .name = "Vodo",
        .files = {{"slot_gameConfig_zudiza.conf", kVodoRules}, {"zudizaWork.txt", NumberedTexts(texts, 35)}},
        .art = {.backgrounds = {"vodo_bg_base.jpg"},
                .sheet = "slot_icon_ui.plist",
                .symbols = "icon_%d.png",
                .captions = {"SCATTER", "WILD", "Coin", "Lantern", "Drum", "Fish", "Lion", "A", "K", "Q", "J",
                             "10", "9"},
                .width = 124,
                .fonts = {"vodo_main_GRAND_num.fnt", "vodo_jp_num2.fnt", "vodo_main_UI_bet_num.fnt"},
                .popUps = {make<Vodo_EffectFreeGameWin>(nullptr, 0, 0, 0)->Style()},
                .winFrame = {.skeleton = "eff_spine_slot_vodo_kuang", .win = {.loop = 1}},
                .outline = kVodoOutline},
        .base = Greeting(VodoBase()),
        .rounds = std::move(rounds)};
});

}  // namespace SLOTCOMMON_NS
