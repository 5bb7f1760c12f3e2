#include "tests/slots/themes/sakura/SakuraCase.h"

#include "framework/FormatText.h"
#include "slots/themes/sakura/Sakura_GameLogic.h"
#include "tests/slots/families/tall/TallRounds.h"

namespace SLOTCOMMON_NS {

namespace {

// Three columns from the top, each symbol as ten times its id and its height. The other two never win.
Sakura_ShowInfo SakuraGrid(std::vector<std::vector<int>> columns) {
    columns.insert(columns.end(), {{92, 84}, {73, 11, 82}});
    Sakura_ShowInfo show = {};
    for (int column = 0; column < Sakura::kColumns; ++column) {
        for (const int symbol : columns[column]) {
            const int cell = column * Sakura::kRows + show.iRollerNum[column]++;
            show.iIconRestult[cell] = symbol / 10;
            show.iIconHigh[cell] = symbol % 10;
        }
    }
    return show;
}

// The symbol wins beside these doors. With 7 nothing wins.
Sakura_ShowInfo WinsAt(int symbol, const std::vector<int>& doors) {
    const int one = symbol * 10 + 1;
    std::vector<int> singles = {81, 91, 81, 91, 81};
    for (const int door : doors) singles[door] = one;
    return SakuraGrid({singles, {one, 81, 91, 81, 91, 91}, {one + 1, 84}});
}

Sakura_ShowInfo NoWin() { return WinsAt(7, {}); }

Sakura_ShowInfo WithScatters(int count) {
    Sakura_ShowInfo show = NoWin();
    constexpr int kCells[] = {1, 3, 7};
    for (const int cell : std::span(kCells).first(count)) show.iIconRestult[cell] = Sakura::kScatter;
    return show;
}

// Deals the spins of one round. Each is booked when its chain is over.
class SakuraDealer {
public:
    struct Deal {
        Sakura_ShowInfo show;
        int64_t win = 0;
        std::vector<int> doors = {};  // beside which it wins
        int freeSpins = 0;
        int64_t maxWin = 0;
        bool warns = false;
    };
    static Deal Win(int symbol, const std::vector<int>& doors) { return {WinsAt(symbol, doors), 60, doors}; }

    SakuraDealer& Spin(const std::vector<Deal>& chain) {
        m_state.iFreeGame = m_state.iFreeGameLeft > 0;
        m_state.iFreeGameLeft -= m_state.iFreeGame;
        m_state.lSpinTotalWin = 0;
        for (int index = 0; index < std::ssize(chain); ++index) AddStep(chain[index], index);
        return *this;
    }

    Sakura_BaseInfo Base() const {
        Sakura_BaseInfo base = {
            .stBase = InFreeGames(m_state.iFreeGameLeft, m_state.iFreeGameTimes, m_state.lFreeGameWin),
            .show = m_state.show,
            .iMarqueeLevel2Mul = 1,
            .iMarqueeLevel3Mul = 5,
            .iEliminate = m_state.iEliminate,
            .iMaxWinMul = 100,
            .lRoundWin = m_state.lRoundWin,
            .lSpinTotalWin = m_state.lSpinTotalWin};
        base.stBase.iGameType = m_state.iFreeGame;
        for (int door = 0; door < Sakura::kDoors; ++door) base.iDoorMul[door] = 2 * (m_wins[door] - 1);
        return base;
    }

    ThemeRound Round(const std::string& name, int64_t won, bool resumes = false) const {
        return TallRound(name, m_steps, won, resumes);
    }

private:
    void AddStep(const Deal& deal, int index) {
        Sakura_GameInfoNotice& state = m_state;
        state.show = deal.show;
        state.iEliminate = index;
        state.iPrizeWarning = deal.warns;
        state.lRoundWin = deal.win;
        state.lSpinTotalWin += deal.win;
        state.lMaxWin = deal.maxWin;
        state.iFreeGameLeft += deal.freeSpins;
        state.iFreeGameTimes += deal.freeSpins;
        int multiple = 0;
        for (const int wins : m_wins) multiple += 2 * std::max(wins - 1, 0);
        state.lAddMoney = deal.win > 0 ? 0 : state.lSpinTotalWin * std::max(multiple, 1);
        const int64_t booked = deal.maxWin > 0 ? deal.maxWin : state.lAddMoney;
        if (state.iFreeGameTimes > 0) state.lFreeGameWin += booked;
        if (state.iFreeGame == 0 && deal.win == 0) m_wins = {};
        m_steps.push_back(Spun(state.iFreeGame, state, booked).ComeBack(Base()));
        for (const int door : deal.doors) ++m_wins[door];
    }

    Sakura_GameInfoNotice m_state = {};
    std::array<int, Sakura::kDoors> m_wins = {};  // beside each door
    std::vector<ThemeStep> m_steps;
};

constexpr auto Win = SakuraDealer::Win;

// Tall winners go from under others, and tall ones fall in.
ThemeRound SakuraTallSymbols() {
    ThemeRound round = SakuraDealer()
                           .Spin({{SakuraGrid({{81, 21, 81, 91, 81}, {91, 1, 23, 71}, {82, 24}}), 60, {1}},
                                  {SakuraGrid({{81, 71, 81, 91, 81}, {32, 41, 91, 1, 71}, {54, 82}})}})
                           .Round("tall_symbols", 60);
    round.steps[0] = round.steps[0].Show("tall_symbols", "Tall symbols win as one.", ReelsStopped(), 0.7f);
    return round;
}

// They reach 4 and 2, so that 180 counts six times.
ThemeRound SakuraDoors() {
    ThemeRound round = SakuraDealer()
                           .Spin({Win(2, {0, 2, 4}), Win(3, {0, 2}), Win(4, {0}), {NoWin()}})
                           .Round("doors", 1'080, true);
    round.steps[3] =
        round.steps[3].Show("doors", "The multipliers behind two doors add up.", Seen("total multiple"), 1);
    return round;
}

ThemeRound SakuraNearWin() {
    ThemeRound round = SakuraDealer().Spin({{.show = WithScatters(2), .warns = true}}).Round("near_win", 0);
    round.steps[0] =
        round.steps[0].Show("near_win", "Two scatters: the next reel rolls on.", Seen("NearWin"));
    return round;
}

// The door that the first spin has opened multiplies the last one.
ThemeRound SakuraFreeGames() {
    using Screen = Slot_BaseMainUILayer;
    ThemeRound round = SakuraDealer()
                           .Spin({Win(2, {1}), {WithScatters(3), 0, {}, 2}})
                           .Spin({Win(3, {1}), {NoWin()}})
                           .Spin({{WithScatters(3), 0, {}, 1}})
                           .Spin({Win(4, {1}), {NoWin()}})
                           .Round("free_games", 240, true);
    std::vector<ThemeStep>& steps = round.steps;
    steps[1] =
        steps[1].Show("free_games", "Three scatters win free games.", Opened(&Screen::m_pFreeGameEnter));
    steps[4] = steps[4].Show("more_free_games", "Three more add one.", Opened(&Screen::m_pAddFreeGame), 0.4f);
    steps[6] = steps[6].Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 5.5f);
    return round;
}

constexpr const char* kSakuraSymbols[] = {"SCATTER", "WILD", "Samurai", "Sword", "Mask",
                                          "Fan",     "A",    "K",       "Q",     "J"};

constexpr const char* kSakuraOutline = R"(
sheet sakura_frame_ui.plist
  slot_yjwy_game_pm.png 716x724 " " #201430
  slot_yjwy_game_pm_mask.png 716x714 " " #000000
  slot_yjwy_game_pmd1.png 620x70 " " #b03030
  slot_yjwy_game_pmd2.png 620x70 " " #704090
  slot_yjwy_game_pmd3.png 620x70 " " #305070
  slot_yjwy_game_pmd_wz1.png 520x36 "Three scatters win free games" #305070
  slot_yjwy_game_pmd_wz2.png 520x36 "Wins open the doors" #305070
  slot_yjwy_game_pmd_wz3.png 760x36 "Multipliers stay through all free games" #305070
  slot_yjwy_game_pmd_wz4.png 520x36 "Up to 6480 ways" #305070
  slot_yjwy_rule_btn.png 240x70 " " #3c9a4e
  slot_yjwy_tc_btn_1.png 180x40 "COLLECT" #3c9a4e
  slot_yjwy_tc_btn_2.png 140x40 "START" #3c9a4e
  slot_yjwy_tc_title.png 400x60 "YOU HAVE WON" #b04a20
  slot_yjwy_tc_title2.png 300x50 "FREE GAMES" #b04a20
  slot_yjwy_tc_mfs.png 400x50 "MORE FREE GAMES" #b04a20
  slot_yjwy_tc_in.png 50x40 "IN" #5a2a78
  slot_yjwy_tc_fs.png 220x40 "FREE GAMES" #5a2a78
  slot_yjwy_rule_btn_1.png 200x70 " " #3c9a4e
  slot_yjwy_rule_btn_2.png 70x70 "<" #3c9a4e
skeleton slot_nearwin_Eff_yjwy
  slot light 114x684 at 4,-63
  play nearwin 1
picture slot_nearwin_Eff_yjwy.png 116x686 " " #ffe00040
font slot_tc_num.fnt 100 0123456789,
font slot_yjwy_bs2_num.fnt 150 0123456789x
font slot_yjwy_bs3_num.fnt 56 0123456789x
scene sakura_rule.csb 0x0
  Panel_1 node
  Panel_2 node
  Panel_3 node
)";

std::string SakuraTiles() {
    constexpr const char* kColors[] = {"9a3ab0", "", "c09020", "c05050", "b060b0", "408060", "4a4a58"};
    std::string outline = "sheet sakura_sprite_ui.plist\n";
    for (int height = 1; height <= TallCode::kTallest; ++height) {
        for (int id = 0; id <= Sakura::kLastSymbol; ++id)
            if (id != kWildSymbol)
                outline += FormatText("  slot_yjwy_symbols_%d_%d.png 108x%d \" \" #%s\n", id, height,
                                      114 * height - 6, kColors[std::min(id, 6)]);
        outline += FormatText("  slot_yjwy_symbols_2_%d_0.png 100x60 \"Samurai\"\n", height);
    }
    return outline;
}

// The letters have no skeleton, and stay pictures.
std::vector<SkeletonArt> SakuraSkeletons() {
    const char *card = R"(640x640 "" #5a2a78)", *open = R"(108x108 " " #e8a0b8)";
    SkeletonArt frame{"slot_S_win_Eff_yjwy"}, samurai{"slot_S2_Eff_yjwy"};
    std::vector<SkeletonArt> skeletons = {
        {"slot_S_door_Eff_yjwy",
         {{"win1_loop", R"(108x108 "DOOR" #604020)"},
          {"win2", open},
          {"win3", R"(108x108 " " #a02040)"},
          {"win3_num", ""}},
         {{"num", {}}}},
        {"slot_pop1_Eff_yjwy",
         {{"trigger_appear_mid", card},
          {"trigger_loop_mid", card},
          {"settlement_appear_mid", card},
          {"settlement_loop_mid", card}},
         {{"title", {0, 220}},
          {"sum", {0, 90}},
          {"in", {-190, -40}},
          {"num", {-100, -40}},
          {"freespins", {110, -40}},
          {"btn", {0, -220}}}},
        {"slot_pop2_Eff_yjwy", {{"retrigger_d", card}}, {{"num", {0, 60}}, {"freespins", {0, -60}}}}};
    for (int height = 1; height <= TallCode::kTallest; ++height) {
        for (const char* play : {"appear%d", "loop%d"})
            frame.plays.emplace_back(FormatText(play, height),
                                     FormatText(R"(114x%d " " #ffe00070)", 114 * height));
        for (const char* play : {"%didle", "%dappear", "%dwin", "%dwin_loop"})
            samurai.plays.emplace_back(FormatText(play, height), R"(100x60 "Samurai" #603010)");
    }
    skeletons.push_back(frame);
    skeletons.push_back(samurai);
    for (const auto& [name, id] : {std::pair{"_scatter", 0}, {"_wild", 1}, {"3", 3}, {"4", 4}, {"5", 5}}) {
        SkeletonArt& symbol = skeletons.emplace_back(SkeletonArt{FormatText("slot_S%s_Eff_yjwy", name)});
        for (const char* play : {"idle", "idle1", "appear", "win", "win_loop", "wish"})
            symbol.plays.emplace_back(play, FormatText(R"(100x60 "%s" #603010)", kSakuraSymbols[id]));
    }
    return skeletons;
}

}  // namespace

const ThemeEntry kSakuraCase([] {
    const std::string noSixthCell = "0,0,0,0,0,1,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0";
    const std::string disabled =
        FormatText("GRID_DISABLES = %s\nGRID_DISABLES_FREE = %s\n", noSixthCell, noSixthCell);
    return ThemeCase{
        .id = kSlotSakura,
        .name = "Sakura",
        .files = {{"sakura_game_config.conf", TallRules(Sakura::kColumns, Sakura::kLastSymbol + 1, disabled)},
                  {"sakura.txt", NumberedTexts({}, 4)}},
        .art = {.backgrounds = {"slot_yjwy_bj_1.png", "slot_yjwy_cf_bj.jpg", "slot_yjwy_tc_bj.jpg"},
                .sheet = "sakura_sprite_ui.plist",
                .symbols = "slot_yjwy_symbols_%d.png",
                .captions = {std::begin(kSakuraSymbols), std::end(kSakuraSymbols)},
                .width = 100,
                .height = 60,
                .fonts = {"slot_yjwy_bs_num.fnt", "slot_yjwy_pmd_num.fnt"},
                .skeletons = SakuraSkeletons(),
                .outline = kSakuraOutline + SakuraTiles()},
        .base = Greeting(SakuraDealer().Base()),
        .rounds = {
            SakuraDealer().Spin({{NoWin()}}).Round("loss", 0),
            SakuraDealer().Spin({Win(2, {0}), Win(3, {1}), {NoWin()}}).Round("cascade", 120, true),
            SakuraTallSymbols(), SakuraDoors(), SakuraNearWin(), SakuraFreeGames(),
            SakuraDealer().Spin({{NoWin(), 0, {}, 1}}).Spin({{NoWin()}}).Round("free_games_without_win", 0),
            SakuraDealer()
                .Spin({Win(2, {0}), {WinsAt(3, {0}), 20'000, {0}, 0, 15'000}})
                .Round("max_win", 15'000)}};
});

}  // namespace SLOTCOMMON_NS
