#include "tests/slots/themes/train/TrainCase.h"

#include "slots/themes/train/Train_Coins.h"
#include "slots/themes/train/Train_GameLogic.h"
#include "slots/themes/train/Train_PopUps.h"
#include "tests/slots/themes/AllAboardRounds.h"

namespace SLOTCOMMON_NS {

using namespace Train;

namespace {

constexpr const char* kTrainOutline = R"(
picture slot_vado_game_base_d.png 826x490 " " #14182c
picture slot_vado_game_free_d.png 826x490 " " #2c1418
picture slot_vado_holdrespin_pm.png 826x490 " " #101c18
sheet train_frame_ui.plist
  slot_hl_game_grand.png 190x22 "GRAND" #c02828
  slot_hl_game_major.png 170x22 "MAJOR" #8030b0
  slot_hl_game_minor.png 170x22 "MINOR" #2860c0
  slot_hl_game_mini.png 170x22 "MINI" #28904c
  slot_vado_game_wz%d.png 1..3 600x26 "SIX COINS: ALL ABOARD!" #14182c
  slot_vado_symbols_zz.png 160x160 " " #000000a0
  slot_vado_symbols_2_7.png 146x146 " " #6a4a10
  slot_vado_symbols_2_8.png 146x146 " " #204a8a
  slot_vado_symbols_2.png 124x124 " " #c08a14
  slot_vado_symbols_2_1.png 124x124 "TRAIN" #c02828
  slot_vado_symbols_2_mini.png 110x40 "MINI" #28904c
  slot_vado_symbols_2_minor.png 110x40 "MINOR" #2860c0
  slot_vado_symbols_2_major.png 110x40 "MAJOR" #8030b0
  slot_vado_zp_bt.png 360x70 "ALL EIGHT PAY" #c02828
  slot_vado_zp_k2.png 600x56 " " #401010
  slot_zp_cs.png 110x30 "SPINS" #30204c
  slot_vado_tc_btn.png 240x76 " " #3c9a4e
  slot_vado_tc_btn_1.png 140x40 "START" #3c9a4e
  slot_vado_tc_btn_2.png 180x40 "COLLECT" #3c9a4e
  slot_vado_tc_wz_1.png 400x50 "FREE GAMES" #5a2a78
  slot_vado_respin_cf.png 460x50 "ALL ABOARD" #5a2a78
  slot_vado_respin_bt.png 400x50 "YOU WON" #5a2a78
sheet vk_slot_train_res/train_rule_ui.plist
  slot_vado_rule_btn.png 240x70 " " #3c9a4e
  slot_vado_rule_bg.png 200x36 "BACK TO GAME" #3c9a4e
  slot_vado_rule_btn_1.png 70x70 ">" #3c9a4e
  slot_xm_rule_btn_fy.png 16x16 " " #505050
  slot_xm_rule_btn_fy1.png 16x16 " " #ffd040
scene train_rule.csb 0x0
  Panel_1 text "Six coins open the board"
  Panel_2 text "A train coin opens the wheel"
  Panel_3 text "Three scatters win free games"
  Panel_4 text "Lines pay from the left"
)";

std::vector<SkeletonArt> TrainSkeletons() {
    const char *coin = R"(130x130 " " #c08a14)", *train = R"(130x130 "TRAIN" #c02828)";
    const char *wheel = R"(500x500 " " #30204c)", *ball = R"(96x96 " " #181024)",
               *won = R"(96x96 " " #c08a14)";
    return {
        {kCoinSkeleton,
         {{"appear", coin},
          {"idle", coin},
          {"fly", coin},
          {"wheel_bonus_flip", coin},
          {"wheel_bonus_idle", coin},
          {"wheel_bonus_disappear", coin}},
         {{"num", {}}}},
        {SkeletonOfCoin(kTrainCoin), {{"appear", train}, {"idle", train}, {"win2", train}, {"win3", train}}},
        {kWheelSkeleton,
         {{"wheel_appear_d", wheel},
          {"wheel_loop_d", wheel},
          {"wheel_disappear_d", ""},
          {"ball_idle", ball},
          {"ball_roll", ball},
          {"ball_win", won}},
         {{"wheel", {}}, {"center_text", {}}, {"frame_d", {}}, {"frame_u", {0, 255}}}}};
}

constexpr int64_t kBet = 150, kPool = 40'000;
constexpr int kMiniMul = 10, kMinorMul = 20, kMajorMul = 100, kGrandMul = 1000, kMaxMul = 500;

using Wheel = std::array<int, kWheelSlots>;

// A round as the room keeps it: each step changes the last result.
class TrainRoom {
public:
    TrainRoom& Reels(const Grid& grid, int64_t win = 0) {
        const bool isFree = m_result.iFreeLeft > 0;
        m_result = {.iGameType = isFree,
                    .iFreeTotal = m_result.iFreeTotal,
                    .llFreeWin = m_result.llFreeWin,
                    .iFreeLeft = m_result.iFreeLeft - isFree,
                    .llWinMoney = win,
                    .llAllAboardWin = m_result.llAllAboardWin,
                    .llGrandPool = kPool};
        std::ranges::copy(grid, m_icons.begin());
        for (int cell = 0; cell < kCells; ++cell) m_result.iIcons[cell] = grid[cell];
        m_groups = {};
        m_kind = isFree;
        return Win(win);
    }
    TrainRoom& Award(int spins) {
        m_result.iFreeTotal += spins;
        m_result.iFreeLeft += spins;
        return *this;
    }
    // Each bonus symbol carries its own coin, and those on the cells up to the next one.
    TrainRoom& Coins(const Grid& kinds) {
        for (int cell = 0, group = 0; cell < kCells; ++cell) {
            group += m_icons[cell] == kBonus;
            m_result.iCellKind[cell] = kinds[cell];
            m_result.iCellValue[cell] = m_groups[cell] = kinds[cell] != 0 ? group : 0;
        }
        m_result.iRespinLeft = kRespins;
        return *this;
    }
    TrainRoom& Respin(const std::map<int, int>& landed = {}) {
        for (const auto& [cell, kind] : landed) m_result.iCellKind[cell] = kind;
        for (int cell = 0; cell < kCells; ++cell)
            m_result.iCellValue[cell] = m_result.iCellKind[cell] ? kBonus : 7 + cell % 5;
        return Count(!landed.empty());
    }
    // Its results don't tell of the train coin.
    TrainRoom& Turn(const Wheel& wheel) {
        bool isNew = false;
        if (!std::exchange(m_isOnWheel, true)) m_result.iRespinLeft = kRespins;
        for (int slot = 0; slot < kWheelSlots; ++slot) {
            isNew |= m_result.iWheelResult[slot] != wheel[slot];
            m_result.iWheelResult[slot] = wheel[slot];
        }
        for (int cell = 0; cell < kCells; ++cell)
            if (m_result.iCellKind[cell] == kTrainCoin) m_result.iCellKind[m_trainCell = cell] = kNoCoin;
        return Count(isNew);
    }
    TrainRoom& Grand() {
        m_result.llGrandWin = kPool + kGrandMul * kBet;
        m_result.llGrandPool = 0;
        return *this;
    }
    TrainRoom& Ends(int64_t win) {
        m_result.iRespinLeft = 0;
        m_result.llRespinWin = win;
        m_isOnWheel = false;
        return Win(win);
    }
    TrainRoom& Warns() {
        m_result.iWarning = 1;
        return *this;
    }

    ThemeStep Step() {
        const ThemeStep step = Spun(m_kind, m_result, std::exchange(m_booked, 0));
        m_result.iWarning = 0;
        return step;
    }
    ThemeStep StepAndCut() { return Step().ComeBack(Greeting()); }

    Train_BaseInfo Greeting() const {
        Train_BaseInfo base{
            .stBase = InFreeGames(m_result.iFreeLeft, m_result.iFreeTotal, m_result.llFreeWin),
            .iRespinLeft = m_result.iRespinLeft,
            .iBonusStage = m_isOnWheel ? Train_BaseInfo::kOnWheel : 1,
            .llGrandPool = kPool,
            .iMiniMul = kMiniMul,
            .iMinorMul = kMinorMul,
            .iMajorMul = kMajorMul,
            .iGrandMul = kGrandMul,
            .iTrainMaxMul = kMaxMul,
            .llTotalWin = m_result.llAllAboardWin};
        for (int cell = 0; cell < kCells; ++cell) {
            base.iIcons[cell] = m_icons[cell];
            base.iGroupValue[cell] = m_groups[cell];
            base.iCellValue[cell] = m_result.iCellValue[cell];
            base.iCellKind[cell] = m_isOnWheel && cell == m_trainCell ? kTrainCoin : m_result.iCellKind[cell];
        }
        for (int slot = 0; slot < kWheelSlots; ++slot) base.iWheelResult[slot] = m_result.iWheelResult[slot];
        return base;
    }

private:
    TrainRoom& Win(int64_t coins) {
        m_booked += coins;
        m_result.llAllAboardWin += coins;
        if (m_result.iFreeTotal > 0) m_result.llFreeWin = m_result.llAllAboardWin;
        return *this;
    }
    TrainRoom& Count(bool isNew) {
        m_kind = kRespin;
        m_result.llWinMoney = 0;
        m_result.iRespinLeft = isNew ? kRespins : m_result.iRespinLeft - 1;
        return *this;
    }

    Train_GameInfo m_result = {};
    Grid m_icons = {}, m_groups = {};
    int m_kind = 0, m_trainCell = -1;
    int64_t m_booked = 0;
    bool m_isOnWheel = false;
};

using Screen = Slot_BaseMainUILayer;
constexpr Grid kSixCoins = {1, 2, 0, /**/ 3, 0, kMiniCoin, /**/ 0, 5, 0, /**/ 0, 0, 4};  // 25 bets

Sight OnWheelWith(const std::string& spins) {
    return [spins](const Stage& stage, Screen& screen) {
        return ReelsStopped()(stage, screen) && stage.Find("wheel_spins") &&
               stage.TextOf("wheel_spins") == spins;
    };
}

ThemeRound FreeGames() {
    constexpr Grid kWildOnTop = {7, 3, 9, /**/ 1, 6, 10, /**/ 11, 3, 5, /**/ 6, 9, 8, /**/ 10, 11, 7};
    TrainRoom room;
    return {"free games",
            {room.Reels(kScatters, 50)
                 .Award(2)
                 .StepAndCut()
                 .Show("free_games", "Three scatters win free games.", Opened(&Screen::m_pFreeGameEnter)),
             room.Reels(kWildOnTop, 300)
                 .StepAndCut()
                 .Show("wild_reel", "In free games a wild fills its reel.", ReelsStopped(), 2.5f),
             room.Reels(kScatters).Award(1).Warns().Step(),
             room.Reels(kTwoLines, 750).Step().Tap({"PopUpButton"})},
            BarShows(1100)};
}

ThemeRound WheelRound() {
    constexpr int64_t kWin = (25 + 8 + kMinorMul + 3) * kBet;
    TrainRoom room;
    return {"respins and the wheel",
            {room.Reels(kSixBonuses, 100)
                 .Coins(kSixCoins)
                 .Step()
                 .Show("all_aboard", "Six coins open the board.", Opened(&Screen::m_pFreeGameEnter)),
             room.Respin({{13, kTrainCoin}})
                 .StepAndCut()
                 .Show("board", "A train coin has landed, and there are three respins again."),
             room.Respin().Warns().Step(), room.Respin().StepAndCut(), room.Respin().Step(),
             room.Turn({8, 0, 0, kMinorCoin})
                 .StepAndCut()
                 .Show("wheel", "The train coin has opened the wheel.", OnWheelWith("3")),
             room.Turn({8, 0, 0, kMinorCoin, 0, 3}).Step(), room.Turn({8, 0, 0, kMinorCoin, 0, 3}).Step(),
             room.Turn({8, 0, 0, kMinorCoin, 0, 3}).StepAndCut(),
             room.Turn({8, 0, 0, kMinorCoin, 0, 3})
                 .Ends(kWin)
                 .Step()
                 .Show("board_win", "All coins have been collected.", Opened(&Screen::m_pFreeGameWin), 5)},
            BarShows(100 + kWin)};
}

// The first bonus symbol has one coin, and the second one five.
ThemeRound WheelInFreeGames() {
    constexpr Grid kTwoBonuses = {2, 5, 9, /**/ 2, 6, 10, /**/ 11, 7, 5, /**/ 6, 9, 8, /**/ 10, 11, 7};
    constexpr int64_t kWin = (11 + 8 + kMaxMul) * kBet;
    TrainRoom room;
    return {"a full wheel during free games",
            {room.Reels(kScatters).Award(2).Step().Tap({"PopUpButton"}),
             room.Reels(kTwoBonuses)
                 .Coins({1, 0, 0, /**/ 2, 0, 3, /**/ 4, 0, kTrainCoin, /**/ 0, 1})
                 .StepAndCut()
                 .Show("coin_groups", "A bonus symbol may carry several coins.", ReelsStopped(), 0.2f),
             room.Respin().StepAndCut(), room.Respin().Step(), room.Respin().Step(),
             room.Turn({1, 1, 1, 1, 1, 1, 1, 1}).Ends(kWin).Step(), room.Reels(kTwoLines, 750).Step()},
            BarShows(kWin + 750)};
}

ThemeRound FullBoard() {
    constexpr int64_t kWin = (25 + 9) * kBet + kPool + kGrandMul * kBet;
    TrainRoom room;
    return {"full board",
            {room.Reels(kSixBonuses).Coins(kSixCoins).Step(),
             room.Respin({{2, 1}, {4, 1}, {6, 1}, {8, 1}, {9, 1}, {10, 1}, {12, 1}, {13, 1}}).Step(),
             room.Respin({{14, 1}}).Grand().Ends(kWin).Step()},
            [](ThemePlayer& player) {
                BarShows(kWin)(player);
                player.Need(player.stage.TextOf("grand") == "150,000", "the pool begins anew");
            }};
}

ThemeRound MajorCoin() {
    constexpr int64_t kWin = (25 + kMajorMul) * kBet;
    TrainRoom room;
    return {"major coin",
            {room.Reels(kSixBonuses).Coins(kSixCoins).Step(), room.Respin({{4, kMajorCoin}}).Step(),
             room.Respin().Step(), room.Respin().Step(), room.Respin().Ends(kWin).Step()},
            BarShows(kWin)};
}

ThemeArt TrainArt() {
    return {.backgrounds = {"slot_vado_game_bj_base.jpg", "slot_vado_game_bj_free.jpg",
                            "slot_vado_holdrespin_bj.jpg", "slot_vado_loading_bj.jpg"},
            .sheet = "train_sprite_ui.plist",
            .symbols = "slot_vado_symbols_%d.png",
            .captions = {"SCATTER", "WILD", "", "Lady", "Sheriff", "Watch", "Bag", "A", "K", "Q", "J", "10"},
            .width = 146,
            .height = 146,
            .fonts = {kMoneyFont, "Slot_hl_coin_num.fnt", "slot_zp_num.fnt"},
            .popUps = {make<Train_EffectFreeGameEnter>(nullptr)->Style(),
                       make<Train_EffectAddFreeGame>(nullptr, 0)->Style(),
                       make<Train_EffectFreeGameWin>(nullptr, 0, 0, 0)->Style(),
                       make<Train_EffectBonusEnter>(nullptr)->Style(),
                       make<Train_EffectBonusWin>(nullptr, 0, 0, 0)->Style()},
            .winFrame = {.skeleton = "slot_S_frame_Eff_VezereZoraz", .win = {.loop = "animation"}},
            .skeletons = TrainSkeletons(),
            .outline = kTrainOutline};
}

}  // namespace

const ThemeEntry kTrainCase([] {
    return ThemeCase{
        .id = kSlotTrain,
        .name = "Train",
        .files = {{"train_game_config.conf", Rules()},
                  {"train.txt", NumberedTexts({{3, "%d RESPINS LEFT"}}, 3)}},
        .art = TrainArt(),
        .base = Greeting(TrainRoom().Greeting()),
        .rounds = {
            {"loss", {TrainRoom().Reels(kNothing).Step()}},
            {"line win",
             {TrainRoom().Reels(kTwoLines, 150).Step().Show("win", "Two lines win.", ReelsStopped(), 1.3f)},
             LinesPay("120", "30")},
            FreeGames(),
            WheelRound(),
            WheelInFreeGames(),
            FullBoard(),
            MajorCoin()}};
});

}  // namespace SLOTCOMMON_NS
