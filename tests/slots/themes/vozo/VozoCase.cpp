#include "tests/slots/themes/vozo/VozoCase.h"

#include "slots/framework/slotlobby/Slot_JackpotInfo.h"
#include "slots/themes/vozo/Vozo_GameLogic.h"
#include "slots/themes/vozo/Vozo_Style.h"
#include "tests/slots/themes/LineGames.h"
#include "tests/slots/themes/pearl/ChoiceGameArt.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kVozoBonusRules = "BONUS_MODE = 1\nBONUS_ID = 2\nBONUS_COLS = 1,1,1,1,1\n";

constexpr const char* kVozoOutline = R"(
font vodo_frame_JP_grand_num.fnt 26 0123456789,
font vodo_frame_JP_major_num.fnt 26 0123456789,
font vodo_frame_JP_minor_num.fnt 26 0123456789,
font vodo_frame_JP_mini_num.fnt 26 0123456789,
font vozo_freegame_xz_hb_num.fnt 24 0123456789
font vozo_freegame_lh_num.fnt 60 0123456789*
sheet vozo_frame_ui.plist
  vodo_frame_JP_bg.png 52x56 " " #6a1c1c
  vodo_frame_JP_grand.png 90x30 "GRAND" #d02828
  vodo_frame_JP_major.png 64x26 "MAJOR" #7a2a90
  vodo_frame_JP_minor.png 64x26 "MINOR" #2858b0
  vodo_frame_JP_mini.png 44x26 "MINI" #28884c
  vozo_frame_icon_1_%d.png 1..5 150x150 "WILD %d" #c08020
  vozo_freegame_dragon_bg.png 190x190 " " #2a1c44
  vozo_js_freegame.png 460x56 "      free games" #5a2a78
sheet vozo_word_ui.plist
  vozo_js_jp_grand.png 300x70 "GRAND" #d02828
sheet vozo_freegame_ui.plist
  vozo_freegame_xz_dragon_BK_zi.png 170x190 "20 games" #303038
  vozo_freegame_xz_dragon_PL_zi.png 170x190 "15 games" #7a2a90
  vozo_freegame_xz_dragon_BU_zi.png 170x190 "10 games" #2858b0
  vozo_freegame_xz_dragon_RD_zi.png 170x190 "8 games" #b03030
  vozo_freegame_xz_dragon_GN_zi.png 170x190 "5 games" #28884c
  vozo_freegame_xz_hb.png 170x26 " " #6a1c1c
)";

constexpr int64_t kVozoPool = 50'000, kVozoNewPool = 80'000;
constexpr int64_t kVozoGrand = kVozoNewPool + 30'000, kVozoMini = 30;  // with the player's bet, the third

VozoBaseInfo VozoBase(const BaseInfoBase& bets = UsualBets(), int freeWon = 0) {
    VozoBaseInfo base{.stBase = bets, .iFreeWon = freeWon, .llGrandPool = kVozoPool};
    for (int jackpot = 0, coins = 10; jackpot < Vozo::kGrand; ++jackpot, coins *= 10)
        for (int bet = 0; bet < kSlotBetNum; ++bet) base.llJackpots[jackpot][bet] = (bet + 1) * coins;
    return base;
}

constexpr ThreeRows kVozoBonuses = {2, 5, 8, 10, 12, /**/ 6, 9, 2, 11, 7, /**/ 10, 12, 6, 2, 9};
constexpr ThreeRows kVozoScatters = {3, 0, 8, 10, 12, /**/ 6, 9, 0, 11, 7, /**/ 10, 12, 6, 0, 9};

VozoGameInfo VozoResult(const ThreeRows& rows, int64_t win = 0, int freeWon = 0, int wild = 1) {
    alignas(8) VozoGameInfo result{.iWildMultiple = wild, .iFreeWon = freeWon, .llWinMoney = win};
    PutRows(result.iIcons, rows);
    return result;
}

VozoGameInfo WithPick(VozoGameInfo result) {
    result.iJackpot = 1;
    return result;
}

ThemeStep VozoPick(int jackpot, int64_t coins) {
    return Asked(kSlotStartReq, Vozo::kPickRequest,
                 RoomMessage(Vozo::kBonusInfoNotice, VozoBonusInfoNotice{{}, jackpot, coins}), coins);
}

// Of the option of five games, so many are played here.
ThemeStep VozoChoice(int games) {
    return Asked(kSelectFreeGameReq, 4,
                 RoomMessage(kSelectFreeGameNotice, VozoSelectFreeGameNotice{{}, 5, games, games}));
}

std::vector<ThemeRound> VozoRounds() {
    using Screen = Slot_BaseMainUILayer;
    constexpr int kPending = ChoiceGame::kChoicePending;
    const std::vector<std::string> collect = {"PopUpButton"};
    return {
        {"loss", {Paid(VozoResult(kRowsOfNothing))}},
        {"line win",
         {Paid(VozoResult(kRowsOfOneLine, 300), 300)
              .Show("win", "Two fish and a wild win.", ReelsStopped(), 2.2f)}},
        {"grand",
         {Paid(WithPick(VozoResult(kVozoBonuses)))
              .After(RoomMessage(kSlotJPInfo, VozoJPInfo{{}, 0, kVozoNewPool}), RoomServer::kAll)
              .Tap({"BonusCard1"})
              .Show("pick", "Three envelopes: one of them is to be picked.", Opened(&Screen::m_pBonusLayer),
                    0),
          VozoPick(Vozo::kGrand, kVozoGrand)
              .Tap(collect)
              .Show("grand", "It has held the grand, whose coins run up.", Opened(&Screen::m_pBonusWin), 2)},
         [](ThemePlayer& player) {
             player.Need(player.stage.TextOf("grand") == "30,000", "the pool begins anew");
             player.Need(Slot_JackpotInfo::GetJackpot(kSlotVozo) == kVozoNewPool + 100'000,
                         "the lobby has heard of the pool");
             player.Need(player.stage.Find("minor_glow") && !player.stage.Find("major_glow"),
                         "three bonus symbols light the two small jackpots");
         }},
        {"free games, and more of them",
         {Paid(VozoResult(kVozoScatters, 0, kPending))
              .Tap({"Offer4"})
              .ComeBack(VozoBase(UsualBets(), kPending))
              .Show("choice", "Five dragons offer free games.", Opened(&Screen::m_pFreeGameEnter), 0),
          VozoChoice(1),
          Free(InFreeSpin(VozoResult(kVozoScatters, 0, 5), 2, 3, 0))
              .Show("added", "Scatters add free games.", Opened(&Screen::m_pAddFreeGame)),
          Free(InFreeSpin(VozoResult(kRowsOfOneLine, 900, 5, 3), 1, 3, 900), 900)
              .ComeBack(VozoBase(InFreeGames(1, 3, 900), 5))
              .Show("free_spin", "The chosen dragon is the wild, and triples the win.", ReelsStopped(), 2.2f),
          Free(InFreeSpin(VozoResult(kRowsOfNothing, 0, 5), 0, 3, 900)).Tap(collect)}},
        {"a pick before the choice and one in the last free game, all without their symbols",
         {Paid(WithPick(VozoResult(kRowsOfNothing, 0, kPending))).Tap({"BonusCard0"}),
          VozoPick(Vozo::kMini, kVozoMini).Tap({"PopUpButton", "Dragon4"}), VozoChoice(1),
          Free(WithPick(InFreeSpin(VozoResult(kRowsOfNothing, 0, 5), 0, 1, 0))).Tap({"BonusCard0"}),
          VozoPick(Vozo::kMini, kVozoMini).Tap(collect)},
         {},
         {},
         false},
    };
}

}  // namespace

const ThemeEntry kVozoCase([] {
    ThemeArt art = ChoiceGameArt(VozoStyle(), Vozo::kChoiceSkeleton, 29);
    art.captions = {"SCATTER", "WILD", "BONUS", "Fish", "Turtle", "Lion", "Coin",
                    "A",       "K",    "Q",     "J",    "10",     "9"};
    art.outline += kVozoOutline;
    art.captioned = {{Vozo::kBonusSkeleton,
                      150,
                      150,
                      {{"lands", "BONUS"},
                       {"waits", "PICK"},
                       {"unused", ""},
                       {"grand", "GRAND"},
                       {"major", "MAJOR"},
                       {"mini", "MINI"},
                       {"minor", "MINOR"}}}};
    return ThemeCase{.id = kSlotVozo,
                     .name = "Vozo",
                     .files = {{"slot_gameConfig_duzava5.conf", ThreeRowRules(13) + kVozoBonusRules},
                               {"duzava5Word.txt", "Vozo\n"}},
                     .art = std::move(art),
                     .base = Greeting(VozoBase()),
                     .rounds = VozoRounds(),
                     .recorded = {kSlotGameInfo, Vozo::kBonusInfoNotice, kSelectFreeGameNotice}};
});

}  // namespace SLOTCOMMON_NS
