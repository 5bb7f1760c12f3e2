#include "tests/slots/themes/rara3/Rara3Case.h"

#include "slots/themes/rara3/Rara3_GameLogic.h"
#include "slots/themes/rara3/Rara3_PopUps.h"
#include "tests/slots/themes/AllAboardRounds.h"

namespace SLOTCOMMON_NS {

using namespace Rara3;

namespace {

constexpr const char* kRara3Outline = R"(
picture slot_ab_zezo_beasgame_qp.png 836x472 " " #14182c
picture slot_ab_zezo_hcgame_qp1.png 836x490 " " #101c18
skeleton eff_spine_slot_ab_zezo_nearwin
  slot light 166x518
  play nearwin 1
picture eff_spine_slot_ab_zezo_nearwin.png 168x520 " " #ffe00040
sheet rara3_game_ui.plist
  slot_ab_zezo_beasgame_qp2.png 836x54 " " #14182c
  slot_ab_zezo_game_pmdwz%d.png 1..2 600x30 "SIX TRAINS: ALL ABOARD!" #14182c
  slot_ab_zezo_hcgame_pmdbg.png 822x44 " " #101c18
  slot_ab_zezo_hcgame_pmdwz.png 776x30 "EACH TRAIN COLLECTS ALL COINS" #101c18
  slot_ab_zezo_beasgame_jpbg.png 190x590 " " #14182c00
  slot_ab_zezo_ablogo.png 180x44 "ALL ABOARD" #7a4fa3
  slot_ab_zezo_jp_mini.png 186x76 " " #28904c
  slot_ab_zezo_jp_minor.png 186x76 " " #2860c0
  slot_ab_zezo_jp_major.png 186x76 " " #8030b0
  slot_ab_zezo_jp_grand.png 186x76 " " #c02828
  slot_ab_zezo_jp_sp.png 186x76 " " #a06a10
  slot_ab_zezo_symbol_kuang2.png 158x148 " " #ffffff30
  slot_ab_zezo_symbol_jbmn.png 110x40 "MINI" #28904c
  slot_ab_zezo_symbol_jbmr.png 110x40 "MINOR" #2860c0
  slot_ab_zezo_symbol_jbmj.png 110x40 "MAJOR" #8030b0
  slot_ab_zezo_symbol_jbgd.png 110x40 "GRAND" #c02828
  slot_ab_zezo_symbol_2_2.png 146x136 "TRAIN" #c02828
  slot_ab_zezo_jrfg_btn.png 240x76 " " #3c9a4e
  slot_ab_zezo_jrfg_btn_ks.png 140x40 "START" #3c9a4e
  slot_ab_zezo_js_btn.png 240x76 " " #3c9a4e
  slot_ab_zezo_js_btn_wzsj.png 180x40 "COLLECT" #3c9a4e
  slot_ab_zezo_jrfg_wz.png 400x50 "FREE GAMES" #5a2a78
  slot_ab_zezo_zc_wz.png 460x50 "ALL ABOARD" #5a2a78
  slot_ab_zezo_js_bt.png 400x50 "YOU WON" #5a2a78
sheet rara3_rule_ui.plist
  slots_abzeus_rule_btn.png 240x70 " " #3c9a4e
  slots_abzeus_rule_btn_wz.png 200x36 "BACK TO GAME" #3c9a4e
  slots_abzeus_rule_btn_jt.png 70x70 "<" #3c9a4e
scene rara3_rule.csb 0x0
  Panel_1 text "Six trains open the board"
  Panel_2 text "Three scatters win free games"
  Panel_3 text "Lines pay from the left"
skeleton eff_spine_slot_ab_zezo_jpchi
  slot mini 110x20 "MINI" #28904c at 0,27
  slot minor 110x20 "MINOR" #2860c0 at 0,27
  slot major 110x20 "MAJOR" #8030b0 at 0,27
  slot grand 110x20 "GRAND" #c02828 at 0,27
  slot super 110x20 "SUPER" #a06a10 at 0,27
  play mini 1, shows mini
  play minor 1, shows minor
  play major 1, shows major
  play grand 1, shows grand
  play super 1, shows super
  play title 1
)";

std::vector<SkeletonArt> Rara3Skeletons() {
    const char* coin = R"(130x130 " " #c08a14)";
    return {{Skeleton("symbol_jb"),
             {{"appear", coin}, {"idle", coin}, {"pay_to_wait", coin}, {"wait", coin}, {"collect", coin}},
             {{"num", {}}}},
            {Skeleton("bonus_spin"), {{"idle", R"(150x150 "RESPINS" #30204c)"}}, {{"num", {0, 45}}}},
            {Skeleton("xjsk"),
             {{"shuzi_idle", ""},
              {"kuang_idle", R"(360x44 " " #30204c)"},
              {"kuang_jifen_d", R"(360x44 " " #a06a10)"}},
             {{"kuang_zi", {0, 0}}}}};
}

constexpr int64_t kPool = 40'000, kSuperWin = kPool + 5000 * 150;

// A round as the room keeps it: each step changes the last result.
class Rara3Room {
public:
    Rara3Room& Reels(const Grid& grid, int64_t win = 0) {
        const bool isFree = m_result.iFreeGameLeft > 0;
        m_result = {.iGameType = isFree,
                    .iFreeGameLeft = m_result.iFreeGameLeft - isFree,
                    .llFreeGameWin = m_result.llFreeGameWin,
                    .iFreeGameTotal = m_result.iFreeGameTotal,
                    .llWin = win,
                    .llSuperPool = kPool};
        for (int cell = 0; cell < kCells; ++cell) m_result.iResult[cell] = grid[cell];
        if (!isFree) m_baseGrid = grid;
        m_kind = isFree;
        return Win(win);
    }
    Rara3Room& Award(int spins) {
        m_result.iFreeGameTotal += spins;
        m_result.iFreeGameLeft += spins;
        return *this;
    }
    Rara3Room& Coins(const Grid& values) {
        for (int cell = 0; cell < kCells; ++cell) m_result.iCoinValue[cell] = values[cell];
        m_result.iAllAboardLeft = m_result.iAllAboardTotal = kRespins;
        return *this;
    }
    // Trains land, with the coins that they become. The score rises by so much.
    Rara3Room& Respin(const std::map<int, int>& trains = {}, int64_t score = 0) {
        for (int cell = 0; cell < kCells; ++cell) {
            const bool isNew = trains.contains(cell);
            m_result.iCollectState[cell] = isNew ? kNewTrain : m_result.iCoinValue[cell] > 0;
            m_result.iResult[cell] = m_result.iCollectState[cell] ? kBonus : 3;
            if (isNew) m_result.iCoinValue[cell] = trains.at(cell);
        }
        m_result.iAllAboardLeft = trains.empty() ? m_result.iAllAboardLeft - 1 : kRespins;
        ++m_result.iAllAboardTotal;
        m_result.iGameType = 0;
        m_result.llWin = m_score += score;
        m_kind = kRespin;
        return Win(score);
    }
    Rara3Room& Super() {
        m_result.iJackpotType = kSuperWon;
        m_result.llJackpotWin = kSuperWin;
        m_result.llWin += kSuperWin;
        m_result.iAllAboardLeft = 0;
        return Win(kSuperWin);
    }
    // The board is, so the free games that follow begin with nothing.
    Rara3Room& IsPaid() {
        m_result.llFreeGameWin = 0;
        return *this;
    }
    Rara3Room& Warns() {
        m_result.iPrizeWarning = 1;
        return *this;
    }
    Rara3Room& Pool(int64_t pool) {
        m_result.llSuperPool = pool;
        return *this;
    }

    ThemeStep Step() { return Spun(m_kind, m_result, std::exchange(m_booked, 0)); }
    ThemeStep StepAndCut() { return Step().ComeBack(Greeting()); }

    Rara3_BaseInfoNotice Greeting() const {
        Rara3_BaseInfoNotice base{
            .stBase = InFreeGames(m_result.iFreeGameLeft, m_result.iFreeGameTotal, m_result.llFreeGameWin),
            .iFreeGamePending = m_result.iFreeGameLeft,
            .iAllAboardLeft = m_result.iAllAboardLeft,
            .iAllAboardTotal = m_result.iAllAboardTotal,
            .llAllAboardScore = m_score,
            .llLastWin = m_result.llFreeGameWin - m_score,
            .iMultiple = {10, 20, 100, 1000, 5000},
            .llSuperPool = kPool};
        for (int cell = 0; cell < kCells; ++cell) {
            base.iCoinValue[cell] = m_result.iCoinValue[cell];
            base.iLastBaseResult[cell] = m_baseGrid[cell];
        }
        return base;
    }

private:
    Rara3Room& Win(int64_t coins) {
        m_booked += coins;
        m_result.llFreeGameWin += coins;
        return *this;
    }

    Rara3_GameInfoNotice m_result = {};
    Grid m_baseGrid = kNothing;
    int m_kind = 0;
    int64_t m_booked = 0, m_score = 0;
};

using Screen = Slot_BaseMainUILayer;
// A line's bet is 3 coins, and the mini 1,500.
constexpr Grid kSixCoins = {50, 102, 0, /**/ 150, 0, kMiniCoin, /**/ 0, 250, 0, /**/ 0, 0, 333};
constexpr int64_t kSix = 885 * 3 + 1500;

std::function<void(ThemePlayer&)> SuperShows(const std::string& coins) {
    return [coins](ThemePlayer& player) {
        player.Need(player.stage.TextOf("super") == coins, "the super jackpot is " + coins);
    };
}

ThemeRound FreeGames() {
    Rara3Room room;
    return {"free games",
            {room.Reels(kScatters, 50)
                 .Award(2)
                 .StepAndCut()
                 .Show("near_win", "Two scatters: a light runs around the next reel.", Seen("NearWin"))
                 .Show("free_games", "Three scatters win free games.", Opened(&Screen::m_pFreeGameEnter)),
             room.Reels(kTwoLines, 150).Warns().StepAndCut(), room.Reels(kScatters).Award(1).Step(),
             room.Reels(kTwoLines, 150).Step().Tap({"PopUpButton"})},
            BarShows(350)};
}

ThemeRound AllAboardRound() {
    Rara3Room room;
    return {"all aboard",
            {room.Reels(kSixBonuses, 100)
                 .Coins(kSixCoins)
                 .StepAndCut()
                 .Show("all_aboard", "Six trains open the board.", Opened(&Screen::m_pFreeGameEnter)),
             room.Respin().Step(),
             room.Respin({{13, 500}}, kSix)
                 .StepAndCut()
                 .Show("board", "A train has landed, and collects all coins.", ReelsStopped(), 3.05f),
             room.Respin().Step(), room.Respin().StepAndCut(),
             room.Respin().Step().Show("board_win", "The respins have run out.",
                                       Opened(&Screen::m_pFreeGameWin), 5)},
            BarShows(100 + kSix)};
}

// No train comes, so the coins are collected at the end.
ThemeRound AllAboardInFreeGames() {
    Rara3Room room;
    return {"all aboard from free games",
            {room.Reels(kScatters).Award(2).Step().Tap({"PopUpButton"}),
             room.Reels(kSixBonuses).Coins(kSixCoins).Step(), room.Respin().StepAndCut(),
             room.Respin().Step(), room.Respin({}, kSix).Step(), room.Reels(kTwoLines, 150).Step()},
            BarShows(kSix + 150)};
}

ThemeRound AllAboardAndFreeGames() {
    constexpr Grid kBoth = {2, 2, 9, /**/ 2, 0, 2, /**/ 11, 2, 0, /**/ 6, 9, 2, /**/ 0, 11, 7};
    Rara3Room room;
    return {"all aboard and free games from one spin",
            {room.Reels(kBoth).Award(1).Coins(kSixCoins).Step(), room.Respin().Step(), room.Respin().Step(),
             room.Respin({}, kSix).Step(), room.IsPaid().Reels(kTwoLines, 150).Step()},
            BarShows(150)};
}

ThemeRound SuperJackpot() {
    Rara3Room room;
    return {"super jackpot",
            {room.Reels(kSixBonuses).Coins(kSixCoins).Step(),
             room.Respin({{2, 5}, {4, 5}, {6, 5}, {8, 5}, {9, 5}, {10, 5}, {12, 5}, {13, 5}, {14, 5}}, kSix)
                 .Super()
                 .Step()},
            SuperShows("750,000")};
}

ThemeArt Rara3Art() {
    return {
        .backgrounds = {Picture("beasgame_bg.jpg"), Picture("freegame_bg.jpg"), Picture("hcgame_bg1.jpg"),
                        Picture("loading_bg.jpg")},
        .sheet = "rara3_sprite_ui.plist",
        .symbols = Picture("symbol_%d.png"),
        .captions = {"SCATTER", "WILD", "TRAIN", "Eagle", "Temple", "Harp", "Vase", "A", "K", "Q", "J", "10"},
        .width = 146,
        .height = 136,
        .fonts = {"slot_abzeus_jp_num.fnt"},
        .popUps = {make<Rara3_EffectFreeGameEnter>(nullptr)->Style(),
                   make<Rara3_EffectAddFreeGame>(nullptr, 0)->Style(),
                   make<Rara3_EffectFreeGameWin>(nullptr, 0, 1, 0)->Style(),
                   make<Rara3_EffectAllAboardEnter>(nullptr)->Style(),
                   make<Rara3_EffectAllAboardWin>(nullptr, 0, 1, 0)->Style()},
        .winFrame = {.skeleton = Skeleton("hrk"), .win = {.loop = "animation"}},
        .skeletons = Rara3Skeletons(),
        .outline = std::string(kRara3Outline) + "font AB_jb_num.fnt 40 0123456789,.KMB\n"};
}

}  // namespace

const ThemeEntry kRara3Case([] {
    return ThemeCase{
        .id = kSlotRara3,
        .name = "Rara3",
        .files = {{"rara3_game_config.conf", Rules()}, {"rara3.txt", NumberedTexts({}, 3)}},
        .art = Rara3Art(),
        .base = Greeting(Rara3Room().Greeting()),
        .rounds = {
            {"loss, while another player wins the pool",
             {Rara3Room().Reels(kNothing).Pool(7).Step()},
             SuperShows("750,007")},
            {"line wins",
             {Rara3Room().Reels(kTwoLines, 150).Step().Show("win", "Two lines win.", ReelsStopped(), 1.3f)},
             LinesPay("120", "30")},
            FreeGames(),
            AllAboardRound(),
            AllAboardInFreeGames(),
            AllAboardAndFreeGames(),
            SuperJackpot()}};
});

}  // namespace SLOTCOMMON_NS
