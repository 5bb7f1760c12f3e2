/*
 * Plays rounds of the Mahjong case and checks tiles, lit multipliers, the near win, the pay table,
 * sounds and coins. The expected numbers follow from TileGame: a cell is its column times 5 plus
 * its row, and the amounts come out as 30 times the prizes in TileRules. A return after a cut
 * needs house.baseRecord set before the screen is opened.
 */
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/mahjong/Mahjong_MainUILayer.h"
#include "tests/kit/Packed.h"
#include "tests/slots/themes/CascadeRounds.h"
#include "tests/slots/themes/RoundSounds.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/mahjong/MahjongCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Mahjong, ThemeSuite, testing::Values(&kMahjongCase));

class MahjongPlay : public GameTest {
protected:
    Mahjong_MainUILayer& Screen() { return player.Screen<Mahjong_MainUILayer>(); }
    CellEffects& Cells() { return static_cast<Slot_BaseEffectMain&>(*Screen().m_pEffectMain.get()).Cells(); }

    ThemePlayer player{*this, kMahjongCase.Make(), [](const std::string&, const std::string&) {}};
};

TEST_F(MahjongPlay, AGoldenTileTurnsWildAndEachFallLightsTheNextMultiplier) {
    // Cell 8 is column 1, row 3 (5 + 3). TileRounds has the golden 31 there in the first grid and
    // the wild, 10, in the second.
    constexpr int kGolden = 8;
    player.Enter();
    player.PlayUpTo(player.Round("two wins"), 2);
    EXPECT_EQ(TextOf("score"), "60");
    player.PlayOn(1.3f);
    EXPECT_EQ(Cells().SymbolAt(kGolden), kWildSymbol);
    EXPECT_EQ(Screen().Frame().LitMultiple(), 1);
    // The second win is 60 times the second multiplier, 2. It is shown alone, not added to the
    // first 60.
    player.Await([&] { return TextOf("score") == "120"; }, "the second win is shown");
    EXPECT_EQ(Screen().Frame().LitMultiple(), 2);
    player.BeCutOff();

    player.house.baseRecord = player.Round("two wins").steps[1].comeBack;
    player.Open();
    ASSERT_TRUE(RunUntil([&] { return Find("MsgBoxPanel"); }));
    EXPECT_EQ(TextOf("MsgBoxPanel"), "Your tiles are still falling.");
    player.BeCutOff();

    // The ordinary base replaces the record from inside the chain, so that the next round starts
    // from a fresh screen.
    player.house.baseRecord = player.theme.base;
    player.Enter();
    ThemeRound round = player.Round("free games");
    for (ThemeStep& step : round.steps) step.pictures.clear();
    std::string lit;
    // Takes over the start of the round with a tap and a wait up to its end, so that the lit
    // multiplier is watched throughout.
    round.begin = [&](ThemePlayer&) {
        player.house.TapSpin();
        player.Await(
            [&, last = 0]() mutable {
                const int now = Screen().Frame().LitMultiple();
                // Notes only changes. The exchange runs just for values above 0, so a light that
                // goes out and comes back the same isn't noted twice: readings 1, 1, 0, 1, 2 give
                // x1 x2.
                if (now > 0 && std::exchange(last, now) != now) lit += "x" + std::to_string(now) + " ";
                return SlotHouse::IsIdle();
            },
            "the round ends");
    };
    player.speed = 3;
    player.Play(round);
    // Free spins double the multipliers to 2, 4 and 6, and a drop back to x2 means a new free
    // spin. The last x1 is the base game again.
    EXPECT_EQ(lit, "x1 x2 x4 x6 x2 x4 x2 x4 x1 ");
    EXPECT_FALSE(Find("free spins left"));
}

TEST_F(MahjongPlay, TwoScattersSlowTheNextReelAndThePayTableHasWholeAmounts) {
    player.Enter();
    player.PlayUpTo(player.Round("near win"), 1);
    player.Await([&] { return Find("nearwin"); }, "the third column is lit");
    player.PlayOn(2);
    EXPECT_EQ(Screen().m_pRoller[2]->getRollerType(), Slot_BaseRoller::kRolling);
    EXPECT_TRUE(Find("dark column 1") && !Find("dark column 2"));
    // Row 1 of columns 0 and 1, where the two scatters have landed.
    for (const int cell : {1, 6})
        EXPECT_STREQ(Cells().At<ExSkeletonAnimation>(cell)->GetRunUpdateName(0), "scatter_nh_dd");
    // The tap comes while the third reel is still slowed, so light and shade have to go on this
    // way out too.
    player.house.TapSpin();
    player.Await(SlotHouse::IsIdle, "the spin ends");
    EXPECT_FALSE(Find("nearwin") || Find("dark column 1"));
    NeedWholeBoard(player);
    // Tiles of a column stand 118 apart, 8 more than the height of 110 that MahjongCase gives
    // them.
    EXPECT_FLOAT_EQ(Screen().m_pRoller[4]->ResultIcon(0)->getPositionY() - Find("tile below")->getPositionY(),
                    118);

    Screen().CallBackOpenRule();
    // ITEM_PRIZES_4 ends in 2, 5 and 25 for three, four and five tiles; times 30 and highest
    // first, that makes these lines.
    EXPECT_EQ(TextOf("winlabel_4"), "750\n150\n60");
    Screenshot("mahjong_rules.png");
    // Left from the first page goes round to the fifth.
    Tap("Button_Left");
    EXPECT_TRUE(Find("tatel_5") && !Find("tatel_1"));
    Tap("Button_middo");
    EXPECT_FALSE(Find("tatel_5"));
}

TEST_F(MahjongPlay, AVoiceNamesTheTileThatHasWonAndEachGridBringsActivityCoins) {
    player.speed = 3;
    player.Enter();
    RoundSounds sounds(player, "",
                       "mahjong1_reel_spin mahjong_reel_down mahjong1_symbol_win mahjong_music_3 "
                       "mahjong_music_4 mahjong1_symbol_clear mahjong1_symbol_mul Mahjongx_spin_clearend");
    // The first grid has room for twenty.
    for (const auto& [kind, coins] : {std::pair{0, 5}, {1, 30}})
        player.house.Send({RoomMessage(kGameActiveMoney, Packed(kind, coins))});
    // What follows each of the two wins, as its tiles go and new ones land.
    const std::string fall = "mahjong1_symbol_clear mahjong1_symbol_mul mahjong_reel_down ";
    EXPECT_EQ(sounds.Of("two wins"),
              "mahjong1_reel_spin mahjong_reel_down mahjong1_symbol_win mahjong_music_3 " + fall +
                  "mahjong1_symbol_win mahjong_music_4 " + fall + "Mahjongx_spin_clearend");
    // 5 + 30: twenty go with the first grid, so the other 15 have to come with a later one.
    EXPECT_EQ(TextOf("act_coin"), "35");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
