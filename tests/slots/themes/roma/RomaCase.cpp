#include "tests/slots/themes/roma/RomaCase.h"

#include "framework/FormatText.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/themes/roma/Roma_EffectMain.h"
#include "slots/themes/roma/Roma_GameLogic.h"
#include "slots/themes/roma/Roma_PopUps.h"
#include "tests/slots/themes/CascadeRounds.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

namespace {

std::string RomaRules() {
    std::string rules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 3
ITEM_COUNT = 9
USE_WILDS = 0,0,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3
ITEM_PRIZES_5 = 0,0,2,4,8
LINE_MODE = 2
RULE_COUNT = 15
)";
    int line = 0;
    for (const std::string rows : {"11111", "00000", "22222", "01210", "21012", "00100", "22122", "12221",
                                   "10001", "01110", "21112", "11011", "11211", "01010", "21212"}) {
        rules += FormatText("LINE_RULES_%d = ", line++);
        for (int column = 0; column < Roma::kColumns; ++column)
            rules += FormatText("%d%s", column * Roma::kRows + rows[column] - '0', column < 4 ? "," : "\n");
    }
    return rules;
}

const std::map<int, std::string> kRomaTexts = {{3, "Go on with your spin?"},
                                               {5, "Each fall "},
                                               {6, "brings "},
                                               {7, "a gem"},
                                               {9, "Four gems "},
                                               {10, "win "},
                                               {11, "free games"},
                                               {13, "Seven "},
                                               {14, "gems "},
                                               {15, "win "},
                                               {16, "twenty"},
                                               {18, "Three "},
                                               {19, "of "},
                                               {20, " open "},
                                               {21, "the arena"}};

constexpr const char* kRomaOutline = R"(
picture RomaX_main_fg.png 810x530 " " #2a1a10
sheet Roma_frame_ui.plist
  RomaX_main_diaosu.png 110x380 " " #8a8478
  RomaX_basegame_baoshi.png 38x38 " " #30a0ff
sheet Roma_word_ui.plist
  Romax_bg_cs_z.png 80x22 "LEFT" #5a2a78
  romax_tc_bt_z.png 420x46 "ROMA" #b04a20
  romax_fg_cf_z1.png 420x46 "YOU HAVE WON" #5a2a78
  romax_fg_cf_z4.png 420x46 "YOU HAVE WON MORE" #5a2a78
  romax_fg_cf_z3.png 380x46 "FREE GAMES               " #5a2a78
  romax_fg_js_z1.png 420x46 "COINS WON" #5a2a78
  romax_fg_js_z2.png 280x46 "FREE GAMES" #5a2a78
  romax_fg_js_z3.png 150x46 "IN THESE" #5a2a78
  romax_bg_cf_z1.png 420x46 "IN THE ARENA" #5a2a78
  romax_bg_js_z1.png 420x60 "TO THE ARENA" #b04a20
  romax_btn_d.png 240x70 " " #3c9a4e
  romax_btn_z1.png 140x40 "START" #3c9a4e
  romax_btn_z2.png 180x40 "COLLECT" #3c9a4e
  romax_btn_z3.png 120x36 "BACK" #3c9a4e
sheet Roma_bonus_ui.plist
  Romax_yingbi.png 120x120 "?" #d09a10
  Romax_xueliang.png 110x60 "LIVES" #b03a3a
  Romax_bg_sz_x.png 30x40 "x" #b03a3a
  Romax_bg_sz_0.png 44x50 "0" #b03a3a
  Romax_bg_sz_1.png 44x50 "1" #b03a3a
  Romax_bg_sz_2.png 44x50 "2" #b03a3a
  Romax_bg_sz_3.png 44x50 "3" #b03a3a
  RomaX_bonusgame_djsbtn1.png 197x120 " " #1b2440
  Romax_bg_out_z.png 160x30 "PICK A COIN" #1b2440
  Romax_bg_bg.png 480x110 " " #1b2440
  Romax_bg_bg_d.png 385x44 " " #0c1020
  Romax_bg_bet.png 80x24 "BET" #1b2440
  Romax_bg_wim.png 80x24 "WIN" #1b2440
sheet Roma_rule_ui.plist
  romax_gz_ta_1.png 102x54 " " #1b2440
  romax_gz_ta_2.png 18x15 " " #ffd020
  romax_gz_dian2.png 16x16 " " #ffd020
  rule_back.png 1100x620 " " #5c4826
  rule_left.png 60x60 "<" #a87828
  rule_right.png 60x60 ">" #a87828
scene Romax_Rule.csb 0x0
  romax_gz_bg_1 image 1100x620 picture rule_back.png
    Button_1 button 200x50 at 550,36 picture romax_btn_d.png
    Button_2 button 60x60 at 35,310 picture rule_left.png
    Button_3 button 60x60 at 1065,310 picture rule_right.png
    romax_gz_dian_7_2 node at 480,81
    PageView_1 pages 950x380 at 75,150 horizontal
      Panel_1 layout 950x380
        Text text at 475,190 "Symbols that win go, and others fall"
      Panel_2 layout 950x380
        Text text at 475,190 "Four gems win free games"
      Panel_3 layout 950x380
        Text text at 475,190 "In the arena a warrior fights a lion"
      Panel_4 layout 950x380
skeleton eff_spine_XK_RomaX_nvwushi
  slot Warrior 170x330 at 0,330
  play entrance 1, shows Warrior
  play idle 1, shows Warrior
  play blocked 0.2
  play attack 1, shows Warrior
  play skill 1, event skill at 0.4, shows Warrior
  play defense 1.2, event defense at 0.5, shows Warrior
  play hit 0.6, shows Warrior
  play sparks 0.2
skeleton eff_spine_XK_RomaX_shizi
  slot Lion 300x220 at 0,260
  play idle 1, shows Lion
  play strike 0.2
  play attack 1.2, event attack at 0.4, shows Lion
  play hit 1, event hit at 0.3, shows Lion
  play wound 0.2
  play duobi 0.8, shows Lion
picture eff_spine_XK_RomaX_nvwushi.png 172x332 "Warrior" #7a4fa3
picture eff_spine_XK_RomaX_shizi.png 302x222 "Lion" #a87828
text eff_spine_XK_RomaX_bonus.atlas
  RomaX_bonusgame_bg.jpg
  0 0 640 480 panel
text eff_spine_XK_RomaX_bonusgc.skel
  {"bones": [{"name": "top", "at": [0, 60]}, {"name": "low", "at": [0, -100]}],
   "slots": [{"name": "gate", "attachment": "panel"}, {"name": "zi", "bone": "top"},
             {"name": "anniu", "bone": "low"}],
   "animations": [{"name": "he", "duration": 0.5}, {"name": "loop", "duration": 2},
                  {"name": "kai", "duration": 1, "events": [[0.3, "huantu"]],
                   "bones": {"top": {"at": [[0.3, 0, 60], [1, 0, 900]]}, "low": {"at": [[0.3, 0, -100], [1, 0, -900]]}}}]}
text eff_spine_XK_RomaX_bonusjs.skel
  {"bones": [{"name": "a"}, {"name": "b", "at": [0, 180]}, {"name": "c", "at": [0, 120]},
             {"name": "d", "at": [0, -70]}, {"name": "e", "at": [0, -170]}],
   "slots": [{"name": "back"}, {"name": "jsshu"}, {"name": "bt", "bone": "b"}, {"name": "dingzi", "bone": "c"},
             {"name": "dizi", "bone": "d"}, {"name": "anniu", "bone": "e"}],
   "animations": [{"name": "cx_down", "duration": 0.5, "slots": {"back": {"attachment": [[0, "panel"]]}}},
                  {"name": "loop", "duration": 1, "slots": {"back": {"attachment": [[0, "panel"]]}}}]}
picture eff_spine_XK_RomaX_combo.png 420x130 "COMBO                       " #b04a20
text eff_spine_XK_RomaX_combo.atlas
  eff_spine_XK_RomaX_combo.png
  0 0 420 130 banner
text eff_spine_XK_RomaX_combo.skel
  {"bones": [{"name": "all", "at": [0, -2000]}, {"name": "number", "parent": "all", "at": [90, -20]},
             {"name": "win", "parent": "all", "at": [0, -44]}],
   "slots": [{"name": "back", "attachment": "banner"}, {"name": "shu", "bone": "number"},
             {"name": "jine", "bone": "win"}],
   "animations": [{"name": "odd", "bones": {"all": {"at": [[0, 0, -120], [1.2, 0, -120], [1.2, 0, -2000]]}}},
                  {"name": "even", "bones": {"all": {"at": [[0, 0, -120], [1.2, 0, -120], [1.2, 0, -2000]]}}}]}
)";

ThemeArt RomaArt() {
    const char *gem = R"(76x76 " " #30a0ff)", *collector = R"(88x110 " " #5a2a78)";
    const char* horses =
        R"(1240x380 "Horse                                                        Horse" #d09a10)";
    std::vector<SymbolLook> looks = Roma_EffectMain::Style().symbols;
    looks.front().land = {0, 2};
    return {.backgrounds = {"RomaX_basegame_bg.jpg", "RomaX_freegame_bg.jpg", "RomaX_bonusgame_bg.jpg"},
            .sheet = "Roma_symbol_ui.plist",
            .symbols = "RomaX_symbol_%d.png",
            .captions = {"BONUS", "WILD", "Grapes", "Vase", "Glove", "Helmet", "Axe", "Shield", "Lion"},
            .width = 140,
            .height = 126,
            .fonts = {"romax_bg_font.fnt", "romax_combo_font.fnt"},
            .popUps = {make<Roma_EffectFreeGameEnter>(nullptr)->Style()},
            .symbolLooks = std::move(looks),
            .skeletons = {{"eff_spine_XK_RomaX_lanbs",
                           {{"appear", gem},
                            {"settle", R"(38x38 " " #30a0ff)"},
                            {"glow", R"(46x46 " " #ffffff80)"},
                            {"sjq_d", collector},
                            {"sjq_loop_d", collector}},
                           {{"fgshu", {}}}},
                          {"eff_spine_XK_RomaX_freejs",
                           {{"cx_down", R"(640x480 "" #5a2a78)"}},
                           {{"bt", {0, 190}},
                            {"dingzi", {0, 120}},
                            {"jsshu", {0, 30}},
                            {"dizi", {20, -60}},
                            {"freeshu", {110, -78}},
                            {"anniu", {0, -170}}},
                           {},
                           "",
                           true},
                          {"eff_spine_XK_RomaX_freegame_jinma", {{"come", horses}, {"stand", horses}}},
                          {"eff_spine_XK_RomaX_bonusgame",
                           {{"hurt", ""},
                            {"burst", ""},
                            {"highlight", R"(132x132 " " #ffffff50)"},
                            {"attack", R"(120x120 "Sword" #d09a10)"},
                            {"skill", R"(120x120 "Swords" #d09a10)"},
                            {"lion", R"(120x120 "Lion" #d09a10)"}}}},
            .outline = kRomaOutline};
}

// Deals the spins of one round. Every grid that wins pays 60. The room books an arena at its end, and the
// grids of a spin when its chain is over; only then they count among what free games have won.
class RomaDealer {
public:
    struct Turn {
        int outcome;
        int64_t win;
        bool dodges = false, strikesBack = false;
    };

    // So many grids win, and the last one brings so many free games.
    RomaDealer& Spin(int wins, int freeGames = 0, const std::vector<Turn>& arena = {}) {
        const int type = m_last.iFreeLeft > 0;
        m_last = {.iGameType = type,
                  .iFreeTotal = m_last.iFreeTotal,
                  .iFreeLeft = m_last.iFreeLeft - type,
                  .lTotalWin = m_last.lTotalWin};
        const int64_t before = m_last.lTotalWin;
        for (int fall = 0; fall < wins; ++fall) {
            Deal(fall == 0 ? kMiddleWins : kTopWins, fall, 60, fall == 0 && !arena.empty());
            if (fall == 0) Fight(arena);
        }
        m_last.iFreeTotal += freeGames;
        m_last.iFreeLeft += freeGames;
        Deal(kNothingWins, wins, 0, false);
        m_steps.back().coins = m_last.lTotalWin - before;
        for (const Turn& turn : arena) m_steps.back().coins -= turn.win;
        return *this;
    }

    // He may come back after these steps. In the end the bar shows all that he has won.
    ThemeRound Round(const std::string& name, std::vector<int> cuts = {}) {
        for (int step = 0; step < std::ssize(m_steps); ++step)
            if (std::ranges::count(cuts, step) == 0) m_steps[step].comeBack.clear();
        return {name, m_steps, [won = m_last.lTotalWin](ThemePlayer& player) {
                    const int64_t shown = player.Screen().m_pBottomUILayer->GetShowMoney();
                    player.Need(shown == won, FormatText("the bar shows %d; it has %d", won, shown));
                    NeedWholeBoard(player);
                }};
    }

    std::string Greet() const {
        Roma_BaseInfo base{.stBase = InFreeGames(m_last.iFreeLeft, m_last.iFreeTotal, m_last.lFreeWin),
                           .iLanbaoshiNum = m_last.iLanbaoshiNum,
                           .lStepWin = m_last.lStepWin,
                           .lSpinWin = m_last.lSpinWin,
                           .lBonusTotalWin = m_arenaWin,
                           .lTotalWin = m_last.lTotalWin,
                           .iBonusLeft = m_last.iBonusLeft};
        std::ranges::copy(m_last.iItems, base.iLastItems);
        return Greeting(base);
    }

private:
    using Grid = std::array<int, Roma::kCells>;
    static constexpr int kWinner = 5;
    static constexpr Grid kMiddleWins = {2, 5, 3, /**/ 4, 5, 6, /**/ 7, 5, 8, /**/ 2, 3, 4, /**/ 6, 7, 8},
                          kTopWins = {5, 2, 3, /**/ 5, 4, 6, /**/ 5, 7, 8, /**/ 2, 3, 4, /**/ 6, 7, 8},
                          kNothingWins = {3, 2, 3, /**/ 6, 4, 6, /**/ 8, 7, 8, /**/ 2, 3, 4, /**/ 6, 7, 8};

    void Deal(const Grid& grid, int gems, int64_t win, bool opensArena) {
        for (int cell = 0; cell < Roma::kCells; ++cell) {
            const bool isBonus = opensArena && cell >= 12;
            m_last.iItems[cell] = isBonus ? Roma::kBonusSymbol : grid[cell];
            m_last.iEliminate[cell] = grid[cell] == kWinner;
        }
        m_last.iBonusLeft = opensArena ? Roma::kLives : 0;
        m_last.iLanbaoshiNum = gems;
        m_last.lStepWin = win;
        m_last.lSpinWin += win;
        if (m_last.iGameType == 0) m_last.lTotalWin += win;
        if (m_last.iGameType == 1 && win == 0) m_last.lTotalWin += m_last.lSpinWin;
        m_arenaWin = 0;
        Add(Spun(m_last.iGameType, m_last));
    }

    void Fight(const std::vector<Turn>& turns) {
        for (const Turn& turn : turns) {
            m_last.iBonusLeft -= turn.outcome == Roma_BonusGameInfo::kLionAttacks || turn.strikesBack;
            m_arenaWin += turn.win;
            m_last.lTotalWin += turn.win;
            const Roma_BonusGameInfo notice{.iBonusLeft = m_last.iBonusLeft,
                                            .iBonusType = turn.outcome,
                                            .bDuobi = turn.dodges,
                                            .bLinoAttack = turn.strikesBack,
                                            .lTurnWin = turn.win,
                                            .lBonusTotalWin = m_arenaWin,
                                            .lTotalWin = m_last.lTotalWin};
            Add(Asked(kSlotStartReq, Roma::kArenaTurn, RoomMessage(Roma::kBonusGameInfo, notice)));
        }
        if (!turns.empty()) m_steps.back().coins = m_arenaWin;
    }

    void Add(ThemeStep step) {
        step.comeBack = Greet();
        if (m_last.iBonusLeft > 0) step.taps = {"ArenaCoin1", "ArenaCoin3"};
        m_steps.push_back(std::move(step));
    }

    alignas(8) Roma_GameInfo m_last = {};
    int64_t m_arenaWin = 0;
    std::vector<ThemeStep> m_steps;
};

void Show(ThemeRound& round, int step, const char* name, const char* line, Sight sight, float seconds = 1) {
    round.steps[step] = round.steps[step].Show(name, line, std::move(sight), seconds);
}

std::vector<ThemeRound> RomaRounds() {
    using Screen = Slot_BaseMainUILayer;
    using enum Roma_BonusGameInfo::Outcome;
    ThemeRound cascade = RomaDealer().Spin(2).Round("cascade", {0, 1});
    Show(cascade, 0, "win", "Three helmets on a line win.", ReelsStopped(), 0.6f);
    Show(cascade, 2, "cascade", "The second fall brings a second gem.", Seen("gem1"), 0.9f);

    ThemeRound free = RomaDealer().Spin(4, 3).Spin(0).Spin(1).Spin(1).Round("free games", {4, 5, 6, 8});
    Show(free, 4, "free_games", "Four gems win three free games.", Opened(&Screen::m_pFreeGameEnter));
    Show(free, 6, "free_spin", "The collector tells how many are left.", ReelsStopped(), 0.6f);
    Show(free, 9, "free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 5.5f);

    ThemeRound arena =
        RomaDealer()
            .Spin(1, 0, {{kAttack, 300, false, true}, {kSkill, 900, false, true}, {kLionAttacks, 150}})
            .Round("arena", {0, 2, 3});
    Show(arena, 0, "gate", "Three bonus symbols lead to the arena.", Seen("ArenaGate"));
    Show(arena, 1, "arena", "The coin has shown a sword: the warrior hits the lion.", Seen("turn win"), 0.3f);
    Show(arena, 3, "arena_win", "Her three lives are spent.", Opened(&Screen::m_pBonusWin), 5.5f);

    // With a dodge, and an outcome that the game doesn't know.
    const std::vector<RomaDealer::Turn> odd = {
        {kAttack, 0, true, true}, {7, 0}, {kLionAttacks, 90}, {kLionAttacks, 0}};
    return {RomaDealer().Spin(0).Round("loss"), cascade, free, arena,
            // Games come without gems, one more is added without them, and three with them.
            RomaDealer().Spin(0, 1).Spin(0, 1).Spin(4, 3).Spin(0).Spin(0).Spin(0).Round("more free games"),
            RomaDealer().Spin(1, 1).Spin(1, 0, odd).Round("arena in a free game", {5, 6})};
}

}  // namespace

const ThemeEntry kRomaCase([] {
    return ThemeCase{.id = kSlotRoma,
                     .name = "Roma",
                     .files = {{"slot_gameConfig_Roma.conf", RomaRules()},
                               {"romaWorld.txt", NumberedTexts(kRomaTexts, 21)}},
                     .art = RomaArt(),
                     .base = RomaDealer().Greet(),
                     .rounds = RomaRounds(),
                     .hasReplay = false};
});

}  // namespace SLOTCOMMON_NS
