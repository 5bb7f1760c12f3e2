#include "tests/slots/themes/ace/AceCase.h"

#include "slots/families/cascade/CellCode.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/ace/Ace_EffectMain.h"
#include "slots/themes/ace/Ace_PopUps.h"
#include "tests/slots/themes/CascadeRounds.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

// clang-format off
const std::vector<int>
    kAcesWin    = {40, 30, 60, 70,   80, 90, 31, 100,   50, 70, 30, 80,   60, 70, 90, 50,   100, 50, 60, 90},
    kKingsWin   = {40, 90, 60, 70,   80, 90, 20, 100,   50, 70, 40, 80,   60, 70, 90, 50,   100, 50, 60, 90},
    kNoCardWins = {50, 90, 60, 70,   80, 90, 50, 100,   50, 70, 60, 80,   60, 70, 90, 50,   100, 50, 60, 90};
// clang-format on

namespace {

constexpr const char* kCardRules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 4
ITEM_COUNT = 11
USE_WILDS = 0,0,0,1,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,0,2,4,8
ITEM_PRIZES_4 = 0,0,2,4,8
LINE_MODE = 1
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1
)";

// "@" is the style's word, "$" its name, and "~" begins the pictures of its strip.
constexpr const char* kCardOutline = R"(
sheet $_game_ui.plist
  VK_slot_@_symbol_12.png 134x172 " " #e8e4dc
  VK_slot_@_symbol_13.png 134x172 " " #e0a010
  VK_slot_@_symbol_14.png 120x158 " " #ffd840
  slot_@_vk_bgame_bg2.png 720x440 " " #14301e
  ~%d.png 1..3 620x70 " " #14301e
  ~wz%d.png 1..5 560x40 "Golden cards that win turn into jokers" #14301e
  slot_@_vk_bc_num_2.png 500x400 "x2" #d09a10
  slot_@_vk_bc_num_4.png 500x400 "x4" #d09a10
  VK_slot_@_jrfree_wz.png 420x60 "FREE SPINS" #b04a20
  VK_slot_@_zcjrfree_wz.png 420x60 "MORE FREE SPINS" #b04a20
  VK_slot_@_zcjrfree_wz2.png 420x46 "COINS WON" #b04a20
  VK_slot_@_zcjrfree_wz3.png 420x46 "AND SPINS PLAYED" #b04a20
  VK_slot_@_jrfree_btn.png 240x70 " " #3c9a4e
  VK_slot_@_jrfree_btnwz.png 140x40 "START" #3c9a4e
  VK_slot_@_zcjrfree_btnwz.png 180x40 "COLLECT" #3c9a4e
sheet $_rule_ui.plist
  VK_slot_@_rule_drop2.png 16x16 " " #707070
  VK_slot_@_rule_drop.png 16x16 " " #ffd020
  VK_slot_@_rule_btn2.png 70x60 "<" #a87828
  VK_slot_@_rule_btn.png 200x60 " " #3c9a4e
  VK_slot_@_rule_btnwz.png 120x36 "BACK" #3c9a4e
font slot_@_vk_bc_num.fnt 44 0123456789x
font slot_@_vk_bc2_num.fnt 44 0123456789x
skeleton slot_wild_Eff_@
  slot JOKER 134x172
  slot joker 110x140
  slot back 134x172
  play back_appear 0.2, shows back
  play back_loop 1, shows back
  play S_flip 0.5, shows joker
  play S_idle 1, shows joker
  play S_win_appear 1, shows joker
  play G_flip 0.5, shows JOKER
  play G_idle 1, shows JOKER
  play G_win_appear 1, shows JOKER
  play G_split 1.2, event split at 1, shows JOKER
  play G_split_fly 1, shows JOKER
  play G_split_appear 0.3, shows JOKER
picture slot_wild_Eff_@.png 134x172 "JOKER" #c0306a
text slot_wild_Eff_@.atlas
  slot_wild_Eff_@.png
  0 0 134 172 JOKER
  0 30 134 112 joker
  0 0 134 60 back
skeleton slot_neahit_Eff_@
  slot left 6x720 at -70,0
  slot right 6x720 at 70,0
scene $_rule.csb 0x0
)";

std::string CardOutline(const Ace_Style& style) {
    std::string outline;
    for (const char letter : std::string_view(kCardOutline))
        outline += letter == '@'   ? style.word
                   : letter == '$' ? style.name
                   : letter == '~' ? style.strip.pictures
                                   : std::string(1, letter);
    for (int page = 1; page <= style.rulePages; ++page)
        outline += FormatText("  Panel_%d node\n    Text text \"Page %d of the rules\"\n", page, page);
    return outline;
}

ThemeArt CardArt(const Ace_Style& style) {
    const char *plate = R"(76x60 " " #24483c)", *lit = R"(76x60 " " #d09a10)";
    return {
        .backgrounds = {style.Art("slot_%s_vk_bgame_bg.jpg"), style.Art("slot_%s_vk_fgame_bg.jpg")},
        .sheet = style.File("sprite_ui.plist"),
        .symbols = "VK_slot_" + style.word + "_symbol_%d.png",
        .captions = {"SCATTER", "JOKER", "joker", "A", "K", "Q", "J", "Spade", "Heart", "Club", "Diamond"},
        .width = 104,
        .height = 130,
        .popUps = {make<Ace_EffectFreeGameEnter>(nullptr, style, 0)->Style(),
                   make<Ace_EffectAddFreeGame>(nullptr, style, 0)->Style(),
                   make<Ace_EffectFreeGameWin>(nullptr, style, 0, 0)->Style()},
        .symbolLooks = {Ace_EffectMain::Style(style).symbols.front()},
        .skeletons = {{style.Art("slot_multiple_Eff_%s"),
                       {{"num_idle", plate}, {"num_idle_G", lit}, {"num_change_d", lit}, {"num_fly", ""}},
                       {{"num", {}}, {"num_G", {}}}},
                      {style.Art("slot_S_WR_Eff_%s"), {{"win_d", ""}}, {{"card", {}}}},
                      {style.Art("slot_preheat_Eff_%s"),
                       {{"preheat", R"(600x120 "A PRIZE IS NEAR" #c02020)"}}}},
        .outline = CardOutline(style)};
}

AceResult CardResult(const CascadeState& state) {
    AceResult result = CardStep(state.grid, state.index, state.win / state.multiple, state.multiple,
                                state.spinWin - state.win);
    result.resultType = state.gameType;
    result.freeTotal = state.freeTotal;
    result.freeLeft = state.freeLeft;
    result.freeWin = state.maxWin > 0 && state.freeTotal > 0 ? state.maxWin : state.freeWin;
    result.spinWin = state.spinWin;
    result.maxWin = state.maxWin;
    return result;
}

std::string CardGreeting(const AceResult& last, const BaseInfoBase& bets, int64_t booked) {
    AceBaseInfoNotice base{.stBase = bets,
                           .frameLevel2Factor = 1,
                           .frameLevel3Factor = 2,
                           .stepIndex = last.stepIndex,
                           .stepWin = last.stepWin,
                           .frameWin = last.frameWin,
                           .winOffset = last.winOffset,
                           .spinWin = last.spinWin,
                           .maxWinMultiple = CascadeGame::kMaxMultiple,
                           .lastBetCost = booked};
    std::ranges::copy(last.grid, base.lastGrid);
    std::ranges::copy(last.goldenTurn, base.goldenTurn);
    return Greeting(base);
}

// One golden ace turns into a small joker, the other into a big one with two copies. The room books the win
// before the chain is over.
ThemeRound Jokers(std::string (*message)(const AceResult&)) {
    constexpr int kBig = 10, kCopies[] = {13, 16};
    AceResult aces = CardStep(kAcesWin, 0, 60), jokers = CardStep(kKingsWin, 1, 0, 2, 60);
    aces.grid[0] = aces.stopGrid[0] = jokers.grid[0] = jokers.stopGrid[0] = 50;
    aces.grid[kBig] = aces.stopGrid[kBig] = 31;
    aces.goldenTurn[kBig] = 2;
    jokers.grid[kBig] = jokers.stopGrid[kBig] = 10;
    for (const int copy : kCopies) {
        aces.goldenTurn[copy] = 2;
        jokers.grid[copy] = 10;
    }
    ThemeStep first = Asked(kSlotStartReq, 0, message(aces), 60);
    first.comeBack = CardGreeting(aces, UsualBets(), 60);
    return {
        "jokers",
        {first, Asked(kSlotStartReq, 0, message(jokers))
                    .Show("jokers", "Two golden cards have turned into jokers; the big one sends out copies.",
                          Seen("flying joker"), 0.25f)}};
}

// The grid that brings it is the last one.
void EndAtHighestWin(ThemeRound& round) {
    const int64_t coins = round.steps.back().coins;
    round.steps.pop_back();
    round.steps.back().coins = coins;
}

}  // namespace

AceResult CardStep(const std::vector<int>& grid, int index, int64_t win, int multiple, int64_t before) {
    AceResult result{.stepIndex = index,
                     .stepWin = win,
                     .frameWin = win * multiple,
                     .winOffset = before + win,
                     .spinWin = before + win * multiple};
    for (int cell = 0; cell < std::ssize(grid); ++cell) {
        result.grid[cell] = result.stopGrid[cell] = grid[cell];
        result.goldenTurn[cell] = CellCode::IsFramed(grid[cell]);
    }
    return result;
}

void NeedCards(ThemePlayer& player, const Ace_Style& style) {
    for (int cell = 0; cell < Ace::kCells; ++cell) {
        const Slot_BaseIcon* card = player.Screen().m_pRoller[cell / Ace::kRows]->RowIcon(cell % Ace::kRows);
        const int code = CellCode::Of(card->getIconId(), card->getIconKind() == 1);
        const float y = Ace::kCellHeight * (Ace::kRows - 0.5f - cell % Ace::kRows);
        player.Need(code == style.result.grid[cell] && card->isVisible() && card->getPositionY() == y,
                    FormatText("cell %d shows its card; it has %d", cell, code));
    }
}

ThemeCase CardGameCase(int id, const std::string& name, const Ace_Style& style,
                       std::string (*message)(const AceResult&)) {
    const CascadeGame game{
        .grids = {kAcesWin, kKingsWin, kNoCardWins},
        .newCells = {0, 6, 10},
        .idleCell = 19,
        .multipleOf =
            [](bool isFree, int index, int) {
                return std::array{1, 2, 3, 5}[index] * (isFree ? 2 : 1);
            },
        .result = [message](const CascadeState& state) { return message(CardResult(state)); },
        .greeting =
            [](const CascadeState& state) { return CardGreeting(CardResult(state), state.Bets(), 0); },
        .chainLine = "The joker wins with two kings, and the x2 flies to that win.",
        .freeGameLine = "Three scatters have fallen, and win free spins.",
        .chainSight = Seen("flying multiple"),
        .chainSeconds = 0.5f};
    std::vector<ThemeRound> rounds = CascadeRounds(game);
    rounds.push_back(Jokers(message));
    AceResult warning = CardStep(kNoCardWins, 0, 0);
    warning.prizeWarning = 1;
    rounds.push_back({"prize warning", {Asked(kSlotStartReq, 0, message(warning))}});

    // The bar never hears of the highest win.
    const std::map<std::string, int64_t> kOnTheBar = {
        {"two wins", 180}, {"free games", 660}, {"useless answers", 390}, {"jokers", 60}};
    for (ThemeRound& round : rounds) {
        if (round.name.starts_with("highest win")) EndAtHighestWin(round);
        if (round.name == "near win")
            round.steps[0] = round.steps[0].Show("near_win", "After two scatters the cards come one by one.",
                                                 Seen("NearWin"), 5);
        const auto found = kOnTheBar.find(round.name);
        round.check = [&style, won = found == kOnTheBar.end() ? -1 : found->second](ThemePlayer& player) {
            const int64_t shown = player.Screen().m_pBottomUILayer->GetShowMoney();
            player.Need(won < 0 || shown == won, FormatText("the bar shows %d; it has %d", won, shown));
            NeedCards(player, style);
        };
    }
    return {
        .id = id,
        .name = name,
        .files = {{style.File("game_config.conf"), kCardRules}, {style.name + ".txt", NumberedTexts({}, 15)}},
        .art = CardArt(style),
        .base = game.greeting({}),
        .rounds = std::move(rounds)};
}

const ThemeEntry kAceCase([] {
    return CardGameCase(kSlotAce, "Ace", AceStyle(), [](const AceResult& result) {
        return RoomMessage(kSlotGameInfo, AceGameInfoNotice{.result = result});
    });
});

}  // namespace SLOTCOMMON_NS
