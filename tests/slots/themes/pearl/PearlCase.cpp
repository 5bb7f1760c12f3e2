#include "tests/slots/themes/pearl/PearlCase.h"

#include "slots/themes/pearl/Pearl_GameLogic.h"
#include "slots/themes/pearl/Pearl_Style.h"
#include "tests/slots/themes/LineGames.h"
#include "tests/slots/themes/pearl/ChoiceGameArt.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kPearlOutline = R"(
picture pearl_freegame_xz_bg.jpg 1280x720 "Each dragon guards other free games" #1c2c4c
font pearl_freegame_free_num.fnt 32 0123456789,x
sheet pearl_game_ui.plist
  pearl_frame_icon_1_%d.png 0..6 150x150 "WILD" #c08020
  pearl_frame_icon_zl.png 60x60 " " #e8e8ff
  pearl_freegame_free_x.png 50x60 "x" #00000000
  pearl_freegame_free_bg.png 169x169 " " #2a1c44
  pearl_freegame_wild.png 90x36 "WILD" #c08020
  pearl_freegame_or.png 44x32 "or" #2a1c44
sheet pearl_freegame_ui.plist
  pearl_freegame_xz_dragon_WT_zi.png 160x200 "White" #808890
  pearl_freegame_xz_dragon_BK_zi.png 160x200 "Black" #303038
  pearl_freegame_xz_dragon_BU_zi.png 160x200 "Blue" #2858b0
  pearl_freegame_xz_dragon_PL_zi2.png 160x200 " " #7a2a90
  pearl_freegame_xz_dragon_PL_zi.png 150x60 "Mystery" #7a2a90
  pearl_freegame_xz_dragon_RD_zi.png 160x200 "Red" #b03030
  pearl_freegame_xz_dragon_GOLD_zi.png 160x200 "Gold" #c08020
  pearl_freegame_xz_dragon_GN_zi.png 160x200 "Green" #28884c
  pearl_freegame_%d.png 1..2 60x44 "%d" #7a2a90
  pearl_freegame_zi2.png 140x30 "free games" #7a2a90
  pearl_freegame_zi3.png 140x30 "wilds pay" #7a2a90
  pearl_freegame_BS_4.png 140x30 "x10 x15 x30" #7a2a90
)";

PearlBaseInfo PearlBase(const BaseInfoBase& bets = UsualBets(), int freeWon = 0) {
    return {.stBase = bets,
            .iFreeWon = freeWon,
            .iMultiples = {{2, 3, 5}, {3, 5, 8}, {5, 8, 10}, {8, 10, 15}, {10, 15, 30}, {15, 30, 40}}};
}

constexpr ThreeRows kPearlLine = {6, 5, 8, 10, 12, /**/ 3, 13, 3, 11, 7, /**/ 10, 12, 6, 5, 9};
constexpr ThreeRows kPearlAndWild = {6, 5, 8, 10, 12, /**/ 3, 13, 1, 11, 7, /**/ 10, 12, 6, 5, 9};
constexpr ThreeRows kPearlScatters = {0, 5, 8, 10, 12, /**/ 6, 0, 4, 11, 7, /**/ 10, 12, 0, 5, 9};

// All its pearls and wilds multiply.
PearlGameInfo PearlResult(const ThreeRows& rows, int64_t win = 0, int pearl = 1, int wild = 1) {
    alignas(8) PearlGameInfo result{.iWildMultiple = wild, .llWinMoney = win, .iPearlMultiple = pearl};
    PutRows(result.iIcons, rows);
    std::ranges::fill(result.iFeatureFlags, 1);
    return result;
}

ThemeStep PearlTrigger(const ThreeRows& rows, const std::string& tap) {
    PearlGameInfo result = PearlResult(rows);
    result.iFreeWon = ChoiceGame::kChoicePending;
    return Paid(result).Tap({tap});
}

ThemeStep PearlChoice(int offer, int games, int row) {
    const PearlSelectFreeGameNotice notice{{}, games, games, games, offer, row};
    return Asked(kSelectFreeGameReq, offer, RoomMessage(kSelectFreeGameNotice, notice));
}

std::function<void(ThemePlayer&)> PearlShows(const std::string& multiple) {
    return [=](ThemePlayer& player) {
        player.Need(player.stage.Find("pearl_multiple") && player.stage.TextOf("pearl_multiple") == multiple,
                    "the pearl shows " + multiple);
        player.Need(!player.stage.Find("wild_title"), "the wild's multipliers are gone");
    };
}

std::vector<ThemeRound> PearlRounds() {
    using Screen = Slot_BaseMainUILayer;
    return {
        {"loss", {Paid(PearlResult(kRowsOfNothing))}},
        {"pearl",
         {Paid(PearlResult(kPearlLine, 900, 3), 900)
              .Show("pearl", "A pearl is a wild, and triples the win.", ReelsStopped(), 2.8f)},
         PearlShows("3")},
        {"line win",
         {Paid(PearlResult(kRowsOfOneLine, 300), 300)
              .Show("win", "Two fish and a wild win.", ReelsStopped(), 2.2f)},
         [](ThemePlayer& player) {
             player.Need(!player.stage.Find("pearl_multiple"), "the pearl has gone");
         }},
        {"the first offer",
         {PearlTrigger(kPearlScatters, "Offer0"),
          PearlChoice(0, 2, 0).ComeBack(PearlBase(InFreeGames(2, 2, 0), 2)),
          Free(InFreeSpin(PearlResult(kRowsOfOneLine, 600, 1, 2), 1, 2, 600), 600)
              .ComeBack(PearlBase(InFreeGames(1, 2, 600))),
          Free(InFreeSpin(PearlResult(kPearlAndWild, 900, 2, 3), 0, 2, 1500), 900)
              .Show("free_spin", "In free games the wild's multiplier joins the pearl's.", ReelsStopped(), 3)
              .Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 10.5f)},
         PearlShows("6")},
        {"the mystery, without three scatters",
         {PearlTrigger(kRowsOfNothing, "Dragon3")
              .ComeBack(PearlBase(UsualBets(), ChoiceGame::kChoicePending))
              .Show("choice", "Seven dragons offer free games.", Opened(&Screen::m_pFreeGameEnter), 0),
          PearlChoice(3, 1, 4).Show("mystery", "The mystery card tells what the room has drawn.",
                                    Seen("pearl_freegame_BS_4.png"), 0.5f),
          Free(InFreeSpin(PearlResult(kRowsOfNothing), 0, 1, 0))}},
    };
}

}  // namespace

const ThemeEntry kPearlCase([] {
    ThemeArt art = ChoiceGameArt(PearlStyle(), Pearl::kChoiceSkeleton, 37);
    art.captions = {"SCATTER", "",  "Envelope", "Fish", "Turtle", "Lion", "Coin",
                    "A",       "K", "Q",        "J",    "10",     "9",    "PEARL"};
    art.outline += kPearlOutline;
    const std::string pearl = R"(120x120 "PEARL| | " #805020)";  // beside the reels, with its multiplier
    art.skeletons.push_back({Pearl::kPearlSkeleton,
                             {{"comes", pearl},
                              {"multiplies", pearl},
                              {"flashes", ""},
                              {"waits", pearl},
                              {"lands", ""},
                              {"lands_behind", ""},
                              {"shines", ""},
                              {"wins", R"(150x150 "PEARL" #d09a10)"}}});
    return ThemeCase{
        .id = kSlotPearl,
        .name = "Pearl",
        .files = {{"slot_gameConfig_pearl.conf", ThreeRowRules(14)}, {"pearlWord.txt", "Pearl\n"}},
        .art = std::move(art),
        .base = Greeting(PearlBase()),
        .rounds = PearlRounds(),
        .recorded = {kSlotGameInfo, kSelectFreeGameNotice}};
});

}  // namespace SLOTCOMMON_NS
