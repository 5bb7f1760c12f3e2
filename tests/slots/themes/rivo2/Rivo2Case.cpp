#include "tests/slots/themes/rivo2/Rivo2Case.h"

#include "slots/themes/rivo2/Rivo2_GameLogic.h"
#include "slots/themes/rivo2/Rivo2_GearRoller.h"
#include "slots/themes/rivo2/Rivo2_MainUILayer.h"
#include "slots/themes/rivo2/Rivo2_PopUps.h"
#include "tests/slots/themes/PotGameCase.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kRivo2Outline = R"(
picture slot_dfdcg_loading_bj.jpg 1280x720 "RIVO2" #5c2a34
sheet rivo2_frame_ui.plist
  slot_dfdcg_game_pm.png 910x460 " " #1c1430
  slot_dfdcg_game_pm_1.png 179x148 " " #1c1430
  slot_dfdcg_symbols_0.png 160x132 " " #c89020
  slot_dfdcg_symbols_1_2.png 160x132 "WILD" #c02828
  slot_dfdcg_basegame_grand.png 300x44 "GRAND                                        " #8a1c1c
  slot_dfdcg_basegame_major.png 300x44 "MAJOR                                        " #5a1c8a
  slot_dfdcg_basegame_minor.png 300x44 "MINOR                                        " #1c3c8a
  slot_dfdcg_basegame_mini.png 300x44 "MINI                                        " #1c6a3a
  slot_dfdcg_fx_jp_1.png 260x60 "GRAND                                            " #8a1c1c
  slot_dfdcg_fx_jp_2.png 260x60 "MAJOR                                            " #5a1c8a
  slot_dfdcg_fx_jp_3.png 260x60 "MINOR                                            " #1c3c8a
  slot_dfdcg_fx_jp_4.png 260x60 "MINI                                            " #1c6a3a
  slot_dfdcg_fx_jp.png 260x80 "DOUBLE                                            " #c86010
  slot_dfdcg_fx_xz1.png 460x44 "Three of a jackpot win it" #4a1420
  slot_dfdcg_fx_xz2.png 460x44 "The DOUBLE GRAND has joined" #4a1420
  slot_dfdcg_fx_gjwz.png 460x44 "Pick a big coin" #4a1420
  slot_dfdcg_respin_pmb.png 160x480 " " #00000000
  slot_dfdcg_respin_srm.png 110x36 "SPINS LEFT" #8a1c1c
  slot_dfdcg_respin_pmb_r.png 204x480 " " #00000000
  slot_dfdcg_respin_sr.png 110x36 "GEARS" #8a1c1c
  slot_dfdcg_respin_vz_dk.png 240x40 "DOUBLE                                            " #c86010
  slot_dfdcg_respin_x%d.png 2..8 120x90 "x%d"
  slot_dfdcg_tc_bt_cf.png 300x50 "RESPINS" #b04a20
  slot_dfdcg_tc_bt.png 300x50 "YOU WIN" #b04a20
  slot_dfdcg_tc_btn.png 240x76 " " #3c9a4e
  slot_dfdcg_tc_btn_m.png 140x40 "START" #3c9a4e
  slot_dfdcg_tc_btn_t.png 180x40 "COLLECT" #3c9a4e
  slot_dfdcg_gz_btn.png 260x70 " " #3c9a4e
  slot_dfdcg_gz_btn_j.png 70x70 ">" #a07818
scene rivo2_rule.csb 0x0
  Panel_1 text "Wilds stick for three spins"
  Panel_2 text "Full columns earn gears"
  Panel_3 text "Pots burst into jackpots"
)";

std::vector<CaptionedSkeleton> Rivo2Skeletons() {
    CaptionedSkeleton coins{
        "slot_jpcoin_Eff_dfdcg", 160, 130, {{"idle_coin", "?"}, {"grey_coin", "-"}, {"B_idle", "BIG"}}};
    for (const auto& [face, caption] : {std::pair<std::string, std::string>("mini", "MINI"),
                                        {"minor", "MINOR"},
                                        {"major", "MAJOR"},
                                        {"grand", "GRAND"},
                                        {"fortune", "DOUBLE"}}) {
        for (const char* what : {"turn_", "idle_", "near_", "grey_"})
            coins.animations.push_back({what + face, caption});
        coins.animations.push_back({"w_" + face, caption + "!"});
    }
    CaptionedSkeleton counters{"slot_respin_gearS_Eff_dfdcg", 60, 60, {}, {"num"}};
    for (const std::string side : {"L_", "R_"}) {
        counters.animations.push_back({side + "idle", " "});
        counters.animations.push_back({side + "used_loop", ""});
    }
    return {coins, counters, {"slot_respin_frameR_Eff_dfdcg", 176, 444, {{"B_red_loop", " "}}}};
}

using Picks = std::vector<int>;
constexpr int64_t kRivo2Pool = 50'000;
// By their kinds in the game of picking; a spin costs 150.
constexpr int64_t kMini = 1500, kMinor = 3000, kGrand = 150'000 + kRivo2Pool;

Rivo2Picks Listed(const Picks& big, const Picks& small) {
    alignas(8) Rivo2Picks picks;
    std::fill(std::ranges::copy(big, picks.iBig).out, std::end(picks.iBig), -1);
    std::fill(std::ranges::copy(small, picks.iSmall).out, std::end(picks.iSmall), -1);
    return picks;
}

constexpr SeenGrid kRivo2Nothing = {2, 3, 4, 5, 7, /**/ 6, 8, 9, 2, 3, /**/ 4, 5, 7, 8, 9};
constexpr SeenGrid kRivo2Win = {2, 3, 6, 5, 7, /**/ 6, 6, 9, 2, 3, /**/ 4, 5, 7, 8, 9};
constexpr SeenGrid kRivo2Wild = {2, 3, 4, 5, 7, /**/ 6, 8, 9, 1, 3, /**/ 4, 5, 7, 8, 9};
constexpr int kWildCell = 10;

// Each coin is worth 100. The first ones are those of the first column and one more.
Rivo2GameInfoNotice Rivo2Result(const SeenGrid& grid, int coins = 0) {
    alignas(8) Rivo2GameInfoNotice result{};
    PutByColumns(grid, result.iIcons);
    std::fill_n(result.iIcons, coins, Rivo2::kCoin);
    std::fill_n(result.iCoinValue, coins, 100);
    result.llGrandPool = kRivo2Pool;
    result.stPickItems = result.stPickPlaces = Listed({}, {});
    return result;
}

// One of its coins is a wild still.
Rivo2GameInfoNotice Triggering(int respins) {
    Rivo2GameInfoNotice result = Rivo2Result(kRivo2Nothing, 2);
    result.iIcons[1] = kWildSymbol;
    result.iNewWild[1] = result.iRespinTrigger = 1;
    result.iFreeLeft = result.iFreeTotal = respins;
    return result;
}

struct Gear {
    int column = 0, multiple = 0, left = 0;
};
Rivo2GameInfoNotice Respin(int coins, int left, Gear gear = {}, int64_t win = 0) {
    Rivo2GameInfoNotice result = Rivo2Result(kRivo2Nothing, coins);
    result.iGameType = Rivo2::kRespin;
    result.iFreeLeft = left;
    result.iFreeTotal = 3;
    result.iGearColumn = gear.column;
    result.iGearMultiple = gear.multiple;
    result.iGearCount = gear.left;
    result.llFreeWin = win;
    return result;
}

Rivo2BaseInfo Rivo2Base() {
    alignas(8) Rivo2BaseInfo base{};
    base.stBase = UsualBets();
    base.llGrandPool = kRivo2Pool;
    std::ranges::copy(std::array{10, 20, 100, 1000}, base.iJackpotMultiple);
    return base;
}

// For a player who was cut off after that result.
Rivo2BaseInfo After(const Rivo2GameInfoNotice& given, int bonusPending = 0) {
    alignas(8) const Rivo2GameInfoNotice result = given;
    alignas(8) Rivo2BaseInfo base = Rivo2Base();
    base.stBase = InFreeGames(result.iFreeLeft, result.iFreeTotal, result.llFreeWin);
    std::ranges::copy(result.iIcons, base.iIcons);
    std::ranges::copy(result.iCoinValue, base.iCoinValue);
    base.iGearCount = result.iGearCount;
    base.iBonusPending = bonusPending;
    base.stPickItems = result.stPickItems;
    base.stPickPlaces = result.stPickPlaces;
    return base;
}

// The spin that bursts a pot, and all picks. The player picks the coins in their order; the room says nothing
// when he collects.
std::vector<ThemeStep> PickGame(Rivo2GameInfoNotice result, const Picks& big, const Picks& small,
                                int64_t coins) {
    result.iPotBonus = big.empty() ? 1 : 2;
    result.stPickItems = Listed(big, small);
    std::vector<ThemeStep> steps;
    for (size_t picks = 0; picks <= big.size() + small.size(); ++picks) {
        const bool isSmall = picks >= big.size();
        const size_t own = isSmall ? picks - big.size() : picks;
        ThemeStep step =
            Spun(result.iGameType, result).Tap({FormatText("BonusCard%d", isSmall ? own : 12 + own)});
        steps.push_back(own == 1 ? step.ComeBack(After(result, isSmall ? 1 : 2)) : step);
        result.iGameType = Rivo2::kPick;
        if (own < (isSmall ? small : big).size())
            (isSmall ? result.stPickPlaces.iSmall[own] : result.stPickPlaces.iBig[own]) =
                static_cast<int>(own);
    }
    steps.back().taps = {};
    steps.push_back({.kind = Rivo2::kPick, .coins = coins});
    return steps;
}

ThemeRound StickyWild() {
    Rivo2GameInfoNotice result = Rivo2Result(kRivo2Wild);
    result.iNewWild[kWildCell] = result.iWarning = 1;
    return {"a sticky wild", {Paid(result)}, [](ThemePlayer& player) {
                const ThemeRound stays{"the wild stays", {Paid(Rivo2Result(kRivo2Wild))}};
                const int& lock = Rivo2_GameLogic::shareGameLogic()->m_iWildLock[kWildCell];
                for (const int left : {3, 2, 1}) {
                    player.Need(lock == left, FormatText("it sticks for %d spins", left));
                    player.Play(left > 1 ? stays : player.Round("loss"));
                }
                player.Need(lock == 0, "it has gone");
            }};
}

ThemeRound OneGear() {
    constexpr int64_t kWin = 1500;
    const Sight multiplied = [](const Stage&, Slot_BaseMainUILayer&) {
        return Rivo2_GameLogic::shareGameLogic()->m_iCoinValue[0] == 300;
    };
    return {
        "respins with a gear",
        {Paid(Triggering(3)).ComeBack(After(Triggering(3))), Free(Respin(4, 3, {.left = 1})),
         Free(Respin(4, 2, {.left = 1})),
         Free(Respin(4, 1, {.left = 1})).ComeBack(After(Respin(4, 1, {.left = 1}))),
         Free(Respin(4, 0, {0, 3, 1}, kWin), kWin)
             .Show("gears", "The full column has earned a gear, which triples its coins.", multiplied, 0.3f)
             .Show("respin_win", "The coins are collected.", Opened(&Slot_BaseMainUILayer::m_pFreeGameWin),
                   4.8f)},
        [](ThemePlayer& player) {
            const Rivo2_GearIcon& gear = player.Screen<Rivo2_MainUILayer>().m_pGearRoller->Target();
            player.Need(gear.getIconId() == 3 && std::abs(gear.getPositionX() - 91) < 1,
                        "x3 has stopped above its column");
            player.Need(Rivo2_GameLogic::shareGameLogic()->m_iRespinWinTotal == 1000,
                        "the column has counted three times");
        }};
}

// Its DOUBLE GRAND is a part of its win. Three of its gears make no sense.
ThemeRound FullBoard() {
    constexpr int64_t kWin = 2 * kGrand + 3000;
    return {"a full board",
            {Paid(Triggering(3)), Free(Respin(15, 3, {4, 2, 5})), Free(Respin(15, 0, {7, 2, 4})),
             Free(Respin(15, 0, {1, 1000, 3})),
             Free(Respin(15, 0, {-1, 2, 2})).ComeBack(After(Respin(15, 0, {.left = 1}))),
             Free(Respin(15, 0, {2, 2, 1}, kWin), kWin)},
            NeedText("base_grand", "150,000")};
}

std::vector<ThemeRound> Rivo2Rounds() {
    Rivo2GameInfoNotice win = Rivo2Result(kRivo2Win);
    win.llWinMoney = 300;
    std::vector<ThemeStep> left = PickGame(Rivo2Result(kRivo2Wild), {}, {3, 4, 3, 3}, kMini);
    left[4] = left[4].Show("pick", "The left pot has burst; three equal coins win their jackpot.",
                           LastCardTurned(), 1.9f);
    std::vector<ThemeStep> right = PickGame(Triggering(1), {2, 1}, {4, 4, 4, 7, 7, 7}, kMinor + 2 * kGrand);
    Rivo2GameInfoNotice collected = Triggering(1);
    collected.iGameType = Rivo2::kPick;
    right.back().messages = {{RoomMessage(kSlotGameInfo, collected)}};
    right.push_back(Free(Respin(2, 0, {}, 300), 300));
    return {{"loss", {Paid(Rivo2Result(kRivo2Nothing))}},
            {"line win", {Paid(win, 300).Show("win", "Three equal symbols win.", ReelsStopped(), 2.2f)}},
            StickyWild(),
            OneGear(),
            FullBoard(),
            {"the left pot", left},
            {"the right pot, with two jackpots and then respins", right}};
}

}  // namespace

const ThemeEntry kRivo2Case([] {
    return ThemeCase{
        .id = kSlotRivo2,
        .name = "Rivo2",
        .files = {{"slot_gameConfig_rivo2.conf", kWaysRules}, {"rivo2.txt", NumberedTexts({}, 2)}},
        .art = {.backgrounds = {"slot_dfdcg_basegame_b.jpg", "slot_dfdcg_fx_dj_bj.jpg",
                                "slot_dfdcg_fx_gj_bj.jpg"},
                .sheet = "rivo2_sprite_ui.plist",
                .symbols = "slot_dfdcg_symbols_%d.png",
                .captions = {"", "WILD", "Bird", "Ship", "Turtle", "Ingot", "A", "K", "Q", "J"},
                .width = 160,
                .height = 132,
                .fonts = {"Slot_top_coin_num.fnt", "slot_dfdcg_respin_1_num.fnt",
                          "slot_dfdcg_respin_2_num.fnt", "slot_dfdcg_respin_num.fnt"},
                .popUps = {make<Rivo2_EffectRespinEnter>(nullptr)->Style(),
                           make<Rivo2_EffectRespinWin>(nullptr, 0, 0, 0, 0)->Style(),
                           make<Rivo2_EffectBonusWin>(nullptr, 3, 0, 0)->Style()},
                .winFrame = {.skeleton = "slot_frame_Eff_dfdcg", .win = {.loop = "frame"}},
                .outline = kRivo2Outline,
                .captioned = Rivo2Skeletons()},
        .base = Greeting(Rivo2Base()),
        .rounds = Rivo2Rounds()};
});

}  // namespace SLOTCOMMON_NS
